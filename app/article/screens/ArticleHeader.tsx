import { memo } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from '../../core';
import { getCurrentSite, getPrimarySiteByName, PlatformConstants } from '../../core/config';
import type { RootState } from '../../core/types';
import { ThemeManager, useStyle } from '../../ui';
import { HeaderBackButton, SiteLogo } from '../../ui/ui';
import { ArticlesSelectors } from '../articles/slice';
import { ArticleActionMenubar } from './ArticleActionMenubar';

const LOGO_HEIGHT = 22;

const STYLE = ThemeManager.defineComponent('ArticleHeader', {
  container: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 8 },
  side: { flex: 1, flexDirection: 'row' },
  end: { justifyContent: 'flex-end' },
  // The last button has a margin for a right neighbour, and here there is none.
  buttons: { marginRight: -8 },
});

/** The site that the articles being swiped through belong to. */
export const getPagerSite = (state: RootState) =>
  getPrimarySiteByName(state, ArticlesSelectors.getArticleSiteName(state)) ?? getCurrentSite(state);

interface ArticleHeaderProps {
  goBack: () => void;
  /** Whose colours and mark it wears. */
  siteOf?: typeof getCurrentSite;
}

/** Over an article: the way back, the site's mark, and what can be done with the article. */
export const ArticleHeader = memo(({ goBack, siteOf = getCurrentSite }: ArticleHeaderProps) => {
  const styles = useStyle(STYLE);
  const { top } = useSafeAreaInsets();
  const site = useSelector(siteOf);
  const { headerStyle, headerTintColor } = PlatformConstants.instance.style.headerForSite(site);
  return (
    <View style={[headerStyle, styles.container, { paddingTop: top }]}>
      <View style={styles.side}>
        <HeaderBackButton color={headerTintColor} onPress={goBack} />
      </View>
      <SiteLogo height={LOGO_HEIGHT} site={site} />
      <View style={[styles.side, styles.end]}>
        <View style={styles.buttons}>
          <ArticleActionMenubar color={headerTintColor} />
        </View>
      </View>
    </View>
  );
});

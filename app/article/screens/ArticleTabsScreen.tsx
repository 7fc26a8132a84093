/*
 * Shows a list of articles as pages, beginning with the tapped one. The view that draws the pages
 * is required late: a timer starts when the screen mounts, and a module variable keeps the loaded
 * view for later visits. Until then a logo fills the space, while the tapped article is already
 * being fetched. Once drawn, the view reports the index it displays, and that article's site name
 * goes to the store.
 */
import { useEffect, useState } from 'react';
import { StatusBar, View } from 'react-native';
import { useDispatch, useSelector } from '../../core';
import { createArticleId } from '../../framework';
import type { RouteActions, ScreenOptions, ScreenProps } from '../../navigation';
import { isDark, useTheme } from '../../ui';
import { SiteLogo, ThemedSafeAreaView } from '../../ui/ui';
import { fetchArticle, setArticleSiteName } from '../articles/actions';
import { siteKeyOf } from '../urls';
import { ArticleHeader, getPagerSite } from './ArticleHeader';

type Pager = typeof import('./ArticleTabsView').ArticleTabsView;

const BEFORE_LOADING = 500;
/** Loaded once, after the first screen has slid in: it draws only a logo until then, so that the slide is smooth. */
let loadedPager: Pager | undefined;

const usePager = () => {
  // The view is itself a function, so it is wrapped here and in `setPager`: given bare, React
  // would call it as an initialiser or an updater and keep its result. On a later visit the state
  // starts with the loaded view, and no logo appears.
  const [pager, setPager] = useState(() => loadedPager);
  useEffect(() => {
    if (loadedPager) return;
    const timer = setTimeout(() => {
      loadedPager ??= (require('./ArticleTabsView') as { ArticleTabsView: Pager }).ArticleTabsView;
      setPager(() => loadedPager);
    }, BEFORE_LOADING);
    // Leaving within the 500 ms cancels the loading, and the next visit starts the wait anew.
    return () => clearTimeout(timer);
  }, []);
  return pager;
};

/** The articles of a stream or of the bookmarks, from the one that was tapped. */
export const ArticleTabsScreen = ({ route }: ScreenProps<typeof RouteActions.ArticleTabs>) => {
  const { articles, selected } = route.params;
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const site = useSelector(getPagerSite);
  const ArticleTabsView = usePager();
  const backgroundColor = site?.backgroundColor ?? colors.primaryLight;

  // The answer can come while the pager is still being loaded.
  const tapped = createArticleId(articles[selected ?? 0] ?? {});
  useEffect(() => {
    if (tapped) dispatch(fetchArticle(tapped));
  }, [tapped, dispatch]);

  const onDisplayArticle = (index: number) => {
    // "zentora/sport" gives "zentora". Without a breadcrumb, or with an index outside the list,
    // the store keeps the name it had.
    const siteName = siteKeyOf(articles[index]);
    if (siteName) dispatch(setArticleSiteName({ siteName }));
  };

  return (
    <ThemedSafeAreaView>
      <StatusBar
        backgroundColor={backgroundColor}
        barStyle={isDark(backgroundColor) ? 'light-content' : 'dark-content'}
      />
      {ArticleTabsView ? (
        <ArticleTabsView articles={articles} onDisplayArticle={onDisplayArticle} selected={selected} />
      ) : (
        <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor }}>
          <SiteLogo site={site} />
        </View>
      )}
    </ThemedSafeAreaView>
  );
};

ArticleTabsScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => ({
  header: () => <ArticleHeader goBack={navigation.goBack} siteOf={getPagerSite} />,
});

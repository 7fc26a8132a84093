/*
 * Draws one tappable banner for the article at the head of a stream named in the configuration.
 * The article comes from the store through a selector, so the banner follows that stream as its
 * articles change and asks for nothing itself. A tap is logged with the article's details and
 * opens its link.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { deepLink } from '../../navigation/links';
import { Icons, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Icon, TrackedTouchable } from '../../ui/ui';
import { articleThumb } from '../cards/cardProps';
import { Thumbnail } from '../cards/Thumbnail';
import { getStream } from '../state/selectors';

const { Colors, FontSizes, FontStyles } = Themed;
const STYLE = ThemeManager.defineComponent('InFocus', {
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 90,
    marginHorizontal: 8,
    marginVertical: 4,
    paddingHorizontal: 7,
    paddingVertical: 8,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: Colors.inFocusBorder,
    backgroundColor: Colors.inFocusBackground,
  },
  words: { flex: 1 },
  label: {
    ...FontStyles.bold,
    fontSize: 10,
    lineHeight: 14,
    letterSpacing: 1,
    textTransform: 'uppercase',
    color: Colors.inFocusHighlight,
  },
  title: { ...FontStyles.bold, fontSize: FontSizes.h5, lineHeight: 20, color: Colors.textDark },
  next: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: Colors.inFocusHighlight,
  },
});

/** The spotlight: the first article of the configured stream, and nothing while there is none. */
export const InFocus = () => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('article');
  // Without a configured stream the name is empty, and an empty article list gives undefined here,
  // which the next check turns into no banner.
  const article = useSelector((state) => getStream(state, state.config.inFocusStream?.name ?? '').articles[0]);
  // Stands after the hooks, because React needs the same hooks on every render, with or without an
  // article.
  if (!article) return null;
  const picture = articleThumb(article);
  const open = () => {
    // An article without a link still shows, but its tap leads nowhere.
    if (article.articleUrl) void deepLink(article.articleUrl);
  };
  // An empty byline also falls back to the translated label, because of `||`. The analytics values
  // use `??`, so there only a missing value becomes 'unknown'.
  return (
    <TrackedTouchable
      accessibilityLabel={article.title}
      analyticsName={AnalyticsEvents.FEATURED_LINK}
      analyticsParams={{
        [AnalyticsParams.BREADCRUMB]: article.categoryBreadcrumb ?? 'unknown',
        [AnalyticsParams.URL]: article.articleUrl ?? 'unknown',
        [AnalyticsParams.CONTAINER]: article.accreditationName ?? 'unknown',
      }}
      onPress={open}
      style={styles.banner}
    >
      {picture ? <Thumbnail size={50} uri={picture} /> : null}
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.label}>
          {article.byline || t('In Focus')}
        </Text>
        <Text numberOfLines={2} style={styles.title}>
          {article.title}
        </Text>
      </View>
      <View style={styles.next}>
        <Icon color={colors.primaryLight} name={Icons.icon_arrow_next} size={10} />
      </View>
    </TrackedTouchable>
  );
};

/**
 * Takes no props, so a redraw of the surrounding list doesn't redraw the banner; its own hooks
 * still do.
 */
export const InFocusContainer = memo(() => <InFocus />);

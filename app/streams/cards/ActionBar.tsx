/*
 * Draws the row of bookmark and share buttons under an article card, followed by whatever the card
 * passes as children. The bar works out the analytics parameters, bookmark state and permissions,
 * and hands them to a general button that tracks the press and calls back with the article.
 * Bookmarking goes through the toggle of the bookmark hook, sharing through a dispatched action.
 */
import { memo, type ReactNode, useMemo } from 'react';
import { View } from 'react-native';
import { AnalyticsEvents, type AnalyticsParameters, AnalyticsParams, getArticleLockedState } from '../../analytics';
import { getArticleActions, shareArticle } from '../../article';
import { useBookmark } from '../../comments/bookmarks';
import { useDispatch, useSelector } from '../../core';
import type { ArticleSummary } from '../../framework';
import { useTranslation } from '../../i18n';
import { type GlyphName, Icons, Themed, ThemeManager, useStyle } from '../../ui';
import { articleTestIds, createIdFromPrefix } from '../../ui/testIds';
import { Icon, TrackedTouchable } from '../../ui/ui';

export const ActionBarStyle = {
  Default: ThemeManager.defineComponent('articleListCardActionBar', {
    // The bookmark's glyph has 3 of air at its left.
    row: { flexDirection: 'row', alignItems: 'flex-start', marginLeft: -3 },
  }),
};

const BUTTON_STYLE = ThemeManager.defineComponent('articleListCardActionBarButton', {
  button: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', paddingTop: 12, paddingBottom: 6 },
  icon: { color: Themed.Colors.primaryDark },
});

export const ActionBarButtonStyle = {
  Default: BUTTON_STYLE,
  // 24 from the bookmark, and from the edge when it stands alone.
  Share: ThemeManager.defineVariant(BUTTON_STYLE, 'Share', { button: { marginLeft: 24 } }),
};

interface ButtonProps {
  article: ArticleSummary;
  analyticsName: string;
  analyticsParams: AnalyticsParameters;
  icon?: GlyphName;
  onPress: (article: ArticleSummary) => void;
  accessibilityLabel?: string;
  /**
   * Left undefined by a button that has no on and off state, such as share; screen readers are
   * then told of no selection at all, where false would announce an unselected one.
   */
  isSelected?: boolean;
  style?: typeof BUTTON_STYLE;
  testID?: string;
}

/**
 * Widens the touch area without moving the layout. The buttons stand 24 apart, so 12 from each
 * side meet in the middle and don't overlap; a larger left or right value would let one button
 * take presses meant for its neighbour.
 */
const reach = { top: 4, bottom: 4, left: 12, right: 12 };

export const ArticleListCardActionBarButton = (props: ButtonProps) => {
  const { article, analyticsName, analyticsParams, icon, onPress, accessibilityLabel, isSelected, testID } = props;
  // A passed style replaces the default instead of being merged with it here, so it has to be a
  // variant that still carries the button and icon entries.
  const styles = useStyle(props.style ?? ActionBarButtonStyle.Default);
  return (
    <TrackedTouchable
      accessibilityLabel={accessibilityLabel}
      accessibilityState={isSelected === undefined ? undefined : { selected: isSelected }}
      accessible={Boolean(accessibilityLabel)}
      analyticsName={analyticsName}
      analyticsParams={analyticsParams}
      hitSlop={reach}
      onPress={() => onPress(article)}
      style={styles.button}
      testID={testID}
    >
      {icon ? <Icon name={icon} size={18} style={styles.icon} /> : null}
    </TrackedTouchable>
  );
};

/** What both buttons tell about the article. */
const paramsOf = (article: ArticleSummary): AnalyticsParameters => ({
  [AnalyticsParams.ARTICLE_ID]: String(article.id ?? ''),
  [AnalyticsParams.ARTICLE_STATE]: getArticleLockedState(article),
  [AnalyticsParams.PERMATITLE]: String(article.permatitle ?? ''),
  [AnalyticsParams.BREADCRUMB]: String(article.categoryBreadcrumb ?? ''),
});

interface ActionBarProps {
  article: ArticleSummary;
  /** Stands after the buttons. */
  children?: ReactNode;
  style?: typeof ActionBarStyle.Default;
}

/** Bookmark and share, and what the card puts beside them. */
export const ArticleListCardActionBar = memo(({ article, children, style }: ActionBarProps) => {
  const styles = useStyle(style ?? ActionBarStyle.Default);
  const { t } = useTranslation('article');
  const dispatch = useDispatch();
  // The whole setting or a single flag may be missing; either way the button is shown. A button
  // disappears when its flag is present and false.
  const { canBookmark = true, canShare = true } = useSelector(getArticleActions) ?? {};
  // The card's filled glyph, its selected state and the event name below all follow isBookmarked,
  // so they change together after a toggle.
  const { isBookmarked, toggle } = useBookmark(article);
  // Kept for as long as the article object is the same, so that a redraw after a toggle reuses the
  // parameters. shareParams depends on this object and would otherwise be rebuilt on each draw as
  // well.
  const params = useMemo(() => paramsOf(article), [article]);
  // A copy with one more entry: adding the share method to params itself would also send it with
  // bookmark events.
  const shareParams = useMemo(() => ({ ...params, [AnalyticsParams.SHARE_METHOD]: 'category' }), [params]);

  return (
    <View style={styles.row}>
      {canBookmark ? (
        <ArticleListCardActionBarButton
          accessibilityLabel={t('bookmark')}
          analyticsName={isBookmarked ? AnalyticsEvents.BOOKMARKS_REMOVE : AnalyticsEvents.BOOKMARKS_ADD}
          analyticsParams={params}
          article={article}
          icon={isBookmarked ? Icons.bookmark_filled : Icons.bookmark}
          isSelected={isBookmarked}
          onPress={toggle}
          testID={createIdFromPrefix(articleTestIds.BOOKMARK_ICON_BUTTON)}
        />
      ) : null}
      {canShare ? (
        <ArticleListCardActionBarButton
          accessibilityLabel={t('share')}
          analyticsName={AnalyticsEvents.ARTICLE_SHARE}
          analyticsParams={shareParams}
          article={article}
          icon={Icons.share}
          onPress={() => dispatch(shareArticle(article))}
          style={ActionBarButtonStyle.Share}
          testID={createIdFromPrefix(articleTestIds.SHARE_ICON_BUTTON)}
        />
      ) : null}
      {children}
    </View>
  );
});

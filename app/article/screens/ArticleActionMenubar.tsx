/*
 * Draws the bookmark and share buttons for the article that the store holds as active. One
 * selector gives the article, without which nothing is drawn, and another tells which of the two
 * actions it allows. Both buttons describe the article to analytics with the same parameters, and
 * sharing adds its method.
 */
import { AnalyticsEvents, AnalyticsParams, getArticleLockedState } from '../../analytics';
import { useBookmark } from '../../comments/bookmarks';
import { useDispatch, useSelector } from '../../core';
import type { ArticleModel } from '../../framework';
import { useTranslation } from '../../i18n';
import { bookmarksTestIds, createIdFromPrefix, Icons } from '../../ui';
import { HeaderButton, HeaderButtonBar } from '../../ui/ui';
import { getActiveArticle, getArticleActions, shareArticle } from '../activeArticle/slice';

/**
 * A missing id, title or breadcrumb is sent as an empty string, so the same four keys are there
 * for every article.
 */
const paramsOf = (article: ArticleModel) => ({
  [AnalyticsParams.ARTICLE_ID]: article.id ?? '',
  [AnalyticsParams.ARTICLE_STATE]: getArticleLockedState(article),
  [AnalyticsParams.PERMATITLE]: article.permatitle ?? '',
  [AnalyticsParams.BREADCRUMB]: article.categoryBreadcrumb ?? '',
});

interface ButtonProps {
  article: ArticleModel;
  color?: string;
}

/**
 * A component of its own, because its hook needs an article and hooks can't be called
 * conditionally. It is mounted only once there is an article that can be bookmarked.
 */
const BookmarkButton = ({ article, color }: ButtonProps) => {
  const { t } = useTranslation('common');
  // Icon and event name both follow the state before the press: on a bookmarked article the filled
  // icon shows, and the press is reported as a removal.
  const { isBookmarked, toggle } = useBookmark(article);
  return (
    <HeaderButton
      accessibilityLabel={t('Bookmark')}
      analyticsName={isBookmarked ? AnalyticsEvents.BOOKMARKS_REMOVE : AnalyticsEvents.BOOKMARKS_ADD}
      analyticsParams={paramsOf(article)}
      color={color}
      icon={isBookmarked ? Icons.icon_nav_bookmarks_fill : Icons.icon_nav_bookmarks}
      onPress={toggle}
      testID={createIdFromPrefix(bookmarksTestIds.ARTICLE_BOOKMARK_MENU_BUTTON)}
    />
  );
};

const ShareButton = ({ article, color }: ButtonProps) => {
  const dispatch = useDispatch();
  const { t } = useTranslation('article');
  return (
    <HeaderButton
      accessibilityLabel={t('Share')}
      analyticsName={AnalyticsEvents.ARTICLE_SHARE}
      analyticsParams={{ ...paramsOf(article), [AnalyticsParams.SHARE_METHOD]: 'article' }}
      color={color}
      icon={Icons.icon_social_share}
      onPress={() => dispatch(shareArticle(article))}
      testID={createIdFromPrefix(bookmarksTestIds.ARTICLE_SHARE_MENU_BUTTON)}
    />
  );
};

/** Keep and share, for whichever article the reader looks at. */
export const ArticleActionMenubar = ({ color }: { color?: string }) => {
  const article = useSelector(getActiveArticle);
  const { canBookmark, canShare } = useSelector(getArticleActions);
  // Stands below both selectors, because a return between them would change the number of hooks
  // from one render to the next.
  if (!article) return null;
  return (
    <HeaderButtonBar
      buttons={
        <>
          {canBookmark ? <BookmarkButton article={article} color={color} /> : null}
          {canShare ? <ShareButton article={article} color={color} /> : null}
        </>
      }
    />
  );
};

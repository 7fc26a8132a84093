export { syncBookmarks, toggleBookmark } from './actions';
export {
  bookmarkedArticleById,
  bookmarkedArticleIds,
  bookmarkedArticles,
  isArticleBookmarked,
  selectBookmarkedArticlesReverse,
  selectIsLoading,
} from './selectors';
export type { BookmarksState } from './types';

export { type BookmarksState, bookmarkedArticleById, isArticleBookmarked, toggleBookmark } from './slice';

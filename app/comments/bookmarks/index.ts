export { toggleBookmark } from './actions';
export { isArticleBookmarked } from './selectors';
export { useBookmark } from './useBookmark';

export { toggleBookmark } from './actions';
export { isArticleBookmarked } from './selectors';

import type { KnownAction } from '../../core/types';
import type { ArticleSummary } from '../../framework';
import { BOOKMARK_TOGGLED, CLEAR_BOOKMARKS, SYNC_BOOKMARKS, SYNC_BOOKMARKS_COMPLETED } from './actions';
import type { BookmarksState } from './types';

/** Records of older versions have no order of their own. */
export const keysOf = ({ savedBookmarks, order }: BookmarksState) => order ?? Object.keys(savedBookmarks);

const addBookmarkReducer = (state: BookmarksState, article: ArticleSummary): BookmarksState => {
  const key = String(article.id);
  const order = keysOf(state);
  return {
    ...state,
    savedBookmarks: { ...state.savedBookmarks, [key]: article },
    order: order.includes(key) ? order : [...order, key],
  };
};

const removeBookmarkReducer = (state: BookmarksState, article: ArticleSummary): BookmarksState => {
  const key = String(article.id);
  const { [key]: _, ...savedBookmarks } = state.savedBookmarks;
  return { ...state, savedBookmarks, order: keysOf(state).filter((other) => other !== key) };
};

const reduceBookmarksSync = (state: BookmarksState, articles: readonly ArticleSummary[]): BookmarksState => {
  const savedBookmarks = Object.fromEntries(articles.map((article) => [String(article.id), article]));
  const order = [...new Set(articles.map(({ id }) => String(id)))];
  return { ...state, savedBookmarks, order, isLoading: false };
};

const initialState: BookmarksState = { savedBookmarks: {} };

export const bookmarksReducer = (state = initialState, { type, payload }: KnownAction): BookmarksState => {
  switch (type) {
    case BOOKMARK_TOGGLED:
      return (payload.added ? addBookmarkReducer : removeBookmarkReducer)(state, payload.articleSummary);
    case SYNC_BOOKMARKS:
      return { ...state, isLoading: true };
    case SYNC_BOOKMARKS_COMPLETED:
      return reduceBookmarksSync(state, payload);
    case CLEAR_BOOKMARKS:
      return { ...state, savedBookmarks: {}, order: [] };
    default:
      return state;
  }
};

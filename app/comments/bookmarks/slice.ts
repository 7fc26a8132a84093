/*
 * Keeps the saved articles in a record by id and, beside it, the order in which they were saved.
 * Adding, removing and syncing change both together, so that the order names just the articles
 * that are there. Articles lose their text and related stories on each way in: by a toggle, by a
 * sync and from storage.
 */
import { READER_CHANGED } from '../../auth/reader';
import { isRecord } from '../../core';
import type { KnownAction } from '../../core/types';
import type { ArticleModel, ArticleSummary } from '../../framework';
import { BOOKMARK_TOGGLED, CLEAR_BOOKMARKS, SYNC_BOOKMARKS, SYNC_BOOKMARKS_COMPLETED } from './actions';
import type { BookmarksState } from './types';

/** Records of older versions have no order of their own. */
export const keysOf = ({ savedBookmarks, order }: BookmarksState) => order ?? Object.keys(savedBookmarks);

/** What its card and its page draw before the article is loaded. The rest fills the phone, and is written at each change. */
const withoutText = ({ body: _, relatedArticles: __, ...card }: ArticleModel): ArticleSummary => card;

/**
 * Saving an article again replaces its data but leaves its place.
 */
const addBookmarkReducer = (state: BookmarksState, article: ArticleSummary): BookmarksState => {
  const key = String(article.id);
  // A state without an order gets one here, from its record's keys: with 1 and 2 stored, saving 0
  // gives 1, 2, 0.
  const order = keysOf(state);
  return {
    ...state,
    savedBookmarks: { ...state.savedBookmarks, [key]: withoutText(article) },
    order: order.includes(key) ? order : [...order, key],
  };
};

/**
 * An article that isn't there changes nothing in the list, and the order is written even if there
 * was none.
 */
const removeBookmarkReducer = (state: BookmarksState, article: ArticleSummary): BookmarksState => {
  const key = String(article.id);
  const { [key]: _, ...savedBookmarks } = state.savedBookmarks;
  return { ...state, savedBookmarks, order: keysOf(state).filter((other) => other !== key) };
};

const reduceBookmarksSync = (state: BookmarksState, articles: readonly ArticleSummary[]): BookmarksState => {
  const savedBookmarks = Object.fromEntries(articles.map((article) => [String(article.id), withoutText(article)]));
  // If an id comes twice, the `Set` keeps its first place, while the record above keeps the later
  // article.
  const order = [...new Set(articles.map(({ id }) => String(id)))];
  return { ...state, savedBookmarks, order, isLoading: false };
};

/** Of a stored list the articles that are records, each once in the order. */
export const checkStoredBookmarks = ({ savedBookmarks, order, ...rest }: BookmarksState): BookmarksState => {
  const articles = Object.entries(savedBookmarks).flatMap(([key, article]) =>
    isRecord(article) ? [[key, withoutText(article)] as const] : [],
  );
  const keys = new Set(articles.map(([key]) => key));
  // Keys without an article leave the order, and articles the order doesn't name are put at its
  // end, so none is lost. If the order is no list it is left out, and `keysOf` falls back on the
  // record.
  return {
    ...rest,
    savedBookmarks: Object.fromEntries(articles),
    ...(Array.isArray(order) && { order: [...new Set([...order.filter((key) => keys.has(key)), ...keys])] }),
  };
};

const initialState: BookmarksState = { savedBookmarks: {} };

export const bookmarksReducer = (state = initialState, { type, payload }: KnownAction): BookmarksState => {
  switch (type) {
    case BOOKMARK_TOGGLED:
      return (payload.added ? addBookmarkReducer : removeBookmarkReducer)(state, payload.articleSummary);
    case SYNC_BOOKMARKS:
      // The old list stays visible while the sync runs.
      return { ...state, isLoading: true };
    case SYNC_BOOKMARKS_COMPLETED:
      return reduceBookmarksSync(state, payload);
    case CLEAR_BOOKMARKS:
    case READER_CHANGED:
      // The state holds one list and not one per reader, so it must be emptied for the next one.
      return { ...state, savedBookmarks: {}, order: [] };
    default:
      return state;
  }
};

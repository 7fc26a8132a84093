/*
 * Reads the bookmarks out of the state. Ids come first, in their order, and the articles are
 * looked up by them; the memoized selectors return the same array while their inputs stay the
 * same.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../../core/types';
import type { ArticleSummary } from '../../framework';
import { keysOf } from './slice';

export const bookmarkedArticleById = (state: RootState, id: string): ArticleSummary | undefined =>
  state.bookmarks.savedBookmarks[id];
export const isArticleBookmarked = (state: RootState, id: string) => Boolean(bookmarkedArticleById(state, id));
/**
 * The flag is absent until the first sync is asked for.
 */
export const selectIsLoading = (state: RootState) => state.bookmarks.isLoading ?? false;

/**
 * Passes the whole slice, since `keysOf` needs the order and, without one, the record.
 */
const getBookmarks = ({ bookmarks }: RootState) => bookmarks;
export const bookmarkedArticleIds = createSelector(getBookmarks, keysOf);
/** In the order of saving. */
export const bookmarkedArticles = createSelector(
  [bookmarkedArticleIds, ({ bookmarks }: RootState) => bookmarks.savedBookmarks],
  (ids, saved) => ids.flatMap((id) => saved[id] ?? []),
);
/** Newest first. */
export const selectBookmarkedArticlesReverse = createSelector(bookmarkedArticles, (articles) =>
  [...articles].reverse(),
);

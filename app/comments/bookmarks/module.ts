/*
 * Registers the bookmarks' epics and reducer, and has their state stored and checked by
 * `checkStoredBookmarks`.
 */
import type { ReduxModule } from '../../core/types';
import { BookmarkEpics } from './epics';
import { bookmarksReducer, checkStoredBookmarks } from './slice';

export const BookmarksReduxModule: ReduxModule = {
  epics: BookmarkEpics,
  reducers: { bookmarks: bookmarksReducer },
  persistedStateKeys: ['bookmarks'],
  persistRules: { bookmarks: { check: checkStoredBookmarks } },
  attach: () => {},
};

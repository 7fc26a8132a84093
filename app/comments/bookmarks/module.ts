import type { ReduxModule } from '../../core/types';
import { BookmarkEpics } from './epics';
import { bookmarksReducer } from './slice';

export const BookmarksReduxModule: ReduxModule = {
  epics: BookmarkEpics,
  reducers: { bookmarks: bookmarksReducer },
  persistedStateKeys: ['bookmarks'],
  attach: () => {},
};

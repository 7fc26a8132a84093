/*
 * Gathers the epics, the reducer and the storage rules of the e-publications into one module
 * object. The same STATE_KEY names the slice in the reducers, in the persisted keys and in their
 * rules, so the three must change together.
 */
import type { ReduxModule } from '../core/types';
import { BookmarkEpics } from './epics/bookmarks';
import { DownloadEpics } from './epics/downloads';
import { LibraryEpics } from './epics/library';
import { PublicationEpics } from './epics/publications';
import { checkStoredEditions, EPublicationsReducer, STATE_KEY } from './reducer';

/**
 * The epics are spread into one object: of two with the same name, the later group's would replace
 * the earlier one.
 */
export const EPublicationsModule: ReduxModule = {
  epics: { ...LibraryEpics, ...PublicationEpics, ...BookmarkEpics, ...DownloadEpics },
  reducers: { [STATE_KEY]: EPublicationsReducer },
  persistedStateKeys: [STATE_KEY],
  persistRules: {
    [STATE_KEY]: {
      protect: ['apiKey'],
      leaveOut: [
        'keysTaken',
        'monthRequest',
        // In the browser a picture's address holds the picture itself. Rows of bookmarks ask for theirs.
        'thumbnailURLStringsForBookmarkedPublications',
        'thumbnailURLStringsForBookmarkedEditions',
        'thumbnailURLStringsForBookmarkedPages',
      ],
      check: checkStoredEditions,
    },
  },
  attach: () => {},
};

import type { ReduxModule } from '../core/types';
import * as bookmarks from './epics/bookmarks';
import * as downloads from './epics/downloads';
import * as library from './epics/library';
import * as publications from './epics/publications';
import { checkStoredEditions, EPublicationsReducer, STATE_KEY } from './reducer';

export const EPublicationsModule: ReduxModule = {
  epics: { ...library, ...publications, ...bookmarks, ...downloads },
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

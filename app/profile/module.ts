import type { ReduxModule } from '../core/types';
import * as account from './epics/account';
import * as deletion from './epics/deletion';
import * as pins from './epics/pins';
import * as profileData from './epics/profileData';
import * as username from './epics/username';
import { profileReducer } from './slice';
import { STATE_KEY } from './types';

const ProfileEpics = { ...username, ...account, ...profileData, ...pins, ...deletion };

export const ProfileModule: ReduxModule = {
  epics: ProfileEpics,
  reducers: { [STATE_KEY]: profileReducer },
  persistedStateKeys: [STATE_KEY],
  persistRules: {
    [STATE_KEY]: {
      // The empty text would make this start a first launch.
      neverFill: ['localStoreLoaded'],
      // A save ends with its process.
      leaveOut: ['saveUsernameIsLoading'],
    },
  },
  attach: () => {},
};

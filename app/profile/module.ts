/*
 * Hands the profile's state to the app: the epics of five areas merged into one object, the
 * reducer under its key, and the rules by which that part of the state is stored and checked.
 */
import type { ReduxModule } from '../core/types';
import { AccountEpics } from './epics/account';
import { DeletionEpics } from './epics/deletion';
import { PinEpics } from './epics/pins';
import { ProfileDataEpics } from './epics/profileData';
import { UsernameEpics } from './epics/username';
import { checkStoredProfile, profileReducer } from './slice';
import { STATE_KEY } from './types';

/**
 * Of two epics with the same name the later spread wins, so names must differ across the five.
 */
const ProfileEpics = { ...UsernameEpics, ...AccountEpics, ...ProfileDataEpics, ...PinEpics, ...DeletionEpics };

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
      check: checkStoredProfile,
    },
  },
  attach: () => {},
};

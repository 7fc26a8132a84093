import type { ReduxModule } from '../core/types';
import { profileReducer } from './slice';
import { STATE_KEY } from './types';

export const ProfileReduxModule: ReduxModule = {
  epics: {},
  reducers: { [STATE_KEY]: profileReducer },
  persistedStateKeys: [STATE_KEY],
  // The empty text would make this start a first launch.
  persistRules: { [STATE_KEY]: { neverFill: ['localStoreLoaded'] } },
  attach: () => {},
};

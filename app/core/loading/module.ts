import type { ReduxModule } from '../types';
import { appLoadingEpic, appLocalStoreLoadedEpic } from './epics';
import { appLoadingReducer, STATE_KEY } from './slice';

export const AppLoadingReduxModule: ReduxModule = {
  epics: { appLoadingEpic, appLocalStoreLoadedEpic },
  reducers: { [STATE_KEY]: appLoadingReducer },
  persistedStateKeys: [],
  attach: () => {},
};

import type { ReduxModule } from '../types';
import { AppLoadingEpics } from './epics';
import { appLoadingReducer, STATE_KEY } from './slice';

export const AppLoadingReduxModule: ReduxModule = {
  epics: AppLoadingEpics,
  reducers: { [STATE_KEY]: appLoadingReducer },
  persistedStateKeys: [],
  attach: () => {},
};

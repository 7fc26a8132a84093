/*
 * Wires the app state slice into the store, without effects or persisted keys.
 */
import type { ReduxModule } from '../types';
import { appStateReducer, STATE_KEY } from './slice';

export const AppStateReduxModule: ReduxModule = {
  epics: {},
  reducers: { [STATE_KEY]: appStateReducer },
  persistedStateKeys: [],
  attach: () => {},
};

/*
 * Bundles the navigation epics and reducer for the store, and names no state key to be persisted.
 */
import type { ReduxModule } from '../core/types';
import { NavigationEpics } from './epics';
import { navigationReducer } from './slice';
import { STATE_KEY } from './types';

export const NavigationReduxModule: ReduxModule = {
  epics: NavigationEpics,
  reducers: { [STATE_KEY]: navigationReducer },
  persistedStateKeys: [],
  attach: () => {},
};

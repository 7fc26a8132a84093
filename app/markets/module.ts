/*
 * Bundles the reducer and epics of the markets for the store; no state key is listed for
 * persistence, so the lists start out unloaded in each run.
 */
import type { ReduxModule } from '../core/types';
import { MarketsEpics } from './epics';
import { marketsReducer } from './slice';
import { STATE_KEY } from './types';

export const MarketsReduxModule: ReduxModule = {
  epics: MarketsEpics,
  reducers: { [STATE_KEY]: marketsReducer },
  persistedStateKeys: [],
  attach: () => {},
};

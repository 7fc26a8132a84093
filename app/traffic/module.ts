/*
 * Joins the traffic epics, reducer and storage rules under one state key. `listRequest` is not
 * stored, so a restart finds no stale request.
 */
import type { ReduxModule } from '../core/types';
import { TrafficEpics } from './epics';
import { checkStoredTraffic, trafficReducer } from './slice';
import { STATE_KEY } from './types';

export const TrafficModule: ReduxModule = {
  epics: TrafficEpics,
  reducers: { [STATE_KEY]: trafficReducer },
  persistedStateKeys: [STATE_KEY],
  persistRules: { [STATE_KEY]: { leaveOut: ['listRequest'], check: checkStoredTraffic } },
  attach: () => {},
};

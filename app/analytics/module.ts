import type { ReduxModule } from '../core/types';
import { CorrelatorEpics } from './ads/correlator';
import { LotameEpics } from './audience/epics';
import { audienceReducer, STATE_KEY } from './audience/slice';

export { AnalyticsPipelineEpics } from './pipeline/epics';
export { updateAppsFlyerToken } from './providers/token';

export const AdCorrelatorReduxModule: ReduxModule = {
  epics: CorrelatorEpics,
  reducers: {},
  persistedStateKeys: [],
  attach: () => {},
};

export const LotameReduxModule: ReduxModule = {
  epics: LotameEpics,
  reducers: { [STATE_KEY]: audienceReducer },
  persistedStateKeys: [STATE_KEY],
  attach: () => {},
};

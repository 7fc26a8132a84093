import type { ReduxModule } from '../core/types';
import * as epics from './epics';
import { marketsReducer } from './slice';
import { STATE_KEY } from './types';

export const MarketsReduxModule: ReduxModule = {
  epics: { ...epics },
  reducers: { [STATE_KEY]: marketsReducer },
  persistedStateKeys: [],
  attach: () => {},
};

import type { ReduxModule } from '../types';
import { networkReducer } from './slice';

export const NetworkReduxModule: ReduxModule = {
  epics: {},
  reducers: { network: networkReducer },
  persistedStateKeys: [],
  attach: () => {},
};

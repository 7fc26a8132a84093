import type { ReduxModule } from '../core/types';
import { closeModalEpic, navigateToHomeEpic, navigationEpic, navigationPopToEpic, navigationReadyEpic } from './epics';
import { navigationReducer } from './slice';
import { STATE_KEY } from './types';

export const NavigationReduxModule: ReduxModule = {
  epics: { navigationEpic, navigationReadyEpic, navigationPopToEpic, navigateToHomeEpic, closeModalEpic },
  reducers: { [STATE_KEY]: navigationReducer },
  persistedStateKeys: [],
  attach: () => {},
};

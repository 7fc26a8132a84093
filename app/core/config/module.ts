import type { ReduxModule } from '../types';
import { ConfigTypes } from './actions';
import {
  checkForConfigUpdateOnForeground,
  checkForConfigUpdateOnStartUp,
  performFetch,
  performImmediateFetchAndActivate,
} from './epics';
import { configReducer } from './slice';

export const ConfigReduxModule: ReduxModule = {
  epics: {
    checkForConfigUpdateOnStartUp,
    checkForConfigUpdateOnForeground,
    performFetch,
    performImmediateFetchAndActivate,
  },
  reducers: { [ConfigTypes.STATE_KEY]: configReducer },
  persistedStateKeys: [],
  attach: () => {},
};

export { ComponentInfoReduxModule } from './componentInfo/module';
export { FeatureGateReduxModule } from './featureGate/module';

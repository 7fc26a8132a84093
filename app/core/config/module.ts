/*
 * Bundles the configuration's epics and its reducer, mounted under the state key, for the Redux
 * set-up; none of its keys is listed for persistence.
 */
import type { ReduxModule } from '../types';
import { ConfigTypes } from './actions';
import { ConfigEpics } from './epics';
import { configReducer } from './slice';

export const ConfigReduxModule: ReduxModule = {
  epics: ConfigEpics,
  reducers: { [ConfigTypes.STATE_KEY]: configReducer },
  persistedStateKeys: [],
  attach: () => {},
};

export { ComponentInfoReduxModule } from './componentInfo/module';
export { FeatureGateReduxModule } from './featureGate/module';

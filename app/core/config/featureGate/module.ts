/*
 * Connects the gates to the store and refills them from each announced configuration.
 */
import { map } from 'rxjs';
import { ofType } from '../../ofType';
import type { Effect, ReduxModule } from '../../types';
import { CONFIG_FETCH_FULFILLED } from '../actions';
import { FeatureGateActions, featureGateReducer, STATE_KEY } from './slice';

/** Every loaded configuration replaces all gates, those set by the debug tools too. */
const featureGateUpdateEpic: Effect = (action$) =>
  action$.pipe(
    ofType(CONFIG_FETCH_FULFILLED),
    map(({ payload }) => FeatureGateActions.setFeatureGatesUpdated(payload.featureGates ?? {})),
  );

/**
 * The gates are persisted under their state key, unlike the component texts. A configuration
 * without gates replaces them with an empty record, so they are off.
 */
export const FeatureGateReduxModule: ReduxModule = {
  epics: { featureGateUpdateEpic },
  reducers: { [STATE_KEY]: featureGateReducer },
  persistedStateKeys: [STATE_KEY],
  attach: () => {},
};

/*
 * Holds the current on-off switches and answers whether one is on. A configuration load swaps the
 * whole record, while the debug action changes a single key in it; components read a gate through
 * the hook.
 */
import { useSelector } from '../../hooks';
import type { KnownAction, MadeBy, RootState } from '../../types';
import { type FeatureGate, type FeatureGates, noGates } from './gates';

export const STATE_KEY = 'featureGate';
export const SET_FEATURE_GATE_UPDATED = 'featureGate/SET_FEATURE_GATE_UPDATED' as const;
export const SET_FEATURE_GATE_KEY = 'featureGate/SET_FEATURE_GATE_KEY' as const;

export interface FeatureGateState {
  featureGates: FeatureGates;
}

declare module '../../types' {
  interface RootState {
    featureGate: FeatureGateState;
  }
  interface Actions {
    featureGate: MadeBy<typeof FeatureGateActions>;
  }
}

export const FeatureGateActions = {
  setFeatureGatesUpdated: (payload: FeatureGates) => ({ type: SET_FEATURE_GATE_UPDATED, payload }),
  /** For the debug tools; holds until the next configuration load. */
  setFeatureGateKey: (payload: { key: string; value: boolean }) => ({ type: SET_FEATURE_GATE_KEY, payload }),
};

const initial: FeatureGateState = { featureGates: noGates };

export const featureGateReducer = (state = initial, { type, payload }: KnownAction): FeatureGateState => {
  switch (type) {
    case SET_FEATURE_GATE_UPDATED:
      // Stored as it comes, not filled up from noGates, so a gate may be missing here.
      return { ...state, featureGates: payload };
    case SET_FEATURE_GATE_KEY:
      // The key is a plain text, so a name outside FeatureGate is stored as well.
      return { ...state, featureGates: { ...state.featureGates, [payload.key]: payload.value } };
    default:
      return state;
  }
};

export const FeatureGateSelectors = {
  getFeatureGates: ({ featureGate }: RootState) => featureGate.featureGates,
  // Turns a missing gate into false, so callers get a boolean even from a partial record.
  getFeatureWithKey: ({ featureGate }: RootState, key: FeatureGate) => Boolean(featureGate.featureGates?.[key]),
};

export const useIsFeatureGated = (key: FeatureGate) =>
  useSelector((state) => FeatureGateSelectors.getFeatureWithKey(state, key));

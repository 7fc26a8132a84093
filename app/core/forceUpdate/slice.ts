/*
 * Holds the one flag that says whether the app is locked: the detected action sets it and the
 * selector reads it.
 */
import type { KnownAction, MadeBy, RootState } from '../types';

/**
 * `RootState` and `isForceUpdateRequired` spell this name out, so all three must change together.
 */
export const FORCE_UPDATE_STATE_KEY = 'forceUpdate';
export const OUT_OF_DATE_APP_DETECTED = 'force-update/OUT_OF_DATE_APP_DETECTED' as const;

export interface ForceUpdateState {
  forceUpdate: boolean;
}

declare module '../types' {
  interface RootState {
    forceUpdate: ForceUpdateState;
  }
  interface Actions {
    forceUpdate: MadeBy<typeof outOfDateAppDetected>;
  }
}

export const outOfDateAppDetected = () => ({ type: OUT_OF_DATE_APP_DETECTED });

/**
 * No action sets the flag back to false.
 */
export const forceUpdateReducer = (state: ForceUpdateState = { forceUpdate: false }, action: KnownAction) =>
  action.type === OUT_OF_DATE_APP_DETECTED ? { forceUpdate: true } : state;

export const isForceUpdateRequired = (state: RootState) => state.forceUpdate.forceUpdate;

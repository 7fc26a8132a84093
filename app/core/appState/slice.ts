import type { KnownAction, MadeBy, RootState } from '../types';

export const STATE_KEY = 'appState';
export const UPDATE_APP_STATE = 'app-state/UPDATE_APP_STATE' as const;

/** "unknown" or the system's word: "active", "background", on iOS "inactive". */
export interface AppStateRecord {
  previous: string;
  current: string;
}

declare module '../types' {
  interface RootState {
    appState: AppStateRecord;
  }
  interface Actions {
    appState: MadeBy<typeof updateAppState>;
  }
}

export const updateAppState = (payload: AppStateRecord) => ({ type: UPDATE_APP_STATE, payload });

/** Whether the reader has come back to the app. A look at the system's own panels is no absence. */
export const isReturn = ({ payload: { previous, current } }: ReturnType<typeof updateAppState>) =>
  previous === 'background' && current === 'active';

export const appStateReducer = (
  state: AppStateRecord = { previous: 'unknown', current: 'unknown' },
  action: KnownAction,
): AppStateRecord => (action.type === UPDATE_APP_STATE ? action.payload : state);

export const selectAppState = (state: RootState) => state.appState;
export const getAppState = (state: RootState) => state.appState.current;

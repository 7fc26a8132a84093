/*
 * Keeps the state of one sign-up at a time. A request stores the address and sets the loading
 * flag, the epic's answer clears that flag and marks success or failure, and completion or a
 * change of reader puts everything back to the start.
 */
import { READER_CHANGED } from '../../auth/reader';
import type { KnownAction, RootState } from '../../core';
import { MatricResultsTypes as Types } from './actions';

const initialState = {
  /** Of the sign-up that is under way or done. */
  subscribedEmail: '',
  isLoading: false,
  subscribeSuccessful: false,
  subscribeFailed: false,
  error: null as unknown,
};
type MatricResultsState = typeof initialState;

declare module '../../core/types' {
  interface RootState {
    'matric-results': MatricResultsState;
  }
}

export const matricResultsReducer = (state = initialState, action: KnownAction): MatricResultsState => {
  switch (action.type) {
    case Types.SUBSCRIBE_TO_MATRIC_RESULTS:
      // Only the address and the loading flag change here; the marks of an earlier outcome last
      // until the reset below.
      return { ...state, subscribedEmail: action.payload.email, isLoading: true };
    case Types.SUBSCRIBE_TO_MATRIC_RESULTS_FAILED:
      // A plain refusal arrives with a falsy error, which leaves the earlier one in place, null at
      // first. Whether a sign-up failed is therefore told by subscribeFailed and not by error.
      return { ...state, isLoading: false, subscribeFailed: true, error: action.payload.error || state.error };
    case Types.SUBSCRIBE_TO_MATRIC_RESULTS_SUCCESSFUL:
      return { ...state, isLoading: false, subscribeSuccessful: true };
    case Types.SUBSCRIBE_TO_MATRIC_RESULTS_COMPLETE:
    case READER_CHANGED:
      // The very same object each time, so resetting an untouched state causes no change.
      return initialState;
    default:
      return state;
  }
};

const slice = (state: RootState) => state[Types.STATE_KEY];

export const MatricResultsSelectors = {
  subscribeToMatricResultsFailed: (state: RootState) => slice(state).subscribeFailed,
  subscribeToMatricResultsSuccessful: (state: RootState) => slice(state).subscribeSuccessful,
  subscribeToMatricResultsError: (state: RootState) => slice(state).error,
  subscribeToMatricResultsLoading: (state: RootState) => slice(state).isLoading,
  subscribeToMatricResultsSubmittedEmail: (state: RootState) => slice(state).subscribedEmail,
};

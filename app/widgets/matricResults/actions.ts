/*
 * Defines the constants and actions of the sign-up for results. One action starts a subscription
 * with an address, two report how it went, and the last closes the attempt, after a failure as
 * well as when the reader wants to use another address.
 */
import { carrying, type MadeBy, plain } from '../../core';

/**
 * `as const` keeps the numbers and strings as literal types, so an action can be told by its
 * `type`.
 */
export const MatricResultsTypes = {
  STATE_KEY: 'matric-results',
  /** The mailing list, and the group that holds it. */
  EVERLYTIC_ID: 5375,
  EVERLYTIC_GROUP: 'halvex',
  MATRIC_RESULTS_SUBSCRIBE: 0,
  MATRIC_RESULTS_UNSUBSCRIBE: 1,
  SUBSCRIBE_TO_MATRIC_RESULTS: 'matric-results/SUBSCRIBE_TO_MATRIC_RESULTS',
  SUBSCRIBE_TO_MATRIC_RESULTS_SUCCESSFUL: 'matric-results/SUBSCRIBE_TO_MATRIC_RESULTS_SUCCESSFUL',
  SUBSCRIBE_TO_MATRIC_RESULTS_FAILED: 'matric-results/SUBSCRIBE_TO_MATRIC_RESULTS_FAILED',
  SUBSCRIBE_TO_MATRIC_RESULTS_COMPLETE: 'matric-results/SUBSCRIBE_TO_MATRIC_RESULTS_COMPLETE',
} as const;

const Types = MatricResultsTypes;

export const MatricResultsActions = {
  subscribeToMatricResults: carrying(Types.SUBSCRIBE_TO_MATRIC_RESULTS)<{ email: string }>,
  // Takes the bare address and wraps it, so that its payload has `email` in the same place as the
  // start and the failure.
  subscribeToMatricResultsSuccessful: (email: string) => ({
    type: Types.SUBSCRIBE_TO_MATRIC_RESULTS_SUCCESSFUL,
    payload: { email },
  }),
  subscribeToMatricResultsFailed: carrying(Types.SUBSCRIBE_TO_MATRIC_RESULTS_FAILED)<{ email: string; error: unknown }>,
  subscribeToMatricResultsComplete: plain(Types.SUBSCRIBE_TO_MATRIC_RESULTS_COMPLETE),
};

/**
 * Merged into the core's interface of actions; a creator added above is included through `typeof`.
 */
declare module '../../core/types' {
  interface Actions {
    matricResults: MadeBy<typeof MatricResultsActions>;
  }
}

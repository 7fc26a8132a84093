/*
 * Defines the actions through which the configuration is requested, delivered and adjusted. Their
 * literal types and the entry merged into `Actions` let a reducer or effect that checks `type`
 * know the payload, so a creator added to `ConfigActions` is known there without further work.
 */
import type { MadeBy } from '../types';
import type { ConfigDocument } from './types';

/** A configuration has been loaded: the payload, which the slice holds by now. */
export const CONFIG_FETCH_FULFILLED = 'config/CONFIG_FETCH_FULFILLED' as const;

/**
 * Without `as const` these would widen to plain text, and checking `type` would no longer narrow
 * the payload.
 */
export const ConfigTypes = {
  STATE_KEY: 'config',
  CONFIG_PERFORM_FETCH: 'config/CONFIG_PERFORM_FETCH',
  CONFIG_PERFORM_IMMEDIATE_FETCH_AND_ACTIVATE: 'config/CONFIG_PERFORM_IMMEDIATE_FETCH_AND_ACTIVATE',
  CONFIG_FETCH_FULFILLED,
  SET_COMMENT_MODIFICATION_DELAY: 'config/SET_COMMENT_MODIFICATION_DELAY',
  SET_TOP_COMMENT_COUNT: 'config/SET_TOP_COMMENT_COUNT',
} as const;

export const ConfigActions = {
  performFetch: () => ({ type: ConfigTypes.CONFIG_PERFORM_FETCH }),
  /** Asks the server whatever the age of the values at hand. */
  performImmediateFetchAndActivate: () => ({ type: ConfigTypes.CONFIG_PERFORM_IMMEDIATE_FETCH_AND_ACTIVATE }),
  configFetchedFulfilled: (payload: ConfigDocument) => ({ type: ConfigTypes.CONFIG_FETCH_FULFILLED, payload }),
  setCommentModificationDelay: (payload: number | null) => ({
    type: ConfigTypes.SET_COMMENT_MODIFICATION_DELAY,
    payload,
  }),
  setTopCommentCount: (payload: number) => ({ type: ConfigTypes.SET_TOP_COMMENT_COUNT, payload }),
};

declare module '../types' {
  interface Actions {
    config: MadeBy<typeof ConfigActions>;
  }
}

import type { Action } from '../types';
import { storeDefaults } from './storeDefaults';
import type { ConfigDocument } from './types';

export const ConfigTypes = {
  STATE_KEY: 'config',
  CONFIG_PERFORM_FETCH: 'config/CONFIG_PERFORM_FETCH',
  CONFIG_PERFORM_IMMEDIATE_FETCH_AND_ACTIVATE: 'config/CONFIG_PERFORM_IMMEDIATE_FETCH_AND_ACTIVATE',
  CONFIG_FETCH_FULFILLED: 'config/CONFIG_FETCH_FULFILLED',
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

const withComments = (state: ConfigDocument, change: ConfigDocument['comments']): ConfigDocument => ({
  ...state,
  comments: { ...state.comments, ...change },
});

export const configReducer = (state: ConfigDocument = storeDefaults, { type, payload }: Action): ConfigDocument => {
  switch (type) {
    // Whole keys take each other's place; nothing is merged within a record.
    case ConfigTypes.CONFIG_FETCH_FULFILLED:
      return { ...state, ...payload };
    case ConfigTypes.SET_COMMENT_MODIFICATION_DELAY:
      return withComments(state, { commentModificationDelay: payload });
    case ConfigTypes.SET_TOP_COMMENT_COUNT:
      return withComments(state, { topCommentCount: payload });
    default:
      return state;
  }
};

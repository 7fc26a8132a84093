/*
 * Keeps the configuration document in the store. It starts from `storeDefaults`, then lays each
 * fetched document over it and lets two further actions set single limits within `comments`.
 */
import type { KnownAction } from '../types';
import { ConfigTypes } from './actions';
import { storeDefaults } from './storeDefaults';
import type { ConfigDocument } from './types';

/**
 * Copies both levels, so the other fields of `comments` survive and the earlier state stays
 * untouched.
 */
const withComments = (state: ConfigDocument, change: ConfigDocument['comments']): ConfigDocument => ({
  ...state,
  comments: { ...state.comments, ...change },
});

export const configReducer = (
  state: ConfigDocument = storeDefaults,
  { type, payload }: KnownAction,
): ConfigDocument => {
  switch (type) {
    // Whole keys take each other's place; nothing is merged within a record.
    case ConfigTypes.CONFIG_FETCH_FULFILLED:
      // A key that the payload lacks keeps its value. A payload of `{ comments: { enable: true }
      // }` leaves `enable` as the one field there, so a `topCommentCount` set earlier is gone.
      return { ...state, ...payload };
    case ConfigTypes.SET_COMMENT_MODIFICATION_DELAY:
      return withComments(state, { commentModificationDelay: payload });
    case ConfigTypes.SET_TOP_COMMENT_COUNT:
      return withComments(state, { topCommentCount: payload });
    default:
      return state;
  }
};

// The `user` slice: verifying the reader's address, and changing it.
export * as UserActions from './actions';
export * as UserActionTypes from './actionTypes';
export * as UserSelectors from './selectors';
export { type EmailActionDetails, VERIFY_EMAIL_LOADING, type VerifyEmailMode } from './types';

export * as ProfileActions from './actions';
export { setHasSeenATTModalAction, setLocalStoreLoadedAction, updateCurrentVerificationNoticeAction } from './actions';
export * as ProfileActionTypes from './actionTypes';
export { REQUEST_SUBSCRIPTION_DETAILS_SUCCESS, SAVE_USERNAME_SUCCESS } from './actionTypes';
export * as ProfileSelectors from './selectors';
export { type SubscriptionDetails, VerificationNoticeModalMode, VerificationNoticeType } from './types';

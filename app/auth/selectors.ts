/*
 * Reads the auth part of the root state for screens and effects, with no state of its own. Most of
 * it hands out a stored field as it is; a few answers also weigh who the reader is, so the same
 * stored dialog mode or number of shares can come out differently for a paused or missing
 * subscription.
 */
import type { RootState } from '../core/types';
import { type DialogState, DialogStates } from './dialogStates';
import { getUser, isSubscribed, isSuspended, isTokenFresh } from './reader';

export { getUser, hasClaims, selectSignInProvider, selectUserEmail } from './reader';

/**
 * Without a reader or without a subscription this is false, so true means a subscriber whose token
 * needs renewing.
 */
export const isSubscribedAndTokenExpired = (state: RootState): boolean => {
  const user = getUser(state);
  return user !== null && isSubscribed(user) && !isTokenFresh(user);
};

export const signingIn = (state: RootState) => state.auth.signIn.signingIn;
export const error = (state: RootState) => state.auth.signIn.error;
export const selectReAuthLoading = (state: RootState) => state.auth.signIn.reAuthLoading;
export const selectReAuthError = (state: RootState) => state.auth.signIn.reAuthError;

export const selectAuthNavigation = (state: RootState) => state.auth.navigation;
export const selectTarget = (state: RootState) => state.auth.navigation.target;
export const selectFeature = (state: RootState) => state.auth.navigation.feature;

/**
 * A mode outside this list, such as a password reset, is shown even to a paused reader. The
 * element type admits undefined so that `includes` takes an unset mode, which isn't found and
 * passes through.
 */
const offers: (DialogState | undefined)[] = [
  DialogStates.Subscribe,
  DialogStates.SignUpGeneral,
  DialogStates.SignUpFeature,
  DialogStates.SignUpArticle,
  DialogStates.GiftArticle,
  DialogStates.SignUpGiftArticle,
  DialogStates.SignUpComment,
];

/** What the dialog shows. A reader whose subscription is paused is offered nothing else than to go on with it. */
export const selectDialogMode = (state: RootState): DialogState | undefined => {
  // The stored mode isn't changed, so the original offer shows again once the reader is no longer
  // suspended.
  const { mode } = state.auth.navigation;
  return isSuspended(getUser(state)) && offers.includes(mode) ? DialogStates.ReactivateSubscription : mode;
};

export const selectAutofillEmail = (state: RootState) => state.auth.autofillForm.email;

export const isOnGamesScreen = (state: RootState) => state.auth.gamesScreen.isOnGamesScreen;
export const selectShouldReloadGamesWebview = (state: RootState) => state.auth.gamesScreen.shouldReloadGamesWebview;

/** Without a subscription there are none to give. */
export const numberOfShares = (state: RootState) =>
  isSubscribed(getUser(state)) ? state.auth.shareSubscriberArticles.numberOfShares : 0;
export const hasFailedSharing = (state: RootState) => state.auth.shareSubscriberArticles.hasFailedSharing;
export const hasSucceededSharing = (state: RootState) => state.auth.shareSubscriberArticles.hasSucceededSharing;

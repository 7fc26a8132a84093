/*
 * Holds the reducers behind `state.auth`, one for each of its parts, joined at the end under the
 * names of those parts. They share no state, but one action may move several: `SIGN_OUT` drops the
 * user and settles a running sign-in, and `READER_CHANGED` clears what the previous reader left in
 * the password proof and in sharing. Closing the dialog takes two steps: `HIDE_AUTH` ends the
 * sign-in, and `HIDE_AUTH_COMPLETE` hides the dialog and forgets its target.
 */
import { isRecord } from '../core';
import type { KnownAction } from '../core/types';
import * as Types from './actionTypes';
import { DialogStates } from './dialogStates';
import { READER_CHANGED } from './reader';
import type {
  AuthNavigationState,
  AuthState,
  AuthUser,
  AutofillFormState,
  GamesScreenState,
  ShareSubscriberArticlesState,
  SignInState,
} from './types';

/** Once verified, an address stays so, whether this device or the identity provider was the first to know. */
const replaceUser = (stored: AuthUser | null, incoming: AuthUser | null): AuthUser | null => {
  // A user without an address counts as nobody, even if they have a uid.
  if (!incoming?.email) return null;
  // If a@x is stored as verified and comes in unverified, it stays verified; if b@x comes in, its
  // own mark counts. With nobody stored the comparison fails before `emailVerified` is read.
  const isKnown = stored?.email === incoming.email && stored.emailVerified;
  return isKnown ? { ...incoming, emailVerified: true } : incoming;
};

/** A stored reader with damaged claims holds none until the next token brings them. */
export const checkStoredUser = (user: unknown) => {
  // Null means that nobody is restored. Just uid and address are required here; other fields are
  // passed on unchecked.
  if (!isRecord(user) || typeof user.uid !== 'string' || typeof user.email !== 'string') return null;
  return isRecord(user.claims) ? user : { ...user, claims: {} };
};

export const userReducer = (state: AuthUser | null = null, action: KnownAction): AuthUser | null => {
  switch (action.type) {
    case Types.USER_CHANGED:
      return replaceUser(state, action.payload);
    case Types.EXPIRE_USER:
      // Zero marks the token as run out while the reader stays known. With nobody signed in, null
      // stays null.
      return state && { ...state, expiration: 0 };
    case Types.UPDATE_EMAIL_VERIFIED_STATE:
      return state && { ...state, emailVerified: action.payload?.isVerified ?? false };
    case Types.SIGN_OUT:
      return null;
    default:
      return state;
  }
};

/**
 * No error is '' here and after `CLEAR_ERROR`, but null once a sign-in starts or succeeds, so test
 * it for truth rather than against one of the two.
 */
const signInAtRest: SignInState = { signingIn: false, error: '', reAuthLoading: false, reAuthError: '' };

export const signInReducer = (state = signInAtRest, action: KnownAction): SignInState => {
  switch (action.type) {
    case Types.SIGN_IN_WITH_PROVIDER:
    case Types.REGISTER_WITH_EMAIL:
      return { ...state, signingIn: true, error: null };
    case Types.SIGN_IN_SUCCESS:
    case Types.SIGN_IN_CANCELLED:
    case Types.SIGN_OUT:
    case Types.HIDE_AUTH:
      return { ...state, signingIn: false, error: null };
    case Types.SIGN_IN_FAILED:
      // A late failure belongs to an attempt that no longer counts, and must not stop or blame the
      // current one.
      return action.isLate ? state : { ...state, signingIn: false, error: action.payload };
    case Types.CLEAR_ERROR:
      return { ...state, error: '' };
    case Types.RE_AUTHENTICATE_WITH_ACTION:
      return { ...state, reAuthLoading: true, reAuthError: '' };
    case Types.REAUTH_SUCCESS:
    case READER_CHANGED:
      return { ...state, reAuthLoading: false, reAuthError: '' };
    case Types.REAUTH_DROPPED:
      return { ...state, reAuthLoading: false };
    case Types.REAUTH_IN_FAILED:
      return { ...state, reAuthLoading: false, reAuthError: action.payload.message };
    case Types.RESET:
      return signInAtRest;
    default:
      return state;
  }
};

/**
 * Has no mode, target or reset code, so `CLEAR_AUTH_NAVIGATION` drops those as well.
 */
const noRequest: AuthNavigationState = {
  authVisible: false,
  isModalShowing: false,
  isInitialRegistrationRequest: false,
  isRegister: false,
  showWelcomeOnSuccess: true,
  hideDismissOptions: false,
};

export const navigationReducer = (state = noRequest, action: KnownAction): AuthNavigationState => {
  switch (action.type) {
    case Types.SHOW_AUTH:
      // Mode, target, feature and analytics are replaced even by undefined, so nothing of an
      // earlier request leaks into this one. The welcome setting is the exception: left out, it
      // keeps its last value.
      return {
        ...state,
        mode: action.mode,
        target: action.target,
        feature: action.feature,
        analyticsParams: action.analyticsParams,
        isInitialRegistrationRequest: action.isInitialRegistrationRequest ?? false,
        showWelcomeOnSuccess: action.showWelcomeOnSuccess ?? state.showWelcomeOnSuccess,
        authVisible: true,
      };
    case Types.SHOW_PASSWORD_RESET: {
      // A link's code must not travel with the token of an earlier one-time PIN: that would be another account's.
      const { oobCode: _code, email: _email, token: _token, ...rest } = state;
      // The order matters: the payload fills in the new code or token, and visibility and mode
      // come last so that it can't override them.
      return { ...rest, ...action.payload, authVisible: true, mode: DialogStates.ResetPassword };
    }
    case Types.SHOW_PASSWORD_RESET_FROM_DIALOG:
      return { ...state, authVisible: true, mode: DialogStates.PasswordMail };
    case Types.REGISTER_WITH_EMAIL: {
      const { target, showWelcomeOnSuccess } = action.payload;
      // Registering without a target keeps the one the dialog was opened with, together with its
      // welcome setting.
      return target ? { ...state, target, showWelcomeOnSuccess } : state;
    }
    case Types.HIDE_AUTH_COMPLETE:
      // The target is kept until here because the reader is led on after `HIDE_AUTH`. The mode
      // stays.
      return { ...state, authVisible: false, feature: undefined, target: undefined };
    case Types.CLEAR_AUTH_NAVIGATION:
      return noRequest;
    case Types.SET_AUTH_MODE:
      return { ...state, mode: action.payload };
    case Types.SET_IS_REGISTERING:
      return { ...state, isRegister: action.payload };
    case Types.MODAL_ON_SHOW:
      return { ...state, isModalShowing: true };
    case Types.MODAL_ON_HIDE:
      return { ...state, isModalShowing: false };
    case Types.CLEAR_INITIAL_REGISTRATION_REQUEST:
      return { ...state, isInitialRegistrationRequest: false };
    default:
      return state;
  }
};

export const autofillFormReducer = (
  state: AutofillFormState = { email: '', showPassword: false },
  action: KnownAction,
): AutofillFormState => {
  switch (action.type) {
    case Types.SET_AUTOFILL_EMAIL:
    case Types.SHOW_PASSWORD_RESET_FROM_DIALOG:
      // Both actions carry the bare address as payload, so asking for the reset mail also fills in
      // the form.
      return { ...state, email: action.payload };
    case Types.SET_AUTO_SHOW_PASSWORD:
      return { ...state, showPassword: true };
    default:
      return state;
  }
};

/**
 * The number of shares is missing, not 0, until it has been loaded for this reader.
 */
const noShares: ShareSubscriberArticlesState = { hasFailedSharing: false, hasSucceededSharing: false };

export const shareSubscriberArticleReducer = (state = noShares, action: KnownAction): ShareSubscriberArticlesState => {
  switch (action.type) {
    case READER_CHANGED:
      return noShares;
    case Types.SET_GIFT_ARTICLE_STATE_SUCCESS:
      return { ...state, ...action.payload };
    case Types.SET_SUBSCRIBER_ARTICLE_NUMBER_OF_SHARES:
      return { ...state, numberOfShares: action.payload.numberOfShares };
    case Types.SHARE_SUBSCRIBER_ARTICLE_SUCCESS:
      return { ...state, hasSucceededSharing: true };
    case Types.SHARE_SUBSCRIBER_ARTICLE_SUCCESS_COMPLETE:
      return { ...state, hasSucceededSharing: false };
    case Types.SHARE_SUBSCRIBER_ARTICLE_FAILURE:
      return { ...state, hasFailedSharing: true };
    case Types.SHARE_SUBSCRIBER_ARTICLE_FAILURE_COMPLETE:
      return { ...state, hasFailedSharing: false };
    default:
      return state;
  }
};

export const gamesScreenReducer = (
  state: GamesScreenState = { isOnGamesScreen: false, shouldReloadGamesWebview: false },
  action: KnownAction,
): GamesScreenState => {
  switch (action.type) {
    case Types.IS_ON_GAMES_SCREEN:
      return { ...state, isOnGamesScreen: action.payload };
    case Types.SHOULD_RELOAD_GAMES_WEBVIEW:
      return { ...state, shouldReloadGamesWebview: action.payload };
    default:
      return state;
  }
};

/**
 * `satisfies` makes the type check fail if a part of `AuthState` has no reducer or one of another
 * type, while each reducer keeps its own exact type.
 */
export const LegacyAuthReducers = {
  user: userReducer,
  signIn: signInReducer,
  navigation: navigationReducer,
  autofillForm: autofillFormReducer,
  shareSubscriberArticles: shareSubscriberArticleReducer,
  gamesScreen: gamesScreenReducer,
} satisfies { [Part in keyof AuthState]: (state: AuthState[Part] | undefined, action: KnownAction) => AuthState[Part] };

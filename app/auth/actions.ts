/*
 * Makes the action objects for signing in and out, passwords, dialogs and shared articles; the
 * creators only build objects and dispatch nothing. Many come from short makers: `plain` and
 * `carrying` from the core, withNull and withNothingIn for a fixed payload. The others are written
 * out, because their arguments are reshaped into a payload or stand beside it.
 */
import type { User } from '../../platform/identity';
import { carrying, plain } from '../core';
import type { Action, MadeBy } from '../core/types';
import * as Types from './actionTypes';
import type { DialogState } from './dialogStates';
import type { AuthProviderType } from './reader/claims';
import type { AuthRequest, AuthUser, PasswordResetRequest } from './types';

/**
 * The Type parameter keeps the literal string of the action type, which lets a reducer narrow on
 * it. The payload is null rather than missing, so code that reads a field of it without a check
 * throws.
 */
const withNull =
  <Type extends string>(type: Type) =>
  () => ({ type, payload: null });
/**
 * Here reading a field of the payload gives undefined instead of throwing. Each call makes a new
 * object, so no two actions share one.
 */
const withNothingIn =
  <Type extends string>(type: Type) =>
  () => ({ type, payload: {} });

// The signed-in reader and the identity token

/** The identity provider's own user: it holds tokens, so it goes no further than the wrapper. */
type ProviderUser = User | null;
interface TokenUpdate {
  token: string | null;
  user: AuthUser | null;
}

/**
 * carrying(type) gives a generic function, and the type in angle brackets without a call merely
 * fixes its payload type. That type is erased when the code is built, so it can't be checked at
 * run time.
 */
export const firebaseUserStateChange = carrying(Types.FIREBASE_USER_STATE_CHANGE)<{
  user: ProviderUser;
  syncToken: boolean;
}>;
export const userChanged = carrying(Types.USER_CHANGED)<AuthUser | null>;
export const storeUnsafeFirebaseUser = carrying(Types.STORE_UNSAFE_FIREBASE_USER)<ProviderUser>;
/**
 * Takes two arguments where authTokenUpdatedComplete takes one object, yet both actions carry a
 * token and a user in their payload.
 */
export const authTokenUpdated = (token: string | null, user: AuthUser | null) => ({
  type: Types.AUTH_TOKEN_UPDATED,
  payload: { token, user },
});
export const authTokenUpdatedComplete = carrying(Types.AUTH_TOKEN_UPDATED_COMPLETE)<TokenUpdate>;
export const expireUser = withNull(Types.EXPIRE_USER);
export const updateEmailVerifiedState = carrying(Types.UPDATE_EMAIL_VERIFIED_STATE)<{ isVerified: boolean }>;

export const refreshAuthToken = plain(Types.REFRESH_AUTH_TOKEN);
export const refreshAuthTokenComplete = plain(Types.REFRESH_AUTH_TOKEN_COMPLETE);
/**
 * The error is unknown because a rejected promise can carry any value; whoever handles the action
 * has to narrow it before reading a message or a code.
 */
export const refreshAuthTokenFailed = (error: unknown) => ({
  type: Types.REFRESH_AUTH_TOKEN_FAILED,
  payload: { error },
});
export const startRefreshTimer = plain(Types.START_REFRESH_TIMER);
export const stopRefreshTimer = plain(Types.STOP_REFRESH_TIMER);
export const isOnGamesScreen = carrying(Types.IS_ON_GAMES_SCREEN)<boolean>;
export const shouldReloadGamesWebview = carrying(Types.SHOULD_RELOAD_GAMES_WEBVIEW)<boolean>;

// Signing in and registering

export const signInWithEmail = (email: string, password: string) => ({
  type: Types.SIGN_IN_WITH_EMAIL,
  payload: { email: email.trim(), password },
});
export const signInWithGoogle = withNull(Types.SIGN_IN_WITH_GOOGLE);
export const signInWithFacebook = withNull(Types.SIGN_IN_WITH_FACEBOOK);
export const signInWithApple = withNull(Types.SIGN_IN_WITH_APPLE);
/**
 * Left out or undefined, `data` becomes null, so the payload has the field in either case.
 */
export const signInWithProvider = (provider: AuthProviderType, data: object | null = null) => ({
  type: Types.SIGN_IN_WITH_PROVIDER,
  payload: { provider, data },
});
/** `attemptSignIn` signs in instead when the address has a profile already. */
export const registerWithEmail = (
  email: string,
  password: string,
  attemptSignIn?: boolean,
  target?: Action,
  showWelcomeOnSuccess = true,
) => ({ type: Types.REGISTER_WITH_EMAIL, payload: { email, password, attemptSignIn, target, showWelcomeOnSuccess } });
/**
 * The user sits inside an object here, while userChanged has the user itself as its payload. Code
 * that handles both has to read them differently.
 */
export const signInSuccess = (user: AuthUser) => ({ type: Types.SIGN_IN_SUCCESS, payload: { user } });
/** `isLate`: the form that asked has been left, so the text shows nowhere. */
export const signInFailed = (text: string, isLate?: boolean) => ({
  type: Types.SIGN_IN_FAILED,
  payload: text,
  isLate,
});
export const signInCancelled = withNull(Types.SIGN_IN_CANCELLED);
/**
 * The names of this type and the next one differ only in their ending: SIGN_IN_UP_FAIL carries a
 * text, SIGN_IN_UP_FAILED carries null.
 */
export const signInUpFail = carrying(Types.SIGN_IN_UP_FAIL)<string>;
export const signInUpFailureRecorded = withNull(Types.SIGN_IN_UP_FAILED);
export const setIsRegistering = carrying(Types.SET_IS_REGISTERING)<boolean>;
export const setAutofillEmail = carrying(Types.SET_AUTOFILL_EMAIL)<string>;
export const setAutoShowPassword = plain(Types.SET_AUTO_SHOW_PASSWORD);
export const clearError = plain(Types.CLEAR_ERROR);
export const resetAuthState = withNothingIn(Types.RESET);
export const showWelcome = plain(Types.SHOW_WELCOME);

/** Dispatches `action` once the reader has proved who they are. */
export const reauthenticateWithAction = carrying(Types.RE_AUTHENTICATE_WITH_ACTION)<{
  email: string;
  password: string;
  action: Action;
}>;
/**
 * Works like reauthenticateWithAction, but names a provider, for example 'google.com', in place of
 * an address and a password.
 */
export const reauthenticateSocialWithAction = carrying(Types.RE_AUTHENTICATE_SOCIAL_WITH_ACTION)<{
  socialAuthProviderType: string;
  action: Action;
}>;
export const reauthSuccess = plain(Types.REAUTH_SUCCESS);
/** The reader no longer wants the action that waits for their proof. */
export const dropReauthentication = plain(Types.REAUTH_DROPPED);
export const reauthFailed = carrying(Types.REAUTH_IN_FAILED)<{ message: string }>;

// Device sessions and signing out

export const validateUserSessions = (email: string) => ({ type: Types.VALIDATE_USER_SESSIONS, payload: { email } });
export const validateUserSessionsSuccess = withNothingIn(Types.VALIDATE_USER_SESSIONS_SUCCESS);
/** Without an error the service has refused this device. */
export const validateUserSessionsFailed = (email: string, error?: unknown) => ({
  type: Types.VALIDATE_USER_SESSIONS_FAILED,
  payload: { email, error },
});
export const signOut = withNull(Types.SIGN_OUT);
export const deleteUserSession = withNothingIn(Types.DELETE_USER_SESSION);
/**
 * No creator here stands for a failed deletion. The two optional fields let this one action report
 * either ending, so a handler has to look at `error` to tell them apart.
 */
export const deleteUserSessionComplete = carrying(Types.DELETE_USER_SESSION_COMPLETE)<{
  response?: unknown;
  error?: unknown;
}>;
export const signOutComplete = withNull(Types.SIGN_OUT_COMPLETE);
export const clearAuthTokensOnSignOutComplete = plain(Types.AUTH_CLEAR_TOKEN_ON_SIGNOUT_COMPLETE);
export const clearAuthNavigation = plain(Types.CLEAR_AUTH_NAVIGATION);

// The sign-in dialog

/** Opens the sign-in dialog. Its fields stand beside the type. */
export const showAuth = (
  { mode, target, analyticsParams, showWelcomeOnSuccess, feature }: AuthRequest,
  isInitialRegistrationRequest = false,
) => ({
  type: Types.SHOW_AUTH,
  mode,
  target,
  analyticsParams,
  isInitialRegistrationRequest,
  showWelcomeOnSuccess,
  feature,
});
export const hideAuth = plain(Types.HIDE_AUTH);
export const hideAuthComplete = plain(Types.HIDE_AUTH_COMPLETE);
export const modalOnShow = plain(Types.MODAL_ON_SHOW);
export const modalOnHide = plain(Types.MODAL_ON_HIDE);
export const clearInitialRegistrationRequest = plain(Types.CLEAR_INITIAL_REGISTRATION_REQUEST);
export const setAuthDialogMode = carrying(Types.SET_AUTH_MODE)<DialogState>;

// Passwords

export const forgotPassword = carrying(Types.FORGOT_PASSWORD_REQUESTED)<string>;
export const forgotPasswordFulfilled = plain(Types.FORGOT_PASSWORD_FULFILLED);
export const forgotPasswordFailed = carrying(Types.FORGOT_PASSWORD_FAILED)<unknown>;
/**
 * Adds the new password to the same request that showPasswordReset carries, so a form can pass on
 * what it was opened with.
 */
export const confirmedPasswordReset = carrying(Types.CONFIRMED_PASSWORD_RESET)<
  PasswordResetRequest & { password: string }
>;
/**
 * Carries both things that signInWithEmail needs.
 */
export const confirmedPasswordResetFulfilled = carrying(Types.CONFIRMED_PASSWORD_RESET_FULFILLED)<{
  email: string;
  password: string;
}>;
export const confirmedPasswordResetFailed = carrying(Types.CONFIRMED_PASSWORD_RESET_FAILED)<string>;
export const showPasswordReset = carrying(Types.SHOW_PASSWORD_RESET)<PasswordResetRequest>;
export const showPasswordResetFromDialog = carrying(Types.SHOW_PASSWORD_RESET_FROM_DIALOG)<string>;

// Dialogs of the profile and of mailed links

export const openChangeUsernameDialog = plain(Types.OPEN_CHANGE_USERNAME_DIALOG);
export const openChangeEmailDialog = plain(Types.OPEN_CHANGE_EMAIL_DIALOG);
export const navigateChangeEmailFromDialog = plain(Types.NAVIGATE_CHANGE_EMAIL_FROM_DIALOG);
export const openVerifyEmailDialog = carrying(Types.OPEN_VERIFY_EMAIL_DIALOG)<{
  email?: string;
  password?: string;
  /**
   * The one required field. The type lets the address and the password be left out in each mode,
   * so a handler has to cope without them.
   */
  mode: 'verify' | 'verify subscribed' | 'update';
}>;
export const openVerifyChangeEmailDialog = carrying(Types.OPEN_VERIFY_CHANGE_EMAIL_DIALOG)<{ oobCode: string }>;
export const openRollbackEmailDialog = carrying(Types.OPEN_ROLL_BACK_EMAIL_DIALOG)<{ oobCode: string }>;
interface MailedCode {
  oobCode: string;
  email: string;
}
export const verifyEmailCheckAndApplyActionCode = carrying(Types.CHECK_AND_APPLY_ACTION_CODE)<MailedCode>;
export const checkActionCodeSuccess = carrying(Types.CHECK_ACTION_CODE_SUCCESS)<MailedCode>;

// Articles that a subscriber gives away

interface Shares {
  numberOfShares: number;
  maxNumberOfShares?: number;
}
type ShareAnalytics = Record<string, unknown>;
export const setGiftArticleState = plain(Types.SET_GIFT_ARTICLE_STATE);
export const setGiftArticleStateSuccess = carrying(Types.SET_GIFT_ARTICLE_STATE_SUCCESS)<Shares>;
export const setGiftArticleStateFailure = (error: unknown) => ({
  type: Types.SET_GIFT_ARTICLE_STATE_FAILURE,
  payload: { error },
});
/**
 * Changes the count alone; of the creators here only setGiftArticleStateSuccess can carry the
 * limit.
 */
export const setNumberOfShares = (numberOfShares: number) => ({
  type: Types.SET_SUBSCRIBER_ARTICLE_NUMBER_OF_SHARES,
  payload: { numberOfShares },
});
export const shareSubscriberArticle = carrying(Types.SHARE_SUBSCRIBER_ARTICLE)<{
  shareData: { permatitle: string; site: string; toEmailAddress: string };
  analyticsData?: ShareAnalytics;
}>;
/**
 * On success the analytics data is the payload itself and may be undefined; on failure it sits
 * inside the payload beside the error.
 */
export const shareSubscriberArticleSuccess = carrying(Types.SHARE_SUBSCRIBER_ARTICLE_SUCCESS)<
  ShareAnalytics | undefined
>;
export const shareSubscriberArticleSuccessComplete = plain(Types.SHARE_SUBSCRIBER_ARTICLE_SUCCESS_COMPLETE);
export const shareSubscriberArticleFailure = (error: unknown, analyticsData?: ShareAnalytics) => ({
  type: Types.SHARE_SUBSCRIBER_ARTICLE_FAILURE,
  payload: { error, analyticsData },
});
export const shareSubscriberArticleFailureComplete = plain(Types.SHARE_SUBSCRIBER_ARTICLE_FAILURE_COMPLETE);

/**
 * `typeof import('./actions')` is this module itself, so the entry follows its exports without a
 * list to keep up. Since the file has imports, the declaration adds to the core's Actions
 * interface instead of replacing it. The key must stay unique: a second declaration of `auth` with
 * another type is a type error.
 */
declare module '../core/types' {
  interface Actions {
    auth: MadeBy<typeof import('./actions')>;
  }
}

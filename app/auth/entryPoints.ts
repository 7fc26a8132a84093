/*
 * Turns plain function calls into store actions for sign-in, registration, gifts and mailed links.
 * The configuration is asked again at every call that depends on it, so a change takes effect with
 * the next call. The helpers only dispatch: checking a code, opening a dialog or sending a request
 * is left to the effects that answer.
 */
import { dispatch, getState } from '../core';
import type { Action } from '../core/types';
import { NavigationActions, OrvoConfigSelectors } from '../framework';
import { AuthActions, AuthSelectors } from '../framework/auth';
import {
  openRollbackEmailDialog,
  openVerifyChangeEmailDialog,
  resetAuthState,
  showAuth,
  showPasswordReset,
  verifyEmailCheckAndApplyActionCode,
} from './actions';
import { DialogStates } from './dialogStates';
import { type EmailActionDetails, UserActions, UserSelectors } from './emailChange';
import { getUser } from './selectors';

// For code outside screens and effects. The configuration can lead some of them to the account screens of the
// framework in place of the dialog.
const isFrameworkAsked = () => OrvoConfigSelectors.isAuthOn(getState());

export const getUserState = () => (isFrameworkAsked() ? AuthSelectors.user(getState()) : getUser(getState()));

export const navToSignIn = () => {
  dispatch(isFrameworkAsked() ? NavigationActions.navToSignIn() : showAuth({ mode: DialogStates.SignIn }));
};

/**
 * The target travels with the dialog only, and is put out as an action once the sign-in succeeds.
 * The framework's route gets an empty object.
 */
export const navToReg = (target?: Action) => {
  dispatch(
    isFrameworkAsked() ? NavigationActions.navToRegister({}) : showAuth({ target, mode: DialogStates.SignUpGeneral }),
  );
};

/**
 * This takes the dialog whatever the configuration says. The GiftArticle mode also makes the gift
 * effects ask how many gifts are left.
 */
export const navToGiftArticle = (analyticsParams?: Record<string, unknown>) => {
  dispatch(showAuth({ analyticsParams, mode: DialogStates.GiftArticle }));
};

// The ways on from a mailed link

interface MailedCode {
  oobCode: string;
  email: string;
}

export const navToVerifyEmail = (code: MailedCode) => {
  dispatch(verifyEmailCheckAndApplyActionCode(code));
};
export const verifyChangeEmail = (oobCode: string) => {
  dispatch(openVerifyChangeEmailDialog({ oobCode }));
};
export const rollBackEmail = (oobCode: string) => {
  dispatch(openRollbackEmailDialog({ oobCode }));
};
export const continueResetPasswordFlow = (code: MailedCode) => {
  if (isFrameworkAsked()) {
    dispatch(AuthActions.prepareConfirmResetPasswordEmail({ oobCode: code.oobCode, didDeepLink: true }));
    dispatch(NavigationActions.navToResetPasswordCreatePassword());
  } else {
    // The reset goes first, so that it cannot touch what the new request brings.
    dispatch(resetAuthState());
    dispatch(showPasswordReset(code));
  }
};

/**
 * Called with nothing it passes undefined on, as the sign-in effect does once it has taken up a
 * link.
 */
export const saveEmailActionDetails = (details?: EmailActionDetails) => {
  dispatch(UserActions.setEmailActionDetails(details));
};
export const getEmailActionDetails = () => UserSelectors.selectEmailActionDetails(getState());

/*
 * Leads from a forgotten password to a new one. A request has a mail sent, and the confirmation
 * then takes one of two ways. A token signs the reader in first and sets the password afterwards.
 * A code from a mailed link sets the password first, and a second effect then signs in with it or
 * shows the sign-in. Errors are caught within each request, so a failed attempt does not keep the
 * reader from trying again.
 */
import { catchError, defer, delay, ignoreElements, map, mergeMap, of, switchMap, tap } from 'rxjs';
import { Analytics, AnalyticsData, AnalyticsEvents, debugEvent, logDebug } from '../../analytics';
import { ofType, showSnackbar, unhandledError } from '../../core';
import type { Effect } from '../../core/types';
import { translate } from '../../i18n';
import { BETWEEN_DIALOGS, closeRoute, dismissModal, RouteActions, RouteNames } from '../../navigation';
import { showSuccessfulSubscribe } from '../../subscription';
import {
  confirmedPasswordResetFailed,
  confirmedPasswordResetFulfilled,
  forgotPasswordFailed,
  forgotPasswordFulfilled,
  setAutoShowPassword,
  setIsRegistering,
  showAuth,
  signInWithEmail,
} from '../actions';
import * as Types from '../actionTypes';
import { DialogStates } from '../dialogStates';
import { failureText, showFailure } from '../identity/errors';
import { KorvaneAuth } from '../identity/KorvaneAuth';
import { whileSameReader } from '../reader';

/**
 * Both ways to a new password log through here, each only after the provider has accepted the
 * password.
 */
const logCreated = () => Analytics.logEvent(new AnalyticsData(AnalyticsEvents.CREATE_PASSWORD_SUCCESS));

/**
 * Both the form and the change-email dialog end up here. A new request takes over from one still
 * under way, whose answer is then ignored.
 */
const forgotPasswordEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.FORGOT_PASSWORD_REQUESTED, Types.SHOW_PASSWORD_RESET_FROM_DIALOG),
    debugEvent('AUTH_FORGOT_PASSWORD'),
    switchMap(({ payload }) =>
      defer(() => KorvaneAuth.sendPasswordResetEmail(payload)).pipe(
        debugEvent('AUTH_FORGOT_PASSWORD_COMPLETE'),
        map(() => forgotPasswordFulfilled()),
        catchError((error) => {
          logDebug('AUTH_FORGOT_PASSWORD_FAILED');
          // Nobody may learn here whether an address has a profile.
          if (error?.code !== 'auth/user-not-found') showFailure(error);
          return of(forgotPasswordFailed(error));
        }),
        whileSameReader(state),
      ),
    ),
    catchError(unhandledError),
  );

const setAutoShowPasswordEpic: Effect = (actions) =>
  actions.pipe(ofType(Types.FORGOT_PASSWORD_REQUESTED), debugEvent('AUTH_SET_SHOW_PASSWORD'), map(setAutoShowPassword));

/**
 * The same action makes forgotPasswordEpic ask for the mail at once. Only the account dialog waits
 * until the other one has closed.
 */
const showPasswordResetFromDialogEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SHOW_PASSWORD_RESET_FROM_DIALOG),
    debugEvent('AUTH_SHOW_PASSWORD_RESET_FROM_DIALOG'),
    tap(() => dismissModal(RouteNames.ChangeEmailDialog)),
    delay(BETWEEN_DIALOGS),
    map(() => RouteActions.AuthDialog()),
  );

/** A confirmed PIN has earned a token, which signs the reader in. Nothing is left to do after that. */
const resetByToken = (token: string, password: string) =>
  defer(() => KorvaneAuth.signInWithCustomToken(token)).pipe(
    switchMap(() => KorvaneAuth.updatePassword(password)),
    tap(() => {
      // This is reached only when the sign-in and the new password have both succeeded. The value
      // is swallowed afterwards, but errors pass through, so the caller still reports a password
      // that was refused.
      logCreated();
      showSnackbar({ text: translate('auth~Your password was created.') });
    }),
    ignoreElements(),
  );

/**
 * Address and password are handed on because this way leaves the reader signed out, and the effect
 * that follows needs both to sign in.
 */
const resetByCode = (oobCode: string, email: string, password: string) =>
  defer(() => KorvaneAuth.confirmPasswordReset(oobCode, password)).pipe(
    debugEvent('AUTH_CONFIRM_PASSWORD_COMPLETE'),
    map(() => confirmedPasswordResetFulfilled({ email, password })),
  );

/**
 * With a token the code and the address are not used. That way is also left without
 * whileSameReader: its own sign-in changes the reader, which would cut it off before the password
 * is set.
 */
const confirmPasswordResetEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.CONFIRMED_PASSWORD_RESET),
    debugEvent('AUTH_CONFIRM_PASSWORD'),
    switchMap(({ payload: { oobCode = '', email = '', password, token } }) => {
      const outcome = (token ? resetByToken(token, password) : resetByCode(oobCode, email, password)).pipe(
        catchError((error) => {
          logDebug('AUTH_CONFIRM_PASSWORD_FAILED');
          showFailure(error);
          // The code is preferred to the message: an error with the code "auth/weak-password" is
          // looked up by that code, and one without a code by its message.
          return of(confirmedPasswordResetFailed(failureText({ message: error?.code ?? error?.message })));
        }),
      );
      // The sign-in that follows a mailed link's reset would take the place of whoever is there by then.
      return token ? outcome : outcome.pipe(whileSameReader(state));
    }),
    catchError(unhandledError),
  );

const redirectToSignInEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.CONFIRMED_PASSWORD_RESET_FULFILLED),
    debugEvent('AUTH_REDIRECT_TO_SIGN_IN'),
    mergeMap(({ payload: { email, password } }) => {
      logCreated();
      // Whoever pressed "Resend" before the mail came has it open beneath.
      closeRoute(RouteNames.RequestPasswordReset);
      // Only the message depends on this. The reader is led on in the same way with or without it.
      if (!showSuccessfulSubscribe(state.value))
        showSnackbar({ text: translate('auth~Your password was created, now please sign in.') });
      // A link that brought no address arrives here with an empty one. There is then nothing to
      // sign in with, and the sign-in dialog opens instead.
      logDebug(email ? 'AUTH_AUTO_SIGN_IN' : 'AUTH_SHOW_SIGN_IN');
      // If the reader has registered before, this sign-in would otherwise be counted as another registration.
      return email
        ? [setIsRegistering(false), signInWithEmail(email, password)]
        : [showAuth({ mode: DialogStates.SignIn })];
    }),
  );

export const PasswordResetEpics = {
  forgotPasswordEpic,
  setAutoShowPasswordEpic,
  showPasswordResetFromDialogEpic,
  confirmPasswordResetEpic,
  redirectToSignInEpic,
};

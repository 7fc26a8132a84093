/*
 * Brings the ways of signing in to a success, a refusal or a cancellation. Email and social
 * actions are first turned into one SIGN_IN_WITH_PROVIDER action, which a single effect carries
 * out. Registration has its own effect and can fall back to an email sign-in. Separately, the
 * provider's reports about its user are debounced and handed to KorvaneAuth.
 */
import {
  catchError,
  debounceTime,
  defer,
  EMPTY,
  from,
  ignoreElements,
  map,
  mergeMap,
  type Observable,
  of,
  startWith,
  switchMap,
  tap,
  withLatestFrom,
} from 'rxjs';
import { debugEvent, logDebug } from '../../analytics';
import { ofType, unhandledError } from '../../core';
import type { Action, ActionType, Effect, RootState } from '../../core/types';
import { translate } from '../../i18n';
import {
  setAutofillEmail,
  signInCancelled,
  signInFailed,
  signInSuccess,
  signInWithEmail,
  signInWithProvider,
} from '../actions';
import * as Types from '../actionTypes';
import { completeCurrentEmailChangeRequest } from '../emailChange/actions';
import { selectCurrentUpdateEmailRequestDetails } from '../emailChange/selectors';
import { KorvaneAuth } from '../identity/KorvaneAuth';
import { AuthProviderType } from '../reader/claims';
import type { AuthUser } from '../types';

/** The provider reports a sign-in twice. Once it has settled, the last report counts. */
const SETTLED_AFTER = 500;

/**
 * Reports at 0 ms and 300 ms give one setUser call at 800 ms, with the second payload. The effect
 * emits no action. The inner catchError swallows a failed setUser, so the outer stream lives on
 * for the next report.
 */
const setUserEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.FIREBASE_USER_STATE_CHANGE),
    debugEvent('AUTH_FIREBASE_USER_STATE_CHANGE'),
    debounceTime(SETTLED_AFTER),
    mergeMap(({ payload }) =>
      from(KorvaneAuth.setUser(payload.user, payload.syncToken)).pipe(
        ignoreElements(),
        catchError(() => EMPTY),
      ),
    ),
    catchError(unhandledError),
  );

const signInWithEmailEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SIGN_IN_WITH_EMAIL),
    debugEvent('AUTH_SIGN_IN_WITH_EMAIL'),
    map(({ payload: { email, password } }) => signInWithProvider(AuthProviderType.Email, { email, password })),
  );

/**
 * For providers that need nothing from a form: the action's payload is ignored and no data is
 * passed on.
 */
const socialEpic =
  (type: ActionType, event: Parameters<typeof logDebug>[0], provider: AuthProviderType): Effect =>
  (actions) =>
    actions.pipe(
      ofType(type),
      debugEvent(event),
      map(() => signInWithProvider(provider)),
    );

const signInWithGoogleEpic = socialEpic(Types.SIGN_IN_WITH_GOOGLE, 'AUTH_SIGN_IN_WITH_GOOGLE', AuthProviderType.Google);
const signInWithFacebookEpic = socialEpic(
  Types.SIGN_IN_WITH_FACEBOOK,
  'AUTH_SIGN_IN_WITH_FACEBOOK',
  AuthProviderType.Facebook,
);
const signInWithAppleEpic = socialEpic(Types.SIGN_IN_WITH_APPLE, 'AUTH_SIGN_IN_WITH_APPLE', AuthProviderType.Apple);

/** A sign-in with the address that the reader has changed to also ends that change. */
const signedIn = (user: AuthUser, state: RootState): Action[] => {
  // The comparison is exact. Signing in with the old address, or with a third one, gives
  // signInSuccess alone and leaves the change pending.
  const changedTo = selectCurrentUpdateEmailRequestDetails(state)?.email;
  const { email } = user;
  return [signInSuccess(user), ...(email === changedTo ? [completeCurrentEmailChangeRequest({ email })] : [])];
};

/** The account stands, but the reader has no profile. The next press asks for it again. */
const withoutProfile = () => signInFailed(translate('error~Sign in failed, please try again'));

/**
 * A registration doesn't cancel a running provider sign-in, as the two have separate switchMaps,
 * so it has to be listed here to make that sign-in's refusal late. The flag starts as false
 * because withLatestFrom drops outcomes until its other stream has a value.
 */
const leavings = [Types.RESET, Types.HIDE_AUTH, Types.SIGN_OUT, Types.SIGN_IN_WITH_PROVIDER, Types.REGISTER_WITH_EMAIL];

/** A refusal belongs to the form that asked. Once the reader has gone on, it is told without being shown. */
const inItsForm = (actions: Observable<Action>) => (outcome: Observable<Action>) =>
  outcome.pipe(
    withLatestFrom(
      actions.pipe(
        ofType(...leavings),
        map(() => true),
        startWith(false),
      ),
    ),
    map(([action, isLate]) => (isLate && action.type === Types.SIGN_IN_FAILED ? { ...action, isLate } : action)),
  );

/**
 * A new attempt drops the outcome of the one before. The catchError stands ahead of inItsForm, so
 * that refusals made from errors can be marked as late too.
 */
const signInWithProviderEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SIGN_IN_WITH_PROVIDER),
    debugEvent('AUTH_SIGN_IN_WITH_PROVIDER'),
    switchMap(({ payload: { provider, data } }) =>
      defer(() => KorvaneAuth.signInWithProvider(provider, data)).pipe(
        tap((user) => logDebug(`AUTH_SIGN_IN_WITH_PROVIDER_${user ? 'SUCCESS' : 'FAILED'}`)),
        mergeMap((user) => {
          // The state is read when the sign-in has succeeded, not when it was asked for, so a
          // change of address requested in between counts.
          if (user) return signedIn(user, state.value);
          // Only the sheet of a social provider can be called off.
          return [provider === AuthProviderType.Email ? withoutProfile() : signInCancelled()];
        }),
        catchError((error) => of(signInFailed(KorvaneAuth.errorMessage(error)))),
        inItsForm(actions),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * Success here emits signInSuccess alone, without looking for a pending change of address.
 */
const registerWithEmailEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.REGISTER_WITH_EMAIL),
    debugEvent('AUTH_REGISTER_WITH_EMAIL'),
    switchMap(({ payload: { email, password, attemptSignIn } }) =>
      defer(() => KorvaneAuth.register(email, password)).pipe(
        map((user) => {
          if (!user) return withoutProfile();
          logDebug('AUTH_REGISTER_WITH_EMAIL_SUCCESS');
          return signInSuccess(user);
        }),
        catchError((error) => {
          // The log gets only the error's code, which is undefined for a rejection without one.
          logDebug('AUTH_REGISTER_WITH_EMAIL_FAILED', { reason: error?.code });
          const isKnown = error?.code === 'auth/email-already-in-use';
          // With attemptSignIn, an address already in use leads to a sign-in with the same
          // password. That action passes through signInWithEmailEpic, and a wrong password is then
          // refused by the sign-in, not by the registration.
          return of(
            isKnown && attemptSignIn ? signInWithEmail(email, password) : signInFailed(KorvaneAuth.errorMessage(error)),
          );
        }),
        inItsForm(actions),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * Runs on the request and not on its outcome, so a refused attempt also leaves its address for the
 * form.
 */
const setAutoFillEmailEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SIGN_IN_WITH_EMAIL, Types.REGISTER_WITH_EMAIL),
    debugEvent('AUTH_SET_AUTO_FILL_EMAIL'),
    map(({ payload }) => setAutofillEmail(payload.email)),
  );

export const SignInEpics = {
  setUserEpic,
  signInWithEmailEpic,
  signInWithGoogleEpic,
  signInWithFacebookEpic,
  signInWithAppleEpic,
  signInWithProviderEpic,
  registerWithEmailEpic,
  setAutoFillEmailEpic,
};

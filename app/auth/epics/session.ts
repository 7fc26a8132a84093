/*
 * Keeps this device's session at the profile service in step with the sign-in. A reported user
 * leads to a validation, and a refused one signs the reader out and opens the sign-in dialog
 * again. Signing out is a chain: SIGN_OUT asks for the deletion of the session, its completion,
 * successful or not, starts the provider's sign-out, and signOutComplete ends the chain.
 */
import {
  catchError,
  combineLatest,
  defer,
  filter,
  map,
  merge,
  mergeMap,
  of,
  switchMap,
  tap,
  throttle,
  throttleTime,
  timeout,
  timer,
} from 'rxjs';
import { Analytics, AnalyticsData, AnalyticsEvents, debugEvent, logDebug } from '../../analytics';
import { INSERT_DEVICE_INFO_ASYNC, ofType, selectIsConnected, selectUniqueID, unhandledError } from '../../core';
import type { Action, Effect } from '../../core/types';
import { OrvoConfigSelectors, ProfileApi } from '../../framework';
import {
  deleteUserSession,
  deleteUserSessionComplete,
  setAutofillEmail,
  setAutoShowPassword,
  showAuth,
  signInFailed,
  signOut,
  signOutComplete,
  validateUserSessions,
  validateUserSessionsFailed,
  validateUserSessionsSuccess,
} from '../actions';
import * as Types from '../actionTypes';
import { DialogStates } from '../dialogStates';
import { errorMap } from '../identity/errors';
import { KorvaneAuth } from '../identity/KorvaneAuth';
import { whileSameReader } from '../reader';

// The profile service counts the devices on which a reader is signed in, and may refuse one.

const SECOND = 1000;

/**
 * Changes to nobody and changes while offline are dropped, not postponed. Both filters stand
 * before the throttle, so a dropped change doesn't start the second in which further ones are
 * ignored.
 */
const userSessionValidationHandlerEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.USER_CHANGED),
    debugEvent('AUTH_VALIDATE_SESSIONS_HANDLER'),
    map(({ payload }) => payload),
    filter((user) => user !== null),
    filter(() => selectIsConnected(state.value)),
    throttleTime(SECOND),
    debugEvent('AUTH_VALIDATE_SESSIONS_HANDLER_SUCCESS'),
    map(({ email }) => validateUserSessions(email)),
    catchError(unhandledError),
  );

/**
 * combineLatest holds back until device info and a validation request have both been seen, in
 * either order. After that, a new one of either kind validates again with the latest email. A
 * false answer and a thrown error both become a failure, but only the thrown one carries an error.
 */
const validateUserSessionsEpic: Effect = (actions, state) =>
  combineLatest([
    actions.pipe(ofType(INSERT_DEVICE_INFO_ASYNC)),
    actions.pipe(ofType(Types.VALIDATE_USER_SESSIONS)),
  ]).pipe(
    debugEvent('AUTH_VALIDATE_USER_SESSIONS'),
    switchMap(([, { payload }]) =>
      defer(() => ProfileApi.getDeviceSession(selectUniqueID(state.value))).pipe(
        map((isValid): Action => (isValid ? validateUserSessionsSuccess() : validateUserSessionsFailed(payload.email))),
        catchError((error) => of(validateUserSessionsFailed(payload.email, error))),
        tap(({ type }) =>
          logDebug(
            `AUTH_VALIDATE_USER_SESSIONS_${type === Types.VALIDATE_USER_SESSIONS_SUCCESS ? 'SUCCESS' : 'FAILED'}`,
          ),
        ),
        // An answer about a reader who has left would sign out the next one.
        whileSameReader(state),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * Looks for the words in the message, in any letter case. A failure without an error gives false,
 * so a plain refusal isn't taken for a lost connection.
 */
const isLostConnection = (error: unknown) =>
  String((error as Error | undefined)?.message ?? '')
    .toLowerCase()
    .includes('network error');

/**
 * The event is logged before the filter, so failures that sign nobody out are counted too.
 */
const onUserSessionValidationFailedEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.VALIDATE_USER_SESSIONS_FAILED),
    tap(() => Analytics.logEvent(new AnalyticsData(AnalyticsEvents.SESSION_LIMIT_ERROR))),
    filter(({ payload }) => !OrvoConfigSelectors.isAuthOn(state.value) && !isLostConnection(payload.error)),
    // The sign-out comes first: it clears the message of the sign-in form.
    mergeMap(({ payload }) => [
      signOut(),
      setAutoShowPassword(),
      setAutofillEmail(payload.email || ''),
      signInFailed(errorMap['auth/session-limit']),
      showAuth({ mode: DialogStates.SessionLimit }),
    ]),
    catchError(unhandledError),
  );

/**
 * A SIGN_OUT at 0 ms and another at 400 ms give one deletion. If a user is reported at 200 ms,
 * that ends the throttle early and the second one gets its own deletion.
 */
const userSessionDeleteHandlerEpic: Effect = (actions) => {
  const signedIn = actions.pipe(
    ofType(Types.USER_CHANGED),
    filter(({ payload }) => payload !== null),
  );
  return actions.pipe(
    ofType(Types.SIGN_OUT),
    // A second one says nothing new, unless somebody has signed in between.
    throttle(() => merge(timer(SECOND), signedIn)),
    map(deleteUserSession),
    catchError(unhandledError),
  );
};

/** Leaving doesn't wait for a service that doesn't answer. */
const LONGEST_FAREWELL = 10_000;

/**
 * An error or a timeout still emits the completion, with the error in place of the response, so
 * signOutEpic runs either way.
 */
const userSessionDeleteEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.DELETE_USER_SESSION),
    debugEvent('AUTH_DELETE_USER_SESSION'),
    tap(() => KorvaneAuth.beginSignOut()),
    switchMap(() =>
      // The reader has left the store, and no call is held for them.
      defer(async () => {
        // The provider still has its user here, because signOutEpic waits for this request to
        // complete. Without a current user the token is undefined and the request goes out all the
        // same.
        const token = await KorvaneAuth.authProvider.currentUser()?.getIdToken();
        return ProfileApi.deleteDeviceSession(selectUniqueID(state.value), token);
      }).pipe(
        timeout(LONGEST_FAREWELL),
        map((response) => deleteUserSessionComplete({ response })),
        catchError((error) => of(deleteUserSessionComplete({ error }))),
        tap(({ payload }) => logDebug(`AUTH_DELETE_USER_SESSION_${payload.response ? 'SUCCESS' : 'FAILED'}`)),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * The provider's sign-out is started but not awaited. signOutComplete follows at once and makes
 * the token effects clear the API token and the web cookie.
 */
const signOutEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.DELETE_USER_SESSION_COMPLETE),
    debugEvent('AUTH_SIGN_OUT'),
    tap(() => void KorvaneAuth.signOut()),
    map(signOutComplete),
  );

export const SessionEpics = {
  userSessionValidationHandlerEpic,
  validateUserSessionsEpic,
  onUserSessionValidationFailedEpic,
  userSessionDeleteHandlerEpic,
  userSessionDeleteEpic,
  signOutEpic,
};

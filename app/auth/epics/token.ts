import { catchError, defer, filter, map, merge, of, switchMap } from 'rxjs';
import { debugEvent, logDebug } from '../../analytics';
import { clearAuthToken, setAuthToken } from '../../article';
import {
  CONNECTION_CHANGED,
  connectionReturns,
  ofType,
  READY_FOR_DISPLAY,
  redactError,
  selectAppReadyForDisplay,
  selectIsConnected,
} from '../../core';
import type { Action, Effect } from '../../core/types';
import { ApiManager } from '../../framework';
import {
  authTokenUpdatedComplete,
  clearAuthTokensOnSignOutComplete,
  refreshAuthToken,
  refreshAuthTokenComplete,
  refreshAuthTokenFailed,
} from '../actions';
import * as Types from '../actionTypes';
import { KorvaneAuth } from '../identity/KorvaneAuth';
import { getUser, isClockKnown } from '../reader';
import { isSignOutUnfinished } from '../readerChanges';

let written = Promise.resolve();

/** The web pages' cookie. Nobody waits for it, but the last write has to be the last. */
const writeCookie = (write: () => Promise<void>) => {
  written = written.then(write).catch((error) => {
    console.warn('The web cookie could not be changed', redactError(error));
  });
};

/** Every request after the completion carries the new token. The web pages' cookie may still be on its way. */
const authTokenUpdatedEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.AUTH_TOKEN_UPDATED),
    debugEvent('AUTH_TOKEN_UPDATED'),
    map(({ payload }) => {
      ApiManager.setToken(payload.token);
      writeCookie(() => setAuthToken(payload.token ?? ''));
      logDebug('AUTH_TOKEN_UPDATED_COMPLETE');
      return authTokenUpdatedComplete(payload);
    }),
  );

const clearAuthTokensOnSignOutEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SIGN_OUT_COMPLETE),
    debugEvent('AUTH_CLEAR_TOKENS_ON_SIGN_OUT'),
    map(() => {
      ApiManager.setToken('');
      writeCookie(clearAuthToken);
      return clearAuthTokensOnSignOutComplete();
    }),
  );

/** The new token itself comes back through the provider's report. */
const refreshAuthTokenEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.REFRESH_AUTH_TOKEN, READY_FOR_DISPLAY),
    filter(() => selectIsConnected(state.value)),
    debugEvent('AUTH_REFRESH_TOKEN'),
    switchMap(() =>
      defer(() => KorvaneAuth.refreshAuthToken()).pipe(
        debugEvent('AUTH_REFRESH_TOKEN_COMPLETE'),
        map((): Action => refreshAuthTokenComplete()),
        catchError((error) => {
          logDebug('AUTH_REFRESH_TOKEN_FAILED');
          return of(refreshAuthTokenFailed(error));
        }),
      ),
    ),
  );

/** Offline, the provider's report that nobody is signed in is ignored. A token request completes the sign-out later. */
const finishSignOutOnReconnectEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(CONNECTION_CHANGED),
    filter(({ payload }) => payload && isSignOutUnfinished(state.value)),
    map(() => refreshAuthToken()),
  );

/**
 * A reader who signed in in another tab, or who was here when the app started without a connection, has an older token.
 * On a device whose clock is behind it would pass for fresh long after it ran out: only a new one tells the clock.
 */
const learnClockEpic: Effect = (actions, state) =>
  merge(actions.pipe(ofType(Types.USER_CHANGED)), connectionReturns(state)).pipe(
    filter(() => !isClockKnown() && getUser(state.value) !== null && selectAppReadyForDisplay(state.value)),
    map(() => refreshAuthToken()),
  );

export const TokenEpics = {
  authTokenUpdatedEpic,
  clearAuthTokensOnSignOutEpic,
  refreshAuthTokenEpic,
  finishSignOutOnReconnectEpic,
  learnClockEpic,
};

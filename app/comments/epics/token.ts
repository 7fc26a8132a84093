import {
  catchError,
  debounceTime,
  defer,
  EMPTY,
  endWith,
  filter,
  map,
  NEVER,
  type Observable,
  of,
  switchMap,
  take,
  throwError,
  timeout,
} from 'rxjs';
import { getUser, isSubscribed, USER_CHANGED, whileSameReader, withAuthTokenRefresh } from '../../auth';
import { dispatch, ofType, redactError, unhandledError } from '../../core';
import { ConfigSelectors } from '../../core/config';
import type { Action, Effect } from '../../core/types';
import { ProfileApi } from '../../framework';
import { SAVE_USERNAME_SUCCESS } from '../../profile';
import { refreshToken, requestComments, tokenRefreshed, tokenRefreshFailed } from '../actions';
import { REFRESH_TOKEN, TOKEN_REFRESHED } from '../actionTypes';
import { isTokenValid, textOf } from '../coral/token';
import { getCommentToken, getStoryId } from '../selectors';

export type State = Parameters<Effect>[1];

const LONGEST_WAIT = 30_000;
const BURST = 1000;
const TOKEN_TIMEOUT = 'Coral Token Timeout';

const dropToken = () => tokenRefreshed({ token: '' });

/** Gives one sign as soon as a request may go, or fails when no token comes in time. */
const withTokenRefresh = (actions: Observable<Action>, state: State) =>
  defer((): Observable<unknown> => {
    const token = getCommentToken(state.value);
    if (!isSubscribed(getUser(state.value))) {
      if (token) dispatch(dropToken());
      return of(true);
    }
    if (isTokenValid(token)) return of(true);
    dispatch(refreshToken());
    const first = ConfigSelectors.getCommentsConfig(state.value)?.timeoutMS ?? LONGEST_WAIT;
    return actions.pipe(
      ofType(TOKEN_REFRESHED),
      take(1),
      timeout({ first, with: () => throwError(() => new Error(TOKEN_TIMEOUT)) }),
    );
  });

/** The token for one request: a subscriber's, renewed if need be, and for anyone else the empty text. */
export const withCoralToken = (actions: Observable<Action>, state: State) =>
  withTokenRefresh(actions, state).pipe(
    map(() => (isSubscribed(getUser(state.value)) ? getCommentToken(state.value) : '')),
  );

/** A token that never came is reported like an escaped error, but ends no other request. */
export const reportIfTimeout = (error: unknown) =>
  error instanceof Error && error.message === TOKEN_TIMEOUT ? unhandledError(error, EMPTY) : EMPTY;

const refreshTokenEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(REFRESH_TOKEN, USER_CHANGED, SAVE_USERNAME_SUCCESS),
    withAuthTokenRefresh(actions, state, true),
    debounceTime(BURST),
    filter(() => isSubscribed(getUser(state.value))),
    switchMap(({ type }) =>
      defer(() => ProfileApi.getCommentsToken()).pipe(
        map(({ token }) => tokenRefreshed({ token: textOf(token) }, type !== REFRESH_TOKEN)),
        catchError((error) => of(tokenRefreshFailed(redactError(error)))),
        whileSameReader(state),
      ),
    ),
    catchError(unhandledError),
  );

/** A token, or the wait for one, ends with its reader: the next one would write under the former's name. */
const dropFormerReadersTokenEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(REFRESH_TOKEN, TOKEN_REFRESHED),
    filter((action) => action.type === REFRESH_TOKEN || action.payload.tokenString !== ''),
    switchMap(() => NEVER.pipe(whileSameReader(state), endWith(dropToken()))),
    catchError(unhandledError),
  );

/** Whose comments and respects are the reader's own depends on the token. */
const respondToTokenRefreshedEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(TOKEN_REFRESHED),
    map(({ payload }) => (payload.refreshStory ? getStoryId(state.value) : null)),
    filter(Boolean),
    map((id) => requestComments({ id, clearExisting: true, type: 'story' })),
    catchError(unhandledError),
  );

export const TokenEpics = { refreshTokenEpic, dropFormerReadersTokenEpic, respondToTokenRefreshedEpic };

import {
  defer,
  EMPTY,
  filter,
  firstValueFrom,
  type MonoTypeOperatorFunction,
  map,
  merge,
  type Observable,
  of,
  share,
  switchMap,
  take,
  tap,
  timer,
} from 'rxjs';
import { dispatch, ofType, selectIsConnected } from '../core';
import type { Action, Effect, RootState } from '../core/types';
import { ApiManager } from '../framework';
import { refreshAuthToken } from './actions';
import { REFRESH_AUTH_TOKEN_FAILED, USER_CHANGED } from './actionTypes';
import { getUser, isTokenFresh, watchReader } from './reader';
import type { AuthUser } from './types';

const LONGEST_WAIT = 30_000;

/** Readers for whom a fresh token has just been waited for in vain. What that wait leads to isn't held once more. */
const waitedInVain = new WeakSet<AuthUser>();
const SO_SOON = 2000;

const noteOutcome = (user: AuthUser | null) => {
  if (!user || isTokenFresh(user)) return;
  waitedInVain.add(user);
  setTimeout(() => waitedInVain.delete(user), SO_SOON);
};

const needsNoToken = (state: RootState, letAnonymousThrough: boolean) => {
  const user = getUser(state);
  if (user ? isTokenFresh(user) || waitedInVain.has(user) : letAnonymousThrough) return true;
  return !selectIsConnected(state);
};

/**
 * Holds a value until the reader's token is fresh and its claims are stored, and asks for a new one meanwhile. When
 * none can be had the value goes on with the old one. Serves one value at a time: a newer one takes the waiting one's
 * place. Only for an effect that goes by the claims or the connection: calls wait by themselves.
 */
export const withAuthTokenRefresh =
  <T>(
    actions: Observable<Action>,
    state: Observable<RootState> & { value: RootState },
    letAnonymousThrough = false,
  ): MonoTypeOperatorFunction<T> =>
  (source) =>
    source.pipe(
      switchMap((value) => {
        if (needsNoToken(state.value, letAnonymousThrough)) return of(value);
        const settled = merge(actions.pipe(ofType(USER_CHANGED, REFRESH_AUTH_TOKEN_FAILED)), timer(LONGEST_WAIT));
        const ask = defer(() => {
          dispatch(refreshAuthToken());
          return EMPTY;
        });
        // Listens before it asks: the answer may come at once.
        return merge(
          settled.pipe(
            take(1),
            tap(() => noteOutcome(getUser(state.value))),
            map(() => value),
          ),
          ask,
        );
      }),
      filter(Boolean) as MonoTypeOperatorFunction<T>,
    );

/** All calls that wait at the same time share one renewal. Those of a reader who has left get no other one's token. */
const holdCallsEpic: Effect = (actions, state) => {
  const renewal = of(true).pipe(withAuthTokenRefresh<boolean>(actions, state, true), share());
  ApiManager.holdCalls(() => {
    if (needsNoToken(state.value, true)) return undefined;
    return firstValueFrom(renewal).then(watchReader(state));
  });
  return EMPTY;
};

export const TokenWaitEpics = { holdCallsEpic };

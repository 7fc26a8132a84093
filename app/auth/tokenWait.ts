import {
  defer,
  EMPTY,
  filter,
  type MonoTypeOperatorFunction,
  map,
  merge,
  type Observable,
  of,
  switchMap,
  take,
  timer,
} from 'rxjs';
import { dispatch, ofType, selectIsConnected } from '../core';
import type { Action, RootState } from '../core/types';
import { refreshAuthToken } from './actions';
import { AUTH_TOKEN_UPDATED_COMPLETE, REFRESH_AUTH_TOKEN_FAILED } from './actionTypes';
import { isTokenFresh } from './identity/tokenClock';
import { getUser } from './selectors';

const LONGEST_WAIT = 30_000;

const needsNoToken = (state: RootState, letAnonymousThrough: boolean) => {
  const user = getUser(state);
  if (!user && letAnonymousThrough) return true;
  return isTokenFresh(user) || !selectIsConnected(state);
};

/**
 * Holds a value until the reader's token is fresh, and asks for a new one meanwhile. When none can be had the value
 * goes on with the old one. Serves one value at a time: a newer one takes the waiting one's place.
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
        const settled = merge(
          actions.pipe(ofType(AUTH_TOKEN_UPDATED_COMPLETE, REFRESH_AUTH_TOKEN_FAILED)),
          timer(LONGEST_WAIT),
        );
        const ask = defer(() => {
          dispatch(refreshAuthToken());
          return EMPTY;
        });
        // Listens before it asks: the answer may come at once.
        return merge(
          settled.pipe(
            take(1),
            map(() => value),
          ),
          ask,
        );
      }),
      filter(Boolean) as MonoTypeOperatorFunction<T>,
    );

import type { StateObservable } from 'redux-observable';
import { combineLatest, defer, filter, map, merge, type Observable, pairwise, startWith, switchMap, take } from 'rxjs';
import { APP_INIT, getState, ofType, READY_FOR_DISPLAY } from '../core';
import type { Action, RootState } from '../core/types';
import { AuthSelectors } from '../framework/auth';
import { EXPIRE_USER, SIGN_IN_SUCCESS, SIGN_OUT, SIGN_OUT_COMPLETE, USER_CHANGED } from './actionTypes';
import { getUser } from './reader';

// The moments at which features ask the services anew, since requests carry the right token by then. A reducer needn't
// wait for them: see READER_CHANGED.

/**
 * The framework knows of nobody. An app that was offline when they signed out, there or in another tab, or that ended
 * right then, may still have its own reader.
 */
export const isSignOutUnfinished = (state: RootState) => !AuthSelectors.user(state) && Boolean(getUser(state));

const readerNow = () => getUser(getState())?.uid;

/**
 * Gives the uid of each reader, or none, whom the identity service reports in another's place: after a sign-in or
 * sign-out of the framework, a reset by PIN, or a sign-in that was revoked. Only then do requests carry the right token.
 */
const reported = (actions: Observable<Action>) =>
  defer(() =>
    actions.pipe(
      // At a start the stored reader is back by the time they expire.
      ofType(USER_CHANGED, SIGN_OUT, EXPIRE_USER),
      map(({ type }) => ({ type, uid: readerNow() })),
      startWith({ type: '', uid: readerNow() }),
      pairwise(),
      filter(([before, now]) => now.type === USER_CHANGED && now.uid !== before.uid),
      map(([, { uid }]) => uid),
    ),
  );

/** Through either of the two sign-in stacks, or a reset by PIN. The app's own sign-in says itself when it is done. */
export const signIns = (actions: Observable<Action>): Observable<unknown> =>
  merge(
    actions.pipe(ofType(SIGN_IN_SUCCESS)),
    reported(actions).pipe(filter((uid) => uid !== undefined && !getState().auth.signIn.signingIn)),
  );

/** The reader is gone by then. The next one, if somebody else has signed in, isn't there yet. */
export const signOuts = (actions: Observable<Action>): Observable<unknown> =>
  merge(actions.pipe(ofType(SIGN_OUT_COMPLETE)), reported(actions).pipe(filter((uid) => uid === undefined)));

/** Once a launch: as soon as the splash is over and somebody is known to be signed in. */
export const firstReaderOfLaunch = (
  actions: Observable<Action>,
  state: StateObservable<RootState>,
): Observable<unknown> =>
  actions.pipe(
    ofType(APP_INIT),
    switchMap(() => combineLatest([actions.pipe(ofType(READY_FOR_DISPLAY)), actions.pipe(ofType(USER_CHANGED))])),
    filter(() => Boolean(getUser(state.value))),
    take(1),
  );

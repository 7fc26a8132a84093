import type { StateObservable } from 'redux-observable';
import { combineLatest, filter, map, merge, type Observable, switchMap, take, takeUntil } from 'rxjs';
import { APP_INIT, getState, ofType, READY_FOR_DISPLAY } from '../core';
import type { Action, ActionType, RootState } from '../core/types';
import { AuthActionStatus, AuthActions, AuthSelectors } from '../framework/auth';
import { EXPIRE_USER, SIGN_IN_SUCCESS, SIGN_OUT, SIGN_OUT_COMPLETE, USER_CHANGED } from './actionTypes';
import { getUser } from './reader';

// The moments at which a feature fetches what a reader has saved, and forgets it.

const readerNow = () => getUser(getState())?.uid;

/**
 * The app's own reader follows a sign-in or sign-out of the framework by half a second or more, and only then do
 * requests carry the right token.
 */
const onceReaderFollows = (
  actions: Observable<Action>,
  isNew: (uid: string | undefined) => boolean,
  failures: ActionType[],
) =>
  actions.pipe(
    ofType(USER_CHANGED),
    filter(({ payload }) => isNew(payload?.uid)),
    take(1),
    takeUntil(actions.pipe(ofType(...failures))),
  );

const frameworkSignIns = (actions: Observable<Action>) =>
  actions.pipe(
    ofType(
      AuthActions.signInWithEmailAndPassword.type,
      AuthActions.signInWithApple.type,
      AuthActions.signInWithGoogle.type,
      AuthActions.signInWithFacebook.type,
      AuthActions.registerWithEmailAndPassword.type,
    ),
    map(readerNow),
    switchMap((before) =>
      onceReaderFollows(actions, (uid) => Boolean(uid) && uid !== before, [
        AuthActions.signInFailure.type,
        AuthActions.registerFailure.type,
      ]),
    ),
  );

/** The app's own reader outlives a sign-out of the framework while there is no connection, or when the app ended at once. */
export const isSignOutUnfinished = (state: RootState) =>
  !AuthSelectors.user(state) && AuthSelectors.signOutInfo(state).status === AuthActionStatus.Success;

const frameworkSignOuts = (actions: Observable<Action>) =>
  actions.pipe(
    // A reset by PIN that fails half way signs out again by itself. The stored reader expires at each start.
    ofType(AuthActions.signOut.type, AuthActions.updatePasswordFailure.type, EXPIRE_USER),
    filter(({ type }) => type !== EXPIRE_USER || isSignOutUnfinished(getState())),
    map(readerNow),
    filter(Boolean),
    switchMap((before) =>
      onceReaderFollows(actions, (uid) => uid !== before, [AuthActions.signOutFailure.type, SIGN_OUT]),
    ),
  );

/** Through either of the two sign-in stacks. */
export const signIns = (actions: Observable<Action>): Observable<unknown> =>
  merge(actions.pipe(ofType(SIGN_IN_SUCCESS)), frameworkSignIns(actions));

/** The reader is gone by then. */
export const signOuts = (actions: Observable<Action>): Observable<unknown> =>
  merge(actions.pipe(ofType(SIGN_OUT_COMPLETE)), frameworkSignOuts(actions));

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

import type { StateObservable } from 'redux-observable';
import { combineLatest, filter, type Observable, switchMap, take } from 'rxjs';
import { APP_INIT, ofType, READY_FOR_DISPLAY } from '../core';
import type { Action, RootState } from '../core/types';
import { SIGN_IN_SUCCESS, SIGN_OUT_COMPLETE, USER_CHANGED } from './actionTypes';
import { getUser } from './reader';

// The moments at which a feature fetches what a reader has saved, and forgets it.

export const signIns = (actions: Observable<Action>): Observable<unknown> => actions.pipe(ofType(SIGN_IN_SUCCESS));

/** The reader is gone by then. */
export const signOuts = (actions: Observable<Action>): Observable<unknown> => actions.pipe(ofType(SIGN_OUT_COMPLETE));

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

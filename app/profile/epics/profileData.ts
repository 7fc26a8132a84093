/*
 * Loads the profile at start-up and again when the signed-in user changes. Both epics go through
 * loadProfile and tie the result to the same reader. They differ in failure: the start-up load
 * passes its error to unhandledError, the other logs it and keeps listening.
 */
import { catchError, combineLatest, EMPTY, filter, switchMap, take } from 'rxjs';
import { getUser, USER_CHANGED, whileSameReader } from '../../auth';
import { APP_INIT, ofType, READY_FOR_DISPLAY, redactError, selectIsConnected, unhandledError } from '../../core';
import type { Effect } from '../../core/types';
import { loadProfile } from './loadProfile';

/** Once in a process, as soon as a signed-in reader is online. */
const requestProfileData: Effect = (actions, state) =>
  actions.pipe(
    ofType(APP_INIT),
    switchMap(() => combineLatest([actions.pipe(ofType(READY_FOR_DISPLAY)), actions.pipe(ofType(USER_CHANGED))])),
    filter(() => getUser(state.value) !== null && selectIsConnected(state.value) === true),
    take(1),
    switchMap(() => loadProfile(actions).pipe(whileSameReader(state))),
    catchError(unhandledError),
  );

/**
 * The strict comparison also drops a missing user, for whom isAnonymous is undefined. A further
 * change abandons the load still under way.
 */
const requestProfileDataOnUserChangedEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(USER_CHANGED),
    filter(() => getUser(state.value)?.isAnonymous === false),
    switchMap(() =>
      loadProfile(actions).pipe(
        whileSameReader(state),
        catchError((error) => {
          // Caught inside the switchMap, so one failed load does not end the epic.
          console.error('The profile could not be loaded', redactError(error));
          return EMPTY;
        }),
      ),
    ),
  );

export const ProfileDataEpics = { requestProfileData, requestProfileDataOnUserChangedEpic };

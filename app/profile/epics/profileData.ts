import { catchError, combineLatest, EMPTY, filter, map, pairwise, switchMap, take } from 'rxjs';
import { getUser, readerChanged, USER_CHANGED, whileSameReader } from '../../auth';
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
    switchMap(() => loadProfile().pipe(whileSameReader(state))),
    catchError(unhandledError),
  );

const requestProfileDataOnUserChangedEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(USER_CHANGED),
    filter(() => getUser(state.value)?.isAnonymous === false),
    switchMap(() =>
      loadProfile().pipe(
        whileSameReader(state),
        catchError((error) => {
          console.error('The profile could not be loaded', redactError(error));
          return EMPTY;
        }),
      ),
    ),
  );

/** Not every change of reader passes a sign-out: a password reset may sign in to another account. */
const forgetFormerReaderEpic: Effect = (_actions, state) =>
  state.pipe(
    map((present) => getUser(present)?.uid),
    pairwise(),
    filter(([former, present]) => former !== undefined && former !== present),
    map(readerChanged),
  );

export const ProfileDataEpics = { requestProfileData, requestProfileDataOnUserChangedEpic, forgetFormerReaderEpic };

import type { StateObservable } from 'redux-observable';
import { filter, takeUntil } from 'rxjs';
import type { RootState } from '../../core/types';
import { getUser } from './selectors';

/** Gives a test of whether whoever is signed in now still is. */
export const watchReader = (state: StateObservable<RootState>) => {
  const uid = getUser(state.value)?.uid;
  return () => getUser(state.value)?.uid === uid;
};

/** Ends a call when the reader who is signed in now has left, so that its answer reaches nobody else. */
export const whileSameReader = <Answer>(state: StateObservable<RootState>) => {
  const uid = getUser(state.value)?.uid;
  return takeUntil<Answer>(state.pipe(filter((later) => getUser(later)?.uid !== uid)));
};

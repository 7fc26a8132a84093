import { merge, type Observable, of } from 'rxjs';
import { crashReporter } from '../../platform/crashReporter';
import { redactError } from './redact';
import type { Action } from './types';

export const UNHANDLED_ERROR = 'app/UNHANDLED_ERROR';

const quietly = (report: () => void) => {
  try {
    report();
  } catch (error) {
    console.error(redactError(error));
  }
};

/** The first value a stream gives while it is being subscribed to, if any. */
const firstValue = (stream: Observable<Action>): Action | undefined => {
  let first: Action | undefined;
  stream.subscribe((value) => (first ??= value)).unsubscribe();
  return first;
};

/** Ends an effect's pipeline in `catchError`: reports what escaped and starts the effect again. */
export const unhandledError = (error: unknown, restartable: Observable<Action>): Observable<Action> => {
  let action: Action | undefined;
  quietly(() => {
    action = firstValue(restartable);
    if (!action) return;
    // The action alone may carry a password, so its type has to do.
    console.log('UNHANDLED ERROR ACTION: ', action.type);
    void crashReporter.log(String(action.type));
  });
  quietly(() => {
    void crashReporter.recordError(error);
    console.error('UNHANDLED EPIC ERROR', redactError(error), action?.type);
  });
  return merge(of({ type: UNHANDLED_ERROR, payload: { error } }), restartable);
};

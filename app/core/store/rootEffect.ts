import { catchError, defer, EMPTY, type Observable, Observable as Stream, Subject, Subscription } from 'rxjs';
import { crashReporter } from '../../../platform/crashReporter';
import { redactError } from '../../../platform/redact';
import type { Action, Effect } from '../types';
import { UNHANDLED_ERROR } from '../unhandledError';
import { countAction, watchStart } from './starting';

/**
 * One effect made of many. Every member sees an action in the order of the list, and only then is dispatched what
 * they answered. A member that fails is reported and starts again in its own place; the others never notice.
 */
export const combineInOrder =
  (effects: Effect[]): Effect =>
  (actions, state, dependencies) =>
    new Stream<Action>((answers) => {
      const members = effects.map((effect) => {
        const inbox = new Subject<Action>();
        return { inbox, output: restarting(() => effect(inbox, state, dependencies)) };
      });
      const all = new Subscription();
      for (const { output } of members) all.add(output.subscribe((answer) => answers.next(answer)));
      all.add(
        actions.subscribe((action) => {
          if (action.type !== UNHANDLED_ERROR) countAction();
          for (const { inbox } of members) inbox.next(action);
        }),
      );
      return all;
    });

const restarting = (start: () => Observable<Action>): Observable<Action> => {
  let isStarting = true;
  const run = new Stream<Action>((answers) => {
    isStarting = true;
    const subscription = defer(start).subscribe(answers);
    isStarting = false;
    return subscription;
  });
  let isStillRestarting = () => false;
  return run.pipe(
    catchError((error, again) => {
      console.error('An effect failed', redactError(error));
      void crashReporter.recordError(error);
      // One that fails while it starts would fail again at once, and for ever.
      if (isStarting || isStillRestarting()) return EMPTY;
      isStillRestarting = watchStart();
      return again;
    }),
  );
};

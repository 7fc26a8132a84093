import { merge, type Observable, of, takeWhile, throwError } from 'rxjs';
import { crashReporter } from '../../platform/crashReporter';
import { redactError } from '../../platform/redact';
import { watchStart } from './store/starting';
import type { Action, MadeBy } from './types';

export const UNHANDLED_ERROR = 'app/UNHANDLED_ERROR' as const;

const errorEscaped = (error: unknown) => ({ type: UNHANDLED_ERROR, payload: { error } });

const AUTH_TOKEN_REFRESH_ACTION_CANCELLED = 'AUTH_TOKEN_REFRESH_ACTION_CANCELLED' as const;

const actionCancelled = (action: Action) => ({ type: AUTH_TOKEN_REFRESH_ACTION_CANCELLED, payload: { action } });

/** For an effect that gives up an action for want of a token. `withAuthTokenRefresh` doesn't: it lets the action go on. */
export class AuthTokenError extends Error {
  override name = 'AuthTokenError';

  constructor(
    readonly action?: Action,
    message = 'Auth Token Timeout',
  ) {
    super(message);
  }
}

const quietly = (report: () => void) => {
  try {
    report();
  } catch (error) {
    console.error(redactError(error));
  }
};

let isTrying = false;

/** Starts an effect and ends it at once. Tells the first value that it gave meanwhile, if any, and whether it failed. */
const tryOut = (effect: Observable<Action>) => {
  const outcome: { action?: Action; hasFailed: boolean } = { hasFailed: false };
  isTrying = true;
  try {
    effect
      .subscribe({ next: (action) => (outcome.action ??= action), error: () => (outcome.hasFailed = true) })
      .unsubscribe();
  } finally {
    isTrying = false;
  }
  return outcome;
};

/**
 * Ends an effect's pipeline in `catchError`: reports what escaped and starts the effect again. One that fails while
 * it starts would do so for ever, and ends after one more try.
 */
export const unhandledError = (error: unknown, restartable: Observable<Action>): Observable<Action> => {
  // The effect that is being tried has this handler at its end too.
  if (isTrying) return throwError(() => error);
  const { action, hasFailed } = tryOut(restartable);
  quietly(() => {
    if (!action) return;
    // An action may carry a password, so only its type is logged.
    console.log('UNHANDLED ERROR ACTION: ', action.type);
    void crashReporter.log(String(action.type));
  });
  quietly(() => {
    void crashReporter.recordError(error);
    console.error('UNHANDLED EPIC ERROR', redactError(error), action?.type);
  });
  const heldBack = error instanceof AuthTokenError && (error.action ?? action);
  const announced = of(...(heldBack ? [actionCancelled(heldBack)] : []), errorEscaped(error));
  if (hasFailed) return announced;
  const isStarting = watchStart();
  const again = restartable.pipe(takeWhile(({ type }) => type !== UNHANDLED_ERROR || !isStarting(), true));
  return merge(announced, again);
};

declare module './types' {
  interface Actions {
    unhandledError: MadeBy<typeof errorEscaped | typeof actionCancelled>;
  }
}

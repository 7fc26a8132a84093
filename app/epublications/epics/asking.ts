import { Image } from 'react-native';
import { catchError, defer, mergeMap, of, type switchMap } from 'rxjs';
import { type ActionOf, type ActionType, ofType, redactError, unhandledError } from '../../core';
import type { Action, Effect, RootState } from '../../core/types';

type Payload<Type extends ActionType> = ActionOf<Type>['payload'];

/**
 * An effect that asks the library once for each action of a type, and answers with what `ask` gives or with `failed`.
 * Requests run side by side; with `switchMap` the newest wins.
 */
export const asking =
  <Type extends ActionType>(
    type: Type,
    ask: (payload: Payload<Type>, state: RootState) => Action | Promise<Action>,
    failed: (error: unknown, payload: Payload<Type>) => Action,
    each: typeof switchMap = mergeMap,
  ): Effect =>
  (actions, state) =>
    actions.pipe(
      ofType(type),
      each((action: Action) => {
        const payload = action.payload as Payload<Type>;
        return defer(() => {
          const answer = ask(payload, state.value);
          return 'type' in answer ? of(answer) : answer;
        }).pipe(catchError((error) => of(failed(redactError(error), payload))));
      }),
      catchError(unhandledError),
    );

const prefetch = async (path: string) => Image.prefetch(path);

/** Warms the picture cache with a thumbnail that a list will show. Whether that works is nobody's concern. */
export const prefetching = <Received extends { payload: { path: string } }>(action: Received) => {
  prefetch(action.payload.path).catch(() => {});
  return action;
};

import { filter, type MonoTypeOperatorFunction } from 'rxjs';
import type { Action } from './types';

/** Keeps the actions of the given types. The library's own operator needs a union of all actions to type them. */
export const ofType = (...types: string[]): MonoTypeOperatorFunction<Action> =>
  filter((action: Action) => types.includes(action.type));

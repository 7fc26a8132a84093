import { filter, type OperatorFunction } from 'rxjs';
import type { Action, ActionOf, ActionType } from './types';

/** Tells the actions of the given types from all others: for a list's `filter`, or a slice's `addMatcher`. */
export const isOfType =
  <Type extends ActionType>(...types: Type[]) =>
  (action: Action): action is ActionOf<Type> =>
    types.some((type) => type === action.type);

/** Keeps the actions of the given types. A type that it refuses lacks `as const`, or its creator isn't in `Actions`. */
export const ofType = <Type extends ActionType>(...types: Type[]): OperatorFunction<Action, ActionOf<Type>> =>
  filter(isOfType(...types));

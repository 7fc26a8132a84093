import type { Reducer, Store } from '@reduxjs/toolkit';
import type { Epic } from 'redux-observable';

/** Any action, to hand on or to dispatch. To read one, narrow it with `ofType` or take a `KnownAction`. */
export type Action = { type: string; payload?: unknown };

/**
 * The actions that the compiler knows. Each feature adds its own, beside their creators:
 * `declare module '../core/types' { interface Actions { bookmarks: MadeBy<typeof import('./actions')> } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the features' declarations.
export interface Actions {}

/** What creators make: those of a file or a record (a slice's `actions` too), or `typeof one | typeof other`. */
export type MadeBy<Creators> = Made<Creators extends Creator ? Creators : Creators[keyof Creators]>;

type Creator<Result = unknown> = (...values: never[]) => Result;

// One action whose type is any text would keep all others from being told apart, so it doesn't count.
type Made<Member> = Member extends Creator<infer Result extends Action> ? WithLiteralType<Result> : never;
type WithLiteralType<Result extends Action> = string extends Result['type'] ? never : WithPayload<Result>;
type WithPayload<Result> = 'payload' extends keyof Result ? Result : Result & { payload?: undefined };

/** What a reducer takes: a `switch` over its `type` narrows it. Others come by too, and fall to `default`. */
export type KnownAction = Actions[keyof Actions];

// A table, made once: searching the union at each use would grow with every feature.
type ActionsByType = { [Known in KnownAction as Known['type']]: Known };

export type ActionType = KnownAction['type'];
export type ActionOf<Type extends ActionType> = ActionsByType[Type];

/**
 * The whole state. Each feature adds its slices in its types.ts:
 * `declare module '../core/types' { interface RootState { bookmarks: BookmarksState } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the features' declarations.
export interface RootState {}

export type Effect = Epic<Action, Action, RootState>;
export type AppStore = Store<RootState, Action>;

/** How a kept slice is stored and restored. A path leads from the slice to a member: 'apiKey', 'user.token'. */
export interface PersistRule {
  /** Paths of members that are never stored. */
  leaveOut?: string[];
  /** Paths of members that are kept in protected storage. When that refuses, the member counts as missing. */
  protect?: string[];
  /** Members that stay missing when the stored slice lacks them, since their initial value means something else. */
  neverFill?: string[];
  /** Makes the restored slice sound where its initial state can't tell: below its members, or where it has null or nothing. */
  check?: (restored: never) => unknown;
}

/** What a feature gives the store. Stands in the feature's module.ts, which loads no screen. */
export interface ReduxModule {
  epics: Record<string, Effect | boolean>;
  // biome-ignore lint/suspicious/noExplicitAny: a map of slices, each with a type of its own.
  reducers: Record<string, Reducer<any, any>>;
  /** Slices kept across launches in the root record. */
  persistedStateKeys: string[];
  /** By the name of a kept slice. */
  persistRules?: { [Slice in keyof RootState]?: PersistRule };
  /** Runs once when the store is created, before stored state is back. */
  attach: (store: AppStore) => void;
  /** Runs once when stored state is back. */
  onRehydrate?: (store: AppStore) => void;
}

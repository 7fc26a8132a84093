import type { Reducer, Store } from '@reduxjs/toolkit';
import type { Epic } from 'redux-observable';

// biome-ignore lint/suspicious/noExplicitAny: payloads belong to the features; each action creator types its own.
export interface Action<Payload = any> {
  type: string;
  payload?: Payload;
  // biome-ignore lint/suspicious/noExplicitAny: some actions carry callbacks and parameter records beside the payload.
  [extra: string]: any;
}

/**
 * The whole state. Each feature adds its slices in its types.ts:
 * `declare module '../core/types' { interface RootState { bookmarks: BookmarksState } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the features' declarations.
export interface RootState {}

export type Effect = Epic<Action, Action, RootState>;
export type AppStore = Store<RootState, Action>;

/** What a feature gives the store. Stands in the feature's module.ts, which loads no screen. */
export interface ReduxModule {
  epics: Record<string, Effect | boolean>;
  // biome-ignore lint/suspicious/noExplicitAny: a map of slices, each with a type of its own.
  reducers: Record<string, Reducer<any, any>>;
  /** Slices kept across launches in the root record. */
  persistedStateKeys: string[];
  /** Runs once when the store is created, before stored state is back. */
  attach: (store: AppStore) => void;
  /** Runs once when stored state is back. */
  onRehydrate?: (store: AppStore) => void;
}

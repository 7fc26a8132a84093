import { ignoreElements, tap } from 'rxjs';
import type { Action, Effect, ReduxModule } from '../types';
import { createStore } from './createStore';
import { ModuleList } from './moduleList';

/** For tests: a module that has only what it is given. */
export const part = (given: Partial<ReduxModule>): ReduxModule => ({
  epics: {},
  reducers: {},
  persistedStateKeys: [],
  attach: () => {},
  ...given,
});

/** For tests: the real store of these modules, and every action that goes by from its start on. */
export const storeOf = (...modules: ReduxModule[]) => {
  const seen: Action[] = [];
  const watch: Effect = (actions) =>
    actions.pipe(
      tap((action) => seen.push(action)),
      ignoreElements(),
    );
  return { ...createStore(new ModuleList(modules), [watch]), seen };
};

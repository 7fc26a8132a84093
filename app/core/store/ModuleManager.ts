import type { AppStore, Effect, PersistRule, ReduxModule } from '../types';

/** The effects of a record in its order. A switched-off member stands there as a boolean. */
const effectsOf = (epics: ReduxModule['epics']): Effect[] =>
  Object.values(epics).filter((effect): effect is Effect => typeof effect === 'function');

/** What the store takes from the ordered list of features. */
export class _ModuleManager {
  constructor(readonly modules: ReduxModule[]) {}

  get reducers(): ReduxModule['reducers'] {
    return Object.assign({}, ...this.modules.map((module) => module.reducers));
  }

  get epics(): Effect[] {
    return this.modules.flatMap((module) => effectsOf(module.epics));
  }

  get persistedStateKeys(): string[] {
    return this.modules.flatMap((module) => module.persistedStateKeys);
  }

  get persistRules(): Record<string, PersistRule> {
    return Object.assign({}, ...this.modules.map((module) => module.persistRules));
  }

  attachStore(store: AppStore) {
    for (const module of this.modules) module.attach(store);
  }

  onRehydrate(store: AppStore) {
    for (const module of this.modules) module.onRehydrate?.(store);
  }
}

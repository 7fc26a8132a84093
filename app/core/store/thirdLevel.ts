import { combineReducers } from 'redux';
import { persistReducer } from 'redux-persist';
import type { ReduxModule } from '../types';
import { keepingRule } from './keeping';

interface Parts {
  stateKey: string;
  epics: ReduxModule['epics'];
  attach: ReduxModule['attach'];
  onRehydrate?: ReduxModule['onRehydrate'];
  /** The slice's own parts, by name. */
  reducers: ReduxModule['reducers'];
  /** Parts that are never stored. */
  thirdLevelBlackListedPersistKeys: string[];
  /** By the name of a part. */
  persistRules?: ReduxModule['persistRules'];
}

/** A module whose one slice is stored in a record of its own, part by part. */
export const createModuleWithThirdLevelPersistence = (parts: Parts): ReduxModule => ({
  epics: parts.epics,
  attach: parts.attach,
  onRehydrate: parts.onRehydrate,
  persistedStateKeys: [],
  // A keeping rule remembers what it has written, so each store gets its own.
  get reducers() {
    const { stateKey, reducers, persistRules: rules = {} } = parts;
    const names = Object.keys(reducers).filter((name) => !parts.thirdLevelBlackListedPersistKeys.includes(name));
    return { [stateKey]: persistReducer(keepingRule(stateKey, { reducers, names, rules }), combineReducers(reducers)) };
  },
});

import { combineReducers } from 'redux';
import { persistReducer } from 'redux-persist';
import type { PersistRule, ReduxModule } from '../types';
import { keepingRule } from './keeping';

interface Parts<Name extends string> {
  stateKey: string;
  epics: ReduxModule['epics'];
  attach: ReduxModule['attach'];
  onRehydrate?: ReduxModule['onRehydrate'];
  /** The slice's own parts, by name. */
  reducers: ReduxModule['reducers'] & Record<Name, unknown>;
  /** Parts that are never stored. */
  thirdLevelBlackListedPersistKeys: NoInfer<Name>[];
  /** By the name of a part. */
  persistRules?: { [Part in NoInfer<Name>]?: PersistRule };
}

/** A module whose one slice is stored in a record of its own, part by part. */
export const createModuleWithThirdLevelPersistence = <Name extends string>(parts: Parts<Name>): ReduxModule => ({
  epics: parts.epics,
  attach: parts.attach,
  onRehydrate: parts.onRehydrate,
  persistedStateKeys: [],
  // A keeping rule remembers what it has written, so each store gets its own.
  get reducers() {
    const { stateKey, persistRules: rules = {} } = parts;
    const reducers: ReduxModule['reducers'] = parts.reducers;
    const neverStored: string[] = parts.thirdLevelBlackListedPersistKeys;
    const names = Object.keys(reducers).filter((name) => !neverStored.includes(name));
    return { [stateKey]: persistReducer(keepingRule(stateKey, { reducers, names, rules }), combineReducers(reducers)) };
  },
});

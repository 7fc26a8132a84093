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
}

/** A module whose one slice is stored in a record of its own, part by part. */
export const createModuleWithThirdLevelPersistence = (parts: Parts): ReduxModule => ({
  epics: parts.epics,
  attach: parts.attach,
  onRehydrate: parts.onRehydrate,
  persistedStateKeys: [],
  // A keeping rule remembers what it has written, so each store gets its own.
  get reducers() {
    return {
      [parts.stateKey]: persistReducer(
        { ...keepingRule(parts.stateKey), blacklist: parts.thirdLevelBlackListedPersistKeys },
        combineReducers(parts.reducers),
      ),
    };
  },
});

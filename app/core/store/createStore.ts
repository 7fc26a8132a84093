import { setAutoFreeze } from 'immer';
import { applyMiddleware, combineReducers, legacy_createStore, type Reducer } from 'redux';
import { createEpicMiddleware } from 'redux-observable';
import { type Persistor, persistReducer, persistStore } from 'redux-persist';
import { provideStore } from '../access';
import { appInit } from '../loading/actions';
import type { Action, AppStore, Effect, RootState } from '../types';
import { keepingRule } from './keeping';
import type { _ModuleManager } from './ModuleManager';
import { migrate, STORED_VERSION } from './migrations';
import { combineInOrder } from './rootEffect';

// Actions carry callers' own records, which the callers go on changing.
setAutoFreeze(false);

/** Makes the one store of the process: effects first, then the modules, then what was stored. */
export const createStore = (
  modules: _ModuleManager,
  leadingEffects: Effect[] = [],
): { store: AppStore; persistor: Persistor } => {
  const { reducers, persistedStateKeys: names, persistRules: rules } = modules;
  const root = combineReducers(reducers) as unknown as Reducer<RootState, Action>;
  const reducer = persistReducer<RootState, Action>(
    {
      ...keepingRule<RootState>('root', { reducers, names, rules }),
      version: STORED_VERSION,
      migrate: async (stored) => migrate(stored) as never,
    },
    root,
  );
  const effects = createEpicMiddleware<Action, Action, RootState>();
  const store = legacy_createStore(reducer, applyMiddleware(effects)) as unknown as AppStore;
  provideStore(store);
  const rootEpic = combineInOrder([...leadingEffects, ...modules.epics]);
  effects.run(rootEpic);
  modules.attachStore(store);
  const persistor = persistStore(store, null, () => modules.onRehydrate(store));
  store.dispatch(appInit());
  return { store, persistor };
};

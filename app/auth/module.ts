import { createModuleWithThirdLevelPersistence } from '../core';
import { expireUser } from './actions';
import { LegacyAuthEpics } from './epics';
import { KorvaneAuth } from './identity/KorvaneAuth';
import { announceReaderChanges } from './reader/readerChanged';
import { followSeededReaders } from './seededReaders';
import { checkStoredUser, LegacyAuthReducers } from './slice';
import { STATE_KEY } from './types';

/** Who the reader is. The user and the address last typed outlive the process; what a sign-in is doing doesn't. */
export const LegacyAuthModule = createModuleWithThirdLevelPersistence({
  stateKey: STATE_KEY,
  reducers: LegacyAuthReducers,
  epics: LegacyAuthEpics,
  thirdLevelBlackListedPersistKeys: ['signIn', 'navigation', 'shareSubscriberArticles', 'gamesScreen'],
  persistRules: { user: { check: checkStoredUser } },
  attach: (store) => {
    announceReaderChanges(store);
    KorvaneAuth.attach(store);
    followSeededReaders(store);
  },
  onRehydrate: (store) => {
    store.dispatch(expireUser());
    void KorvaneAuth.initialize();
  },
});

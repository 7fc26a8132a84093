import { FLUSH } from 'redux-persist';
import { plain } from '../../core';
import type { AppStore, MadeBy } from '../../core/types';
import { getUser } from './selectors';

export const READER_CHANGED = 'profile/READER_CHANGED' as const;

/**
 * Somebody who was signed in no longer is, by whatever way they left; the next reader may be there already. Every
 * reducer that holds something of the reader forgets it at this action, and effects end what they began for them.
 */
export const readerChanged = plain(READER_CHANGED);

/** Tells of each change at once: no effect and no screen sees the store without the reader, but with what is theirs. */
export const announceReaderChanges = (store: AppStore) => {
  const readerNow = () => getUser(store.getState())?.uid;
  let reader = readerNow();
  store.subscribe(() => {
    const former = reader;
    reader = readerNow();
    if (former === undefined || former === reader) return;
    store.dispatch(readerChanged());
    // Each record is written a while after its change. An app that ended in between would bring back what was theirs.
    store.dispatch({ type: FLUSH, result: () => {} });
  });
};

declare module '../../core/types' {
  interface Actions {
    readerChanges: MadeBy<typeof readerChanged>;
  }
}

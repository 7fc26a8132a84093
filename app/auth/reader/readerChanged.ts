import { plain } from '../../core';
import type { MadeBy } from '../../core/types';

export const READER_CHANGED = 'profile/READER_CHANGED' as const;

/**
 * Somebody who was signed in no longer is, by whatever way they left; the next reader may be there already. Every
 * reducer that holds something of the reader forgets it at this action, and effects end what they began for them.
 */
export const readerChanged = plain(READER_CHANGED);

declare module '../../core/types' {
  interface Actions {
    readerChanges: MadeBy<typeof readerChanged>;
  }
}

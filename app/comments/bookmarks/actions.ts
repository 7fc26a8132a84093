import type { MadeBy } from '../../core/types';
import type { ArticleSummary } from '../../framework';
import type { Toggle } from './types';

export const TOGGLE_BOOKMARK = 'bookmarks/TOGGLE_BOOKMARK' as const;
export const BOOKMARK_TOGGLED = 'bookmarks/BOOKMARK_TOGGLED' as const;
export const SYNC_BOOKMARKS = 'bookmarks/SYNC' as const;
export const SYNC_BOOKMARKS_COMPLETED = 'bookmarks/SYNC_BOOKMARKS_COMPLETED' as const;
export const CLEAR_BOOKMARKS = 'bookmarks/CLEAR' as const;
/** A toggle was refused offline. */
export const BOOKMARK_FAILED = 'BOOKMARK_FAILED';
/** The profile service has answered to a toggle, well or not. */
export const REMOTE_BOOKMARK_TOGGLE = 'REMOTE_BOOKMARK_TOGGLE';

/** The reader's wish. `added` is the negation of what `isArticleBookmarked` says now. */
export const toggleBookmark = (articleSummary: ArticleSummary, added: boolean) => ({
  type: TOGGLE_BOOKMARK,
  payload: { articleSummary, added },
});
export const bookmarkToggled = (payload: Toggle) => ({ type: BOOKMARK_TOGGLED, payload });
export const syncBookmarks = () => ({ type: SYNC_BOOKMARKS });
export const syncDataCompleted = (articles: readonly ArticleSummary[]) => ({
  type: SYNC_BOOKMARKS_COMPLETED,
  payload: articles,
});
export const clearBookmarks = () => ({ type: CLEAR_BOOKMARKS });

declare module '../../core/types' {
  interface Actions {
    bookmarks: MadeBy<typeof import('./actions')>;
  }
}

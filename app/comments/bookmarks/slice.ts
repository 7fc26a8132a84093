import type { RootState } from '../../core/types';
import type { ArticleSummary } from '../../framework';

export const TOGGLE_BOOKMARK = 'bookmarks/TOGGLE_BOOKMARK';

export interface BookmarksState {
  /** By article id, as text. */
  savedBookmarks: Record<string, ArticleSummary>;
  isLoading?: boolean;
}

declare module '../../core/types' {
  interface RootState {
    bookmarks?: BookmarksState;
  }
}

export const toggleBookmark = (articleSummary: ArticleSummary, added: boolean) => ({
  type: TOGGLE_BOOKMARK,
  payload: { articleSummary, added },
});

export const bookmarkedArticleById = (state: RootState, id: string) => state.bookmarks?.savedBookmarks[id];
export const isArticleBookmarked = (state: RootState, id: string) => Boolean(bookmarkedArticleById(state, id));

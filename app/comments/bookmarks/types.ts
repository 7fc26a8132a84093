import type { ArticleSummary } from '../../framework';

export interface BookmarksState {
  /** By article id, as text. */
  savedBookmarks: Record<string, ArticleSummary>;
  /** The keys in the order of saving, which the record itself can't hold: it puts numbers first. */
  order?: string[];
  /** A sync has been asked for and none has ended since. */
  isLoading?: boolean;
}

export interface Toggle {
  articleSummary: ArticleSummary;
  /** Saved, or else removed. */
  added: boolean;
}

declare module '../../core/types' {
  interface RootState {
    bookmarks: BookmarksState;
  }
}

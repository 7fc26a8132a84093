import type { RootState } from '../core/types';

/** The comments of the article that was opened last. */
export interface CommentsState {
  /** Nothing while the server has no story for the article. */
  storyId: string | null;
  isClosed: boolean;
  publishedCount: number;
  pageInfo?: object | null;
  requesting: boolean;
}

declare module '../core/types' {
  interface RootState {
    comments?: CommentsState;
  }
}

export const getStoryInfo = ({ comments }: RootState) => ({
  id: comments?.storyId ?? null,
  isClosed: comments?.isClosed ?? true,
  publishedCount: comments?.publishedCount ?? 0,
  pageInfo: comments?.pageInfo ?? null,
});
export const getCommentCount = ({ comments }: RootState) => comments?.publishedCount ?? 0;
export const getRequesting = ({ comments }: RootState) => comments?.requesting ?? false;

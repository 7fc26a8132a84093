import { createSelector } from '@reduxjs/toolkit';
import { getUser, isSubscribed } from '../auth/reader';
import { ConfigSelectors } from '../core/config';
import type { RootState } from '../core/types';
import { byTimestamp, isOnItsWay } from './entries';
import type { CommentEntry, CommentsState } from './types';

const NONE: CommentEntry[] = [];

export const getCommentSettings = ({ comments }: RootState) => comments.settings;
export const getCommentsModificationDelay = ({ comments }: RootState) => comments.settings.editCommentWindowLength;
export const getStoryId = ({ comments }: RootState) => comments.storyId;
export const getCommentCount = ({ comments }: RootState) => comments.publishedCount;
export const getRequesting = ({ comments }: RootState) => comments.runningLoads > 0;
export const getShowingCommentForm = ({ comments }: RootState) => comments.isShowingForm;
export const isCommentFormFocused = ({ comments }: RootState) => comments.formFocused;
export const getNewReplyInfo = ({ comments }: RootState) => comments.newReply;
export const getScrollToComment = ({ comments }: RootState) => comments.scrollToComment;
export const getCommentToken = ({ comments }: RootState) => comments.commentToken ?? '';
export const getUsername = ({ comments }: RootState) => comments.username ?? '';
/** A subscriber's name comes with her token: until then nobody knows whether she has one. */
export const isUsernameMissing = (state: RootState) =>
  getUsername(state) === '' && !(isSubscribed(getUser(state)) && getCommentToken(state) === '');
export const getReported = ({ comments }: RootState) => comments.reported;
export const getRespected = ({ comments }: RootState) => comments.respected;
export const getFeaturedIds = ({ comments }: RootState) => comments.featuredIds;
export const getCommentsRaw = ({ comments }: RootState) => comments.comments;

/** What the reader wrote in vain for this story: an edit of that comment, or without an id something new. */
export const getUnsentText = (id?: string) => (state: RootState) =>
  state.comments.unsent.find(
    ({ comment, storyId, writer }) =>
      (id ? comment.id === id : isOnItsWay(comment)) && storyId === getStoryId(state) && writer === getUser(state)?.uid,
  );

export const getStoryInfo = createSelector(
  [
    getStoryId,
    ({ comments }: RootState) => comments.isClosed,
    getCommentCount,
    ({ comments }: RootState) => comments.pageInfo,
  ],
  (id, isClosed, publishedCount, pageInfo) => ({ id, isClosed, publishedCount, pageInfo }),
);
/** What a card needs of it. The rest changes with every page, and would have all cards drawn again. */
export type StoryInfo = Pick<ReturnType<typeof getStoryInfo>, 'id' | 'isClosed'>;

/** The story hasn't arrived yet. Until then its record says "closed", whether that is true or not. */
export const isStoryAwaited = ({ comments }: RootState) => comments.storyId !== null && !comments.hasArrived;

/** The story was asked for and never came. */
export const hasStoryFailed = (state: RootState) => isStoryAwaited(state) && !getRequesting(state);

/** Every card asks for its replies and its parent at each change, so both are looked up once for all. */
const indexOf = createSelector([({ comments }: CommentsState) => comments], (comments) => {
  const byParent = new Map<string | null, CommentEntry[]>();
  for (const entry of [...comments].sort(byTimestamp)) {
    byParent.set(entry.replyTo, [...(byParent.get(entry.replyTo) ?? NONE), entry]);
  }
  return { byParent, byId: new Map(comments.map((entry) => [entry.id, entry])) };
});

/** Those that answer nobody, oldest first. */
export const getComments = (state: RootState) => indexOf(state.comments).byParent.get(null) ?? NONE;
/** Oldest first. */
export const getReplies = (id?: string | null) => (state: RootState) =>
  (id && indexOf(state.comments).byParent.get(id)) || NONE;
export const getComment = (id?: string | null) => (comments: CommentsState) =>
  (id && indexOf(comments).byId.get(id)) || null;
export const getReplyTarget = getComment;
export const getCommentFromAppState = (id?: string | null) => (state: RootState) => getComment(id)(state.comments);

const lastOf = (entries: CommentEntry[], count: number) => (count > 0 ? entries.slice(-count) : NONE);

/** The newest featured comments, topped up with the newest others; each group oldest first. */
export const getTopComments = createSelector(
  [({ comments }: RootState) => comments.featuredComments, getComments, ConfigSelectors.getTopCommentCount],
  (featured, comments, count) => {
    const top = lastOf([...(featured ?? NONE)].sort(byTimestamp), count);
    // A featured comment with another tag before "featured" has `isFeatured` false, and would be listed twice.
    const others = comments.filter(({ id, isFeatured }) => !isFeatured && !top.some((each) => each.id === id));
    return [...top, ...lastOf(others, count - top.length)];
  },
);

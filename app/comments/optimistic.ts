// What the lists show before the server has answered, and how it is taken back.
import { isOnItsWay } from './entries';
import type { CommentEntry, CommentsState, UnsentText } from './types';

export const changing = (
  held: CommentEntry[],
  id: string | null,
  change: (entry: CommentEntry) => Partial<CommentEntry>,
) => held.map((entry) => (entry.id === id ? { ...entry, ...change(entry) } : entry));

/** A featured comment has a second copy. */
const changingBoth = (state: CommentsState, ...change: [string, (entry: CommentEntry) => Partial<CommentEntry>]) => ({
  ...state,
  comments: changing(state.comments, ...change),
  featuredComments: state.featuredComments && changing(state.featuredComments, ...change),
});

export const respecting = (state: CommentsState, id: string, didRespect: boolean): CommentsState => {
  const others = state.respected.filter((each) => each !== id);
  const change = ({ respectCount, ...entry }: CommentEntry) =>
    entry.didRespect === didRespect ? {} : { didRespect, respectCount: respectCount + (didRespect ? 1 : -1) };
  return { ...changingBoth(state, id, change), respected: didRespect ? [...others, id] : others };
};

export const reporting = (state: CommentsState, id: string, didReport: boolean): CommentsState => {
  const others = state.reported.filter((each) => each !== id);
  return { ...changingBoth(state, id, () => ({ didReport })), reported: didReport ? [...others, id] : others };
};

/** The list as it was before the text was sent, unless it has been loaded since. */
export const withoutUnsent = ({ comments }: CommentsState, { comment }: UnsentText) => {
  if (!isOnItsWay(comment))
    return changing(comments, comment.id, ({ body, formerBody }) =>
      formerBody !== undefined && body === comment.body ? { body: formerBody, formerBody: undefined } : {},
    );
  const others = comments.filter(({ id }) => id !== comment.id);
  if (others.length === comments.length) return comments;
  return changing(others, comment.replyTo, ({ replyCount }) => ({ replyCount: replyCount - 1 }));
};

/*
 * Talks to the comment server through GraphQL and turns its answers into the app's comment
 * entries. Reads and writes both pass through `ask`, which reduces the different kinds of refusal
 * to a thrown error. Reads decode the viewer's id from the token, so that the transform can tell
 * which comments are the reader's own. Posts, replies and edits return a request for what must be
 * reloaded, which the caller has to carry out; nothing is stored here.
 */
import { HttpError } from '../../../services/client';
import { isRecord } from '../../core';
import { EMPTY_STORY } from '../entries';
import type { CommentEntry, CommentsRequest, SentSettings, StoryComments } from '../types';
import { CoralClient } from './CoralClient';
import { type CommentNode, type Connection, CoralTransform, countOf, nodesOf } from './CoralTransform';
import { CoralMutations, CoralQueries } from './documents';
import { decodeCoralToken } from './token';

const READ_FAILED = 'Getting comments failed';
const WRITE_FAILED = 'Posting comment failed';

interface Story {
  id: string;
  isClosed: boolean;
  commentCounts?: { totalPublished: number } | null;
  featuredComments?: Connection | null;
  comments?: Connection | null;
}

export interface Post {
  token: string;
  comment: CommentEntry;
  /** Of the story. */
  Id: string;
  parentRevisionId?: string;
}

/** Gives the answer's `data`. A refusal usually comes with status 200, as `errors`. */
async function ask<Data>(token: string, data: object, failure: string) {
  // An HTTP error that has a response becomes an ordinary answer again, so its status reaches the
  // error thrown below. One without a response, such as a lost connection, is passed on unchanged.
  const { status, data: body } = await CoralClient.create(token)
    .post(data)
    .catch((error) => (error instanceof HttpError && error.response) || Promise.reject(error));
  if (status < 400 && isRecord(body) && !body.errors && isRecord(body.data)) return body.data as Data;
  throw Object.assign(new Error(failure), { status });
}

const read = <Data>(token: string, query: string, variables?: object) =>
  ask<Data>(token, { query, variables }, READ_FAILED);

const write = (token: string, query: string, input: object) =>
  ask<unknown>(token, { query, variables: { input: { ...input, clientMutationId: 'unused' } } }, WRITE_FAILED);

const viewerOf = (token: string) => decodeCoralToken(token)?.user.id ?? '';
const bodyOf = ({ body }: CommentEntry) => `<div>${body}</div>`;
/**
 * `clearExisting: false` because the comments shown stay while the reload runs.
 */
const reloadOf = (type: CommentsRequest['type'], id: string): CommentsRequest => ({ id, type, clearExisting: false });
/**
 * `||` lets an empty revision fall back to the comment's id as well.
 */
const about = (commentID: string, revisionId?: string) => ({ commentID, commentRevisionID: revisionId || commentID });

async function getStory(id: string, after: string | null, token: string): Promise<StoryComments> {
  if (!id) return EMPTY_STORY;
  const { story } = await read<{ story?: Story | null }>(token, CoralQueries.getStory, { id, after });
  if (!story) return EMPTY_STORY;
  // An unknown story counts as empty, but one without counts or comments is a failed read; taking
  // it for empty would hide the failure.
  if (!story.commentCounts || !story.comments) throw new Error(READ_FAILED);
  const viewerId = viewerOf(token);
  // Kept both as full entries and as ids in the server's order.
  const featured = nodesOf(story.featuredComments);
  return {
    storyId: story.id,
    isClosed: Boolean(story.isClosed),
    publishedCount: countOf(story.commentCounts.totalPublished),
    comments: CoralTransform.parseCoralComments(nodesOf(story.comments), viewerId),
    featuredComments: CoralTransform.parseCoralComments(featured, viewerId),
    featuredIds: featured.map((node) => node.id),
    pageInfo: story.comments.pageInfo ?? null,
  };
}

/** The comment server. `token` is the comment token, or empty. A write gives what has to be loaded again. */
export const CoralApi = {
  async loadSettings() {
    const { settings } = await read<{ settings?: SentSettings }>('', CoralQueries.Settings);
    // Written as a negated `>=` so that a missing window or `NaN` is refused too, which `< 0`
    // would let through. 0 is valid.
    if (!settings || !(settings.editCommentWindowLength >= 0)) throw new Error('The comment settings are incomplete');
    return settings;
  },

  getStory,
  getNextPage: getStory,

  /** A page of the comment's replies, then the comment itself. */
  async getCommentWithReplies(id: string, afterReplies: string | undefined, token: string) {
    const { comment } = await read<{ comment?: CommentNode }>(token, CoralQueries.getComment, { id, afterReplies });
    if (!comment?.id) throw new Error(READ_FAILED);
    const viewerId = viewerOf(token);
    // Each node is transformed by itself, so the replies come out as separate entries in front of
    // their parent.
    return [...nodesOf(comment.replies), comment].map((node) => CoralTransform.transformComment(node, viewerId));
  },

  async postCommentToCoral({ token, comment, Id }: Post) {
    await write(token, CoralMutations.createComment, { storyID: Id, body: bodyOf(comment) });
    return reloadOf('story', Id);
  },

  // Asks for the parent to be loaded again, not the whole story as a new comment or an edit does.
  async postReplyToCoral({ token, comment, Id, parentRevisionId }: Post) {
    const parentID = comment.replyTo ?? '';
    const parentRevisionID = parentRevisionId || parentID;
    await write(token, CoralMutations.createReply, { storyID: Id, parentID, parentRevisionID, body: bodyOf(comment) });
    return reloadOf('comment', parentID);
  },

  async postEditToCoral({ token, comment, Id }: Post) {
    await write(token, CoralMutations.editComment, { commentID: comment.id, body: bodyOf(comment) });
    return reloadOf('story', Id);
  },

  reportComment: (id: string, token: string, revisionId?: string) =>
    write(token, CoralMutations.createCommentFlag, { ...about(id, revisionId), reason: 'COMMENT_REPORTED_OFFENSIVE' }),

  // `hasRespected` is the state before the press: true removes the reaction, false adds it.
  toggleRespectComment: (id: string, token: string, hasRespected: boolean, revisionId?: string) =>
    write(
      token,
      hasRespected ? CoralMutations.removeCommentReaction : CoralMutations.createCommentReaction,
      about(id, revisionId),
    ),
};

/*
 * Answers the queries and mutations of the comment schema for one request, from story objects held
 * in memory. Stories and comments are found by id, and the tell functions turn them into the
 * shapes that the schema promises, with paged lists. Mutations first check the viewer, then the
 * story or comment, then the words, and only after that change the objects in place. Every refusal
 * is an error thrown with a code as its message, so a refused mutation leaves nothing half done.
 */
import { decodeHTML } from 'entities';
import { type Author, addComment, type Comment, type Story } from './stories';

const settings = { editCommentWindowLength: 300, charCount: { enabled: true, min: 2, max: 500 } };

/** What one request is answered from. */
export interface Asking {
  viewer?: Author;
  findStory(id: string): Story | undefined;
  /** A reader's comments follow a change of name. */
  nameOf(author: Author): string;
}

interface Paging {
  first: number;
  after?: unknown;
}

interface Input<Fields> {
  input: Fields & { clientMutationId: string };
}
type About = Input<{ commentID: string; commentRevisionID: string }>;

function deny(code: string): never {
  throw new Error(code);
}

const depthOf = ({ parent }: Comment): number => (parent ? depthOf(parent) + 1 : 0);
/**
 * In milliseconds, like `createdAt`: 300 seconds add 300 000. Edits don't extend it, as it counts
 * from the creation.
 */
const editableUntil = ({ createdAt }: Comment) => createdAt + settings.editCommentWindowLength * 1000;
/**
 * A comment "x.3" that was edited once has "x.3/0" and "x.3/1". The last is the present one, but
 * `known` accepts the older ones too, so a reader who hasn't seen an edit can still respond.
 */
const revisionIds = ({ id, revisions }: Comment) => revisions.map((_, index) => `${id}/${index}`);

/** Line breaks count as one character, other markup as none. */
function checked(body: string) {
  // Tags go before entities are decoded, so that a typed "&lt;b&gt;" counts as three characters
  // and isn't taken for markup. "<div>a<br>b</div>" also counts three. This is for measuring only;
  // the body is kept as it came.
  const { length } = decodeHTML(body.replace(/<br\s*\/?>/gi, '\n').replace(/<\/?[a-z][^>]*>/gi, '')).trim();
  if (length < settings.charCount.min) deny('COMMENT_BODY_TOO_SHORT');
  if (length > settings.charCount.max) deny('COMMENT_BODY_EXCEEDS_MAX_LENGTH');
  return body;
}

/** The fields of `Query` and `Mutation`. A member that is a function is called only when it was asked for. */
export function rootOf({ viewer, findStory, nameOf }: Asking) {
  // Cuts at the last full stop, so a story's id may contain some itself.
  const findComment = (id: string) =>
    findStory(id.slice(0, id.lastIndexOf('.')))?.comments.find((comment) => comment.id === id);

  /** A cursor is the id of the last comment told, so that a new comment shifts no page. */
  const connection =
    (all: () => Comment[]) =>
    ({ first, after }: Paging): object => {
      const list = all();
      // An id that isn't found gives -1 + 1 = 0, which is right without a cursor and refused with
      // one. After the third of five comments, `start` is 3 and two are left.
      const start = list.findIndex(({ id }) => id === after) + 1;
      if (after != null && start === 0) deny('INVALID_CURSOR');
      const page = list.slice(start, start + Math.max(0, first));
      const pageInfo = { hasNextPage: start + page.length < list.length, endCursor: page.at(-1)?.id };
      return { pageInfo, nodes: page.map(tellComment) };
    };

  const tellComment = (comment: Comment): object => ({
    id: comment.id,
    status: comment.isFeatured ? 'APPROVED' : 'NONE',
    story: () => tellStory(comment.story),
    parent: () => comment.parent && tellComment(comment.parent),
    body: comment.revisions.at(-1),
    createdAt: new Date(comment.createdAt).toISOString(),
    replyCount: comment.replies.length,
    author: { id: comment.author.id, username: nameOf(comment.author) },
    editing: { edited: comment.revisions.length > 1, editableUntil: new Date(editableUntil(comment)).toISOString() },
    actionCounts: { reaction: { total: comment.earlierRespects + comment.respectedBy.size } },
    viewerActionPresence: viewer && {
      reaction: comment.respectedBy.has(viewer.id),
      flag: comment.reportedBy.has(viewer.id),
    },
    tags: comment.isFeatured ? [{ code: 'FEATURED' }] : [],
    depth: depthOf(comment),
    replies: connection(() => comment.replies),
    revision: { id: revisionIds(comment).at(-1) },
  });

  // Threads and featured comments run newest first, replies oldest first. `filter` makes a new
  // array, so `reverse` leaves the story's own order alone, on which the ids of new comments rest.
  const tellStory = ({ id, isClosed, comments }: Story): object => ({
    id,
    isClosed,
    commentCounts: { totalPublished: comments.length },
    featuredComments: connection(() => comments.filter(({ isFeatured }) => isFeatured).reverse()),
    comments: connection(() => comments.filter(({ parent }) => !parent).reverse()),
  });

  const writer = () => viewer ?? deny('USER_NOT_ENTITLED');
  const open = (story?: Story) => (story?.isClosed ? deny('STORY_CLOSED') : (story ?? deny('STORY_NOT_FOUND')));
  const known = (id: string, revisionId?: string) => {
    const comment = findComment(id) ?? deny('COMMENT_NOT_FOUND');
    // A caller that doesn't know the revision sends the comment's own id.
    if (![id, ...revisionIds(comment)].includes(revisionId ?? id)) deny('COMMENT_REVISION_NOT_FOUND');
    return comment;
  };
  // The marks are sets of reader ids, so repeating a request changes nothing.
  const marking =
    (mark: (comment: Comment, readerId: string) => unknown) =>
    ({ input }: About) => {
      const { id } = writer();
      const comment = known(input.commentID, input.commentRevisionID);
      mark(comment, id);
      return { ...input, comment: tellComment(comment) };
    };

  return {
    settings,
    story: ({ id }: { id: string }) => {
      const story = findStory(id);
      return story && tellStory(story);
    },
    comment: ({ id }: { id: string }) => {
      const comment = findComment(id);
      return comment && tellComment(comment);
    },

    createComment: ({ input }: Input<{ storyID: string; body: string }>) => {
      const author = writer();
      const comment = addComment(open(findStory(input.storyID)), { author }, checked(input.body));
      return { ...input, edge: { node: tellComment(comment) } };
    },
    createCommentReply: ({
      input,
    }: Input<{ storyID: string; parentID: string; parentRevisionID: string; body: string }>) => {
      const author = writer();
      const story = open(findStory(input.storyID));
      const parent = known(input.parentID, input.parentRevisionID);
      // Compares the objects themselves, so `findStory` must return the same one for the same id.
      if (parent.story !== story) deny('COMMENT_NOT_FOUND');
      return { ...input, edge: { node: tellComment(addComment(story, { author, parent }, checked(input.body))) } };
    },
    editComment: ({ input }: Input<{ commentID: string; body: string }>) => {
      const { id } = writer();
      const comment = known(input.commentID);
      open(comment.story);
      if (comment.author.id !== id) deny('USER_NOT_ENTITLED');
      if (Date.now() > editableUntil(comment)) deny('COMMENT_EDIT_WINDOW_EXPIRED');
      comment.revisions.push(checked(input.body));
      return { ...input, comment: tellComment(comment) };
    },
    // A closed story takes no more words; respects and reports go on.
    createCommentReaction: marking(({ respectedBy }, id) => respectedBy.add(id)),
    removeCommentReaction: marking(({ respectedBy }, id) => respectedBy.delete(id)),
    createCommentFlag: marking(({ reportedBy }, id) => reportedBy.add(id)),
  };
}

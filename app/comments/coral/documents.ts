// What the app says to the comment server, in GraphQL. services/local/comments/schema.ts is the other side.

const fields = (replies = '') => `
  status parent { id } id body createdAt replyCount author { id username } editing { edited editableUntil }
  actionCounts { reaction { total } } viewerActionPresence { reaction flag } tags { code } depth
  ${replies} revision { id }`;

/**
 * `endCursor` is what a later request hands back as `$after` or `$afterReplies` to go on behind
 * this page.
 */
const connection = (nodeFields: string) => `{ pageInfo { hasNextPage endCursor } nodes { ${nodeFields} } }`;

/**
 * The inner `fields()` is called without replies, so one query reaches a single level of replies
 * below its comments. A story brings at most three replies for each comment, and further ones come
 * through `getComment`.
 */
export const CoralQueries = {
  Settings: 'query Settings { settings { editCommentWindowLength charCount { enabled min max } } }',
  getStory: `query getStory($id: ID!, $after: Cursor) {
    story(id: $id) {
      id isClosed commentCounts { totalPublished }
      featuredComments ${connection(fields())}
      comments(after: $after) ${connection(fields(`replies(first: 3) ${connection(fields())}`))}
    }
  }`,
  getComment: `query getComment($id: ID!, $afterReplies: Cursor) {
    comment(id: $id) { ${fields(`replies(after: $afterReplies) ${connection(fields())}`)} }
  }`,
};

/**
 * With 'editComment', 'EditCommentInput' and 'comment { id }' this gives `mutation
 * editComment($input: EditCommentInput!) { editComment(input: $input) { comment { id } } }`. The
 * variable is always called `input`, so callers must pass their values under that name.
 */
const mutation = (name: string, input: string, selection: string, field = name) =>
  `mutation ${name}($input: ${input}!) { ${field}(input: $input) { ${selection} } }`;

/**
 * `createReply` passes a fourth argument because its operation name differs from the server's
 * field, `createCommentReply`. Elsewhere one name serves for both.
 */
export const CoralMutations = {
  createComment: mutation(
    'createComment',
    'CreateCommentInput',
    'clientMutationId edge { node { body story { id } } }',
  ),
  createReply: mutation(
    'createReply',
    'CreateCommentReplyInput',
    'clientMutationId edge { node { body } }',
    'createCommentReply',
  ),
  editComment: mutation('editComment', 'EditCommentInput', 'comment { id }'),
  createCommentReaction: mutation('createCommentReaction', 'CreateCommentReactionInput', 'comment { id }'),
  removeCommentReaction: mutation('removeCommentReaction', 'RemoveCommentReactionInput', 'comment { id }'),
  createCommentFlag: mutation('createCommentFlag', 'CreateCommentFlagInput', 'clientMutationId'),
};

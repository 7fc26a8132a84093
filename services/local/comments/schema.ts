import { buildSchema } from 'graphql';

/** As much of the comment server as the app speaks to. */
export const schema = buildSchema(`
  scalar Cursor
  scalar Time

  enum COMMENT_STATUS { NONE APPROVED }
  enum TAG { FEATURED }
  enum COMMENT_FLAG_REPORTED_REASON { COMMENT_REPORTED_OFFENSIVE }

  type PageInfo { hasNextPage: Boolean!, endCursor: Cursor }
  type CommentsConnection { pageInfo: PageInfo!, nodes: [Comment!]! }
  type CommentEdge { node: Comment! }

  type User { id: ID!, username: String }
  type EditInfo { edited: Boolean!, editableUntil: Time }
  type ReactionCounts { total: Int! }
  type ActionCounts { reaction: ReactionCounts! }
  type ActionPresence { reaction: Boolean!, flag: Boolean! }
  type Tag { code: TAG! }
  type CommentRevision { id: ID! }

  type Comment {
    id: ID!
    status: COMMENT_STATUS!
    story: Story!
    parent: Comment
    body: String
    createdAt: Time!
    replyCount: Int!
    author: User
    editing: EditInfo!
    actionCounts: ActionCounts!
    viewerActionPresence: ActionPresence
    tags: [Tag!]!
    depth: Int!
    replies(first: Int = 10, after: Cursor): CommentsConnection!
    revision: CommentRevision
  }

  type CommentCounts { totalPublished: Int! }
  type Story {
    id: ID!
    isClosed: Boolean!
    commentCounts: CommentCounts!
    featuredComments(first: Int = 10, after: Cursor): CommentsConnection!
    comments(first: Int = 10, after: Cursor): CommentsConnection!
  }

  type CharCount { enabled: Boolean!, min: Int, max: Int }
  type Settings { editCommentWindowLength: Int!, charCount: CharCount! }

  type Query {
    settings: Settings!
    story(id: ID!): Story
    comment(id: ID!): Comment
  }

  input CreateCommentInput { storyID: ID!, body: String!, clientMutationId: String! }
  input CreateCommentReplyInput {
    storyID: ID!, parentID: ID!, parentRevisionID: ID!, body: String!, clientMutationId: String!
  }
  input EditCommentInput { commentID: ID!, body: String!, clientMutationId: String! }
  input CreateCommentReactionInput { commentID: ID!, commentRevisionID: ID!, clientMutationId: String! }
  input RemoveCommentReactionInput { commentID: ID!, commentRevisionID: ID!, clientMutationId: String! }
  input CreateCommentFlagInput {
    commentID: ID!, commentRevisionID: ID!, reason: COMMENT_FLAG_REPORTED_REASON!, clientMutationId: String!
  }

  type CreatedPayload { edge: CommentEdge!, clientMutationId: String! }
  type CommentPayload { comment: Comment, clientMutationId: String! }

  type Mutation {
    createComment(input: CreateCommentInput!): CreatedPayload!
    createCommentReply(input: CreateCommentReplyInput!): CreatedPayload!
    editComment(input: EditCommentInput!): CommentPayload!
    createCommentReaction(input: CreateCommentReactionInput!): CommentPayload!
    removeCommentReaction(input: RemoveCommentReactionInput!): CommentPayload!
    createCommentFlag(input: CreateCommentFlagInput!): CommentPayload!
  }
`);

export interface PageInfo {
  hasNextPage: boolean;
  endCursor: string | null;
}

/** A comment or a reply. */
export interface CommentEntry {
  id: string;
  /** The comment that it answers. */
  replyTo: string | null;
  replyCount: number;
  respectCount: number;
  author: string;
  createdAt: string;
  /** 0 for one that came without a date. */
  timestamp: number;
  /** HTML. */
  body: string;
  isFeatured: boolean;
  depth: number;
  didRespect: boolean;
  didReport: boolean;
  userIsAuthor: boolean;
  /** Null unless replies came with it. */
  repliesPageInfo: PageInfo | null;
  edited: boolean;
  revisionId?: string;
  /** What the server holds, while an edit is on its way. */
  formerBody?: string;
}

/** A page of an article's comments, each followed by its first replies. */
export interface StoryComments {
  /** Null when the server has no story for the article. */
  storyId: string | null;
  isClosed: boolean;
  publishedCount: number;
  comments: CommentEntry[];
  featuredComments: CommentEntry[] | null;
  featuredIds: string[];
  pageInfo: PageInfo | null;
}

export interface CommentSettings {
  /** Seconds as the server tells it, milliseconds in the slice. */
  editCommentWindowLength: number;
  charCount: { enabled: boolean; min: number; max: number };
}

/** As the server tells them: one that doesn't count has no limits. */
export interface SentSettings {
  editCommentWindowLength: number;
  charCount?: { enabled: boolean; min: number | null; max: number | null } | null;
}

/** What to load: a story, or after a reply the comment that was answered. */
export interface CommentsRequest {
  id: string;
  /** Forget the story that is held first. */
  clearExisting: boolean;
  type: 'story' | 'comment';
}

/** The comment that is being answered. */
export interface ReplyInfo {
  author: string;
  id: string;
  /** The screen on which the reply was begun. */
  route: string;
  depth: number;
}

/** What is being written, and to whom. */
export interface Draft {
  text: string;
  target?: ReplyInfo | null;
  /** Who was answered when the field was left. */
  formerTarget?: ReplyInfo | null;
}

/** What was typed for a comment, a reply or an edit that didn't arrive. */
export interface UnsentText extends Draft {
  /** The list shows it until the form or the editor has taken the text back. */
  comment: CommentEntry;
  storyId: string;
  /** The reader who gets it back. */
  writer?: string;
}

/** The comments of the article that was opened last. */
export interface CommentsState extends StoryComments {
  /** False from a request for a fresh story until its answer. */
  hasArrived: boolean;
  /** Stories and pages that were asked for, and have neither arrived nor ended otherwise. */
  runningLoads: number;
  commentToken: string | null;
  username: string | null;
  settings: CommentSettings;
  newReply: ReplyInfo | null;
  formFocused: boolean;
  /** False while a comment is edited in its card. */
  isShowingForm: boolean;
  scrollToComment: boolean;
  unsent: UnsentText[];
  reported: string[];
  respected: string[];
}

declare module '../core/types' {
  interface RootState {
    comments: CommentsState;
  }
}

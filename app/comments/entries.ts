import type { CommentEntry, StoryComments } from './types';

export const TEMP_GUID_PREFIX = 'TEMP-GUID-';

/** The id of a comment that the server doesn't know yet. */
export const getTempGuid = () => `${TEMP_GUID_PREFIX}${Date.now()}`;

/** Until the server has told its id. */
export const isOnItsWay = ({ id }: CommentEntry) => id.startsWith(TEMP_GUID_PREFIX);

export const EMPTY_STORY: StoryComments = {
  storyId: null,
  isClosed: true,
  publishedCount: 0,
  comments: [],
  featuredComments: null,
  featuredIds: [],
  pageInfo: null,
};

/** What the list shows of the reader's comment until the server's own copy comes. */
export const buildComment = (author: string, body: string, replyTo: string | null, depth: number): CommentEntry => ({
  id: getTempGuid(),
  author,
  body,
  replyTo,
  depth,
  timestamp: Date.now(),
  createdAt: new Date().toISOString(),
  isFeatured: false,
  respectCount: 0,
  replyCount: 0,
  didRespect: false,
  didReport: false,
  userIsAuthor: true,
  repliesPageInfo: null,
  edited: false,
});

export const byTimestamp = (one: CommentEntry, other: CommentEntry) => one.timestamp - other.timestamp;

export const isClosedForModification = (timestamp: number, windowLength: number) =>
  windowLength <= 0 || timestamp + windowLength - Date.now() < 0;

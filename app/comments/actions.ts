import type { AnalyticsParameters } from '../analytics';
import { carrying, plain } from '../core';
import type { MadeBy } from '../core/types';
import * as Types from './actionTypes';
import { decodeCoralToken } from './coral/token';
import type { CommentEntry, CommentsRequest, Draft, ReplyInfo, SentSettings, StoryComments, UnsentText } from './types';

export const requestComments = carrying(Types.REQUEST_COMMENTS)<CommentsRequest>;
export const receiveComments = carrying(Types.RECEIVE_COMMENTS)<StoryComments>;
export const loadNextPage = plain(Types.LOAD_NEXT_PAGE);
export const receiveNextPage = carrying(Types.RECEIVE_NEXT_PAGE)<StoryComments>;
/** `beforeTime` is the end cursor of the replies that are shown. */
export const loadNextReplyPage = (commentId: string, beforeTime?: string) => ({
  type: Types.LOAD_NEXT_REPLY_PAGE,
  payload: { commentId, beforeTime },
});
export const receiveNextReplyPage = carrying(Types.RECEIVE_NEXT_REPLY_PAGE)<CommentEntry[]>;
/** A story or a page that was asked for will not come: it failed, or is no longer wanted. */
export const loadAbandoned = plain(Types.LOAD_ABANDONED);
export const getComment = (commentId: string) => ({ type: Types.GET_COMMENT, payload: { commentId } });
export const receiveComment = carrying(Types.RECEIVE_COMMENT)<CommentEntry[]>;

/** `draft` is what was typed: it comes back when the server takes nothing. */
const writing =
  <Type extends string>(type: Type) =>
  (analyticsParams: AnalyticsParameters) =>
  (comment: CommentEntry, storyId: string, parentRevisionId?: string, draft?: Draft) => ({
    type,
    payload: { comment, storyId, analyticsParams, parentRevisionId, draft },
  });

export const commentSubmitted = writing(Types.COMMENT_SUBMITTED);
export const replyToComment = writing(Types.REPLY_TO_COMMENT);
export const commentEdited = writing(Types.COMMENT_EDITED);
export const commentDeleted = carrying(Types.COMMENT_DELETED)<string>;
/** `hasRespected` is how it stood before the press. */
export const toggleRespectComment = (id: string, hasRespected: boolean, revisionId?: string) => ({
  type: Types.TOGGLE_RESPECT_COMMENT,
  payload: { id, hasRespected, revisionId },
});
export const reportComment = (id: string, revisionId?: string) => ({
  type: Types.REPORT_COMMENT,
  payload: { id, revisionId },
});

/** The server didn't take the text, or may not have: the text waits for the form or editor in which it was typed. */
export const textNotSent = carrying(Types.TEXT_NOT_SENT)<UnsentText>;
export const textTakenBack = carrying(Types.TEXT_TAKEN_BACK)<UnsentText>;
/** `hasRespected` is how it stood before the press, and stands again. */
export const respectTakenBack = carrying(Types.RESPECT_TAKEN_BACK)<{ id: string; hasRespected: boolean }>;
export const reportTakenBack = carrying(Types.REPORT_TAKEN_BACK)<{ id: string }>;

export const replyStarted = carrying(Types.REPLY_STARTED)<ReplyInfo>;
export const replyCancelled = plain(Types.REPLY_CANCELLED);
/** Carries the name of the screen on which the reader asked for the form. */
export const commentFormAutofocused = carrying(Types.COMMENT_FORM_AUTOFOCUSED)<string>;
export const commentFormFocused = plain(Types.COMMENT_FORM_FOCUSED);
export const commentFormBlurred = plain(Types.COMMENT_FORM_BLURRED);
export const showCommentForm = () => ({ type: Types.COMMENT_SHOW_FORM, payload: {} });
export const hideCommentForm = () => ({ type: Types.COMMENT_HIDE_FORM, payload: {} });
export const scrollToComment = carrying(Types.SCROLL_TO_COMMENT)<boolean>;

export const refreshToken = plain(Types.REFRESH_TOKEN);
export const tokenRefreshed = ({ token }: { token: string }, refreshStory = false) => ({
  type: Types.TOKEN_REFRESHED,
  payload: { refreshStory, tokenString: token, token: decodeCoralToken(token) ?? null },
});
export const tokenRefreshFailed = (error: unknown) => ({ type: Types.TOKEN_REFRESH_FAILED, payload: { error } });

export const loadCommentSettings = () => ({ type: Types.LOAD_COMMENT_SETTINGS, payload: {} });
export const storeCommentSettings = carrying(Types.STORE_COMMENT_SETTINGS)<SentSettings>;
export const loadCommentSettingsFailed = (error: unknown) => ({
  type: Types.LOAD_COMMENT_SETTINGS_FAILED,
  payload: { error },
});

declare module '../core/types' {
  interface Actions {
    comments:
      | MadeBy<typeof import('./actions')>
      | MadeBy<ReturnType<typeof commentSubmitted | typeof replyToComment | typeof commentEdited>>;
  }
}

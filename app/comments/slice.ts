/*
 * Holds what is known of one story's comments, the reader's own marks and texts and the state of
 * the form, and answers each action with the next state. A request raises the count of running
 * loads, and its answer or its abandonment lowers it again, so overlapping loads count as busy
 * until the last has ended. What the reader does shows at once: a later action replaces the
 * provisional entry with the received one, or takes the change back.
 */
import { READER_CHANGED } from '../auth/reader';
import type { KnownAction } from '../core/types';
import * as Types from './actionTypes';
import { EMPTY_STORY, isOnItsWay } from './entries';
import { changing, reporting, respecting, withoutUnsent } from './optimistic';
import type { CommentEntry, CommentsState } from './types';

export const STATE_KEY = 'comments';

/**
 * forgetReader resets its fields to the values given here, so a new default also changes what the
 * next reader starts with.
 */
const initial: CommentsState = {
  ...EMPTY_STORY,
  hasArrived: false,
  runningLoads: 0,
  commentToken: null,
  username: null,
  settings: { editCommentWindowLength: 60_000, charCount: { enabled: true, min: 1, max: 500 } },
  newReply: null,
  formFocused: false,
  isShowingForm: true,
  scrollToComment: false,
  unsent: [],
  reported: [],
  respected: [],
};

/**
 * The incoming entry wins over a held one with the same id and moves to the end: a, b merged with
 * a new b and c gives a, new b, c. The selectors sort by timestamp, so the place in this list
 * carries no meaning.
 */
const mergeById = (held: CommentEntry[], incoming: CommentEntry[]) => {
  const ids = new Set(incoming.map(({ id }) => id));
  return [...held.filter(({ id }) => !ids.has(id)), ...incoming];
};

const begun = (state: CommentsState) => ({ ...state, runningLoads: state.runningLoads + 1 });
/**
 * An end without a counted beginning must not leave -1: the next load would raise that to 0 and
 * pass for no load at all.
 */
const ended = (state: CommentsState) => ({ ...state, runningLoads: Math.max(0, state.runningLoads - 1) });

/**
 * Only the marks of one reader go. Totals such as respectCount belong to the story and stay.
 */
const unmarked = (entry: CommentEntry) => ({ ...entry, didRespect: false, didReport: false, userIsAuthor: false });

/** The story stays in view. A text that didn't arrive waits for its writer to come back. */
const forgetReader = (state: CommentsState): CommentsState => {
  const { newReply, formFocused, isShowingForm, scrollToComment, reported, respected } = initial;
  return {
    ...state,
    ...{ newReply, formFocused, isShowingForm, scrollToComment, reported, respected },
    comments: state.comments.filter((entry) => !isOnItsWay(entry)).map(unmarked),
    featuredComments: state.featuredComments?.map(unmarked) ?? null,
  };
};

export const commentsReducer = (state = initial, { type, payload }: KnownAction): CommentsState => {
  switch (type) {
    case Types.STORE_COMMENT_SETTINGS: {
      const held = state.settings.charCount;
      // A missing charCount spreads to nothing and keeps the held limits. A sent min of 0 is kept,
      // while a max of 0 or null falls back: min null and max null over the initial settings give
      // 1 and 500.
      const sent = payload.charCount;
      // Without a limit the form would count down from nothing.
      const charCount = { ...held, ...sent, min: sent?.min ?? held.min, max: sent?.max || held.max };
      return { ...state, settings: { charCount, editCommentWindowLength: payload.editCommentWindowLength * 1000 } };
    }

    case Types.REQUEST_COMMENTS: {
      // Without clearExisting this is false, which spreads to nothing, and the held story stays in
      // view while it loads. storyId is set after the spread because EMPTY_STORY brings one of its
      // own.
      const forgotten = payload.clearExisting && { ...EMPTY_STORY, hasArrived: false, newReply: null };
      return { ...begun(state), ...forgotten, storyId: payload.id };
    }
    case Types.RECEIVE_COMMENTS: {
      // Set again after the payload's spread, where a null would wipe out the featured comments
      // that are held.
      const featuredComments = payload.featuredComments ?? state.featuredComments;
      return { ...ended(state), ...payload, featuredComments, hasArrived: true };
    }
    case Types.LOAD_NEXT_PAGE:
    case Types.LOAD_NEXT_REPLY_PAGE:
      return begun(state);
    case Types.RECEIVE_NEXT_PAGE: {
      // Taken by name, so that a page leaves storyId and featuredComments as they are.
      const { isClosed, publishedCount, featuredIds, pageInfo } = payload;
      const comments = mergeById(state.comments, payload.comments);
      return { ...ended(state), isClosed, publishedCount, featuredIds, pageInfo, comments };
    }
    case Types.RECEIVE_NEXT_REPLY_PAGE:
      return { ...ended(state), comments: mergeById(state.comments, payload) };
    case Types.LOAD_ABANDONED:
      return ended(state);
    case Types.RECEIVE_COMMENT: {
      // All entries on their way go, whatever their ids. mergeById alone would replace them only
      // where the ids are equal.
      const known = state.comments.filter((entry) => !isOnItsWay(entry));
      return { ...state, comments: mergeById(known, payload) };
    }

    case Types.TOGGLE_RESPECT_COMMENT:
      // hasRespected is the mark before the tap, hence the negation. Taking it back passes the
      // same value unchanged and so restores it.
      return respecting(state, payload.id, !payload.hasRespected);
    case Types.RESPECT_TAKEN_BACK:
      return respecting(state, payload.id, payload.hasRespected);
    case Types.REPORT_COMMENT:
      return reporting(state, payload.id, true);
    case Types.REPORT_TAKEN_BACK:
      return reporting(state, payload.id, false);
    case Types.COMMENT_SUBMITTED:
      return { ...state, comments: [...state.comments, payload.comment], formFocused: false, scrollToComment: true };
    case Types.REPLY_TO_COMMENT: {
      const { comment } = payload;
      const sent = { ...state, formFocused: false, newReply: null };
      // A reply whose parent isn't held is not added to the list, but the form is still cleared.
      if (!state.comments.some(({ id }) => id === comment.replyTo)) return sent;
      const counted = changing(state.comments, comment.replyTo, ({ replyCount }) => ({ replyCount: replyCount + 1 }));
      return { ...sent, comments: [...counted, comment], scrollToComment: false };
    }
    case Types.COMMENT_EDITED: {
      const { comment } = payload;
      const held = state.comments.find(({ id }) => id === comment.id);
      // Keeps the oldest body through repeated edits: A edited to B stores A, and a further edit
      // to C still stores A, not B.
      const edited = { ...comment, formerBody: held?.formerBody ?? held?.body };
      return { ...state, comments: mergeById(state.comments, [edited]) };
    }
    case Types.COMMENT_DELETED:
      return { ...state, comments: state.comments.filter(({ id }) => id !== payload) };

    case Types.TEXT_NOT_SENT:
      return { ...state, unsent: [...state.unsent, payload] };
    case Types.TEXT_TAKEN_BACK: {
      // Compared by identity: the payload has to be the very object from unsent, as a copy would
      // remove nothing.
      const unsent = state.unsent.filter((each) => each !== payload);
      return { ...state, unsent, comments: withoutUnsent(state, payload), newReply: payload.target ?? state.newReply };
    }

    case Types.REPLY_STARTED:
      return { ...state, newReply: payload, formFocused: true };
    case Types.REPLY_CANCELLED:
      return { ...state, newReply: null };
    case Types.COMMENT_FORM_AUTOFOCUSED:
    case Types.COMMENT_FORM_FOCUSED:
      return { ...state, formFocused: true };
    case Types.COMMENT_FORM_BLURRED:
      return { ...state, formFocused: false };
    case Types.COMMENT_SHOW_FORM:
      return { ...state, isShowingForm: true };
    case Types.COMMENT_HIDE_FORM:
      return { ...state, isShowingForm: false };
    case Types.SCROLL_TO_COMMENT:
      return { ...state, scrollToComment: payload };

    case READER_CHANGED:
      return forgetReader(state);
    case Types.REFRESH_TOKEN:
    case Types.TOKEN_REFRESH_FAILED:
      return { ...state, commentToken: null };
    case Types.TOKEN_REFRESHED:
      // An empty name becomes null too. While a new token is fetched only the token is cleared,
      // and the name stays.
      return { ...state, commentToken: payload.tokenString, username: payload.token?.user.username || null };
    default:
      return state;
  }
};

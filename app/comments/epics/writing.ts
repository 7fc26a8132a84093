/*
 * Sends what the reader writes, respects or reports to the comment server, and opens the comments
 * when writing starts on another screen. Each write waits for a token and runs independently of
 * the others. After an accepted text, the part of the story that it may have changed is loaded
 * again. After a failure the error is shown, the unsent text or the former state is given back,
 * and the story is reloaded if the write may have arrived without an answer.
 */
import { catchError, EMPTY, filter, finalize, map, merge, mergeMap, type Observable, of, tap, timer } from 'rxjs';
import { HttpError } from '../../../services/client';
import { Analytics, AnalyticsData, AnalyticsEvents } from '../../analytics';
import { getUser, whileSameReader } from '../../auth';
import { ofType, redactError, selectIsConnected, showSnackbar, unhandledError } from '../../core';
import type { Action, Effect } from '../../core/types';
import { type TextKey, translate } from '../../i18n';
import { RouteNames } from '../../navigation';
import { getComment, reportTakenBack, requestComments, respectTakenBack, textNotSent } from '../actions';
import * as Types from '../actionTypes';
import { CoralApi, type Post } from '../coral/CoralApi';
import { openComments } from '../openComments';
import type { CommentsRequest } from '../types';
import { displayError, getPrefixedArticleId, heldStory } from './story';
import { reportIfTimeout, type State, withCoralToken } from './token';

/** The server takes a moment to show what it has accepted. */
const BEFORE_RELOAD = 500;

/** Several writes may wait for the token at the same time. Only the reader who wrote them hears how they end. */
const sending = <Answer>(actions: Observable<Action>, state: State, send: (token: string) => Promise<Answer>) =>
  withCoralToken(actions, state).pipe(mergeMap(send), whileSameReader(state));

/** Loads what a write may have changed, while its story is still the one that is held. */
const reloading = (state: State, { id, type, clearExisting }: CommentsRequest, story = id) =>
  timer(BEFORE_RELOAD).pipe(
    filter(() => heldStory(state.value) === getPrefixedArticleId(story)),
    map(() => (type === 'story' ? requestComments({ id, type, clearExisting }) : getComment(id))),
  );

/** What got no answer may have arrived all the same, unless it never left the phone. */
const reloadingIfUnanswered = (state: State, error: unknown, story: string) =>
  error instanceof HttpError && selectIsConnected(state.value)
    ? reloading(state, { id: story, type: 'story', clearExisting: false })
    : EMPTY;

/**
 * What sets the three kinds of text apart. `postToCoral` holds everything that they have in
 * common.
 */
interface Writing {
  type: typeof Types.COMMENT_SUBMITTED | typeof Types.REPLY_TO_COMMENT | typeof Types.COMMENT_EDITED;
  /**
   * Resolves with what has to be loaded again: the whole story or a single comment.
   */
  write: (post: Post) => Promise<CommentsRequest>;
  event: string;
  errorEvent: string;
  /**
   * Shown once the server has accepted the text, before the reload begins.
   */
  confirmation: TextKey;
}

/**
 * Builds an epic from a description. `mergeMap` keeps a second comment from cancelling the first,
 * which may still be waiting for its token. The inner `catchError` keeps one failed text from
 * ending the epic.
 */
const postToCoral =
  ({ type, write, event, errorEvent, confirmation }: Writing): Effect =>
  (actions, state) =>
    actions.pipe(
      ofType(type),
      mergeMap(({ payload: { comment, storyId, parentRevisionId, analyticsParams, draft } }) => {
        // The parameters are copied for each event, and missing ones become an empty object.
        const log = (name: string) => Analytics.logEvent(new AnalyticsData(name, { ...analyticsParams }));
        // Read at the moment of sending, so that a text that comes back is marked with the reader
        // who wrote it.
        const writer = getUser(state.value)?.uid;
        return sending(actions, state, (token) => write({ token, comment, Id: storyId, parentRevisionId })).pipe(
          tap(() => {
            // Runs when the server has answered, so neither the event nor the confirmation is
            // given for a text that is still waiting.
            log(event);
            showSnackbar({ text: translate(confirmation) });
          }),
          mergeMap((reload) => reloading(state, reload, storyId)),
          catchError((error) => {
            // An action that carries a `draft` gets its text back through `textNotSent`, from
            // where the form puts it into the field again. `comment`, `storyId` and `writer` come
            // after the spread and therefore win over fields of the same name in the draft.
            log(errorEvent);
            displayError(error, true);
            return merge(
              draft ? of(textNotSent({ ...draft, comment, storyId, writer })) : EMPTY,
              reloadingIfUnanswered(state, error, storyId),
              reportIfTimeout(error),
            );
          }),
        );
      }),
      catchError(unhandledError),
    );

const submitComment = postToCoral({
  type: Types.COMMENT_SUBMITTED,
  write: CoralApi.postCommentToCoral,
  event: AnalyticsEvents.COMMENTS_POST,
  errorEvent: AnalyticsEvents.COMMENTS_POST_ERROR,
  confirmation: 'article~Your comment has been submitted and may be moderated',
});

const replyToComment = postToCoral({
  type: Types.REPLY_TO_COMMENT,
  write: CoralApi.postReplyToCoral,
  event: AnalyticsEvents.COMMENTS_REPLY,
  errorEvent: AnalyticsEvents.COMMENTS_REPLY_ERROR,
  confirmation: 'article~Your reply has been submitted and may be moderated',
});

const editComment = postToCoral({
  type: Types.COMMENT_EDITED,
  write: CoralApi.postEditToCoral,
  event: AnalyticsEvents.COMMENTS_EDIT,
  errorEvent: AnalyticsEvents.COMMENTS_EDIT_ERROR,
  confirmation: 'article~Your comment has been edited and may be moderated',
});

/**
 * For writes that the list shows before the server has answered. Success emits `sent`. Failure
 * first emits the action that undoes the change and then `failed` with the redacted error.
 * `takeBack` is a function because what must be restored may have changed between the press and
 * the failure.
 */
const withOutcome =
  (state: State, sent: string, failed: string, takeBack: () => Action) => (answer: Observable<unknown>) => {
    // Taken when the write starts. If the reader has moved to another story by the time it fails,
    // `reloading` finds a different one held and loads nothing.
    const story = heldStory(state.value);
    return answer.pipe(
      map((): Action => ({ type: sent })),
      catchError((error) => {
        displayError(error, true);
        return merge(
          of(takeBack(), { type: failed, payload: redactError(error) }),
          reloadingIfUnanswered(state, error, story),
          reportIfTimeout(error),
        );
      }),
    );
  };

/**
 * `hasRespected` in the action is the state before the press, so success turns it round. Suppose a
 * comment is not respected and is pressed twice quickly. Both presses share one object, which
 * starts as false. If the first succeeds, it becomes true, and a failure of the second restores
 * true. If both fail, false is restored, although the second action said true.
 */
const respondToCommentRespected: Effect = (actions, state) => {
  /** By comment, while a press is on its way: the respect as the server has it. The list already shows the new one. */
  const held = new Map<string, { hasRespected: boolean }>();
  return actions.pipe(
    ofType(Types.TOGGLE_RESPECT_COMMENT),
    mergeMap(({ payload: { id, hasRespected, revisionId } }) => {
      // An entry that is already there wins over the payload, which only repeats what the list
      // showed at this press.
      const comment = held.get(id) ?? { hasRespected };
      held.set(id, comment);
      // The `tap` must stand before `withOutcome`, which replaces the answer with an action.
      // `finalize` also runs when the reader changes, so no entry outlives its request. A write
      // still under way keeps its object even after the entry is gone.
      return sending(actions, state, (token) =>
        CoralApi.toggleRespectComment(id, token, hasRespected, revisionId),
      ).pipe(
        tap(() => Object.assign(comment, { hasRespected: !hasRespected })),
        withOutcome(state, Types.RESPECT_SENT_TO_CORAL, Types.RESPECT_SENT_TO_CORAL_FAILED, () =>
          respectTakenBack({ id, ...comment }),
        ),
        finalize(() => held.delete(id)),
      );
    }),
    catchError(unhandledError),
  );
};

/**
 * Needs no record of earlier presses, unlike respects: taking back a report takes only the
 * comment's id.
 */
const respondToCommentReported: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.REPORT_COMMENT),
    mergeMap(({ payload: { id, revisionId } }) =>
      sending(actions, state, (token) => CoralApi.reportComment(id, token, revisionId)).pipe(
        withOutcome(state, Types.REPORT_SENT_TO_CORAL, Types.REPORT_SENT_TO_CORAL_FAILED, () =>
          reportTakenBack({ id }),
        ),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * The payload is the name of the route where the form got its focus. On the comments screen itself
 * nothing happens, as it is already open.
 */
const redirectToCommentsFromCreateComment: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.COMMENT_FORM_AUTOFOCUSED),
    filter(({ payload }) => payload !== RouteNames.Comments),
    map(() => openComments(state.value)),
    catchError(unhandledError),
  );

/**
 * The form also emits REPLY_STARTED when it resumes a reply, with the comments route, and the
 * filter keeps that from opening the screen again.
 */
const redirectToCommentsFromReplyStarted: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.REPLY_STARTED),
    filter(({ payload }) => payload.route !== RouteNames.Comments),
    map(() => openComments(state.value)),
    catchError(unhandledError),
  );

export const WritingEpics = {
  submitComment,
  replyToComment,
  editComment,
  respondToCommentRespected,
  respondToCommentReported,
  redirectToCommentsFromCreateComment,
  redirectToCommentsFromReplyStarted,
};

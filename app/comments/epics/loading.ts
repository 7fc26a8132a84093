/*
 * Fetches comment settings, stories, further pages and single comments, and turns the answers into
 * actions for the slice. Opening an article or regaining the connection only emits a request
 * action, which comes back through the action stream and is then fetched. Reads of stories and
 * comments share one path: wait for a token, read, then check that the same story is still held. A
 * read that is dropped or fails still gives its fallback actions, so that a waiting list is
 * released.
 */
import {
  catchError,
  concat,
  connect,
  defaultIfEmpty,
  defer,
  exhaustMap,
  filter,
  map,
  mergeMap,
  type Observable,
  type OperatorFunction,
  of,
  startWith,
  switchMap,
  take,
  takeUntil,
  timer,
} from 'rxjs';
import { ArticleActionTypes } from '../../article';
import { READER_CHANGED } from '../../auth/reader';
import { connectionReturns, ofType, READY_FOR_DISPLAY, redactError, unhandledError } from '../../core';
import type { Action, Effect } from '../../core/types';
import { createArticleId } from '../../framework';
import * as Actions from '../actions';
import * as Types from '../actionTypes';
import { CoralApi } from '../coral/CoralApi';
import { getStoryId, getStoryInfo, hasStoryFailed } from '../selectors';
import { displayError, getPrefixedArticleId, heldStory } from './story';
import { reportIfTimeout, type State, withCoralToken } from './token';

/**
 * In milliseconds.
 */
const BETWEEN_PAGES = 1000;

/** Lets the first press of each second through, and leaves a gap in place of the others. */
const throttled = <Press>(): OperatorFunction<Press, Press | undefined> =>
  connect((presses) =>
    presses.pipe(
      exhaustMap((first) =>
        presses.pipe(
          map(() => undefined),
          takeUntil(timer(BETWEEN_PAGES)),
          startWith(first),
        ),
      ),
    ),
  );

/**
 * Answers each request with what `read` gives. It answers with `otherwise` when the request is `undefined` or fails,
 * when another story is opened meanwhile, or when the next request comes while this one still waits for its token.
 */
const loading = <Wish>(
  actions: Observable<Action>,
  state: State,
  read: (wish: Wish, token: string) => Promise<Action>,
  otherwise: Action[] = [Actions.loadAbandoned()],
): OperatorFunction<Wish | undefined, Action> => {
  // Shared by the requests of one epic, so that a later success removes the error that an earlier
  // failure left on the screen.
  let putErrorAway = () => {};
  // `connect` lets the inner pipes watch the same requests without subscribing to the source
  // again. A newer request ends only the wait for the token, because that `takeUntil` stands
  // before the read. A read that has begun runs on beside the newer one. Gaps left by `throttled`
  // are filtered out and end nothing.
  return connect((wishes) =>
    wishes.pipe(
      mergeMap((wish) => {
        if (!wish) return otherwise;
        // Remembered at the start, to notice when the slice moves on to another story while the
        // answer is under way.
        const story = heldStory(state.value);
        return actions.pipe(
          ofType(READER_CHANGED),
          startWith(null),
          // Begins again when the reader leaves: the answer would say what they have written and respected.
          switchMap(() =>
            withCoralToken(actions, state).pipe(
              takeUntil(wishes.pipe(filter(Boolean))),
              mergeMap((token) => read(wish, token)),
              defaultIfEmpty(undefined),
            ),
          ),
          take(1),
          takeUntil(state.pipe(filter((later) => heldStory(later) !== story))),
          defaultIfEmpty(undefined),
          mergeMap((answer) => {
            // Both `defaultIfEmpty` calls lead here: the wait for the token was cut short, or
            // another story was opened.
            if (!answer) return otherwise;
            putErrorAway();
            return [answer];
          }),
          catchError((error) => {
            // Caught inside the `mergeMap`, so a failure ends this request and the epic keeps
            // listening.
            putErrorAway = displayError(error);
            return concat(otherwise, reportIfTimeout(error));
          }),
        );
      }),
    ),
  );
};

/**
 * Tries twice at the start. A failure on READY_FOR_DISPLAY emits LOAD_COMMENT_SETTINGS, which this
 * same epic picks up, and only a failure of that second attempt is stored as failed. `switchMap`
 * drops an attempt that is still running when a new one begins.
 */
const loadCommentSettingsEpic: Effect = (actions) =>
  actions.pipe(
    ofType(READY_FOR_DISPLAY, Types.LOAD_COMMENT_SETTINGS),
    switchMap(({ type }) =>
      defer(CoralApi.loadSettings).pipe(
        map(Actions.storeCommentSettings),
        catchError((error) =>
          of(
            type === READY_FOR_DISPLAY
              ? Actions.loadCommentSettings()
              : Actions.loadCommentSettingsFailed(redactError(error)),
          ),
        ),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * The same action also tells when an article stops being active, and then nothing is requested.
 */
const respondToArticleLoadEpic: Effect = (actions) =>
  actions.pipe(
    ofType(ArticleActionTypes.ACTIVATE_ARTICLE),
    filter(({ payload }) => payload.active),
    map(({ payload }) =>
      Actions.requestComments({
        id: String(createArticleId(payload.article) ?? ''),
        clearExisting: true,
        type: 'story',
      }),
    ),
    catchError(unhandledError),
  );

/**
 * A story that loaded well is left as it is when the connection returns.
 */
const reloadWhenConnectedEpic: Effect = (_, state) =>
  connectionReturns(state).pipe(
    filter(() => hasStoryFailed(state.value)),
    map(() => Actions.requestComments({ id: getStoryId(state.value) ?? '', clearExisting: true, type: 'story' })),
    catchError(unhandledError),
  );

/**
 * Both ids are compared with their prefix, since the payload may come with or without it. The null
 * cursor asks for the first page.
 */
const requestCommentsEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.REQUEST_COMMENTS),
    // When two stories are requested at once, the slice already holds the second when the first request arrives here.
    map(({ payload }) => (getPrefixedArticleId(payload.id) === heldStory(state.value) ? payload : undefined)),
    loading(actions, state, ({ id }, token) =>
      CoralApi.getStory(getPrefixedArticleId(id), null, token).then(Actions.receiveComments),
    ),
    catchError(unhandledError),
  );

/**
 * After a press at 0 ms, one at 300 ms becomes a gap and is answered with `loadAbandoned`, while
 * one at 1200 ms loads again.
 */
const respondToLoadNextPage: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.LOAD_NEXT_PAGE),
    throttled(),
    loading(actions, state, (_, token) => {
      // Read once the token is there and not at the press, so it is the cursor of the list as it
      // stands when the request goes out.
      const after = getStoryInfo(state.value).pageInfo?.endCursor ?? null;
      return CoralApi.getNextPage(heldStory(state.value), after, token).then(Actions.receiveNextPage);
    }),
    catchError(unhandledError),
  );

/**
 * The gap of a second applies across comments: asking for the replies of a second comment right
 * after the first is abandoned too.
 */
const respondToLoadNextReplyPage: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.LOAD_NEXT_REPLY_PAGE),
    throttled(),
    loading(actions, state, ({ payload }, token) =>
      CoralApi.getCommentWithReplies(payload.commentId, payload.beforeTime, token).then(Actions.receiveNextReplyPage),
    ),
    catchError(unhandledError),
  );

/**
 * The empty fallback means that a dropped or failed reload of one comment changes nothing in the
 * slice. The error is still displayed.
 */
const respondToGetComment: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.GET_COMMENT),
    loading(
      actions,
      state,
      ({ payload }, token) =>
        CoralApi.getCommentWithReplies(payload.commentId, undefined, token).then(Actions.receiveComment),
      [],
    ),
    catchError(unhandledError),
  );

export const LoadingEpics = {
  loadCommentSettingsEpic,
  respondToArticleLoadEpic,
  reloadWhenConnectedEpic,
  requestCommentsEpic,
  respondToLoadNextPage,
  respondToLoadNextReplyPage,
  respondToGetComment,
};

import type { StateObservable } from 'redux-observable';
import {
  catchError,
  defer,
  EMPTY,
  exhaustMap,
  filter,
  from,
  map,
  mergeMap,
  type Observable,
  of,
  switchMap,
  take,
  takeUntil,
} from 'rxjs';
import { v4 as uuid } from 'uuid';
import { AnalyticsPipelineActions, AnalyticsScreens, siteNamePlaceholder } from '../../analytics';
import { withAuthTokenRefresh } from '../../auth';
import { ofType, selectIsConnected, UPDATE_APP_STATE, unhandledError } from '../../core';
import { getCurrentSite } from '../../core/config';
import { redactError } from '../../core/redact';
import type { Action, Effect, RootState } from '../../core/types';
import type { ArticleSummary } from '../../framework';
import { childPages } from '../site/pages';
import { type StreamDescriptor, StreamType } from '../types';
import { ArticleStreamActions as actions, ArticleStreamConstants as types } from './actions';
import { getArticles } from './fetching';
import { getActiveStream } from './selectors';

type Articles = readonly ArticleSummary[];
type Requests = Observable<Action<StreamDescriptor>>;

const asksForFirstPage = ({ type }: Action) =>
  type === types.STREAM_LOAD_REQUESTED || type === types.STREAM_REFRESH_REQUESTED;

/** A newer first page of the same stream makes whatever is still on its way worthless. */
const supersededBy = (all: Requests, name: string) =>
  all.pipe(filter((action) => asksForFirstPage(action) && action.payload?.name === name));

/**
 * Lets a request through when the reader's token is fresh and the device is online. Before the first connectivity
 * check has answered, everything looks offline: a request of the start waits for that answer.
 */
const whenReady =
  (all: Requests, state: StateObservable<RootState>) =>
  (source: Observable<Action>): Observable<Action> =>
    source.pipe(
      switchMap((action) =>
        state.pipe(
          filter(({ network }) => network.isConnected !== undefined),
          take(1),
          map(() => action),
        ),
      ),
      withAuthTokenRefresh(all, state, true),
      filter(() => selectIsConnected(state.value)),
    );

const fetchPage = (stream: StreamDescriptor): Observable<Articles> =>
  defer(() => from(getArticles(stream))).pipe(
    catchError((error) => {
      console.warn(`The articles of ${stream.name} could not be fetched`, redactError(error));
      return of([]);
    }),
  );

const sideloadOf = ({ sideload }: Action): StreamDescriptor | undefined =>
  sideload && sideload.type !== StreamType.NONE ? sideload : undefined;

const fetchSideload = (stream: StreamDescriptor, received: (name: string, articles: Articles) => Action) =>
  defer(() => from(getArticles(stream))).pipe(
    map((articles) => received(stream.name, articles)),
    catchError((error) =>
      of(actions.sideLoadStreamError({ message: 'Failed to receive sideload article stream', error })),
    ),
  );

const setInitialActiveStream: Effect = (action$, state$) =>
  action$.pipe(
    ofType(types.STREAM_LOAD_REQUESTED),
    filter(() => getActiveStream(state$.value) === null),
    exhaustMap(() =>
      state$.pipe(
        filter(({ network }) => network.isConnected !== undefined),
        take(1),
      ),
    ),
    mergeMap(() => {
      const site = getCurrentSite(state$.value);
      if (!site || !selectIsConnected(state$.value) || getActiveStream(state$.value) !== null) return EMPTY;
      const page = childPages(site)[0] ?? site;
      const { url, type, seoTitle } = page;
      return of(actions.activateStream({ source: url, stream: url, type, siteId: site.id, seoTitle }));
    }),
    catchError(unhandledError),
  );

const streamInitialLoad: Effect = (action$, state$) =>
  action$.pipe(
    ofType(types.STREAM_LOAD_REQUESTED),
    // Each request waits for its token alone: the home pager asks for two streams at nearly the same time.
    mergeMap((action) =>
      of(action).pipe(
        whenReady(action$, state$),
        mergeMap(() => fetchPage(action.payload)),
        map((articles) => actions.streamLoadReceived(action.payload.name, articles)),
        takeUntil(supersededBy(action$, action.payload.name)),
      ),
    ),
    catchError(unhandledError),
  );

const refreshStreamOnAppForegroundEpic: Effect = (action$, state$) =>
  action$.pipe(
    ofType(UPDATE_APP_STATE),
    filter(({ payload }) => payload.current === 'active' && payload.previous === 'background'),
    // Offline the refresh would fail and take away what can still be read.
    filter(() => state$.value.network.isConnected !== false),
    map(() => actions.streamRefreshRequested({ name: getActiveStream(state$.value) ?? '', type: StreamType.CATEGORY })),
    catchError(unhandledError),
  );

const streamRefreshEpic: Effect = (action$, state$) =>
  action$.pipe(
    ofType(types.STREAM_REFRESH_REQUESTED),
    mergeMap((action) =>
      of(action).pipe(
        withAuthTokenRefresh(action$, state$, true),
        mergeMap(() => fetchPage(action.payload)),
        map((articles) => actions.streamRefreshReceived(action.payload.name, articles)),
        takeUntil(supersededBy(action$, action.payload.name)),
      ),
    ),
    catchError(unhandledError),
  );

const streamNewPageEpic: Effect = (action$, state$) =>
  action$.pipe(
    ofType(types.STREAM_NEW_PAGE_REQUESTED),
    withAuthTokenRefresh(action$, state$, true),
    filter(() => selectIsConnected(state$.value)),
    switchMap(({ payload }) =>
      fetchPage(payload).pipe(
        map((articles) =>
          articles.length === 0
            ? actions.streamEndReceived(payload.name)
            : actions.streamNewPageReceived(payload.name, articles),
        ),
        takeUntil(supersededBy(action$, payload.name)),
      ),
    ),
    catchError(unhandledError),
  );

const streamActivatedEpic: Effect = (action$) =>
  action$.pipe(
    ofType(types.ACTIVATE_STREAM),
    mergeMap(({ payload }) =>
      of(
        AnalyticsPipelineActions.screenView({
          name: 'article-stream',
          analyticsName: AnalyticsScreens.CATEGORY,
          analyticsParams: {
            source: payload.source,
            breadcrumb: payload.stream,
            screenName: payload.seoTitle || `${payload.stream} | ${siteNamePlaceholder}`,
          },
          pageViewUUID: uuid(),
        }),
        actions.streamActivated(payload),
      ),
    ),
    catchError(unhandledError),
  );

const streamInitialSideLoadEpic: Effect = (action$, state$) =>
  action$.pipe(
    ofType(types.STREAM_LOAD_REQUESTED),
    whenReady(action$, state$),
    switchMap((action) => {
      const stream = sideloadOf(action);
      return stream ? fetchSideload(stream, actions.streamLoadReceived) : EMPTY;
    }),
    catchError(unhandledError),
  );

const streamRefreshSideLoadEpic: Effect = (action$, state$) =>
  action$.pipe(
    ofType(types.STREAM_REFRESH_REQUESTED),
    withAuthTokenRefresh(action$, state$, true),
    switchMap((action) => {
      const stream = sideloadOf(action);
      return stream ? fetchSideload(stream, actions.streamRefreshReceived) : EMPTY;
    }),
    catchError(unhandledError),
  );

export const ArticleStreamEpics = {
  setInitialActiveStream,
  streamInitialLoad,
  refreshStreamOnAppForegroundEpic,
  streamRefreshEpic,
  streamNewPageEpic,
  streamActivatedEpic,
  streamInitialSideLoadEpic,
  streamRefreshSideLoadEpic,
};

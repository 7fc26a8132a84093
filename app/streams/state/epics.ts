import {
  catchError,
  EMPTY,
  exhaustMap,
  filter,
  map,
  mergeMap,
  of,
  switchMap,
  take,
  takeUntil,
  withLatestFrom,
} from 'rxjs';
import { v4 as uuid } from 'uuid';
import { AnalyticsPipelineActions, AnalyticsScreens, siteNamePlaceholder } from '../../analytics';
import { withAuthTokenRefresh } from '../../auth';
import { isReturn, ofType, selectIsConnected, UPDATE_APP_STATE, unhandledError } from '../../core';
import { getCurrentSite } from '../../core/config';
import type { Effect } from '../../core/types';
import { isPageOverTabs } from '../../navigation';
import { activationOf, childPages, getHomePages } from '../site/pages';
import { StreamType } from '../types';
import { ArticleStreamActions as actions, ArticleStreamConstants as types } from './actions';
import { fetchPage, fetchSideload, nextPageSupersededBy, sideloadOf, supersededBy, whenReady } from './requests';
import { getActiveStream, getStream } from './selectors';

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
      const opened = activationOf(childPages(site)[0] ?? site, site.id);
      // While a link's page covers the stream, nobody looks at it: its view is counted when the reader comes back.
      return of(isPageOverTabs() ? actions.streamActivated(opened) : actions.activateStream(opened));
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
        map((articles) => actions.streamLoadReceived(action.payload.name, articles ?? [], !articles)),
        takeUntil(supersededBy(action$, action.payload.name)),
      ),
    ),
    catchError(unhandledError),
  );

/** Milliseconds. A shorter absence is a look at another app, or at the system's share sheet. */
const ABSENCE = 60_000;

const refreshStreamOnAppForegroundEpic: Effect = (action$, state$) => {
  const changes = action$.pipe(ofType(UPDATE_APP_STATE));
  const leftAt = changes.pipe(
    filter(({ payload }) => payload.current === 'background'),
    map(() => Date.now()),
  );
  return changes.pipe(
    filter(isReturn),
    withLatestFrom(leftAt),
    mergeMap(([, since]) => {
      const state = state$.value;
      const wasAbsent = Date.now() - since >= ABSENCE;
      const name = getActiveStream(state) ?? '';
      const { isOutdated, refreshing } = getStream(state, name);
      const isDue = wasAbsent || (isOutdated && !refreshing);
      // The traffic's news are no section: only their list knows how to ask for them.
      const isSection = !name || getHomePages(state).some(({ url }) => url === name);
      // Offline the refresh would fail and take away what can still be read.
      const canRefresh = isDue && isSection && state.network.isConnected !== false;
      // After a short absence this is a second try, and the reader stays where they are in the old stories.
      const manner = wasAbsent ? { isAutomatic: true } : { keepsArticles: true };
      return [
        ...(wasAbsent ? [actions.streamsOutdated()] : []),
        ...(canRefresh ? [actions.streamRefreshRequested({ name, type: StreamType.CATEGORY, ...manner })] : []),
      ];
    }),
    catchError(unhandledError),
  );
};

const streamRefreshEpic: Effect = (action$, state$) =>
  action$.pipe(
    ofType(types.STREAM_REFRESH_REQUESTED),
    mergeMap((action) =>
      of(action).pipe(
        withAuthTokenRefresh(action$, state$, true),
        mergeMap(() => fetchPage(action.payload)),
        map((articles) => {
          const { name, keepsArticles, isAutomatic } = action.payload;
          if (!articles && (keepsArticles || isAutomatic)) return actions.streamLoadTimeOut({ stream: name });
          return actions.streamRefreshReceived(name, articles ?? [], !articles);
        }),
        takeUntil((action.payload.keepsArticles ? nextPageSupersededBy : supersededBy)(action$, action.payload.name)),
      ),
    ),
    catchError(unhandledError),
  );

const streamNewPageEpic: Effect = (action$, state$) =>
  action$.pipe(
    ofType(types.STREAM_NEW_PAGE_REQUESTED),
    // Two lists may stand at their end when the connection returns.
    mergeMap((action) =>
      of(action).pipe(
        withAuthTokenRefresh(action$, state$, true),
        mergeMap(() => {
          const { name } = action.payload;
          // The connection went during the wait for a token. The list asks again when it is back.
          if (!selectIsConnected(state$.value)) return of(actions.streamLoadTimeOut({ stream: name }));
          return fetchPage(action.payload).pipe(
            map((articles) =>
              articles?.length ? actions.streamNewPageReceived(name, articles) : actions.streamEndReceived(name),
            ),
          );
        }),
        takeUntil(nextPageSupersededBy(action$, action.payload.name)),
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
      return stream ? fetchSideload(action$, stream, actions.streamLoadReceived) : EMPTY;
    }),
    catchError(unhandledError),
  );

const streamRefreshSideLoadEpic: Effect = (action$, state$) =>
  action$.pipe(
    ofType(types.STREAM_REFRESH_REQUESTED),
    withAuthTokenRefresh(action$, state$, true),
    switchMap((action) => {
      const stream = sideloadOf(action);
      return stream ? fetchSideload(action$, stream, actions.streamRefreshReceived) : EMPTY;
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

import type { StateObservable } from 'redux-observable';
import { catchError, defer, filter, from, map, type Observable, of, switchMap, take, takeUntil } from 'rxjs';
import { withAuthTokenRefresh } from '../../auth';
import { isOfType, redactError, selectIsConnected } from '../../core';
import type { Action, RootState } from '../../core/types';
import type { ArticleSummary } from '../../framework';
import { type StreamDescriptor, StreamType } from '../types';
import { ArticleStreamActions as actions, ArticleStreamConstants as types } from './actions';
import { getArticles } from './fetching';

type Articles = readonly ArticleSummary[];
type Requests = Observable<Action>;

const asksForFirstPage = isOfType(types.STREAM_LOAD_REQUESTED, types.STREAM_REFRESH_REQUESTED);

const asksForNextPage = isOfType(types.STREAM_NEW_PAGE_REQUESTED);

/** A newer first page of the same stream makes whatever is still on its way worthless. */
export const supersededBy = (all: Requests, name: string) =>
  all.pipe(filter((action) => asksForFirstPage(action) && action.payload.name === name));

/** For a further page so does a newer request for one. */
export const nextPageSupersededBy = (all: Requests, name: string) =>
  all.pipe(filter((action) => (asksForFirstPage(action) || asksForNextPage(action)) && action.payload.name === name));

/**
 * Lets a request through when the reader's token is fresh and the device is online. Before the first connectivity
 * check has answered, everything looks offline: a request of the start waits for that answer.
 */
export const whenReady =
  <Request>(all: Requests, state: StateObservable<RootState>) =>
  (source: Observable<Request>): Observable<Request> =>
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

/** A page that can't be had is none at all. */
export const fetchPage = (stream: StreamDescriptor): Observable<Articles | undefined> =>
  defer(() => from(getArticles(stream))).pipe(
    catchError((error) => {
      console.warn(`The articles of ${stream.name} could not be fetched`, redactError(error));
      return of(undefined);
    }),
  );

export const sideloadOf = ({ sideload }: { sideload?: StreamDescriptor }): StreamDescriptor | undefined =>
  sideload && sideload.type !== StreamType.NONE ? sideload : undefined;

/** Every load and refresh asks for the spotlight anew, so the answer to the latest of them counts. */
export const fetchSideload = (
  all: Requests,
  stream: StreamDescriptor,
  received: (name: string, articles: Articles) => Action,
) =>
  defer(() => from(getArticles(stream))).pipe(
    map((articles) => received(stream.name, articles)),
    takeUntil(all.pipe(filter(asksForFirstPage))),
    catchError((error) =>
      of(actions.sideLoadStreamError({ message: 'Failed to receive sideload article stream', error })),
    ),
  );

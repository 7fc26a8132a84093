/*
 * Names the actions of the article streams and builds them. A load, refresh or further page is
 * asked for by one action and answered by another that carries the stream's name, which is how the
 * epics and the reducer match them. A load and a refresh also take along the spotlight stream,
 * read from the configuration at the moment the action is made.
 */
import { configGet } from '../../core/config';
import type { MadeBy } from '../../core/types';
import type { ArticleSummary } from '../../framework';
import type { ArticlesVisibleReport, RefreshRequest, StreamActivation, StreamDescriptor } from '../types';

export const ArticleStreamConstants = {
  STATE_KEY: 'articleStreams',
  STREAM_LOAD_REQUESTED: 'article-stream/LOAD_REQUESTED',
  STREAM_LOAD_RECEIVED: 'article-stream/LOAD_RECEIVED',
  STREAM_REFRESH_REQUESTED: 'article-stream/REFRESH_REQUESTED',
  STREAM_REFRESH_RECEIVED: 'article-stream/REFRESH_RECEIVED',
  STREAMS_OUTDATED: 'article-stream/STREAMS_OUTDATED',
  STREAM_NEW_PAGE_REQUESTED: 'article-stream/NEW_PAGE_REQUESTED',
  STREAM_NEW_PAGE_RECEIVED: 'article-stream/NEW_PAGE_RECEIVED',
  STREAM_END_RECEIVED: 'article-stream/END_RECEIVED',
  ACTIVATE_STREAM: 'article-stream/ACTIVATE_STREAM',
  STREAM_ACTIVATED: 'article-stream/STREAM_ACTIVATED',
  STREAM_LOADING_TIME_OUT: 'article-stream/STREAM_LOADING_TIME_OUT',
  ARTICLES_VISIBLE_IN_STREAM: 'article-stream/ARTICLES_VISIBLE_IN_STREAM',
  SIDELOAD_STREAM_FAILED: 'article-stream/SIDELOAD_STREAM_FAILED',
} as const;

const types = ArticleStreamConstants;
type Articles = readonly ArticleSummary[];

/** The spotlight stream, fetched beside every first page. */
const sideload = () => configGet().inFocusStream as StreamDescriptor | undefined;

export const ArticleStreamActions = {
  // The spotlight stands beside the payload, so the reducer sees just the stream that was asked
  // for.
  streamLoadRequested: (payload: StreamDescriptor) => ({
    type: types.STREAM_LOAD_REQUESTED,
    payload,
    sideload: sideload(),
  }),
  // A failed load comes as an empty list with `hasFailed` true, so the reducer can tell it from a
  // stream without articles.
  streamLoadReceived: (stream: string, articles: Articles, hasFailed = false) => ({
    type: types.STREAM_LOAD_RECEIVED,
    payload: { stream, articles, hasFailed },
  }),
  streamRefreshRequested: (payload: RefreshRequest) => ({
    type: types.STREAM_REFRESH_REQUESTED,
    payload,
    sideload: sideload(),
  }),
  streamRefreshReceived: (stream: string, articles: Articles, hasFailed = false) => ({
    type: types.STREAM_REFRESH_RECEIVED,
    payload: { stream, articles, hasFailed },
  }),
  streamsOutdated: () => ({ type: types.STREAMS_OUTDATED }),
  streamNewPageRequested: (payload: StreamDescriptor) => ({ type: types.STREAM_NEW_PAGE_REQUESTED, payload }),
  // Has no `hasFailed`: a further page that fails or is empty is answered with streamEndReceived.
  streamNewPageReceived: (stream: string, articles: Articles) => ({
    type: types.STREAM_NEW_PAGE_RECEIVED,
    payload: { stream, articles },
  }),
  streamEndReceived: (payload: string) => ({ type: types.STREAM_END_RECEIVED, payload }),
  // Ends the waiting but does not cancel a fetch that is under way.
  streamLoadTimeOut: (payload: { stream: string }) => ({ type: types.STREAM_LOADING_TIME_OUT, payload }),
  // Leads to a screen view and then to streamActivated. Dispatching streamActivated directly makes
  // the stream active without counting a view.
  activateStream: (payload: StreamActivation) => ({ type: types.ACTIVATE_STREAM, payload }),
  streamActivated: (payload: StreamActivation) => ({ type: types.STREAM_ACTIVATED, payload }),
  articlesVisibleInStream: (payload: ArticlesVisibleReport) => ({ type: types.ARTICLES_VISIBLE_IN_STREAM, payload }),
  sideLoadStreamError: (payload: { message: string; error: unknown }) => ({
    type: types.SIDELOAD_STREAM_FAILED,
    payload,
  }),
};

declare module '../../core/types' {
  interface Actions {
    articleStreams: MadeBy<typeof ArticleStreamActions>;
  }
}

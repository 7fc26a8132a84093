/*
 * Keeps one record per stream name, with its articles, page count and waiting flags, and the name
 * of the active stream. Requests set flags, answers replace or extend the articles, and most
 * changes go through merge, which completes a record that is not there yet. The selectors keep the
 * laid-out rows by the identity of the `articles` array, so a change of flags must carry the same
 * array on.
 */
import { crashReporter } from '../../../platform/crashReporter';
import { redactError } from '../../core';
import type { KnownAction } from '../../core/types';
import type { ArticleSummary } from '../../framework';
import type { ArticleStreamsState, StreamState } from '../types';
import { ArticleStreamConstants as types } from './actions';

/**
 * Frozen because many records share it: one push would show up in all of them.
 */
const noArticles: readonly ArticleSummary[] = Object.freeze([]);
const emptyStreams = new Map<string, StreamState>();

/** A stream whose first page is awaited. The same record for the same name, so that selectors see no change. */
export const emptyStream = (stream: string): StreamState => {
  const known = emptyStreams.get(stream);
  if (known) return known;
  const made: StreamState = {
    stream,
    refreshing: false,
    requesting: false,
    loading: true,
    endOfStream: false,
    hasFailed: false,
    isOutdated: false,
    page: 0,
    articles: noArticles,
  };
  emptyStreams.set(stream, made);
  return made;
};

/** The list without repeats: of two articles with one id the first stays. */
export const uniqueArticles = (articles?: readonly ArticleSummary[]): readonly ArticleSummary[] => {
  if (!articles) return noArticles;
  try {
    if (!Array.isArray(articles)) throw new TypeError('The articles are no list');
    const seen = new Set<unknown>();
    const unique: ArticleSummary[] = [];
    for (const article of articles) {
      // Ids are compared without conversion, so 1 and "1" are two articles.
      if (!article || typeof article !== 'object' || seen.has(article.id)) continue;
      seen.add(article.id);
      unique.push(article);
    }
    return unique;
  } catch (error) {
    console.warn('A stream that is no list counts as empty', redactError(error));
    void crashReporter.recordError(error);
    return noArticles;
  }
};

/**
 * The order of the spreads decides. For an unknown stream `loading` is false, not true as in
 * emptyStream; a known record keeps its own value unless `change` sets it.
 */
const merge = (state: ArticleStreamsState, stream: string, change: Partial<StreamState>): ArticleStreamsState => ({
  ...state,
  streams: {
    ...state.streams,
    [stream]: { ...emptyStream(stream), loading: false, ...state.streams[stream], ...change },
  },
});

const initialState: ArticleStreamsState = { activeStream: null, streams: {} };

export const articleStreamsReducer = (state = initialState, { type, payload }: KnownAction): ArticleStreamsState => {
  switch (type) {
    case types.STREAM_LOAD_REQUESTED:
      return { ...state, streams: { ...state.streams, [payload.name]: emptyStream(payload.name) } };
    case types.STREAM_LOAD_RECEIVED:
    case types.STREAM_REFRESH_RECEIVED:
      return merge(state, payload.stream, {
        refreshing: false,
        requesting: false,
        loading: false,
        endOfStream: false,
        hasFailed: payload.hasFailed,
        isOutdated: false,
        page: 1,
        articles: uniqueArticles(payload.articles),
      });
    case types.STREAM_REFRESH_REQUESTED:
      // A silent second try: flags and articles stay as they are until an answer comes.
      if (payload.keepsArticles) return state;
      // An automatic refresh leaves the stream outdated until its answer arrives. If it fails, the
      // time-out keeps that mark, and the next return to the app tries again.
      return merge(state, payload.name, {
        refreshing: true,
        requesting: true,
        endOfStream: false,
        hasFailed: false,
        isOutdated: Boolean(payload.isAutomatic),
      });
    case types.STREAMS_OUTDATED:
      return Object.keys(state.streams).reduce((all, name) => merge(all, name, { isOutdated: true }), state);
    case types.STREAM_NEW_PAGE_REQUESTED:
      return merge(state, payload.name, { requesting: true, endOfStream: false });
    case types.STREAM_NEW_PAGE_RECEIVED:
      // The page is counted from the record, not taken from the request. With [1, 2] on page 1, an
      // answer of [2, 3] makes [1, 2, 3] on page 2.
      return merge(state, payload.stream, {
        page: (state.streams[payload.stream]?.page ?? 0) + 1,
        refreshing: false,
        requesting: false,
        loading: false,
        articles: uniqueArticles([
          ...(state.streams[payload.stream]?.articles ?? []),
          ...uniqueArticles(payload.articles),
        ]),
      });
    case types.STREAM_END_RECEIVED:
      return merge(state, payload, { requesting: false, loading: false, endOfStream: true });
    case types.STREAM_LOADING_TIME_OUT:
      return merge(state, payload.stream, { requesting: false, loading: false, refreshing: false });
    case types.STREAM_ACTIVATED:
      return { ...state, activeStream: payload.stream };
    default:
      return state;
  }
};

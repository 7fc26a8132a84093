import { createSelector } from '@reduxjs/toolkit';
import { selectIsConnected } from '../../core';
import { configGet } from '../../core/config';
import type { RootState } from '../../core/types';
import { apply } from '../template/apply';
import { templateSelector } from '../template/StreamTemplate';
import type { StreamDescriptor, StreamItem, StreamState } from '../types';
import { emptyStream } from './slice';

interface StreamProps {
  stream: StreamDescriptor;
}

const getStreams = (state: RootState) => state.articleStreams;
const getActiveStream = (state: RootState): string | null => state.articleStreams.activeStream;
/** Names come from links too, so "constructor" must not find anything. */
export const isKnownStream = (state: RootState, name: string) => Object.hasOwn(state.articleStreams.streams, name);
const getStream = (state: RootState, name: string): StreamState =>
  isKnownStream(state, name) ? (state.articleStreams.streams[name] as StreamState) : emptyStream(name);
const getStreamFromProps = (state: RootState, { stream }: StreamProps) => getStream(state, stream.name);

interface Laid {
  stream: string;
  config: unknown;
  rows: StreamItem[];
}
const laidOut = new WeakMap<object, Laid>();
const noRows: StreamItem[] = [];

/** The rows of a stream, the same ones as long as its articles and the configuration are the same. */
const rowsOf = ({ stream, articles }: StreamState): StreamItem[] => {
  if (articles.length === 0) return noRows;
  const config = configGet();
  const known = laidOut.get(articles);
  if (known && known.config === config && known.stream === stream) return known.rows;
  const rows = apply(templateSelector(stream, articles.length), articles);
  laidOut.set(articles, { stream, config, rows });
  return rows;
};

/** What a list shows. A new configuration alone changes nothing: it counts from the streams' next change. */
const getArticleStreamProps = createSelector(
  [selectIsConnected, getStreamFromProps, getStreams],
  (isConnected, stream, streamsData) => ({
    streamsData,
    isConnected,
    streamData: rowsOf(stream),
    refreshing: stream.refreshing,
    loading: stream.loading,
    requesting: stream.requesting,
    endOfStream: stream.endOfStream,
    hasFailed: stream.hasFailed,
  }),
);

export const ArticleStreamSelectors = { getActiveStream, getStream, getStreams, getArticleStreamProps };
export { getActiveStream, getArticleStreamProps, getStream, getStreams };

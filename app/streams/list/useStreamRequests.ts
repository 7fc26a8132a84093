import { useCallback, useEffect, useRef } from 'react';
import { Analytics, AnalyticsData, AnalyticsEvents, AnalyticsParams, setCorrelator } from '../../analytics';
import { afterInteractions, getState, isConnected, useDispatch, useSelector } from '../../core';
import { ArticleStreamActions } from '../state/actions';
import { getStream, isKnownStream } from '../state/selectors';
import { type AnalyticsOverride, type StreamDescriptor, StreamType } from '../types';

const log = (event: string, params: Record<string, unknown>, override?: AnalyticsOverride) =>
  Analytics.logEvent(AnalyticsData.withOverrides(event, params, override));

/** What a list asks for: its first page when the store has none, the next ones, and a fresh start. */
export const useStreamRequests = (stream: StreamDescriptor, active: boolean, submitted: unknown) => {
  const dispatch = useDispatch();
  const isKnown = useSelector((state) => isKnownStream(state, stream.name));
  const isActive = useRef(active);
  isActive.current = active;

  // A closed list asks for nothing more.
  const pending = useRef(new Set<() => void>());
  const later = useCallback((task: () => void) => {
    const cancel = afterInteractions(() => {
      pending.current.delete(cancel);
      task();
    });
    pending.current.add(cancel);
    return cancel;
  }, []);
  useEffect(() => {
    const waiting = pending.current;
    return () => {
      for (const cancel of waiting) cancel();
      waiting.clear();
    };
  }, []);

  const reload = useCallback(() => {
    later(() => {
      dispatch(ArticleStreamActions.streamRefreshRequested(stream));
      if (!isActive.current) return;
      dispatch(setCorrelator());
      log(
        AnalyticsEvents.CATEGORY_REFRESH,
        { [AnalyticsParams.BREADCRUMB]: stream.name },
        stream.refreshAnalyticsProps,
      );
    });
  }, [dispatch, later, stream]);

  const loadNextPage = useCallback(() => {
    later(() => {
      const { requesting, loading, endOfStream, page } = getStream(getState(), stream.name);
      if (requesting || loading || endOfStream || !isConnected()) return;
      dispatch(ArticleStreamActions.streamNewPageRequested({ ...stream, page: page + 1 }));
      log(
        AnalyticsEvents.CATEGORY_PAGE,
        { [AnalyticsParams.BREADCRUMB]: stream.name, [AnalyticsParams.PAGE]: page + 1 },
        stream.pagingAnalyticsProps,
      );
    });
  }, [dispatch, later, stream]);

  const isSearch = stream.type === StreamType.SEARCH;
  useEffect(() => {
    if (isKnown || isSearch) return;
    return later(() => dispatch(ArticleStreamActions.streamLoadRequested(stream)));
  }, [dispatch, isKnown, isSearch, later, stream]);

  // What was asked for offline has failed: a list that stands empty asks again when the connection is back.
  const isOffline = useSelector(({ network }) => network.isConnected === false);
  const wasOffline = useRef(isOffline);
  useEffect(() => {
    const isBack = wasOffline.current && !isOffline;
    wasOffline.current = isOffline;
    if (!isBack || getStream(getState(), stream.name).articles.length > 0) return;
    return later(() => dispatch(ArticleStreamActions.streamLoadRequested(stream)));
  }, [dispatch, isOffline, later, stream]);

  // Each new search is a new descriptor; the same one can be submitted again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `submitted` asks again by changing.
  useEffect(() => {
    if (isSearch) reload();
  }, [isSearch, reload, submitted]);

  return { reload, loadNextPage };
};

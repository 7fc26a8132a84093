import { useCallback, useEffect, useRef } from 'react';
import { Analytics, AnalyticsData, AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { getState, isConnected, selectIsConnected, useDispatch, useSelector } from '../../core';
import type { ArticleSummary } from '../../framework';
import { ArticleStreamActions } from '../state/actions';
import { getStream } from '../state/selectors';
import type { StreamDescriptor } from '../types';

/** So many pages in a row may bring nothing new before the reader has to scroll again. */
const REPEATED_PAGES = 5;

/** Asks for the page after the last one, to be called when the reader reaches the end. */
export const useNextPage = (stream: StreamDescriptor, later: (task: () => void) => void) => {
  const dispatch = useDispatch();
  const reached = useRef<{ last?: ArticleSummary; page: number }>(undefined);

  const loadNextPage = useCallback(() => {
    later(() => {
      const { articles, requesting, loading, endOfStream, page } = getStream(getState(), stream.name);
      const last = articles.at(-1);
      if (reached.current?.last !== last) reached.current = { last, page };
      if (requesting || loading || endOfStream || !isConnected()) return;
      dispatch(ArticleStreamActions.streamNewPageRequested({ ...stream, page: page + 1 }));
      const params = { [AnalyticsParams.BREADCRUMB]: stream.name, [AnalyticsParams.PAGE]: page + 1 };
      Analytics.logEvent(
        AnalyticsData.withOverrides(AnalyticsEvents.CATEGORY_PAGE, params, stream.pagingAnalyticsProps),
      );
    });
  }, [dispatch, later, stream]);

  // The list tells of an end once. The reader still stands there when the connection is back, and when a page held
  // nothing but articles that had moved on from the one before.
  const page = useSelector((state) => getStream(state, stream.name).page);
  const isOnline = useSelector(selectIsConnected);
  useEffect(() => {
    const { articles } = getStream(getState(), stream.name);
    if (!isOnline || !reached.current || reached.current.last !== articles.at(-1)) return;
    if (page - reached.current.page <= REPEATED_PAGES) loadNextPage();
  }, [isOnline, loadNextPage, page, stream]);

  return loadNextPage;
};

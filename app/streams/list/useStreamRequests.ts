import { useCallback, useEffect, useRef } from 'react';
import { Analytics, AnalyticsData, AnalyticsEvents, AnalyticsParams, setCorrelator } from '../../analytics';
import { getState, selectIsConnected, useConnectionReturn, useDispatch, useSelector } from '../../core';
import { ArticleStreamActions } from '../state/actions';
import { getStream, isKnownStream } from '../state/selectors';
import { type StreamDescriptor, StreamType } from '../types';
import { useLater } from './useLater';
import { useNextPage } from './useNextPage';

/** What a list asks for: its first page when the store has none, the next ones, and a fresh start. */
export const useStreamRequests = (stream: StreamDescriptor, active: boolean | undefined, submitted: unknown) => {
  const dispatch = useDispatch();
  const isKnown = useSelector((state) => isKnownStream(state, stream.name));
  const isActive = useRef(active);
  isActive.current = active;
  const later = useLater();
  const loadNextPage = useNextPage(stream, later);

  const reload = useCallback(() => {
    later(() => {
      dispatch(ArticleStreamActions.streamRefreshRequested(stream));
      if (!isActive.current) return;
      dispatch(setCorrelator());
      const params = { [AnalyticsParams.BREADCRUMB]: stream.name };
      Analytics.logEvent(
        AnalyticsData.withOverrides(AnalyticsEvents.CATEGORY_REFRESH, params, stream.refreshAnalyticsProps),
      );
    });
  }, [dispatch, later, stream]);

  const isSearch = stream.type === StreamType.SEARCH;
  useEffect(() => {
    if (isKnown || isSearch) return;
    return later(() => dispatch(ArticleStreamActions.streamLoadRequested(stream)));
  }, [dispatch, isKnown, isSearch, later, stream]);

  // What was asked for offline has failed: a list that stands empty asks again. So does one whose refresh is still on
  // its way since the return to the app: that line is gone.
  useConnectionReturn(() => {
    const { articles, isOutdated, refreshing } = getStream(getState(), stream.name);
    if (articles.length === 0) later(() => dispatch(ArticleStreamActions.streamLoadRequested(stream)));
    else if (isOutdated && refreshing)
      later(() => dispatch(ArticleStreamActions.streamRefreshRequested({ ...stream, keepsArticles: true })));
  });

  // After an absence a section that is opened shows what it has until the latest stories have come. A list that doesn't
  // say whether it is looked at is opened with its screen.
  const isOpen = active !== false;
  const isOutdated = useSelector((state) => getStream(state, stream.name).isOutdated);
  const isOnline = useSelector(selectIsConnected);
  useEffect(() => {
    if (!isOpen || !isOutdated || isSearch || !isOnline) return;
    // The return to the app has just asked for the section in front.
    if (getStream(getState(), stream.name).refreshing) return;
    return later(() => {
      // An empty list has just asked, above, when the connection is back.
      if (!getStream(getState(), stream.name).isOutdated) return;
      dispatch(ArticleStreamActions.streamRefreshRequested({ ...stream, keepsArticles: true }));
    });
  }, [dispatch, isOnline, isOpen, isOutdated, isSearch, later, stream]);

  // Another search text brings another `reload`. When the same text is submitted again, only `submitted` changes.
  // biome-ignore lint/correctness/useExhaustiveDependencies: submitting the same text again is a reason to search again.
  useEffect(() => {
    if (isSearch) reload();
  }, [isSearch, reload, submitted]);

  return { reload, loadNextPage };
};

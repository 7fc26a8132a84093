import { type ComponentType, useCallback } from 'react';
import { shallowEqual } from 'react-redux';
import { useDispatch, useSelector } from '../../core';
import { ErrorBoundary } from '../../ui/ui';
import { ArticleStreamContext } from '../cards/ArticleCardContainer';
import { ArticleStreamActions } from '../state/actions';
import { getArticleStreamProps } from '../state/selectors';
import type { StreamDescriptor } from '../types';
import { Rows } from './Rows';
import { ArticleStreamPlaceholder, Empty, Offline } from './statusViews';
import { useStreamRequests } from './useStreamRequests';
import { useViewability } from './useViewability';
import { StreamIsActiveContext, VisibilityContext } from './visibility';

export interface ArticleStreamProps {
  /** Keep the record while the stream is the same: a new one means a new request. */
  stream: StreamDescriptor;
  /** The reader is looking at this list. */
  active?: boolean;
  /** A search list asks again whenever this changes. */
  submitted?: unknown;
  shouldShowOldResultsWhileLoading?: boolean;
  /** In place of the message that nothing was found. */
  EmptyComponent?: ComponentType;
  removeClippedSubviews?: boolean;
}

/** Any stream of articles, with its adverts and widgets between them. */
export const ArticleStream = (props: ArticleStreamProps) => {
  const { stream, active = false, submitted, shouldShowOldResultsWhileLoading, EmptyComponent } = props;
  const { removeClippedSubviews = true } = props;
  const dispatch = useDispatch();
  const { rows, isConnected, refreshing, loading, requesting, hasFailed } = useSelector((state) => {
    const { streamData, streamsData: _, ...flags } = getArticleStreamProps(state, { stream });
    return { rows: streamData, ...flags };
  }, shallowEqual);
  const { reload, loadNextPage } = useStreamRequests(stream, props.active, submitted);
  const { channel, pairs, listKey } = useViewability(stream.name, rows, active, stream.query);

  const timeOut = useCallback(
    () => dispatch(ArticleStreamActions.streamLoadTimeOut({ stream: stream.name })),
    [dispatch, stream.name],
  );
  if ((loading || refreshing) && !shouldShowOldResultsWhileLoading) {
    return <ArticleStreamPlaceholder onLoadingTimeOut={timeOut} reloadHandler={reload} />;
  }
  if (rows.length === 0) {
    if (!isConnected) return <Offline retry={reload} />;
    // All searches fill one stream. The one that asked for nothing can't have failed.
    const isFailure = hasFailed && stream.query !== '';
    return EmptyComponent && !isFailure ? <EmptyComponent /> : <Empty reloadHandler={reload} />;
  }
  return (
    <ArticleStreamContext.Provider value={stream}>
      <StreamIsActiveContext.Provider value={active}>
        <ErrorBoundary name="ArticleStream">
          <VisibilityContext.Provider value={channel}>
            <Rows
              key={listKey}
              onEnd={loadNextPage}
              onRefresh={reload}
              pairs={pairs}
              removeClippedSubviews={removeClippedSubviews}
              requesting={requesting}
              rows={rows}
            />
          </VisibilityContext.Provider>
        </ErrorBoundary>
      </StreamIsActiveContext.Provider>
    </ArticleStreamContext.Provider>
  );
};

import { type ComponentType, memo, useCallback } from 'react';
import {
  ActivityIndicator,
  FlatList,
  type ListRenderItemInfo,
  View,
  type ViewabilityConfigCallbackPairs,
} from 'react-native';
import { shallowEqual } from 'react-redux';
import { getAppState, useDispatch, useSelector } from '../../core';
import { useTheme } from '../../ui';
import { ErrorBoundary } from '../../ui/ui';
import { ArticleStreamContext } from '../cards/ArticleCardContainer';
import { ArticleStreamActions } from '../state/actions';
import { getArticleStreamProps } from '../state/selectors';
import type { StreamDescriptor, StreamItem } from '../types';
import { StreamIsActiveContext, StreamWidgetRenderers } from '../widgets/renderers';
import { PullToRefresh } from './PullToRefresh';
import { rowKey } from './rowKey';
import { ArticleStreamPlaceholder, Empty, Offline } from './statusViews';
import { useStreamStyle } from './style';
import { useStreamRequests } from './useStreamRequests';
import { useViewability } from './useViewability';
import { VisibilityContext } from './visibility';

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

interface RowsProps {
  rows: StreamItem[];
  requesting: boolean;
  removeClippedSubviews: boolean;
  pairs: ViewabilityConfigCallbackPairs;
  onEnd: () => void;
  onRefresh: () => void;
}

const renderRow = ({ item, index }: ListRenderItemInfo<StreamItem>) =>
  StreamWidgetRenderers[item.type]?.({ item, streamIndex: index }) ?? null;

/** Knows nothing of which page is shown: changing pages draws no row again. */
const Rows = memo(({ rows, requesting, removeClippedSubviews, pairs, onEnd, onRefresh }: RowsProps) => {
  const styles = useStreamStyle();
  const { colors } = useTheme();
  return (
    <FlatList
      contentContainerStyle={styles.column}
      data={rows}
      indicatorStyle="black"
      initialNumToRender={10}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="always"
      keyExtractor={rowKey}
      ListFooterComponent={
        <View style={styles.listFooter}>{requesting ? <ActivityIndicator color={colors.accent} /> : null}</View>
      }
      maxToRenderPerBatch={4}
      onEndReached={onEnd}
      onEndReachedThreshold={0.2}
      refreshControl={<PullToRefresh onRefresh={onRefresh} refreshing={false} />}
      removeClippedSubviews={removeClippedSubviews}
      renderItem={renderRow}
      style={styles.list}
      updateCellsBatchingPeriod={50}
      viewabilityConfigCallbackPairs={pairs}
      windowSize={5}
    />
  );
});

/** Any stream of articles, with its adverts and widgets between them. */
export const ArticleStream = (props: ArticleStreamProps) => {
  const { stream, active = false, submitted, shouldShowOldResultsWhileLoading, EmptyComponent } = props;
  const { removeClippedSubviews = true } = props;
  const dispatch = useDispatch();
  // Relative times and adverts look at the clock again when the app comes back.
  useSelector(getAppState);
  const { rows, isConnected, refreshing, loading, requesting } = useSelector((state) => {
    const { streamData, streamsData: _, ...flags } = getArticleStreamProps(state, { stream });
    return { rows: streamData, ...flags };
  }, shallowEqual);
  const { reload, loadNextPage } = useStreamRequests(stream, active, submitted);
  const { channel, pairs } = useViewability(stream.name, rows, active);

  const timeOut = useCallback(
    () => dispatch(ArticleStreamActions.streamLoadTimeOut({ stream: stream.name })),
    [dispatch, stream.name],
  );
  if ((loading || refreshing) && !shouldShowOldResultsWhileLoading) {
    return <ArticleStreamPlaceholder onLoadingTimeOut={timeOut} reloadHandler={reload} />;
  }
  if (rows.length === 0) {
    if (!isConnected) return <Offline retry={reload} />;
    return EmptyComponent ? <EmptyComponent /> : <Empty reloadHandler={reload} />;
  }
  return (
    <ArticleStreamContext.Provider value={stream}>
      <StreamIsActiveContext.Provider value={active}>
        <ErrorBoundary name="ArticleStream">
          <VisibilityContext.Provider value={channel}>
            <Rows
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

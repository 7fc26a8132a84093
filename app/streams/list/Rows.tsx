import { memo } from 'react';
import {
  ActivityIndicator,
  FlatList,
  type ListRenderItemInfo,
  View,
  type ViewabilityConfigCallbackPairs,
} from 'react-native';
import { useTheme } from '../../ui';
import { ErrorBoundary } from '../../ui/ui';
import type { StreamItem } from '../types';
import { StreamWidgetRenderers } from '../widgets/renderers';
import { PullToRefresh } from './PullToRefresh';
import { rowKey } from './rowKey';
import { useStreamStyle } from './style';

interface RowsProps {
  rows: StreamItem[];
  requesting?: boolean;
  removeClippedSubviews?: boolean;
  pairs?: ViewabilityConfigCallbackPairs;
  onEnd: () => void;
  onRefresh: () => void;
}

const nothing = () => null;

/** A row that can't be drawn is left out, and its neighbours stand. */
const renderRow = ({ item, index }: ListRenderItemInfo<StreamItem>) => (
  <ErrorBoundary name={`Stream row ${item.type}`} renderError={nothing}>
    {StreamWidgetRenderers[item.type]?.({ item, streamIndex: index })}
  </ErrorBoundary>
);

/** Knows nothing of which page is shown: changing pages draws no row again. */
export const Rows = memo(({ rows, requesting, removeClippedSubviews, pairs, onEnd, onRefresh }: RowsProps) => {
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

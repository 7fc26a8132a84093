import { memo } from 'react';
import {
  type CellRendererProps,
  FlatList,
  type LayoutChangeEvent,
  type ListRenderItemInfo,
  Platform,
  View,
  type ViewabilityConfigCallbackPairs,
  type ViewStyle,
} from 'react-native';
import { useTheme } from '../../ui';
import { ErrorBoundary, PullToRefresh, Spinner } from '../../ui/ui';
import { type StreamItem, WidgetType } from '../types';
import { drawRow } from '../widgets/StreamWidgets';
import { rowKey } from './rowKey';
import { useStreamStyle } from './style';
import { useTurn } from './useTurn';

interface RowsProps {
  rows: StreamItem[];
  requesting?: boolean;
  removeClippedSubviews?: boolean;
  pairs?: ViewabilityConfigCallbackPairs;
  onEnd: () => void;
  onRefresh: () => void;
}

/** As many rows as a screen shows when it opens. */
const FIRST_ROWS = 6;
const nothing = () => null;

/** When a page comes in above the footer, a browser may keep the footer in sight, so that the list ends there again. */
const notHeldOnTo = Platform.OS === 'web' ? ({ overflowAnchor: 'none' } as ViewStyle) : undefined;

/** How high each row was when it was last drawn: what comes back above the reader must not move the page. */
const heights = new WeakMap<StreamItem, number>();
const USUAL_HEIGHT = 164;

/** A row that can't be drawn is left out, and its neighbours stand. */
const Row = memo(({ item, index }: { item: StreamItem; index: number }) => {
  const isDue = useTurn(index < FIRST_ROWS || item.type !== WidgetType.ARTICLE);
  if (!isDue) return <View style={{ height: heights.get(item) ?? USUAL_HEIGHT }} />;
  return (
    <ErrorBoundary name={`Stream row ${item.type}`} renderError={nothing}>
      {drawRow({ item, streamIndex: index })}
    </ErrorBoundary>
  );
});

const renderRow = ({ item, index }: ListRenderItemInfo<StreamItem>) => <Row index={index} item={item} />;

/** The list draws all its cells again with every few rows that it adds; what stands in them depends on this alone. */
const Cell = memo(
  ({ cellKey: _cellKey, index: _index, item, onLayout, ...cell }: CellRendererProps<StreamItem>) => {
    const measure = (event: LayoutChangeEvent) => {
      heights.set(item, event.nativeEvent.layout.height);
      onLayout?.(event);
    };
    return <View {...cell} onLayout={measure} />;
  },
  (before, after) => before.item === after.item && before.index === after.index,
);

/** Knows nothing of which page is shown: changing pages draws no row again. */
export const Rows = memo(({ rows, requesting, removeClippedSubviews, pairs, onEnd, onRefresh }: RowsProps) => {
  const styles = useStreamStyle();
  const { colors } = useTheme();
  return (
    <FlatList
      CellRendererComponent={Cell}
      contentContainerStyle={styles.column}
      data={rows}
      indicatorStyle="black"
      initialNumToRender={10}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="always"
      keyExtractor={rowKey}
      ListFooterComponent={
        <View style={styles.listFooter}>{requesting ? <Spinner color={colors.accent} /> : null}</View>
      }
      ListFooterComponentStyle={notHeldOnTo}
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

import type { RefCallback } from 'react';
import type { FlatList, ScrollViewProps } from 'react-native';

/** The properties with which a list's header leaves while the reader scrolls down, and docks while they scroll up. */
export type DockingHeader = Pick<ScrollViewProps, 'stickyHeaderHiddenOnScroll' | 'stickyHeaderIndices'> & {
  ref?: RefCallback<Pick<FlatList, 'getScrollableNode'>>;
};

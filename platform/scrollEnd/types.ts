import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewProps } from 'react-native';

export type ScrollListener = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/**
 * Gives the properties with which a list tells that a scroll has come to rest, however it was moved. In the browser
 * they hold `onScroll`, so a list that listens to that as well hands its listener in here.
 */
export type UseScrollEnd = (
  onEnd: ScrollListener,
  onScroll?: ScrollListener,
) => Pick<ScrollViewProps, 'onMomentumScrollEnd' | 'onScroll' | 'onScrollEndDrag' | 'scrollEventThrottle'>;

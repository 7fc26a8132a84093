import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useZoom } from '../../ui/pictures/ui';
import type { Size } from '../types';
import { PagePicture } from './PagePicture';

const PAGE_SHAPE = 2044 / 1560;
/** A page this wide has letters of 16 points. */
const READING_WIDTH = 1250;

const styles = StyleSheet.create({
  window: { position: 'absolute', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  pages: { flexDirection: 'row' },
});

interface SpreadProps {
  editionId: string;
  pages: number[];
  /** Its place among the edition's spreads. */
  index: number;
  window: Size;
  isShown: boolean;
  onZoom: (isZoomed: boolean) => void;
  onError: () => void;
}

/** One page or two, whole in the window until the reader enlarges them. */
export const Spread = memo(({ editionId, pages, index, window, isShown, onZoom, onError }: SpreadProps) => {
  const width = Math.min(window.width / pages.length, window.height / PAGE_SHAPE);
  const size = { width, height: width * PAGE_SHAPE };
  const tapped = Math.max(2, READING_WIDTH / width);
  const zoom = useZoom({ ...size, width: width * pages.length }, window, (scale) => onZoom(scale > 1), {
    tapped,
    most: 1.6 * tapped,
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: only leaving the spread, or another window size, is a reason to undo the zoom.
  useEffect(() => {
    if (!isShown) return;
    return () => {
      zoom.reset();
      onZoom(false);
    };
  }, [isShown, window]);

  return (
    <GestureDetector gesture={zoom.gesture}>
      <View
        {...zoom.wheel}
        aria-hidden={!isShown}
        collapsable={false}
        style={[styles.window, window, { left: index * window.width }]}
      >
        <Animated.View style={[styles.pages, zoom.style]}>
          {pages.map((page) => (
            <PagePicture editionId={editionId} isShown={isShown} key={page} onError={onError} page={page} size={size} />
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  );
});

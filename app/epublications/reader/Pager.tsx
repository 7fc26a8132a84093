import { memo, useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { Size } from '../types';
import { Spread } from './Spread';

const SLIDE = { duration: 250, easing: Easing.out(Easing.cubic) };
/** Without a layer of their own, the browser paints the pages anew for every frame of a slide. */
const OWN_LAYER = Platform.select({ web: { willChange: 'transform' } as ViewStyle });

interface PagerProps {
  editionId: string;
  spreads: number[][];
  shown: number;
  window: Size;
  onTurn: (index: number) => void;
  onError: () => void;
}

/** Holds the shown spread and its two neighbours, and slides between them. */
export const Pager = memo(({ editionId, spreads, shown, window, onTurn, onError }: PagerProps) => {
  const { width } = window;
  const last = spreads.length - 1;
  /** In spreads: 2.5 is halfway from the third to the fourth. */
  const place = useSharedValue(shown);
  const before = useRef(shown);
  // The next neighbour is made when the slide is over, which it would otherwise hold up.
  const [settled, setSettled] = useState(shown);
  const middle = Math.min(shown + 1, Math.max(shown - 1, settled));
  const [isZoomed, setIsZoomed] = useState(false);

  useEffect(() => {
    place.value = Math.abs(shown - before.current) === 1 ? withTiming(shown, SLIDE) : shown;
    before.current = shown;
    const settling = setTimeout(() => setSettled(shown), SLIDE.duration);
    return () => clearTimeout(settling);
  }, [place, shown]);

  // On an enlarged page a finger moves the page, and the arrows turn it.
  const swipe = Gesture.Pan()
    .enabled(!isZoomed)
    .maxPointers(1)
    .activeOffsetX([-10, 10])
    .onUpdate(({ translationX }) => {
      place.value = Math.min(last, Math.max(0, shown - translationX / width));
    })
    .onEnd(({ translationX, velocityX }, isDone) => {
      const thrown = translationX + velocityX / 5;
      const step = isDone && Math.abs(thrown) > Math.min(width / 4, 120) ? -Math.sign(thrown) : 0;
      const next = Math.min(last, Math.max(0, shown + step));
      place.value = withTiming(next, SLIDE);
      scheduleOnRN(onTurn, next);
    });
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateX: -place.value * width }] }));

  return (
    <GestureDetector gesture={swipe}>
      <View collapsable={false} style={StyleSheet.absoluteFill}>
        <Animated.View style={[{ width: width * spreads.length, height: window.height }, OWN_LAYER, sliding]}>
          {spreads.map((pages, index) =>
            Math.abs(index - middle) > 1 ? null : (
              <Spread
                editionId={editionId}
                index={index}
                isShown={index === shown}
                key={pages.join()}
                onError={onError}
                onZoom={setIsZoomed}
                pages={pages}
                window={window}
              />
            ),
          )}
        </Animated.View>
      </View>
    </GestureDetector>
  );
});

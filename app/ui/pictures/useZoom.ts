import { useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const MAX_SCALE = 3;
const TAPPED_SCALE = 2;
const TAP_PAUSE_MS = 300;
const SETTLE_MS = 200;

interface Size {
  width: number;
  height: number;
}

const within = (value: number, limit: number) => {
  'worklet';
  return Math.min(limit, Math.max(-limit, value));
};

/** Pinch, pan, double tap and wheel on a content that lies in the middle of a window. */
export const useZoom = (content: Size, window: Size, onScale: (scale: number) => void) => {
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const start = useSharedValue({ scale: 1, x: 0, y: 0 });
  // A picture at its own size leaves sideways moves to the gallery around it.
  const [isZoomed, setIsZoomed] = useState(false);

  const report = (next: number) => {
    setIsZoomed(next > 1);
    onScale(next);
  };

  const move = (nextScale: number, nextX: number, nextY: number, duration = 0) => {
    'worklet';
    const kept = Math.min(MAX_SCALE, Math.max(1, nextScale));
    const keptX = within(nextX, Math.max(0, (content.width * kept - window.width) / 2));
    const keptY = within(nextY, Math.max(0, (content.height * kept - window.height) / 2));
    scale.value = duration ? withTiming(kept, { duration }) : kept;
    x.value = duration ? withTiming(keptX, { duration }) : keptX;
    y.value = duration ? withTiming(keptY, { duration }) : keptY;
    return kept;
  };

  const remember = () => {
    'worklet';
    start.value = { scale: scale.value, x: x.value, y: y.value };
  };

  const pinch = Gesture.Pinch()
    .onStart(remember)
    .onUpdate((event) => {
      scheduleOnRN(report, move(start.value.scale * event.scale, x.value, y.value));
    });
  const pan = Gesture.Pan()
    .enabled(isZoomed)
    .onStart(remember)
    .onUpdate((event) => {
      const { x: fromX, y: fromY } = start.value;
      scheduleOnRN(report, move(scale.value, fromX + event.translationX, fromY + event.translationY));
    });
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .maxDelay(TAP_PAUSE_MS)
    .onEnd(() => {
      scheduleOnRN(report, move(scale.value > 1 ? 1 : TAPPED_SCALE, x.value, y.value, SETTLE_MS));
    });

  return {
    gesture: Gesture.Race(doubleTap, Gesture.Simultaneous(pinch, pan)),
    style: useAnimatedStyle(() => ({
      transform: [{ translateX: x.value }, { translateY: y.value }, { scale: scale.value }],
    })),
    zoomBy: (factor: number) => report(move(scale.value * factor, x.value, y.value)),
    reset: () => {
      move(1, 0, 0, SETTLE_MS);
      setIsZoomed(false);
    },
  };
};

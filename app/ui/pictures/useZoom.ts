import { useState } from 'react';
import type { ViewProps } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const PICTURE = { tapped: 2, most: 3 };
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

interface Wheel {
  deltaY: number;
  clientX: number;
  clientY: number;
  currentTarget: { getBoundingClientRect: () => { left: number; top: number } };
}

/**
 * Pinch, pan, double tap and wheel on a content that lies in the middle of a window. The touched place stays where it
 * is. `gesture` and `wheel` belong on the window, `style` on the content.
 */
export const useZoom = (content: Size, window: Size, onScale: (scale: number) => void, { tapped, most } = PICTURE) => {
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  // A picture at its own size leaves sideways moves to the gallery around it.
  const [isZoomed, setIsZoomed] = useState(false);

  const report = (next: number) => {
    setIsZoomed(next > 1);
    onScale(next);
  };

  const move = (nextScale: number, nextX: number, nextY: number, duration = 0) => {
    'worklet';
    const keptX = within(nextX, Math.max(0, (content.width * nextScale - window.width) / 2));
    const keptY = within(nextY, Math.max(0, (content.height * nextScale - window.height) / 2));
    scale.value = duration ? withTiming(nextScale, { duration }) : nextScale;
    x.value = duration ? withTiming(keptX, { duration }) : keptX;
    y.value = duration ? withTiming(keptY, { duration }) : keptY;
    return nextScale;
  };

  /** The place is measured from the window's top left corner. */
  const zoomAbout = (wished: number, left: number, top: number, duration = 0) => {
    'worklet';
    const next = Math.min(most, Math.max(1, wished));
    const growth = next / scale.value;
    const placeX = left - window.width / 2;
    const placeY = top - window.height / 2;
    return move(next, placeX - (placeX - x.value) * growth, placeY - (placeY - y.value) * growth, duration);
  };

  // Both go by the change since their last step, so that two fingers can enlarge and move at once.
  const pinch = Gesture.Pinch().onChange((event) => {
    scheduleOnRN(report, zoomAbout(scale.value * event.scaleChange, event.focalX, event.focalY));
  });
  const pan = Gesture.Pan()
    .enabled(isZoomed)
    .averageTouches(true)
    .onChange((event) => {
      scheduleOnRN(report, move(scale.value, x.value + event.changeX, y.value + event.changeY));
    });
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .maxDelay(TAP_PAUSE_MS)
    .onEnd((event) => {
      scheduleOnRN(report, zoomAbout(scale.value > 1 ? 1 : tapped, event.x, event.y, SETTLE_MS));
    });

  const onWheel = ({ deltaY, clientX, clientY, currentTarget }: Wheel) => {
    const { left, top } = currentTarget.getBoundingClientRect();
    report(zoomAbout(scale.value * Math.exp(-deltaY / 300), clientX - left, clientY - top));
  };

  return {
    gesture: Gesture.Race(doubleTap, Gesture.Simultaneous(pinch, pan)),
    /** The browser's way to zoom without fingers. */
    wheel: { onWheel } as ViewProps,
    style: useAnimatedStyle(() => ({
      transform: [{ translateX: x.value }, { translateY: y.value }, { scale: scale.value }],
    })),
    reset: () => {
      move(1, 0, 0, SETTLE_MS);
      setIsZoomed(false);
    },
  };
};

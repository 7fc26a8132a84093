import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated } from 'react-native';
import type { PulseProps } from './pulseTypes';

/** Fades its content back and forth for as long as it is shown; still when the reader asked for less motion. */
export const Pulse = ({ from, to, style, children }: PulseProps) => {
  const [opacity] = useState(() => new Animated.Value(from));

  useEffect(() => {
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 1000, isInteraction: false, useNativeDriver: true });
    const loop = Animated.loop(Animated.sequence([fade(to), fade(from)]));
    let isShown = true;
    AccessibilityInfo.isReduceMotionEnabled().then((isReduced) => {
      if (!isShown) return;
      if (isReduced) opacity.setValue(Math.max(from, to));
      else loop.start();
    });
    return () => {
      isShown = false;
      loop.stop();
    };
  }, [opacity, from, to]);

  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>;
};

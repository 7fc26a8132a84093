/*
 * Fades its children in by animating opacity on the native side, or shows them at full strength
 * without a fade under reduced motion.
 */
import { useEffect, useState } from 'react';
import { Animated, type ViewProps } from 'react-native';
import { useReducedMotion } from '../../../platform/reducedMotion';

/** A box that comes from half strength, in 400 ms. */
export const FadeIn = ({ style, children }: ViewProps) => {
  // Made once per mount, so a new render doesn't reset the fade.
  const [opacity] = useState(() => new Animated.Value(0.5));
  const duration = useReducedMotion() ? 0 : 400;
  useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: 1, duration, useNativeDriver: true });
    fade.start();
    return () => fade.stop();
  }, [opacity, duration]);
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>;
};

/*
 * Draws a horizontal bar that either grows to a percentage or, when indeterminate, lets a segment
 * run across it again and again. Two animated values, one for each mode, live as long as the
 * component; an effect for each starts its animation, and the render turns the value of the
 * current mode into a style. A new `progress` moves nothing while the bar is indeterminate; the
 * fill catches up when that mode ends.
 */
import { useEffect, useState } from 'react';
import { Animated, type ColorValue, Platform, View } from 'react-native';

interface ProgressBarProps {
  height: number;
  /** In percent. */
  progress?: number;
  animated?: boolean;
  /** A segment that runs along in place of a fill. */
  indeterminate?: boolean;
  progressDuration?: number;
  indeterminateDuration?: number;
  /** Called when a change of the fill has ended, or was cut short by the next one. */
  onCompletion?: () => void;
  backgroundColor?: ColorValue;
  trackColor?: ColorValue;
  borderRadius?: number;
}

const NO_PROGRESS_MS = 200;

export const ProgressBar = (props: ProgressBarProps) => {
  const { height, progress = 0, animated = true, indeterminate = false, borderRadius = 4, onCompletion } = props;
  const { progressDuration = 1100, indeterminateDuration = 1100, backgroundColor, trackColor } = props;
  const [position] = useState(() => new Animated.Value(0));
  const [fill] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!indeterminate) return;
    position.setValue(0);
    const loop = Animated.loop(
      Animated.timing(position, {
        toValue: 1,
        duration: indeterminateDuration,
        isInteraction: false,
        useNativeDriver: Platform.OS !== 'web',
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [indeterminate, indeterminateDuration, position]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another amount of progress moves the fill.
  useEffect(() => {
    if (indeterminate) return;
    // NaN or an infinite number counts as no progress: the fill returns to 0 in 200 ms and
    // `onCompletion` isn't called.
    const isKnown = Number.isFinite(progress);
    const duration = isKnown ? (animated ? progressDuration : 0) : NO_PROGRESS_MS;
    // Starting on the same value stops the change before it, whose callback then runs: 40 still
    // reports when 60 cuts in. The native driver can't animate a width.
    const change = Animated.timing(fill, { toValue: isKnown ? progress : 0, duration, useNativeDriver: false });
    change.start(() => isKnown && onCompletion?.());
  }, [progress, indeterminate]);

  const interpolate = (outputRange: number[]) => position.interpolate({ inputRange: [0, 0.5, 1], outputRange });
  // At position 0.75 the segment is halfway from -128 to 224, so at 48, with a scale of about 0.4.
  const shape = indeterminate
    ? { transform: [{ translateX: interpolate([-192, -128, 224]) }, { scaleX: interpolate([0.0001, 0.8, 0.0001]) }] }
    : { width: fill.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] }) };

  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemax={100}
      aria-valuemin={0}
      aria-valuenow={indeterminate ? undefined : progress}
    >
      <View style={{ width: '100%', height, overflow: 'hidden', backgroundColor: trackColor, borderRadius }}>
        <Animated.View style={[{ backgroundColor, height, borderRadius: height / 2 }, shape]} />
      </View>
    </View>
  );
};

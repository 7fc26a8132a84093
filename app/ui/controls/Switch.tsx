/*
 * Draws a switch from plain views, controlled by its caller. A press only reports the opposite of
 * `value`; when the new `value` comes back, an effect slides one animated position to 0 or 1. That
 * position drives both the thumb's shift and the opacity of the "on" track lying over the "off"
 * one, so the two can't drift apart.
 */
import { useEffect, useState } from 'react';
import { Animated, type ColorValue, Platform, View } from 'react-native';
import { useReducedMotion } from '../../../platform/reducedMotion';
import { useStyle } from '../theme/context';
import type { SheetEntry } from '../theme/sheetBuilder';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';
import { Touchable } from './Touchable';
import type { TouchableProps } from './touchableTypes';

const { Colors } = Themed;

const SLIDE_MS = 150;
/**
 * Shared by both tracks, so that the "on" one covers the other exactly. The radius is half the
 * height, which makes the ends round.
 */
const track: SheetEntry = { width: 48, height: 28, borderRadius: 14 };

const STYLE = ThemeManager.defineComponent('Switch', {
  touchArea: { width: 48, height: 44, justifyContent: 'center', borderRadius: 14 },
  disabled: { opacity: 0.6 },
  track: { ...track, backgroundColor: Colors.toggleOff },
  trackOn: { ...track, position: 'absolute', backgroundColor: Colors.accentSecondary },
  thumb: {
    width: 24,
    height: 24,
    margin: 2,
    borderRadius: 12,
    backgroundColor: Colors.primaryLight,
    boxShadow: '0 1px 2px rgba(33, 33, 33, 0.2)',
  },
});

/**
 * `onPress` is left out because the switch needs it to report the new value.
 */
export interface SwitchProps extends Omit<TouchableProps, 'children' | 'onPress'> {
  value?: boolean;
  /** Once a press, with the opposite of `value`. The switch moves when `value` does. */
  onValueChange?: (value: boolean) => void;
  /** In the place of the theme's grey and blue. */
  trackColor?: { false?: ColorValue; true?: ColorValue };
}

/** On or off, the same on every system. Give it an `accessibilityLabel`: the words beside it are not its own. */
export const Switch = ({ value = false, onValueChange, trackColor, style, ...rest }: SwitchProps) => {
  const styles = useStyle(STYLE);
  // With reduced motion the position still goes through the animation, but gets there at once.
  const duration = useReducedMotion() ? 0 : SLIDE_MS;
  const toValue = value ? 1 : 0;
  // Begins at the current value, so a switch that is on from the start doesn't slide there when it
  // mounts.
  const [position] = useState(() => new Animated.Value(toValue));

  useEffect(() => {
    const slide = Animated.timing(position, { toValue, duration, useNativeDriver: Platform.OS !== 'web' });
    slide.start();
    return () => slide.stop();
  }, [position, toValue, duration]);

  // The thumb's way is the track's 48 less its own 24 and a margin of 2 on each side: 20.
  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [0, 20] });
  // Without a colour it gives null, and the theme's colour from the sheet stays.
  const painted = (backgroundColor?: ColorValue) => (backgroundColor ? { backgroundColor } : null);
  return (
    <Touchable
      accessibilityRole="switch"
      accessibilityState={{ checked: value, disabled: !!rest.disabled }}
      activeOpacity={1}
      {...rest}
      onPress={() => onValueChange?.(!value)}
      style={[styles.touchArea, rest.disabled && styles.disabled, style]}
    >
      <View style={[styles.track, painted(trackColor?.false)]}>
        <Animated.View style={[styles.trackOn, painted(trackColor?.true), { opacity: position }]} />
        <Animated.View style={[styles.thumb, { transform: [{ translateX }] }]} />
      </View>
    </Touchable>
  );
};

/*
 * Wraps a `Pressable` whose opacity follows the finger: pressing fades it to `activeOpacity`,
 * letting go brings it back to 1. The caller's own press handlers run right after each fade has
 * started.
 */
import { useState } from 'react';
import { Animated, type GestureResponderEvent, Pressable } from 'react-native';
import { PRESS_MS, PRESSED_OPACITY, RELEASE_MS, type TouchableProps } from './touchableTypes';

const FadingPressable = Animated.createAnimatedComponent(Pressable);

/** The plain touch area: fades while it is pressed and logs nothing. */
export const Touchable = ({
  activeOpacity = PRESSED_OPACITY,
  onPressIn,
  onPressOut,
  style,
  ...rest
}: TouchableProps) => {
  const [opacity] = useState(() => new Animated.Value(1));
  // Starts from the opacity reached so far, so a quick release turns a half-finished fade around
  // without a jump.
  const fade = (toValue: number, duration: number) =>
    Animated.timing(opacity, { toValue, duration, useNativeDriver: true }).start();

  return (
    <FadingPressable
      {...rest}
      onPressIn={(event: GestureResponderEvent) => {
        fade(activeOpacity, PRESS_MS);
        onPressIn?.(event);
      }}
      onPressOut={(event: GestureResponderEvent) => {
        fade(1, RELEASE_MS);
        onPressOut?.(event);
      }}
      style={[{ opacity }, style]}
    />
  );
};

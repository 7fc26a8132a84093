import type { KeyboardEvent } from 'react';
import { type Insets, Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { PRESS_MS, PRESSED_OPACITY, RELEASE_MS, type TouchableProps } from './touchableTypes';

// The browser fades by itself, and draws its focus ring in these colours when the keyboard moves the focus.
const resting = {
  outlineColor: '#21418d',
  outlineOffset: 2,
  transitionDuration: `${RELEASE_MS}ms`,
  transitionProperty: 'opacity',
} as ViewStyle;
const pressing = { transitionDuration: `${PRESS_MS}ms` } as ViewStyle;
const styles = StyleSheet.create({ resting, pressing });

const reachOf = (slop: number | Insets): ViewStyle => {
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof slop === 'number' ? { top: slop, right: slop, bottom: slop, left: slop } : slop;
  return { position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left };
};

/** What a screen reader hears of the state. The browser's build doesn't read `accessibilityState`. */
const heard = ({
  accessibilityRole,
  accessibilityState: { busy, checked, expanded, selected } = {},
}: TouchableProps) => ({
  'aria-busy': busy,
  'aria-checked': checked,
  'aria-expanded': expanded,
  [accessibilityRole === 'button' ? 'aria-pressed' : 'aria-selected']: selected,
});

const TOGGLES = ['switch', 'checkbox', 'radio'];

/** The browser's build lets the space bar press buttons only. */
const pressedBySpace = {
  onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
    if (event.key !== ' ' || event.target !== event.currentTarget) return;
    event.preventDefault();
    if (!event.repeat) event.currentTarget.click();
  },
};

/** The plain touch area: fades while it is pressed and logs nothing. */
export const Touchable = ({ activeOpacity = PRESSED_OPACITY, children, hitSlop, style, ...rest }: TouchableProps) => (
  <Pressable
    {...heard(rest)}
    {...(TOGGLES.includes(rest.accessibilityRole ?? '') && pressedBySpace)}
    {...rest}
    style={({ pressed }) =>
      pressed ? [styles.resting, style, styles.pressing, { opacity: activeOpacity }] : [styles.resting, style]
    }
  >
    {/* A page has no hit slop: an empty box under the content reaches as far. */}
    {hitSlop ? <View style={reachOf(hitSlop)} /> : null}
    {children}
  </Pressable>
);

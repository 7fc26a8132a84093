import { View, type ViewStyle } from 'react-native';
import type { PulseProps } from './pulseTypes';

const isReduced = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches;

// The browser runs keyframes by itself, without a step of script for each frame.
const pulsing = (from: number, to: number) =>
  ({
    animationKeyframes: [{ from: { opacity: from }, to: { opacity: to } }],
    animationDuration: '1s',
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  }) as ViewStyle;

/** Fades its content back and forth for as long as it is shown; still when the reader asked for less motion. */
export const Pulse = ({ from, to, style, children }: PulseProps) => (
  <View style={[style, isReduced ? { opacity: Math.max(from, to) } : pulsing(from, to)]}>{children}</View>
);

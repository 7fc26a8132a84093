import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { PulseProps } from './pulseTypes';

const isReduced = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches;

const pulses = new Map<string, ViewStyle>();

/** The browser runs keyframes by itself, without a step of script for each frame. They need a registered style. */
const pulsing = (from: number, to: number) => {
  const known = pulses.get(`${from} ${to}`);
  if (known) return known;
  const { pulse } = StyleSheet.create({
    pulse: {
      animationKeyframes: [{ from: { opacity: from }, to: { opacity: to } }],
      animationDuration: '1s',
      animationDirection: 'alternate',
      animationIterationCount: 'infinite',
      animationTimingFunction: 'ease-in-out',
    } as ViewStyle,
  });
  pulses.set(`${from} ${to}`, pulse);
  return pulse;
};

/** Fades its content back and forth for as long as it is shown; still when the reader asked for less motion. */
export const Pulse = ({ from, to, style, children }: PulseProps) => (
  <View style={[style, isReduced ? { opacity: Math.max(from, to) } : pulsing(from, to)]}>{children}</View>
);

import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

const isReduced = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches;

const { rising } = StyleSheet.create({
  rising: {
    animationKeyframes: [{ from: { opacity: 0, transform: 'translateY(25px)' } }],
    animationDuration: '200ms',
  } as ViewStyle,
});

/** Fades in from below. The browser runs the keyframes, so the start needs no animation library. */
export const Rising = ({ style, ...props }: ViewProps) => <View {...props} style={[style, !isReduced && rising]} />;

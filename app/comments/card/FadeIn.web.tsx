import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { useReducedMotion } from '../../../platform/reducedMotion';

const styles = StyleSheet.create({
  fade: { animationKeyframes: [{ from: { opacity: 0.5 } }], animationDuration: '400ms' } as ViewStyle,
});

/** The browser fades by itself: with `Animated` forty new cards would be drawn again for every frame. */
export const FadeIn = ({ style, children }: ViewProps) => (
  <View style={[style, !useReducedMotion() && styles.fade]}>{children}</View>
);

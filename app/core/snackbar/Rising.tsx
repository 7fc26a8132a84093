import type { ViewProps } from 'react-native';
import Animated, { FadeInDown, FadeOutDown } from 'react-native-reanimated';

/** Fades in from below. */
export const Rising = (props: ViewProps) => (
  <Animated.View {...props} entering={FadeInDown.duration(200)} exiting={FadeOutDown.duration(160)} />
);

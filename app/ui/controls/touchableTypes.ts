import type { ReactNode, Ref } from 'react';
import type { PressableProps, StyleProp, View, ViewStyle } from 'react-native';

export interface TouchableProps extends Omit<PressableProps, 'children' | 'style'> {
  children?: ReactNode;
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  /** How much of it is left to see while it is pressed. */
  activeOpacity?: number;
}

export const PRESSED_OPACITY = 0.6;
export const PRESS_MS = 80;
export const RELEASE_MS = 160;

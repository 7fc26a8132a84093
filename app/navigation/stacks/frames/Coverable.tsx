import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { View } from 'react-native';

/**
 * Lets a screen be touched only while it is in front. One that is closing still takes touches, and a double tap on
 * its close button would close what lies under it as well.
 */
export const Coverable = ({ children }: { children: ReactNode }) => (
  <View style={{ flex: 1, pointerEvents: useIsFocused() ? 'auto' : 'none' }}>{children}</View>
);

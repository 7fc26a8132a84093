/*
 * Lays its children out in a scrolling column inside the safe area, where a tap on a button counts
 * even while the keyboard is up.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { device } from '../../platform/device';
import { useKeyboardHeight } from '../ui';
import { ThemedSafeAreaView } from '../ui/ui';
import { useDebugStyle } from './style';

/** One dark column that scrolls, and makes room for the keyboard. */
export const DebugPage = ({ children }: { children: ReactNode }) => {
  const styles = useDebugStyle();
  // Used as padding on Android alone, because the scroll view's automatic keyboard insets work
  // only on iOS.
  const keyboardHeight = useKeyboardHeight();
  return (
    <ThemedSafeAreaView style={[styles.ct, device.os === 'android' && { paddingBottom: keyboardHeight }]}>
      <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" style={styles.ct}>
        <View style={styles.scrollChild}>{children}</View>
      </ScrollView>
    </ThemedSafeAreaView>
  );
};

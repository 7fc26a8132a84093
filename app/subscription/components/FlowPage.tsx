import type { ReactNode, Ref } from 'react';
import { ScrollView, View } from 'react-native';
import { device } from '../../../platform/device';
import { useKeyboardHeight } from '../../ui';
import { ThemedSafeAreaView } from '../../ui/ui';
import { useFlowStyle } from './style';

interface FlowPageProps {
  children: ReactNode;
  /** Stays at the bottom while the rest scrolls. */
  below?: ReactNode;
  ref?: Ref<ScrollView>;
}

/** A screen of the flow. It scrolls, and makes room for the keyboard. */
export const FlowPage = ({ children, below, ref }: FlowPageProps) => {
  const styles = useFlowStyle();
  const keyboardHeight = useKeyboardHeight();
  return (
    <ThemedSafeAreaView>
      <View style={[styles.screen, device.os === 'android' && { paddingBottom: keyboardHeight }]}>
        <ScrollView
          automaticallyAdjustKeyboardInsets
          contentContainerStyle={styles.content}
          keyboardShouldPersistTaps="handled"
          nestedScrollEnabled
          ref={ref}
        >
          {children}
        </ScrollView>
        {below}
      </View>
    </ThemedSafeAreaView>
  );
};

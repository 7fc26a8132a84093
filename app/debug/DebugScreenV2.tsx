import { View } from 'react-native';
import { StyledText, ThemedSafeAreaView } from '../ui/ui';

const inset = { padding: 16 };

const DebugView = () => (
  <View style={inset}>
    <StyledText>Hello Debug!</StyledText>
  </View>
);

/** Behind ten quick taps on the last line of the profile. */
export const DebugScreenV2 = () => (
  <ThemedSafeAreaView>
    <DebugView />
  </ThemedSafeAreaView>
);

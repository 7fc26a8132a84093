import { type StyleProp, View, type ViewStyle } from 'react-native';
import { createIdFromPrefix, profileTestIds, Themed, ThemeManager, useStyle } from '../ui';

const STYLE = ThemeManager.defineComponent('PendingIndicator', {
  dot: { width: 8, height: 8, borderRadius: 6, backgroundColor: Themed.Colors.redNotice },
});

/** The red dot of an address or a number that is not verified yet. */
export const PendingIndicator = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View
    style={[useStyle(STYLE).dot, style]}
    testID={createIdFromPrefix(profileTestIds.PROFILE_VERIFICATION_PENDING_INDICATOR)}
  />
);

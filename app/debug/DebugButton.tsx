/*
 * Draws the pill-shaped button that the debug sections use for their actions. The caller's style
 * is laid over the themed one, while the press handler and the analytics fields pass unchanged to
 * the tracked touchable.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import type { AnalyticsParameters } from '../analytics';
import { Themed, ThemeManager, useStyle } from '../ui';
import { TrackedTouchable } from '../ui/ui';

/**
 * The row direction keeps a button as wide as its text; in a column it would stretch across its
 * parent.
 */
const STYLE = ThemeManager.defineComponent('roundedButton', {
  ct: { flexDirection: 'row' },
  touchable: {
    minHeight: 36,
    justifyContent: 'center',
    marginVertical: 4,
    paddingHorizontal: 16,
    borderRadius: 18,
    backgroundColor: Themed.Colors.accent,
  },
  text: { ...Themed.FontStyles.bold, fontSize: 14, color: Themed.Colors.onAccent },
});

interface DebugButtonProps {
  children: string;
  onPress: () => void;
  analyticsName: string;
  analyticsParams?: AnalyticsParameters;
  style?: StyleProp<ViewStyle>;
}

/**
 * Brings the touch target from the minimum height of 36 to 44, and just fills the vertical margins
 * of 4, so stacked buttons don't overlap.
 */
const reach = { top: 4, bottom: 4 };

export const DebugButton = ({ children, style, ...press }: DebugButtonProps) => {
  const styles = useStyle(STYLE);
  return (
    <View style={styles.ct}>
      <TrackedTouchable {...press} hitSlop={reach} style={[styles.touchable, style]}>
        <Text style={styles.text}>{children}</Text>
      </TrackedTouchable>
    </View>
  );
};

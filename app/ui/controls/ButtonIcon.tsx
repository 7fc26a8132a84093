/*
 * Lays an icon and a text in a row inside one tracked touch area, so a press on either does the
 * same thing. `iconPosition` turns the row round, and what the component doesn't use itself, such
 * as `onPress` and `testID`, goes on to the touch area.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { useStyle } from '../theme/context';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';
import { TrackedTouchable, type Tracking } from './TrackedTouchable';

const STYLE = ThemeManager.defineComponent('ButtonIcon', {
  container: { flexDirection: 'row', padding: 4, alignItems: 'center' },
  icon: { paddingHorizontal: 5 },
  label: { ...Themed.FontStyles.regular, color: Themed.Colors.textDark },
});

/**
 * The values are flex directions and go straight into the row's style. The icon is always the
 * first child, so 'row-reverse' is what puts it after the label.
 */
export const IconPositions = { LEFT: 'row', RIGHT: 'row-reverse' } as const;

interface ButtonIconProps extends Tracking {
  Icon?: ReactNode;
  children?: ReactNode;
  iconPosition?: (typeof IconPositions)[keyof typeof IconPositions];
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** An icon and its label in one touch area. */
export const ButtonIcon = (props: ButtonIconProps) => {
  const { Icon, children, iconPosition = IconPositions.LEFT, style, labelStyle, ...rest } = props;
  const styles = useStyle(STYLE);
  // `style` lands on the inner row, after the direction, and can therefore override it. The touch
  // area reaches 8 beyond its top and bottom without changing the layout.
  return (
    <TrackedTouchable hitSlop={{ top: 8, bottom: 8 }} {...rest}>
      <View style={[styles.container, { flexDirection: iconPosition }, style]}>
        <View style={styles.icon}>{Icon}</View>
        <Text style={[styles.label, labelStyle]}>{children}</Text>
      </View>
    </TrackedTouchable>
  );
};

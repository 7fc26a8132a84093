/*
 * Draws a check box as a mark and a label, and leaves the row, its presses and its error line to
 * `Choice`. It holds no state: `checked` comes from the caller, who must change it on a press for
 * the tick to appear. The mark is exported by itself for use without a row.
 */
import { type StyleProp, type TextStyle, View } from 'react-native';
import { StyledText } from '../controls/StyledText';
import { Icon } from '../icons/Icon';
import { type GlyphName, Icons } from '../icons/names';
import { useStyle, useTheme } from '../theme/context';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';
import { Choice, type ChoiceProps, choiceSheet } from './Choice';

const { Colors } = Themed;
const CHECKBOX_SIZE = 24;

const STYLE = ThemeManager.defineComponent('Components.Form.UI.CheckBox', {
  ...choiceSheet,
  endAlign: { justifyContent: 'flex-end' },
});

/**
 * The default glyph of 28 is larger than the box of 24, so negative offsets pull it up and to the
 * left. They are fixed: with another `size`, correct them through `iconStyle`.
 */
const ICON_STYLE = ThemeManager.defineComponent('Components.Form.UI.CheckBoxIcon', {
  checkboxIconContainer: {
    width: CHECKBOX_SIZE,
    height: CHECKBOX_SIZE,
    borderRadius: 2,
    borderWidth: 1,
    borderColor: Colors.textDark,
    backgroundColor: Colors.backgroundLight,
  },
  checkboxIconContainerError: { borderColor: Colors.negative },
  checkboxIconContainerDisabled: { borderColor: Colors.disabled },
  icon: { position: 'absolute', left: -2, top: -2 },
});

interface CheckBoxIconProps {
  checked?: boolean;
  checkedIcon?: GlyphName;
  size?: number;
  hasError?: boolean;
  disabled?: boolean;
  iconStyle?: StyleProp<TextStyle>;
  /**
   * Goes to the tick, which is drawn only while checked, so an empty box doesn't call it.
   */
  onIconPress?: () => void;
  onLongIconPress?: () => void;
}

export const CheckBoxIcon = (props: CheckBoxIconProps) => {
  const { checked, checkedIcon = Icons.icon_tick, size = 28, hasError, disabled } = props;
  const styles = useStyle(ICON_STYLE);
  const { colors } = useTheme();
  return (
    <View
      style={[
        styles.checkboxIconContainer,
        hasError && styles.checkboxIconContainerError,
        disabled && styles.checkboxIconContainerDisabled,
      ]}
    >
      {checked ? (
        <Icon
          color={hasError ? colors.negative : disabled ? colors.disabled : colors.textDark}
          name={checkedIcon}
          onLongPress={props.onLongIconPress}
          onPress={props.onIconPress}
          size={size}
          style={[styles.icon, { width: size }, props.iconStyle]}
        />
      ) : null}
    </View>
  );
};

export interface CheckBoxProps extends ChoiceProps {
  checked?: boolean;
  textStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
  onLongPress?: () => void;
}

/**
 * `disabled` is taken out of the rest and given to mark and label alone, so it greys them without
 * stopping the row's presses. `alignRight` and `errorMessage` stay in the rest because the row
 * needs them too.
 */
export const CheckBox = ({ checked = false, label, disabled, textStyle, wrapperStyle, ...rest }: CheckBoxProps) => {
  const styles = useStyle(STYLE);
  // An `accessibilityState` from the caller replaces the one here entirely and must then carry
  // `checked` itself. Mark, styles and words come after the rest, so a caller can't displace them.
  return (
    <Choice
      accessibilityRole="checkbox"
      accessibilityState={{ checked }}
      {...rest}
      mark={<CheckBoxIcon checked={checked} disabled={disabled} hasError={!!rest.errorMessage} />}
      styles={styles}
      words={
        <StyledText disabled={disabled} fontSize="medium" style={[styles.label, textStyle]}>
          {label}
        </StyledText>
      }
      wrapperStyle={[rest.alignRight && styles.endAlign, wrapperStyle]}
    />
  );
};

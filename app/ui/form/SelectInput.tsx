/*
 * Puts the platform's picker between an optional label and an error line. The chosen value lives
 * with the caller: props that aren't taken out for the look, such as the selected value and its
 * handler, go straight on to `Picker`.
 */
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Picker, type PickerProps, type PickerValue } from '../../../platform/picker';
import { StyledText } from '../controls/StyledText';
import { useStyle } from '../theme/context';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';
import { ErrorLine } from './ErrorLine';

const { Colors, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('Form.UI.SelectInput', {
  // At least so high: iOS's wheel needs it all, and the label may grow.
  container: { width: '100%', minHeight: 100 },
  errorTextDisplacement: { minHeight: 148 },
  labelContainer: { paddingLeft: 10, marginBottom: 8 },
  label: { textAlign: 'left' },
  selectItemStyle: { ...FontStyles.regular, height: 100, color: Colors.textDark },
  select: { width: '100%' },
  disabledSelect: { opacity: 0.5 },
  errorTextContainer: { minHeight: 24, paddingLeft: 14, justifyContent: 'center' },
});

export interface SelectOption {
  value: PickerValue;
  label: string;
}

/**
 * `items` and `itemStyle` are left out of the picker's props because they are made here, from
 * `options`, `selectItemStyle` and `style`.
 */
export interface SelectInputProps extends Omit<PickerProps<PickerValue>, 'items' | 'itemStyle' | 'isUnfolded'> {
  options?: readonly SelectOption[];
  label?: string;
  errorMessage?: string;
  /** Changes the look only. */
  disabled?: boolean;
  selectItemStyle?: StyleProp<TextStyle>;
  selectContainerStyle?: StyleProp<TextStyle>;
  disabledSelectStyle?: StyleProp<TextStyle>;
  labelContainerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  errorStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A drop-down list under its label. */
export const SelectInput = ({ options, label, errorMessage, disabled, ...props }: SelectInputProps) => {
  const { containerStyle, labelContainerStyle, labelStyle, errorStyle, ...select } = props;
  // `style` dresses the items and not the picker's box: it is added after `selectItemStyle` and
  // wins over it. The box takes `selectContainerStyle`.
  const { selectContainerStyle, disabledSelectStyle, selectItemStyle, style, ...rest } = select;
  const styles = useStyle(STYLE);
  // A message raises the least height from 100 to 148, which leaves room for its line.
  // `containerStyle` comes last and can change either height. If the options are missing or empty,
  // the picker is left out, while the label and the message remain.
  return (
    <View style={[styles.container, !!errorMessage && styles.errorTextDisplacement, containerStyle]}>
      {label ? (
        <View style={[styles.labelContainer, labelContainerStyle]}>
          <StyledText disabled={disabled} fontSize="medium" style={[styles.label, labelStyle]}>
            {label}
          </StyledText>
        </View>
      ) : null}
      {options?.length ? (
        <Picker
          accessibilityLabel={label}
          {...rest}
          itemStyle={[styles.selectItemStyle, selectItemStyle, style]}
          items={options}
          style={[styles.select, selectContainerStyle, disabled && [styles.disabledSelect, disabledSelectStyle]]}
        />
      ) : null}
      <ErrorLine containerStyle={styles.errorTextContainer} message={errorMessage} style={errorStyle} />
    </View>
  );
};

import type { Ref } from 'react';
import { type StyleProp, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { useTheme } from '../theme/context';
import { useFieldStyle } from './fieldStyle';
import { colouredRing } from './focusRing';
import { MOST_GROWTH } from './textGrowth';

export interface TextFieldProps extends TextInputProps {
  error?: boolean;
  /** Changes the look. To stop input, set `editable` as well. */
  disabled?: boolean;
  /** Changes single parts of the field's look. A `style` would replace all of it. */
  textStyle?: StyleProp<TextStyle>;
  ref?: Ref<TextInput>;
}

export const TextField = ({ error, disabled, textStyle, ...rest }: TextFieldProps) => {
  const styles = useFieldStyle();
  const { colors } = useTheme();
  const look = error
    ? [styles.errorContainer, styles.text]
    : disabled
      ? [styles.containerDisabled, styles.textDisabled]
      : [styles.container, styles.text];
  return (
    <TextInput
      accessibilityLabel={rest.placeholder}
      accessibilityState={{ disabled: !!disabled }}
      maxFontSizeMultiplier={MOST_GROWTH}
      placeholderTextColor={colors.separator}
      style={[look, colouredRing, textStyle]}
      {...rest}
    />
  );
};

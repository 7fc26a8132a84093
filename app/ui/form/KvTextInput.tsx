/*
 * Draws a text box with an optional label beside it and an error line below, in a themed look that
 * callers can restyle part by part. The text can come from the caller through `value` or be left
 * to the box, and a mask formats it both on its way to the screen and on its way to the caller.
 * Both change events pass through one helper, which notes the edit for analytics before it calls
 * the caller's handler.
 */
import { type Ref, useState } from 'react';
import { type StyleProp, TextInput, type TextInputProps, type TextStyle, View, type ViewStyle } from 'react-native';
import { mask as format } from 'react-native-mask-text';
import { useFirstEdit } from '../../analytics';
import { colouredRing } from '../controls/focusRing';
import { StyledText } from '../controls/StyledText';
import { MOST_GROWTH } from '../controls/textGrowth';
import { useStyle, useTheme } from '../theme/context';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';
import { ErrorLine } from './ErrorLine';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('Form.UI.KvTextInput', {
  container: { width: '100%' },
  inputContainer: { width: '100%', flexGrow: 1, flexDirection: 'row' },
  labelContainer: { flex: 1, justifyContent: 'center' },
  input: {
    ...FontStyles.regular,
    fontSize: FontSizes.medium,
    color: Colors.textDark,
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: 16,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: Colors.primaryDark,
    backgroundColor: Colors.primaryLight,
  },
  disabledInput: { opacity: 0.5 },
  errorInput: { backgroundColor: Colors.negativeBackground, borderColor: Colors.negative },
  errorTextContainer: { paddingHorizontal: 14, paddingVertical: 4 },
});

/** As `react-native-mask-text` has them; a custom one has its pattern in `options.mask`: "999 999 9999". */
interface Mask {
  type: Parameters<typeof format>[2];
  options?: { mask?: string; [option: string]: unknown };
}

export interface KvTextInputProps extends Omit<TextInputProps, 'style'> {
  label?: string;
  mask?: Mask;
  disabled?: boolean;
  errorMessage?: string;
  /** The event that the first change logs, if somebody listens to changes. */
  onFirstInteractedAnalytics?: string;
  containerStyle?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
  labelContainerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  inputStyle?: StyleProp<TextStyle>;
  disabledInputStyle?: StyleProp<TextStyle>;
  errorStyle?: StyleProp<TextStyle>;
  /**
   * Not taken out of the props by name, so it reaches the `TextInput` along with the other native
   * ones.
   */
  ref?: Ref<TextInput>;
}

/**
 * An empty text skips the formatter and stays empty. With the custom pattern "999 999 9999",
 * "0821234567" becomes "082 123 4567".
 */
const masked = (text: string, mask?: Mask) =>
  mask && text ? format(text, mask.options?.mask, mask.type, mask.options) : text;

export const KvTextInput = ({ label, mask, disabled, errorMessage, ...props }: KvTextInputProps) => {
  const { containerStyle, inputContainerStyle, labelContainerStyle, labelStyle, errorStyle, ...input } = props;
  const { inputStyle, disabledInputStyle, onFirstInteractedAnalytics, onChange, onChangeText, ...rest } = input;
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const noteEdit = useFirstEdit(onFirstInteractedAnalytics);
  // A mask needs to hold the text, also where the caller doesn't.
  const [typed, setTyped] = useState(rest.defaultValue ?? '');

  // Without a handler the edit isn't noted either, so a box that nobody listens to logs nothing.
  const report = <Change,>(handler: ((change: Change) => void) | undefined, change: Change) => {
    if (!handler) return;
    noteEdit();
    handler(change);
  };

  // The order of the props decides who wins. The caller may replace the accessibility label, the
  // growth limit and the placeholder's colour, but not the masked value or the lock of a disabled
  // box. A masked box has a `value`, so `defaultValue` is taken away; it has already gone into
  // `typed`.
  return (
    <View style={[styles.container, containerStyle]}>
      <View style={[styles.inputContainer, inputContainerStyle]}>
        {label ? (
          <View style={[styles.labelContainer, labelContainerStyle]}>
            <StyledText style={labelStyle}>{label}</StyledText>
          </View>
        ) : null}
        <TextInput
          accessibilityLabel={label ?? rest.placeholder}
          aria-invalid={!!errorMessage}
          maxFontSizeMultiplier={MOST_GROWTH}
          placeholderTextColor={colors.separator}
          {...rest}
          {...(mask && { value: masked(rest.value ?? typed, mask), defaultValue: undefined })}
          {...(disabled && { editable: false })}
          onChange={(event) => report(onChange, event)}
          onChangeText={(text) => {
            // Keeps the text as it was entered, since it is masked when drawn. A `value` from the
            // caller goes before it.
            if (mask) setTyped(text);
            // The caller gets the masked text here, while `onChange` hands on the native event as
            // it came.
            report(onChangeText, masked(text, mask));
          }}
          style={[
            styles.input,
            colouredRing,
            inputStyle,
            disabled && [styles.disabledInput, disabledInputStyle],
            !!errorMessage && styles.errorInput,
          ]}
        />
      </View>
      <ErrorLine containerStyle={styles.errorTextContainer} message={errorMessage} style={errorStyle} />
    </View>
  );
};

/*
 * Draws a text input and, above it, a label that slides between two places. The shown text, the
 * focus and the measured sizes live in component state, while one animated value, 0 at rest and 1
 * raised, drives the label. Focus raises it, and blur lowers it again if the field is empty. The
 * resting place is worked out from layout events, so it is right only once the input and the label
 * have been measured.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  Animated,
  type ColorValue,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useFieldStyle } from './fieldStyle';
import { focusRing, withoutRing } from './focusRing';
import { MOST_GROWTH } from './textGrowth';

export interface AnimatedTextFieldProps extends TextInputProps {
  error?: boolean;
  backgroundDisabled?: boolean;
  placeholderTextColor?: ColorValue;
  /** Drawn at the right end, inside the field. */
  rightIcon?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  inputStyle?: StyleProp<TextStyle>;
  label?: string;
  ref?: Ref<TextInput>;
}

const LABEL_MS = 200;
const LABEL_GAP = 4;

/**
 * An error decides the look before `editable` is asked. `containerStyle`, `labelStyle` and
 * `inputStyle` each replace the chosen style instead of adding to it. Container and label are
 * flattened to single records, because the field reads the border width and the height out of the
 * container.
 */
const useLook = (props: AnimatedTextFieldProps) => {
  const styles = useFieldStyle();
  const { error, editable, backgroundDisabled, placeholderTextColor } = props;
  const disabled = [styles.containerDisabled, backgroundDisabled && styles.backgroundDisabled];
  const container = error ? styles.errorContainer : editable ? styles.container : disabled;
  const label = error
    ? styles.errorLabel
    : [styles.label, placeholderTextColor ? { color: placeholderTextColor } : null];
  return {
    styles,
    container: StyleSheet.flatten(props.containerStyle ?? container),
    label: StyleSheet.flatten(props.labelStyle ?? label),
    input: props.inputStyle ?? (editable ? styles.text : styles.textDisabled),
  };
};

/** A text field whose placeholder rises to become its label. It keeps the shown text itself: `value` is the first one. */
export const AnimatedTextField = (props: AnimatedTextFieldProps) => {
  const { defaultValue, editable, label, onBlur, onChange, onFocus, placeholder, ref, rightIcon, value } = props;
  const { styles, ...look } = useLook(props);
  const input = useRef<TextInput>(null);
  const [text, setText] = useState(value ?? defaultValue ?? '');
  // Made once, in the state's initializer, so that later renders keep the same value. A field that
  // starts with text starts at 1, with its label already up and no movement.
  const [raised] = useState(() => new Animated.Value(text ? 1 : 0));
  const [inputSize, setInputSize] = useState({ width: 0, height: 0 });
  const [labelHeight, setLabelHeight] = useState(0);
  const [isFocused, setIsFocused] = useState(false);
  // The field needs the input itself to focus it from the label, so the caller's ref is given the
  // same instance through this hook.
  useImperativeHandle(ref, () => input.current as TextInput);

  // Only a transform hangs on this value, which the native driver can move. The web has no such
  // driver, so there the animation runs in JavaScript.
  const raiseTo = (toValue: number) =>
    Animated.timing(raised, { toValue, duration: LABEL_MS, useNativeDriver: Platform.OS !== 'web' }).start();

  // The raised label stands on the frame, the resting one in the middle of the input, at any size of text.
  const { borderWidth = 0 } = look.container;
  // With an input 48 high, a border of 1 and a label 20 high this gives 24 - 1 + 10 + 4 = 37. The
  // raised label's middle lies 10 + 4 = 14 above the zero line, so at rest it comes to 23, half
  // the input less the border.
  const resting = inputSize.height / 2 - borderWidth + labelHeight / 2 + LABEL_GAP;
  const translateY = raised.interpolate({ inputRange: [0, 1], outputRange: [resting, 0] });

  // The caller's props are spread before the field's own, so the handlers below win and call the
  // caller's blur, change and focus handlers themselves. `value` is always the held text and the
  // placeholder is blank, as the label takes its part.
  return (
    <View style={[look.container, isFocused && focusRing]}>
      <Animated.View style={{ height: 0, justifyContent: 'flex-end', zIndex: 1, transform: [{ translateY }] }}>
        <Pressable
          accessible={false}
          aria-hidden
          onLayout={(event) => setLabelHeight(event.nativeEvent.layout.height)}
          onPress={() => editable !== false && input.current?.focus()}
          style={{ flexShrink: 0, marginBottom: LABEL_GAP, maxWidth: (!text && inputSize.width) || '100%' }}
          tabIndex={-1}
        >
          <Text maxFontSizeMultiplier={MOST_GROWTH} numberOfLines={1} style={look.label}>
            {label ?? placeholder}
          </Text>
        </Pressable>
      </Animated.View>
      <View style={styles.inputContentContainer}>
        <TextInput
          accessibilityLabel={label ?? placeholder}
          maxFontSizeMultiplier={MOST_GROWTH}
          {...props}
          defaultValue={undefined}
          onBlur={(event) => {
            setIsFocused(false);
            // With text in the field the label has to stay up, or it would lie across the words.
            if (!text) raiseTo(0);
            onBlur?.(event);
          }}
          onChange={(event) => {
            setText(event.nativeEvent.text);
            onChange?.(event);
          }}
          onFocus={(event) => {
            setIsFocused(true);
            raiseTo(1);
            onFocus?.(event);
          }}
          onLayout={(event) => setInputSize(event.nativeEvent.layout)}
          placeholder=""
          ref={input}
          style={[
            look.input,
            styles.textInputStyle,
            { height: look.container.height, marginVertical: -borderWidth, padding: 0 },
            withoutRing,
          ]}
          underlineColorAndroid="transparent"
          value={text}
        />
        {rightIcon}
      </View>
    </View>
  );
};

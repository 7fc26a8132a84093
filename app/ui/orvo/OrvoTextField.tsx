/*
 * Draws a text input in a frame, with an optional label, link and error message. It tracks the
 * focus to ring the whole frame, reports the first change once, and passes the remaining props on
 * to the `TextInput`. The text itself is not kept here: a caller controls it through `value` and
 * `onTextChange`.
 */
import { type ReactNode, type Ref, useRef, useState } from 'react';
import { type StyleProp, Text, TextInput, type TextInputProps, View, type ViewStyle } from 'react-native';
import { type Action, useDispatch } from '../../core';
import { focusRing, withoutRing } from '../controls/focusRing';
import { MOST_GROWTH } from '../controls/textGrowth';
import { useOrvoTextFieldStyles } from './textFieldStyle';

/**
 * The omitted props are set by the field itself; `disabled` and `onTextChange` stand in for two of
 * them.
 */
export interface OrvoTextFieldProps
  extends Omit<TextInputProps, 'editable' | 'onChangeText' | 'placeholderTextColor' | 'style'> {
  label?: string;
  /** At the right of the label, or over it where the two don't fit on a line. */
  link?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** Under the frame, whose colours stay. */
  errorText?: string;
  /** Draws the placeholder in the error colour. */
  isRefused?: boolean;
  onTextChange?: (text: string) => void;
  /** Dispatched at the first change. */
  firstInteractionEvent?: Action;
  /**
   * Not taken out below, so it reaches the `TextInput` along with the other input props.
   */
  ref?: Ref<TextInput>;
}

/** A field under its label. Children stand in the frame, after the input. */
export const OrvoTextField = (props: OrvoTextFieldProps) => {
  const {
    children,
    containerStyle,
    disabled,
    errorText,
    firstInteractionEvent,
    isRefused,
    label,
    link,
    onTextChange,
    ...input
  } = props;
  const styles = useOrvoTextFieldStyles();
  const dispatch = useDispatch();
  // A ref, as a change to it needs no new drawing. It lasts as long as the field is mounted.
  const isReported = useRef(false);
  const [hasFocus, setHasFocus] = useState(false);

  // The caller hears of the text before the event is dispatched. Typing "ab" calls `onTextChange`
  // twice but dispatches once. The first change sets the mark even without an event, so one given
  // later is not sent.
  const change = (text: string) => {
    onTextChange?.(text);
    if (firstInteractionEvent && !isReported.current) dispatch(firstInteractionEvent);
    isReported.current = true;
  };

  const caption = label ? <Text style={styles.label}>{label}</Text> : null;
  // The ring belongs to the frame, so the input's own is turned off. Props spread from `input` can
  // replace the accessibility label and the growth limit, but not the handlers, style or
  // `editable` after them.
  const frame = (
    <View style={[styles.inputContentContainer, styles.container, hasFocus && focusRing]}>
      <TextInput
        accessibilityLabel={label || input.placeholder}
        maxFontSizeMultiplier={MOST_GROWTH}
        {...input}
        editable={!disabled}
        onBlur={(event) => {
          // This handler replaces the caller's, so it has to call that one itself.
          setHasFocus(false);
          input.onBlur?.(event);
        }}
        onChangeText={change}
        onFocus={(event) => {
          setHasFocus(true);
          input.onFocus?.(event);
        }}
        placeholderTextColor={(isRefused ? styles.isErrorText : styles.placeholderText).color}
        style={[styles.textInput, withoutRing]}
      />
      {children}
    </View>
  );

  // With a link, the frame comes first in the tree and the reversed column puts the label line
  // above it.
  return (
    <View style={containerStyle}>
      {link ? (
        <View style={styles.linked}>
          {frame}
          <View style={styles.labelLine}>
            {caption}
            <View style={styles.link}>{link}</View>
          </View>
        </View>
      ) : (
        <>
          {caption}
          {frame}
        </>
      )}
      {errorText ? (
        <Text accessibilityLiveRegion="polite" role="alert" style={styles.errorLabel}>
          {errorText}
        </Text>
      ) : null}
    </View>
  );
};

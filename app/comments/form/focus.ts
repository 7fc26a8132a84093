import type { TextInputProps, ViewProps } from 'react-native';

/** For what can be pressed while a comment is being written. On a phone a press takes no focus. */
export const keepsFocus: ViewProps = {};

/** Tells when the writer leaves the form: one record for the form's box, one for its field. */
export const whenLeft = (onLeft: () => void): { form?: ViewProps; field?: TextInputProps } => ({
  field: { onBlur: onLeft },
});

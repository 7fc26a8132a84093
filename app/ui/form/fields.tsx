// The controls, each bound by name to the form around it.
import { useController } from 'react-hook-form';
import { CheckBox, type CheckBoxProps } from './CheckBox';
import { KvTextInput, type KvTextInputProps } from './KvTextInput';
import { RadioButtonGroup, type RadioButtonGroupProps } from './RadioButton';
import { SelectInput, type SelectInputProps } from './SelectInput';

interface Bound {
  name: string;
  /** In the place of the form's own message. The empty text hides that one. */
  overrideErrorMessage?: string;
}

/**
 * The default given here counts when the form has none of its own for the name.
 */
const useField = (name: string, defaultValue: string | boolean, overrideErrorMessage?: string) => {
  const { field, fieldState } = useController({ name, defaultValue });
  return { ...field, errorMessage: overrideErrorMessage ?? fieldState.error?.message };
};

export const TextInputField = ({
  name,
  overrideErrorMessage,
  defaultValue = '',
  ...rest
}: Bound & KvTextInputProps) => {
  const { value, onChange, onBlur, ref, errorMessage } = useField(name, defaultValue, overrideErrorMessage);
  // The caller's `ref` replaces the form's, since `rest` follows it. The two handlers stand after
  // `rest` and would hide the caller's, so they call those themselves.
  return (
    <KvTextInput
      ref={ref}
      {...rest}
      errorMessage={errorMessage}
      onBlur={(event) => {
        onBlur();
        rest.onBlur?.(event);
      }}
      onChangeText={(text) => {
        // With a mask this is the masked text, so the form stores and checks it together with the
        // mask's characters.
        onChange(text);
        rest.onChangeText?.(text);
      }}
      value={value}
    />
  );
};

export const CheckBoxField = ({ name, overrideErrorMessage, ...rest }: Bound & Omit<CheckBoxProps, 'onPress'>) => {
  const { value, onChange, errorMessage } = useField(name, false, overrideErrorMessage);
  // The next value is the opposite of what the form holds; the box itself reports none.
  return <CheckBox {...rest} checked={!!value} errorMessage={errorMessage} onPress={() => onChange(!value)} />;
};

export const RadioButtonsField = ({ name, overrideErrorMessage, ...rest }: Bound & RadioButtonGroupProps) => {
  const { value, onChange, errorMessage } = useField(name, '', overrideErrorMessage);
  // These props follow `rest`, so the form's selection and handler replace any that a caller
  // passes.
  return (
    <RadioButtonGroup {...rest} errorMessage={errorMessage} onSelectionChanged={onChange} selectedOption={value} />
  );
};

export const SelectField = ({ name, overrideErrorMessage, ...rest }: Bound & SelectInputProps) => {
  const { value, onChange, onBlur, ref, errorMessage } = useField(name, '', overrideErrorMessage);
  // A caller can replace `onBlur` and `ref`, but not the value or its handler. That handler passes
  // on its first argument alone.
  return (
    <SelectInput
      onBlur={onBlur}
      ref={ref}
      {...rest}
      errorMessage={errorMessage}
      onValueChange={(picked) => onChange(picked)}
      selectedValue={value}
    />
  );
};

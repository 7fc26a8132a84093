// Forms bring their libraries, so they have a door of their own: nothing on home may import it.
export { Button } from './Button';
export { CheckBox, CheckBoxIcon } from './CheckBox';
export { DynamicField, type DynamicFieldConfig, DynamicFieldType } from './DynamicField';
export { Form, FormButton } from './Form';
export { CheckBoxField, RadioButtonsField, SelectField, TextInputField } from './fields';
export { KvTextInput } from './KvTextInput';
export { RadioButton, RadioButtonGroup, RadioButtonIcon } from './RadioButton';
export { SelectInput } from './SelectInput';

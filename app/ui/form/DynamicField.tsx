import { useMemo } from 'react';
import { type TextStyle, View } from 'react-native';
import { type HeadingType, StyledText } from '../controls/StyledText';
import { useStyle } from '../theme/context';
import { ThemeManager } from '../theme/ThemeManager';
import { CheckBoxField, RadioButtonsField, SelectField, TextInputField } from './fields';
import type { SelectOption } from './SelectInput';

const STYLE = ThemeManager.defineComponent('Components.Form.FormFields.DynamicField', {
  heading: { textAlign: 'left' },
});

export const DynamicFieldType = {
  Text: 'Text',
  Heading: 'Heading',
  Image: 'Image',
  CheckBox: 'CheckBox',
  DropDownList: 'DropDownList',
  RadioButtons: 'RadioButtons',
} as const;

/** One field as a service describes it. */
export interface DynamicFieldConfig {
  /** One of DynamicFieldType. Any other draws nothing. */
  fieldType: string;
  /** The value's key in the form. Only a heading is drawn without one. */
  name?: string;
  placeholder?: string;
  label?: string;
  /** A text is its own value and label. Radio buttons take the label for both. */
  options?: readonly (SelectOption | string)[];
  headingType?: keyof typeof HeadingType;
  text?: string;
}

const optionsOf = ({ options }: DynamicFieldConfig): SelectOption[] =>
  (Array.isArray(options) ? options : [])
    .filter(Boolean)
    .map((option) => (typeof option === 'string' ? { label: option, value: option } : option));

const controlOf = (config: DynamicFieldConfig, heading: TextStyle) => {
  const { fieldType, name, label } = config;
  if (fieldType === DynamicFieldType.Heading)
    return (
      <StyledText accessibilityRole="header" headingType={config.headingType} style={heading}>
        {config.text}
      </StyledText>
    );
  if (!name) return null;
  switch (fieldType) {
    case DynamicFieldType.Text:
      return <TextInputField name={name} placeholder={config.placeholder} />;
    case DynamicFieldType.CheckBox:
      return <CheckBoxField label={label} name={name} />;
    case DynamicFieldType.DropDownList:
      return <SelectField label={label} name={name} options={optionsOf(config)} />;
    case DynamicFieldType.RadioButtons:
      return <RadioButtonsField label={label} name={name} options={optionsOf(config).map((each) => each.label)} />;
    default:
      return null;
  }
};

/** Turns a field's description into its control, bound to the form around it. */
export const DynamicField = ({ config, spacing }: { config: DynamicFieldConfig; spacing?: number }) => {
  const styles = useStyle(STYLE);
  const control = useMemo(() => controlOf(config, styles.heading), [config, styles]);
  return <View style={{ marginBottom: spacing }}>{control}</View>;
};

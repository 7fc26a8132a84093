/*
 * Builds one form from a list of descriptions and shows single form controls below it. Each
 * description becomes a DynamicField, the yup schema holds the rules for their values, and
 * FormButton hands the values to onSubmit, which writes them into the caption. Nothing is sent
 * anywhere.
 */
import { useState } from 'react';
import { boolean, object, string } from 'yup';
import {
  Button,
  CheckBox,
  DynamicField,
  type DynamicFieldConfig,
  Form,
  FormButton,
  KvTextInput,
  RadioButton,
} from '../../../app/ui/form/ui';
import { Sample, Section } from './Section';

/**
 * The names are the keys of the submitted values and must match those in the schema. The fieldType
 * serves as React key in the list, so a second field of the same type would need another key.
 */
const fields: DynamicFieldConfig[] = [
  { fieldType: 'Heading', headingType: 'h4', text: 'Results by mail' },
  { fieldType: 'Text', name: 'school', placeholder: 'Your school' },
  { fieldType: 'DropDownList', name: 'province', label: 'Province', options: ['Eastern Cape', 'Gauteng', 'Limpopo'] },
  { fieldType: 'RadioButtons', name: 'language', label: 'Language', options: ['English', 'Afrikaans'] },
  { fieldType: 'CheckBox', name: 'agrees', label: 'I agree to the terms' },
];

/**
 * required() turns away an empty string as well as a missing one. boolean() alone would accept
 * false, hence isTrue.
 */
const schema = object({
  school: string().required('Please name your school.'),
  province: string().required('Please choose a province.'),
  language: string().required('Please choose a language.'),
  agrees: boolean().isTrue('Please agree to the terms.'),
});

export const Forms = () => {
  // Replaced by the values in the order of the fields, with spaces between. The Heading has no
  // name; join writes a missing value as nothing but keeps its space.
  const [sent, setSent] = useState('Nothing sent');
  return (
    <>
      <Section name="A form from descriptions">
        <Form validationMode="onBlur" validationSchema={schema}>
          {fields.map((config) => (
            <DynamicField config={config} key={config.fieldType} />
          ))}
          <Sample state={sent}>
            <FormButton
              onSubmit={(values) => setSent(fields.map(({ name = '' }) => values[name]).join(' '))}
              text="Send"
            />
          </Sample>
        </Form>
      </Section>
      <Section name="A form's controls">
        <KvTextInput label="With a mask" mask={{ type: 'custom', options: { mask: '999 999 9999' } }} />
        <KvTextInput disabled label="Disabled" value="Kleinrivier High" />
        <CheckBox checked label="Ticked" />
        <CheckBox alignRight checked disabled label="Disabled, at the right" />
        <RadioButton color="#21418d" label="In a colour" selected />
        <Button icon="icon_arrow_next" iconRight text="With an icon" />
        <Button disabled text="Disabled" />
        <Button loading text="Busy" />
      </Section>
    </>
  );
};

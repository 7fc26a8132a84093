/*
 * Runs the form controls inside a started app and looks at what reaches the submit handler, the
 * error handler and the analytics. Fields are filled and pressed as a user would do it, found by
 * their labels or texts. The spies are shared by all tests and emptied before each one, so the
 * counts of calls belong to a single test.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { object, string } from 'yup';
import { startApp, type TestApp, wait } from '../../../start/testing';
import { Analytics } from '../../analytics';
import {
  CheckBox,
  DynamicField,
  type DynamicFieldConfig,
  Form,
  FormButton,
  KvTextInput,
  SelectField,
  TextInputField,
} from './ui';

const provinces = [
  { value: 'ec', label: 'Eastern Cape' },
  { value: 'gp', label: 'Gauteng' },
];
const onSubmit = jest.fn();
const logEvent = jest.spyOn(Analytics, 'logEvent').mockImplementation();
const logged = () => logEvent.mock.calls.map(([{ analyticsName }]) => analyticsName);
/**
 * Submitting is asynchronous, as the form is checked first, so the handlers may be looked at only
 * after the wait.
 */
const send = () => {
  fireEvent.press(screen.getByText('Send'));
  return wait();
};

let app: TestApp;
// `mockClear` forgets the calls but keeps the empty implementation, so `logEvent` stays replaced.
beforeEach(async () => {
  app = await startApp();
  onSubmit.mockClear();
  logEvent.mockClear();
});

test('described fields submit their values by name, and one that makes no sense is left out', async () => {
  // The first four make sense. The others have a type that isn't drawn here, or an empty or
  // missing name.
  const fields: DynamicFieldConfig[] = [
    { fieldType: 'Text', name: 'school', placeholder: 'School' },
    { fieldType: 'CheckBox', name: 'agrees', label: 'I agree' },
    { fieldType: 'DropDownList', name: 'province', label: 'Province', options: provinces },
    { fieldType: 'RadioButtons', name: 'language', options: ['English', 'Afrikaans'] },
    { fieldType: 'Slider', name: 'unknown', label: 'Left out' },
    { fieldType: 'Image', name: 'image', label: 'Left out' },
    { fieldType: 'CheckBox', name: '', label: 'Left out' },
    { fieldType: 'DropDownList', label: 'Left out', options: provinces },
  ];
  app.render(
    <Form>
      {fields.map((config) => (
        <DynamicField config={config} key={`${config.name}`} />
      ))}
      <FormButton onSubmit={onSubmit} text="Send" />
    </Form>,
  );
  expect(screen.queryByText('Left out')).toBeNull();
  // The first submit happens before any input, to show that untouched fields hand over their
  // defaults and not undefined.
  await send();
  // The field has no label, so its placeholder serves as the accessibility label.
  fireEvent.changeText(screen.getByLabelText('School'), 'Kleinrivier');
  fireEvent.press(screen.getByText('I agree'));
  // The picker's event carries the value and its position; 'gp' is at 1. Only the value ends up in
  // the form.
  fireEvent(screen.getByLabelText('Province'), 'valueChange', 'gp', 1);
  fireEvent.press(screen.getByText('Afrikaans'));
  await send();
  expect(onSubmit.mock.calls).toEqual([
    [{ school: '', agrees: false, province: '', language: '' }],
    [{ school: 'Kleinrivier', agrees: true, province: 'gp', language: 'Afrikaans' }],
  ]);
});

test('an invalid form shows its messages, unless one is overridden, and submits nothing', async () => {
  const onError = jest.fn();
  const schema = object({ school: string().required('No school'), province: string().required('No province') });
  app.render(
    <Form validationSchema={schema}>
      <TextInputField name="school" />
      <SelectField name="province" options={provinces} overrideErrorMessage="" />
      <FormButton onError={onError} onSubmit={onSubmit} text="Send" />
    </Form>,
  );
  await send();
  // The override hides the message for the province, so one alert is left.
  expect(screen.getAllByRole('alert').map(({ props }) => props.children)).toEqual(['No school']);
  // Hiding a message doesn't make the field valid: the error handler still hears of both.
  expect(Object.keys(onError.mock.calls[0][0]).sort()).toEqual(['province', 'school']);
  expect(onSubmit).not.toHaveBeenCalled();
});

// Without a default from the form the field starts from its own, the empty text; otherwise it
// starts from 'Paarl'.
test.each([undefined, 'Paarl'])('a button waits until a field differs from its default, %s', async (school) => {
  // The second button shows that an explicit `disabled` wins over `disabledUntilDirty`, because
  // the caller's props are spread last.
  app.render(
    <Form defaultValues={school ? { school } : undefined} validationMode="onBlur">
      <TextInputField name="school" placeholder="School" />
      <FormButton disabledUntilDirty onSubmit={onSubmit} text="Send" />
      <FormButton disabled={false} disabledUntilDirty text="Always" />
    </Form>,
  );
  const field = screen.getByLabelText('School');
  // A blur starts the check in this mode, but changes no value, so the form isn't dirty yet.
  fireEvent(field, 'blur');
  await wait();
  expect(screen.getByLabelText('Send')).toBeDisabled();
  expect(screen.getByLabelText('Always')).toBeEnabled();
  fireEvent.changeText(field, 'K');
  await wait();
  expect(screen.getByLabelText('Send')).toBeEnabled();
  // Going back to the default makes the form clean again: what counts is the difference, not that
  // somebody typed.
  fireEvent.changeText(field, school ?? '');
  await wait();
  expect(screen.getByLabelText('Send')).toBeDisabled();
});

test('a text input logs its first change only, and only when somebody listens', () => {
  app.render(
    <>
      <KvTextInput label="Heard" onChangeText={() => {}} onFirstInteractedAnalytics="heard" />
      <KvTextInput label="Unheard" onFirstInteractedAnalytics="unheard" />
    </>,
  );
  // 'Heard' changes twice and may log once. 'Unheard' has an event name but no handler, so it logs
  // nothing.
  for (const label of ['Heard', 'Unheard', 'Heard']) fireEvent.changeText(screen.getByLabelText(label), 'a');
  expect(logged()).toEqual(['heard']);
});

test('a disabled check box only looks so', () => {
  const onPress = jest.fn();
  app.render(<CheckBox analyticsName="ticked" disabled label="I agree" onPress={onPress} />);
  fireEvent.press(screen.getByText('I agree'));
  // The press is logged and the handler is called once, without arguments.
  expect([logged(), onPress.mock.calls]).toEqual([['ticked'], [[]]]);
});

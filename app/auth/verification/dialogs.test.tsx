/*
 * Drives the verification dialogs as a reader would, by label and visible text, against a started
 * app with a scripted network. What counts is mostly the actions that were dispatched or the calls
 * that reached the network, and how often. The waits move through countdowns and answers, so their
 * order and lengths are part of each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ANNA, network, startApp, wait } from '../../../start/testing';
import { addProvider } from '../../analytics/testing';
import { ProfileError } from '../../framework';
import { signOut } from '../actions';
import { EnterMobileNumberDialog, EnterMobileNumberNewSubscriberDialog } from './EnterMobileNumberDialog';
import { EnterVerificationOTPDialog } from './EnterVerificationOTPDialog';
import { RequestPasswordReset } from './RequestPasswordReset';
import { VerifyEmailDialog } from './VerifyEmailDialog';

const GENERAL = 'Something has gone wrong, please try again later.';
const mobileNumber = '+27605550177';

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const press = (text: string) => fireEvent.press(screen.getByText(text));
/** Both presses land before anything is drawn again. */
const pressTwice = (text: string) => {
  // Looked up once, before the presses, because the first one may take the button away.
  const button = screen.getByText(text);
  // The outer act holds the redraw back until both presses are in. Without it each press would be
  // drawn separately and the second would prove nothing.
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
};

test('another country empties the field and brings its dial code', async () => {
  const app = await startApp({ reader: 'registered' });
  app.renderScreen(EnterMobileNumberDialog);
  type('Mobile number', '0605550177');
  press('+27');
  type('Search for a country or dial code', '+45');
  press('Denmark');
  // The field is empty after the change of country, so this press must send nothing. The single
  // payload expected below proves it.
  press('Next');
  type('Mobile number', '34412345');
  press('Next');
  await wait();
  expect(app.payloadsOf('profile/SEND_OTP_FOR_MOBILE_NUMBER_AND_UPDATE')).toMatchObject([
    { mobileNumber: '+4534412345' },
  ]);
});

// Covers the whole life of one request: held back while invalid, sent once, failed, and ready to
// be tried again.
test('a number is sent only while it is valid, once, and stays after a failure', async () => {
  network.answer(/sendotpforphonenumberupdate/i, 'no connection');
  const app = await startApp({ reader: 'registered', ready: true });
  const { names } = addProvider();
  app.renderScreen(EnterMobileNumberDialog);
  await wait();
  type('Mobile number', '605550177');
  // One digit fewer than the line before, so a number that was complete has to lose its validity
  // again.
  type('Mobile number', '60555017');
  press('Next');
  type('Mobile number', '0605550177');
  pressTwice('Next');
  // The loader has taken the button's place before any answer arrives.
  expect(screen.queryByText('Next')).toBeNull();
  await wait();
  // Three presses in all, one payload: the first met an invalid number and the last was the second
  // half of a double press.
  expect(app.payloadsOf('profile/SEND_OTP_FOR_MOBILE_NUMBER_AND_UPDATE')).toEqual([
    { mobileNumber, shouldResend: false },
  ]);
  // An array is truthy whatever it holds. The check lies in the getBy calls, which throw when
  // something isn't found.
  expect([screen.getByText(GENERAL), screen.getByText('Next'), screen.getByDisplayValue('060 555 0177')]).toBeTruthy();
  // Three edits of the field count as one interaction.
  expect(names().filter((name) => name === 'mobile_interacted')).toHaveLength(1);
});

test.each(['ben@readers.test', ANNA])('after a request whose reader has left, %s can send a number', async (next) => {
  // The first request is still without an answer when its reader signs out.
  const held = network.hold(/sendotpforphonenumberupdate/i);
  const app = await startApp({ reader: 'registered' });
  app.renderScreen(EnterMobileNumberDialog);
  type('Mobile number', '0605550177');
  press('Next');
  await wait();
  app.dispatch(signOut());
  await wait(1000);
  await app.signIn('registered', next);
  // The number is not typed again: the dialog has stayed mounted and kept it.
  press('Next');
  await wait();
  // A busy state left over from the first reader's request would have swallowed the second press,
  // leaving one call.
  expect(held).toHaveLength(2);
});

test.each([
  [
    { data: { success: false, error: ProfileError.OtpVerificationFailed } },
    'Please enter the correct OTP or send a new OTP.',
  ],
  [{ data: { success: false, error: ProfileError.PhoneNumberAlreadyInUse } }, /already in use/],
  [{ data: { success: false } }, GENERAL],
  [{ status: 500 }, GENERAL],
])('a PIN that is answered with %j can be tried again', async (answer, text) => {
  network.answer(/checkotp/i, answer);
  const app = await startApp({ reader: 'registered' });
  app.renderScreen(EnterVerificationOTPDialog, { mobileNumber });
  // Three digits are too few, so this press sends nothing. The count of two calls at the end
  // relies on that.
  type('OTP', '482');
  press('Verify');
  type('OTP', '4827');
  // The second round shows that a failure leaves both the PIN and the button usable.
  for (const _ of [1, 2]) {
    press('Verify');
    await wait();
    expect(screen.getByText(text)).toBeTruthy();
  }
  expect(network.calls(/checkotp/i)).toHaveLength(2);
});

// The last row has no mode and so takes the path of a changed address. The rows expect
// shouldResend or its counterpart to tell a repeat from a first request.
test.each([
  [
    EnterVerificationOTPDialog,
    { mobileNumber },
    'profile/SEND_OTP_FOR_MOBILE_NUMBER_AND_UPDATE',
    { shouldResend: true },
  ],
  [
    EnterVerificationOTPDialog,
    { mobileNumber, shouldResetPassword: true },
    'profile/SEND_OTP_RESET_PASSWORD',
    { shouldResend: true },
  ],
  [
    VerifyEmailDialog,
    { email: ANNA, mode: 'verify subscribed' },
    'user/SEND_EMAIL_VERIFICATION',
    { shouldDisplayVerifyEmailDialog: false },
  ],
  [VerifyEmailDialog, { email: ANNA, password: 'typed' }, 'user/REQUEST_UPDATE_EMAIL', { currentPassword: 'typed' }],
])('"Resend" comes after a minute and begins the next (%#)', async (Dialog, params, action, payload) => {
  const app = await startApp({ reader: 'registered' });
  // The dialogs take different params, and never lets one call serve them all.
  app.renderScreen<never>(Dialog, params);
  // 18 of the 60 seconds are gone, which leaves 42.
  await wait(18_000);
  expect(screen.getByText('Resend in 00:42')).toBeTruthy();
  await wait(42_000);
  // Exactly a minute has passed, and the link is offered only after it, hence one more second
  // below.
  expect(screen.getByText('Resend in 00:00')).toBeTruthy();
  await wait(1000);
  pressTwice('Resend');
  await wait(1000);
  expect(screen.getByText('Resend in 00:59')).toBeTruthy();
  // The list must match in length too, so the double press may yield just one action.
  expect(app.payloadsOf(action)).toMatchObject([payload]);
});

// The address survives the trip to the other form and back, while the number doesn't: the last
// press meets an empty field.
test('a reset mails nothing to a malformed address, and forgets a number that is no longer shown', async () => {
  const app = await startApp();
  app.renderScreen(RequestPasswordReset);
  type('Email address', 'anna@');
  press('Next');
  expect(screen.getByText('Please enter a valid email address.')).toBeTruthy();
  press('Reset with mobile number instead');
  type('Mobile number', '0605550177');
  press('Reset with email address instead');
  expect(screen.getByDisplayValue('anna@')).toBeTruthy();
  press('Reset with mobile number instead');
  press('Next');
  await wait();
  expect(app.typesSeen().filter((each) => /FORGOT_PASSWORD|SEND_OTP/.test(each))).toEqual([]);
});

test('leaving the question after a purchase completes the registration', async () => {
  const app = await startApp({ reader: 'subscriber' });
  const { unmount } = app.renderScreen(EnterMobileNumberNewSubscriberDialog, {});
  await wait();
  expect(screen.getByText(/You’ve subscribed!/)).toBeTruthy();
  expect(screen.queryByText('Verify with email instead')).toBeNull();
  // A function, so that the actions are counted afresh before and after the unmount.
  const completions = () => app.typesSeen().filter((each) => each.endsWith('completeRegistrationFlow')).length;
  expect(completions()).toBe(0);
  // Unmounting stands for leaving by whatever way, without an answer to the question.
  unmount();
  expect(completions()).toBe(1);
});

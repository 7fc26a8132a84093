/*
 * Renders the profile's screens and dialogs in a started app, presses and types as a reader would,
 * and compares what is shown with the actions and requests that follow. The mail composer and the
 * log files are replaced, so a test can read the mails or make one fail. Some tests keep a screen
 * mounted while one reader leaves and another signs in, because state held inside a component
 * outlives such a change unless it is cleared.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { composeMail } from '../../platform/mail';
import { ANNA, network, startApp, wait } from '../../start/testing';
import { signOut, updateEmailVerifiedState } from '../auth';
import { RouteNames } from '../navigation';
import { MyProfileDetailsScreen } from './details/MyProfileDetailsScreen';
import { ChangeEmailDialog } from './email/ChangeEmailDialog';
import { RollbackEmailDialog } from './email/RollbackEmailDialog';
import { ProfileTab } from './tab/ProfileTab';
import { ChangeUsernameDialog } from './username/ChangeUsernameDialog';
import { MyCommentsScreen } from './username/MyCommentsScreen';
import { UsernameUpdate } from './username/UsernameUpdate';

// Jest lifts these mocks above the imports, so the screens already load with the replaced modules.
jest.mock('../../platform/mail', () => ({ composeMail: jest.fn(async () => {}) }));
jest.mock('../../platform/fileLog', () => ({ fileLog: { files: async () => ['today.log'] } }));

beforeEach(() => {
  for (const method of ['log', 'warn', 'error'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  // Forgets the calls of the test before, but keeps the implementation that resolves.
  jest.mocked(composeMail).mockClear();
});

const hasProfile = (phonenumber: string | null) =>
  network.answer('GET /v1/profile', { data: { profile: { username: 'anna', phonenumber } } });
/**
 * Fails when no button or more than one has this name, so each press also checks that the button
 * is unique.
 */
const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await wait();
};

describe('the tab', () => {
  const callsToAction = /has been paused|Secure your profile|Get access to/;

  // The rows show an order of precedence: a paused subscription comes before a missing number, the
  // number before the address, and both before the offer. The first row lacks number and address
  // too, yet asks only about the pause.
  test.each([
    [{ zq_suspended: 'true' }, null, false, /has been paused/, 1],
    ['subscriber', null, false, /verify your mobile number/, 1],
    ['subscriber', '+27605550100', false, /verify your email address/, 1],
    ['registered', '+27605550100', true, /Get access to/, 0],
    ['subscriber', '+27605550100', true, undefined, 0],
  ] as const)(
    'asks %j with the number %s and a verified address (%s): %s',
    async (reader, number, isVerified, text, dots) => {
      hasProfile(number);
      const app = await startApp({ reader });
      app.dispatch(updateEmailVerifiedState({ isVerified }));
      app.render(<ProfileTab />);
      // Comparing the whole list, not just looking for the text, proves that no second call to
      // action is shown beside the expected one.
      expect(screen.queryAllByText(callsToAction)).toEqual(text ? [screen.getByText(text)] : []);
      expect(screen.queryAllByTestId(/PendingIndicator$/)).toHaveLength(dots);
      expect(screen.queryByText('Sign in')).toBeNull();
    },
  );

  test.each([
    [false, 'auth/SIGN_OUT'],
    [true, 'analytics/EVENT'],
  ])('with isAuthOn %s, its one "Sign out" begins with %s', async (isAuthOn, type) => {
    // Only one switch is given, so the cast lets a partial configuration through the type check.
    const app = await startApp({ reader: 'registered', config: { journeySwitches: { isAuthOn } } as never });
    app.render(<ProfileTab />);
    await press('Sign out');
    await wait(2000);
    expect(app.typesSeen()).toContain(type);
    // With the switch on, the plain sign-out action must not be seen at all, though the reader
    // ends up signed out either way.
    expect(app.typesSeen().includes('auth/SIGN_OUT')).toBe(!isAuthOn);
    expect(screen.getByText('Already have a profile?')).toBeTruthy();
    expect(screen.queryByText('Sign out')).toBeNull();
  });

  test('a bug report that cannot carry the log goes without it', async () => {
    (await startApp()).render(<ProfileTab />);
    // Only the first mail is refused; the second, without the log, goes through.
    jest.mocked(composeMail).mockRejectedValueOnce(new Error('No room'));
    await press('Report a Bug');
    const [first, second] = jest.mocked(composeMail).mock.calls.map(([mail]) => mail);
    expect(second).toMatchObject({ subject: 'Zentora App Feedback', body: expect.stringContaining('Device:') });
    // Apart from the attachments both mails are equal, so the fallback loses neither the body nor
    // the recipient.
    expect(first).toEqual({ ...second, attachments: ['today.log'] });
  });

  test('ten taps on the notice within ten seconds open the debug screen; a late one is the first', async () => {
    const app = await startApp();
    app.render(<ProfileTab />);
    const routesAfter = (taps: number) => {
      for (let tap = 0; tap < taps; tap += 1) fireEvent.press(screen.getByText(/All rights reserved/));
      return app.payloadsOf(RouteNames.NAVIGATE).map(({ route }) => route);
    };
    routesAfter(5);
    await wait(10_001);
    // Five early taps and these nine make fourteen. If the five still counted after 10,001 ms, the
    // screen would have opened by now.
    expect(routesAfter(9)).toEqual([]);
    // The first of these ten taps is the tenth in its row and opens the screen. The nine that
    // remain are too few to open it again.
    expect(routesAfter(10)).toEqual([RouteNames.DebugV2]);
  });
});

test('the dialog refuses the present username, also between blanks, until the next edit', async () => {
  hasProfile(null);
  (await startApp({ reader: 'subscriber' })).renderScreen(ChangeUsernameDialog);
  // The blanks around the name must not make it pass as a new one.
  fireEvent.changeText(screen.getByLabelText('Enter new username'), ' anna ');
  await press('Update username');
  expect(screen.getByRole('alert')).toHaveTextContent('You are already using this username. Please try again.');
  expect(screen.getByRole('button', { name: 'Update username' })).toBeDisabled();
  // The refusal is made on the device, before any request goes out.
  expect(network.calls(/updateusername/)).toEqual([]);
  fireEvent.changeText(screen.getByLabelText('Enter new username'), 'annie');
  expect(screen.getByRole('button', { name: 'Update username' })).toBeEnabled();
});

test('the form shows the same refusal twice', async () => {
  (await startApp({ reader: 'subscriber' })).render(<UsernameUpdate />);
  network.answer(/updateusername/, { data: { success: false, reasons: [{ fieldMessage: 'Taken.' }] } });
  await press('Save username');
  expect(screen.getByRole('alert')).toHaveTextContent('Please enter a username.');
  // Both names get the same refusal. The alert has to vanish on the edit and come back, which
  // would fail if the form only reacted to a changed text.
  for (const name of ['one', 'other']) {
    fireEvent.changeText(screen.getByLabelText('Enter your username to comment'), name);
    expect(screen.queryByRole('alert')).toBeNull();
    await press('Save username');
    expect(screen.getByRole('alert')).toHaveTextContent('Taken.');
  }
});

// The first two addresses are refused before a request is made. The third goes out together with
// the typed password.
test.each([
  [ANNA, 'You are already using this email address. Please try again.', []],
  ['anna at home', 'Please enter a valid email address.', []],
  ['new@readers.test', undefined, [{ email: 'new@readers.test', currentPassword: 'typed' }]],
])('the new address "%s": %s', async (address, refusal, requests) => {
  const app = await startApp({ reader: 'registered' });
  app.renderScreen(ChangeEmailDialog);
  fireEvent.changeText(screen.getByLabelText('Enter new email address'), address);
  fireEvent.changeText(screen.getByLabelText('Enter your password'), 'typed');
  await press('Submit');
  expect(app.payloadsOf('user/REQUEST_UPDATE_EMAIL')).toEqual(requests);
  if (refusal) expect(screen.getByRole('alert')).toHaveTextContent(refusal);
});

test('a recovery link whose code cannot be read still offers the mail to support', async () => {
  const app = await startApp();
  app.renderScreen(RollbackEmailDialog, { oobCode: 'spent' });
  await press('Contact support');
  expect(app.payloadsOf('user/REQUEST_ACTION_CODE_INFO')).toEqual([{ oobCode: 'spent' }]);
  // No address could be read from the code, so the sentence has to work without one.
  expect(screen.getByText('sign-in email for Zentora was changed.')).toBeTruthy();
  expect(composeMail).toHaveBeenCalledWith(
    expect.objectContaining({ subject: 'Customer Support: Update email address' }),
  );
});

test('over the details of a reader who has left, the next subscriber can delete their profile', async () => {
  const subscription = { status: 'Active', paymentMethod: { paymentMethodTypeId: 4 } };
  network.answer(/accountsummary/, { data: { subscription, basicInfo: {} } });
  const app = await startApp({ reader: 'subscriber', gates: { showDeleteProfileButtonAndroid: true } });
  jest.replaceProperty(globalThis, '__APP__', { ...__APP__, googlePlayServices: true });
  app.renderScreen(MyProfileDetailsScreen);
  // The screen stays mounted through the sign-out and the next sign-in, so anything it remembers
  // of the first reader would show up in the second one's button.
  app.dispatch(signOut());
  await wait(1000);
  await app.signIn('subscriber', 'ben@readers.test');
  await press('Delete my profile');
  expect(app.payloadsOf(RouteNames.NAVIGATE)).toMatchObject([{ route: RouteNames.DeleteProfileConfirmation }]);
});

test('a username that was begun is not offered to the next reader', async () => {
  const app = await startApp({ reader: 'subscriber' });
  app.renderScreen(MyCommentsScreen);
  fireEvent.changeText(screen.getByLabelText('Enter your username to comment'), 'annie');
  app.dispatch(signOut());
  await wait(1000);
  await app.signIn('subscriber', 'ben@readers.test');
  // The same field is still on screen, so the text typed by the first reader must have been
  // cleared from it.
  expect(screen.getByLabelText('Enter your username to comment').props.value).toBe('');
});

/*
 * Drives the password reset through the real screens, against a faked identity provider and
 * network. Small helpers open a dialog, type and press, and build on each other: `byLink` and
 * `byPin` both stop at the step that creates a password, so one test can run over both. The later
 * tests cover a slow confirmation, a used link, a stored busy state and failed resends. Answers
 * and failures have to be set up before the press that needs them.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ANNA, identity, network, wait } from '../../../start/testing';
import { continueResetPasswordFlow } from '../../auth';
import { NavigationActions } from '..';
import { watchLog } from '../testing';
import { control, openDialogs, press, SETTLED, startAccount, type } from './testing';

const BEN = 'ben@readers.test';
/**
 * Strong enough for the provider to accept, unlike 'weak' in the first test.
 */
const NEW = 'Kokerboom-7';
/**
 * The text that `apologise` shows, without the 'auth~' prefix of its translation key.
 */
const OOPS = 'Oops, something went wrong. Please try again.';
const SEND_PIN = 'POST /v1/authentication/sendotp';

/**
 * The default is worked out at each call, so it takes the code of the newest mail at that moment.
 * With one mail sent, a second call opens the same link again, which is how the used link is
 * tested.
 */
const openLink = async (oobCode = identity.mails.at(-1)?.code ?? '') => {
  act(() => continueResetPasswordFlow({ oobCode, email: '' }));
  await wait();
  await wait(SETTLED);
};
const toMailSent = async () => {
  const app = await startAccount();
  await app.open(NavigationActions.navToResetPasswordEmailAddress());
  type('Email address', ANNA);
  await press('Next');
  return app;
};
/**
 * The answer for sending the PIN is registered first, because pressing Next makes the request.
 */
const toPin = async () => {
  network.answer(SEND_PIN, { data: { success: true } });
  const app = await startAccount();
  await app.open(NavigationActions.navToResetPasswordMobileNumber());
  type('Mobile number', '0605550177');
  await press('Next');
  return app;
};
const createPassword = async (password: string) => {
  type('Password', password);
  await press('Create password');
};

beforeEach(() => {
  watchLog();
  identity.addAccount(ANNA);
});
// Removes the spy on `confirmPasswordReset`, so that a delayed confirmation can't leak into the
// next test.
afterEach(() => jest.restoreAllMocks());

const byLink = async () => {
  const app = await toMailSent();
  expect(openDialogs()).toEqual(['resetPasswordEmailSent']);
  await openLink();
  return app;
};
/**
 * The confirmed PIN is answered with a custom token for the account. This way of resetting signs
 * the reader in, which the screen has to undo at the end.
 */
const byPin = async () => {
  const app = await toPin();
  network.answer('POST /v1/authentication/authenticate', {
    data: { success: true, token: identity.customTokenFor(ANNA) },
  });
  type('OTP', '4827');
  await press('Verify');
  return app;
};

test.each([
  ['a link', byLink],
  ['a PIN', byPin],
])('a reset by %s refuses a weak password, and ends with nobody signed in', async (_, begin) => {
  const app = await begin();
  expect(openDialogs()).toEqual(['resetPasswordCreatePassword']);
  // The refusal shows twice, as an alert at the field and as one snackbar, and the dialog stays
  // open for the second attempt.
  await createPassword('weak');
  expect(screen.getByRole('alert')).toHaveTextContent('Invalid password');
  expect(app.snackbars).toEqual([OOPS]);

  await createPassword(NEW);
  expect(openDialogs()).toEqual(['resetPasswordSuccess']);
  // Signing in with the new password proves that it was really changed, and no dialog is left
  // afterwards.
  await press('Sign in');
  type('Email address', ANNA);
  type('Password', NEW);
  await press('Sign in with email');
  expect(openDialogs()).toEqual([]);
});

test('a reset by a link that is confirmed late leaves alone whoever has signed in since', async () => {
  await byLink();
  // Stands in for the provider's call and resolves after 5 seconds. That leaves time for the
  // second reader to sign in while the reset is still pending.
  const later = () => new Promise<void>((done) => setTimeout(done, 5000));
  jest.spyOn(identity.provider, 'confirmPasswordReset').mockImplementationOnce(later);
  await createPassword(NEW);
  identity.addAccount(BEN);
  await identity.provider.signInWithEmailAndPassword(BEN, identity.PASSWORD);
  await wait(5000);
  await wait(SETTLED);
  // Nobody was signed in at the submit and somebody is at its end, so the screen closes without
  // signing out and without the success step.
  expect([identity.provider.currentUser()?.email, openDialogs()]).toEqual([BEN, []]);
});

test('a used link has its text, never the success step', async () => {
  await byLink();
  await createPassword(NEW);
  await press('Close');
  await openLink();
  await createPassword(NEW);
  expect(screen.getByRole('alert')).toHaveTextContent('This link is invalid, or has already been used');
  expect(openDialogs()).toEqual(['resetPasswordCreatePassword']);
});

test('a reset by PIN during which the app ended leaves no loader behind', async () => {
  // Starts from a stored state in which the PIN's flow is busy. The next line checks that the
  // state survived the start, since otherwise the test would pass for no reason.
  const app = await startAccount({ stored: { root: { authentication: { updatePasswordInfo: { status: 'Busy' } } } } });
  expect(app.getState().authentication.updatePasswordInfo.status).toBe('Busy');
  await openLink('code');
  // The button is drawn only when neither flow is busy, so finding it shows that the old mark was
  // cleared.
  expect(control('Create password')).toBeTruthy();
});

test('a mail that could not be sent again is told', async () => {
  const app = await toMailSent();
  fireEvent.press(screen.getByText('Resend'));
  await wait(SETTLED);
  // The first resend works: two mails and no apology. Only then is the failure armed, so the
  // single snackbar at the end belongs to the second resend.
  expect([identity.mails.length, app.snackbars]).toEqual([2, []]);
  identity.failNext('sendPasswordResetEmail', 'auth/too-many-requests');
  fireEvent.press(screen.getByText('Resend'));
  await wait(SETTLED);
  expect(screen.getByText('We sent another email to')).toBeTruthy();
  expect(app.snackbars).toEqual([OOPS]);
});

test('a PIN that could not be sent again is told; a check without a connection keeps what was typed', async () => {
  const app = await toPin();
  // Both the check and the sending of the PIN lose their connection from here on. The first
  // sending has already succeeded in `toPin`.
  network.answer(/authentication/, 'no connection');
  network.answer(SEND_PIN, 'no connection');
  await wait(61_000);
  await press('Resend');
  expect(app.snackbars).toEqual([OOPS]);
  type('OTP', '4827');
  await press('Verify');
  // A lost connection is not reported as a wrong PIN: there is no alert, and the typed digits
  // remain, so the reader can press Verify again.
  expect([screen.queryByRole('alert'), screen.getByLabelText('OTP').props.value]).toEqual([null, '4827']);
  expect(control('Verify')).toBeEnabled();
});

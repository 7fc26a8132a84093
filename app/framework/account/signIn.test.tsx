/*
 * Runs the sign-in dialog and some neighbouring screens inside a started app, with a test identity
 * provider in place of the real service. The tests press, type and wait as a reader would, then
 * compare the logged events, the open dialogs and the state. They centre on timing: double
 * presses, answers that come late, and dialogs reopened while they close. The last ones cover
 * dialling the call centre, the profile's PIN screen and the masking of text.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { links } from '../../../platform/links';
import { ANNA, identity, wait } from '../../../start/testing';
import { getUserState } from '../../auth';
import { RouteNames, route } from '../../navigation';
import { NavigationActions, TextUtilities } from '..';
import { control, openDialogs, press, SETTLED, startAccount, type } from './testing';

/**
 * The account has to exist before the app starts the sign-in, or the correct password would be
 * refused as well.
 */
const toSignIn = async (start?: Parameters<typeof startAccount>[0]) => {
  identity.addAccount(ANNA);
  const app = await startAccount(start);
  await app.open(NavigationActions.navToSignIn());
  return app;
};
const fillIn = (email: string, password: string) => {
  type('Email address', email);
  type('Password', password);
};

afterEach(() => jest.restoreAllMocks());

test('bad input is refused without a request, and a double press signs in once', async () => {
  const request = jest.spyOn(identity.provider, 'signInWithEmailAndPassword');
  const app = await toSignIn();
  fillIn('an', identity.PASSWORD);
  await press('Sign in with email');
  // Two characters are below SHORTEST_EMAIL, so the button is disabled and no login_submit is
  // logged. In the loop below, “ann” has three and gets past the button, only to be refused with a
  // message.
  expect(app.logged()).toEqual(['login_view', 'login_interacted']);
  for (const [email, password, text] of [
    ['ann', identity.PASSWORD, 'Invalid email address'],
    [ANNA, 'no capital 1', 'Invalid password'],
  ] as const) {
    fillIn(email, password);
    await press('Sign in with email');
    expect(screen.getByRole('alert')).toHaveTextContent(text);
  }
  expect(request).not.toHaveBeenCalled();

  fillIn(ANNA, identity.PASSWORD);
  // Both submits are fired without waiting in between, so the second meets a request that is still
  // under way.
  fireEvent(screen.getByLabelText('Password'), 'submitEditing');
  fireEvent(screen.getByLabelText('Password'), 'submitEditing');
  await press('Sign in with Google');
  expect(request).toHaveBeenCalledTimes(1);
  // Both events stem from the two refused presses in the loop. Submitting from the keyboard signs
  // in without the button, and so without its event.
  expect(app.logged().filter((name) => name.startsWith('login_'))).toEqual(['login_submit', 'login_submit']);
  expect(openDialogs()).toEqual([]);
  expect(getUserState()).toBe(app.getState().authentication.user);
  expect(app.getState().auth.user?.email).toBe(ANNA);
});

test.each([
  ['closed', () => fireEvent.press(control('Close'))],
  ['covered', () => {}],
])('a late success of a dialog that was %s takes no other screen with it', async (_, meanwhile) => {
  const app = await toSignIn();
  // Taken before the spy replaces it; the mock would otherwise end up calling itself.
  const signIn = identity.provider.signInWithEmailAndPassword;
  jest.spyOn(identity.provider, 'signInWithEmailAndPassword').mockImplementation(async (...given) => {
    await new Promise((answered) => setTimeout(answered, 5000));
    return signIn(...given);
  });
  fillIn(ANNA, identity.PASSWORD);
  await press('Sign in with email');
  meanwhile();
  await app.open(route(RouteNames.V2ResetPasswordSuccessModal));
  // The delay of the answer began before this wait, so 5000 more is enough for it to arrive in
  // both cases.
  await wait(5000);
  expect(app.getState().authentication.signInInfo.status).toBe('Success');
  // In the covered case the sign-in dialog must be gone from underneath, while the one on top
  // stays.
  expect(openDialogs()).toEqual(['resetPasswordSuccess']);
});

test('every focus forgets the last failure, and a dialog reopened while it closes is empty', async () => {
  const app = await toSignIn();
  fillIn('ann', 'hush');
  await press('Sign in with email');
  await app.open(route(RouteNames.V2ResetPasswordSuccessModal));
  // Reading the log also empties it, so the next expectation sees only what the press on Close
  // brings about.
  app.logged();
  await press('Close');
  expect(app.logged()).toEqual(['nav_back', 'nav_back', 'login_view']);
  expect(screen.queryByRole('alert')).toBeNull();
  // The dialog stayed mounted under the other one, so its typed password is kept although the
  // failure is forgotten.
  expect(screen.getByDisplayValue('hush')).toBeTruthy();

  fireEvent.press(control('Close'));
  // Short enough to catch the dialog still closing. Opening it then must give a fresh one, not
  // bring back the old one with its text.
  await wait(50);
  await app.open(NavigationActions.navToSignIn());
  expect(screen.getByLabelText('Password').props.value).toBe('');
  expect(app.logged()).toEqual(['nav_back', 'nav_back', 'login_view']);
});

test('a double press is one step, also where the next step has a link in the same place', async () => {
  await toSignIn();
  fireEvent.press(control('Sign up for FREE'));
  await wait(150);
  // Both dialogs draw this link through OtherWays at the same spot, so a quick second press lands
  // on the register dialog's link. If it counted, the reader would be back at signing in.
  fireEvent.press(control('Sign in'));
  await wait(SETTLED);
  expect(openDialogs()).toEqual(['register']);
});

test.each([
  ['021 555 0143', ['tel:0215550143']],
  ['', []],
])('"Need help?" with the number "%s" dials %j', async (callCenterNumber, dialled) => {
  const dial = jest.spyOn(links, 'openOutside').mockResolvedValue(undefined);
  await toSignIn({ config: { customerSupport: { callCenterNumber } } });
  // queryAllByText gives an empty list where getByText would throw, so the case that dials nothing
  // passes with or without the row.
  for (const row of screen.queryAllByText('Need help?')) fireEvent.press(row);
  await wait();
  expect(dial.mock.calls.flat()).toEqual(dialled);
});

test('the profile’s PIN screen logs and closes, and sends nothing', async () => {
  const app = await startAccount({ config: { authentication: { otpLength: 6 } } });
  await app.open(route(RouteNames.V2ProfileCaptureMobileNumberEnterOTPModal));
  expect(screen.getByText('Please enter the 4-digit code SMSed to ****')).toBeTruthy();
  app.since();
  for (const pin of ['1234', '123456']) {
    type('OTP', pin);
    await press('Verify');
  }
  await press('Change mobile number');
  // Two PINs are typed but only one otp_submit is logged: with otpLength 6, the four digits of
  // 1234 are too few. Typing twice also logs otp_interacted just once.
  expect(app.logged()).toEqual(['otp_view', 'otp_interacted', 'otp_submit', 'login_forgot_otp_link', 'nav_back']);
  expect(app.typesSeen().filter((each) => each.startsWith('authentication/'))).toEqual([]);
  expect(openDialogs()).toEqual([]);
});

// The part from start to end is cut out by position, but the mask replaces the first place where
// that text occurs. In the second row positions 5 to 9 hold “bcde”, found first at 1. In the third
// that part is empty, so the mask goes in front. In the fourth, -1 counts as 0 and the bounds
// swap, which selects “ab”; the mask “$&” is inserted literally and not as a replacement pattern.
test.each([
  ['abcdefghijkl', 5, 9, '****', 'abcde****jkl'],
  ['abcdebcdexyz', 5, 9, '****', 'a****bcdexyz'],
  ['abcde', 5, 9, '****', '****abcde'],
  ['abcde', 2, -1, '$&', '$&cde'],
])('%s masked from %i to %i with %s is %s', (text, start, end, mask, masked) => {
  expect(TextUtilities.maskText(text, start, end, mask)).toBe(masked);
});

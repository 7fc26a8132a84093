/*
 * Renders `AuthDialog` over a started app, then types and presses as a reader would. Most identity
 * calls are swapped for slow ones, and the tests check that a late answer or failure touches only
 * the form that asked for it. `open` has to come first, because `type` and `press` search the
 * rendered screen. The waits match the delays of the slow calls.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { ANNA, identity, network, startApp, wait } from '../../../start/testing';
import { confirmedPasswordReset, showAuth } from '../actions';
import { DialogStates } from '../dialogStates';
import { errorMap } from '../identity/errors';
import { KorvaneAuth } from '../identity/KorvaneAuth';
import { AuthDialog } from './AuthDialog';

/**
 * `open` adds an account for ANNA only, so a look-up of this address leads to the choice of a
 * password.
 */
const NEW = 'new@readers.test';

/**
 * Sends both events by which a text field can report its text, so it doesn't matter which of them
 * the field listens to.
 */
const type = (label: string, text: string) => {
  const field = screen.getByLabelText(label);
  fireEvent(field, 'change', { nativeEvent: { text } });
  fireEvent.changeText(field, text);
};
const press = async (text: string) => {
  fireEvent.press(screen.getByText(text));
  await wait();
};
/**
 * The mode is dispatched before the rendering, so the dialog mounts with the form under test.
 */
const open = async (mode: (typeof DialogStates)[keyof typeof DialogStates]) => {
  const app = await startApp();
  identity.addAccount(ANNA);
  app.dispatch(showAuth({ mode }));
  app.renderScreen(AuthDialog);
  await wait();
  return app;
};

describe('a look-up of an address that takes three seconds', () => {
  const lookUp = async (answer: () => Promise<string[]> = async () => ['password']) => {
    const later = () => new Promise<void>((done) => setTimeout(done, 3000));
    // Slow only once: a second look-up gets the ordinary answer at once. The timer starts with the
    // call, not with this line.
    jest.spyOn(KorvaneAuth, 'fetchSignInMethodsForEmail').mockImplementationOnce(() => later().then(answer));
    await open(DialogStates.SignUpGeneral);
    type('Enter your email address', ANNA);
    // Returns while the answer is still on its way, which leaves the caller three seconds to
    // change the form.
    await press('Sign up with email');
  };

  test('doesn’t answer for the address that has taken its place', async () => {
    await lookUp();
    // The late answer `['password']` belongs to ANNA and would lead to the password form. That the
    // new address is still displayed shows that it was dropped.
    type('Enter your email address', NEW);
    await wait(3000);
    expect(screen.getByDisplayValue(NEW)).toBeTruthy();
    await press('Sign up with email');
    expect(screen.getByText('Create a profile')).toBeTruthy();
  });

  // With `undefined`, `lookUp` falls back on its default answer, `['password']`.
  test.each([
    ['has an answer', undefined],
    ['fails', () => Promise.reject(new Error())],
  ])('and %s leaves the form alone that the reader has gone on to', async (_, answer) => {
    await lookUp(answer);
    // Changes the mode, so the look-up no longer matches what is shown. Otherwise an answer would
    // replace this form, and a failure would put its message there.
    await press('Sign in');
    type('Enter your password', 'half a pass');
    await wait(3000);
    expect(screen.getByDisplayValue('half a pass')).toBeTruthy();
    expect(screen.queryByText(errorMap['auth/internal-error'])).toBeNull();
  });

  // Here neither address nor mode has changed, so the failure counts. The slow call is used up,
  // and the second press finds ANNA's account.
  test('and fails says so, and can be asked for again', async () => {
    await lookUp(() => Promise.reject(new Error()));
    await wait(3000);
    expect(screen.getByText(errorMap['auth/internal-error'])).toBeTruthy();
    await press('Sign up with email');
    expect([screen.queryByText(errorMap['auth/internal-error']), screen.getByText(ANNA)]).toEqual([
      null,
      expect.anything(),
    ]);
  });
});

test('a refused sign-in says so in its own form only', async () => {
  const refused = errorMap['auth/wrong-password'];
  const app = await open(DialogStates.SignIn);
  const later = async () => {
    await new Promise((done) => setTimeout(done, 5000));
    throw new Error('auth/wrong-password');
  };
  // Not limited to one call: both sign-ins below have to be refused late.
  jest.spyOn(KorvaneAuth, 'signInWithProvider').mockImplementation(later);
  const signIn = async () => {
    type('Email address', ANNA);
    type('Enter your password', 'Wrong-123');
    await press('Sign in with email');
  };
  // The empty field goes by this label. Once filled it is called 'Email address', the label that
  // `signIn` looks for.
  type('Enter your email address', ANNA);
  await signIn();
  await wait(5000);
  expect(screen.getByText(refused)).toBeTruthy();

  await signIn();
  await press('Sign up for FREE');
  type('Enter your email address', NEW);
  await press('Sign up with email');
  type('Enter your password', 'Kokerboom-7');
  // Keeps the registration unanswered, so it is still running when the refusal of the sign-in
  // arrives.
  network.hold('POST /v1/profile/register');
  await press('Create a profile');
  app.since();
  await wait(5000);
  // Proves that the late refusal did come; without it the next check could pass because nothing
  // had happened.
  expect(app.typesSeen()).toContain('auth/SIGN_IN_FAILED');
  // The refusal of the old form must neither show its text nor end the busy state of the
  // registration.
  expect([screen.queryByText(refused), app.getState().auth.signIn.signingIn]).toEqual([null, true]);
});

test('a reset whose link turns out to be used says nothing in the form that was opened since', async () => {
  const app = await open(DialogStates.SignIn);
  const late = () =>
    new Promise<void>((_, fail) => setTimeout(() => fail(new Error('auth/invalid-action-code')), 3000));
  jest.spyOn(KorvaneAuth, 'confirmPasswordReset').mockImplementationOnce(late);
  app.dispatch(confirmedPasswordReset({ oobCode: 'used', email: ANNA, password: 'Kokerboom-7' }));
  await wait(3000);
  // The reader still hears of the failure, but outside the form, which didn't ask for the reset.
  expect(app.snackbars).toEqual([errorMap['auth/invalid-action-code']]);
  expect(screen.queryByText(errorMap['auth/invalid-action-code'])).toBeNull();
});

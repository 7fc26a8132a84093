/*
 * Drives the sign-up form inside the started app: a test sets how the network will answer, then
 * the form is drawn, filled in and sent, and the screen or the recorded calls are checked. Each
 * test goes through send, which keeps that order for all of them.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { type Answer, network, startApp, wait } from '../../../start/testing';
import { SignUpFormWidget } from './SignUpFormWidget';

const SIGN_UP = /subscribenoauth/i;
const FAILURE = 'Unfortunately we could not sign you up. Please try again.';
const field = () => screen.getByPlaceholderText('Email address');
const button = () => screen.getByRole('button', { name: 'Sign up' });

const send = async (email: string, answer: Answer | 'never') => {
  // The answer has to be in place before the press, because the request goes out with it.
  if (answer === 'never') network.hold(SIGN_UP);
  else network.answer(SIGN_UP, answer);
  (await startApp()).render(<SignUpFormWidget />);
  fireEvent.changeText(field(), email);
  // An empty form has a disabled button, so the typed address must be taken in before the press
  // can do anything.
  await wait();
  fireEvent.press(button());
  await wait();
  await wait();
};

test('what is no address is not sent', async () => {
  await send('lerato', {});
  screen.getByText('Please enter a valid email address.');
  expect(network.calls(SIGN_UP)).toEqual([]);
});

test.each<Answer>([{ data: { success: false } }, 'no connection'])(
  'the answer %j says so until the field is entered',
  async (answer) => {
    await send('lerato@readers.test', answer);
    screen.getByText(FAILURE);
    fireEvent(field(), 'focus');
    expect(screen.queryByText(FAILURE)).toBeNull();
  },
);

test('a sign-up that is never answered fails after half a minute', async () => {
  await send('lerato@readers.test', 'never');
  // Checked before the long wait too, or a failure shown at once would pass as a timeout.
  expect(screen.queryByText(FAILURE)).toBeNull();
  await wait(30_000);
  screen.getByText(FAILURE);
});

test('after the thanks another address begins with an empty form', async () => {
  await send('lerato@readers.test', { data: { success: true } });
  screen.getByText(/an email to lerato@readers.test as soon/);
  fireEvent.press(screen.getByText('Sign up with a different email address'));
  await wait();
  expect(field()).toHaveDisplayValue('');
  expect(button()).toBeDisabled();
});

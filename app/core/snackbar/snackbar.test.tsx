import { act, fireEvent, screen } from '@testing-library/react-native';
import { startApp, wait } from '../../../start/testing';
import { SnackbarHost } from './SnackbarHost';
import { Duration, showSnackbar } from './snackbar';

const show = (text: string, onPress = jest.fn()) => {
  let putAway = () => {};
  act(() => {
    putAway = showSnackbar({ text, duration: Duration.LENGTH_INDEFINITE, action: { text: 'Retry', onPress } });
  });
  return () => act(putAway);
};

test('a lasting snackbar stays until it is put away, which can be done without its action', async () => {
  const app = await startApp();
  app.render(<SnackbarHost />);
  const retry = jest.fn();
  show('Not sent', retry);
  await wait(10_000);
  fireEvent.press(screen.getByRole('button', { name: 'Not sent' }));
  expect(screen.queryByText('Not sent')).toBeNull();
  expect(retry).not.toHaveBeenCalled();
});

test('whoever shows a snackbar can put that one away, and no later one', async () => {
  const app = await startApp();
  app.render(<SnackbarHost />);
  const first = show('First');
  const second = show('Second');
  first();
  expect(screen.getByText('Second')).toBeTruthy();
  second();
  expect(screen.queryByText('Second')).toBeNull();
});

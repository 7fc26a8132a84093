/*
 * Renders the player in a started app with a faked recording, so that each test decides when
 * playing begins and how far it has come. `record` must run before the press that creates the
 * recording, and `show` returns a function that renders the player again with another focus. Tests
 * move the recording by writing to `currentTime`, where -1 stands for one that has ended or can't
 * be played.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRecording } from '../../../platform/audio';
import { startApp, wait } from '../../../start/testing';
import { AudioPlayer } from './AudioPlayer';
import { msToTime } from './msToTime';

// Jest lifts this call above the imports, so the player gets the fake as well.
jest.mock('../../../platform/audio', () => ({ createRecording: jest.fn() }));

/** A recording of 65 seconds that begins when the test says so. */
const record = () => {
  // Does nothing until `play` has been called with a callback, which then takes its place.
  let begin = () => {};
  const play = jest.fn((onBegun?: () => void) => {
    if (onBegun) begin = onBegun;
  });
  const made = { play, pause: jest.fn(), seek: jest.fn(), destroy: jest.fn(), currentTime: 0, duration: 65_000 };
  // The reset drops the calls and the recording of an earlier `record`, so counts start from zero.
  jest.mocked(createRecording).mockReset().mockReturnValue(made);
  // `act` has the updates rendered before the next check. The inner function reads `begin` late
  // and so gets the callback that `play` stored.
  return { made, begin: () => act(() => begin()) };
};

/**
 * The label changes with the status, so finding the button also checks the state that the player
 * is in.
 */
const press = (label: string) => fireEvent.press(screen.getByRole('button', { name: label }));

const show = async () => {
  const app = await startApp();
  const player = (isFocused: boolean) => <AudioPlayer isFocused={isFocused} source="a.mp3" />;
  const { rerender } = app.render(player(true));
  return (isFocused: boolean) => rerender(player(isFocused));
};

test('plays from the first press on, shows what is left, and comes to rest at the end', async () => {
  const { begin, made } = record();
  await show();
  expect(createRecording).not.toHaveBeenCalled();
  press('press to play the audio');
  expect(screen.getByText('Loading')).toBeVisible();
  begin();
  expect(screen.getByText('Now playing')).toBeVisible();
  // Of 65 seconds 5 are over, which leaves 60 and shows as 01:00. The player has to notice the new
  // position by itself within the second.
  made.currentTime = 5000;
  await wait(1000);
  expect(screen.getByText('01:00')).toBeVisible();
  made.currentTime = -1;
  await wait(1000);
  expect(screen.getByText('Listen to this article')).toBeVisible();
});

test('pressed twice before it has loaded it stays silent', async () => {
  const { begin, made } = record();
  await show();
  press('press to play the audio');
  press('the audio is loading');
  begin();
  expect(made.pause).toHaveBeenCalled();
  expect(screen.getByText('Listen to this article')).toBeVisible();
});

test('comes to rest when the recording can’t be played, and tries anew at the next press', async () => {
  const broken = record();
  await show();
  press('press to play the audio');
  broken.made.currentTime = -1;
  broken.begin();
  expect(screen.getByText('Listen to this article')).toBeVisible();
  // This `begin` has an effect only if the new recording was played, which proves that the broken
  // one isn't used again.
  const { begin } = record();
  press('press to play the audio');
  begin();
  expect(screen.getByText('Now playing')).toBeVisible();
});

test('jumps to where the reader lets go of the slider', async () => {
  const { begin, made } = record();
  await show();
  press('press to play the audio');
  begin();
  const slider = screen.getByTestId('audioPosition');
  fireEvent(slider, 'slidingStart', 0);
  // 65 less 20 seconds leaves 00:45, although the recording itself still stands at 0. The place
  // under the finger wins while the reader drags, and the seek waits for the release.
  fireEvent(slider, 'valueChange', 20_000);
  await wait(1000);
  expect(screen.getByText('00:45')).toBeVisible();
  expect(made.seek).not.toHaveBeenCalled();
  fireEvent(slider, 'slidingComplete', 35_000);
  expect(made.seek.mock.calls).toEqual([[35_000]]);
});

test('falls silent when its screen is left, and plays again for the reader who comes back', async () => {
  const first = record();
  const focus = await show();
  press('press to play the audio');
  first.begin();
  focus(false);
  expect(first.made.destroy).toHaveBeenCalled();
  focus(true);
  const second = record();
  press('press to play the audio');
  second.begin();
  expect(second.made.play).toHaveBeenCalled();
  expect(screen.getByText('Now playing')).toBeVisible();
});

test('times', () => {
  // 3_723_000 ms are 1 hour, 2 minutes and 3 seconds. 90_000_000 ms are 25 hours and show as
  // 01:00:00, as the hours start over after 24.
  expect([0, 65_000, 3_723_000, 90_000_000].map(msToTime)).toEqual(['00:00', '01:05', '01:02:03', '01:00:00']);
});

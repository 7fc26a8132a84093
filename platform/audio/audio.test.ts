/*
 * Drives one recording with two mocked players, the first refusing to play and the second willing,
 * to show that it recovers from a failure.
 */
import { createAudioPlayer } from 'expo-audio';
import { createRecording } from '.';

const playerThat = (play: () => void) => {
  const made = { addListener() {}, setActiveForLockScreen() {}, clearLockScreenControls() {}, remove() {}, pause() {} };
  const player = { ...made, currentTime: 3, duration: 60, play: jest.fn(play), release: jest.fn() };
  // Serves a single creation, so each `play` that makes a new player needs its own `playerThat`
  // before it.
  jest.mocked(createAudioPlayer).mockReturnValueOnce(player as never);
  return player;
};

test('a recording that an iPhone refuses to play during a telephone call counts as failed, and can be played after it', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const refused = playerThat(() => {
    throw new Error('The session could not be activated');
  });
  const recording = createRecording('a.mp3', 'Rain');
  // Resolves because `onBegun` is called after a failure too.
  await new Promise<void>((resolve) => recording.play(resolve));
  expect(recording.currentTime).toBe(-1);
  expect(refused.release).toHaveBeenCalled();

  const allowed = playerThat(() => {});
  recording.play();
  expect(allowed.play).toHaveBeenCalled();
  // The player's 3 seconds in milliseconds, no longer the -1 of a failure.
  expect(recording.currentTime).toBe(3000);
  warn.mockRestore();
});

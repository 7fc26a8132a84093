import { type AudioStatus, createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import type { Recording } from './types';

const inBackground = () =>
  setAudioModeAsync({
    playsInSilentMode: true,
    shouldPlayInBackground: true,
    interruptionMode: 'doNotMix',
    allowsRecording: false,
    shouldRouteThroughEarpiece: false,
  });

const hasBegun = ({ isLoaded, playing, error, duration }: AudioStatus) =>
  Boolean(error) || (isLoaded && (playing || duration > 0));

/** A recording that plays on while the reader is in another app. Nothing is loaded before it is first played. */
export const createRecording = (source: string, title: string): Recording => {
  let player: ReturnType<typeof createAudioPlayer> | undefined;
  let hasEnded = false;
  let hasFailed = false;

  const begin = (onBegun?: () => void) => {
    const created = createAudioPlayer(source);
    let waiting = onBegun;
    created.addListener('playbackStatusUpdate', (status) => {
      if (status.didJustFinish) hasEnded = true;
      if (status.error) hasFailed = true;
      if (!waiting || !hasBegun(status)) return;
      const tell = waiting;
      waiting = undefined;
      tell();
    });
    // Without it Android stops the sound after three minutes in the background.
    created.setActiveForLockScreen(true, { title });
    // The sound plays all the same where the system refuses.
    inBackground().catch((error) => console.warn('No sound in the background', String(error)));
    return created;
  };

  const destroy = () => {
    // On a phone `remove` alone stops nothing: it only takes the player off the library's list.
    player?.pause();
    player?.clearLockScreenControls();
    player?.remove();
    player?.release();
    player = undefined;
    hasFailed = false;
  };

  return {
    play(onBegun) {
      if (hasFailed) destroy();
      try {
        player ??= begin(onBegun);
        if (hasEnded) void player.seekTo(0);
        hasEnded = false;
        player.play();
      } catch (error) {
        // An iPhone refuses the app its sound during a telephone call.
        console.warn('The sound did not start', String(error));
        destroy();
        hasFailed = true;
        if (onBegun) setTimeout(onBegun);
      }
    },
    pause: () => player?.pause(),
    seek: (position) => {
      hasEnded = false;
      void player?.seekTo(position / 1000);
    },
    destroy,
    get currentTime() {
      return hasEnded || hasFailed ? -1 : (player?.currentTime ?? 0) * 1000;
    },
    get duration() {
      return (player?.duration ?? 0) * 1000;
    },
  };
};

export type { Recording } from './types';

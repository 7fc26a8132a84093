import { useEffect, useRef, useState } from 'react';
import { createRecording, type Recording } from '../../../platform/audio';

const TICK = 1000;

const atRest = { isRequested: false, isLoaded: false, isPlaying: false, position: 0, duration: 0 };

/** One recording and how far it has been played. Nothing is loaded before the first press. */
export const useRecording = (source: string, title: string, isFocused: boolean) => {
  const recording = useRef<Recording | null>(null);
  const [state, setState] = useState(atRest);
  const change = (next: Partial<typeof atRest>) => setState((now) => ({ ...now, ...next }));
  const isSliding = useRef(false);
  const { isLoaded, isPlaying, isRequested } = state;

  const stop = () => {
    recording.current?.destroy();
    recording.current = null;
    setState(atRest);
  };

  // The sound stops when the reader leaves the screen, or when another recording takes this one's place. The next press
  // starts from the beginning.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another `source` is a reason to stop the recording that plays.
  useEffect(() => {
    if (!isFocused) return;
    return stop;
  }, [isFocused, source]);

  useEffect(() => {
    const playing = recording.current;
    if (!isLoaded || !playing) return;
    if (!isPlaying) return playing.pause();
    playing.play();
    const tick = () => {
      const hasEnded = playing.currentTime === -1;
      setState((now) => ({
        ...now,
        isPlaying: now.isPlaying && !hasEnded,
        position: isSliding.current ? now.position : hasEnded ? 0 : playing.currentTime || 0,
        duration: playing.duration || 0,
      }));
    };
    tick();
    const timer = setInterval(tick, TICK);
    return () => clearInterval(timer);
  }, [isPlaying, isLoaded]);

  const toggle = () => {
    if (!isRequested) {
      const created = createRecording(source, title);
      recording.current = created;
      created.play(() => {
        if (recording.current !== created) return;
        if (created.currentTime === -1) stop();
        else change({ isLoaded: true, duration: created.duration || 0 });
      });
    }
    change({ isRequested: true, isPlaying: !isPlaying });
  };

  const status = isRequested && !isLoaded ? 'loading' : isPlaying ? 'playing' : 'paused';
  return {
    ...state,
    status,
    toggle,
    /** What plays goes on while the reader looks for another place; it jumps there when they let go. */
    slider: {
      onSlidingStart: () => {
        isSliding.current = true;
      },
      onValueChange: (value: number) => {
        if (isSliding.current) change({ position: value });
      },
      onSlidingComplete: (value: number) => {
        isSliding.current = false;
        recording.current?.seek(value);
        change({ position: value });
      },
    },
  } as const;
};

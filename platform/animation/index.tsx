/*
 * Draws a Lottie animation and steers its player through a ref: an effect plays, rewinds or
 * freezes it when the reduced-motion setting, the pause, the loop or the source changes.
 */
import LottieView from 'lottie-react-native';
import { useEffect, useRef } from 'react';
import { useReducedMotion } from '../reducedMotion';
import type { AnimationProps } from './types';

export const Animation = ({ source, loop = true, isPaused = false, isCovering, style }: AnimationProps) => {
  const player = useRef<LottieView>(null);
  const isStill = useReducedMotion();

  useEffect(() => {
    // First and last frame are the same, so the picture stands still: a one-off with `op` 90 shows
    // frame 89, a loop frame 0.
    if (isStill) player.current?.play(loop ? 0 : source.op - 1, loop ? 0 : source.op - 1);
    else if (isPaused) player.current?.reset();
    else player.current?.play();
  }, [isStill, isPaused, loop, source]);

  return (
    <LottieView
      ref={player}
      source={source as never}
      loop={loop && !isStill}
      autoPlay={!isPaused}
      resizeMode={isCovering ? 'cover' : 'contain'}
      style={style}
    />
  );
};

export type { AnimationData, AnimationProps } from './types';

import lottie, { type AnimationItem } from 'lottie-web/build/player/lottie_light';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useReducedMotion } from '../reducedMotion';
import type { AnimationProps } from './types';

export const Animation = ({ source, loop = true, isPaused = false, isCovering, style }: AnimationProps) => {
  const box = useRef<View>(null);
  const player = useRef<AnimationItem>(undefined);
  const isStill = useReducedMotion();

  useEffect(() => {
    const loaded = lottie.loadAnimation({
      container: box.current as unknown as Element,
      renderer: 'svg',
      loop,
      autoplay: false,
      // The player writes into the record it is given, and expects no part of it to stand there twice.
      animationData: JSON.parse(JSON.stringify(source)),
      rendererSettings: { preserveAspectRatio: isCovering ? 'xMidYMid slice' : 'xMidYMid meet' },
    });
    player.current = loaded;
    return () => loaded.destroy();
  }, [source, loop, isCovering]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `source`, `loop` and `isCovering` load the animation anew, and then it has to be started or stopped again.
  useEffect(() => {
    if (isStill) player.current?.goToAndStop(loop ? 0 : source.op - 1, true);
    else if (isPaused) player.current?.goToAndStop(0, true);
    else player.current?.play();
  }, [isStill, isPaused, source, loop, isCovering]);

  return <View ref={box} style={[{ overflow: 'hidden' }, style]} aria-hidden />;
};

export type { AnimationData, AnimationProps } from './types';

/*
 * Runs an opening and closing animation from two flags. `toggle` flips `isOpen` and sets
 * `isMoving`, the effect then drives `progress` towards the new end, and its completion clears
 * `isMoving`.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { useReducedMotion } from '../../platform/reducedMotion';

/** Something that opens and closes: `progress` goes from 0 to 1 and back. A press on the way turns it round. */
export const useUnfolding = (duration: number, startsOpen = false) => {
  const isReduced = useReducedMotion();
  const [{ isOpen, isMoving }, setState] = useState({ isOpen: startsOpen, isMoving: false });
  // Kept in state so that the same animated value lasts through all renders.
  const [progress] = useState(() => new Animated.Value(Number(startsOpen)));

  useEffect(() => {
    if (!isMoving) return;
    const time = isReduced ? 0 : duration;
    const toValue = Number(isOpen);
    const motion = Animated.timing(progress, { toValue, duration: time, isInteraction: false, useNativeDriver: false });
    // A stopped motion reports `finished` as false, so the one cut short by a second press doesn't
    // clear `isMoving`. The next motion starts from where `progress` stands: stopped at 0.4 on the
    // way up, it runs from 0.4 back to 0.
    motion.start(({ finished }) => finished && setState((now) => ({ ...now, isMoving: now.isOpen !== isOpen })));
    return () => motion.stop();
  }, [isOpen, isMoving, isReduced, duration, progress]);

  return { isOpen, isMoving, progress, toggle: () => setState((now) => ({ isOpen: !now.isOpen, isMoving: true })) };
};

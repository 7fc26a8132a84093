import { useEffect, useRef } from 'react';
import type { UseScrollEnd } from './types';

/** Longer than the 100 ms after which the list repeats its last event, so that one scroll has one end. */
const AT_REST = 120;

/** `react-native-web` sends neither end event. Wheel, finger and keys all end in a pause. */
export const useScrollEnd: UseScrollEnd = (onEnd, onScroll) => {
  const latest = useRef(onEnd);
  latest.current = onEnd;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    scrollEventThrottle: 16,
    onScroll: (event) => {
      onScroll?.(event);
      clearTimeout(timer.current);
      timer.current = setTimeout(() => latest.current(event), AT_REST);
    },
  };
};

import { useCallback, useEffect, useRef } from 'react';
import { afterInteractions } from '../../core';

/** Runs a task once nothing moves any more, and never after the component has closed. Gives what cancels it. */
export const useLater = () => {
  const pending = useRef(new Set<() => void>());
  useEffect(() => {
    const waiting = pending.current;
    return () => {
      for (const cancel of waiting) cancel();
      waiting.clear();
    };
  }, []);
  return useCallback((task: () => void) => {
    const cancel = afterInteractions(() => {
      pending.current.delete(cancel);
      task();
    });
    pending.current.add(cancel);
    return cancel;
  }, []);
};

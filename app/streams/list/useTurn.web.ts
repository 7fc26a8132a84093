import { useEffect, useState } from 'react';

const waiting = new Set<() => void>();
let isRunning = false;

const next = () => {
  const [draw] = waiting;
  if (draw) {
    waiting.delete(draw);
    draw();
  }
  isRunning = waiting.size > 0;
  if (isRunning) requestAnimationFrame(() => setTimeout(next));
};

const wait = (draw: () => void) => {
  waiting.add(draw);
  if (!isRunning) setTimeout(next);
  isRunning = true;
  return () => {
    waiting.delete(draw);
  };
};

/** Whether a row may be drawn yet. Lists ask for several at once, which would hold up the scrolling: one a frame. */
export const useTurn = (isUrgent: boolean): boolean => {
  const [isDue, setIsDue] = useState(isUrgent);
  useEffect(() => (isDue ? undefined : wait(() => setIsDue(true))), [isDue]);
  return isDue;
};

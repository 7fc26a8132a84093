import type { WhenSlow } from './types';

/** Points a millisecond. A thumb that reads moves the page at less than half of it. */
const FAST = 0.6;
/** Longer than a frame that stutters. */
const REST = 250;
const BETWEEN = 30;

let fastAt = 0;
let last = { top: 0, at: 0 };

const watch = ({ target }: Event) => {
  const at = performance.now();
  const top = (target as Element).scrollTop;
  if (Math.abs(top - last.top) > FAST * (at - last.at)) fastAt = at;
  last = { top, at };
};
globalThis.document?.addEventListener('scroll', watch, { capture: true, passive: true });

const waiting = new Set<() => void>();
let isRunning = false;

const next = () => {
  const [task] = waiting;
  const isFast = performance.now() - fastAt < REST;
  if (task && !isFast) {
    waiting.delete(task);
    task();
  }
  isRunning = waiting.size > 0;
  if (isRunning) setTimeout(next, isFast ? REST : BETWEEN);
};

/** One by one, and none while the page flies past. */
export const whenSlow: WhenSlow = (task) => {
  waiting.add(task);
  if (!isRunning) setTimeout(next);
  isRunning = true;
  return () => {
    waiting.delete(task);
  };
};

import type { WhenSlow } from './types';

/** A phone's lists scroll on a thread of their own: nothing has to wait. */
export const whenSlow: WhenSlow = (task) => {
  task();
  return () => {};
};

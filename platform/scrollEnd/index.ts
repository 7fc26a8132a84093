import type { UseScrollEnd } from './types';

export const useScrollEnd: UseScrollEnd = (onEnd, onScroll) => ({
  onMomentumScrollEnd: onEnd,
  onScrollEndDrag: onEnd,
  onScroll,
});

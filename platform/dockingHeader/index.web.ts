import type { DockingHeader } from './types';

/** `react-native-web` only makes a header stick. Here the edge that it sticks to follows the scrolling, out of sight and back. */
export const dockingHeader: DockingHeader = {
  stickyHeaderIndices: [0],
  ref: (list) => {
    const scroller: HTMLElement | undefined = list?.getScrollableNode();
    if (!scroller) return;
    let scrolled = 0;
    let hidden = 0;
    const follow = () => {
      const header = scroller.firstElementChild?.firstElementChild;
      if (!(header instanceof HTMLElement)) return;
      // Safari scrolls past both ends, and springs back.
      const now = Math.max(0, Math.min(scroller.scrollTop, scroller.scrollHeight - scroller.clientHeight));
      hidden = Math.max(0, Math.min(hidden + now - scrolled, header.offsetHeight));
      scrolled = now;
      header.style.top = `${-hidden}px`;
    };
    scroller.addEventListener('scroll', follow, { passive: true });
    return () => scroller.removeEventListener('scroll', follow);
  },
};

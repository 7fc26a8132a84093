import type { PhoneFramePort, ReaderWish } from './types';

// Without a frame the page is its own parent: that is how journeys and pictures sign a reader in.
const isThere = () => Boolean(globalThis.deployment?.readers);

const isWish = (data: unknown): data is ReaderWish =>
  ['sign-in', 'sign-out'].includes((data as ReaderWish | undefined)?.type ?? '');

export const phoneFrame: PhoneFramePort = {
  onWish: (listener) => {
    if (!isThere()) return;
    window.addEventListener('message', ({ origin, source, data }) => {
      if (origin === location.origin && source === window.parent && isWish(data)) listener(data);
    });
  },
  showReader: (email) => {
    if (isThere() && window.parent !== window) window.parent.postMessage({ type: 'reader', email }, location.origin);
  },
};

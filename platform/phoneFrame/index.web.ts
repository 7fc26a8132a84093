import type { PhoneFramePort, ReaderWish } from './types';

const isThere = () => window.parent !== window && Boolean(globalThis.deployment?.readers);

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
    if (isThere()) window.parent.postMessage({ type: 'reader', email }, location.origin);
  },
};

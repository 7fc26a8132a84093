/*
 * Trades messages with the page that frames the app: wishes come in, the reader's email goes out.
 * Unframed, or without `readers` in the deployment, both do nothing.
 */
import type { DeskPort, DeskWish } from './types';

const isThere = () => window.parent !== window && Boolean(globalThis.deployment?.readers);

const isWish = (data: unknown): data is DeskWish =>
  ['sign-in', 'sign-out'].includes((data as DeskWish | undefined)?.type ?? '');

export const desk: DeskPort = {
  onWish: (listener) => {
    if (!isThere()) return;
    window.addEventListener('message', ({ origin, source, data }) => {
      // Other windows and frames can post messages here too, so sender, origin and shape must all
      // fit.
      if (origin === location.origin && source === window.parent && isWish(data)) listener(data);
    });
  },
  showReader: (email) => {
    if (isThere()) window.parent.postMessage({ type: 'reader', email }, location.origin);
  },
};

import type { CookiesPort } from './types';

const isOwnHost = (address: string) => new URL(address).hostname === location.hostname;
const write = (name: string, value: string, path: string, expires: Date) => {
  // biome-ignore lint/suspicious/noDocumentCookie: the Cookie Store API is missing in some browsers.
  document.cookie = `${name}=${encodeURIComponent(value)}; path=${path}; expires=${expires.toUTCString()}; SameSite=Lax`;
};

/** A page may only write cookies of its own host; for other sites there is nothing it could do. */
export const cookies: CookiesPort = {
  set: async (address, { name, value, path, expires }) => {
    if (isOwnHost(address)) write(name, value, path, new Date(expires));
  },
  remove: async (address, name) => {
    if (isOwnHost(address)) write(name, '', '/', new Date(0));
  },
  clearAll: async () => {
    for (const pair of document.cookie.split('; ')) write(pair.split('=')[0] ?? '', '', '/', new Date(0));
  },
};

export type { WebCookie } from './types';

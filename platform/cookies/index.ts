/*
 * Sets, removes and clears cookies, with each call aimed at the store that the web views read.
 */
import CookieManager from '@preeternal/react-native-cookie-manager';
import { Platform } from 'react-native';
import type { CookiesPort } from './types';

/**
 * On iOS, web views keep their cookies apart from those of the app's own requests, and wouldn't
 * see these without the flag.
 */
const WEB_VIEW_STORE = true;

export const cookies: CookiesPort = {
  set: async (address, cookie) => {
    await CookieManager.set(address, cookie, WEB_VIEW_STORE);
  },
  // Android can only overwrite a cookie, which `set` does by itself.
  remove: async (address, name) => {
    if (Platform.OS === 'ios') await CookieManager.clearByName(address, name, WEB_VIEW_STORE);
  },
  clearAll: async () => {
    await CookieManager.clearAll(WEB_VIEW_STORE);
  },
};

export type { WebCookie } from './types';

/*
 * Keeps values encrypted in the browser's IndexedDB. Writing makes a new key and stores it beside
 * the encrypted bytes, and reading takes both from the same entry; inTurn runs the calls one by
 * one.
 */
import { createStore, del, get, set } from 'idb-keyval';
import { inTurn } from './inTurn';

/** Each value has a key of its own, which the browser keeps and uses but hands to no script. */
interface Sealed {
  key: CryptoKey;
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const CIPHER = 'AES-GCM';
const values = createStore('protected-storage', 'values');

export const protectedStorage = inTurn({
  getItem: async (name) => {
    const sealed = await get<Sealed>(name, values);
    if (!sealed) return null;
    return new TextDecoder().decode(
      await crypto.subtle.decrypt({ name: CIPHER, iv: sealed.iv }, sealed.key, sealed.data),
    );
  },
  setItem: async (name, value) => {
    // The false makes the key one that can't be exported, yet IndexedDB can store the key object
    // itself.
    const key = await crypto.subtle.generateKey({ name: CIPHER, length: 256 }, false, ['encrypt', 'decrypt']);
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt({ name: CIPHER, iv }, key, new TextEncoder().encode(value));
    // One entry holds all three parts, so a key is never stored without the data it opens.
    await set(name, { key, iv, data } satisfies Sealed, values);
  },
  removeItem: (name) => del(name, values),
});

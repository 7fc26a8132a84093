import * as SecureStore from 'expo-secure-store';
import { inTurn } from './inTurn';

// The system may refuse an entry of more than 2,048 bytes, so a value is kept in pieces; a character has up to four.
const PIECE = /[\s\S]{1,500}/gu;

// Readable while sound plays behind a locked screen, and in no backup.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };
const read = (entry: string) => SecureStore.getItemAsync(entry, options);
const write = (entry: string, text: string) => SecureStore.setItemAsync(entry, text, options);
const remove = (entry: string) => SecureStore.deleteItemAsync(entry, options);

/** The entry that lists a value's pieces. The system takes few characters in an entry's name. */
const headOf = (name: string) => name.replace(/[^a-z0-9-]/gi, (sign) => `_${sign.charCodeAt(0).toString(16)}_`);
const piecesIn = (head: string, listing: string | null) => {
  const [side, count] = listing?.split(':') ?? [];
  return Array.from({ length: Number(count ?? 0) }, (_, index) => `${head}.${side}${index}`);
};

export const protectedStorage = inTurn({
  getItem: async (name) => {
    const head = headOf(name);
    const listing = await read(head);
    const texts = await Promise.all(piecesIn(head, listing).map(read));
    return listing === null || texts.includes(null) ? null : texts.join('');
  },
  // The new pieces are written beside the old ones, so a write that is cut off leaves the old value whole.
  setItem: async (name, value) => {
    const head = headOf(name);
    const before = await read(head).catch(() => null);
    const texts = value.match(PIECE) ?? [];
    const listing = `${before?.startsWith('a') ? 'b' : 'a'}:${texts.length}`;
    for (const [index, piece] of piecesIn(head, listing).entries()) await write(piece, texts[index] ?? '');
    await write(head, listing);
    await Promise.all(piecesIn(head, before).map(remove));
  },
  removeItem: async (name) => {
    const head = headOf(name);
    const listing = await read(head).catch(() => null);
    await remove(head);
    await Promise.all(piecesIn(head, listing).map(remove));
  },
});

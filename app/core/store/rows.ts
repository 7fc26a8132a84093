import AsyncStorage from '@react-native-async-storage/async-storage';
import { Platform } from 'react-native';
import { defer, firstValueFrom, retry } from 'rxjs';

/** Android reads no row of 2 MB, and a character takes three bytes at worst. */
const LONGEST = 500_000;

const inPieces = (text: string) => {
  const pieces: string[] = [];
  for (let start = 0, end: number; start < text.length; start = end) {
    end = start + LONGEST;
    // Apart, the two halves of an emoji would be lost.
    if (/[\uD800-\uDBFF]/.test(text.charAt(end - 1))) end--;
    pieces.push(text.slice(start, end));
  }
  return pieces;
};

/**
 * Storage for one record. On Android the text of a long one stands in rows of its own, and the row under the record's
 * name holds their number. All are written in one call, of which Android does everything or nothing.
 */
export const recordStorage = () => {
  /** As many as the record has ever had, as far as is known. */
  let rows = 0;
  const rowNames = (name: string) => Array.from({ length: rows }, (_, index) => `${name}/${index + 1}`);

  const read = async (name: string) => {
    const text = await AsyncStorage.getItem(name);
    if (!text || !/^\d+$/.test(text)) return text;
    rows = Number(text);
    return (await AsyncStorage.multiGet(rowNames(name))).map(([, piece]) => piece).join('');
  };

  return {
    ...AsyncStorage,
    // The system may close the database under a read.
    getItem: (name: string) => firstValueFrom(defer(() => read(name)).pipe(retry({ count: 3, delay: 300 }))),
    setItem: async (name: string, text: string) => {
      const pieces = Platform.OS === 'android' && text.length > LONGEST ? inPieces(text) : [];
      rows = Math.max(rows, pieces.length);
      if (!rows) return AsyncStorage.setItem(name, text);
      const others = rowNames(name).map((row, index): [string, string] => [row, pieces[index] ?? '']);
      const own: [string, string] = [name, pieces.length ? String(pieces.length) : text];
      await AsyncStorage.multiSet([own, ...others]).catch((errors) => {
        throw [errors].flat()[0];
      });
    },
  };
};

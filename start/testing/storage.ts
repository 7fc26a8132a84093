import AsyncStorage from '@react-native-async-storage/async-storage';
import { STORED_VERSION } from '../../app/core/store/migrations';

/** Records by their key ("root", "auth"), each with its slices. `_persist: { version: 9 }` makes an older one. */
export type StoredRecords = Record<string, Record<string, unknown>>;

export const writeRecords = async (records: StoredRecords) => {
  for (const [key, slices] of Object.entries(records)) {
    const record = { _persist: { version: STORED_VERSION }, ...slices };
    const texts = Object.entries(record).map(([name, value]) => [name, JSON.stringify(value)]);
    await AsyncStorage.setItem(`persist:${key}`, JSON.stringify(Object.fromEntries(texts)));
  }
};

/** All that the device's storage holds, as one text to search. */
export const everythingStored = async () =>
  JSON.stringify(await AsyncStorage.multiGet(await AsyncStorage.getAllKeys()));

/** The stored slices as "root.bookmarks" or "auth.user", in the order of the alphabet. */
export const storedSlices = async () => {
  const records = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
  return records
    .filter(([key]) => key.startsWith('persist:'))
    .flatMap(([key, text]) => Object.keys(JSON.parse(text ?? '{}')).map((name) => `${key.slice(8)}.${name}`))
    .filter((name) => !name.endsWith('._persist'))
    .sort();
};

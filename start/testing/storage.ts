import AsyncStorage from '@react-native-async-storage/async-storage';
import { Platform } from 'react-native';
import { STORED_VERSION } from '../../app/core/store/migrations';

const MB = 1024 * 1024;
const bytesOf = (rows: Iterable<readonly [string, string | null]>) =>
  [...rows].reduce((sum, [, text]) => sum + Buffer.byteLength(text ?? ''), 0);

let restore = () => {};
afterEach(() => restore());

/** Storage is Android's until the test ends: it reads no row of 2 MB, and refuses a write that takes it past 6 MB. */
export const storeLikeAndroid = () => {
  const system = jest.replaceProperty(Platform, 'OS', 'android');
  const { multiGet, multiSet } = jest.mocked(AsyncStorage);
  const [read, write] = [multiGet.getMockImplementation(), multiSet.getMockImplementation()];
  multiGet.mockImplementation(async (keys) => {
    const rows = (await read?.(keys)) ?? [];
    if (rows.some((row) => bytesOf([row]) >= 2 * MB)) throw new Error('Row too big to fit into CursorWindow');
    return rows;
  });
  multiSet.mockImplementation(async (rows) => {
    const stored = (await read?.(await AsyncStorage.getAllKeys())) ?? [];
    if (bytesOf(new Map([...stored, ...rows])) > 6 * MB) throw [new Error('database or disk is full')];
    // On its way there half an emoji is lost.
    await write?.(rows.map(([key, text]) => [key, Buffer.from(text).toString()]));
  });
  restore = () => {
    system.restore();
    multiGet.mockImplementation(read);
    multiSet.mockImplementation(write);
  };
};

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

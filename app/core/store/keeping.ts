import type { PersistConfig, Storage } from 'redux-persist';
import { redactError } from '../../../platform/redact';
import { isRecord, type Members as Slices } from '../kinds';
import type { PersistRule, ReduxModule } from '../types';
import { layOver } from './layOver';
import { memberKeeper } from './members';
import { recordStorage } from './rows';

/**
 * Reads a record slice by slice, as redux-persist writes it. What can't be read counts as missing:
 * one slice, or the whole record when its outer layer is broken.
 */
const readRecord = async ({ key, storage }: { key: string; storage: Storage }) => {
  try {
    const text = await storage.getItem(`persist:${key}`);
    if (!text) return undefined;
    const outer: unknown = JSON.parse(text);
    if (!isRecord(outer)) throw new Error('not a record');
    const record: Slices = {};
    for (const [name, value] of Object.entries(outer)) {
      try {
        if (name !== '__proto__') record[name] = JSON.parse(String(value));
      } catch {
        console.warn(`The stored ${key}/${name} can't be read and counts as missing`);
      }
    }
    return record;
  } catch (error) {
    console.warn(`The stored record ${key} can't be read and counts as missing`, redactError(error));
    return undefined;
  }
};

/** The slices of one record. */
interface Kept {
  reducers: ReduxModule['reducers'];
  /** Those that are stored; no other is restored, whatever the record holds. */
  names: string[];
  rules: Record<string, PersistRule>;
}

/** Puts the stored slices in the place of the current ones. What actions have changed since the start is lost. */
const restore = (key: string, { reducers, names, rules }: Kept, stored: Slices, current: Slices) => {
  const next = { ...current };
  for (const name of names) {
    const reducer = reducers[name];
    if (!reducer || stored[name] === undefined) continue;
    const initial = reducer(undefined, { type: 'store/INITIAL' });
    try {
      next[name] = layOver(initial, stored[name], `${key}/${name}`, rules[name]);
    } catch (error) {
      console.warn(`The stored ${key}/${name} fails its check and counts as missing`, redactError(error));
    }
  }
  return next;
};

const READ_WITHIN = 5000;

/**
 * What every record has in common: where it stands, how it is read, and that a failed write is told. The app doesn't
 * wait for ever: it starts without a record that takes too long, and then leaves that record as it is for the next start.
 */
export const keepingRule = <State>(key: string, kept: Kept) => {
  const members = memberKeeper(key, kept.rules);
  const storage = recordStorage();
  let isLeftAlone = false;
  const readInTime = (config: { key: string; storage: Storage }) =>
    new Promise<Slices | undefined>((resolve) => {
      const goOn = setTimeout(() => {
        isLeftAlone = true;
        console.warn(`The stored record ${key} takes too long to read`);
        resolve(undefined);
      }, READ_WITHIN);
      readRecord(config).then((record) => {
        clearTimeout(goOn);
        resolve(record && members.putTogether(record));
      });
    });
  return {
    key,
    storage: {
      ...storage,
      setItem: async (name: string, text: string) => {
        if (!isLeftAlone) await storage.setItem(name, text);
      },
    },
    // The library's own limit would let the first write replace what it gave up reading.
    timeout: 0,
    whitelist: kept.names,
    transforms: [
      {
        in: (slice, name) => (isLeftAlone ? undefined : members.takeApart(slice, String(name))),
        out: (slice) => slice,
      },
    ],
    stateReconciler: (stored: State, _original: State, current: State) =>
      restore(key, kept, (stored ?? {}) as Slices, current as Slices) as State,
    getStoredState: readInTime as unknown as PersistConfig<State>['getStoredState'],
    writeFailHandler: (error: Error) => console.warn(`The record ${key} could not be written`, redactError(error)),
  } satisfies Partial<PersistConfig<State>>;
};

import { protectedStorage } from '../../../platform/protectedStorage';
import { redactError } from '../../../platform/redact';
import { isRecord, type Members } from '../kinds';
import type { PersistRule } from '../types';

const READ_WITHIN = 3000;

const memberAt = (value: unknown, path: string) =>
  path.split('.').reduce((inner, name) => (isRecord(inner) ? inner[name] : undefined), value);

/** A copy with another member at the path, or without it. Where the way there is missing, nothing changes. */
const withMember = (value: unknown, path: string, member: unknown): unknown => {
  if (!isRecord(value)) return value;
  const [name = '', ...deeper] = path.split('.');
  const { [name]: present, ...others } = value;
  const next = deeper.length ? withMember(present, deeper.join('.'), member) : member;
  return next === undefined ? others : { ...value, [name]: next };
};

const without = (slice: unknown, paths: string[]) =>
  paths.reduce((rest, path) => withMember(rest, path, undefined), slice);

const readProtected = (name: string) =>
  new Promise<unknown>((resolve, reject) => {
    const giveUp = setTimeout(() => reject(new Error('No answer')), READ_WITHIN);
    protectedStorage
      .getItem(name)
      .then((text) => resolve(text === null ? undefined : JSON.parse(text)))
      .catch(reject)
      .finally(() => clearTimeout(giveUp));
  });

/** Keeps out of the plain record `key` the members that its slices leave out or protect. */
export const memberKeeper = (key: string, rules: Record<string, PersistRule>) => {
  /** What protected storage holds, as far as known. A value that can't be read stays there until a new one is set. */
  const held = new Map<string, string | undefined>();

  const keepProtected = (name: string, member: unknown) => {
    const text = JSON.stringify(member) as string | undefined;
    if (held.has(name) && held.get(name) === text) return;
    held.set(name, text);
    (text === undefined ? protectedStorage.removeItem(name) : protectedStorage.setItem(name, text)).catch((error) => {
      held.delete(name);
      console.warn(`The protected ${name} could not be written`, redactError(error));
    });
  };

  return {
    /** What the plain record may hold of a slice. Its protected members are written on the way. */
    takeApart: (slice: unknown, sliceName: string) => {
      const { leaveOut = [], protect = [] } = rules[sliceName] ?? {};
      for (const path of protect) keepProtected(`${key}/${sliceName}.${path}`, memberAt(slice, path));
      return without(slice, [...leaveOut, ...protect]);
    },

    /** A protected member that an older app left in the plain record is taken from there; the first write moves it. */
    putTogether: async (record: Members) => {
      for (const [sliceName, { leaveOut = [], protect = [] }] of Object.entries(rules)) {
        if (!isRecord(record[sliceName])) continue;
        record[sliceName] = without(record[sliceName], leaveOut);
        for (const path of protect) {
          const name = `${key}/${sliceName}.${path}`;
          const member = await readProtected(name).catch((error) =>
            console.warn(`The protected ${name} can't be read and counts as missing`, redactError(error)),
          );
          held.set(name, JSON.stringify(member));
          if (member !== undefined) record[sliceName] = withMember(record[sliceName], path, member);
        }
      }
      return record;
    },
  };
};

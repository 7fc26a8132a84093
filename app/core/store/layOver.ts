import { isRecord, kindOf, type Members } from '../kinds';
import type { PersistRule } from '../types';

/** Where the initial state has null or nothing, any kind is taken. */
const fits = (stored: unknown, initial: unknown, name: string) => {
  if (initial === undefined || initial === null || kindOf(stored) === kindOf(initial)) return true;
  console.warn(`The stored ${name} has another shape and counts as missing`);
  return false;
};

/** A stored slice over its initial state, one level down: what is missing or of the wrong kind is as at the start. */
export const layOver = (initial: unknown, stored: unknown, name: string, rule: PersistRule = {}): unknown => {
  if (stored === null || !fits(stored, initial, name)) return initial;
  let slice = stored;
  if (isRecord(initial)) {
    const filling = Object.entries(initial).filter(([member]) => !rule.neverFill?.includes(member));
    const fitting = Object.entries(stored as Members).filter(
      ([member, value]) => member !== '__proto__' && fits(value, initial[member], `${name}.${member}`),
    );
    slice = Object.fromEntries([...filling, ...fitting]);
  }
  return rule.check ? rule.check(slice as never) : slice;
};

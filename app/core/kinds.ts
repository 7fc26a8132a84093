export type Members = Record<string, unknown>;

/** What data from outside is compared by. Texts, numbers, flags and null are all plain values. */
export const kindOf = (value: unknown) => {
  if (Array.isArray(value)) return 'list';
  return typeof value === 'object' && value !== null ? 'record' : 'plain';
};

export const isRecord = (value: unknown): value is Members => kindOf(value) === 'record';

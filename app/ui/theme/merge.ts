export type Plain = Record<string, unknown>;

export const isPlain = (value: unknown): value is Plain =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** A new record of them all: later ones win key by key, records within are merged. Nothing is shared with the sources. */
export const merge = (...sources: (Plain | undefined)[]): Plain => {
  const merged: Plain = {};
  for (const source of sources) {
    for (const [key, value] of Object.entries(source ?? {})) {
      const before = merged[key];
      merged[key] = isPlain(value) ? merge(isPlain(before) ? before : undefined, value) : value;
    }
  }
  return merged;
};

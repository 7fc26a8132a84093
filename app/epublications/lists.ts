export const noUndefined = <Entry>(entry: Entry | undefined): entry is Entry => entry !== undefined;

export const onlyUniqueByID = (entry: { id: string }, index: number, list: { id: string }[]) =>
  list.findIndex(({ id }) => id === entry.id) === index;

/** An id may be any text, "constructor" too. */
export const own = <Value>(record: Record<string, Value>, key: string) =>
  Object.hasOwn(record, key) ? record[key] : undefined;

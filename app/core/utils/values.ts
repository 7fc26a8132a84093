/** The index when it points into a list of that length, else the first. */
export const validateIndex = (index: number, count: number) => (index >= 0 && index < count ? index : 0);

export const stripUndefinedProps = <T extends object>(record: T): Partial<T> =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined)) as Partial<T>;

import { isRecord, type Members } from './kinds';

/** A text or a number from outside as a text; anything else is the empty one. */
export const asText = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

/** The records in a service's list. An answer that is no list has failed. */
export const recordsOfList = (answer: unknown): Members[] => {
  if (!Array.isArray(answer)) throw new Error('The answer is no list');
  return answer.filter(isRecord);
};

/** Records by their ids. A later one takes the place of an earlier one, and "__proto__" is an id like any other. */
export const keyedById = <Entry extends { id: string }>(entries: Entry[]): Record<string, Entry> =>
  Object.fromEntries(entries.map((entry) => [entry.id, entry]));

export const trimmedText = (value: unknown) => asText(value).trim();

/** The records in what should be a list. Anything else has none. */
export const recordsIn = (list: unknown): Members[] => (Array.isArray(list) ? list.filter(isRecord) : []);

/** The `items` of a content-system component, or of one of its items. */
export const childItems = (component: unknown): Members[] => (isRecord(component) ? recordsIn(component.items) : []);

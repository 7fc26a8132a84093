// The list of what is on the device. It alone says which files are needed: all others are removed.
import AsyncStorage from '@react-native-async-storage/async-storage';
import { redactError } from '../redact';
import { checkedId, checkedPage, hasPages } from './checks';
import { files } from './files';
import { fetchEdition } from './service';
import { type Entry, type Shelf, session } from './session';

const RECORD = 'editions';

export const fileOf = (editionId: string, page: number, kind: 'page' | 'small') =>
  `${checkedId(editionId)}_${checkedPage(page)}_${kind}.jpg`;

export const isEntryOf = (editionId: string, page?: number) => (entry: Entry) =>
  entry.edition.id === editionId && entry.page === page;

const isNeeded = (name: string, { bookmarks, downloads }: Shelf) => {
  const [editionId, number, kind] = name.split(/[_.]/);
  const isSmall = kind === 'small';
  // A bookmark or download of any page also needs the small first page: lists show it as the edition's cover.
  const needs = ({ edition, page }: { edition: { id: string }; page?: number }) =>
    edition.id === editionId && (page === undefined || String(page) === number || (isSmall && number === '1'));
  return [...downloads, ...session.running.values(), ...(isSmall ? bookmarks : [])].some(needs);
};

const soundEntries = (stored: unknown): Entry[] =>
  (Array.isArray(stored) ? stored : []).filter(
    (entry) => hasPages(entry?.edition) && (entry.page === undefined || Number.isInteger(entry.page)),
  );

const parse = (text: string | null): Partial<Shelf> => {
  try {
    return JSON.parse(text ?? '{}') ?? {};
  } catch {
    console.warn('The list of stored editions can not be read');
    return {};
  }
};

const load = async (): Promise<Shelf> => {
  const { bookmarks, downloads } = parse(await AsyncStorage.getItem(RECORD));
  return { bookmarks: soundEntries(bookmarks), downloads: soundEntries(downloads) };
};

/** After all changes asked for so far. The first look also clears away what the app's last end has cut off. */
export function readShelf(): Promise<Shelf> {
  if (!session.shelf) {
    session.shelf = load();
    // A storage that doesn't answer isn't empty: the next look asks again.
    session.shelf.then(tidy, () => {
      session.shelf = undefined;
    });
  }
  return session.shelf;
}

/** One change at a time. One that can't be stored hasn't happened. Gives the shelf as it was before. */
export function changeShelf(change: (shelf: Shelf) => Partial<Shelf>) {
  const before = readShelf();
  const after = before.then(async (shelf) => {
    const changed = { ...shelf, ...change(shelf) };
    await AsyncStorage.setItem(RECORD, JSON.stringify(changed));
    return changed;
  });
  session.shelf = after.catch(() => before);
  return after.then(() => before);
}

/** Removes the files that no bookmark and no download needs. What it can't remove waits for the next time. */
export async function tidy() {
  try {
    for (const name of await files.names()) if (!isNeeded(name, await readShelf())) await files.remove(name);
  } catch (error) {
    console.warn('Stored pages could not be removed', redactError(error));
  }
}

/** From the device if it is there, which needs neither connection nor key. */
export async function editionOf(editionId: string) {
  const { downloads, bookmarks } = await readShelf();
  return (
    [...downloads, ...bookmarks].find(({ edition }) => edition.id === editionId)?.edition ?? fetchEdition(editionId)
  );
}

/*
 * Keeps bookmarks on the shelf as pairs of edition and page, and tells of them by events. Changes
 * go through `changeShelf`, and the event follows once it has resolved.
 */
import { checkedPage, detailsOf } from './checks';
import { EPubActivityEmitter } from './events';
import type { Entry } from './session';
import { changeShelf, editionOf, isEntryOf, readShelf, tidy } from './shelf';
import type { PSBookmark } from './types';

/**
 * Page 3 of edition `e1` of title `t1` gets the id `t1_e1_3`. An entry without a page counts as
 * page 1.
 */
const recordOf = ({ edition, page = 1 }: Entry, status = 'added'): PSBookmark => ({
  ...detailsOf(edition),
  bookmarkId: `${edition.publicationGUID}_${edition.id}_${page}`,
  pageNumber: page,
  status,
});

export async function bookmarkPage(page: number, editionId: string) {
  const edition = await editionOf(editionId);
  const entry = { edition, page: checkedPage(page, edition.pageCount) };
  // Looks for a duplicate within the change itself, so a page bookmarked twice is stored once. The
  // event goes out either way.
  await changeShelf(({ bookmarks }) =>
    bookmarks.some(isEntryOf(editionId, page)) ? {} : { bookmarks: [...bookmarks, entry] },
  );
  EPubActivityEmitter.emit('ps_bookmark_event', recordOf(entry));
}

export async function deleteBookmark(page: number, editionId: string) {
  const isIt = isEntryOf(editionId, page);
  const before = await changeShelf(({ bookmarks }) => ({ bookmarks: bookmarks.filter((entry) => !isIt(entry)) }));
  // Searches the shelf as it was before the change, the only place where the removed entry still
  // stands. Without a match there is no event.
  const removed = before.bookmarks.find(isIt);
  if (removed) EPubActivityEmitter.emit('ps_bookmark_event', recordOf(removed, 'deleted'));
  await tidy();
}

export async function retrieveAllBookmarks() {
  const records = (await readShelf()).bookmarks.map((entry) => recordOf(entry));
  EPubActivityEmitter.emit('ps_bookmark_array_event', records);
}

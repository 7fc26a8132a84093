import { EPubActivityEmitter } from './events';
import { files } from './files';
import { fetchEditionCover, fetchPage, fetchPublicationCover } from './service';
import { fileOf, readShelf, tidy } from './shelf';
import type { Size } from './types';

/** Twice the width of a list's thumbnail. Up to here pictures are kept on the device; larger ones are the service's. */
const SMALL = 144;

export async function storePage(editionId: string, page: number, kind: 'page' | 'small', signal?: AbortSignal) {
  const name = fileOf(editionId, page, kind);
  if (!(await files.has(name)))
    await files.write(name, await fetchPage(editionId, page, kind === 'small' ? SMALL : undefined, signal));
}

/** Of a page that is bookmarked or downloaded; of any other nothing is kept. */
export async function pageThumbnail(page: number, editionId: string) {
  const name = fileOf(editionId, page, 'small');
  if (!(await files.has(name))) {
    await storePage(editionId, page, 'small');
    await tidy();
  }
  return files.addressOf(name);
}

export const editionThumbnail = async (editionId: string, { width }: Size) =>
  (width <= SMALL && (await pageThumbnail(1, editionId))) || (await fetchEditionCover(editionId, width)).picture;

/** In a list of bookmarks it is the cover of a bookmarked edition, which is there without a connection. */
export async function publicationThumbnail(publicationId: string, size: Size) {
  const bookmarks = size.width <= SMALL ? (await readShelf()).bookmarks : [];
  const marked = bookmarks.find(({ edition }) => edition.publicationGUID === publicationId);
  if (marked) return editionThumbnail(marked.edition.id, size);
  return (await fetchPublicationCover(publicationId, size.width)).picture;
}

/** iOS moves the app's folder with every update, and with it every stored picture. */
export async function refreshCachedThumbnailsForDownloads() {
  for (const { edition, page } of (await readShelf()).downloads) {
    const urlString = await files.addressOf(fileOf(edition.id, page ?? 1, 'small'));
    if (!urlString) continue;
    EPubActivityEmitter.emit('ps_refresh_cached_image_event', {
      type: page ? 'page' : 'edition',
      containerId: edition.id,
      pageNo: String(page ?? 1),
      urlString,
    });
  }
}

/** A page to show, the stored one first. Pages count from 1. */
export const openPage = async (editionId: string, page: number, signal?: AbortSignal) =>
  (await files.lend(fileOf(editionId, page, 'page')).catch(() => undefined)) ??
  files.lendBytes(await fetchPage(editionId, page, undefined, signal));

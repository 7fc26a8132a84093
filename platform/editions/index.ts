// The e-edition reader library, one code for phones and the browser. An edition is a list of page pictures.
import { bookmarkPage, deleteBookmark, retrieveAllBookmarks } from './bookmarks';
import { removeDownload, retrieveAllDownloads, startDownload } from './downloads';
import { files } from './files';
import {
  editionThumbnail,
  openPage,
  pageThumbnail,
  publicationThumbnail,
  refreshCachedThumbnailsForDownloads,
} from './pictures';
import { fetchEditionCover, fetchEditions } from './service';
import { session } from './session';
import { editionOf, fileOf } from './shelf';
import type { Size } from './types';

export { EPubActivityEmitter } from './events';
export type * from './types';

/** Pages count from 1, but from 0 for downloads. Changes are told by `EPubActivityEmitter`. */
export const PageSuiteAPI = {
  /** Needs no connection: a key that the service refuses shows when a list or a page is asked for. */
  async setApiKey(key: string) {
    if (!/^[!-~]+$/.test(key)) throw new Error('That is no key');
    session.key = key;
  },
  async setEditionArchiveLimit(limit: number) {
    if (!Number.isInteger(limit) || limit < 0) throw new Error('The archive limit is a whole number');
    session.archiveLimit = limit;
  },
  async setPageToScrollTo(page: number) {
    session.pageToScrollTo = page;
  },

  retrievePublication: async (id: string) => JSON.stringify({ id, editions: await fetchEditions(id) }),
  retrieveEditionArchive: async (id: string, monthDate: string) => JSON.stringify(await fetchEditions(id, monthDate)),
  retrieveEdition: async (editionId: string) => JSON.stringify(await editionOf(editionId)),

  bookmarkPage,
  deleteBookmark,
  retrieveAllBookmarks,

  downloadEdition: (editionId: string) => startDownload(editionId),
  deleteDownloadedEdition: (editionId: string) => removeDownload(editionId),
  downloadPage: (index: number, editionId: string) => startDownload(editionId, index + 1),
  deleteDownloadedPage: (index: number, editionId: string) => removeDownload(editionId, index + 1),
  retrievePathForDownloadedPage: async (index: number, editionId: string) =>
    files.addressOf(fileOf(editionId, index + 1, 'page')),
  retrieveAllDownloads,

  // The app keeps these addresses, so all of them outlive a restart.
  retrieveThumbnailImagePathForPublication: publicationThumbnail,
  retrieveThumbnailImagePathForEdition: editionThumbnail,
  async retrieveThumbnailImagePathForEditionWithMetadata(editionId: string, { width }: Size) {
    const { publicationId, picture } = await fetchEditionCover(editionId, width);
    return { publicationId, editionId, thumbnailPath: picture };
  },
  retrieveThumbnailImagePathForPage: (page: number, editionId: string, _size: Size) => pageThumbnail(page, editionId),
  refreshCachedThumbnailsForDownloads,
};

/** What the view that draws an edition needs. */
export const EditionPages = {
  count: async (editionId: string) => (await editionOf(editionId)).pageCount,
  open: openPage,
  toScrollTo: () => session.pageToScrollTo,
};

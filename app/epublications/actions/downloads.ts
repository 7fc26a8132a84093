// Downloads count their pages from 0.
import { carrying, plain } from '../../core';
import type { MadeBy } from '../../core/types';
import type { AllDownloads, PSDownload, Size } from '../types';

/**
 * The shared prefix keeps these strings apart from the action types of other features. As in the
 * bookmark actions, "as const" is what lets a check of the type narrow the payload.
 */
export const EDITION_DOWNLOAD_REQUESTED = 'e-publications/EDITION_DOWNLOAD_REQUESTED' as const;
export const EDITION_DOWNLOAD_REQUEST_CONFIRMATION = 'e-publications/EDITION_DOWNLOAD_REQUEST_CONFIRMATION' as const;
/**
 * Whole editions and single pages have separate types, because a page action also carries a page
 * number.
 */
export const PAGE_DOWNLOAD_REQUESTED = 'e-publications/PAGE_DOWNLOAD_REQUESTED' as const;
export const PAGE_DOWNLOAD_REQUEST_CONFIRMATION = 'e-publications/PAGE_DOWNLOAD_REQUEST_CONFIRMATION' as const;
/**
 * Deleting follows the same pattern as downloading: a request, then a confirmation, for an edition
 * or for a page.
 */
export const EDITION_DOWNLOAD_DELETION_REQUESTED = 'e-publications/EDITION_DOWNLOAD_DELETION_REQUESTED' as const;
export const EDITION_DOWNLOAD_DELETION_REQUEST_CONFIRMATION =
  'e-publications/EDITION_DOWNLOAD_DELETION_REQUEST_CONFIRMATION' as const;
export const PAGE_DOWNLOAD_DELETION_REQUESTED = 'e-publications/PAGE_DOWNLOAD_DELETION_REQUESTED' as const;
export const PAGE_DOWNLOAD_DELETION_REQUEST_CONFIRMATION =
  'e-publications/PAGE_DOWNLOAD_DELETION_REQUEST_CONFIRMATION' as const;
/**
 * One request for the full set, answered by one action that holds it.
 */
export const ALL_DOWNLOADS_REQUESTED = 'e-publications/ALL_DOWNLOADS_REQUESTED' as const;
export const ALL_DOWNLOADS_RECEIVED = 'e-publications/ALL_DOWNLOADS_RECEIVED' as const;
/**
 * Reports on one download, apart from the answer that brings the full set.
 */
export const DOWNLOAD_STATUS_UPDATE = 'e-publications/DOWNLOAD_STATUS_UPDATE' as const;
/**
 * Concerns the page's own picture; the thumbnail types after it are for reduced pictures and carry
 * a size.
 */
export const PATH_FOR_DOWNLOADED_PAGE_REQUESTED = 'e-publications/PATH_FOR_DOWNLOADED_PAGE_REQUESTED' as const;
export const PATH_FOR_DOWNLOADED_PAGE_RECEIVED = 'e-publications/PATH_FOR_DOWNLOADED_PAGE_RECEIVED' as const;
export const THUMBNAIL_PATH_FOR_DOWNLOADED_EDITION_REQUESTED =
  'e-publications/THUMBNAIL_PATH_FOR_DOWNLOADED_EDITION_REQUESTED' as const;
export const THUMBNAIL_PATH_FOR_DOWNLOADED_EDITION_RECEIVED =
  'e-publications/THUMBNAIL_PATH_FOR_DOWNLOADED_EDITION_RECEIVED' as const;
export const THUMBNAIL_PATH_FOR_DOWNLOADED_PAGE_REQUESTED =
  'e-publications/THUMBNAIL_PATH_FOR_DOWNLOADED_PAGE_REQUESTED' as const;
export const THUMBNAIL_PATH_FOR_DOWNLOADED_PAGE_RECEIVED =
  'e-publications/THUMBNAIL_PATH_FOR_DOWNLOADED_PAGE_RECEIVED' as const;
/**
 * Failures are split by the work that failed, and for downloads and deletions also by edition or
 * page.
 */
export const DOWNLOAD_EDITION_FAILED = 'e-publications/DOWNLOAD_EDITION_FAILED' as const;
export const DOWNLOAD_PAGE_FAILED = 'e-publications/DOWNLOAD_PAGE_FAILED' as const;
export const DELETE_EDITION_FAILED = 'e-publications/DELETE_EDITION_FAILED' as const;
export const DELETE_PAGE_FAILED = 'e-publications/DELETE_PAGE_FAILED' as const;
export const GET_PAGE_PATH_FAILED = 'e-publications/GET_PAGE_PATH_FAILED' as const;
export const GET_DOWNLOADED_EDITION_THUMBNAIL_FAILED =
  'e-publications/GET_DOWNLOADED_EDITION_THUMBNAIL_FAILED' as const;
export const GET_DOWNLOADED_PAGE_THUMBNAIL_FAILED = 'e-publications/GET_DOWNLOADED_PAGE_THUMBNAIL_FAILED' as const;
export const GET_ALL_DOWNLOADS_FAILED = 'e-publications/GET_ALL_DOWNLOADS_FAILED' as const;

/**
 * The edition id is enough; no publication id is used in the download actions.
 */
export const ePublicationEditionDownloadRequested = (editionId: string) => ({
  type: EDITION_DOWNLOAD_REQUESTED,
  payload: { editionId },
});
/**
 * Has the same payload as the request, so just the type tells a confirmation from a request.
 */
export const ePublicationEditionDownloadRequestConfirmation = (editionId: string) => ({
  type: EDITION_DOWNLOAD_REQUEST_CONFIRMATION,
  payload: { editionId },
});
/**
 * The first page is 0, which is falsy in JavaScript: code that reads pageNumber must compare it
 * with undefined and not test its truth, or the first page is lost. The fifth page is 4.
 */
export const ePublicationPageDownloadRequested = (pageNumber: number, editionId: string) => ({
  type: PAGE_DOWNLOAD_REQUESTED,
  payload: { pageNumber, editionId },
});
export const ePublicationPageDownloadRequestConfirmation = (pageNumber: number, editionId: string) => ({
  type: PAGE_DOWNLOAD_REQUEST_CONFIRMATION,
  payload: { pageNumber, editionId },
});
/**
 * Names the edition as a whole; to remove one page there is a separate action with a page number.
 */
export const ePublicationEditionDownloadDeletionRequested = (editionId: string) => ({
  type: EDITION_DOWNLOAD_DELETION_REQUESTED,
  payload: { editionId },
});
export const ePublicationEditionDownloadDeletionRequestConfirmation = (editionId: string) => ({
  type: EDITION_DOWNLOAD_DELETION_REQUEST_CONFIRMATION,
  payload: { editionId },
});
/**
 * The number comes before the edition id, as in the download request. Here number and string
 * differ in type, so the compiler does catch swapped arguments.
 */
export const ePublicationPageDownloadDeletionRequested = (pageNumber: number, editionId: string) => ({
  type: PAGE_DOWNLOAD_DELETION_REQUESTED,
  payload: { pageNumber, editionId },
});
export const ePublicationPageDownloadDeletionRequestConfirmation = (pageNumber: number, editionId: string) => ({
  type: PAGE_DOWNLOAD_DELETION_REQUEST_CONFIRMATION,
  payload: { pageNumber, editionId },
});
export const ePublicationAllDownloadsRequested = plain(ALL_DOWNLOADS_REQUESTED);
/**
 * Nests the set under a downloads key instead of making it the payload itself, so readers take
 * payload.downloads.
 */
export const ePublicationAllDownloadsReceived = (downloads: AllDownloads) => ({
  type: ALL_DOWNLOADS_RECEIVED,
  payload: { downloads },
});
/**
 * Passes the whole download object and not just an id with a status, so a receiver needs no
 * earlier copy to know which download it concerns.
 */
export const ePublicationDownloadStatusUpdated = (download: PSDownload) => ({
  type: DOWNLOAD_STATUS_UPDATE,
  payload: { download },
});

// Pictures
export const ePublicationPathForDownloadedPageRequested = (pageNumber: number, editionId: string) => ({
  type: PATH_FOR_DOWNLOADED_PAGE_REQUESTED,
  payload: { pageNumber, editionId },
});
/**
 * The answer repeats page and edition next to the path. Several pages can be asked for at once,
 * and answers that arrive in another order can still be matched.
 */
export const ePublicationPathForDownloadedPageReceived = (pageNumber: number, editionId: string, path: string) => ({
  type: PATH_FOR_DOWNLOADED_PAGE_RECEIVED,
  payload: { pageNumber, editionId, path },
});
/**
 * Size belongs to the request because one edition can have thumbnails of several sizes.
 */
export const ePublicationThumbnailPathForDownloadedEditionRequested = (editionId: string, size: Size) => ({
  type: THUMBNAIL_PATH_FOR_DOWNLOADED_EDITION_REQUESTED,
  payload: { editionId, size },
});
/**
 * Edition and size together tell which request this path answers; the path alone would not.
 */
export const ePublicationThumbnailPathForDownloadedEditionReceived = (editionId: string, size: Size, path: string) => ({
  type: THUMBNAIL_PATH_FOR_DOWNLOADED_EDITION_RECEIVED,
  payload: { editionId, size, path },
});
/**
 * Takes no publication id, unlike the thumbnail request for a bookmarked page, and its page number
 * counts from 0 instead of 1.
 */
export const ePublicationThumbnailPathForDownloadedPageRequested = (
  pageNumber: number,
  editionId: string,
  size: Size,
) => ({ type: THUMBNAIL_PATH_FOR_DOWNLOADED_PAGE_REQUESTED, payload: { pageNumber, editionId, size } });
/**
 * Number, edition and size come in the order of the request, with the path added last. Edition id
 * and path are both strings, but the size between them keeps them apart.
 */
export const ePublicationThumbnailPathForDownloadedPageReceived = (
  pageNumber: number,
  editionId: string,
  size: Size,
  path: string,
) => ({ type: THUMBNAIL_PATH_FOR_DOWNLOADED_PAGE_RECEIVED, payload: { pageNumber, editionId, size, path } });

// Failures, each with its error
export const downloadEditionFailed = carrying(DOWNLOAD_EDITION_FAILED)<unknown>;
/**
 * These creators declare a single unknown value as what they carry, with no fields for a page or
 * an edition.
 */
export const downloadPageFailed = carrying(DOWNLOAD_PAGE_FAILED)<unknown>;
export const deleteEditionFailed = carrying(DELETE_EDITION_FAILED)<unknown>;
export const deletePageFailed = carrying(DELETE_PAGE_FAILED)<unknown>;
/**
 * Belongs to the request for a page's own picture; failed thumbnails have the two creators that
 * follow.
 */
export const getPagePathFailed = carrying(GET_PAGE_PATH_FAILED)<unknown>;
export const getDownloadedEditionThumbnailFailed = carrying(GET_DOWNLOADED_EDITION_THUMBNAIL_FAILED)<unknown>;
export const getDownloadedPageThumbnailFailed = carrying(GET_DOWNLOADED_PAGE_THUMBNAIL_FAILED)<unknown>;
export const getAllDownloadsFailed = carrying(GET_ALL_DOWNLOADS_FAILED)<unknown>;

/**
 * Adds these actions to the same shared interface as the bookmark actions, under a key of their
 * own. TypeScript merges the declarations, and it reports an error if two of them give one key
 * different types.
 */
declare module '../../core/types' {
  interface Actions {
    ePublicationsDownloads: MadeBy<typeof import('./downloads')>;
  }
}

// The library only confirms a request; progress and end come with its events (../listeners.ts).
import { PageSuiteAPI } from '../../../platform/editions';
import * as A from '../actions';
import { parsed } from '../listeners';
import { downloadThumbnailSize as size } from '../types';
import { asking, prefetching } from './asking';

/**
 * The confirmation means that the library's call succeeded, not that the edition is on the device.
 * It also sets off the thumbnail effect below, so a request that fails asks for no thumbnail.
 */
const downloadEdition = asking(
  A.EDITION_DOWNLOAD_REQUESTED,
  async ({ editionId }) => {
    await PageSuiteAPI.downloadEdition(editionId);
    return A.ePublicationEditionDownloadRequestConfirmation(editionId);
  },
  A.downloadEditionFailed,
);

const downloadPage = asking(
  A.PAGE_DOWNLOAD_REQUESTED,
  async ({ pageNumber, editionId }) => {
    await PageSuiteAPI.downloadPage(pageNumber, editionId);
    return A.ePublicationPageDownloadRequestConfirmation(pageNumber, editionId);
  },
  A.downloadPageFailed,
);

/**
 * If `parsed` yields null or undefined, two empty lists take its place, so that case looks like a
 * device without downloads. A rejected call ends in the failed action instead.
 */
const retrieveAllDownloads = asking(
  A.ALL_DOWNLOADS_REQUESTED,
  async () =>
    A.ePublicationAllDownloadsReceived(
      parsed(await PageSuiteAPI.retrieveAllDownloads()) ?? { editions: [], pages: [] },
    ),
  A.getAllDownloadsFailed,
);

/**
 * Serves for stopping as well as for removing, as the buttons send this one request in both cases.
 */
const removeDownloadedEdition = asking(
  A.EDITION_DOWNLOAD_DELETION_REQUESTED,
  async ({ editionId }) => {
    await PageSuiteAPI.deleteDownloadedEdition(editionId);
    return A.ePublicationEditionDownloadDeletionRequestConfirmation(editionId);
  },
  A.deleteEditionFailed,
);

const deleteDownloadedPage = asking(
  A.PAGE_DOWNLOAD_DELETION_REQUESTED,
  async ({ pageNumber, editionId }) => {
    await PageSuiteAPI.deleteDownloadedPage(pageNumber, editionId);
    return A.ePublicationPageDownloadDeletionRequestConfirmation(pageNumber, editionId);
  },
  A.deletePageFailed,
);

/**
 * A missing path is answered with an empty text and not with the failed action, so receivers have
 * to tell the two apart.
 */
const retrievePathForDownloadedPage = asking(
  A.PATH_FOR_DOWNLOADED_PAGE_REQUESTED,
  async ({ pageNumber, editionId }) => {
    const path = await PageSuiteAPI.retrievePathForDownloadedPage(pageNumber, editionId);
    return A.ePublicationPathForDownloadedPageReceived(pageNumber, editionId, path ?? '');
  },
  A.getPagePathFailed,
);

/**
 * Waits for the confirmation and not for the end of the download, so the picture can be there
 * while progress still runs. `prefetching` returns at once, and a failed prefetch doesn't keep the
 * path from arriving.
 */
const retrieveThumbnailImagePathForDownloadedEdition = asking(
  A.EDITION_DOWNLOAD_REQUEST_CONFIRMATION,
  async ({ editionId }) => {
    const path = await PageSuiteAPI.retrieveThumbnailImagePathForEdition(editionId, size);
    return prefetching(A.ePublicationThumbnailPathForDownloadedEditionReceived(editionId, size, path));
  },
  A.getDownloadedEditionThumbnailFailed,
);

const retrieveThumbnailImagePathForDownloadedPage = asking(
  A.PAGE_DOWNLOAD_REQUEST_CONFIRMATION,
  async ({ pageNumber, editionId }) => {
    // Thumbnails count from 1.
    const path = await PageSuiteAPI.retrieveThumbnailImagePathForPage(pageNumber + 1, editionId, size);
    // The action goes back to counting from 0: for page 4 the library is asked for thumbnail 5,
    // and its path is reported under 4, the number the other download actions use.
    return prefetching(A.ePublicationThumbnailPathForDownloadedPageReceived(pageNumber, editionId, size, path ?? ''));
  },
  A.getDownloadedPageThumbnailFailed,
);

/**
 * The only way out for these effects, as the constants themselves aren't exported.
 */
export const DownloadEpics = {
  downloadEdition,
  downloadPage,
  retrieveAllDownloads,
  removeDownloadedEdition,
  deleteDownloadedPage,
  retrievePathForDownloadedPage,
  retrieveThumbnailImagePathForDownloadedEdition,
  retrieveThumbnailImagePathForDownloadedPage,
};

// The library only confirms a request; the bookmarks themselves change with its events (../listeners.ts).
import { PageSuiteAPI } from '../../../platform/editions';
import * as A from '../actions';
import { downloadThumbnailSize as size } from '../types';
import { asking, prefetching } from './asking';

/**
 * The library gets only page and edition. The publication travels on in the confirmation, because
 * the effects that fetch thumbnails after it need it.
 */
const bookmarkPage = asking(
  A.BOOKMARK_REQUESTED,
  async ({ pageNumber, publicationId, editionId }) => {
    await PageSuiteAPI.bookmarkPage(pageNumber, editionId);
    return A.ePublicationBookmarkRequestedConfirmation(pageNumber, publicationId, editionId);
  },
  A.bookmarkPageFailed,
);

const deleteBookmark = asking(
  A.BOOKMARK_DELETION_REQUESTED,
  async ({ pageNumber, editionId }) => {
    await PageSuiteAPI.deleteBookmark(pageNumber, editionId);
    return A.ePublicationBookmarkDeletionRequestedConfirmation(pageNumber, editionId);
  },
  A.deleteBookmarkFailed,
);

/**
 * The library's answer goes into the confirmation just as it arrives.
 */
const retrieveAllBookmarks = asking(
  A.BOOKMARKS_ARRAY_REQUESTED,
  () => PageSuiteAPI.retrieveAllBookmarks().then(A.ePublicationBookmarksArrayRequestedConfirmation),
  A.getAllBookmarksFailed,
);

/**
 * Shared by the effect that follows a new bookmark and the one that answers an explicit request,
 * so both end in the same action.
 */
const ofPage = async ({
  pageNumber,
  publicationId,
  editionId,
}: {
  pageNumber: number;
  publicationId: string;
  editionId: string;
}) => {
  const path = await PageSuiteAPI.retrieveThumbnailImagePathForPage(pageNumber, editionId, size);
  // A missing path becomes an empty text, so whoever receives the action must take that as having
  // no picture.
  return A.ePublicationThumbnailPathForBookmarkedPageReceived(pageNumber, publicationId, editionId, size, path ?? '');
};

/**
 * The path belongs to the edition, whichever page was bookmarked. Nothing is remembered here, so a
 * second bookmark in the same edition asks again.
 */
const ofEdition = async ({ editionId }: { editionId: string }) => {
  const path = await PageSuiteAPI.retrieveThumbnailImagePathForEdition(editionId, size);
  return A.ePublicationThumbnailPathForBookmarkedEditionReceived(editionId, size, path);
};

const ofPublication = async ({ publicationId }: { publicationId: string }) => {
  const path = await PageSuiteAPI.retrieveThumbnailImagePathForPublication(publicationId, size);
  return A.ePublicationThumbnailPathForBookmarkedPublicationReceived(publicationId, size, path);
};

/**
 * One confirmation sets off three effects, this one and the two after it. They run apart from each
 * other, so a failed page picture doesn't hold back those of edition and publication.
 * `prefetching` hands the action on without waiting for the picture to load.
 */
const bookmarkSavePageThumbnailOnAdd = asking(
  A.BOOKMARK_REQUESTED_CONFIRMATION,
  (bookmark) => ofPage(bookmark).then(prefetching),
  A.getBookmarkPageThumbnailFailed,
);

const bookmarkSaveEditionThumbnailOnAdd = asking(
  A.BOOKMARK_REQUESTED_CONFIRMATION,
  (bookmark) => ofEdition(bookmark).then(prefetching),
  A.getBookmarkEditionThumbnailFailed,
);

const bookmarkSavePublicationThumbnailOnAdd = asking(
  A.BOOKMARK_REQUESTED_CONFIRMATION,
  (bookmark) => ofPublication(bookmark).then(prefetching),
  A.getBookmarkPublicationThumbnailFailed,
);

/**
 * This effect and the two below answer explicit requests. They report the path but don't warm the
 * picture cache.
 */
const retrieveThumbnailImagePathForBookmarkedPublication = asking(
  A.THUMBNAIL_PATH_FOR_BOOKMARKED_PUBLICATION_REQUESTED,
  ofPublication,
  A.getBookmarkPublicationThumbnailFailed,
);

const retrieveThumbnailImagePathForBookmarkedEdition = asking(
  A.THUMBNAIL_PATH_FOR_BOOKMARKED_EDITION_REQUESTED,
  ofEdition,
  A.getBookmarkEditionThumbnailFailed,
);

const retrieveThumbnailImagePathForBookmarkedPage = asking(
  A.THUMBNAIL_PATH_FOR_BOOKMARKED_PAGE_REQUESTED,
  ofPage,
  A.getBookmarkPageThumbnailFailed,
);

/**
 * The effects aren't exported one by one, so a new one has to be added here to be reachable.
 */
export const BookmarkEpics = {
  bookmarkPage,
  deleteBookmark,
  retrieveAllBookmarks,
  bookmarkSavePageThumbnailOnAdd,
  bookmarkSaveEditionThumbnailOnAdd,
  bookmarkSavePublicationThumbnailOnAdd,
  retrieveThumbnailImagePathForBookmarkedPublication,
  retrieveThumbnailImagePathForBookmarkedEdition,
  retrieveThumbnailImagePathForBookmarkedPage,
};

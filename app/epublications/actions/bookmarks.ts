// Bookmarks count their pages from 1.
import { carrying, plain } from '../../core';
import type { MadeBy } from '../../core/types';
import type { PSBookmark, Size } from '../types';

/**
 * With "as const" the literal type survives in the objects built below. Without it their type
 * field would widen to string, and comparing it could no longer narrow an action to its payload.
 */
export const BOOKMARK_REQUESTED = 'e-publications/BOOKMARK_REQUESTED' as const;
/**
 * A confirmation has a type of its own, so asking for a bookmark and having it confirmed are two
 * separate actions.
 */
export const BOOKMARK_REQUESTED_CONFIRMATION = 'e-publications/BOOKMARK_REQUESTED_CONFIRMATION' as const;
export const BOOKMARK_DELETION_REQUESTED = 'e-publications/BOOKMARK_DELETION_REQUESTED' as const;
export const BOOKMARK_DELETION_REQUESTED_CONFIRMATION =
  'e-publications/BOOKMARK_DELETION_REQUESTED_CONFIRMATION' as const;
/**
 * The list as a whole has its own request and confirmation; the bookmarks themselves travel in
 * BOOKMARKS_ARRAY_UPDATE.
 */
export const BOOKMARKS_ARRAY_REQUESTED = 'e-publications/BOOKMARKS_ARRAY_REQUESTED' as const;
export const BOOKMARKS_ARRAY_REQUESTED_CONFIRMATION = 'e-publications/BOOKMARKS_ARRAY_REQUESTED_CONFIRMATION' as const;
/**
 * Carries one bookmark, where the next type carries a list.
 */
export const BOOKMARK_UPDATE = 'e-publications/BOOKMARK_UPDATE' as const;
export const BOOKMARKS_ARRAY_UPDATE = 'e-publications/BOOKMARKS_ARRAY_UPDATE' as const;
/**
 * Thumbnails come at three levels, publication, edition and page, each with a requested and a
 * received type.
 */
export const THUMBNAIL_PATH_FOR_BOOKMARKED_PUBLICATION_REQUESTED =
  'e-publications/THUMBNAIL_PATH_FOR_BOOKMARKED_PUBLICATION_REQUESTED' as const;
export const THUMBNAIL_PATH_FOR_BOOKMARKED_PUBLICATION_RECEIVED =
  'e-publications/THUMBNAIL_PATH_FOR_BOOKMARKED_PUBLICATION_RECEIVED' as const;
export const THUMBNAIL_PATH_FOR_BOOKMARKED_EDITION_REQUESTED =
  'e-publications/THUMBNAIL_PATH_FOR_BOOKMARKED_EDITION_REQUESTED' as const;
export const THUMBNAIL_PATH_FOR_BOOKMARKED_EDITION_RECEIVED =
  'e-publications/THUMBNAIL_PATH_FOR_BOOKMARKED_EDITION_RECEIVED' as const;
export const THUMBNAIL_PATH_FOR_BOOKMARKED_PAGE_REQUESTED =
  'e-publications/THUMBNAIL_PATH_FOR_BOOKMARKED_PAGE_REQUESTED' as const;
export const THUMBNAIL_PATH_FOR_BOOKMARKED_PAGE_RECEIVED =
  'e-publications/THUMBNAIL_PATH_FOR_BOOKMARKED_PAGE_RECEIVED' as const;
/**
 * Failure types are separate for each kind of work, so a failed thumbnail can't be taken for a
 * failed bookmark.
 */
export const BOOKMARK_PAGE_FAILED = 'e-publications/BOOKMARK_PAGE_FAILED' as const;
export const DELETE_BOOKMARK_FAILED = 'e-publications/DELETE_BOOKMARK_FAILED' as const;
export const GET_BOOKMARK_PUBLICATION_THUMBNAIL_FAILED =
  'e-publications/GET_BOOKMARK_PUBLICATION_THUMBNAIL_FAILED' as const;
export const GET_BOOKMARK_EDITION_THUMBNAIL_FAILED = 'e-publications/GET_BOOKMARK_EDITION_THUMBNAIL_FAILED' as const;
export const GET_BOOKMARK_PAGE_THUMBNAIL_FAILED = 'e-publications/GET_BOOKMARK_PAGE_THUMBNAIL_FAILED' as const;
export const GET_ALL_BOOKMARKS_FAILED = 'e-publications/GET_ALL_BOOKMARKS_FAILED' as const;

/**
 * The first page is 1 here but 0 in the download actions, so a page number that passes between the
 * two needs converting: bookmark page 5 is download page 4. Both ids are strings, so the compiler
 * won't notice if they are swapped; the publication comes first.
 */
export const ePublicationBookmarkRequested = (pageNumber: number, publicationId: string, editionId: string) => ({
  type: BOOKMARK_REQUESTED,
  payload: { pageNumber, publicationId, editionId },
});
/**
 * Repeats the ids of the request, so that a receiver can tell which page was confirmed without
 * remembering what was asked.
 */
export const ePublicationBookmarkRequestedConfirmation = (
  pageNumber: number,
  publicationId: string,
  editionId: string,
) => ({ type: BOOKMARK_REQUESTED_CONFIRMATION, payload: { pageNumber, publicationId, editionId } });
/**
 * Takes no publication id, unlike the request to add: here the page and the edition are enough to
 * name the bookmark.
 */
export const ePublicationBookmarkDeletionRequested = (pageNumber: number, editionId: string) => ({
  type: BOOKMARK_DELETION_REQUESTED,
  payload: { pageNumber, editionId },
});
export const ePublicationBookmarkDeletionRequestedConfirmation = (pageNumber: number, editionId: string) => ({
  type: BOOKMARK_DELETION_REQUESTED_CONFIRMATION,
  payload: { pageNumber, editionId },
});
/**
 * Built from the type alone, as a request for the whole list has nothing to specify.
 */
export const ePublicationBookmarksArrayRequested = plain(BOOKMARKS_ARRAY_REQUESTED);
export const ePublicationBookmarksArrayRequestedConfirmation = plain(BOOKMARKS_ARRAY_REQUESTED_CONFIRMATION);
export const ePublicationBookmarkUpdated = (updatedBookmark: PSBookmark) => ({
  type: BOOKMARK_UPDATE,
  payload: { updatedBookmark },
});
/**
 * The argument may be undefined but can't be left out, so a caller has to pass the missing list on
 * purpose. Receivers must handle undefined as well as an empty array.
 */
export const ePublicationBookmarksArrayUpdated = (bookmarksArray: PSBookmark[] | undefined) => ({
  type: BOOKMARKS_ARRAY_UPDATE,
  payload: { bookmarksArray },
});

// Thumbnails
export const ePublicationThumbnailPathForBookmarkedPublicationRequested = (publicationId: string, size: Size) => ({
  type: THUMBNAIL_PATH_FOR_BOOKMARKED_PUBLICATION_REQUESTED,
  payload: { publicationId, size },
});
/**
 * Returns the requested size along with the path, so that paths for two sizes of one cover can be
 * kept apart.
 */
export const ePublicationThumbnailPathForBookmarkedPublicationReceived = (
  publicationId: string,
  size: Size,
  path: string,
) => ({ type: THUMBNAIL_PATH_FOR_BOOKMARKED_PUBLICATION_RECEIVED, payload: { publicationId, size, path } });
/**
 * An edition's thumbnail is asked for by edition id alone.
 */
export const ePublicationThumbnailPathForBookmarkedEditionRequested = (editionId: string, size: Size) => ({
  type: THUMBNAIL_PATH_FOR_BOOKMARKED_EDITION_REQUESTED,
  payload: { editionId, size },
});
export const ePublicationThumbnailPathForBookmarkedEditionReceived = (editionId: string, size: Size, path: string) => ({
  type: THUMBNAIL_PATH_FOR_BOOKMARKED_EDITION_RECEIVED,
  payload: { editionId, size, path },
});
/**
 * A page needs the most detail: number, publication, edition and size. The number counts from 1,
 * as for the bookmark itself.
 */
export const ePublicationThumbnailPathForBookmarkedPageRequested = (
  pageNumber: number,
  publicationId: string,
  editionId: string,
  size: Size,
) => ({ type: THUMBNAIL_PATH_FOR_BOOKMARKED_PAGE_REQUESTED, payload: { pageNumber, publicationId, editionId, size } });
export const ePublicationThumbnailPathForBookmarkedPageReceived = (
  pageNumber: number,
  publicationId: string,
  editionId: string,
  size: Size,
  path: string,
) => ({
  type: THUMBNAIL_PATH_FOR_BOOKMARKED_PAGE_RECEIVED,
  payload: { pageNumber, publicationId, editionId, size, path },
});

// Failures, each with its error
export const bookmarkPageFailed = carrying(BOOKMARK_PAGE_FAILED)<unknown>;
/**
 * The type argument in angle brackets is fixed without a call, so the export is still a function
 * that awaits its error. The error is unknown because JavaScript can throw any value; readers must
 * check its kind before using it.
 */
export const deleteBookmarkFailed = carrying(DELETE_BOOKMARK_FAILED)<unknown>;
export const getBookmarkPublicationThumbnailFailed = carrying(GET_BOOKMARK_PUBLICATION_THUMBNAIL_FAILED)<unknown>;
export const getBookmarkEditionThumbnailFailed = carrying(GET_BOOKMARK_EDITION_THUMBNAIL_FAILED)<unknown>;
export const getBookmarkPageThumbnailFailed = carrying(GET_BOOKMARK_PAGE_THUMBNAIL_FAILED)<unknown>;
export const getAllBookmarksFailed = carrying(GET_ALL_BOOKMARKS_FAILED)<unknown>;

/**
 * Merges an entry into the shared Actions interface, so that core can know these actions without
 * importing them by name.
 */
declare module '../../core/types' {
  interface Actions {
    /**
     * The import type points back at this same module, so a newly exported creator is taken in
     * without a change here. It is erased when compiled and causes no import cycle at run time.
     * The property name must differ from those that the sibling modules add.
     */
    ePublicationsBookmarks: MadeBy<typeof import('./bookmarks')>;
  }
}

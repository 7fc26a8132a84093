/*
 * Answers questions about one slice of the root state and changes nothing in it. All readers go
 * through a single accessor for the slice. Lookups by id either search a flattened list or take an
 * entry from a map whose key is put together from ids and a page number. The two factories in the
 * middle return memoized selectors, because their results are new arrays; the other functions
 * compute afresh on each call.
 */
import { createSelectorCreator, lruMemoize } from '@reduxjs/toolkit';
import type { RootState } from '../core/types';
import { noUndefined, onlyUniqueByID, own } from './lists';
import { BookmarkGroupTypes, STATE_KEY } from './types';

const slice = (state: RootState) => state[STATE_KEY];
/**
 * Joins the lists of all kinds into a new array, in the order in which the kinds stand in the map.
 * If two kinds held the same id, a search would return the first. The array is new each time, so
 * search in it rather than compare it by reference.
 */
const allPublications = (state: RootState) => Object.values(slice(state).publications).flat();

export const getPublications = (state: RootState) => slice(state).publications;
export const getTabs = (state: RootState) => slice(state).tabs;
export const getUpdatingApiKey = (state: RootState) => slice(state).updatingApiKey;
export const getApiKey = (state: RootState) => slice(state).apiKey;
/**
 * The flag is optional in the state. Until it is set the library counts as not ready, and the two
 * selectors below build on that.
 */
export const isAPIReady = (state: RootState) => slice(state).isAPIReady ?? false;
export const getKeysTaken = (state: RootState) => slice(state).keysTaken;
/** The library waits for its first key. While a later one is on its way, it goes on with the key that it has. */
export const isKeyAwaited = (state: RootState) => !isAPIReady(state) && getUpdatingApiKey(state);
/** The library has no key, and none is on its way. */
export const isKeyMissing = (state: RootState) => !isAPIReady(state) && !getUpdatingApiKey(state);
export const getSelectedEditionArchive = (state: RootState) => slice(state).selectedEditionArchive;
export const getMonthRequest = (state: RootState) => slice(state).monthRequest;
export const getCurrentEditionDetails = (state: RootState) => slice(state).currentEditionDetails;
export const getDeviceOrientation = (state: RootState) => slice(state).deviceOrientation;
export const getDeeplinkTab = (state: RootState) => slice(state).deeplinkTab;

/** Whether the reader shows this edition, and knows its pages. */
export const isEditionOpen = (editionId: string, state: RootState) => {
  // The id alone is not enough: with a matching id and a page count of 0 the answer is still
  // false.
  const current = getCurrentEditionDetails(state);
  return current.editionId === editionId && current.pageCount > 0;
};

/** The title with this id, whatever its kind. */
export const getEPublication = (id: string, state: RootState) =>
  allPublications(state).find((publication) => publication.id === id);

/** Of one title, or without an id of all. */
export const getArchivedEditions = (state: RootState, publicationId?: string) => {
  const { archivedEditions } = slice(state);
  // An empty id counts as no id, so it yields the editions of all titles joined into a new array.
  return publicationId ? own(archivedEditions, publicationId) : Object.values(archivedEditions).flat();
};

/**
 * Current editions are searched before archived ones, so an edition that stands in both is
 * returned with its current entry. An empty id matches nothing.
 */
export const getEPublicationEdition = (state: RootState, editionId: string) =>
  [...allPublications(state).flatMap(({ editions }) => editions), ...(getArchivedEditions(state) ?? [])].find(
    ({ id }) => editionId && id === editionId,
  );

export const getThumbnailURLStringForArchivedEdition = (publicationId: string, editionId: string, state: RootState) =>
  own(slice(state).archivedEditions, publicationId)?.find(({ id }) => id === editionId)?.thumbnail ?? '';

// Bookmarks count their pages from 1.

export const getAllBookmarks = (state: RootState) => slice(state).bookmarks;

/**
 * The stored id is the three parts joined by underscores: page 3 of edition post-5 of the title
 * post is found as post_post-5_3.
 */
export const getBookmark = (publicationId: string, editionId: string, page: number, state: RootState) =>
  getAllBookmarks(state).find(({ bookmarkId }) => bookmarkId === `${publicationId}_${editionId}_${page}`);

/**
 * Both caches hold just the latest call and compare by reference: the first the state and the
 * selection, the second what the input selectors return. After a state change that leaves the
 * bookmarks array alone, the old result is kept. A selection object built anew for each call
 * misses both caches and yields a new array.
 */
const createSelector = createSelectorCreator({ memoize: lruMemoize, argsMemoize: lruMemoize });

/**
 * A factory, because the cache has room for one entry: callers with different selections each make
 * their own selector, or they would push out each other's result.
 */
export const makeSelectBookmarksForEdition = () =>
  createSelector(
    [getAllBookmarks, (_: RootState, selection: { publicationId: string; editionId: string }) => selection],
    (bookmarks, { publicationId, editionId }) =>
      bookmarks.filter((bookmark) => bookmark.publicationId === publicationId && bookmark.editionId === editionId),
  );

/** The bookmarked titles, or the bookmarked editions of one, in the order of their first bookmarks. */
export const makeSelectBookmarkedGroups = () =>
  createSelector(
    [
      getAllBookmarks,
      (_: RootState, selection: { type: keyof typeof BookmarkGroupTypes; publicationId?: string }) => selection,
    ],
    (bookmarks, { type, publicationId }) =>
      bookmarks
        .map((bookmark) => {
          // The given title plays no part here. Bookmarks in the titles A, B and A become three
          // entries, and the last filter leaves A and B.
          if (type === BookmarkGroupTypes.publication)
            return { id: bookmark.publicationId, name: bookmark.publicationName };
          // Without a title each bookmark maps to undefined, and the list comes out empty.
          const isOfTitle = publicationId && bookmark.publicationId === publicationId;
          return isOfTitle ? { id: bookmark.editionId, name: bookmark.editionName } : undefined;
        })
        .filter(noUndefined)
        .filter(onlyUniqueByID),
  );

export const getThumbnailURLStringForBookmarkedPublication = (publicationId: string, state: RootState) =>
  own(slice(state).thumbnailURLStringsForBookmarkedPublications, publicationId);

export const getThumbnailURLStringForBookmarkedEdition = (editionId: string, state: RootState) =>
  own(slice(state).thumbnailURLStringsForBookmarkedEditions, editionId);

/**
 * The key has the form of a bookmark's id, so the page goes last there, although it is the first
 * argument here.
 */
export const getThumbnailURLStringForBookmarkedPage = (
  page: number,
  publicationId: string,
  editionId: string,
  state: RootState,
) => own(slice(state).thumbnailURLStringsForBookmarkedPages, `${publicationId}_${editionId}_${page}`);

// Downloads count their pages from 0.

export const getAllDownloads = (state: RootState) => slice(state).downloads;

export const getDownload = (id: string, state: RootState) =>
  getAllDownloads(state).find(({ downloadId }) => downloadId === id);

/**
 * A download keeps its page number as text, so the number is converted before it is compared: page
 * 0 matches "0".
 */
export const getPageDownload = (editionId: string, page: number, state: RootState) =>
  getAllDownloads(state).find((download) => download.editionId === editionId && download.pageNumber === String(page));

export const getThumbnailURLStringForDownloadedEdition = (editionId: string, state: RootState) =>
  own(slice(state).thumbnailURLStringsForDownloadedEditions, editionId);

/**
 * The title is not part of this key. The first page of post-5 is post-5_0 here, but post_post-5_1
 * among the bookmarked pages.
 */
export const getThumbnailURLStringForDownloadedPage = (editionId: string, page: number, state: RootState) =>
  own(slice(state).thumbnailURLStringsForDownloadedPages, `${editionId}_${page}`);

/*
 * Computes the next state of the e-publications slice for every action and leaves all input
 * objects unmutated. Titles sit in lists by type with their editions inside them, while a title's
 * archive months are held apart, so one edition can be in both places and its cover is written to
 * both. The patch helpers hand back the same list when no id matches, and the screens' redraws
 * depend on that identity. Downloads and their thumbnail maps change together through one helper.
 * A stored state goes through the check at the end, which drops what can't be used after a
 * restart.
 */
import { isRecord } from '../core';
import type { KnownAction } from '../core/types';
import * as A from './actions';
import { isActive, noOpenEdition } from './details';
import { own } from './lists';
import type {
  AllDownloads,
  ConfiguredTitles,
  CoverState,
  EPublication,
  EPublicationEdition,
  PSBookmark,
  PSDownload,
  EPublicationsState as State,
} from './types';

export { STATE_KEY } from './types';

/**
 * A function, so that each call builds its own objects and no two states share a list or a map.
 */
const initialState = (): State => ({
  updatingApiKey: false,
  publications: {},
  archivedEditions: {},
  selectedEditionArchive: { publicationId: '', monthTitle: '', monthDate: '' },
  tabs: [],
  bookmarks: [],
  downloads: [],
  deviceOrientation: 'PORTRAIT',
  currentEditionDetails: noOpenEdition(),
  thumbnailURLStringsForDownloadedEditions: {},
  thumbnailURLStringsForDownloadedPages: {},
  thumbnailURLStringsForBookmarkedPublications: {},
  thumbnailURLStringsForBookmarkedEditions: {},
  thumbnailURLStringsForBookmarkedPages: {},
  keysTaken: 0,
});

/**
 * Anything under a key that isn't an array counts as an empty list, which lets damaged stored data
 * through without a throw. The outer object is new on every call, even if each list in it stays
 * the same.
 */
const mapLists = <From, To>(lists: Partial<Record<string, From[]>>, change: (list: From[]) => To[]) =>
  Object.fromEntries(Object.entries(lists).map(([key, list]) => [key, change(Array.isArray(list) ? list : [])]));

/** A list without that id stays the same list, so its tiles aren't drawn again. */
const patched = <Item extends { id: string }>(list: Item[], patch: Partial<Item>) =>
  list.some(({ id }) => id === patch.id)
    ? list.map((item) => (item.id === patch.id ? { ...item, ...patch } : item))
    : list;

/**
 * Goes through the lists of all types, so a title that is listed under two types is patched in
 * both. The patch has to carry the id, as that is what finds the title.
 */
const updatePublications = (state: State, patch: Partial<EPublication>): State => ({
  ...state,
  publications: mapLists(state.publications, (list) => patched(list, patch)),
});

/**
 * An edition's id is looked for in every title, since the thumbnail actions don't say which title
 * it belongs to.
 */
const updateEditions = (state: State, patch: Partial<EPublicationEdition>): State => ({
  ...state,
  publications: mapLists(state.publications, (list) =>
    list.map((publication) => {
      const editions = patched(publication.editions, patch);
      // Only the title that holds the edition becomes a new object. Without this check one cover's
      // arrival would renew all titles, and their tiles with them.
      return editions === publication.editions ? publication : { ...publication, editions };
    }),
  ),
});

/** An edition's id is in one title's archive only. */
const updateArchivedEditions = (state: State, id: string, cover: CoverState): State => ({
  ...state,
  archivedEditions: mapLists(state.archivedEditions, (list) => patched(list, { id, ...cover })),
});

/** Drops all editions and covers: that is how a new day's edition reaches its tile. */
const reducePublicationsDataReceived = (state: State, { ePubIDsByType, tabs }: ConfiguredTitles): State => ({
  ...state,
  publications: mapLists(ePubIDsByType ?? {}, (titles) =>
    titles.map(({ id, name, logoId, archiveStartDate }) => ({
      id,
      name,
      logoId,
      archiveStartDate,
      editions: [],
      loading: false,
      loadingThumbnail: false,
      isVisible: false,
    })),
  ),
  tabs: tabs ?? [],
});

/**
 * Replaces what the archive held for this title with the month that came, and leaves the other
 * titles' archives alone.
 */
const reduceEPublicationEditionsForMonthReceived = (
  state: State,
  publicationId: string,
  editions: EPublicationEdition[],
): State => {
  // The month's answer can bring an edition whose cover is already held. Taking over both the
  // picture and its error keeps a loaded cover on the screen instead of emptying it.
  const withHeldCover = (edition: EPublicationEdition) => {
    // The search goes through the old archive of the same title, so it has to run before that list
    // is replaced below.
    const held = own(state.archivedEditions, publicationId)?.find(({ id }) => id === edition.id);
    return held ? { ...edition, thumbnail: held.thumbnail, thumbnailError: held.thumbnailError } : edition;
  };
  return { ...state, archivedEditions: { ...state.archivedEditions, [publicationId]: editions.map(withHeldCover) } };
};

/**
 * Changes one bookmark by its id: an unknown one goes to the end, a known one is replaced where it
 * stands, and one with the status 'deleted' leaves the list.
 */
const reducePSBookmarkUpdate = (bookmarks: PSBookmark[], update: PSBookmark) => {
  const held = bookmarks.find(({ bookmarkId }) => bookmarkId === update.bookmarkId);
  if (!held) return [...bookmarks, update];
  // flatMap does both jobs in one pass: an empty array removes the held bookmark, and a plain
  // object takes its place without moving the others.
  return bookmarks.flatMap((each) => (each !== held ? each : update.status === 'deleted' ? [] : update));
};

/**
 * The array that comes is the whole truth: it replaces the list and isn't merged with it. Without
 * an array the list becomes empty.
 */
const reducePSBookmarksArrayUpdate = (state: State, bookmarks?: PSBookmark[]): State => ({
  ...state,
  bookmarks: bookmarks ?? [],
});

const reducePSDownloadStatusUpdate = (downloads: PSDownload[], update: PSDownload) => {
  const held = downloads.find(({ downloadId }) => downloadId === update.downloadId);
  // A new download goes to the front, so the list runs from the newest to the oldest.
  if (!held) return [update, ...downloads];
  // These three ends take a known download off the list. With any other status the update takes
  // its place in the list.
  const isGone = ['failed', 'cancelled', 'deleted'].includes(update.downloadStatus);
  return downloads.flatMap((each) => (each !== held ? each : isGone ? [] : update));
};

/**
 * Pages follow editions and then all is turned round: editions a, b and page c become c, b, a.
 * That puts the last of each list first, as a single new download is also put in front.
 */
const reduceDownloadsReceived = ({ editions, pages }: AllDownloads) =>
  [...(editions ?? []), ...(pages ?? [])].reverse();

/** A download's picture goes with it. */
const withDownloads = (state: State, downloads: PSDownload[]): State => {
  // The keys must be built as withThumbnail joins them, or a picture would be dropped while its
  // download stays. Page numbers are strings here, so the first page, '0', still counts as a page:
  // 'post-5' and '0' give 'post-5_0'.
  const keys = downloads.map(({ editionId, pageNumber }) => (pageNumber ? `${editionId}_${pageNumber}` : editionId));
  const needed = (pictures: Record<string, string>) =>
    Object.fromEntries(Object.entries(pictures).filter(([key]) => keys.includes(key)));
  return {
    ...state,
    downloads,
    thumbnailURLStringsForDownloadedEditions: needed(state.thumbnailURLStringsForDownloadedEditions),
    thumbnailURLStringsForDownloadedPages: needed(state.thumbnailURLStringsForDownloadedPages),
  };
};

/**
 * Joins the key's parts with underscores, so 'post', 'post-5' and 3 give 'post_post-5_3'. A path
 * that is already held returns the very same state, and nothing that watches it is drawn again.
 */
const withThumbnail = (
  state: State,
  map: keyof State & `thumbnailURL${string}`,
  key: (string | number)[],
  path: string,
): State =>
  state[map][key.join('_')] === path ? state : { ...state, [map]: { ...state[map], [key.join('_')]: path } };

export const EPublicationsReducer = (state = initialState(), { type, payload }: KnownAction): State => {
  switch (type) {
    case A.E_PUBLICATIONS_API_KEY_REQUESTED:
      // The library goes on with the key that it has.
      return { ...state, updatingApiKey: true };
    // The new key and the end of the update come in one step, so no state shows the key in place
    // while the update still seems to run.
    case A.E_PUBLICATIONS_API_KEY_LOADED:
      return { ...state, updatingApiKey: false, apiKey: payload };
    // The key that was there stays, so a failed renewal doesn't take away one that may still work.
    case A.E_PUBLICATIONS_API_KEY_FAILED:
      return { ...state, updatingApiKey: false };
    // isAPIReady stays true from the first key on, so it can't show that another one was taken.
    // The count can, as it grows with each.
    case A.E_PUBLICATIONS_API_KEY_SET_SUCCESS:
      return { ...state, isAPIReady: true, keysTaken: state.keysTaken + 1 };

    case A.E_PUBLICATIONS_RECEIVED:
      return reducePublicationsDataReceived(state, payload);
    case A.E_PUBLICATION_EDITIONS_DATA_REQUESTED:
      return updatePublications(state, { id: payload, loading: true });
    // The payload is spread first, so that loading ends whatever the payload holds.
    case A.E_PUBLICATION_EDITIONS_DATA_LOADED:
      return updatePublications(state, { ...payload, loading: false });
    case A.E_PUBLICATION_EDITIONS_DATA_FAILED:
      return updatePublications(state, { id: payload.publicationId, error: payload.error, loading: false });
    case A.E_PUBLICATION_THUMBNAIL_REQUESTED:
      return updatePublications(state, { id: payload.id, loadingThumbnail: true });
    case A.E_PUBLICATION_THUMBNAIL_LOADED:
      return updatePublications(state, {
        id: payload.publicationId,
        thumbnail: payload.imageBase64,
        loadingThumbnail: false,
      });
    case A.E_PUBLICATION_THUMBNAIL_FAILED:
      return updatePublications(state, {
        id: payload.publicationId,
        thumbnailError: payload.error,
        loadingThumbnail: false,
      });
    case A.PUBLICATION_VISIBILITY_CHANGED: {
      // The list reports all tiles in sight whenever one comes or goes, and each change is drawn and stored.
      const isNews = ({ id, isVisible }: EPublication) => id === payload.id && isVisible !== payload.isVisible;
      // A title in several lists is news if any of its copies differs. If all copies agree with
      // the report, the state itself goes back unchanged.
      return Object.values(state.publications).flat().some(isNews) ? updatePublications(state, payload) : state;
    }

    case A.E_PUBLICATION_EDITION_THUMBNAIL_REQUESTED:
      return updateEditions(state, { id: payload.id, loadingThumbnail: true });
    // Both ends of a cover request take one path, and the error field in the payload tells them
    // apart. The archive's copy gets the cover alone, because the loading flag was set only on the
    // titles' editions.
    case A.E_PUBLICATION_EDITION_THUMBNAIL_LOADED:
    case A.E_PUBLICATION_EDITION_THUMBNAIL_FAILED: {
      const id = payload.editionId;
      const cover = 'error' in payload ? { thumbnailError: payload.error } : { thumbnail: payload.imageBase64 };
      return updateArchivedEditions(updateEditions(state, { id, ...cover, loadingThumbnail: false }), id, cover);
    }
    case A.EDITION_VISIBILITY_CHANGED:
      return updateEditions(state, payload);
    // One field serves all months: 'running', 'failed', or undefined once a month has come.
    case A.E_PUBLICATIONS_PUBLICATION_FOR_MONTH_REQUESTED:
      return { ...state, monthRequest: 'running' };
    case A.E_PUBLICATIONS_PUBLICATION_FOR_MONTH_REQUESTED_FAILED:
      return { ...state, monthRequest: 'failed' };
    // The editions and the end of the request arrive in one state, so a screen never sees the
    // request over with the month still absent.
    case A.E_PUBLICATIONS_PUBLICATION_FOR_MONTH_REQUESTED_SUCCESS:
      return {
        ...reduceEPublicationEditionsForMonthReceived(state, payload.publicationId, payload.editions),
        monthRequest: undefined,
      };
    case A.E_PUBLICATION_SET_SELECTED_EDITION_ARCHIVE:
      return { ...state, selectedEditionArchive: payload.editionArchive };

    case A.BOOKMARK_UPDATE:
      return { ...state, bookmarks: reducePSBookmarkUpdate(state.bookmarks, payload.updatedBookmark) };
    case A.BOOKMARKS_ARRAY_UPDATE:
      return reducePSBookmarksArrayUpdate(state, payload.bookmarksArray);
    case A.THUMBNAIL_PATH_FOR_BOOKMARKED_PUBLICATION_RECEIVED:
      return withThumbnail(
        state,
        'thumbnailURLStringsForBookmarkedPublications',
        [payload.publicationId],
        payload.path,
      );
    case A.THUMBNAIL_PATH_FOR_BOOKMARKED_EDITION_RECEIVED:
      return withThumbnail(state, 'thumbnailURLStringsForBookmarkedEditions', [payload.editionId], payload.path);
    case A.THUMBNAIL_PATH_FOR_BOOKMARKED_PAGE_RECEIVED: {
      const { publicationId, editionId, pageNumber, path } = payload;
      return withThumbnail(
        state,
        'thumbnailURLStringsForBookmarkedPages',
        [publicationId, editionId, pageNumber],
        path,
      );
    }

    case A.DOWNLOAD_STATUS_UPDATE:
      return withDownloads(state, reducePSDownloadStatusUpdate(state.downloads, payload.download));
    case A.ALL_DOWNLOADS_RECEIVED:
      return withDownloads(state, reduceDownloadsReceived(payload.downloads));
    case A.THUMBNAIL_PATH_FOR_DOWNLOADED_EDITION_RECEIVED:
      return withThumbnail(state, 'thumbnailURLStringsForDownloadedEditions', [payload.editionId], payload.path);
    case A.THUMBNAIL_PATH_FOR_DOWNLOADED_PAGE_RECEIVED:
      return withThumbnail(
        state,
        'thumbnailURLStringsForDownloadedPages',
        [payload.editionId, payload.pageNumber],
        payload.path,
      );

    // Replaces all the details at once, while the two cases below change one field and keep the
    // rest.
    case A.E_PUBLICATION_CURRENT_EDITION_RESET:
      return { ...state, currentEditionDetails: payload.currentEditionDetails };
    case A.E_PUBLICATION_CURRENT_EDITION_PAGE_CHANGED:
      return {
        ...state,
        currentEditionDetails: { ...state.currentEditionDetails, currentPageNumber: payload.pageNumber },
      };
    case A.E_PUBLICATION_CURRENT_EDITION_PAGE_COUNT_CHANGED:
      return { ...state, currentEditionDetails: { ...state.currentEditionDetails, pageCount: payload.pageCount } };
    case A.DEVICE_ORIENTATION_CHANGE:
      return { ...state, deviceOrientation: payload.orientation };
    case A.SET_DEEPLINK_TAB:
      return { ...state, deeplinkTab: payload };
    // Actions of other parts of the app end here, and the same object tells the store that nothing
    // changed.
    default:
      return state;
  }
};

/**
 * Drops null and other entries that aren't records, since the checks below read fields of each
 * entry and would throw on them.
 */
const records = <Item>(list: Item[]) => list.filter((item) => isRecord(item));

/** The app's end has closed the open edition and cut off the running downloads. */
export const checkStoredEditions = (stored: State): State => ({
  ...withDownloads(
    stored,
    records(stored.downloads).filter((download) => !isActive(download)),
  ),
  publications: mapLists(stored.publications, (list) =>
    records(list).filter(({ editions }) => Array.isArray(editions)),
  ),
  archivedEditions: mapLists(stored.archivedEditions, records),
  bookmarks: records(stored.bookmarks),
  currentEditionDetails: noOpenEdition(),
});

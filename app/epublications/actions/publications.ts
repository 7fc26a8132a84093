/*
 * Declares the actions for the publications on offer, their editions, their covers and the archive
 * of past months. Work runs from a request to a loaded or failed action, and ids in the payloads
 * tie an answer to what was asked. The selected archive and the visibility changes stand alone,
 * with no answer to wait for. Nothing is fetched or stored here.
 */
import { carrying } from '../../core';
import type { MadeBy } from '../../core/types';
import type { ConfiguredTitles, EditionArchiveSelection, EPublication, EPublicationEdition, Size } from '../types';

export const E_PUBLICATIONS_RECEIVED = 'e-publications/E_PUBLICATIONS_RECEIVED' as const;
export const E_PUBLICATION_EDITIONS_DATA_REQUESTED = 'e-publications/E_PUBLICATION_EDITIONS_DATA_REQUESTED' as const;
export const E_PUBLICATION_EDITIONS_DATA_LOADED = 'e-publications/E_PUBLICATION_EDITIONS_DATA_LOADED' as const;
export const E_PUBLICATION_EDITIONS_DATA_FAILED = 'e-publications/E_PUBLICATION_EDITIONS_DATA_FAILED' as const;
/**
 * Publications and editions report visibility under separate types, since the payloads look the
 * same.
 */
export const PUBLICATION_VISIBILITY_CHANGED = 'e-publications/PUBLICATION_VISIBILITY_CHANGED' as const;
export const EDITION_VISIBILITY_CHANGED = 'e-publications/EDITION_VISIBILITY_CHANGED' as const;
/**
 * Covers of publications and covers of editions run through two parallel sets of requested, loaded
 * and failed.
 */
export const E_PUBLICATION_THUMBNAIL_REQUESTED = 'e-publications/E_PUBLICATION_THUMBNAIL_REQUESTED' as const;
export const E_PUBLICATION_THUMBNAIL_LOADED = 'e-publications/E_PUBLICATION_THUMBNAIL_LOADED' as const;
export const E_PUBLICATION_THUMBNAIL_FAILED = 'e-publications/E_PUBLICATION_THUMBNAIL_FAILED' as const;
export const E_PUBLICATION_EDITION_THUMBNAIL_REQUESTED =
  'e-publications/E_PUBLICATION_EDITION_THUMBNAIL_REQUESTED' as const;
export const E_PUBLICATION_EDITION_THUMBNAIL_LOADED = 'e-publications/E_PUBLICATION_EDITION_THUMBNAIL_LOADED' as const;
export const E_PUBLICATION_EDITION_THUMBNAIL_FAILED = 'e-publications/E_PUBLICATION_EDITION_THUMBNAIL_FAILED' as const;
export const E_PUBLICATION_SET_SELECTED_EDITION_ARCHIVE =
  'e-publications/E_PUBLICATION_SET_SELECTED_EDITION_ARCHIVE' as const;
/**
 * Selecting an archive and asking for a month's editions are different actions; only the latter
 * has success and failure types.
 */
export const E_PUBLICATIONS_PUBLICATION_FOR_MONTH_REQUESTED =
  'e-publications/E_PUBLICATIONS_PUBLICATION_FOR_MONTH_REQUESTED' as const;
export const E_PUBLICATIONS_PUBLICATION_FOR_MONTH_REQUESTED_SUCCESS =
  'e-publications/E_PUBLICATIONS_PUBLICATION_FOR_MONTH_REQUESTED_SUCCESS' as const;
export const E_PUBLICATIONS_PUBLICATION_FOR_MONTH_REQUESTED_FAILED =
  'e-publications/E_PUBLICATIONS_PUBLICATION_FOR_MONTH_REQUESTED_FAILED' as const;

export const ePublicationsReceived = carrying(E_PUBLICATIONS_RECEIVED)<ConfiguredTitles>;
/**
 * Carries the publication's id as a bare string.
 */
export const ePublicationEditionsDataRequested = carrying(E_PUBLICATION_EDITIONS_DATA_REQUESTED)<string>;
/**
 * Pick limits the payload to the id and its editions, so the answer can't be mistaken for a full
 * publication with its other fields.
 */
export const ePublicationEditionsDataLoaded = carrying(E_PUBLICATION_EDITIONS_DATA_LOADED)<
  Pick<EPublication, 'id' | 'editions'>
>;
/**
 * Keeps the publication id beside the error, so that a failure can be laid to one publication
 * while others go on loading.
 */
export const ePublicationEditionsDataFailed = (publicationId: string, error: unknown) => ({
  type: E_PUBLICATION_EDITIONS_DATA_FAILED,
  payload: { publicationId, error },
});
/**
 * Here id is a publication's, and in the next creator an edition's. Both are plain strings in the
 * same payload shape, so the compiler won't object if the wrong creator is used.
 */
export const PublicationsVisibilityChanged = (id: string, isVisible: boolean) => ({
  type: PUBLICATION_VISIBILITY_CHANGED,
  payload: { id, isVisible },
});
export const EditionsVisibilityChanged = (id: string, isVisible: boolean) => ({
  type: EDITION_VISIBILITY_CHANGED,
  payload: { id, isVisible },
});

// Covers. `imageBase64` is the picture's address.
export const ePublicationThumbnailRequested = carrying(E_PUBLICATION_THUMBNAIL_REQUESTED)<{ id: string; size?: Size }>;
/**
 * The size is not repeated, although the request may name one.
 */
export const ePublicationThumbnailLoaded = (publicationId: string, imageBase64: string) => ({
  type: E_PUBLICATION_THUMBNAIL_LOADED,
  payload: { publicationId, imageBase64 },
});
export const ePublicationThumbnailFailed = (publicationId: string, error: unknown) => ({
  type: E_PUBLICATION_THUMBNAIL_FAILED,
  payload: { publicationId, error },
});
/**
 * Size may be left out, so whoever handles the request must cope with undefined.
 */
export const ePublicationEditionThumbnailRequested = carrying(E_PUBLICATION_EDITION_THUMBNAIL_REQUESTED)<{
  id: string;
  size?: Size;
}>;
/**
 * Needs the publication's id too, which the request does not carry: the handler has to find the
 * edition's publication before it can answer.
 */
export const ePublicationEditionThumbnailLoaded = (publicationId: string, editionId: string, imageBase64: string) => ({
  type: E_PUBLICATION_EDITION_THUMBNAIL_LOADED,
  payload: { publicationId, editionId, imageBase64 },
});
/**
 * Identified by the edition alone, unlike the loaded action.
 */
export const ePublicationEditionThumbnailFailed = (editionId: string, error: unknown) => ({
  type: E_PUBLICATION_EDITION_THUMBNAIL_FAILED,
  payload: { editionId, error },
});

// The archive. A month is its first day, "1-3-2024", or empty for the latest editions.
export const EPublicationsSetSelectedEditionArchive = (editionArchive: EditionArchiveSelection) => ({
  type: E_PUBLICATION_SET_SELECTED_EDITION_ARCHIVE,
  payload: { editionArchive },
});
/**
 * Day and month have no leading zeros in the example above, so December 2024 would be "1-12-2024".
 * The month is an ordinary string, and its form is not checked here.
 */
export const EPublicationsPublicationForMonthRequested = (publicationId: string, month: string) => ({
  type: E_PUBLICATIONS_PUBLICATION_FOR_MONTH_REQUESTED,
  payload: { publicationId, month },
});
/**
 * Repeats publication and month, so that a late answer can be matched to the month it was asked
 * for, even if another has been chosen since.
 */
export const EPublicationsPublicationForMonthRequestSuccess = (
  publicationId: string,
  month: string,
  editions: EPublicationEdition[],
) => ({ type: E_PUBLICATIONS_PUBLICATION_FOR_MONTH_REQUESTED_SUCCESS, payload: { publicationId, month, editions } });
/**
 * Carries the error alone; neither the publication nor the month can be read from it.
 */
export const EPublicationsPublicationForMonthRequestFailed = (error: unknown) => ({
  type: E_PUBLICATIONS_PUBLICATION_FOR_MONTH_REQUESTED_FAILED,
  payload: { error },
});

/**
 * Joins the shared Actions interface under its own key, as the other action modules do.
 */
declare module '../../core/types' {
  interface Actions {
    ePublicationsPublications: MadeBy<typeof import('./publications')>;
  }
}

import type { PSBookmark, PSDownload } from '../../platform/editions';
import type { Orientation } from '../../platform/orientation';
import type { Edition } from '../../services/editions';
import type { Publication } from './publications';

export type { AllDownloads, EPubDetails, PSBookmark, PSDownload, Size } from '../../platform/editions';

export const STATE_KEY = 'e-publications';

export const EPubTypes = { magazines: 'magazines', newspapers: 'newspapers', books: 'books' } as const;
export const BookmarkGroupTypes = { publication: 'publication', edition: 'edition' } as const;
export const BookmarkItemTypes = { ...BookmarkGroupTypes, page: 'page' } as const;
export const DownloadTypes = { edition: 'edition', page: 'page', prompt: 'prompt' } as const;

export type EPubType = keyof typeof EPubTypes;
export type DownloadType = keyof typeof DownloadTypes;

/** Covers on tiles, and the thumbnails of bookmarks and downloads. */
export const defaultThumbnailSize = { width: 512, height: 512 };
export const downloadThumbnailSize = { width: 72, height: 96 };

/** What a tile knows of its cover. */
export interface CoverState {
  /** The picture's address. */
  thumbnail?: string;
  loadingThumbnail?: boolean;
  thumbnailError?: unknown;
  isVisible?: boolean;
}

export interface EPublicationEdition extends Edition, CoverState {}

export interface EPublication extends Publication, CoverState {
  /** The latest first. */
  editions: EPublicationEdition[];
  loading: boolean;
  error?: unknown;
}

export interface EPublicationTab {
  title: string;
  type: EPubType;
}

export interface ConfiguredTitles {
  ePubIDsByType?: Partial<Record<EPubType, Publication[]>>;
  tabs?: EPublicationTab[];
}

/** Both texts are empty for a title that is browsed without months. */
export interface EditionArchiveSelection {
  publicationId: string;
  /** "March 2024" */
  monthTitle: string;
  /** "1-3-2024" */
  monthDate: string;
}

export interface CurrentEditionDetails {
  editionId: string;
  /** From 0; −1 while no edition is open. */
  currentPageNumber: number;
  pageCount: number;
  /** What the reader last chose to download during this reading. The buttons write it in place, without an action. */
  downloadInstruction: 'none' | 'edition' | 'page';
  dpsEnabled: boolean;
}

type Addresses = Record<string, string>;

export interface EPublicationsState {
  updatingApiKey: boolean;
  publications: Partial<Record<EPubType, EPublication[]>>;
  /** By publication: the editions of the month that was fetched last. */
  archivedEditions: Record<string, EPublicationEdition[]>;
  selectedEditionArchive: EditionArchiveSelection;
  tabs: EPublicationTab[];
  bookmarks: PSBookmark[];
  /** Newest first. */
  downloads: PSDownload[];
  deviceOrientation: Orientation;
  currentEditionDetails: CurrentEditionDetails;
  thumbnailURLStringsForDownloadedEditions: Addresses;
  /** By "edition_page", from 0. */
  thumbnailURLStringsForDownloadedPages: Addresses;
  thumbnailURLStringsForBookmarkedPublications: Addresses;
  thumbnailURLStringsForBookmarkedEditions: Addresses;
  /** By "publication_edition_page", from 1. */
  thumbnailURLStringsForBookmarkedPages: Addresses;
  /** In Base64. Kept in protected storage. */
  apiKey?: string;
  isAPIReady?: boolean;
  /** How often the library has taken a key in this run. What failed before asks again. */
  keysTaken: number;
  /** Of the archive month that was chosen last. Nothing once its editions are there. */
  monthRequest?: 'running' | 'failed';
  deeplinkTab?: string;
}

declare module '../core/types' {
  interface RootState {
    [STATE_KEY]: EPublicationsState;
  }
}

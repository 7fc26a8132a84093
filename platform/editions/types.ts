export interface Size {
  width: number;
  height: number;
}

/** What bookmarks, downloads and analytics say of an edition. */
export type EPubDetails = {
  publicationId: string;
  publicationName: string;
  editionId: string;
  /** Its date: "5/3/2024". */
  editionName: string;
};

export interface PSBookmark extends EPubDetails {
  /** Publication, edition and page, joined by "_". */
  bookmarkId: string;
  /** From 1. */
  pageNumber: number;
  /** "deleted" tells that it was removed. */
  status: string;
}

export interface PSDownload extends EPubDetails {
  /** An edition's is the edition's id. */
  downloadId: string;
  downloadType: 'edition' | 'page';
  downloadStatus: 'pending' | 'started' | 'progressed' | 'completed' | 'failed' | 'cancelled' | 'deleted';
  /** From "0" to "1". */
  downloadProgress: string;
  /** Of a single page, from "0". */
  pageNumber?: string;
}

export interface AllDownloads {
  editions?: PSDownload[];
  pages?: PSDownload[];
}

export interface RefreshedImage {
  type: 'edition' | 'page';
  /** The edition's id. */
  containerId: string;
  /** From "1". */
  pageNo: string;
  urlString: string;
}

/** Each comes as the record, or as its JSON text. */
export interface LibraryEvents {
  ps_bookmark_array_event: PSBookmark[];
  ps_bookmark_event: PSBookmark;
  ps_download_event: PSDownload;
  ps_refresh_cached_image_event: RefreshedImage;
}

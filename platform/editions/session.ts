import type { Edition, EditionDetails } from '../../services/editions';

/** A bookmark, or a finished download. Pages count from 1; a download without one is the whole edition. */
export interface Entry {
  edition: EditionDetails;
  page?: number;
}

/** What is on the device, oldest first. */
export interface Shelf {
  bookmarks: Entry[];
  downloads: Entry[];
}

export interface RunningDownload {
  edition: Edition;
  page?: number;
  progress: number;
  stop: AbortController;
}

const begin = () => ({
  key: undefined as string | undefined,
  archiveLimit: 30,
  pageToScrollTo: 1,
  /** The editions that the service has told of, by id. */
  known: new Map<string, Edition | EditionDetails>(),
  /** By the download's id. */
  running: new Map<string, RunningDownload>(),
  shelf: undefined as Promise<Shelf> | undefined,
});

/** All that the library forgets when the app ends. */
export const session = begin();

/** For tests: as after the app's end. */
export const forgetSession = () => {
  for (const { stop } of session.running.values()) stop.abort();
  Object.assign(session, begin());
};

// Pages count from 1 in here; only the records that leave count them from 0.
import { redactError } from '../redact';
import { whenSlow } from '../whenSlow';
import { checkedPage, detailsOf } from './checks';
import { EPubActivityEmitter } from './events';
import { storePage } from './pictures';
import { type RunningDownload, session } from './session';
import { changeShelf, editionOf, isEntryOf, readShelf, tidy } from './shelf';
import type { AllDownloads, PSDownload } from './types';

/**
 * Fits a stored entry too: that has no `progress`, which `recordOf` reads as 1.
 */
type Download = Pick<RunningDownload, 'edition' | 'page'> & { progress?: number };
type Status = PSDownload['downloadStatus'];

/**
 * Serves both as the key in `session.running` and as the `downloadId`: page 3 of `e1` is `e1_2`,
 * the whole edition is `e1`.
 */
const idOf = (editionId: string, page?: number) => (page === undefined ? editionId : `${editionId}_${page - 1}`);

const recordOf = ({ edition, page, progress = 1 }: Download, downloadStatus: Status): PSDownload => ({
  ...detailsOf(edition),
  downloadId: idOf(edition.id, page),
  downloadType: page === undefined ? 'edition' : 'page',
  downloadStatus,
  downloadProgress: String(progress),
  ...(page !== undefined && { pageNumber: String(page - 1) }),
});

const tell = (download: Download, status: Status) =>
  EPubActivityEmitter.emit('ps_download_event', recordOf(download, status));

/**
 * Stores the pages one after another and puts the download on the shelf after the last, so one
 * that breaks off midway gets no entry there. Errors are left to `run`.
 */
async function fetchAll(download: RunningDownload) {
  const {
    page,
    stop: { signal },
  } = download;
  const edition = await editionOf(download.edition.id);
  const pages = page
    ? [checkedPage(page, edition.pageCount)]
    : Array.from({ length: edition.pageCount }, (_, at) => at + 1);
  // Every report is drawn and stored, so it waits while the reader scrolls. After the download's end it isn't sent.
  const tellProgress = () => session.running.get(idOf(edition.id, page)) === download && tell(download, 'progressed');
  for (const [done, each] of pages.entries()) {
    if (signal.aborted) return;
    // Counts the pages already done: with four pages it goes 0, 0.25, 0.5, 0.75. The 1 comes after
    // the shelf is changed.
    download.progress = done / pages.length;
    if (done) whenSlow(tellProgress);
    else tell(download, 'started');
    // With its thumbnail, so that a bookmark made without a connection has one.
    await storePage(edition.id, each, 'small', signal);
    await storePage(edition.id, each, 'page', signal);
  }
  // Asks once more during the change, because a stop after the last page must not add an entry
  // that the reader has just removed.
  await changeShelf(({ downloads }) => (signal.aborted ? {} : { downloads: [...downloads, { edition, page }] }));
  download.progress = 1;
}

/**
 * Turns the outcome of `fetchAll` into the closing event. `startDownload` doesn't wait for it, so
 * an error in fetching has to end here, as the status `failed`.
 */
async function run(download: RunningDownload) {
  let end: Status = 'completed';
  try {
    await fetchAll(download);
  } catch (error) {
    if (!download.stop.signal.aborted) console.warn('A download failed', redactError(error));
    end = 'failed';
  }
  // A stopped download has already been reported as stopped.
  if (!download.stop.signal.aborted) {
    // Leaves the list before the event, so a listener that starts the same download again isn't
    // turned away as already running.
    session.running.delete(idOf(download.edition.id, download.page));
    tell(download, end);
  }
  await tidy();
}

/** Resolves once the download is under way; events tell the rest. */
export async function startDownload(editionId: string, page?: number) {
  // Checks the lower limit only, as the page count isn't at hand yet. A page beyond the end fails
  // later in `fetchAll` and is told as `failed`.
  if (page !== undefined) checkedPage(page);
  const edition = session.known.get(editionId) ?? (await editionOf(editionId));
  const stored = (await readShelf()).downloads.find(isEntryOf(editionId, page));
  if (stored) return tell(stored, 'completed');
  // Nothing is awaited between this check and the `set`, so two calls at the same time can't both
  // start the download.
  if (session.running.has(idOf(editionId, page))) return;
  const download = { edition, page, progress: 0, stop: new AbortController() };
  session.running.set(idOf(editionId, page), download);
  tell(download, 'pending');
  void run(download);
}

export async function removeDownload(editionId: string, page?: number) {
  const running = session.running.get(idOf(editionId, page));
  if (running) {
    // Off the list first, which silences late progress reports; the abort then keeps `run` from
    // sending a second closing event.
    session.running.delete(idOf(editionId, page));
    running.stop.abort();
    tell(running, 'cancelled');
  }
  const isIt = isEntryOf(editionId, page);
  // Done after a cancel too, since the download may have reached the shelf just before the stop.
  const before = await changeShelf(({ downloads }) => ({ downloads: downloads.filter((entry) => !isIt(entry)) }));
  const removed = before.downloads.find(isIt);
  if (removed && !running) tell(removed, 'deleted');
  await tidy();
}

/** Oldest first, the running ones among them. */
export async function retrieveAllDownloads(): Promise<AllDownloads | string | undefined> {
  const { downloads } = await readShelf();
  // A download can be on the shelf and still in the running list for a moment; it is then given
  // once, as running.
  const all = [
    ...downloads
      .filter(({ edition, page }) => !session.running.has(idOf(edition.id, page)))
      .map((entry) => recordOf(entry, 'completed')),
    ...[...session.running.values()].map((download) => recordOf(download, 'progressed')),
  ];
  return {
    editions: all.filter(({ downloadType }) => downloadType === 'edition'),
    pages: all.filter(({ downloadType }) => downloadType === 'page'),
  };
}

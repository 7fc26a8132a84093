// The library's events and the device's turns, as actions. All four listen for as long as the app runs.
import { device } from '../../platform/device';
import { EPubActivityEmitter, type LibraryEvents } from '../../platform/editions';
import { getOrientation, type Orientation, onOrientationChange } from '../../platform/orientation';
import { createLogger, dispatch, getState, redactError } from '../core';
import * as A from './actions';
import { getDeviceOrientation } from './selectors';
import { downloadThumbnailSize } from './types';

/**
 * Converts but doesn't check: a record is returned as it is, and the type of parsed text is merely
 * asserted.
 */
export const parsed = <Value>(payload: Value | string): Value =>
  typeof payload === 'string' ? JSON.parse(payload) : payload;

type Logger = ReturnType<typeof createLogger>;

/**
 * Subscribes as soon as it is called. Parsing, logging and handling share one try, so an event
 * with broken text, or one whose handler throws, is logged and the listener stays in service for
 * the next.
 */
const listen = <Name extends keyof LibraryEvents>(
  name: Name,
  logger: Logger,
  words: string,
  handle: (event: LibraryEvents[Name]) => unknown,
) =>
  EPubActivityEmitter.addListener(name, (payload) => {
    try {
      const event = parsed<LibraryEvents[Name]>(payload);
      logger.log(words, event);
      handle(event);
    } catch (error) {
      logger.error(words, redactError(error));
    }
  });

const arrayLogger = createLogger('ps-bookmark-array');
/**
 * The subscription is made when the module is loaded, not by start, which just logs it. Events
 * that come before the app is ready are therefore dispatched too.
 */
export const PSBookmarkArrayEventListener = {
  subscription: listen('ps_bookmark_array_event', arrayLogger, 'PS BOOKMARK ARRAY EVENT: ', (bookmarks) =>
    dispatch(A.ePublicationBookmarksArrayUpdated(bookmarks)),
  ),
  start() {
    arrayLogger.log('PAGESUITE BOOKMARK ARRAY EVENT LISTENER INITIALIZED, WITH SUBSCRIPTION: ', this.subscription);
  },
};

const bookmarkLogger = createLogger('ps-bookmark');
/**
 * Subscribed at loading, like the array listener, so calling start again adds no second
 * subscription.
 */
export const PSBookmarkEventListener = {
  subscription: listen('ps_bookmark_event', bookmarkLogger, 'PS BOOKMARK EVENT: ', (bookmark) =>
    dispatch(A.ePublicationBookmarkUpdated(bookmark)),
  ),
  start() {
    bookmarkLogger.log('PAGESUITE BOOKMARK EVENT LISTENER INITIALIZED, WITH SUBSCRIPTION: ', this.subscription);
  },
};

/**
 * The library counts pages from 1 and may send the number as text, the state counts from 0: '3'
 * becomes 2. An event of another type is ignored.
 */
const imageMoved = ({ type, containerId, pageNo, urlString }: LibraryEvents['ps_refresh_cached_image_event']) => {
  const size = downloadThumbnailSize;
  if (type === 'edition')
    dispatch(A.ePublicationThumbnailPathForDownloadedEditionReceived(containerId, size, urlString));
  if (type === 'page')
    dispatch(A.ePublicationThumbnailPathForDownloadedPageReceived(Number(pageNo) - 1, containerId, size, urlString));
};

const downloadLogger = createLogger('ps-download');
export const PSDownloadEventListener = {
  subscriptions: [] as { remove: () => void }[],
  start() {
    // splice(0) empties the list and returns its former content, so a repeated start replaces the
    // subscriptions. Without this, one event would be dispatched twice.
    for (const subscription of this.subscriptions.splice(0)) subscription.remove();
    downloadLogger.log('PAGESUITE DOWNLOADS EVENT LISTENER INITIALIZED, WITH SUBSCRIPTION: ', this.subscriptions);
    this.subscriptions.push(
      listen('ps_download_event', downloadLogger, 'PS DOWNLOAD EVENT: ', (download) =>
        dispatch(A.ePublicationDownloadStatusUpdated(download)),
      ),
    );
    if (device.os === 'ios')
      this.subscriptions.push(
        listen('ps_refresh_cached_image_event', downloadLogger, 'PS DOWNLOAD IMAGE CACHE EVENT: ', imageMoved),
      );
  },
};

const turned = (orientation: Orientation) => {
  dispatch(A.ePublicationDeviceOrientationChanged(orientation));
  console.log('DEVICE ORIENTATION CHANGE EVENT: ', orientation);
};

/**
 * stop begins as a function that does nothing, so the first start can call it unconditionally.
 * Later it holds the function that onOrientationChange returned, and a further start ends the
 * former listener first. Both methods go through this, so start has to be called on the object.
 */
export const DeviceOrientationChangeListener = {
  stop: () => {},
  start() {
    this.stop();
    this.stop = onOrientationChange(turned);
    console.log('DEVICE ORIENTATION CHANGE LISTENER INITIALIZED');
    // The device may have been turned while the app wasn't running.
    if (getOrientation() !== getDeviceOrientation(getState())) turned(getOrientation());
  },
};

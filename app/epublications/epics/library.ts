// Brings the reader library into service: its listeners, its key and the configured titles.
import { catchError, combineLatest, EMPTY, filter, ignoreElements, map, mergeMap, of, switchMap, take } from 'rxjs';
import { device } from '../../../platform/device';
import { PageSuiteAPI } from '../../../platform/editions';
import { getUser, SIGN_IN_SUCCESS, USER_CHANGED } from '../../auth';
import { APP_INIT, ofType, READY_FOR_DISPLAY, selectIsConnected, unhandledError } from '../../core';
import { CONFIG_FETCH_FULFILLED, ConfigSelectors } from '../../core/config';
import type { Effect, RootState } from '../../core/types';
import { ProfileApi } from '../../framework';
import * as A from '../actions';
import {
  DeviceOrientationChangeListener,
  PSBookmarkArrayEventListener,
  PSBookmarkEventListener,
  PSDownloadEventListener,
} from '../listeners';
import { getApiKey, getKeysTaken } from '../selectors';
import { asking } from './asking';

/**
 * Applies when the configuration has no epub section or no limit in it. A configured 0 is kept,
 * because the fallback uses ?? and not ||.
 */
const DEFAULT_ARCHIVE_LIMIT = 30;

const settingsOf = (state: RootState) => ConfigSelectors.getConfig(state).epub;

/** Throws at what is no Base64, or no UTF-8. */
const fromBase64 = (text: string) =>
  decodeURIComponent([...atob(text)].map((byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`).join(''));

/**
 * Replays the stored key as if it had just been loaded, so it takes the same way to the library as
 * a fresh one. Without a key the stream is empty and the surrounding mergeMap emits nothing.
 */
const storedKey = (state: RootState) => {
  const key = getApiKey(state);
  return key ? of(A.ePublicationsApiKeyLoaded(key)) : EMPTY;
};

/**
 * With take(1) before the map, a second READY_FOR_DISPLAY starts nothing again.
 */
const startEventListeners: Effect = (actions) =>
  actions.pipe(
    ofType(READY_FOR_DISPLAY),
    take(1),
    map(() => {
      PSDownloadEventListener.start();
      PSBookmarkEventListener.start();
      PSBookmarkArrayEventListener.start();
      DeviceOrientationChangeListener.start();
      return { type: 'PS_LISTENER_STARTED' };
    }),
    catchError(unhandledError),
  );

/** Also at every later change of the reader, so at each renewal of the token. */
const retrieveAPIKeyOnStartUpIfSignedIn: Effect = (actions, state) =>
  actions.pipe(
    ofType(APP_INIT),
    switchMap(() => combineLatest([actions.pipe(ofType(READY_FOR_DISPLAY)), actions.pipe(ofType(USER_CHANGED))])),
    filter(() => Boolean(getUser(state.value))),
    map(A.ePublicationsApiKeyRequested),
    catchError(unhandledError),
  );

const retrieveAPIKeyAfterSignIn: Effect = (actions) =>
  actions.pipe(ofType(SIGN_IN_SUCCESS), map(A.ePublicationsApiKeyRequested), catchError(unhandledError));

/**
 * The answer is checked by decoding it, but passed on still in Base64, the form the state holds.
 * With switchMap the newest request wins, so a late older answer can't overwrite a newer key.
 */
const apiKeyRequested = asking(
  A.E_PUBLICATIONS_API_KEY_REQUESTED,
  async () => {
    const { data } = await ProfileApi.getPageSuiteApiKey();
    // An empty or broken key must not replace a stored one that works.
    if (!data || typeof data !== 'string' || !fromBase64(data)) throw new Error('The answer holds no key');
    return A.ePublicationsApiKeyLoaded(data);
  },
  A.ePublicationsApiKeyFailed,
  switchMap,
);

/**
 * Without a connection the request for a key can't be answered, so the stored key is used at once.
 * No reader is required here, which lets downloads open offline after a sign-out too.
 */
const sendAPIKeyIfOffline: Effect = (actions, state) =>
  actions.pipe(
    ofType(READY_FOR_DISPLAY),
    filter(() => !selectIsConnected(state.value)),
    mergeMap(() => storedKey(state.value)),
    catchError(unhandledError),
  );

/** A first key that is slow or fails must not close the editions, least of all the downloaded ones. */
const sendStoredAPIKeyMeanwhile: Effect = (actions, state) =>
  actions.pipe(
    ofType(A.E_PUBLICATIONS_API_KEY_REQUESTED),
    // Once it has taken a key, the library keeps it until the next one comes.
    filter(() => getKeysTaken(state.value) === 0),
    mergeMap(() => storedKey(state.value)),
    catchError(unhandledError),
  );

/**
 * Stored and fresh keys both pass here and are decoded just before the hand-over. fromBase64 goes
 * by way of percent codes to keep characters of several bytes whole: 'w6k=' gives the bytes c3 and
 * a9, then '%c3%a9', then 'é'.
 */
const sendApiKeyToPageSuiteLibrary = asking(
  A.E_PUBLICATIONS_API_KEY_LOADED,
  (key) => PageSuiteAPI.setApiKey(fromBase64(key)).then(A.ePublicationsApiKeySetSuccess),
  A.ePublicationsApiKeySetFailed,
  switchMap,
);

/**
 * Runs after a renewal as well as after the first key. The three actions go out in this order;
 * with no limit configured the first one carries 30.
 */
const apiKeySetSuccess: Effect = (actions, state) =>
  actions.pipe(
    ofType(A.E_PUBLICATIONS_API_KEY_SET_SUCCESS),
    mergeMap(() => [
      A.EPublicationsEditionArchiveLimitSet(settingsOf(state.value)?.editionsArchiveLimit ?? DEFAULT_ARCHIVE_LIMIT),
      A.ePublicationAllDownloadsRequested(),
      A.ePublicationBookmarksArrayRequested(),
    ]),
    catchError(unhandledError),
  );

const setEditionArchiveLimit = asking(
  A.E_PUBLICATIONS_EDITION_ARCHIVE_LIMIT_SET,
  ({ archiveLimit }) =>
    PageSuiteAPI.setEditionArchiveLimit(archiveLimit).then(A.EPublicationsEditionArchiveLimitSetSuccess),
  A.EPublicationsEditionArchiveLimitSetFailed,
  switchMap,
);

/**
 * The filter stands before take(1), and the result is dropped because no action follows from it. A
 * later key in the same run doesn't refresh the pictures again.
 */
const refreshCachedThumbnails: Effect = (actions) =>
  actions.pipe(
    ofType(A.E_PUBLICATIONS_API_KEY_SET_SUCCESS),
    filter(() => device.os === 'ios'),
    take(1),
    mergeMap(() => PageSuiteAPI.refreshCachedThumbnailsForDownloads()),
    ignoreElements(),
    catchError(unhandledError),
  );

/**
 * Takes the settings from the state, not from the action. Without an epub section it still
 * reports, with both fields undefined.
 */
const ePublicationsReceivedFromConfig: Effect = (actions, state) =>
  actions.pipe(
    ofType(CONFIG_FETCH_FULFILLED),
    map(() => settingsOf(state.value)),
    map((epub) => A.ePublicationsReceived({ ePubIDsByType: epub?.epublications, tabs: epub?.epublicationsTabs })),
    catchError(unhandledError),
  );

/**
 * The effects aren't exported one by one, so a new one has to be added here to be reachable from
 * outside.
 */
export const LibraryEpics = {
  startEventListeners,
  retrieveAPIKeyOnStartUpIfSignedIn,
  retrieveAPIKeyAfterSignIn,
  apiKeyRequested,
  sendAPIKeyIfOffline,
  sendStoredAPIKeyMeanwhile,
  sendApiKeyToPageSuiteLibrary,
  apiKeySetSuccess,
  setEditionArchiveLimit,
  refreshCachedThumbnails,
  ePublicationsReceivedFromConfig,
};

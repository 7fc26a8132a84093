/*
 * Declares the actions that concern the e-editions as a whole: the API key, the archive limit, the
 * device's orientation and the tab that a link asks for. Getting the key and setting it are
 * reported by separate types, so a key can be loaded and still fail to be set. The creators just
 * build objects; the work is done by whoever receives them.
 */
import type { Orientation } from '../../../platform/orientation';
import { carrying, plain } from '../../core';
import type { MadeBy } from '../../core/types';

export const E_PUBLICATIONS_API_KEY_LOADED = 'e-publications/E_PUBLICATIONS_API_KEY_LOADED' as const;
export const E_PUBLICATIONS_API_KEY_REQUESTED = 'e-publications/E_PUBLICATIONS_API_KEY_REQUESTED' as const;
export const E_PUBLICATIONS_API_KEY_FAILED = 'e-publications/E_PUBLICATIONS_API_KEY_FAILED' as const;
export const E_PUBLICATIONS_API_KEY_SET_SUCCESS = 'e-publications/E_PUBLICATIONS_API_KEY_SET_SUCCESS' as const;
export const E_PUBLICATIONS_API_KEY_SET_FAILED = 'e-publications/E_PUBLICATIONS_API_KEY_SET_FAILED' as const;
/**
 * The plain type is the order to set the limit; its two companions report how that went.
 */
export const E_PUBLICATIONS_EDITION_ARCHIVE_LIMIT_SET =
  'e-publications/E_PUBLICATIONS_EDITION_ARCHIVE_LIMIT_SET' as const;
export const E_PUBLICATIONS_EDITION_ARCHIVE_LIMIT_SET_SUCCESS =
  'e-publications/E_PUBLICATIONS_EDITION_ARCHIVE_LIMIT_SET_SUCCESS' as const;
export const E_PUBLICATIONS_EDITION_ARCHIVE_LIMIT_SET_FAILED =
  'e-publications/E_PUBLICATIONS_EDITION_ARCHIVE_LIMIT_SET_FAILED' as const;
export const DEVICE_ORIENTATION_CHANGE = 'e-publications/DEVICE_ORIENTATION_CHANGE' as const;
export const SET_DEEPLINK_TAB = 'e-publications/SET_DEEPLINK_TAB' as const;

/** The key as the profile service gives it, in Base64. */
export const ePublicationsApiKeyLoaded = carrying(E_PUBLICATIONS_API_KEY_LOADED)<string>;
export const ePublicationsApiKeyRequested = plain(E_PUBLICATIONS_API_KEY_REQUESTED);
export const ePublicationsApiKeyFailed = carrying(E_PUBLICATIONS_API_KEY_FAILED)<unknown>;
export const ePublicationsApiKeySetSuccess = plain(E_PUBLICATIONS_API_KEY_SET_SUCCESS);
export const ePublicationsApiKeySetFailed = carrying(E_PUBLICATIONS_API_KEY_SET_FAILED)<unknown>;
/**
 * Wraps the number in an object, so the limit is read from payload.archiveLimit. No range is
 * checked here.
 */
export const EPublicationsEditionArchiveLimitSet = (archiveLimit: number) => ({
  type: E_PUBLICATIONS_EDITION_ARCHIVE_LIMIT_SET,
  payload: { archiveLimit },
});
export const EPublicationsEditionArchiveLimitSetSuccess = plain(E_PUBLICATIONS_EDITION_ARCHIVE_LIMIT_SET_SUCCESS);
/**
 * The error sits in payload.error, and the limit that was refused is not repeated.
 */
export const EPublicationsEditionArchiveLimitSetFailed = (error: unknown) => ({
  type: E_PUBLICATIONS_EDITION_ARCHIVE_LIMIT_SET_FAILED,
  payload: { error },
});
export const ePublicationDeviceOrientationChanged = (orientation: Orientation) => ({
  type: DEVICE_ORIENTATION_CHANGE,
  payload: { orientation },
});
/**
 * The payload is the bare tab name, not an object. EPublicationsTab passes undefined when the link
 * has no tab parameter or can't be parsed as a URL.
 */
export const setDeeplinkTab = (payload?: string) => ({ type: SET_DEEPLINK_TAB, payload });

/**
 * Registers the creators with the shared action types; a new export joins by itself.
 */
declare module '../../core/types' {
  interface Actions {
    ePublicationsLibrary: MadeBy<typeof import('./library')>;
  }
}

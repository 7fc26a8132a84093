/*
 * Finds the weather service's place for the phone's position, in a fixed order: ask for
 * permission, read the position, then search with its coordinates. Failures on the way are logged
 * and end as undefined with a message on screen, so the caller needs no error handling.
 */
import { position } from '../../../../platform/position';
import type { PositionPermission } from '../../../../platform/position/types';
import { createLogger, redactError, showSnackbar } from '../../../core';
import { WeatherApi } from '../../../framework';
import { translate } from '../../../i18n';
import { toSearchResult } from '../mappers';

const serviceLog = createLogger('LocationService');
const log = createLogger('MyLocations');

/**
 * Texts pass through unchanged; of anything else only the redacted message is used, or an empty
 * text if it has none.
 */
const textOf = (error: unknown) => (typeof error === 'string' ? error : (redactError(error).message ?? ''));

export const GeoPlugin = {
  requestPermission: () => position.requestPermission(),
  currentLocation: () => position.current({ timeout: 20_000, maximumAge: 1000 }),
};

/**
 * Names the step that failed: a position error "timeout" is logged and passed on as
 * "LocationService: Failed from Geo: timeout". What it rejects with is a text, not an Error.
 */
const failing = (what: string) => (error: unknown) => {
  const text = what + textOf(error);
  serviceLog.log(text);
  return Promise.reject(text);
};

export const LocationService = {
  /** The weather service's place for the phone's position. Rejects with a text. */
  getIDFromGeolocation: async () => {
    const { coords } = await GeoPlugin.currentLocation().catch(failing('LocationService: Failed from Geo: '));
    const place = await WeatherApi.geoSearch(coords.latitude, coords.longitude).catch(
      failing('LocationService: No data from server: '),
    );
    serviceLog.log('LocationService: Success from server', place);
    return toSearchResult(place);
  },
};

const checkPermission = async (answer: PositionPermission) => {
  if (answer === 'denied' || answer === 'blocked')
    showSnackbar({
      text: translate('weather~You have denied location permissions. Check your settings and try again.'),
    });
  // Any answer other than granted ends here, before the position is read.
  if (answer !== 'granted') return undefined;
  // The void turns a logged failure into undefined, so it looks to the caller like no place found.
  return LocationService.getIDFromGeolocation().catch((error) => void log.error('LocationService: Error', error));
};

/** The place where the phone is. Where there is none, the reader has been told. */
export const getCurrentLocation = async () => {
  try {
    const place = await checkPermission(await GeoPlugin.requestPermission());
    // Thrown so that a missing place and a failed permission request share the one message below.
    if (!place) throw new Error('failed to get location');
    // An empty key or name isn't enough: the place is saved under the one and shown by the other.
    if (place.key && place.localizedName) return { id: place.key, name: place.localizedName };
    showSnackbar({ text: translate('weather~Error. Check your location settings or try again later.') });
  } catch (error) {
    log.log(`Debug ${textOf(error)}`);
    showSnackbar({ text: translate('weather~Error. Check your location settings or try again later') });
  }
  return undefined;
};

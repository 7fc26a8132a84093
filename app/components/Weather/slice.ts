/*
 * Keeps the reader's places and the weather loaded for them, in two independent reducers. An added
 * place appears at once, marked as not persisted, and is entered again as persisted when the save
 * succeeds; a removed one leaves at once and is filtered out again when the deletion succeeds.
 * Such edits turn the record into a list and back into a record by id. A loaded set of places
 * replaces the record as a whole, and a change of reader empties it.
 */
import { READER_CHANGED } from '../../auth/reader';
import { asText, keyedById, recordsOfList } from '../../core';
import type { KnownAction } from '../../core/types';
import { WeatherTypes as Types } from './actions';
import type { LocationData, NewWeatherLocation, WeatherData, WeatherLocationItem, WeatherLocations } from './types';

const noLocations: LocationData = { isUpdatingPrimary: false, locations: {} };

const savedIn = (state: LocationData) => Object.values(state.locations);
/**
 * The other fields, isUpdatingPrimary and listRequest, are kept. The list may hold an id twice,
 * and keyedById then settles which entry stays.
 */
const holding = (state: LocationData, list: WeatherLocationItem[]) => ({ ...state, locations: keyedById(list) });

const reduceAddWeatherLocation = (state: LocationData, location: NewWeatherLocation) => {
  const saved = savedIn(state);
  // A count, not the highest order plus one. With orders 0, 1 and 2, removing the middle place
  // leaves 0 and 2; the next one added gets 2 as well, so equal values do occur.
  const order = saved.length;
  // The first place is pinned unless the payload says otherwise, as the location is spread over
  // that default. The order and persistedToServer come after it, so a payload can't set them.
  return holding(state, [...saved, { isPrimary: order === 0, ...location, order, persistedToServer: false }]);
};

const reduceRemoveWeatherLocation = (state: LocationData, removed: string) =>
  holding(
    state,
    savedIn(state).filter(({ id }) => id !== removed),
  );

/** Also brings back a place that a list, loaded while it was being saved, didn't have yet. */
const reduceSaveWeatherLocationSuccess = (state: LocationData, location: NewWeatherLocation) => {
  const saved = savedIn(state);
  return holding(state, [...saved, { ...location, order: saved.length, persistedToServer: true }]);
};

/** The former pin stays until the list that follows has come. */
const reduceSetPrimaryLocationSuccess = (state: LocationData, id: string) =>
  holding(
    { ...state, isUpdatingPrimary: false },
    savedIn(state).map((location) => (location.id === id ? { ...location, isPrimary: true } : location)),
  );

/**
 * Built without listRequest, which ends the request: a failure that comes in afterwards finds none
 * and changes nothing.
 */
const reduceLoadWeather = (locations: WeatherLocations) => ({ isUpdatingPrimary: false, locations });

const reduceClearWeather = () => noLocations;

/**
 * Numbers the places anew from 0 by their position in the list, which closes gaps and parts equal
 * values.
 */
const reduceUpdateWeather = (state: LocationData, list: WeatherLocationItem[]) =>
  holding(
    state,
    list.map((location, order) => ({ ...location, order })),
  );

export const locationsDataReducer = (state = noLocations, action: KnownAction): LocationData => {
  switch (action.type) {
    case Types.ADD_WEATHER_LOCATION:
      return reduceAddWeatherLocation(state, action.payload);
    case Types.REMOVE_WEATHER_LOCATION:
      return reduceRemoveWeatherLocation(state, action.payload);
    case Types.DELETE_WEATHER_LOCATION_SUCCESS:
      // A list that was loaded while the place was being removed has brought it back.
      return reduceRemoveWeatherLocation(state, action.payload.locationId);
    case Types.SAVE_WEATHER_LOCATION_SUCCESS:
      return reduceSaveWeatherLocationSuccess(state, action.payload);
    case Types.SET_PRIMARY_WEATHER_LOCATION:
      return { ...state, isUpdatingPrimary: true };
    case Types.SET_PRIMARY_WEATHER_LOCATION_SUCCESS:
      return reduceSetPrimaryLocationSuccess(state, action.payload);
    case Types.SET_PRIMARY_WEATHER_LOCATION_FAILED:
      return { ...state, isUpdatingPrimary: false };
    case Types.LOAD_WEATHER_LOCATIONS:
      // With places on hand the same state object comes back, and no request is noted.
      return savedIn(state).length > 0 ? state : { ...state, listRequest: 'running' };
    case Types.LOAD_WEATHER_LOCATIONS_FAILED:
      // A sign-in may ask twice, and one answer is enough.
      return state.listRequest ? { ...state, listRequest: 'failed' } : state;
    case Types.LOAD_WEATHER_LOCATIONS_SUCCESS:
      return reduceLoadWeather(action.payload);
    case Types.CLEAR_WEATHER:
    case READER_CHANGED:
      return reduceClearWeather();
    case Types.UPDATE_WEATHER:
      return reduceUpdateWeather(state, action.payload);
    default:
      return state;
  }
};

const noData: WeatherData = { loading: false, data: [] };

export const weatherDataReducer = (state = noData, action: KnownAction): WeatherData => {
  switch (action.type) {
    case Types.WEATHER_DATA_REQUESTED:
      // Leaves out the error, so a new attempt clears the last failure while the old weather is
      // kept.
      return { loading: true, data: state.data };
    case Types.WEATHER_DATA_OUTDATED:
      // Weather on hand stays as it is, without a loading mark; only when there is none does this
      // count as loading.
      return state.data.length > 0 ? state : { loading: true, data: state.data };
    case Types.WEATHER_DATA_LOADED:
      return { loading: false, data: action.payload };
    case Types.WEATHER_DATA_FAILED:
      return { loading: false, data: state.data, error: action.payload };
    default:
      return state;
  }
};

/** A stored place without an id is dropped. */
export const checkStoredLocations = (stored: LocationData) =>
  holding(
    stored,
    recordsOfList(savedIn(stored))
      .map((each) => ({ ...each, id: asText(each.id), name: asText(each.name) }) as WeatherLocationItem)
      .filter(({ id }) => id),
  );

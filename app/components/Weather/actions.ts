/*
 * Defines the weather action types and the creators that build actions of those types. User
 * changes, answers from the profile service and weather requests have separate types, so the epics
 * can listen for a change and dispatch its success or failure as another action. The creators'
 * return types are also registered with the core types, which is how actions of this feature
 * become known to typed code elsewhere.
 */
import { carrying, plain } from '../../core';
import type { MadeBy } from '../../core/types';
import type { NewWeatherLocation, WeatherConditions, WeatherLocationItem, WeatherLocations } from './types';

/**
 * `as const` keeps each value as its literal string type. Without it they would all widen to
 * string, and a switch on `type` could no longer tell one payload from another.
 */
export const WeatherTypes = {
  ADD_WEATHER_LOCATION: 'weather/ADD_WEATHER_LOCATION',
  REMOVE_WEATHER_LOCATION: 'weather/REMOVE_WEATHER_LOCATION',
  SET_PRIMARY_WEATHER_LOCATION: 'weather/SET_PRIMARY_WEATHER_LOCATION',
  SET_PRIMARY_WEATHER_LOCATION_SUCCESS: 'weather/SET_PRIMARY_WEATHER_LOCATION_SUCCESS',
  SET_PRIMARY_WEATHER_LOCATION_FAILED: 'weather/SET_PRIMARY_WEATHER_LOCATION_FAILED',
  SAVE_WEATHER_LOCATION: 'weather/SAVE_WEATHER_LOCATION',
  SAVE_WEATHER_LOCATION_SUCCESS: 'weather/SAVE_WEATHER_LOCATION_SUCCESS',
  SAVE_WEATHER_LOCATION_FAILED: 'weather/SAVE_WEATHER_LOCATION_FAILED',
  DELETE_WEATHER_LOCATION: 'weather/DELETE_WEATHER_LOCATION',
  DELETE_WEATHER_LOCATION_SUCCESS: 'weather/DELETE_WEATHER_LOCATION_SUCCESS',
  DELETE_WEATHER_LOCATION_FAILED: 'weather/DELETE_WEATHER_LOCATION_FAILED',
  LOAD_WEATHER_LOCATIONS: 'weather/LOAD_WEATHER_LOCATIONS',
  LOAD_WEATHER_LOCATIONS_SUCCESS: 'weather/LOAD_WEATHER_LOCATIONS_SUCCESS',
  LOAD_WEATHER_LOCATIONS_FAILED: 'weather/LOAD_WEATHER_LOCATIONS_FAILED',
  WEATHER_DATA_REQUESTED: 'weather/WEATHER_DATA_REQUESTED',
  WEATHER_DATA_OUTDATED: 'weather/WEATHER_DATA_OUTDATED',
  WEATHER_DATA_LOADED: 'weather/WEATHER_DATA_LOADED',
  WEATHER_DATA_FAILED: 'weather/WEATHER_DATA_FAILED',
  CLEAR_WEATHER: 'weather/CLEAR_WEATHER',
  UPDATE_WEATHER: 'weather/UPDATE_WEATHER',
} as const;
const Types = WeatherTypes;

export const WeatherActions = {
  // The flag comes after the spread, so a new place starts as not persisted whatever the given
  // object holds.
  addWeatherLocation: (location: NewWeatherLocation) => ({
    type: Types.ADD_WEATHER_LOCATION,
    payload: { ...location, persistedToServer: false },
  }),
  removeWeatherLocation: carrying(Types.REMOVE_WEATHER_LOCATION)<string>,
  setWeatherLocationAsPrimary: carrying(Types.SET_PRIMARY_WEATHER_LOCATION)<string>,
  setWeatherLocationAsPrimarySuccess: carrying(Types.SET_PRIMARY_WEATHER_LOCATION_SUCCESS)<string>,
  // The id travels with the error, because several pins may be under way and the error alone
  // doesn't tell which one failed.
  setWeatherLocationAsPrimaryFailed: (e: unknown, id: string) => ({
    type: Types.SET_PRIMARY_WEATHER_LOCATION_FAILED,
    payload: { e, id },
  }),
  saveWeatherLocationToServerSuccess: carrying(Types.SAVE_WEATHER_LOCATION_SUCCESS)<NewWeatherLocation>,
  // Carries the whole location, as the success action does, so both outcomes of an add can be
  // matched to their place.
  saveWeatherLocationToServerFailed: (error: unknown, location: NewWeatherLocation) => ({
    type: Types.SAVE_WEATHER_LOCATION_FAILED,
    payload: { error, location },
  }),
  // The id is wrapped in an object here, whereas removeWeatherLocation carries the bare string.
  // Code that reads both has to treat the two payloads differently.
  deleteWeatherLocationFromServerSuccess: (locationId: string) => ({
    type: Types.DELETE_WEATHER_LOCATION_SUCCESS,
    payload: { locationId },
  }),
  deleteWeatherLocationFromServerFailed: (error: unknown, locationId: string) => ({
    type: Types.DELETE_WEATHER_LOCATION_FAILED,
    payload: { error, locationId },
  }),
  /** Asks for the reader's places, at a sign-in or a start and after a failure. */
  loadWeatherLocationsFromServer: plain(Types.LOAD_WEATHER_LOCATIONS),
  loadWeatherLocationsFromServerSuccess: carrying(Types.LOAD_WEATHER_LOCATIONS_SUCCESS)<WeatherLocations>,
  loadWeatherLocationsFromServerFailed: (error: unknown) => ({
    type: Types.LOAD_WEATHER_LOCATIONS_FAILED,
    payload: { error },
  }),
  weatherDataRequested: plain(Types.WEATHER_DATA_REQUESTED),
  /** Asks too, and what is there stands until the new weather has come. */
  weatherDataOutdated: plain(Types.WEATHER_DATA_OUTDATED),
  weatherDataLoaded: carrying(Types.WEATHER_DATA_LOADED)<WeatherConditions[]>,
  weatherDataFailed: carrying(Types.WEATHER_DATA_FAILED)<unknown>,
  clearWeather: plain(Types.CLEAR_WEATHER),
  updateWeather: carrying(Types.UPDATE_WEATHER)<WeatherLocationItem[]>,
};

/**
 * Declaration merging adds the `weather` entry to the core interface. It is derived from the
 * creators, so a new one above is included without a change here.
 */
declare module '../../core/types' {
  interface Actions {
    weather: MadeBy<typeof WeatherActions>;
  }
}

/*
 * Keeps the saved areas by id, the known provinces and the progress of the list request. Changes
 * to single areas go through `holding`, which rebuilds the record from an array; whole new lists
 * go through `listed`, which also ends the request. The reducers build new objects and leave the
 * old state as it was.
 */
import { READER_CHANGED } from '../auth/reader';
import { asText, keyedById, recordsOfList } from '../core';
import type { KnownAction } from '../core/types';
import type { TrafficLocationModel } from '../framework';
import { TrafficTypes as Types } from './actions';
import { provincesOf, trafficToLocation } from './mappers';
import type { TrafficLocation, TrafficState } from './types';

/**
 * No `listRequest` means that nothing is being waited for.
 */
export const initialState: TrafficState = { locations: {}, provinces: {} };

const savedIn = (state: TrafficState) => Object.values(state.locations);
const holding = (state: TrafficState, areas: TrafficLocation[]) => ({ ...state, locations: keyedById(areas) });

/** Nothing is left to wait for. */
const listed = (state: TrafficState, areas: TrafficLocation[]) => holding({ ...state, listRequest: undefined }, areas);

/**
 * The area is appended, not merged: for an id already saved, the change relies on the later entry
 * replacing the earlier one.
 */
const saveLocationSuccess = (state: TrafficState, area: TrafficLocation) =>
  holding(state, [...savedIn(state), { ...area, persistedToServer: true }]);

/** The area counts as saved at once. */
const saveLocationReducer = (state: TrafficState, { id, name, alerts = false }: TrafficLocation) =>
  saveLocationSuccess(state, { id, name, alerts, persistedToServer: true });

const deleteLocationReducer = (state: TrafficState, removed: string) =>
  holding(
    state,
    savedIn(state).filter(({ id }) => id !== removed),
  );

/**
 * No models at all leaves the state alone, with its request. An empty array is an answer and
 * clears the areas. Models without an id are dropped.
 */
const setLocationsFromApiReducer = (state: TrafficState, models?: Partial<TrafficLocationModel>[]) => {
  const areas = models?.map(trafficToLocation).filter(({ id }) => id);
  return areas ? listed(state, areas) : state;
};

/**
 * Replaces the areas and does not merge: one that the answer lacks is gone.
 */
const loadLocationsFromServerReducer = (state: TrafficState, locations: TrafficState['locations']) =>
  listed(state, Object.values(locations));

const clearLocationsReducer = (state: TrafficState) => listed(state, []);

const getProvincesReducer = (state: TrafficState, provinces: TrafficState['provinces']) => ({ ...state, provinces });

export const trafficReducer = (state = initialState, action: KnownAction): TrafficState => {
  switch (action.type) {
    case Types.UPDATE_LOCATION:
      return saveLocationReducer(state, action.payload);
    case Types.SAVE_LOCATION_SUCCESS:
      return saveLocationSuccess(state, action.payload);
    case Types.DELETE_LOCATION:
      return deleteLocationReducer(state, action.payload);
    case Types.SET_LOCATIONS_FROM_API:
      return setLocationsFromApiReducer(state, action.payload);
    case Types.LOAD_LOCATIONS:
      // With areas on show the load stays silent; only an empty list has something to wait for.
      return savedIn(state).length > 0 ? state : { ...state, listRequest: 'running' };
    case Types.LOAD_LOCATIONS_FAILED:
      // A sign-in may ask twice, and one answer is enough.
      return state.listRequest ? { ...state, listRequest: 'failed' } : state;
    // Clears `listRequest`, so a failure that arrives after this finds none and changes nothing.
    case Types.LOAD_LOCATIONS_SUCCESS:
      return loadLocationsFromServerReducer(state, action.payload);
    case Types.CLEAR_LOCATIONS:
    // A new reader must not see the former one's areas. The provinces stay, as they are the same
    // for everybody.
    case READER_CHANGED:
      return clearLocationsReducer(state);
    case Types.GET_PROVINCES:
      return getProvincesReducer(state, action.payload);
    default:
      return state;
  }
};

/** What is no record is dropped from the stored areas and provinces. */
export const checkStoredTraffic = (stored: TrafficState): TrafficState => ({
  locations: keyedById(
    recordsOfList(savedIn(stored)).map(
      (area) => ({ ...area, id: asText(area.id), name: asText(area.name) }) as TrafficLocation,
    ),
  ),
  provinces: provincesOf(Object.values(stored.provinces)),
});

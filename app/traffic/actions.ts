import { carrying, plain } from '../core';
import type { MadeBy } from '../core/types';
import type { TrafficLocationModel } from '../framework';
import type { TrafficLocation, TrafficState } from './types';

export const TrafficTypes = {
  UPDATE_LOCATION: 'traffic/UPDATE_LOCATION',
  DELETE_LOCATION: 'traffic/DELETE_LOCATION',
  CLEAR_LOCATIONS: 'traffic/CLEAR_LOCATIONS',
  SET_LOCATIONS_FROM_API: 'traffic/SET_LOCATIONS_FROM_API',
  GET_PROVINCES: 'traffic/GET_PROVINCES',
  TRY_UNSET_TRAFFIC_PUSH_WHEN_LOGGED_IN: 'traffic/TRY_UNSET_TRAFFIC_PUSH_WHEN_LOGGED_IN',
  LOAD_LOCATIONS: 'traffic/LOAD_LOCATIONS',
  LOAD_LOCATIONS_SUCCESS: 'traffic/LOAD_LOCATIONS_SUCCESS',
  LOAD_LOCATIONS_FAILED: 'traffic/LOAD_LOCATIONS_FAILED',
  SAVE_LOCATION_SUCCESS: 'traffic/SAVE_LOCATION_SUCCESS',
  SAVE_LOCATION_FAILED: 'traffic/SAVE_LOCATION_FAILED',
  DELETE_LOCATION_SUCCESS: 'traffic/DELETE_LOCATION_SUCCESS',
  DELETE_LOCATION_FAILED: 'traffic/DELETE_LOCATION_FAILED',
} as const;
const Types = TrafficTypes;

export const TrafficActions = {
  /** Saves a new area, or another choice of alerts for a saved one. */
  updateLocation: carrying(Types.UPDATE_LOCATION)<TrafficLocation>,
  deleteLocation: carrying(Types.DELETE_LOCATION)<string>,
  clearLocations: plain(Types.CLEAR_LOCATIONS),
  setLocationsFromApi: carrying(Types.SET_LOCATIONS_FROM_API)<Partial<TrafficLocationModel>[] | undefined>,
  setProvinces: carrying(Types.GET_PROVINCES)<TrafficState['provinces']>,
  /** Asks for the reader's areas, at a sign-in or a start and after a failure. */
  loadLocationsFromServer: plain(Types.LOAD_LOCATIONS),
  loadLocationsFromServerSuccess: carrying(Types.LOAD_LOCATIONS_SUCCESS)<TrafficState['locations']>,
  loadLocationsFromServerFailed: (error: unknown) => ({ type: Types.LOAD_LOCATIONS_FAILED, payload: { error } }),

  // How a step of an update or a delete has ended. The next step is handed these; they don't reach the store.
  saveLocationToServerSuccess: carrying(Types.SAVE_LOCATION_SUCCESS)<TrafficLocation>,
  saveLocationToServerFailed: (error: unknown, location: TrafficLocation) => ({
    type: Types.SAVE_LOCATION_FAILED,
    payload: { error, location },
  }),
  deleteLocationFromServerSuccess: carrying(Types.DELETE_LOCATION_SUCCESS)<string>,
  deleteLocationFromServerFailed: (error: unknown, location: string) => ({
    type: Types.DELETE_LOCATION_FAILED,
    payload: { error, location },
  }),
};

declare module '../core/types' {
  interface Actions {
    traffic: MadeBy<typeof TrafficActions>;
  }
}

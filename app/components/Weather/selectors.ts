/*
 * Reads the weather part of the store: memoized selectors for the saved places, which give the
 * same result until their inputs change, and plain look-ups for the rest.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../../core/types';
import { STATE_KEY } from './types';

const locations = (state: RootState) => state[STATE_KEY].locationData.locations;

/** The saved places as they are shown. */
export const weatherCards = createSelector([locations], (saved) =>
  Object.values(saved).sort((one, other) => one.order - other.order),
);

export const getLocationData = createSelector(
  [(state: RootState) => state[STATE_KEY].locationData.isUpdatingPrimary, weatherCards],
  (isUpdatingPrimary, cards) => ({ isUpdatingPrimary, weatherCards: cards }),
);

export const getListRequest = (state: RootState) => state[STATE_KEY].locationData.listRequest;

export const getWeatherData = (state: RootState) => state[STATE_KEY].weatherData;

/** The place of the home header. */
export const getWeatherPrimaryLocation = createSelector([locations], (saved) => {
  // In the record's own order, not by the order field: for ids 30 and 7 the fallback is 7, as
  // whole-number keys come first, ascending. Undefined when nothing is saved.
  const all = Object.values(saved);
  return all.find(({ isPrimary }) => isPrimary) ?? all[0];
});

/**
 * Undefined without an id, or while no conditions are held for it.
 */
export const getWeatherConditionsForLocation = (state: RootState, id?: string) =>
  getWeatherData(state).data.find(({ locationId }) => locationId === id);

export const WeatherSelectors = {
  weatherCards,
  getLocationData,
  getWeatherData,
  getWeatherPrimaryLocation,
  getWeatherConditionsForLocation,
};

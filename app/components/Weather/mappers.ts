/*
 * Translates between the server's form of a place and the app's, and reads search answers whose
 * shape isn't certain.
 */
import { asText, isRecord } from '../../core';
import type { WeatherLocationModel } from '../../framework';
import type { NewWeatherLocation, WeatherLocationItem, WeatherSearchResult } from './types';

/** Never pinned: that has a request of its own. */
export const locationToWeatherModel = ({ id, name }: NewWeatherLocation): WeatherLocationModel => ({
  locationId: id,
  locationName: name,
  primary: false,
});

/**
 * The order is 0 for each place, so it says nothing about position. Only a real true makes a place
 * primary; "true" or 1 doesn't.
 */
export const weatherModelToLocation = (model: Record<string, unknown>): WeatherLocationItem => ({
  id: asText(model.locationId),
  name: asText(model.locationName),
  order: 0,
  persistedToServer: true,
  isPrimary: model.primary === true,
});

/** Keys come as numbers too. */
export const toSearchResult = (answer: unknown): WeatherSearchResult => {
  // An answer that is no record is read as an empty one, so destructuring null can't throw.
  const { key, localizedName, countryName } = isRecord(answer) ? answer : ({} as Record<string, unknown>);
  return { key: asText(key), localizedName: asText(localizedName), countryName: asText(countryName) };
};

/*
 * Gets current conditions and forecasts by location id, and finds locations by coordinates or
 * text. The calls for several ids reuse the ones for a single id, with one request for each, all
 * started together.
 */
import { WeatherApi } from '../../services/weather';
import { bodyOf } from './checkedBody';
import { ApiConfigMap, type ClientConfig } from './clientConfigs';

export const Config = ApiConfigMap.weather;

type Id = string | number;

export function create(config: ClientConfig = Config) {
  const weather = () => new WeatherApi(config);

  const currentConditions = (locationId: Id) => bodyOf(weather().v1WeatherCurrentGet(String(locationId)));
  const forecast = (locationId: Id, days = 5) => bodyOf(weather().v1WeatherForecastGet(String(locationId), days));

  return {
    currentConditions,
    /** In the order of the ids; empty ones are left out. The first failure fails the whole call. */
    currentConditionsMultiple: (ids: Id[]) => Promise.all(ids.filter(Boolean).map((id) => currentConditions(id))),
    forecast,
    // Ids 3, 0 and 7 give two forecasts, because `filter(Boolean)` drops the 0. The results can
    // therefore not be matched to `ids` by position when some are empty.
    forecasts: (ids: Id[], days = 5) => Promise.all(ids.filter(Boolean).map((id) => forecast(id, days))),
    geoSearch: (latitude: number, longitude: number) => bodyOf(weather().v1WeatherSearchGeoGet(latitude, longitude)),
    search: (text: string) => bodyOf(weather().v1WeatherSearchGet(text)),
  };
}

export default create();

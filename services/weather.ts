/*
 * Declares the weather endpoints as a table for `apiClass`, each with its query parameters in
 * braces and the type of its answer. The search by coordinates gives a single place, the search by
 * text a list. The answer types vanish when compiled, so they promise a shape without testing it.
 */
import { apiClass } from './client';
import { get } from './operation';

export interface CurrentConditions {
  /** 1 to 44. */
  weatherIconNumber: number;
  isDayTime: boolean;
  temperature: number;
  temperatureUnit: string;
  weatherText: string;
}

export interface ForecastDay {
  date: string;
  /**
   * The only optional member of a day. Test it against undefined and not for truth, because a
   * minimum of 0 is a temperature too.
   */
  minTemp?: number;
  maxTemp: number;
  tempUnit: string;
  sunRise: string;
  sunSet: string;
  moonRise: string;
  moonSet: string;
  dayIconNumber: number;
  dayShortPhrase: string;
  dayWindSpeed: number;
  dayWindSpeedUnit: string;
  dayWindSpeedDirection: string;
  dayRainProbability: number;
  nightIconNumber: number;
  nightShortPhrase: string;
  nightWindSpeed: number;
  nightWindSpeedUnit: string;
  nightWindSpeedDirection: string;
  nightRainProbability: number;
}

export interface Forecast {
  /** Today first. */
  dailyForecasts: ForecastDay[];
}

export interface WeatherPlace {
  key: string;
  localizedName: string;
  countryName: string;
}

export const WeatherApi = apiClass({
  v1WeatherCurrentGet: get('/v1/weather/current?{locationId}').gives<CurrentConditions>(),
  v1WeatherForecastGet: get('/v1/weather/forecast?{locationId}&{days:number?}').gives<Forecast>(),
  v1WeatherSearchGeoGet: get('/v1/weather/search/geo?{latitude:number}&{longitude:number}').gives<WeatherPlace>(),
  v1WeatherSearchGet: get('/v1/weather/search?{query}').gives<WeatherPlace[]>(),
});

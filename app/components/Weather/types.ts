import type { CurrentConditions, Forecast, ForecastDay } from '../../framework';

export const STATE_KEY = 'weather';
export const STATE_LOCATION_KEY = 'locationData';
export const STATE_WEATHER_KEY = 'weatherData';

export interface WeatherLocationItem {
  /** The weather service's key. */
  id: string;
  name: string;
  /** Lower first. There may be gaps and equal values. */
  order: number;
  persistedToServer: boolean;
  /** Pinned to the home header. */
  isPrimary?: boolean;
}

export type NewWeatherLocation = Pick<WeatherLocationItem, 'id' | 'name' | 'isPrimary'>;

/** By id. A plain record on purpose: its order, whole numbers first, decides which place is "the first". */
export type WeatherLocations = Record<string, WeatherLocationItem>;

export type DailyForecast = Partial<ForecastDay>;

/** The service's answers as they came: `readings.ts` reads them. */
export interface WeatherConditions {
  locationId: string;
  currentConditions?: Partial<CurrentConditions>;
  forecasts?: Partial<Forecast>;
}

export interface WeatherSearchResult {
  /** Empty when the service gave none. */
  key: string;
  localizedName: string;
  countryName: string;
}

export interface LocationData {
  isUpdatingPrimary: boolean;
  locations: WeatherLocations;
  /** What has become of the request for the reader's places, while none is held. */
  listRequest?: 'running' | 'failed';
}

export interface WeatherData {
  loading: boolean;
  data: WeatherConditions[];
  error?: unknown;
}

declare module '../../core/types' {
  interface RootState {
    weather: { locationData: LocationData; weatherData: WeatherData };
  }
}

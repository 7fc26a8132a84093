// What the views show of the weather service's answers, any part of which may be missing.
import { asText, isRecord } from '../../core';
import { dayjs } from '../../i18n';
import type { DailyForecast, WeatherConditions } from './types';

export const FORECAST_DAYS = 5;

/** Halves go up; what is missing or no number is 0, and so is -0.4. */
export const rounded = (temperature?: number) => Math.round(Number(asText(temperature))) || 0;

/** Decided once for a place, by its present conditions: the days to come then show their nights too. */
export const isNightIn = (conditions: WeatherConditions['currentConditions']) => conditions?.isDayTime !== true;

/** Today first. */
export const daysOf = (forecast: WeatherConditions['forecasts']): DailyForecast[] =>
  Array.isArray(forecast?.dailyForecasts) ? forecast.dailyForecasts.filter(isRecord) : [];

export const halfOf = (day: DailyForecast, isNight: boolean) => {
  const half = isNight ? 'night' : 'day';
  return {
    iconNumber: day[`${half}IconNumber`],
    phrase: asText(day[`${half}ShortPhrase`]),
    windSpeed: asText(day[`${half}WindSpeed`]),
    windUnit: asText(day[`${half}WindSpeedUnit`]),
    windDirection: asText(day[`${half}WindSpeedDirection`]),
    rainProbability: asText(day[`${half}RainProbability`]),
  };
};

/** In the phone's own time; empty for what is no date, as on a day when the moon doesn't set. */
export const dateText = (date: string | undefined, pattern: 'ddd' | 'dddd' | 'hh:mm A') =>
  typeof date === 'string' && dayjs(date).isValid() ? dayjs(date).format(pattern) : '';

export const timeText = (date?: string) => dateText(date, 'hh:mm A');

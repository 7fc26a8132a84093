/*
 * Makes up forecasts and current weather for the listed places and answers the search for them.
 * usualDay derives a day from the climate, the season and draws keyed by place and date;
 * forecastDay lays a place's spell over the first two days; currentConditions reads the present
 * moment out of today's forecast, so the two agree. The draws within usualDay depend on their
 * order.
 */
import { type CurrentConditions, type ForecastDay, WeatherApi } from '../../weather';
import { answer, found, refuse } from '../answer';
import { chance } from '../chance';
import { environmentsOf, type Twin } from '../twin';
import { nearestPlace, type Place, places, shownPlace } from './places';

/**
 * One step of the scale, with its icons and phrases for day and night.
 */
interface Sky {
  icon: number;
  night: number;
  phrase: string;
  nightPhrase: string;
  /** From this much chance of rain on. */
  from: number;
}
/** From clear to stormy. The icon numbers are those that the app draws. */
// biome-ignore format: a table
const skies: Sky[] = [
  { from: 0, icon: 1, night: 33, phrase: 'Sunny', nightPhrase: 'Clear' },
  { from: 5, icon: 2, night: 34, phrase: 'Mostly sunny', nightPhrase: 'Mostly clear' },
  { from: 12, icon: 3, night: 35, phrase: 'Partly sunny', nightPhrase: 'Partly cloudy' },
  { from: 25, icon: 6, night: 38, phrase: 'Mostly cloudy', nightPhrase: 'Mostly cloudy' },
  { from: 45, icon: 14, night: 39, phrase: 'Partly sunny with showers', nightPhrase: 'Showers' },
  { from: 60, icon: 18, night: 18, phrase: 'Rain', nightPhrase: 'Rain' },
  { from: 75, icon: 15, night: 42, phrase: 'Thunderstorms', nightPhrase: 'Thunderstorms' },
];
/**
 * Takes the last step whose threshold is reached, so skies must stay sorted by from. Rain of 50
 * passes 45 but not 60 and gives showers.
 */
const skyAt = (rain: number) => skies.findLast(({ from }) => rain >= from) ?? skies[0];

const directions = ['N', 'NE', 'E', 'SE', 'S', 'SW', 'W', 'NW'];

/** 1 in the middle of January, 0 in the middle of July. */
const summer = (date: string) => (1 + Math.cos(((Date.parse(date) / 864e5 - 14) / 365.25) * 2 * Math.PI)) / 2;
/**
 * A share of 0 gives the first number and 1 the second; nothing is clamped.
 */
const between = ([low, high]: [number, number], share: number) => low + (high - low) * share;

const HOUR = 3600_000;
/** Its UTC fields read as the place's clock. */
const clockOf = ({ zone }: Place, days = 0) => new Date(Date.now() + (zone + days * 24) * HOUR);

function usualDay(place: Place, days: number): ForecastDay {
  // The date on the place's own calendar, which in Auckland can be a day ahead of UTC.
  const date = clockOf(place, days).toISOString().slice(0, 10);
  // Keyed by the date and not by days, so the same date draws alike whether it is asked for as
  // tomorrow or as today.
  const next = chance(place.key, date);
  const share = summer(date);
  const warmth = next() * 6 - 3;
  // The pair is turned round because share is 1 in January, and between gives its second number at
  // 1.
  const rainShare = between([place.rain[1], place.rain[0]], share);
  // A wet day adds 35 and the total stops at 95. With rainShare 0.5 and draws of 0.6 and 0.3: 0.6
  // * 45 * 1.4 = 37.8, plus 35 makes 73, which skyAt turns into rain.
  const dayRain = Math.round(Math.min(95, next() * 45 * (0.4 + rainShare * 2) + (next() < rainShare ? 35 : 0)));
  const nightRain = Math.round(dayRain * (0.4 + next() * 0.5));
  // Squaring the draw makes strong wind rare within the range of 6 to 40. Each call takes a fresh
  // draw, so day and night differ, and the order of fields in the returned object is also the
  // order of draws.
  const wind = () => Math.round(6 + next() ** 2 * 34);
  const direction = () => directions[Math.floor(next() * directions.length)] ?? 'SE';
  // Turns an hour on the place's clock into a UTC time; fractions and hours outside the day work
  // too. In zone 2, 5.5 becomes 03:30 UTC.
  const at = (hour: number) => new Date(Date.parse(date) + (hour - place.zone) * HOUR).toISOString();
  // Clock time when the sun is highest, as 15 degrees of longitude make an hour. Johannesburg:
  // 12.2 + 2 - 1.87 = 12.33, about 12:20.
  const noon = 12.2 + place.zone - place.longitude / 15;
  // Half the daylight, from 5.05 hours in midwinter to 6.95 in midsummer. North of the equator the
  // seasons are swapped.
  const halfDay = 5.05 + 1.9 * (place.latitude < 0 ? share : 1 - share);
  return {
    // Without a zone, so that it is the same weekday on every phone.
    date: `${date}T07:00:00`,
    minTemp: Math.round(between([place.july[0], place.january[0]], share) + warmth / 2),
    maxTemp: Math.round(between([place.july[1], place.january[1]], share) + warmth - (dayRain > 60 ? 3 : 0)),
    tempUnit: 'C',
    sunRise: at(noon - halfDay),
    sunSet: at(noon + halfDay),
    moonRise: at(noon + 2 + (days % 5) * 0.83),
    moonSet: at(noon - 11 + (days % 5) * 0.83),
    dayIconNumber: skyAt(dayRain)?.icon ?? 1,
    dayShortPhrase: skyAt(dayRain)?.phrase ?? '',
    dayWindSpeed: wind(),
    dayWindSpeedUnit: 'km/h',
    dayWindSpeedDirection: direction(),
    dayRainProbability: dayRain,
    nightIconNumber: skyAt(nightRain)?.night ?? 33,
    nightShortPhrase: skyAt(nightRain)?.nightPhrase ?? '',
    nightWindSpeed: wind(),
    nightWindSpeedUnit: 'km/h',
    nightWindSpeedDirection: direction(),
    nightRainProbability: nightRain,
  };
}

function forecastDay(place: Place, days: number): ForecastDay {
  const usual = usualDay(place, days);
  // Day 0 is today and day 1 tomorrow; from day 2 on the usual weather returns.
  if (!place.spell || days > 1) return usual;
  const { icons, phrases, temperatures, rain, wind } = place.spell;
  // The wind eases by 30 percent tomorrow: 84 becomes 59.
  const speed = Math.round(wind[0] * (1 - days * 0.3));
  return {
    ...usual,
    minTemp: temperatures[0],
    maxTemp: temperatures[1] + days,
    dayIconNumber: icons[0],
    nightIconNumber: icons[1],
    dayShortPhrase: phrases[0],
    nightShortPhrase: phrases[1],
    dayRainProbability: rain,
    nightRainProbability: rain,
    dayWindSpeed: speed,
    nightWindSpeed: speed,
    dayWindSpeedDirection: wind[1],
    nightWindSpeedDirection: wind[1],
  };
}

function currentConditions(place: Place): CurrentConditions {
  const today = forecastDay(place, 0);
  const now = Date.now();
  // Compares points in time, so the place's zone plays no part. Before sunrise it already shows
  // the night values of the new date.
  const isDayTime = now > Date.parse(today.sunRise) && now < Date.parse(today.sunSet);
  const hour = clockOf(place).getUTCHours();
  // Warmest at three in the afternoon.
  const warmth = (1 + Math.cos(((hour - 15) / 24) * 2 * Math.PI)) / 2;
  // At 15:00 the warmth is 1 and gives the maximum, at 03:00 it is 0 and gives the minimum, and at
  // 09:00 and 21:00 it is halfway. Without a minimum the maximum holds all day.
  return {
    weatherIconNumber: isDayTime ? today.dayIconNumber : today.nightIconNumber,
    isDayTime,
    temperature: Math.round(between([today.minTemp ?? today.maxTemp, today.maxTemp], warmth)),
    temperatureUnit: today.tempUnit,
    weatherText: isDayTime ? today.dayShortPhrase : today.nightShortPhrase,
  };
}

const placeAt = (key: string) =>
  found(
    places.find((place) => place.key === key),
    `The place ${key}`,
  );

const plain = (text: string) => text.trim().toLowerCase();

export const weather: Twin = {
  name: 'weather',
  at: environmentsOf('weather'),
  routes(app) {
    answer(app, WeatherApi, {
      v1WeatherCurrentGet: (locationId) => currentConditions(placeAt(locationId)),
      v1WeatherForecastGet: (locationId, days = 5) => {
        // Checked after the default of 5 is filled in, so leaving days out is fine, while 0, 2.5
        // and 16 are turned down.
        if (!Number.isInteger(days) || days < 1 || days > 15) refuse(400, 'days is a whole number from 1 to 15');
        const place = placeAt(locationId);
        return { dailyForecasts: Array.from({ length: days }, (_, day) => forecastDay(place, day)) };
      },
      v1WeatherSearchGeoGet: (latitude, longitude) => {
        if (Math.abs(latitude) > 90 || Math.abs(longitude) > 180) refuse(400, 'No place on earth is there');
        return shownPlace(nearestPlace(latitude, longitude));
      },
      // A blank query gets an empty list; without that check it would match all places, since any
      // name includes an empty text. " cape " finds Cape Town and Cape Agulhas.
      v1WeatherSearchGet: (query) =>
        plain(query) ? places.filter(({ name }) => plain(name).includes(plain(query))).map(shownPlace) : [],
    });
  },
};

/**
 * Turns the weather service's icon number into a picture, a flat icon and a theme for the sky. The
 * number is looked up in a table of rows, whose condition is the key to a pair of images and whose
 * theme is returned as it stands. A missing or unlisted number gets a default row, so a lookup
 * always has a result.
 */
export type ConditionTheme = 'clear' | 'foggy' | 'cloudy' | 'rainy' | 'snowy' | 'windy';

/** Of each condition, its picture and its flat icon. tools/weatherPictures.mjs draws them. */
const pictures = {
  sun: [require('./assets/weather_sun.png'), require('./assets/weather_sun_flat.png')],
  cloud_sun: [require('./assets/weather_cloud_sun.png'), require('./assets/weather_cloud_sun_flat.png')],
  more_cloud_sun: [require('./assets/weather_more_cloud_sun.png'), require('./assets/weather_more_cloud_sun_flat.png')],
  cloud: [require('./assets/weather_cloud.png'), require('./assets/weather_cloud_flat.png')],
  fog: [require('./assets/weather_fog.png'), require('./assets/weather_fog_flat.png')],
  cloud_rain: [require('./assets/weather_cloud_rain.png'), require('./assets/weather_cloud_rain_flat.png')],
  sun_cloud_rain: [require('./assets/weather_sun_cloud_rain.png'), require('./assets/weather_sun_cloud_rain_flat.png')],
  cloud_lightning: [
    require('./assets/weather_cloud_lightning.png'),
    require('./assets/weather_cloud_lightning_flat.png'),
  ],
  rain: [require('./assets/weather_rain.png'), require('./assets/weather_rain_flat.png')],
  snow: [require('./assets/weather_snow.png'), require('./assets/weather_snow_flat.png')],
  hot: [require('./assets/weather_hot.png'), require('./assets/weather_hot_flat.png')],
  wind: [require('./assets/weather_wind.png'), require('./assets/weather_wind_flat.png')],
  moon: [require('./assets/weather_moon.png'), require('./assets/weather_moon_flat.png')],
  moon_cloud: [require('./assets/weather_moon_cloud.png'), require('./assets/weather_moon_cloud_flat.png')],
} satisfies Record<string, [number, number]>;

/**
 * The numbers are unknown[] so that includes accepts an undefined iconNumber. The keyof makes a
 * condition without pictures a type error.
 */
type Row = [iconNumbers: unknown[], condition: keyof typeof pictures, theme: ConditionTheme];

/** The weather service's icon numbers. Picture and sky are chosen apart: 11 is fog under a clear sky. */
const rows: Row[] = [
  [[1], 'sun', 'clear'],
  [[2, 3, 4], 'cloud_sun', 'clear'],
  [[5], 'cloud_sun', 'foggy'],
  [[6], 'more_cloud_sun', 'cloudy'],
  [[7, 8], 'cloud', 'cloudy'],
  [[9], 'cloud', 'foggy'],
  [[10], 'cloud', 'clear'],
  [[11], 'fog', 'clear'],
  [[12, 13, 28, 39, 40, 41], 'cloud_rain', 'rainy'],
  [[14], 'sun_cloud_rain', 'rainy'],
  [[15, 16, 17, 42], 'cloud_lightning', 'rainy'],
  [[18, 27], 'rain', 'rainy'],
  [[19, 20, 21, 22, 23, 24, 25, 26, 29, 31, 43, 44], 'snow', 'snowy'],
  [[30], 'hot', 'clear'],
  [[32], 'wind', 'windy'],
  [[33, 34], 'moon', 'clear'],
  [[35], 'moon_cloud', 'clear'],
  [[36, 37, 38], 'moon_cloud', 'cloudy'],
];
/**
 * Kept apart from rows, because its empty list could never match there.
 */
const anyOther: Row = [[], 'cloud_sun', 'clear'];

/**
 * The first match wins, so a number belongs in one row only. The comparison is strict: 5 finds
 * cloud_sun with a foggy sky, but the string "5" would end at anyOther.
 */
const rowOf = (iconNumber?: number) => rows.find(([numbers]) => numbers.includes(iconNumber)) ?? anyOther;

/**
 * Index 0 of a pair is the picture and index 1 the flat icon, so their order in pictures matters.
 * 35 and 36 share the moon_cloud images, yet getTheme gives clear for one and cloudy for the
 * other.
 */
export const WeatherIcons = {
  getImage: (iconNumber?: number): number => pictures[rowOf(iconNumber)[1]][0],
  getFlatImage: (iconNumber?: number): number => pictures[rowOf(iconNumber)[1]][1],
  getTheme: (iconNumber?: number) => rowOf(iconNumber)[2],
};

/** Towns with their place on the map, their usual coldest and warmest hours in January and July, and their rain. */
export interface Place {
  /**
   * Identifies the place in requests and also seeds its weather, so a new key means different
   * weather.
   */
  key: string;
  name: string;
  /**
   * Degrees, negative in the south. The sign decides which half of the year has the long days.
   */
  latitude: number;
  /**
   * Degrees, negative in the west. Together with zone it sets the clock time of solar noon.
   */
  longitude: number;
  /**
   * Degrees Celsius. The weather code slides between this pair and the one for July as the date
   * moves through the year.
   */
  january: [min: number, max: number];
  july: [min: number, max: number];
  /** Share of days with rain in January and in July. */
  rain: [january: number, july: number];
  /** Its clock, in hours ahead of UTC. */
  zone: number;
  /**
   * When set, it replaces the usual sky, temperatures, rain and wind for today and tomorrow;
   * sunrise, sunset and the moon stay as calculated.
   */
  spell?: Spell;
}

/** Weather that a place has today and tomorrow, whatever the season: every sky can be looked at on any day. */
export interface Spell {
  icons: [day: number, night: number];
  phrases: [day: string, night: string];
  /**
   * Tomorrow's maximum comes out one degree above this one; the minimum stays.
   */
  temperatures: [min: number, max: number];
  /**
   * A percentage, unlike the rain of a Place, which is a share from 0 to 1.
   */
  rain: number;
  /**
   * Speed in km/h for today; tomorrow gets 70 percent of it.
   */
  wind: [speed: number, direction: string];
}

/**
 * Columns are read by position: key, name, latitude, longitude, January, July, rain. The last
 * three have the same type, so the compiler won't notice if two of them are swapped.
 */
type Row = [string, string, number, number, [number, number], [number, number], [number, number]];
// biome-ignore format: a table
const rows: Row[] = [
  ['3', 'Johannesburg', -26.2, 28.05, [15, 26], [4, 17], [0.5, 0.02]],
  ['4', 'Pretoria', -25.75, 28.19, [18, 29], [5, 20], [0.45, 0.02]],
  ['5', 'Soweto', -26.27, 27.86, [15, 26], [3, 17], [0.5, 0.02]],
  ['12', 'Cape Town', -33.93, 18.42, [17, 27], [8, 18], [0.06, 0.4]],
  ['13', 'Stellenbosch', -33.93, 18.86, [16, 29], [7, 17], [0.06, 0.4]],
  ['14', 'George', -33.96, 22.46, [16, 25], [8, 19], [0.25, 0.2]],
  ['15', 'Knysna', -34.04, 23.05, [17, 25], [9, 19], [0.25, 0.2]],
  ['20', 'Durban', -29.86, 31.03, [21, 28], [11, 23], [0.45, 0.1]],
  ['21', 'Pietermaritzburg', -29.6, 30.38, [17, 28], [6, 22], [0.5, 0.05]],
  ['22', 'Richards Bay', -28.78, 32.04, [21, 30], [12, 23], [0.4, 0.15]],
  ['30', 'Gqeberha', -33.96, 25.6, [18, 25], [9, 20], [0.2, 0.2]],
  ['31', 'East London', -33.02, 27.91, [18, 26], [11, 21], [0.3, 0.15]],
  ['32', 'Mthatha', -31.59, 28.78, [16, 27], [4, 21], [0.45, 0.05]],
  ['40', 'Bloemfontein', -29.12, 26.21, [15, 31], [-2, 17], [0.3, 0.03]],
  ['41', 'Welkom', -27.98, 26.73, [16, 30], [0, 18], [0.35, 0.02]],
  ['50', 'Kimberley', -28.74, 24.77, [18, 33], [2, 19], [0.25, 0.03]],
  ['51', 'Upington', -28.45, 21.26, [20, 36], [4, 21], [0.1, 0.02]],
  ['60', 'Mbombela', -25.47, 30.97, [19, 29], [7, 23], [0.5, 0.03]],
  ['70', 'Polokwane', -23.9, 29.45, [17, 28], [5, 20], [0.4, 0.01]],
  ['80', 'Rustenburg', -25.67, 27.24, [18, 30], [4, 21], [0.4, 0.01]],
  ['81', 'Mahikeng', -25.87, 25.64, [18, 31], [3, 20], [0.35, 0.01]],
  ['90', 'Windhoek', -22.56, 17.08, [17, 30], [7, 20], [0.35, 0]],
  ['91', 'Maputo', -25.97, 32.57, [22, 30], [14, 25], [0.4, 0.1]],
  ['16', 'Saldervlei', -32.6, 18, [15, 26], [8, 18], [0.06, 0.4]],
  ['17', 'Cape Agulhas', -34.83, 20.01, [18, 24], [11, 17], [0.1, 0.35]],
  ['23', 'Sani Pass', -29.58, 29.29, [5, 16], [-6, 7], [0.5, 0.1]],
  ['33', 'Hogsback', -32.6, 26.93, [12, 23], [3, 15], [0.45, 0.1]],
  ['52', 'Port Nolloth', -29.25, 16.87, [13, 20], [8, 18], [0.02, 0.1]],
  ['53', 'Vioolsdrif', -28.77, 17.62, [22, 39], [9, 24], [0.02, 0.02]],
  // Across the earth: it is day there when it is night in South Africa.
  ['95', 'Honolulu', 21.31, -157.86, [19, 27], [24, 31], [0.25, 0.15]],
  ['96', 'Auckland', -36.85, 174.76, [16, 24], [8, 15], [0.25, 0.55]],
];

// biome-ignore format: a table
const spells: Record<string, Spell> = {
  // The storm of the news day.
  Saldervlei: { icons: [15, 42], phrases: ['Thunderstorms', 'Thunderstorms'], temperatures: [13, 18], rain: 90, wind: [84, 'NW'] },
  'Cape Agulhas': { icons: [32, 32], phrases: ['Windy', 'Windy'], temperatures: [15, 20], rain: 10, wind: [62, 'SE'] },
  'Sani Pass': { icons: [22, 44], phrases: ['Snow', 'Snow'], temperatures: [-5, 1], rain: 80, wind: [28, 'SW'] },
  Hogsback: { icons: [7, 38], phrases: ['Cloudy', 'Mostly cloudy'], temperatures: [10, 17], rain: 30, wind: [12, 'S'] },
  'Port Nolloth': { icons: [9, 9], phrases: ['Fog', 'Fog'], temperatures: [12, 16], rain: 5, wind: [6, 'W'] },
  Vioolsdrif: { icons: [30, 33], phrases: ['Very hot', 'Clear and hot'], temperatures: [27, 44], rain: 0, wind: [9, 'NE'] },
};

/**
 * Looked up by the exact name in rows. A place that isn't listed counts as South African, two
 * hours ahead of UTC. The offsets are fixed and know no summer time.
 */
const abroad: Record<string, [country: string, zone: number]> = {
  Windhoek: ['Namibia', 2],
  Maputo: ['Mozambique', 2],
  Honolulu: ['United States', -10],
  Auckland: ['New Zealand', 12],
};

/**
 * The name joins a row to its spell and its country. Renaming a town in rows alone drops both
 * without an error: Honolulu would move to zone 2.
 */
export const places: Place[] = rows.map(([key, name, latitude, longitude, january, july, rain]) => ({
  key,
  name,
  latitude,
  longitude,
  january,
  july,
  rain,
  zone: abroad[name]?.[1] ?? 2,
  spell: spells[name],
}));

/**
 * Cuts a place down to what the search endpoints return; coordinates and climate stay inside.
 */
export const shownPlace = ({ key, name }: Place) => ({
  key,
  localizedName: name,
  countryName: abroad[name]?.[0] ?? 'South Africa',
});

/**
 * Starts from the first place, so the list may not be empty. On equal distances the earlier row
 * wins.
 */
export const nearestPlace = (latitude: number, longitude: number) =>
  places.reduce((nearest, place) => {
    // Measured in degrees as on a flat map, which serves for ranking but is no length in
    // kilometres. For -33.9, 18.6 Cape Town is 0.18 away and Stellenbosch 0.26, so Cape Town is
    // chosen.
    const distance = (other: Place) => Math.hypot(other.latitude - latitude, other.longitude - longitude);
    return distance(place) < distance(nearest) ? place : nearest;
  });

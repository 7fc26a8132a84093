/** Towns with their place on the map, their usual coldest and warmest hours in January and July, and their rain. */
export interface Place {
  key: string;
  name: string;
  latitude: number;
  longitude: number;
  january: [min: number, max: number];
  july: [min: number, max: number];
  /** Share of days with rain in January and in July. */
  rain: [january: number, july: number];
}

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
];

const abroad: Record<string, string> = { Windhoek: 'Namibia', Maputo: 'Mozambique' };

export const places: Place[] = rows.map(([key, name, latitude, longitude, january, july, rain]) => ({
  key,
  name,
  latitude,
  longitude,
  january,
  july,
  rain,
}));

export const shownPlace = ({ key, name }: Place) => ({
  key,
  localizedName: name,
  countryName: abroad[name] ?? 'South Africa',
});

export const nearestPlace = (latitude: number, longitude: number) =>
  places.reduce((nearest, place) => {
    const distance = (other: Place) => Math.hypot(other.latitude - latitude, other.longitude - longitude);
    return distance(place) < distance(nearest) ? place : nearest;
  });

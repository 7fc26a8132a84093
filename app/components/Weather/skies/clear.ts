import { animation, ellipse, fill, group, moving, type Placing, type Point, path, thereAndBack } from './lottie';

const MOON: Point = [111.32, -124.973];

const disc = (color: string, [x, y]: Point, scale: number) =>
  group([ellipse([0, 0], 127.828)], fill(color), { position: [MOON[0] + x, MOON[1] + y], scale: [scale, scale] });

// biome-ignore format: a table
const craters: [x: number, y: number, scale: number][] = [
  [-22, -24, 38.372], [30, 18, 27], [-14, 38, 19], [28, -34, 16], [-46, 14, 14], [52, -12, 11], [16, 52, 10],
  [6, -54, 9], [-4, 12, 9], [-38, 42, 8.044], [14, -10, 8.044], [-55, -10, 8.044], [42, 44, 8.044],
];

/** The moon crosses in 19 seconds, and goes back unseen in the last one. */
export const widget_clear_night = animation('widget_clear_night', 500, [
  {
    position: moving([0, [-165, 77]], [475, [521, 395]], [500, [-195, 83]]),
    opacity: moving([475, 100], [476, 0]),
    groups: [...craters.map(([x, y, scale]) => disc('#475C64', [x, y], scale)), disc('#5F7177', [0, 0], 110.431)],
  },
]);

/** Where the light comes from, seen from the middle. */
const SUN: Point = [-330, -300];

/** A band between two directions from the sun. No two overlap: white text must stay readable on them. */
const beam = (from: number, to: number, placing: Placing, sun = SUN) => {
  const at = (degrees: number, distance: number): Point => [
    sun[0] + Math.cos((degrees * Math.PI) / 180) * distance,
    sun[1] + Math.sin((degrees * Math.PI) / 180) * distance,
  ];
  const corners = [at(from, 20), at(from, 1100), at(to, 1100), at(to, 20)];
  return group([path(corners, { isClosed: true })], fill('#FFFFFF', 10), placing);
};

const spot = (centre: Point, size: number, largest: number) => ({
  opacity: 10,
  scale: thereAndBack([97.584, 97.584], [largest, largest], 63, 124),
  groups: [group([ellipse(centre, size)], fill('#FFFFFF'))],
});

export const widget_clear_day = animation('widget_clear_day', 125, [
  {
    position: [256, 256],
    rotation: thereAndBack(0, -7, 62, 124),
    groups: [
      beam(14, 22, { rotation: thereAndBack(-1.321, -3.295, 62, 124) }),
      beam(35, 43, { rotation: -6.375 }),
      beam(42, 49, { rotation: -5.695, scale: [86.22, 110.593] }, [-400, -250]),
    ],
  },
  { ...spot([-5.197, 38.557], 88.418, 136.247), position: thereAndBack([134, 302], [166, 310], 63, 124) },
  { ...spot([-69.455, -63.455], 55.09, 130.988), position: [160.5, 359.455] },
]);

// Wind, cloud, rain, fog and snow, each for day and night. White text keeps 4.5 : 1 on the day's sky under 10 % of white:
// what is brighter than that stands on a veil.
import {
  animation,
  ellipse,
  fill,
  group,
  type Layer,
  moving,
  type Point,
  path,
  SECOND,
  SIDE,
  stroke,
  thereAndBack,
} from './lottie';

const WHITE = '#FFFFFF';
const NIGHT = '#0d1530';

/** From 0 to 1, evenly spread and the same at every start. */
const spread = (index: number, step: number) => (0.5 + index * step) % 1;

interface Drift {
  count: number;
  /** How far it moves in one loop: mostly down, or to the right. */
  by: Point;
  /** How far a drawing reaches from its point. */
  reach: number;
  /** `size` is from 0 to 1. */
  draw: (at: Point, size: number) => object[];
  paint: object;
}

/** Drawings that repeat after the way that they move in a loop, so that its end looks like its start. */
const drifting = (frames: number, { count, by: [dx, dy], reach, draw, paint }: Drift): Layer => {
  const shapes = Array.from({ length: count }, (_, index) => {
    const [along, across] = [spread(index + dx, 0.754877), spread(index + dy, 0.56984)];
    const slant = (-dx / (dy || 1)) * SIDE;
    const [x, y] = dy > dx ? [across * (SIDE + slant) + along * dx, along * dy] : [along * dx, across * SIDE];
    return [-2, -1, 0, 1]
      .map((round): Point => [x + round * dx, y + round * dy])
      .filter(([left, top]) =>
        dy > dx ? top > -dy - reach && top < SIDE + reach : left > -dx - reach && left < SIDE + reach,
      )
      .flatMap((at) => draw(at, spread(index, 0.381966)));
  });
  return { position: moving([0, [0, 0]], [frames, [dx, dy]]), groups: [group(shapes.flat(), paint)] };
};

/** All below a wavy line, or with `edge` 0 all above it. */
const bank = (level: number, height: number, phase: number, edge = SIDE) => {
  const line = Array.from({ length: 13 }, (_, step): Point => {
    const wave = Math.sin(step * 1.1 + phase) + Math.sin(step * 2.3 + phase * 2) / 2;
    return [step * 64 - 128, level + wave * height];
  });
  return path([...line, [SIDE + 128, edge], [-128, edge]], { isClosed: true, bend: 1 });
};

const veil = (opacity: number): Layer => ({
  groups: [group([ellipse([SIDE / 2, SIDE / 2], SIDE * 1.5)], fill(NIGHT, opacity))],
});

const WIND = 6 * SECOND;
// biome-ignore format: a line that ends in a curl
const GUST: Point[] = [[-110, 4], [-50, -2], [10, 3], [62, 0], [80, -15], [68, -30], [52, -24], [55, -12]];

const gusts = (count: number, way: number, scale: number, paint: object) =>
  drifting(WIND, {
    count,
    by: [way, 0],
    reach: 130,
    paint,
    draw: ([x, y], size) => {
      const points = GUST.slice(0, size < 0.4 ? 4 : undefined).map(
        ([dx, dy]): Point => [x + dx * scale, y + dy * scale],
      );
      return [path(points, { bend: 1 })];
    },
  });

export const wind = animation('wind', WIND, [
  gusts(13, 1300, 1.1, stroke(WHITE, 3, 14)),
  gusts(14, 800, 0.7, stroke(WHITE, 2, 9)),
  veil(30),
]);

const CLOUD = 60 * SECOND;
// biome-ignore format: a table
const PUFFS = [[-58, 12, 64, 44], [-22, -10, 84, 76], [26, -4, 70, 62], [60, 14, 62, 40], [0, 20, 150, 30]] as const;

const clouds = (count: number, way: number, scale: number, opacity: number) =>
  drifting(CLOUD, {
    count,
    by: [way, 0],
    reach: 160,
    paint: fill(WHITE, opacity),
    draw: ([x, y], size) => {
      const by = scale * (0.75 + size / 2);
      return PUFFS.map(([dx, dy, width, height]) => ellipse([x + dx * by, y + dy * by], width * by, height * by));
    },
  });

export const cloud = animation('cloud', CLOUD, [clouds(6, 760, 1.3, 8), clouds(7, 540, 0.85, 5), veil(12)]);

const RAIN = 1.4 * SECOND;
const SLANT = Math.tan((14 * Math.PI) / 180);

const drops = (count: number, way: number, length: number, width: number, opacity: number) =>
  drifting(RAIN, {
    count,
    by: [-way * SLANT, way],
    reach: length * 1.3,
    paint: stroke('#cfe6ff', width, opacity),
    draw: ([x, y], size) => {
      const long = length * (0.7 + size * 0.6);
      const end: Point = [x - long * SLANT, y + long];
      return [path([[x, y], end])];
    },
  });

/** The nearest drops fall through in 0.7 seconds, the furthest in 1.4. */
export const rain = animation('rain', RAIN, [
  drops(50, 2 * SIDE, 26, 1.4, 22),
  drops(60, 1.5 * SIDE, 18, 1.1, 17),
  drops(56, SIDE, 12, 0.9, 12),
  { groups: [group([bank(70, 7, 0, 0)], fill(NIGHT, 12)), group([bank(215, 8, 2, 0)], fill(NIGHT, 12))] },
  veil(22),
]);

const FOG = 24 * SECOND;

export const fog = animation('fog', FOG, [
  ...[60, 150, 240, 330, 420].map((level, at): Layer => {
    const sway = at % 2 ? 90 : -90;
    return {
      position: thereAndBack([sway, 0], [-sway, 0], FOG / 2, FOG),
      groups: [group([bank(level, 11, at * 1.7)], fill(WHITE, 5))],
    };
  }),
  veil(25),
]);

const SNOW = 16 * SECOND;

const flakes = (count: number, way: number, across: number, opacity: number) =>
  drifting(SNOW, {
    count,
    by: [-way * 0.08, way],
    reach: across,
    paint: fill(WHITE, opacity),
    draw: (at, size) => [ellipse(at, across * (0.7 + size * 0.6))],
  });

export const snow = animation('snow', SNOW, [
  flakes(30, 2 * SIDE, 9, 22),
  flakes(36, 1.4 * SIDE, 6, 16),
  flakes(34, SIDE, 4, 12),
  veil(48),
]);

const LOADING = 3 * SECOND;

const rays = Array.from({ length: 8 }, (_, ray) =>
  path([78, 108].map((far): Point => [Math.cos((ray * Math.PI) / 4) * far, Math.sin((ray * Math.PI) / 4) * far])),
);

/** The sun turns behind a cloud that rocks. */
export const loading = animation('loading', LOADING, [
  {
    position: thereAndBack([272, 300], [296, 300], LOADING / 2, LOADING),
    scale: [170, 170],
    groups: [
      group(
        PUFFS.map(([x, y, width, height]) => ellipse([x, y], width, height)),
        fill('#8fa3c4'),
      ),
    ],
  },
  {
    position: [190, 220],
    rotation: moving([0, 0], [LOADING, 180]),
    groups: [group([ellipse([0, 0], 108)], fill('#f8af18')), group(rays, stroke('#f8af18', 14))],
  },
]);

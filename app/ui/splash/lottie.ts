import type { AnimationData } from '../../../platform/animation/types';

// The few pieces of the Bodymovin format that the splash is made of. Frames run at 60 a second.
// The browser draws them without the player: a new kind of piece needs its lines in platform/lineAnimation too.

type Key = [frame: number, value: number[]];

// Nearly even, so that one stroke runs into the next.
const ease = { o: { x: [0.4], y: [0.25] }, i: { x: [0.6], y: [0.75] } };

const fixed = (k: unknown) => ({ a: 0, k });

const moving = (...keys: Key[]) => ({
  a: 1,
  k: keys.map(([t, s], index) => (index < keys.length - 1 ? { t, s, ...ease } : { t, s })),
});

/** Corners as SVG writes them: "0,0 10,0 10,10". */
const straight = (corners: string, closed: boolean) => {
  const points = corners.split(' ').map((corner) => corner.split(',').map(Number));
  const flat = points.map(() => [0, 0]);
  return { c: closed, v: points, i: flat, o: flat };
};

const rgb = (hex: string) => [1, 3, 5].map((start) => Number.parseInt(hex.slice(start, start + 2), 16) / 255);

const placed = {
  ty: 'tr',
  p: fixed([0, 0]),
  a: fixed([0, 0]),
  s: fixed([100, 100]),
  r: fixed(0),
  o: fixed(100),
};

const group = (...it: object[]) => ({ ty: 'gr', it: [...it, placed] });

/** A line that draws itself between two frames. */
export const drawnLine = (points: string, color: string, width: number, from: number, to: number) =>
  group(
    { ty: 'sh', ks: fixed(straight(points, false)) },
    { ty: 'tm', s: fixed(0), e: moving([from, [0]], [to, [100]]), o: fixed(0), m: 1 },
    { ty: 'st', c: fixed(rgb(color)), o: fixed(100), w: fixed(width), lc: 1, lj: 1, ml: 4 },
  );

type Shape = ReturnType<typeof drawnLine>;

interface Layer {
  shapes: Shape[];
  position?: number[];
  scale?: number;
  /** Only what lies within this outline is seen. */
  within?: string;
}

export const animation = (frames: number, layers: Layer[]): AnimationData => ({
  v: '5.7.0',
  fr: 60,
  ip: 0,
  op: frames,
  w: 360,
  h: 360,
  ddd: 0,
  assets: [],
  layers: layers.map(({ shapes, position = [0, 0], scale = 100, within }, index) => ({
    ty: 4,
    ind: index + 1,
    ip: 0,
    op: frames,
    st: 0,
    sr: 1,
    ddd: 0,
    bm: 0,
    ks: { p: fixed(position), a: fixed([0, 0]), s: fixed([scale, scale]), r: fixed(0), o: fixed(100) },
    shapes,
    ...(within && {
      hasMask: true,
      masksProperties: [{ inv: false, mode: 'a', pt: fixed(straight(within, true)), o: fixed(100), x: fixed(0) }],
    }),
  })),
});

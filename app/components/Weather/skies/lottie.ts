import type { AnimationData } from '../../../../platform/animation/types';

// The pieces of the Bodymovin format, version 4.6.8, that the skies are made of: a square of 512, 25 frames a second.

export const SIDE = 512;
export const SECOND = 25;

export type Point = [x: number, y: number];
type Value = number | number[];
type Property = { a: number; k: unknown };

const fixed = (k: unknown): Property => ({ a: 0, k });

const even = { o: { x: [0.167], y: [0.167] }, i: { x: [0.833], y: [0.833] }, n: ['0p833_0p833_0p167_0p167'] };

/** Goes evenly from each value to the next. In this version a key frame names its end, and the last one only its time. */
export const moving = (...keys: [frame: number, value: Value][]): Property => ({
  a: 1,
  k: keys.map(([t, value], at) => {
    const next = keys[at + 1];
    return next ? { t, s: [value].flat(), e: [next[1]].flat(), ...even } : { t };
  }),
});

export const thereAndBack = (from: Value, to: Value, turn: number, end: number) =>
  moving([0, from], [turn, to], [end, from]);

export interface Placing {
  position?: Point | Property;
  scale?: Point | Property;
  rotation?: number | Property;
  opacity?: number | Property;
}

const property = (value: Value | Property) => (typeof value === 'object' && 'k' in value ? value : fixed(value));

const transform = ({ position = [0, 0], scale = [100, 100], rotation = 0, opacity = 100 }: Placing) => ({
  p: property(position),
  a: fixed([0, 0]),
  s: property(scale),
  r: property(rotation),
  o: property(opacity),
});

export const ellipse = (centre: Point, width: number, height = width) => ({
  ty: 'el',
  d: 1,
  p: fixed(centre),
  s: fixed([width, height]),
});

/** Through these points: in straight lines, or in a curve that `bend` 1 makes smooth. */
export const path = (points: Point[], { isClosed = false, bend = 0 } = {}) => {
  const tangents = points.map((point, at) => {
    const [before, after] = [points[at - 1] ?? point, points[at + 1] ?? point];
    return [((after[0] - before[0]) * bend) / 6, ((after[1] - before[1]) * bend) / 6];
  });
  return { ty: 'sh', ks: fixed({ c: isClosed, v: points, o: tangents, i: tangents.map((out) => out.map((d) => -d)) }) };
};

const rgba = (hex: string) => [...(hex.match(/\w\w/g) ?? []).map((pair) => Number.parseInt(pair, 16) / 255), 1];

export const fill = (color: string, opacity = 100) => ({ ty: 'fl', c: fixed(rgba(color)), o: fixed(opacity), r: 1 });

export const stroke = (color: string, width: number, opacity = 100) => ({
  ty: 'st',
  c: fixed(rgba(color)),
  o: fixed(opacity),
  w: fixed(width),
  lc: 2,
  lj: 2,
});

/** Shapes under one paint: where they overlap, they are no stronger. */
export const group = (shapes: object[], paint: object, placing: Placing = {}) => ({
  ty: 'gr',
  it: [...shapes, paint, { ty: 'tr', ...transform(placing), sk: fixed(0), sa: fixed(0) }],
});

export interface Layer extends Placing {
  /** The top-most first, as the layers are. */
  groups: object[];
}

export const animation = (name: string, frames: number, layers: Layer[]): AnimationData => ({
  v: '4.6.8',
  nm: name,
  fr: SECOND,
  ip: 0,
  op: frames,
  w: SIDE,
  h: SIDE,
  ddd: 0,
  assets: [],
  layers: layers.map(({ groups, ...placing }, at) => ({
    ddd: 0,
    ind: at + 1,
    ty: 4,
    nm: `Shape Layer ${layers.length - at}`,
    ao: 0,
    ks: transform(placing),
    shapes: groups,
    ip: 0,
    op: frames + 1,
    st: 0,
    bm: 0,
    sr: 1,
  })),
});

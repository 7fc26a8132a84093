import type { AnimationData } from '../../../platform/animation/types';
import { animation, drawnLine, fixed, moving, type Point } from './lottie';

const RED = '#dd1f26';
const BLUE = '#21418d';

/** The Z of the name, whose slope is the house's. */
const outline: Point[] = [
  [2.8, 2.8],
  [22, 2.8],
  [22, 8.2],
  [10.6, 18.3],
  [22, 18.3],
  [19.2, 23.9],
  [0, 23.9],
  [0, 18.5],
  [11.4, 8.4],
  [0, 8.4],
];

/** Three strokes under that outline: it gives the shape, they give the movement. */
const drawnZ = (upper: string, lower: string) => ({
  shapes: [
    drawnLine(
      [
        [-1, 5.5],
        [23, 5.5],
      ],
      upper,
      5.6,
      6,
      26,
    ),
    drawnLine(
      [
        [22, 3.6],
        [11, 13.35],
      ],
      upper,
      8,
      25,
      36,
    ),
    drawnLine(
      [
        [11, 13.35],
        [0, 23.1],
      ],
      lower,
      8,
      36,
      47,
    ),
    drawnLine(
      [
        [-1, 21.1],
        [23, 21.1],
      ],
      lower,
      5.8,
      46,
      66,
    ),
  ],
  within: outline,
  position: fixed([125, 113]),
  scale: 500,
});

const original = animation(120, [drawnZ(RED, RED)]);
const alt = animation(120, [drawnZ(BLUE, RED)]);

/** A cross on a ballot paper. */
const elections = animation(120, [
  {
    shapes: [
      drawnLine(
        [
          [150, 150],
          [210, 210],
        ],
        RED,
        14,
        40,
        56,
      ),
      drawnLine(
        [
          [210, 150],
          [150, 210],
        ],
        RED,
        14,
        54,
        70,
      ),
    ],
  },
  {
    shapes: [
      drawnLine(
        [
          [120, 120],
          [240, 120],
          [240, 240],
          [120, 240],
          [120, 120],
        ],
        BLUE,
        8,
        6,
        42,
      ),
    ],
    opacity: moving([0, [0]], [6, [100]]),
  },
]);

/** By name: the configuration picks the alternative one. */
export const splashAnimations = { original, alt, elections } satisfies Record<string, AnimationData>;

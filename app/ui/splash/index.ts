import type { AnimationData } from '../../../platform/animation/types';
import { animation, drawnLine, fixed, type Point } from './lottie';

const RED = '#dd1f26';

/** The Z of the name; its slope is the house's. */
const z: Point[] = [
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

const original = animation(120, [
  {
    position: fixed([125, 113]),
    scale: 500,
    within: z,
    shapes: [
      drawnLine(
        [
          [-4, 5.6],
          [17, 5.6],
          [5, 21.1],
          [27, 21.1],
        ],
        RED,
        8,
        6,
        60,
      ),
    ],
  },
]);

export const splashAnimations = { original, alt: original } satisfies Record<string, AnimationData>;

import type { AnimationData } from '../../../platform/animation/types';
import { Z } from '../logos/z';
import { animation, drawnLine } from './lottie';

const RED = '#dd1f26';
const BLUE = '#21418d';

/** Three strokes under the outline of the Z: it gives the shape, they give the movement. */
const drawnZ = (upper: string, lower: string) =>
  animation(120, [
    {
      shapes: [
        drawnLine('-1,5.5 23,5.5', upper, 5.9, 6, 26),
        // A little longer than to the next one's start, so that nothing shines through between them.
        drawnLine('22,3.6 10.5,13.8', upper, 8, 25, 36),
        drawnLine('11,13.35 0,23.1', lower, 8, 36, 47),
        drawnLine('-1,21.1 23,21.1', lower, 5.8, 46, 66),
      ],
      within: Z,
      position: [125, 113],
      scale: 500,
    },
  ]);

/** A marked ballot paper goes into the box. */
const elections = animation(120, [
  {
    shapes: [
      drawnLine('160,137 175,152 202,118', RED, 9, 56, 74),
      drawnLine('142,186 142,92 218,92 218,186', BLUE, 6, 36, 58),
      drawnLine('126,186 234,186', BLUE, 8, 28, 40),
      drawnLine('139,166 116,166 96,208 96,272 264,272 264,208 244,166 221,166', BLUE, 8, 4, 34),
      drawnLine('96,208 264,208', BLUE, 8, 18, 34),
    ],
  },
]);

/** By name: the configuration picks the alternative one. */
export const splashAnimations = {
  original: drawnZ(RED, RED),
  alt: drawnZ(BLUE, RED),
  elections,
} satisfies Record<string, AnimationData>;

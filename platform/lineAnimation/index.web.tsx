/*
 * Draws an animation's layers as SVG, each a group placed by its own position and scale and cut to
 * its mask where it has one. Every line becomes a polyline with its own CSS animation, so the
 * browser plays it without any script or state.
 */
import { View } from 'react-native';
import type { AnimationProps } from '../animation/types';

// The splash must not wait for the whole player, so the browser draws its few kinds of shape by itself.

type Fixed<Value> = { k: Value };
type Corners = Fixed<{ v: number[][] }>;
type Line = [
  path: { ks: Corners },
  trim: { e: { k: [from: { t: number }, to: { t: number }] } },
  stroke: { c: Fixed<number[]>; w: Fixed<number> },
];

interface Layer {
  ind: number;
  ks: { p: Fixed<number[]>; s: Fixed<[number, number]> };
  shapes: { it: Line }[];
  masksProperties?: [{ pt: Corners }];
}

/**
 * A path counts as 1 long and has one dash of that length. An offset of 1 moves it out of sight,
 * and the animation ends at the line's own offset of 0.
 */
const css = `
@keyframes draw-line { from { stroke-dashoffset: 1 } }
@media (prefers-reduced-motion: reduce) { [data-drawn] polyline { animation: none !important } }`;

const pointsOf = (corners: Corners) => corners.k.v.join(' ');

const drawLine = ([path, trim, stroke]: Line, frameRate: number) => {
  const [from, to] = trim.e.k;
  // Frames become seconds: from frame 30 to 60 at 60 a second lasts 0.5s after a wait of 0.5s. The
  // backwards fill below hides the line during the wait.
  const timing = `${(to.t - from.t) / frameRate}s cubic-bezier(0.4, 0.25, 0.6, 0.75) ${from.t / frameRate}s`;
  return (
    <polyline
      key={pointsOf(path.ks)}
      pathLength={1}
      points={pointsOf(path.ks)}
      stroke={`rgb(${stroke.c.k.map((part) => Math.round(part * 255))})`}
      strokeDasharray="1 2"
      strokeWidth={stroke.w.k}
      style={{ animation: `draw-line ${timing} backwards` }}
    />
  );
};

export const LineAnimation = ({ source, style }: AnimationProps) => (
  <View aria-hidden style={style}>
    <style>{css}</style>
    <svg aria-hidden="true" data-drawn fill="none" viewBox={`0 0 ${source.w} ${source.h}`}>
      {(source.layers as Layer[]).map(({ ind, ks, shapes, masksProperties }) => (
        <g
          clipPath={masksProperties && `url(#within-${ind})`}
          key={ind}
          transform={`translate(${ks.p.k}) scale(${ks.s.k[0] / 100})`}
        >
          {masksProperties && (
            <clipPath id={`within-${ind}`}>
              <polygon points={pointsOf(masksProperties[0].pt)} />
            </clipPath>
          )}
          {/* The first shape lies on top. */}
          {shapes.map(({ it }) => drawLine(it, source.fr)).reverse()}
        </g>
      ))}
    </svg>
  </View>
);

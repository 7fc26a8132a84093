// Draws the app's icons and its launch screen from the Z of the name: npm run icons
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { PNG } from 'pngjs';
import { require } from 'tsx/cjs/api';
import { root } from './processes.mjs';

const { Z } = require('../app/ui/logos/z.ts', import.meta.url);
const corners = Z.split(' ').map((corner) => corner.split(',').map(Number));
const [across, down] = [0, 1].map((axis) => {
  const values = corners.map((corner) => corner[axis]);
  const [from, to] = [Math.min(...values), Math.max(...values)];
  return { middle: (from + to) / 2, length: to - from };
});

const isInside = (x, y) =>
  corners.reduce((inside, [x1, y1], index) => {
    const [x2, y2] = corners.at(index - 1);
    return inside !== (y1 > y !== y2 > y && x < x1 + ((y - y1) * (x2 - x1)) / (y2 - y1));
  }, false);

const SAMPLES = [0.125, 0.375, 0.625, 0.875];
const RED = [0xdd, 0x1f, 0x26];
const WHITE = [0xff, 0xff, 0xff];

/** `share` is the Z's part of the picture's width. */
const draw = (name, { size = 1024, share, color = RED, isOpaque = false }) => {
  const picture = new PNG({ width: size, height: size });
  const step = across.length / (share * size);
  for (let y = 0; y < size; y += 1)
    for (let x = 0; x < size; x += 1) {
      let cover = 0;
      for (const dy of SAMPLES)
        for (const dx of SAMPLES)
          if (isInside(across.middle + (x + dx - size / 2) * step, down.middle + (y + dy - size / 2) * step))
            cover += 1 / SAMPLES.length ** 2;
      picture.data.set([...color, Math.round(cover * 255)], (y * size + x) * 4);
    }
  // Written without transparency, the picture is laid on white.
  writeFileSync(join(root, 'assets/icons', `${name}.png`), PNG.sync.write(picture, { colorType: isOpaque ? 2 : 6 }));
};

mkdirSync(join(root, 'assets/icons'), { recursive: true });
// The App Store refuses an icon with transparency.
draw('icon', { share: 0.56, isOpaque: true });
// Android's launchers cut their own shape, and spare only a circle of 66 in 108.
draw('adaptive', { share: 0.36 });
// Shown 200 points wide: the Z is as large as the one that the splash then draws.
draw('launch', { share: 110 / 200 });
draw('notification', { size: 96, share: 0.75, color: WHITE });

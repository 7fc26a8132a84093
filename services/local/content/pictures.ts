import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import jpeg from 'jpeg-js';

const widths = { large: 780, medium: 480, small: 300 };
export type PictureSize = keyof typeof widths;
export const pictureSizes = Object.keys(widths) as PictureSize[];

/** Part of a picture's width and height that a crop keeps, and where it begins, from 0 (left, top) to 1. */
const crops: Record<string, { part: number; x: number; y: number }> = {
  left: { part: 0.67, x: 0, y: 0.6 },
  right: { part: 0.67, x: 1, y: 0.6 },
};

interface Pixels {
  width: number;
  height: number;
  data: Uint8Array;
}

/** Outlives the process, so that only the first look at a page waits for its pictures. */
const kept = join(__dirname, '../../../.run/pictures');

/** A picture by name ("rugby-1-left") in one of three sizes, made when first asked for. */
export function picture(size: PictureSize, name: string): Buffer | undefined {
  const [, original = '', crop] = name.match(/^([a-z-]+-\d+)(?:-(left|right|mirrored))?$/) ?? [];
  const file = original && read(join(__dirname, '../newsday/pictures', `${original}.jpg`));
  if (!file || (size === 'large' && !crop)) return file || undefined;
  const path = join(kept, `${size}-${name}.jpg`);
  const known = read(path);
  if (known) return known;
  const made = resized(file, widths[size], crop);
  mkdirSync(kept, { recursive: true });
  // Another process may be making the same one.
  writeFileSync(`${path}.${process.pid}`, made);
  renameSync(`${path}.${process.pid}`, path);
  return made;
}

function read(path: string) {
  try {
    return readFileSync(path);
  } catch {
    return undefined;
  }
}

function resized(file: Buffer, width: number, crop = ''): Buffer {
  const from = jpeg.decode(file, { useTArray: true });
  const { part, x, y } = crops[crop] ?? { part: 1, x: 0, y: 0 };
  const to = { width, height: Math.round((width * from.height) / from.width) };
  const data = Buffer.alloc(to.width * to.height * 4);
  const step = (from.width * part) / to.width;
  const startX = from.width * (1 - part) * x;
  const startY = from.height * (1 - part) * y;
  for (let row = 0; row < to.height; row += 1) {
    for (let column = 0; column < to.width; column += 1) {
      const across = crop === 'mirrored' ? to.width - 1 - column : column;
      average(from, startX + across * step, startY + row * step, step, data, (row * to.width + column) * 4);
    }
  }
  return Buffer.from(jpeg.encode({ ...to, data }, 78).data);
}

/** The mean colour of a square of the picture, at least one pixel of it. */
function average({ width, height, data }: Pixels, left: number, top: number, side: number, to: Buffer, at: number) {
  const endX = Math.min(width, Math.max(Math.floor(left) + 1, Math.round(left + side)));
  const endY = Math.min(height, Math.max(Math.floor(top) + 1, Math.round(top + side)));
  let [red, green, blue, count] = [0, 0, 0, 0];
  for (let y = Math.floor(top); y < endY; y += 1) {
    for (let x = Math.floor(left); x < endX; x += 1) {
      const pixel = (y * width + x) * 4;
      red += data[pixel] ?? 0;
      green += data[pixel + 1] ?? 0;
      blue += data[pixel + 2] ?? 0;
      count += 1;
    }
  }
  to[at] = red / count;
  to[at + 1] = green / count;
  to[at + 2] = blue / count;
  to[at + 3] = 255;
}

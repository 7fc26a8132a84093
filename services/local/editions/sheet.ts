/*
 * Gives one canvas a set of drawing helpers that work in full-page units, and encodes the result
 * as a JPEG. The context is scaled once at the start, so callers place things by the same
 * coordinates at every output width. The helpers share that one context, so those that draw set
 * their own font and fill first. Later drawing covers earlier drawing, which is why `picture` must
 * be awaited before anything is put on top of it.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { createCanvas, type Image, loadImage } from '@napi-rs/canvas';
import type { Display } from './columns';
import { keeping, LINING_FIGURES, PAGE, sansBold } from './type';

export const INK = '#1a1a1a';
export const PAPER = '#fbf9f4';

interface Letters {
  font: string;
  colour?: string;
  spacing?: number;
  align?: 'left' | 'center' | 'right';
}

/**
 * Promises are kept rather than finished images, so two pages that want the same file at once
 * share one decoding.
 */
const keptPicture = keeping<Promise<Image>>(40);
/**
 * The share of the spare width that is cut off at the left. Other crops, or none, cut both sides
 * equally.
 */
const ACROSS: Record<string, number> = { left: 0.2, right: 0.8 };

/** A page to draw on in its own 1560 × 2044 pixels, however wide its picture will be. */
export function createSheet(width: number) {
  const scale = width / PAGE.width;
  // Rounded to whole pixels and never 0: a width of 780 gives a scale of 0.5 and a height of 1022.
  const canvas = createCanvas(width, Math.max(1, Math.round(PAGE.height * scale)));
  const pen = Object.assign(canvas.getContext('2d'), LINING_FIGURES);
  pen.scale(scale, scale);

  // Sets all four properties each time, defaults included, so that spacing or alignment from an
  // earlier text can't leak into this one.
  const take = ({ font, colour = INK, spacing = 0, align = 'left' }: Letters) =>
    Object.assign(pen, { font, fillStyle: colour, letterSpacing: `${spacing}px`, textAlign: align });
  const widthOf = (text: string, letters: Letters) => take(letters).measureText(text).width;
  const write = (text: string, x: number, baseline: number, letters: Letters) =>
    take(letters).fillText(text, x, baseline);
  const box = (x: number, y: number, wide: number, high: number, colour = INK) =>
    Object.assign(pen, { fillStyle: colour }).fillRect(x, y, wide, high);
  // One output pixel higher than the page, because the canvas height may have been rounded up. At
  // a width of 640 it is 839 for 838.56, and the last row would be only partly covered.
  box(0, 0, PAGE.width, PAGE.height + 1 / scale, PAPER);

  return {
    pen,
    box,
    write,
    widthOf,
    display({ font, leading, lines }: Omit<Display, 'height'>, x: number, top: number, colour = INK) {
      // A line's baseline lies at 0.8 of its leading: with a leading of 23 the first is 18.4 below
      // `top`, the second 41.4.
      for (const [at, line] of lines.entries()) write(line, x, top + (at + 0.8) * leading, { font, colour });
    },
    /** White capitals on the house's slope. */
    flag(text: string, x: number, top: number, height: number, colour: string) {
      const letters = { font: sansBold(height * 0.6), colour: '#fff', spacing: height * 0.06 };
      const slope = height * 0.46;
      // Leaves 1.3 slopes on either side of the text. A flag 50 high has a slope of 23, so its
      // text starts 29.9 from `x`.
      const length = widthOf(text, letters) + 2.6 * slope;
      pen.beginPath();
      pen.moveTo(x + slope, top);
      pen.lineTo(x + length, top);
      pen.lineTo(x + length - slope, top + height);
      pen.lineTo(x, top + height);
      // Measuring the text has left the fill white, so the flag's colour must be set after it.
      Object.assign(pen, { fillStyle: colour }).fill();
      write(text, x + 1.3 * slope, top + height * 0.71, letters);
    },
    /** One of the news day's, such as "hills-3 right", cropped to fill the box. */
    async picture(name: string, x: number, y: number, wide: number, high: number) {
      const [file = '', crop = ''] = name.split(' ');
      const image = await keptPicture(file, () =>
        loadImage(readFileSync(join(__dirname, '../newsday/pictures', `${file}.jpg`))),
      );
      // Image pixels per page unit. The smaller ratio keeps the cut inside the image: 1200 × 800
      // for a box of 600 × 600 gives 1.33, a cut of 800 × 800 and 400 spare across, so "right"
      // starts at 320 and "left" at 80.
      const part = Math.min(image.width / wide, image.height / high);
      const from = [(image.width - wide * part) * (ACROSS[crop] ?? 0.5), (image.height - high * part) / 2] as const;
      pen.save();
      pen.imageSmoothingQuality = 'high';
      // With the origin at the middle of the box, mirroring flips the picture in place instead of
      // throwing it off to the side.
      pen.translate(x + wide / 2, y);
      if (crop === 'mirrored') pen.scale(-1, 1);
      pen.drawImage(image, ...from, wide * part, high * part, -wide / 2, 0, wide, high);
      pen.restore();
    },
    /** Of the page's top, from 0 to 255. */
    brightnessDownTo(bottom: number) {
      // Image data is read in output pixels, whatever the pen's scale, so the width goes in as it
      // is and `bottom` is converted.
      const { data } = pen.getImageData(0, 0, width, Math.ceil(bottom * scale));
      let green = 0;
      // Green alone stands for brightness. Each pixel has four bytes, red, green, blue and alpha,
      // hence the start at 1 and the steps of 4.
      for (let at = 1; at < data.length; at += 4) green += data[at] ?? 0;
      return green / (data.length / 4);
    },
    toJpeg: () => canvas.encode('jpeg', 80),
  };
}

export type Sheet = ReturnType<typeof createSheet>;

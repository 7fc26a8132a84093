// Draws the weather's condition pictures, its skies and its error picture: npm run weather-pictures
import { copyFileSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { root } from './processes.mjs';

const drawings = join(root, 'node_modules/@meteocons/svg-static');
const assets = join(root, 'app/components/Weather/assets');

/**
 * The name may hold a folder, as in `widget/gradient_widget_day`, so the folder is made first.
 */
const save = (name, canvas) => {
  const file = join(assets, `${name}.png`);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, canvas.toBuffer('image/png'));
};

/** Our name of each condition, and its drawing. */
const CONDITIONS = {
  sun: 'clear-day',
  cloud_sun: 'partly-cloudy-day',
  more_cloud_sun: 'overcast-day',
  cloud: 'cloudy',
  fog: 'fog',
  cloud_rain: 'rain',
  sun_cloud_rain: 'partly-cloudy-day-rain',
  cloud_lightning: 'thunderstorms-rain',
  rain: 'overcast-rain',
  snow: 'snow',
  hot: 'sun-hot',
  wind: 'wind',
  moon: 'clear-night',
  moon_cloud: 'partly-cloudy-night',
};

/**
 * Takes the place of a whole `fill` attribute, so that the same shape gets its line too.
 */
const outlined = (fill, line) => `fill="${fill}" stroke="${line}" stroke-width="4.5" stroke-linejoin="round"`;

/** The large pictures stand on skies only. The flat ones stand on the white header too, so what is pale gets a line. */
const recoloured = (svg, style, name) => {
  // Moon and cloudy moon share two blues with the other drawings; only the name tells whether
  // these turn cream or stay blue.
  const isMoon = name.startsWith('moon');
  if (style === 'fill')
    return svg.replaceAll('#0A5AD4', '#8fd0ff').replace(/#86C3DB|#72B9D5/g, isMoon ? '#f4ead8' : '#8fd0ff');
  // The patterns look for upper-case colours and the replacements are written in lower case, so no
  // step changes again what an earlier one put in. The order of the steps is therefore free.
  return svg
    .replaceAll('stroke="#0A5AD4" stroke-width="4"', 'stroke="#62b8f7" stroke-width="5.5"')
    .replace(/stroke="#E2E8F0" stroke-width="\d"/g, `stroke="#a3b5d3" stroke-width="${name === 'hot' ? 3 : 5.5}"`)
    .replace(/fill="#(E6EFFC|F3F7FE)"/g, outlined('#e6effc', '#8fa3c4'))
    .replace(
      /fill="#(86C3DB|72B9D5)"/g,
      isMoon ? outlined('#f4ead8', '#c2a15a') : 'fill="#62b8f7" stroke="#62b8f7" stroke-width="1.5"',
    );
};

const LARGE = 1024;

/** The drawing without the air around it, in the middle of a square. A small one isn't blown up beyond its like. */
const cropped = async (svg, size) => {
  // The size is written into the root tag so that the drawing is rasterised at 1024 pixels and
  // only ever scaled down afterwards.
  const whole = createCanvas(LARGE, LARGE).getContext('2d');
  whole.drawImage(await loadImage(Buffer.from(svg.replace('<svg ', `<svg width="${LARGE}" height="${LARGE}" `))), 0, 0);
  const { data } = whole.getImageData(0, 0, LARGE, LARGE);
  // The bounds start inside out, so the first visible pixel sets all four.
  let [left, top, right, bottom] = [LARGE, LARGE, 0, 0];
  for (let at = 0; at < LARGE * LARGE; at += 1) {
    // Four bytes per pixel, the last being alpha. For `at` = 2050 the byte is 8203, and the pixel
    // is x = 2, y = 2.
    if (data[at * 4 + 3] === 0) continue;
    const [x, y] = [at % LARGE, Math.floor(at / LARGE)];
    [left, top, right, bottom] = [Math.min(left, x), Math.min(top, y), Math.max(right, x), Math.max(bottom, y)];
  }
  // At least 62 % of the canvas, plus 4 % of margin. A drawing from 200 to 800 across and 300 to
  // 700 down measures 600, so 634.88 counts, and the side is about 660.3.
  const side = Math.max(right - left, bottom - top, LARGE * 0.62) * 1.04;
  const picture = createCanvas(size, size).getContext('2d');
  picture.imageSmoothingQuality = 'high';
  // Centres the square on the drawing: with those bounds it starts at about 169.9 both ways. For a
  // drawing that fills the canvas the start is negative, and what lies outside stays transparent.
  picture.drawImage(whole.canvas, (left + right - side) / 2, (top + bottom - side) / 2, side, side, 0, 0, size, size);
  return picture.canvas;
};

// The style chooses both the source folder and the recolouring, so each condition yields two
// pictures from two separate drawings.
for (const [name, drawing] of Object.entries(CONDITIONS)) {
  const svg = (style) => recoloured(readFileSync(join(drawings, style, `${drawing}.svg`), 'utf8'), style, name);
  save(`weather_${name}`, await cropped(svg('fill'), 312));
  save(`weather_${name}_flat`, await cropped(svg('flat'), 144));
}
// Comes after the loop, whose `save` calls make the assets folder; copying doesn't create it.
copyFileSync(join(drawings, 'LICENSE'), join(assets, 'LICENSE-condition-pictures.txt'));

/** From the top left to the bottom right by day, downwards at night. */
const sky = (name, [width, height], { colors, isSlanted }) => {
  const context = createCanvas(width, height).getContext('2d');
  const gradient = context.createLinearGradient(0, 0, isSlanted ? width : 0, height);
  // Spreads the colours evenly: three stand at 0, 0.5 and 1. It takes at least two, as a single
  // one would divide zero by zero.
  for (const [at, color] of colors.entries()) gradient.addColorStop(at / (colors.length - 1), color);
  context.fillStyle = gradient;
  context.fillRect(0, 0, width, height);
  save(name, context.canvas);
};

const DAY = { colors: ['#1a67bb', '#154fa3', '#123c8a'], isSlanted: true };
/**
 * Without `isSlanted` the gradient ends at x = 0 and so runs straight down.
 */
const NIGHT = { colors: ['#0d1530', '#1b2a4e', '#34486f'] };
sky('widget/gradient_widget_day', [256, 256], DAY);
sky('widget/gradient_widget_night', [256, 256], NIGHT);
sky('widget/gradient_widget_night_clear', [256, 256], { colors: ['#070c26', '#1c2a6b'] });
sky('details/weather_details_gradient_day', [128, 256], DAY);
sky('details/weather_details_gradient_night', [128, 256], NIGHT);

/**
 * Must open with `<svg ` and a space, where `cropped` inserts the size. It isn't recoloured, so
 * the grey here is the final one.
 */
const ERROR = `<svg viewBox="0 0 128 128" xmlns="http://www.w3.org/2000/svg" fill="none" stroke="#8d8d8d" stroke-width="5"
  stroke-linecap="round" stroke-linejoin="round">
  <path d="M48 88H36a20 20 0 0 1-2-39.9a29 29 0 0 1 56-6a23 23 0 0 1 2 45.9H80"/>
  <path d="M64 62V90"/><circle cx="64" cy="103" r="1.2" fill="#8d8d8d"/>
</svg>`;
save('my_locations_error', await cropped(ERROR, 288));

// Scrolling past 100 cards of the home stream at a thumb's pace, with analytics and banners and without them.
//   npm run bench -- scroll-ads, or node bench/scroll-ads.bench.mjs [ADDRESS of a running app]
import { CARD, inApp, longFrames, median, report } from './browser.mjs';

const CARDS = 100;
const MORE_LONG_FRAMES = 2;

/** The test build is the app without analytics and banners. */
const asTestBuild = () => Object.defineProperty(globalThis, '__TEST__', { get: () => true, set: () => {} });

/** Banners make the way longer by half, so the number of frames belongs to the figure. */
const scroll = async (isPlain, slowdown) => {
  let way = 0;
  const once = async (page) => {
    let banners = 0;
    page.on('frameattached', () => {
      banners += 1;
    });
    const { long, frames } = await longFrames(page, { row: CARD, rows: CARDS, step: 25, slowdown });
    if (isPlain !== (banners === 0)) throw new Error(`${banners} banners came by`);
    way = frames;
    return long;
  };
  const long = await median(() => inApp({ init: isPlain ? asTestBuild : undefined }, once), 3);
  return { long, unit: `long frames of ${way}` };
};

for (const [slowdown, name] of [
  [1, 'at full speed'],
  [4, 'four times slower'],
]) {
  const plain = await scroll(true, slowdown);
  report(`${CARDS} cards ${name}, plain`, plain.long, { unit: plain.unit });
  const { long, unit } = await scroll(false, slowdown);
  report(`${CARDS} cards ${name}, with analytics and banners`, long, { unit, atMost: plain.long + MORE_LONG_FRAMES });
}

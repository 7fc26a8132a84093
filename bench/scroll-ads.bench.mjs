// Scrolling past 100 cards of the home stream at a thumb's pace, with analytics and banners and without them.
//   npm run bench -- scroll-ads, or node bench/scroll-ads.bench.mjs [ADDRESS of a running app]
import { app, median, onPage } from './browser.mjs';

const CARDS = 100;
const MORE_LONG_FRAMES = 2;
const CARD = '[data-testid$="clickableArticleListItem"]';

/** The test build is the app without analytics and banners. */
const asTestBuild = () => Object.defineProperty(globalThis, '__TEST__', { get: () => true, set: () => {} });

/** Frames until the hundredth card has gone by, and those of them longer than 50 ms. */
const scroll = (isPlain, slowdown) =>
  onPage(
    async (page) => {
      await page.goto(`${app}/?full`);
      await page.locator(CARD).first().waitFor({ timeout: 60_000 });
      await page.waitForTimeout(3000);
      const session = await page.context().newCDPSession(page);
      await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
      const { long, frames, seen, banners } = await page.evaluate(
        async ([card, wanted]) => {
          const cards = () => document.querySelectorAll(card);
          let list = cards()[0];
          while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;
          const seen = new Set();
          let long = 0;
          let frames = 0;
          let banners = 0;
          let last = await new Promise(requestAnimationFrame);
          for (; seen.size < wanted && frames < 4000; frames++) {
            list.scrollTop += 25;
            const now = await new Promise(requestAnimationFrame);
            if (now - last > 50) long += 1;
            last = now;
            if (frames % 10 > 0) continue;
            for (const each of cards()) seen.add(each.textContent);
            banners = Math.max(banners, list.querySelectorAll('iframe').length);
            last = await new Promise(requestAnimationFrame);
          }
          return { long, frames, seen: seen.size, banners };
        },
        [CARD, CARDS],
      );
      if (seen < CARDS) throw new Error(`Only ${seen} cards came by`);
      if (isPlain !== (banners === 0)) throw new Error(`${banners} banners stood in the list`);
      return { long, frames };
    },
    { init: isPlain ? asTestBuild : undefined },
  );

/** Banners make the way longer by half, so the number of frames belongs to the figure. */
const longFrames = async (isPlain, slowdown) => {
  let way = 0;
  const middle = await median(async () => {
    const { long, frames } = await scroll(isPlain, slowdown);
    way = frames;
    return long;
  }, 3);
  return `${middle} long frames of ${way}`;
};

for (const [slowdown, name] of [
  [1, 'full speed'],
  [4, 'a processor four times slower'],
]) {
  const whole = await longFrames(false, slowdown);
  const plain = await longFrames(true, slowdown);
  console.log(
    `${CARDS} cards at ${name}: ${whole} with analytics and banners, ${plain} without (at most ${MORE_LONG_FRAMES} more)`,
  );
}

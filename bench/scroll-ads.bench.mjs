// Scrolling past 100 cards of the home stream at a thumb's pace, with analytics and banners and without them.
//   npm run bench -- scroll-ads, or node bench/scroll-ads.bench.mjs [ADDRESS of a running app]
import { app, median, onPage } from './browser.mjs';

const CARDS = 100;
const MORE_LONG_FRAMES = 2;
const CARD = '[data-testid$="clickableArticleListItem"]';

/** The test build is the app without analytics and banners. */
const asTestBuild = () => Object.defineProperty(globalThis, '__TEST__', { get: () => true, set: () => {} });

/** Frames longer than 50 ms until the hundredth card has gone by. */
const longFrames = (isPlain, slowdown) =>
  onPage(
    async (page) => {
      await page.goto(`${app}/?full`);
      await page.locator(CARD).first().waitFor({ timeout: 60_000 });
      await page.waitForTimeout(3000);
      const session = await page.context().newCDPSession(page);
      await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
      const { long, seen, banners } = await page.evaluate(
        async ([card, wanted]) => {
          const cards = () => document.querySelectorAll(card);
          let list = cards()[0];
          while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;
          const seen = new Set();
          let long = 0;
          let banners = 0;
          let last = await new Promise(requestAnimationFrame);
          for (let frame = 0; seen.size < wanted && frame < 4000; frame++) {
            list.scrollTop += 25;
            const now = await new Promise(requestAnimationFrame);
            if (now - last > 50) long += 1;
            last = now;
            if (frame % 10 > 0) continue;
            for (const each of cards()) seen.add(each.textContent);
            banners = Math.max(banners, list.querySelectorAll('iframe').length);
            last = await new Promise(requestAnimationFrame);
          }
          return { long, seen: seen.size, banners };
        },
        [CARD, CARDS],
      );
      if (seen < CARDS) throw new Error(`Only ${seen} cards came by`);
      if (isPlain !== (banners === 0)) throw new Error(`${banners} banners stood in the list`);
      return long;
    },
    { init: isPlain ? asTestBuild : undefined },
  );

for (const [slowdown, name] of [
  [1, 'full speed'],
  [4, 'a processor four times slower'],
]) {
  const whole = await median(() => longFrames(false, slowdown), 3);
  const plain = await median(() => longFrames(true, slowdown), 3);
  console.log(
    `${CARDS} cards at ${name}: ${whole} long frames with analytics and banners, ${plain} without (at most ${MORE_LONG_FRAMES} more)`,
  );
}

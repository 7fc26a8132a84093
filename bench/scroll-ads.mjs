// Scrolling past 100 cards of the home stream with analytics and banners and without them, in a real browser.
//   node bench/scroll-ads.mjs [ADDRESS of a running app, best of an export]
import { chromium } from '@playwright/test';
import { browserPath } from '../tools/browser.mjs';

const app = process.argv[2] ?? 'http://localhost:8100';
const CARDS = 100;
const MORE_LONG_FRAMES = 2;
const ROUNDS = 3;

const browser = await chromium.launch({ executablePath: await browserPath() });

/** Frames longer than 50 ms until the hundredth card has gone by, at a thumb's pace. */
const longFrames = async (isPlain) => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  // The test build is the app without analytics and banners.
  if (isPlain)
    await page.addInitScript(() => Object.defineProperty(globalThis, '__TEST__', { get: () => true, set: () => {} }));
  await page.goto(`${app}/?full`);
  await page.locator('[data-testid$="clickableArticleListItem"]').first().waitFor({ timeout: 60_000 });
  await page.waitForTimeout(3000);
  const result = await page.evaluate(async (wanted) => {
    const cards = () => document.querySelectorAll('[data-testid$="clickableArticleListItem"]');
    let list = cards()[0].parentElement;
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
      for (const card of cards()) seen.add(card.textContent);
      banners = Math.max(banners, list.querySelectorAll('iframe').length);
      last = await new Promise(requestAnimationFrame);
    }
    return { long, seen: seen.size, banners };
  }, CARDS);
  await context.close();
  if (result.seen < CARDS) throw new Error(`Only ${result.seen} cards came by`);
  if (isPlain !== (result.banners === 0)) throw new Error(`${result.banners} banners stood in the list`);
  return result.long;
};

const median = (counts) => [...counts].sort((one, other) => one - other)[counts.length >> 1];
const plain = [];
const whole = [];
for (let round = 0; round < ROUNDS; round++) {
  plain.push(await longFrames(true));
  whole.push(await longFrames(false));
}
await browser.close();

console.log(
  `${CARDS} cards: ${median(whole)} long frames with analytics and banners (${whole}), ${median(plain)} without (${plain}); at most ${MORE_LONG_FRAMES} more`,
);
process.exitCode = median(whole) <= median(plain) + MORE_LONG_FRAMES ? 0 : 1;

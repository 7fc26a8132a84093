// Reading through 300 article cards against a bare list with the same pictures, and changing pages on the home
// screen, in a real browser with a processor four times slower.
//   node bench/streams.bench.mjs [ADDRESS of a running app]
import { chromium } from '@playwright/test';
import { browserPath } from '../tools/browser.mjs';

const app = process.argv[2] ?? 'http://localhost:8100';
const MORE_LONG_FRAMES = 3;
const NEIGHBOUR_MS = 50;
const OTHER_MS = 250;

const browser = await chromium.launch({ executablePath: await browserPath() });

const open = async (address, ready) => {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(`${app}/?full${address}`);
  await page.locator(ready).first().waitFor({ timeout: 60_000 });
  await page.waitForTimeout(2500);
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  return page;
};

/** Frames come in steps of a sixtieth of a second: three of them are 50 ms, give or take some microseconds. */
const LONG = 51;

/** Frames longer than 50 ms on the way down the whole list, at a thumb's pace. */
const readDown = async (address) => {
  const page = await open(address, '[data-look="ready"]');
  const long = await page.evaluate(async (limit) => {
    const list = [...document.querySelectorAll('div')].find(
      (element) => element.scrollHeight > element.clientHeight + 500 && getComputedStyle(element).overflowY === 'auto',
    );
    let count = 0;
    let last = await new Promise(requestAnimationFrame);
    while (list.scrollTop + list.clientHeight < list.scrollHeight - 10) {
      list.scrollTop += 50;
      const now = await new Promise(requestAnimationFrame);
      if (now - last > limit) count += 1;
      last = now;
    }
    return count;
  }, LONG);
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  await page.close();
  return { long, megabytes: usedSize / 1e6 };
};

/** Milliseconds from a press on a tab until another card stands in the middle of the screen. */
const press = (page, name) =>
  page.evaluate(async (wanted) => {
    const card = () => document.elementFromPoint(100, 300)?.closest('[data-testid$="clickableArticleListItem"]');
    const before = card();
    const tab = [...document.querySelectorAll('[role="tab"]')].find((tab) => tab.textContent === wanted);
    const start = performance.now();
    tab.click();
    while (!card() || card() === before) await new Promise(requestAnimationFrame);
    return performance.now() - start;
  }, name);

const median = (times) => [...times].sort((one, other) => one - other)[times.length >> 1];
const pageChanges = async (names) => {
  const page = await open('', '[role="tab"]');
  const times = [];
  for (const name of names) {
    times.push(await press(page, name));
    await page.waitForTimeout(2000);
  }
  await page.close();
  return median(times);
};

/** Whatever else the machine does comes on top, so of two runs in turn the better one counts. */
const runs = [];
for (const address of ['&bare', '', '&bare', '']) runs.push(await readDown(`&look=bench-cards${address}`));
const best = (turn) => Math.min(...runs.filter((_, index) => index % 2 === turn).map(({ long }) => long));
const [bare, cards] = [best(0), best(1)];
const twice = await readDown('&look=bench-cards&pages=40');
const neighbour = await pageChanges(['FOR SUBSCRIBERS', 'SA NEWS', 'BUSINESS', 'SPORT', 'BUSINESS']);
const other = await pageChanges(['SPORT', 'TOP STORIES', 'POLITICS', 'SA NEWS', 'LIFE']);
await browser.close();

console.log(`300 cards: ${cards} long frames against ${bare} in a bare list (at most ${MORE_LONG_FRAMES} more)`);
console.log(
  `neighbouring page: ${neighbour.toFixed(0)} ms (under ${NEIGHBOUR_MS}), any other: ${other.toFixed(0)} ms (under ${OTHER_MS})`,
);
console.log(`memory after 20 pages: ${runs[1].megabytes.toFixed(1)} MB, after 40: ${twice.megabytes.toFixed(1)} MB`);
process.exitCode = cards <= bare + MORE_LONG_FRAMES && neighbour < NEIGHBOUR_MS && other < OTHER_MS ? 0 : 1;

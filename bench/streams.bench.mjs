// Reading through 300 article cards against a bare list with the same pictures, and changing pages on the home
// screen, in a real browser with a processor four times slower.
//   node bench/streams.bench.mjs [ADDRESS of a running app]
import { app, inApp, longFrames, megabytesUsed, middleOf, onPage, report, slowed } from './browser.mjs';

const MORE_LONG_FRAMES = 3;
const NEIGHBOUR_MS = 50;
const OTHER_MS = 250;

/** The way down the whole list, at a thumb's pace. */
const readDown = (query) =>
  onPage(async (page) => {
    await page.goto(`${app}/?full&look=bench-cards${query}`);
    await page.locator('[data-look="ready"]').first().waitFor({ timeout: 60_000 });
    const { long } = await longFrames(page);
    return { long, megabytes: await megabytesUsed(page) };
  });

/** Milliseconds from a press on a tab until another card stands in the middle of the screen. */
const press = (page, name) =>
  page.evaluate(async (wanted) => {
    const cardAt = (y) => document.elementFromPoint(100, y)?.closest('[data-testid$="clickableArticleListItem"]');
    // A widget may head the stream.
    const card = () => cardAt(300) ?? cardAt(500);
    const before = card();
    const tab = [...document.querySelectorAll('[role="tab"]')].find((tab) => tab.textContent === wanted);
    const start = performance.now();
    tab.click();
    while (!card() || card() === before) {
      if (performance.now() - start > 30_000) throw new Error(`No card came under ${wanted}`);
      await new Promise(requestAnimationFrame);
    }
    return performance.now() - start;
  }, name);

const pageChanges = (names) =>
  inApp({}, async (page) => {
    await page.waitForTimeout(2500);
    return slowed(page, async () => {
      const times = [];
      for (const name of names) {
        times.push(await press(page, name));
        await page.waitForTimeout(2000);
      }
      return middleOf(times);
    });
  });

const neighbours = ['FOR SUBSCRIBERS', 'SA NEWS', 'BUSINESS', 'SPORT', 'BUSINESS'];
report('neighbouring page', await pageChanges(neighbours), { under: NEIGHBOUR_MS });
report('any other page', await pageChanges(['SPORT', 'TOP STORIES', 'POLITICS', 'SA NEWS', 'LIFE']), {
  under: OTHER_MS,
});

/** Whatever else the machine does comes on top, so of two runs in turn the better one counts. */
const runs = [];
for (const query of ['&bare', '', '&bare', '']) runs.push(await readDown(query));
const best = (turn) => Math.min(...runs.filter((_, index) => index % 2 === turn).map(({ long }) => long));
report('300 cards', best(1), {
  unit: 'long frames',
  atMost: best(0) + MORE_LONG_FRAMES,
  note: `a bare list ${best(0)}`,
});
report('memory after 20 pages', runs[1].megabytes, { unit: 'MB', digits: 1 });
report('memory after 40 pages', (await readDown('&pages=40')).megabytes, { unit: 'MB', digits: 1 });

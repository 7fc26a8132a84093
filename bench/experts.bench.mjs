// Typing in the experts' search, opening an expert and scrolling under the docking card, on a processor four times
// slower.
//   npm run bench -- experts, or node bench/experts.bench.mjs [ADDRESS of a running app]
import { app, inApp, longFrames, middleOf, onPage, report, slowed, timePress } from './browser.mjs';

const visit = { link: '/vitorin/' };
const QUESTION = '[data-testid="expertQuestion"]';

/**
 * Gives the card without pressing it, so that the press itself can be timed; `openExpert` presses
 * it on its own.
 */
const openListing = async (page) => {
  await page.getByRole('tab', { name: 'ASK THE EXPERTS' }).click();
  return page.getByTestId('expertCard').first();
};

/** Opens the first expert, whose first page is made this long. */
const openExpert = async (page, length) => {
  // Only the first page is changed, by repeating the served questions in turn: with 20 served,
  // item 20 is item 0 again. At least one must be served, or the items come out as null.
  await page.route(/question\/expertpermatitle\/.*pageNumber=1$/, async (route) => {
    const response = await route.fetch();
    const served = await response.json();
    await route.fulfill({ response, json: Array.from({ length }, (_, index) => served[index % served.length]) });
  });
  await (await openListing(page)).click();
  await page.locator(QUESTION).first().waitFor();
};

await inApp(visit, async (page) => {
  // The long list is loaded and left again before the typing, so the search is measured with 500
  // questions already fetched.
  await openExpert(page, 500);
  await page.goBack();
  const field = page.getByPlaceholder('Search health advice');
  await field.click();
  // An event's `timeStamp` runs on the same clock as `performance.now()`, so the difference
  // includes the time a key waited for a busy page. The timeout inside the frame's callback lets
  // the letter be painted first.
  await field.evaluate((input) => {
    window.keyTimes = [];
    input.addEventListener('keydown', ({ timeStamp }) =>
      requestAnimationFrame(() => setTimeout(() => window.keyTimes.push(performance.now() - timeStamp))),
    );
  });
  await page.waitForTimeout(1500);
  await slowed(page, () => page.keyboard.type('sleep at night', { delay: 250 }));
  // The 14 keys give 14 times; the first does extra work and is only noted, so the middle is that
  // of the other 13.
  const [first, ...later] = await page.evaluate(() => window.keyTimes);
  const note = `the first, which brings the tabs, ${first.toFixed(0)} ms`;
  report('from a key to its letter', middleOf(later), { under: 100, note });
});

await timePress("an expert's held questions", { visit, press: openListing, drawn: QUESTION, under: 300 });

/**
 * The way up starts where the way down ended, so the two calls must stay in this order.
 */
const downAndUp = async (page, row) =>
  (await longFrames(page, { row })).long + (await longFrames(page, { row, step: -50 })).long;

/**
 * Measured first because it sets the limit below: if the bare list has 2 long frames, the
 * questions may have 5.
 */
const bare = await onPage(async (page) => {
  await page.goto(`${app}/?full&look=bench-bare-list`);
  return downAndUp(page, '[data-testid="bareRow"]');
});
await inApp(visit, async (page) => {
  await openExpert(page, 200);
  const note = `a bare list has ${bare}`;
  report('200 questions down and up', await downAndUp(page, QUESTION), { unit: 'long frames', atMost: bare + 3, note });
});

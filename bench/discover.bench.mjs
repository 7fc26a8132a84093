// From a tap to the drawn dialog of sections, and from an article's keywords to their lists, on a processor four times
// slower. A browser compiles code when it first runs, which a phone's build has behind it: the first time is told
// beside the middle of the later ones.
//   npm run bench -- discover, or node bench/discover.bench.mjs [ADDRESS of a running app]
import { app, onPage } from './browser.mjs';

const DIALOG_MS = 200;
const KEYWORD_MS = 300;

const DIALOG = '[role="dialog"] [role="link"]';
const CARDS = '[data-testid$="lickableArticleListItem"]';

/** Milliseconds from a press on the element until something new of this kind has been painted. */
const press = (element, wanted) =>
  element.evaluate(async (pressed, selector) => {
    const frame = () => new Promise(requestAnimationFrame);
    // A message that is posted from a frame arrives when that frame has been painted.
    const painted = () =>
      new Promise((arrived) => {
        const { port1, port2 } = new MessageChannel();
        port1.onmessage = arrived;
        port2.postMessage(null);
      });
    const drawn = () =>
      [...document.querySelectorAll(selector)].filter((found) => found.getBoundingClientRect().height);
    const before = new Set(drawn());
    await frame();
    const start = performance.now();
    pressed.click();
    while (drawn().every((found) => before.has(found))) await frame();
    await painted();
    return performance.now() - start;
  }, wanted);

/** Presses each in turn and comes back. */
const pressEach = async (page, elements, wanted, back) => {
  const session = await page.context().newCDPSession(page);
  await page.waitForTimeout(1500);
  const times = [];
  for (const element of elements) {
    await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    times.push(await press(element, wanted));
    await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    await page.waitForTimeout(700);
    await back();
    await page.waitForTimeout(700);
  }
  const [first, ...later] = times;
  return { first, middle: later.sort((one, other) => one - other)[later.length >> 1] };
};

const dialog = await onPage(async (page) => {
  await page.goto(`${app}/?full`);
  await page.getByRole('tab', { name: 'Discover' }).click({ timeout: 60_000 });
  const more = page.getByRole('button', { name: /^View more/ });
  await more.first().waitFor();
  return pressEach(page, (await more.all()).slice(0, 6), DIALOG, () => page.keyboard.press('Escape'));
});

const keyword = await onPage(async (page) => {
  await page.goto(`${app}/?full`);
  await page.getByText('Water bill passes').first().click({ timeout: 60_000 });
  const keywords = page.getByTestId(/keyword/i);
  await keywords.first().waitFor();
  return pressEach(page, await keywords.all(), CARDS, () => page.getByRole('button', { name: 'Back' }).click());
});

const tell = (what, { first, middle }, most) =>
  console.log(`${what}: ${middle.toFixed(0)} ms after the tap (under ${most}), the first time ${first.toFixed(0)} ms`);
tell('dialog of sections', dialog, DIALOG_MS);
tell("keyword's list", keyword, KEYWORD_MS);
process.exitCode = dialog.middle < DIALOG_MS && keyword.middle < KEYWORD_MS ? 0 : 1;

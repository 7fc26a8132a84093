// On a processor four times slower: from "Latest" to the first page, and long frames while pages turn and while the
// newspapers scroll during a download.
//   npm run bench -- editions
import { inApp, longFrames, middleOf, report, slowed, timePress } from './browser.mjs';

const visit = { as: 'subscriber', link: '/epublications?tab=newspapers' };
const TURNS = 24;

const button = (page, name) => page.getByRole('button', { name, exact: true });
const latest = (page) => page.getByTestId('tile-Ravelport').locator('button:enabled', { hasText: 'Latest' });

// The first of its presses has the service set the page.
await timePress('first page', {
  visit,
  press: latest,
  drawn: 'img[alt="Page 1"]',
  back: (page) => button(page, 'Back').click(),
  under: 800,
});

/** Runs in the page. Turns to and fro through the edition: the app's, or a bare strip of these pictures. */
const turnPages = async ({ pageCount, turns, pictures }) => {
  const strip = pictures && document.body.appendChild(document.createElement('div'));
  const showBare = (at) => {
    for (const image of [...strip.children]) if (Math.abs(image.dataset.at - at) > 1) image.remove();
    for (const near of [at - 1, at, at + 1]) {
      if (!pictures[near] || strip.querySelector(`[data-at="${near}"]`)) continue;
      const image = Object.assign(new Image(), { src: pictures[near] });
      image.dataset.at = near;
      image.style.cssText = `position:absolute;top:200px;left:${near * 390}px;width:390px`;
      strip.append(image);
    }
    strip.style.cssText = `position:fixed;inset:0;transition:transform 250ms;transform:translateX(${-at * 390}px)`;
  };
  let [long, at, step] = [0, 0, 1];
  let last = await new Promise(requestAnimationFrame);
  for (let turn = 0; turn < turns; turn += 1) {
    if (at + step < 0 || at + step >= pageCount) step = -step;
    at += step;
    if (strip) showBare(at);
    else document.querySelector(`[aria-label="${step > 0 ? 'Next' : 'Previous'} page"]`).click();
    for (const end = last + 600; last < end; ) {
      const now = await new Promise(requestAnimationFrame);
      if (now - last > 51) long += 1;
      last = now;
    }
  }
  return long;
};

await inApp(visit, async (page) => {
  await latest(page).click();
  const pageCount = Number((await button(page, /^1\/\d+$/).innerText()).split('/')[1]);
  const pictures = [];
  for (let number = 1; number <= pageCount; number += 1) {
    const copy = async ({ src }) => URL.createObjectURL(await (await fetch(src)).blob());
    pictures.push(await page.locator(`img[alt="Page ${number}"]`).evaluate(copy));
    await button(page, 'Next page').click();
  }
  await button(page, 'First page').click();
  const turning = (bare) => slowed(page, () => page.evaluate(turnPages, { pageCount, turns: TURNS, pictures: bare }));
  const ours = await turning();
  await button(page, 'Back').click();
  const bare = await turning(pictures);
  report(`turning ${TURNS} pages`, ours - bare, {
    unit: 'long frames more than a bare pager',
    atMost: 3,
    note: `${ours} against ${bare}`,
  });
});

const scrolling = (isDownloading) =>
  inApp(visit, async (page) => {
    await latest(page).waitFor();
    // Slow enough to last through the wait and the scroll.
    await page.route(/\/pages\/\d+$/, (route) => setTimeout(() => route.continue().catch(() => {}), 600));
    if (isDownloading) await button(page, 'Download: Ravelport').click();
    return (await longFrames(page, { row: '[data-testid^="tile-"]', step: 25 })).long;
  });
// Two scrolls of the same kind differ by more than the limit, so both kinds take turns three times.
const pairs = [];
for (let count = 0; count < 3; count += 1) pairs.push([await scrolling(false), await scrolling(true)]);
const [without, during] = [0, 1].map((kind) => middleOf(pairs.map((pair) => pair[kind])));
report('scrolling during a download', during - without, {
  unit: 'long frames more than without',
  atMost: 3,
  note: `${during} against ${without}`,
});

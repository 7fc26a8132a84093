// What the measurements share: a phone-sized page, a slower processor, the middle of several runs, a figure's line.
import { chromium } from '@playwright/test';
import { browserPath } from '../tools/browser.mjs';
import { openApp } from '../tools/reader.mjs';

export const app = process.argv[2] ?? 'http://localhost:8100';

export const CARD = '[data-testid$="clickableArticleListItem"]';

/** Prints a figure beside its limit, `under` or `atMost`. One that misses it is marked, and the script ends with 1. */
export const report = (what, figure, { unit = 'ms', digits = 0, under, atMost, note } = {}) => {
  const isMissed = Number.isNaN(figure) || figure >= under || figure > atMost;
  const limit = [under !== undefined && `(under ${under})`, atMost !== undefined && `(at most ${atMost})`];
  const line = [`${what}:`, figure.toFixed(digits), unit, ...limit, isMissed && 'MISSED'].filter(Boolean).join(' ');
  console.log(note ? `${line}; ${note}` : line);
  if (isMissed) process.exitCode = 1;
};

/** Runs one measurement on a fresh page. `slowdown` 4 is a phone of the lower middle class. */
export const onPage = async (measure, { slowdown = 1, init } = {}) => {
  const browser = await chromium.launch({ executablePath: await browserPath() });
  try {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true });
    if (init) await page.addInitScript(init);
    if (slowdown > 1) {
      const session = await page.context().newCDPSession(page);
      await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    }
    return await measure(page);
  } finally {
    await browser.close();
  }
};

/**
 * Runs one measurement in the opened app. `visit` is that of `openApp`, such as `{ as: 'subscriber', link: '/sport/' }`,
 * and may have an `init` script for the page.
 */
export const inApp = ({ init, ...visit }, measure) =>
  onPage(
    async (page) => {
      page.setDefaultTimeout(60_000);
      await openApp(page, app, visit);
      return measure(page);
    },
    { init },
  );

/** Does this alone on a slower processor: the way there needn't take four times as long. */
export const slowed = async (page, work, rate = 4) => {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
  const result = await work();
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  return result;
};

export const middleOf = (figures) => [...figures].sort((one, other) => one - other)[figures.length >> 1];

/** The middle of five runs. */
export const median = async (run, runs = 5) => {
  const results = [];
  for (let count = 0; count < runs; count += 1) results.push(await run());
  return middleOf(results);
};

/** Milliseconds from a press on the element until something new is painted: a selector's match, or `{ text }`. */
export const pressToDrawn = (element, drawn) =>
  element.evaluate(async (pressed, wanted) => {
    const frame = () => new Promise(requestAnimationFrame);
    // A message that is posted from a frame arrives when that frame has been painted.
    const painted = () =>
      new Promise((arrived) => {
        const { port1, port2 } = new MessageChannel();
        port1.onmessage = arrived;
        port2.postMessage(null);
      });
    const matches = () =>
      [...document.querySelectorAll(wanted.text ? '[dir]' : wanted)]
        .filter((found) => !wanted.text || found.textContent.includes(wanted.text))
        .filter((found) => found.getBoundingClientRect().height);
    const before = new Set(matches());
    await frame();
    const start = performance.now();
    pressed.click();
    while (matches().every((found) => before.has(found))) {
      if (performance.now() - start > 30_000) throw new Error(`${JSON.stringify(wanted)} was not drawn`);
      await frame();
    }
    await painted();
    return performance.now() - start;
  }, drawn);

/**
 * Measures and reports "from this press to that being drawn" on a processor four times slower. `press` goes to the
 * screen and gives what to press: six presses go round its matches, with `back` after each. A browser compiles code
 * when it first runs, which a phone's build has behind it: the first time is told beside the middle of the later ones.
 */
export const timePress = (what, { visit = {}, press, drawn, back = (page) => page.goBack(), under }) =>
  inApp(visit, async (page) => {
    const pressed = await press(page);
    await pressed.first().waitFor();
    await page.waitForTimeout(1500);
    const elements = await pressed.all();
    const times = [];
    for (let count = 0; count < 6; count += 1) {
      times.push(await slowed(page, () => pressToDrawn(elements[count % elements.length], drawn)));
      await page.waitForTimeout(700);
      await back(page);
      await page.waitForTimeout(700);
    }
    const [first, ...later] = times;
    report(what, middleOf(later), { unit: 'ms after the tap', under, note: `the first time ${first.toFixed(0)} ms` });
  });

/**
 * Scrolls at `step` points a frame on a slower processor: to the list's end, or until `rows` different matches of `row`
 * have come by; a negative `step` goes back up. The list is the one around the first `row`, or else the first long one.
 * Gives the number of `frames`, and how many of them were `long`: over 50 ms.
 */
export const longFrames = async (page, { row, rows, step = 50, slowdown = 4 } = {}) => {
  if (row) await page.locator(row).first().waitFor();
  await page.waitForTimeout(2500);
  return slowed(page, () => page.evaluate(scrollDown, { row, rows, step }), slowdown);
};

const scrollDown = async ({ row, rows, step }) => {
  // Frames come in steps of a sixtieth of a second: three of them are 50 ms, give or take some microseconds.
  const LONG = 51;
  const list = [...document.querySelectorAll('div:not([inert] *, [aria-hidden="true"] *)')].find(
    (each) =>
      each.scrollHeight > each.clientHeight + 500 &&
      getComputedStyle(each).overflowY === 'auto' &&
      (!row || each.querySelector(row)),
  );
  if (!list) throw new Error('No list is long enough to scroll');
  const seen = new Set();
  const hasRoom = () => (step < 0 ? list.scrollTop > 0 : list.scrollTop + list.clientHeight < list.scrollHeight - 10);
  const goesOn = () => (rows ? seen.size < rows : hasRoom());
  let long = 0;
  let frames = 0;
  let last = await new Promise(requestAnimationFrame);
  for (; goesOn(); frames += 1) {
    if (frames > 10_000) throw new Error(rows ? `Only ${seen.size} rows came by` : 'The list has no end');
    list.scrollTop += step;
    const now = await new Promise(requestAnimationFrame);
    if (now - last > LONG) long += 1;
    last = now;
    if (!rows || frames % 10 > 0) continue;
    // Counting takes a frame of its own, which is not measured.
    for (const each of list.querySelectorAll(row)) seen.add(each.textContent);
    last = await new Promise(requestAnimationFrame);
  }
  return { long, frames };
};

export const megabytesUsed = async (page) => {
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  return (await session.send('Runtime.getHeapUsage')).usedSize / 1e6;
};

/** Reports what a look page has measured by itself: `{ reference, ours, ratio }`. */
export const reportRatio = (what, look, under) =>
  inApp({ look }, async (page) => {
    const { reference, ours, ratio } = JSON.parse(await page.locator('[data-look="ready"]').innerText());
    const note = `${ours.toFixed(1)} ms against ${reference.toFixed(1)} ms`;
    report(what, ratio, { unit: 'times the bare one', digits: 2, under, note });
  });

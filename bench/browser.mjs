// What the measurements share: a phone-sized page, a slower processor, the middle of several runs.
import { chromium } from '@playwright/test';
import { browserPath } from '../tools/browser.mjs';

export const app = process.argv[2] ?? 'http://localhost:8100';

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

/** The middle of five runs. */
export const median = async (run, runs = 5) => {
  const results = [];
  for (let count = 0; count < runs; count += 1) results.push(await run());
  return results.sort((one, other) => one - other)[Math.floor(runs / 2)];
};

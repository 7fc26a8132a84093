// A first visit on a slow network, up to the splash; from its end to the first article card, signed out; and what one
// dispatched action costs.
import { serveApp } from '../tools/serve.mjs';
import { app, median, onPage, report } from './browser.mjs';
import { exportEmptyPage } from './emptyPage.mjs';
import { firstCard } from './firstCard.mjs';

/** 1.6 Mbit/s. */
const SLOW_NETWORK = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 93_750 };

const firstDrawn = (address) =>
  onPage(
    async (page) => {
      const session = await page.context().newCDPSession(page);
      await session.send('Network.enable');
      await session.send('Network.emulateNetworkConditions', SLOW_NETWORK);
      await page.goto(`${address}/?full`, { waitUntil: 'commit' });
      const drawnAt = () => document.querySelector('[data-drawn]') && performance.now();
      return (await page.waitForFunction(drawnAt, undefined, { timeout: 60_000 })).jsonValue();
    },
    { slowdown: 4 },
  );

const dispatched = () =>
  onPage(async (page) => {
    await page.goto(`${app}/?full&look=bench-store`);
    return Number(await page.locator('[data-look="ready"]').innerText({ timeout: 30_000 }));
  });

const empty = await serveApp({}, 0, await exportEmptyPage());
const reference = await median(() => firstDrawn(empty.address));
empty.stop();
const splash = await median(() => firstDrawn(app));
const note = `${splash.toFixed(0)} ms against ${reference.toFixed(0)} ms`;
report('the splash on a slow network', splash / reference, {
  unit: 'times an empty page',
  digits: 2,
  // The same code gives 4.5 to 5.2, from machine to machine.
  under: 5.4,
  note,
});
report('from the end of the splash to the first card', await median(() => firstCard(app)), { under: 500 });
report('an action that every effect sees', await median(dispatched), { digits: 3, under: 0.2 });

// From the end of the splash to the first article card, signed out; and what one dispatched action costs.
import { app, median, onPage } from './browser.mjs';

const firstCard = () =>
  onPage(
    async (page) => {
      await page.goto(`${app}/?full`);
      await page.waitForFunction(() => globalThis.cardAt, undefined, { timeout: 30_000 });
      return page.evaluate(() => globalThis.cardAt - globalThis.splashAt);
    },
    {
      init: () => {
        // The splash is the only picture before the app is ready; it goes in the frame that follows.
        const look = () => {
          const isReady = document.querySelector('[role="tablist"]');
          if (!isReady) globalThis.splashAt = performance.now();
          if (document.querySelector('[data-testid$="/clickableArticleListItem"]'))
            globalThis.cardAt = performance.now();
          else requestAnimationFrame(look);
        };
        requestAnimationFrame(look);
      },
    },
  );

const dispatched = () =>
  onPage(async (page) => {
    await page.goto(`${app}/?full&look=bench-store`);
    return Number(await page.locator('[data-look="ready"]').innerText({ timeout: 30_000 }));
  });

console.log(`start: ${Math.round(await median(firstCard))} ms from the end of the splash to the first card (aim 500)`);
console.log(`store: ${(await median(dispatched)).toFixed(3)} ms for an action that every effect sees (aim 0.2)`);

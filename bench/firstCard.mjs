import { openApp } from '../tools/reader.mjs';
import { onPage } from './browser.mjs';

/**
 * Milliseconds from the end of the splash to the first article card. `visit` is that of `openApp`; `before` is a script
 * that the page runs first.
 */
export const firstCard = (address, visit, { slowdown, before } = {}) =>
  onPage(
    async (page) => {
      if (before) await page.addInitScript(before);
      await openApp(page, address, visit);
      await page.waitForFunction(() => globalThis.cardAt, undefined, { timeout: 30_000 });
      return page.evaluate(() => globalThis.cardAt - globalThis.splashAt);
    },
    {
      slowdown,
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

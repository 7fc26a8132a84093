// The same ten articles opened and closed five times: after the first round the memory no longer grows.
//   npm run bench -- memory, or node bench/memory.bench.mjs [ADDRESS of a running app]
import { app, onPage } from './browser.mjs';

const ARTICLES = 10;
const ROUNDS = 5;
/** What two rounds of the same may differ by. */
const MOST_GROWTH = 1.1;

const sizes = await onPage(async (page) => {
  // High enough for all of them.
  await page.setViewportSize({ width: 390, height: 3000 });
  await page.goto(`${app}/?full`);
  // The neighbouring sections have cards too, out of reach.
  const cards = page.locator('[data-testid$="clickableArticleListItem"]:not([inert] *)');
  await cards.first().waitFor({ timeout: 60_000 });
  const session = await page.context().newCDPSession(page);
  const used = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    for (let index = 0; index < ARTICLES; index += 1) {
      await cards.nth(index).click();
      await page.getByRole('button', { name: 'Back' }).first().waitFor();
      await page.waitForTimeout(1500);
      await page.goBack();
      await page.waitForTimeout(500);
    }
    await session.send('HeapProfiler.collectGarbage');
    used.push((await session.send('Runtime.getHeapUsage')).usedSize / 1e6);
  }
  return used;
});

const growth = sizes.at(-1) / sizes[0];
console.log(`memory by rounds: ${sizes.map((size) => size.toFixed(1)).join(', ')} MB, growth ${growth.toFixed(2)}`);
process.exitCode = growth < MOST_GROWTH ? 0 : 1;

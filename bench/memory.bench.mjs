// The same ten articles opened and closed five times: after the first round the memory no longer grows.
//   npm run bench -- memory, or node bench/memory.bench.mjs [ADDRESS of a running app]
import { CARD, inApp, megabytesUsed, report } from './browser.mjs';

const ARTICLES = 10;
const ROUNDS = 5;
/** What two rounds of the same may differ by. */
const MOST_GROWTH = 1.1;

const sizes = await inApp({}, async (page) => {
  // High enough for all of them.
  await page.setViewportSize({ width: 390, height: 3000 });
  // The neighbouring sections have cards too, out of reach.
  const cards = page.locator(`${CARD}:not([inert] *)`);
  await cards.first().waitFor();
  const used = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    for (let index = 0; index < ARTICLES; index += 1) {
      await cards.nth(index).click();
      await page.getByRole('button', { name: 'Back' }).first().waitFor();
      await page.waitForTimeout(1500);
      await page.goBack();
      await page.waitForTimeout(500);
    }
    used.push(await megabytesUsed(page));
    console.log(`memory after round ${round + 1} of ${ROUNDS}: ${used[round].toFixed(1)} MB`);
  }
  return used;
});

report('memory', sizes.at(-1) / sizes[0], { unit: 'times that of the first round', digits: 2, under: MOST_GROWTH });

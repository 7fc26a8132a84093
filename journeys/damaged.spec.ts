/*
 * Starts the app on malformed stored data and an empty set of texts, and expects cards and
 * readable wording all the same.
 */
import { expect, test } from './journey';
import { cards, tab, words } from './reading';

test('damaged stored state and a configuration without texts cost the reader nothing', async ({ open, page }) => {
  // Slices are encoded twice: { order: 7 } is stored as {"order":"7"}.
  const record = (slices: object) =>
    JSON.stringify(Object.fromEntries(Object.entries(slices).map(([name, slice]) => [name, JSON.stringify(slice)])));
  // Runs before the app's own scripts, and in the top window alone, not in frames.
  await page.addInitScript((records) => window === top && Object.assign(localStorage, records), {
    'persist:auth': record({ user: { uid: 'gone', email: 'gone@readers.test', claims: 7 } }),
    'persist:root': record({ bookmarks: { items: [], order: 7 }, _persist: { version: 10 } }),
  });
  await open({ config: { strings: {} } });
  await expect(cards(page).first()).toBeVisible();
  await tab(page, 'Bookmarks');
  await expect(words(page, 'Sign up or sign in to save articles for later')).toBeVisible();
});

/*
 * Starts the app in three conditions and expects news each time: as a new reader, with damaged
 * configuration and storage, and as a returning subscriber who reads a locked story to its end.
 */
import { expect, test } from './journey';
import { words } from './reading';

test('the app opens on today’s news', async ({ open, page }) => {
  await open();
  await expect(page.getByRole('tab', { name: 'TOP STORIES' })).toBeVisible();
  await expect(words(page, 'Water bill passes by 196 votes to 187 after an all-night sitting')).toBeVisible();
});

test('a broken configuration and damaged storage cost neither the start nor the news', async ({ open, page }) => {
  await page.addInitScript(() => {
    // The script runs again at each load and in each frame, so it leaves alone whatever the app
    // has stored since.
    if (localStorage.getItem('persist:root')) return;
    localStorage.setItem('persist:root', '{"featureGate":"{\\"half');
    localStorage.setItem('persist:auth', 'not JSON');
  });
  // The JSON breaks off inside a nested string, so parsing fails at the outer level already.
  await page.route('**/remote-config*', (route) => route.fulfill({ body: '{"sitemap":"{\\"half' }));
  await open();
  await expect(words(page, 'Water bill passes')).toBeVisible();
});

test('a subscriber who comes back is still one, and reads a locked story to its end', async ({ open, page }) => {
  await open({ as: 'subscriber' });
  await words(page, 'The ledger, the locksmith and the R41 million').click();
  await expect(words(page, /On paper he changed it 11 times/)).toBeVisible();
});

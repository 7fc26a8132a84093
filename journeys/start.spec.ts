import { expect, test } from './journey';

test('the app opens on today’s news', async ({ open, page }) => {
  await open();
  await expect(page.getByRole('tab', { name: 'TOP STORIES' })).toBeVisible();
  await expect(page.getByText('Water bill passes by 196 votes to 187 after an all-night sitting')).toBeVisible();
});

test('a broken configuration and damaged storage cost neither the start nor the news', async ({ open, page }) => {
  await page.addInitScript(() => {
    if (localStorage.getItem('persist:root')) return;
    localStorage.setItem('persist:root', '{"featureGate":"{\\"half');
    localStorage.setItem('persist:auth', 'not JSON');
  });
  await page.route('**/remote-config*', (route) => route.fulfill({ body: '{"sitemap":"{\\"half' }));
  await open();
  await expect(page.getByText('Water bill passes')).toBeVisible();
});

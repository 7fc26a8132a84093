import { expect, test } from './journey';
import { buySubscription } from './paying';
import { words } from './reading';

test('a reader plays the public games, and subscribes for the others', async ({ open, page, picture }) => {
  const games = page.frameLocator('iframe[src*="/zentora/games"]');
  const archive = games.getByRole('link', { name: /Older crosswords/ });
  await open({ as: 'registered', link: '/Games/quiz/weekly' });
  await games.getByRole('link', { name: 'All games' }).click();
  await archive.click();
  await expect(words(page, 'Play Now')).toBeVisible();
  await picture('games-offer');
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await expect(page.locator('[role="dialog"]')).toHaveCount(0);

  await archive.click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^Subscribe/ })
    .click();
  await buySubscription(page);
  await expect(page.locator('[role="dialog"]')).toHaveCount(0);
  await archive.click();
  await expect(games.getByText('It keeps ferries in harbour')).toBeVisible();
});

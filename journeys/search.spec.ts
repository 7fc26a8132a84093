/*
 * Drives the search tab from typing to an opened article and back, then through two answers that
 * overlap, and through texts without results and a lost connection. Each test opens the app and
 * the tab itself, types into the field labelled "search input" and takes the article cards below
 * it for the results.
 */
import { expect, test } from './journey';
import { cards, tab, words } from './reading';

test('a search finds articles, which open and lead back to the results', async ({ open, page }) => {
  await open();
  await tab(page, 'Search');
  const field = page.getByLabel('search input');
  await expect(field).toBeFocused();
  await expect(page.getByText('Search for an article')).toBeVisible();
  await field.pressSequentially('storm');
  await expect(cards(page).first()).toContainText(/storm/i);
  // Read before the press, because the title must later recognise both the opened article and the
  // same first result after going back.
  const title = String(await cards(page).first().getAttribute('aria-label'));
  await cards(page).first().click();
  await expect(page.getByRole('button', { name: 'Back' })).toBeVisible();
  await expect(words(page, title).first()).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(field).toHaveValue('storm');
  await expect(cards(page).first()).toContainText(title);

  await page.getByLabel('cancel search').click();
  await expect(page.getByText('Search for an article')).toBeVisible();
});

test('a slow answer to an earlier text does not take the place of the newer one', async ({ open, page, services }) => {
  await open();
  await tab(page, 'Search');
  const field = page.getByLabel('search input');
  await services.fault({ operation: 'v2SearchPost', delay: 3000, times: 1 });
  await field.fill('rugby');
  // The text may change only once the request for "rugby" is out; otherwise the single delay could
  // fall on the request for "storm".
  await expect.poll(() => services.requests('v2SearchPost')).not.toEqual([]);
  await field.fill('storm');
  await expect(cards(page).first()).toContainText(/storm/i);
  const found = await cards(page).first().innerText();
  // As long as the delay, and begun after the delayed request was seen, so the late answer has had
  // its time. The comparison after it reads once, without retrying.
  await page.waitForTimeout(3000);
  expect(await cards(page).first().innerText()).toBe(found);
});

test('odd texts find nothing, and a lost connection says so until it is back', async ({ open, page, context }) => {
  await open();
  await tab(page, 'Search');
  const field = page.getByLabel('search input');
  // Characters that have a meaning of their own in a URL, and a text of 2000 characters, must both
  // end in the plain "nothing found" message.
  for (const text of ['%/?#', 'x'.repeat(2000)]) {
    await field.fill(text);
    await expect(page.getByText('No search results found')).toBeVisible();
    await expect(page.getByLabel('cancel search')).toBeVisible();
  }
  await context.setOffline(true);
  await expect(words(page, 'You are currently offline')).toBeVisible();
  await context.setOffline(false);
  await field.fill('storm');
  await expect(cards(page).first()).toContainText(/storm/i);
});

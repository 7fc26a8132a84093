/*
 * Follows the ways out of Discover, and from an article's keyword, to the lists they promise. The
 * first test keeps returning to Discover within one session, so each choice has to replace the
 * section chosen before.
 */
import { expect, test } from './journey';
import { cards, inReach, tab, words } from './reading';

test('Discover leads to a section far down, to a publication and back home', async ({ open, page }) => {
  await open();
  await tab(page, 'Discover');
  await page.getByRole('button', { name: 'View more: Life' }).click();
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('button', { name: 'View more: Travel' }).click();
  await dialog.getByRole('link', { name: 'Food' }).click();
  await expect(dialog).toHaveCount(0);
  await expect(page.getByRole('tab', { name: 'Food', selected: true })).toBeVisible();

  await tab(page, 'Discover');
  await page.getByRole('button', { name: 'Brisel' }).click();
  await expect(page.getByRole('tab', { name: 'Top Stories', selected: true })).toBeVisible();
  // Moves away from Top Stories, so that the next choice starts from an ordinary section.
  await page.getByRole('tab', { name: 'Travel' }).click();

  await tab(page, 'Discover');
  await page.getByRole('button', { name: 'Explainers' }).click();
  await expect(page.getByRole('tab', { name: 'Explainers', selected: true })).toBeVisible();
});

test('a keyword of an article leads to more articles about it', async ({ open, page }) => {
  await open();
  await words(page, 'Water bill passes by 196 votes').click();
  const keyword = inReach(page.getByTestId(/keyword/i)).last();
  // The name is read before the click, because the page that follows is recognised by a heading
  // with the same words.
  const name = await keyword.innerText();
  await keyword.click();
  await expect(page.getByRole('heading', { name })).toBeVisible();
  await expect(cards(page).first()).toBeVisible();
});

/*
 * Follows one registered reader's bookmarks from the guest's prompt through adding, reopening and
 * a second browser to removal. Both browsers sign in as the same reader and share nothing else, so
 * the second can show the bookmarks only if the services kept them.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';
import { cards, says, signIn, tab, words } from './reading';

const WATER = 'Water bill passes by 196 votes to 187 after an all-night sitting';
const LEDGER = 'The ledger, the locksmith and the R41 million that never reached 19 schools';

/** The bookmark of one article's card. */
const bookmark = (page: Page, title: string) =>
  cards(page).filter({ hasText: title }).getByRole('button', { name: 'bookmark' });

const signInFromPromo = async (page: Page, reader: { email: string; password: string }) => {
  await words(page, 'Sign in', { exact: true }).click();
  await signIn(page, reader);
  await expect(page.getByRole('dialog')).toHaveCount(0);
};

test('bookmarks wait for a sign-in, stand newest first, outlive a restart and reach another device', async ({
  open,
  page,
  services,
  browser,
}) => {
  const reader = services.reader('registered');
  await open();
  await tab(page, 'Bookmarks');
  await expect(page.getByText('Sign up or sign in to save articles for later')).toBeVisible();
  await signInFromPromo(page, reader);
  await expect(page.getByText('You have no bookmarks yet')).toBeVisible();

  await tab(page, 'Home');
  await bookmark(page, WATER).click();
  await says(page, 'Your bookmark was added');
  await bookmark(page, LEDGER).click();
  await tab(page, 'Bookmarks');
  // The array is matched in order: LEDGER was added last and so comes first.
  await expect(cards(page)).toContainText([LEDGER, WATER]);

  await open();
  await tab(page, 'Bookmarks');
  await expect(cards(page)).toContainText([LEDGER, WATER]);

  // A page made from the browser gets a context of its own, without the first page's cookies or
  // storage, so the reader has to sign in again.
  const elsewhere = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await elsewhere.goto(page.url());
  await tab(elsewhere, 'Bookmarks');
  await signInFromPromo(elsewhere, reader);
  await expect(cards(elsewhere)).toContainText([LEDGER, WATER]);
  await elsewhere.close();

  // The first page still stands on its Bookmarks tab, where the same button now removes.
  await bookmark(page, WATER).click();
  await says(page, 'Your bookmark was removed');
  await expect(cards(page)).toHaveCount(1);
});

import type { Page } from '@playwright/test';
import { expect, test } from './journey';

const WATER = 'Water bill passes by 196 votes to 187 after an all-night sitting';
const LEDGER = 'The ledger, the locksmith and the R41 million that never reached 19 schools';

const tab = (page: Page, name: string) => page.getByRole('tablist').last().getByRole('tab', { name }).click();
/** Hidden pages keep theirs, which have no role for a reader. */
const cards = (page: Page) => page.getByRole('link').filter({ has: page.getByRole('button', { name: 'bookmark' }) });
/** The bookmark of one article's card. */
const bookmark = (page: Page, title: string) =>
  page
    .getByTestId(/clickableArticleListItem/)
    .filter({ hasText: title })
    .getByRole('button', { name: 'bookmark' });

const signIn = async (page: Page, { email, password }: { email: string; password: string }) => {
  const dialog = page.getByRole('dialog');
  await page.getByText('Sign in', { exact: true }).last().click();
  await dialog.getByLabel(/email address/i).fill(email);
  await dialog.getByLabel('Enter your password').fill(password);
  await dialog.getByRole('button', { name: 'Sign in with email' }).click();
  await expect(dialog).toHaveCount(0);
};

test('bookmarks wait for a sign-in, stand newest first, outlive a restart and reach another device', async ({
  open,
  page,
  services,
  browser,
}) => {
  const [reader] = services.readers;
  await open();
  await tab(page, 'Bookmarks');
  await expect(page.getByText('Sign up or sign in to save articles for later')).toBeVisible();
  await signIn(page, reader);
  await expect(page.getByText('You have no bookmarks yet')).toBeVisible();

  await tab(page, 'Home');
  await bookmark(page, WATER).click();
  await expect(page.getByText('Your bookmark was added')).toBeVisible();
  await bookmark(page, LEDGER).click();
  await tab(page, 'Bookmarks');
  await expect(cards(page)).toContainText([LEDGER, WATER]);

  await open();
  await tab(page, 'Bookmarks');
  await expect(cards(page)).toContainText([LEDGER, WATER]);

  const elsewhere = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await elsewhere.goto(page.url());
  await tab(elsewhere, 'Bookmarks');
  await signIn(elsewhere, reader);
  await expect(cards(elsewhere)).toContainText([LEDGER, WATER]);

  await bookmark(page, WATER).click();
  await expect(page.getByText('Your bookmark was removed')).toBeVisible();
  await expect(cards(page)).toHaveCount(1);
});

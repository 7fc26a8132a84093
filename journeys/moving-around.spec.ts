/*
 * Checks that dialogs fit in with the browser: the back button takes away one layer at a time, and
 * the keyboard can't wander behind an open dialog. The first test builds up layers over a story
 * and goes back through them in reverse, so its steps depend on one another.
 */
import { expect, test } from './journey';
import { words } from './reading';

const story = 'Water bill passes by 196 votes to 187 after an all-night sitting';

test('the browser’s back button closes one thing at a time, and typed text survives reading the terms', async ({
  open,
  page,
}) => {
  await open();
  await words(page, story).click();
  await page.getByRole('button', { name: 'Enlarge picture' }).first().click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.getByRole('button', { name: 'Bookmark', exact: true }).click();
  const email = page.getByRole('dialog').getByLabel('Enter your email address');
  await email.fill('reader@readers.test');
  await page.getByRole('dialog').getByText('Terms', { exact: true }).click();
  // The advertisement frames are left out by their title, so the locator stays with the frame that
  // holds the terms.
  const terms = page.frameLocator('iframe:not([title="Advertisement"])').getByText('Terms and conditions');
  await expect(terms.first()).toBeVisible();
  await page.goBack();
  // Going back from the terms must lead to the same form with its text, not to an empty one or to
  // the story.
  await expect(email).toHaveValue('reader@readers.test');
  await page.goBack();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Back' })).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'TOP STORIES' })).toBeVisible();
  expect(new URL(page.url()).search).toBe('?full');
});

test('the keyboard stays inside an open dialog, and Escape gives it back to the button that opened it', async ({
  open,
  page,
}) => {
  await open();
  // An exact name is case-sensitive, so this is not the "Bookmark" button used on the story above.
  const bookmark = page.getByRole('button', { name: 'bookmark', exact: true }).first();
  await bookmark.focus();
  await page.keyboard.press('Enter');
  const dialog = page.getByRole('dialog');
  await expect(dialog).toBeVisible();
  for (let presses = 0; presses < 20; presses++) {
    await page.keyboard.press('Tab');
    // Focus on the body counts as neither inside nor outside and is let pass. Any other element
    // must have the dialog among its ancestors, after each of the 20 presses.
    const isOutside = await page.evaluate(
      () => document.activeElement !== document.body && !document.activeElement?.closest('[role="dialog"]'),
    );
    expect(isOutside).toBe(false);
  }
  await dialog.getByLabel('Enter your email address').focus();
  await page.keyboard.press('Escape');
  await expect(dialog).toHaveCount(0);
  await expect(bookmark).toBeFocused();
});

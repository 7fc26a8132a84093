/*
 * Works through one screen of form controls by finger, mouse and keyboard, then follows the home
 * page's countdown to the page behind it. The first test is a single session in which each step
 * starts from what the last one left: the filled form, the focused button, the closed dialog. Its
 * steps therefore depend on their order. Pictures are taken between the steps, some of them after
 * atRest has waited for an element.
 */
import { expect, test } from './journey';
import { atRest, scrollTo, words } from './reading';

test('switch, form, alert, picker and tree answer to finger, mouse and key', async ({ open, page, picture }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await open({ look: 'controls' });

  const toggle = page.getByRole('switch', { name: 'Breaking News' });
  const presses = [() => toggle.tap(), () => toggle.click(), () => toggle.press('Space'), () => toggle.press('Enter')];
  for (const [index, press] of presses.entries()) {
    await press();
    // The expected states run off, on, off, on for indexes 0 to 3, so the switch has to start on.
    // A press that counts twice or not at all breaks the alternation.
    await expect(toggle).toBeChecked({ checked: index % 2 === 1 });
  }

  await button('Send').click();
  await expect(words(page, 'Please choose a province.')).toBeVisible();
  await expect(page.getByLabel('Your school')).toBeFocused();
  await toggle.evaluate((element) => element.scrollIntoView());
  await picture('controls-form');
  await page.getByLabel('Your school').fill('Kleinrivier');
  await expect(page.getByLabel('Province')).not.toHaveValue('0');
  await page.getByLabel('Province').selectOption('Eastern Cape');
  await page.getByRole('radio', { name: 'Afrikaans' }).click();
  await page.getByRole('checkbox', { name: 'I agree' }).press('Space');
  await button('Send').click();
  await expect(words(page, 'Kleinrivier Eastern Cape Afrikaans true')).toBeVisible();
  // Keys are sent one at a time, so the mask has to cope with every stage of typing. Of the eleven
  // digits the last 8 is dropped: 08212345678 becomes 082 123 4567.
  await page.getByLabel('With a mask').pressSequentially('08212345678');
  await expect(page.getByLabel('With a mask')).toHaveValue('082 123 4567');
  await button('Busy').scrollIntoViewIfNeeded();
  await picture('controls-form-filled');

  await button('Ask in an alert').click();
  await expect(button('Cancel')).toBeFocused();
  await picture('controls-alert');
  await page.keyboard.press('Escape');
  await expect(words(page, 'Kept', { exact: true })).toBeVisible();
  await expect(button('Ask in an alert')).toBeFocused();
  // Enter reopens the alert only because closing it gave the focus back to the button that opened
  // it.
  await page.keyboard.press('Enter');
  await button('Delete').click();
  await expect(words(page, 'Deleted')).toBeVisible();
  await button('Show a long alert').click();
  // Ratio 1 asks for the whole button on screen, however long the alert's text is.
  await expect(button('OK')).toBeInViewport({ ratio: 1 });
  await picture('controls-alert-long');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  await button('Open the picker').click();
  await atRest(button('Select'));
  await expect(page.getByRole('dialog').getByRole('radio', { checked: true })).toHaveCount(0);
  await page.getByRole('radio', { name: 'Day 1', exact: true }).click();
  await picture('controls-picker');
  await button('Select').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(words(page, 'Day 1')).toBeVisible();

  await button('Open the tree').click();
  await button('More under Sleep').click();
  await atRest(words(page, 'Hot nights'));
  await picture('controls-tree');
  await words(page, 'Hot nights').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('the countdown among the top stories leads to its page', async ({ open, page, picture }) => {
  await open();
  // Hours and minutes may have any value because the clock runs on, while the days must lie
  // between 30 and 39.
  const countdown = page.getByRole('button', { name: /^Council elections 3\d DAYS \d+ HRS \d+ MINS/ });
  await scrollTo(countdown);
  await atRest(countdown);
  await picture('home-countdown');
  await countdown.click();
  await expect(page.frameLocator('iframe[src*="/elections/map"]').getByRole('heading').first()).toContainText(
    'How every ward voted',
  );
});

/*
 * Shared steps for buying a subscription with a card, from the plans to the success message.
 * `payByCard` stops there, so a test can look at what comes next; `buySubscription` also dismisses
 * it.
 */
import type { Page } from '@playwright/test';
import { inReach, says } from './reading';

/** A signed-in reader goes from the plans through the card form. */
export const payByCard = async (page: Page) => {
  const button = (name: string) => inReach(page.getByRole('button', { name, exact: true }));
  await button('Subscribe now').click();
  // The plans offer either the card directly or a button for email first, and whichever is there
  // is pressed. If no card frame is found after that, the card still has to be chosen. `count()`
  // answers at once without waiting.
  await button('Credit / Debit Card').or(button('Subscribe using email')).click();
  if (!(await page.locator('iframe[title="Credit / Debit Card"]').count())) await button('Credit / Debit Card').click();
  const form = page.frameLocator('iframe[title="Credit / Debit Card"]').frameLocator('iframe');
  await form.getByLabel('Name on card').fill('Nomsa Khumalo');
  await form.getByLabel('Card number').fill('4242424242424242');
  await form.getByLabel('Expiry month').selectOption('09');
  await form.getByLabel('Expiry year').selectOption({ index: 3 });
  await form.getByLabel('CVV').fill('731');
  await form.getByRole('button', { name: 'Pay now' }).click();
  await says(page, 'Your payment was successful!');
};

/** The same, and they close what follows the purchase. */
export const buySubscription = async (page: Page) => {
  await payByCard(page);
  await inReach(page.getByText('Skip for now')).click();
};

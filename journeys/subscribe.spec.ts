/*
 * Buys a subscription in two ways, by card from a locked article and by debit order from a
 * promotion link, and makes each step fail before it succeeds. What the reader sees is checked on
 * the way; at the end the recorded requests show what was really ordered, and how often. The order
 * of the faults, the presses and the choice of billing day matters, because the bodies of those
 * requests are compared by position.
 */
import type { Page } from '@playwright/test';
import { button } from './dialogs';
import { expect, test } from './journey';
import { inReach, says, words } from './reading';

const STORY = 'The ledger, the locksmith and the R41 million that never reached 19 schools';

/**
 * Opens the picker whose button matches the field, chooses one entry and confirms it. It returns
 * only when no dialog is left, since one that is still closing could catch the next press.
 */
const pick = async (page: Page, field: RegExp, choice: string) => {
  await button(page, field).click();
  await page.getByRole('radio', { name: choice, exact: true }).check();
  await button(page, 'Select').click();
  await expect(page.locator('[role="dialog"]')).toHaveCount(0);
};

test('a new reader pays by card, and the locked article opens', async ({ open, page, services, picture }) => {
  // A sentence from the locked part of the story. The locator is looked up only when it is used,
  // so it can be named before the article is open.
  const rest = page.getByText(/On paper he changed it 11 times/);
  await open();
  await words(page, STORY).click();
  await inReach(page.getByTestId(/lockedCTASubButton$/i)).click();
  await expect(page.getByRole('radio', { checked: true })).toContainText('Billed at R99 every month');
  await button(page, 'Subscribe now').click();

  await page.getByLabel('Enter your email address').fill('new@readers.test');
  await button(page, 'Subscribe using email').click();
  await page.getByLabel('Enter your password').fill('A-good-one-123');
  await button(page, 'Create a profile').click();
  await expect(words(page, 'Select a payment method')).toBeVisible();
  await button(page, 'Credit / Debit Card').click();

  // The card form stands in an iframe inside the titled iframe, so both have to be passed to reach
  // its fields.
  const form = page.frameLocator('iframe[title="Credit / Debit Card"]').frameLocator('iframe');
  const pay = async (number: string) => {
    await form.getByLabel('Card number').fill(number);
    await form.getByRole('button', { name: 'Pay now' }).click();
  };
  // Kept apart from the number because the form comes back empty after one of the refusals and has
  // to be filled in a second time.
  const fillInAllButTheNumber = async (name: string) => {
    await form.getByLabel('Name on card').fill(name);
    await form.getByLabel('Expiry month').selectOption('09');
    await form.getByLabel('Expiry year').selectOption({ index: 3 });
    await form.getByLabel('CVV').fill('731');
  };
  await fillInAllButTheNumber('Nomsa');
  // The last two digits of 4242424242424242 are swapped. The Luhn sum becomes 78 instead of 80, no
  // multiple of ten, so the number can be refused without asking a bank.
  await pay('4242424242424224');
  await expect(form.getByText('This is an invalid card number. Please try again.')).toBeVisible();
  await picture('subscribe-card');

  // The listener has to stand before the press: a browser alert blocks the page until it is
  // answered, and the press would wait for it. The name still lacks a surname here, which is what
  // the alert complains about.
  const alerted = page.waitForEvent('dialog').then((alert) => alert.accept().then(() => alert.message()));
  await pay('4000000000000002');
  expect(await alerted).toBe('Please enter your surname.');
  await form.getByLabel('Name on card').fill('Nomsa Khumalo');
  await pay('4000000000000002');
  await expect(form.getByText('Your bank has declined this card.')).toBeVisible();
  // After the decline before, only the number had to be replaced. This one is refused at a later
  // point: the flow offers a retry and the form has lost its contents.
  await pay('4000000000000028');
  await expect(button(page, 'Retry')).toBeVisible();
  await expect(form.getByLabel('Card number')).toHaveValue('');
  await fillInAllButTheNumber('Nomsa Khumalo');

  // Choosing another day must not reload the form, which would lose what was typed; the CVV that
  // is still there shows it.
  await pick(page, /^Billing Day/, '16th');
  await expect(form.getByLabel('CVV')).toHaveValue('731');
  // The order made with the next card gets a 500, which leaves open whether it was carried out.
  await services.fault({ operation: 'v1SubscriptionAccountSubscribePost', status: 500, times: 1 });
  await pay('4242424242424242');
  // It may have been booked: no other card is asked for.
  await expect(page.locator('iframe[title="Credit / Debit Card"]')).toHaveCount(0);
  await expect(button(page, 'Retry')).toBeVisible();
  // The answer comes while a dialog stands over the flow: both close, and the article stays.
  let letThrough = () => {};
  // A gate for the second attempt: the promise hands out its resolve function at once, and the
  // route below holds the request until letThrough is called. Without it the answer could come
  // before the picker is open.
  const isPickerOpen = new Promise<void>((resolve) => {
    letThrough = resolve;
  });
  await page.route('**/account/subscribe', (request) => isPickerOpen.then(() => request.continue()));
  await button(page, 'Retry').click();
  await button(page, /^Billing Day/).click();
  await expect(button(page, 'Select')).toBeVisible();
  letThrough();
  await says(page, 'Your payment was successful!');
  await expect(words(page, /Verify your details now/)).toBeVisible();
  // The request to verify details is a dialog as well. Closing it has to lead back to the story,
  // not to the account page.
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByText('Signed in as:')).toHaveCount(0);
  await expect(rest).toBeVisible();

  // Three orders are expected: the refused card with day 1, the one answered with 500 after the
  // 16th was chosen, and its retry. The retry must equal the second in full, and a fourth order
  // would turn up in "more" and fail the comparison.
  const [refused, first, second, ...more] = await services.requests('v1SubscriptionAccountSubscribePost');
  expect(refused?.body).toMatchObject({ billingCycleDay: 1 });
  expect(first?.body).toMatchObject({ newRatePlanId: 'plan-monthly-web', paymentMethod: 4, billingCycleDay: 16 });
  expect([second?.body, more]).toEqual([first?.body, []]);
  // Searches the requests of all operations for the card number, with or without a space after
  // four digits, and for the name of the security code's field.
  expect(JSON.stringify(await services.requests())).not.toMatch(/4242 ?4242|cardSecurityCode/);
});

test('a former subscriber is refused one offer, and takes another by debit order', async ({
  open,
  page,
  services,
  picture,
}) => {
  await open({ link: 'zentora://open/subscription/promotion/' });
  await page.getByPlaceholder('My promo code').fill('Welcome29');
  await button(page, 'Continue').click();
  await expect(words(page, 'A warm welcome')).toBeVisible();
  const { email, password } = services.reader('former subscriber');
  await page.getByLabel('Enter your email address').fill(email);
  await button(page, 'Subscribe using email').click();
  await page.getByLabel('Password', { exact: true }).fill(password);
  await button(page, 'Sign in with email').click();
  await expect(words(page, "Oops, you're not eligible for this promotion.")).toBeVisible();
  await button(page, 'Continue').click();

  // The second offer arrives as a link while the app is running. The reader is signed in by now,
  // so the e-mail button further down leads straight to the ways of paying.
  await services.openLink('zentora://open/subscription/promotion/summer49');
  await expect(words(page, 'LIMITED TIME OFFER')).toBeVisible();
  await button(page, 'Subscribe now').click();
  await button(page, 'Subscribe using email').click();
  await button(page, 'Debit Order').click();

  await page.getByPlaceholder('Initials').fill('M');
  await page.getByPlaceholder('First name').fill('Marike');
  await pick(page, /^Bank Name/, 'Baobab Bank');
  await button(page, 'Agree and pay').click();
  // The surname was left out. The message has to be scrolled into view, as the button that was
  // pressed stands further down than the empty field.
  await expect(words(page, 'Please enter your surname.')).toBeInViewport();
  await picture('subscribe-debit-order');
  // Typed key by key, so that trimming during input would show up as lost spaces inside the name.
  // The space at the end has to be gone in the request, which is checked below.
  await page.getByPlaceholder('Surname').pressSequentially('van der Merwe ');
  // Eight digits with a space between them, which still make the number zero: the length alone
  // must not let it pass.
  await page.getByPlaceholder('Account Number').fill('0000 0000');
  await pick(page, /^Billing Day/, '26th');
  await expect(words(page, /My debit date is the 26th of each month/)).toBeVisible();
  await button(page, 'Agree and pay').click();
  await button(page, 'DISMISS').click();
  await expect(words(page, 'Account number cannot be zero.').first()).toBeVisible();
  await picture('subscribe-mandate');

  await page.getByPlaceholder('Account Number').fill('62001234567');
  await button(page, 'Agree and pay').click();
  await says(page, 'Your payment was successful!');
  await expect(page.getByText('Signed in as:')).toHaveCount(0);
  await expect(page.getByTestId(/landingSubButton$/)).toHaveCount(0);
  const captures = await services.requests('v1SubscriptionPaymentCapturedebitorderdetailsPost');
  // The last request is the one that counts here, whatever was sent before it.
  expect(captures.at(-1)?.body).toMatchObject({ lastName: 'van der Merwe' });
  // The lists must have the same length, so this also proves that the refused attempts ordered
  // nothing. Day 26 is the one picked above.
  expect(
    (await services.requests('v1SubscriptionAccountUsersubscriptionwithpromoPost')).map(({ body }) => body),
  ).toMatchObject([
    { discountPromoCode: 'summer49', newRatePlanId: 'plan-monthly', paymentTypeId: 5, billingCycleDay: 26 },
  ]);
});

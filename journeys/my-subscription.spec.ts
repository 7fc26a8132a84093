/*
 * Takes two subscribers through their subscription page, one paying by card and one by debit
 * order. Each first has a change of payment method refused and then accepted, and the page must
 * show the old details after the refusal and the new ones after the success. The tests also read
 * what the services received, to show that a cancellation is sent once and that a bank account
 * number ends up nowhere it shouldn't.
 */
import type { Page } from '@playwright/test';
import { button } from './dialogs';
import { expect, test } from './journey';
import { cards, inReach, says, words } from './reading';

const UPDATE = 'v1SubscriptionAccountUpdatepaymentinfoPost';
const CANCEL = 'v1SubscriptionAccountCancelPost';
const NOT_CHANGED = 'There was an error updating your payment method.';

/**
 * Several boxes can match the pattern, as with a list of paid invoices, and the first one is
 * taken.
 */
const tick = (page: Page, name: RegExp) => inReach(page.getByRole('checkbox', { name })).first().click();

test('a paused reader pays with a new card, mails an invoice, and cancels', async ({
  open,
  page,
  services,
  picture,
}) => {
  await open({ as: 'suspended', link: '/profile' });
  await words(page, 'My Zentora Subscription').click();
  await expect(words(page, /^PAUSED$/)).toBeVisible();
  await picture('my-subscription-paused');

  await button(page, 'Edit').click();
  // The card fields lie in a frame within a frame. Locators are looked up anew at each use, so
  // `form` still works when the frame is replaced between the two attempts.
  const form = page.frameLocator('iframe[title="Credit / Debit Card"]').frameLocator('iframe');
  const pay = async () => {
    // An empty number shows that the form is fresh. On the second attempt this keeps the test from
    // typing into the form that has just been refused.
    await expect(form.getByLabel('Card number')).toHaveValue('');
    await form.getByLabel('Name on card').fill('Thandi Radebe');
    await form.getByLabel('Card number').fill('5100000000000008');
    await form.getByLabel('Expiry month').selectOption('09');
    // Chosen by position, so that the test doesn't name a year that will pass.
    await form.getByLabel('Expiry year').selectOption({ index: 3 });
    await form.getByLabel('CVV').fill('731');
    await picture('edit-card');
    await form.getByRole('button', { name: 'Pay now' }).click();
  };
  await services.fault({ operation: UPDATE, status: 500, times: 1 });
  await pay();
  await says(page, NOT_CHANGED);
  await pay();
  await says(page, 'Your payment method has successfully been updated.');
  await expect(words(page, 'Name: Thandi Radebe')).toBeVisible();
  await expect(words(page, 'Card number: ************0008')).toBeVisible();
  await expect(words(page, /^ACTIVE$/)).toBeVisible();
  await picture('my-subscription');

  await page.getByRole('tab', { name: 'INVOICES' }).click();
  await tick(page, /PAID/);
  await picture('invoices');
  await button(page, 'Email invoices').click();
  await says(page, 'Your invoices have been sent via email');
  const [mail] = await (await fetch(`${services.control}/mails`)).json();
  // The pattern spans the whole text, so the mail holds exactly one line such as "INV12: R99.00",
  // for the one invoice that was ticked.
  expect(mail).toMatchObject({
    to: services.reader('suspended').email,
    text: expect.stringMatching(/^INV\d+: R99.00$/),
  });

  await page.getByRole('tab', { name: 'BILLING' }).click();
  await button(page, 'Cancel my subscription').click();
  await tick(page, /Another reason/);
  await page.getByPlaceholder('Would love to hear your feedback').fill('I am moving abroad.');
  await picture('cancel-reasons');
  // The second click of the pair may land on the confirmation that has just come up. It mustn't
  // confirm anything, which is why no cancel request may have been recorded by then.
  await page.getByTestId(/cancelSubReasonsCancelButton$/).dblclick();
  await expect(words(page, /Cancellation will be effective at the end/)).toBeVisible();
  await picture('cancel-confirm');
  expect(await services.requests(CANCEL)).toEqual([]);
  // Held for longer than a double tap takes.
  await page.getByTestId(/cancelSubButton$/).click({ delay: 600 });
  await expect(cards(page).first()).toBeVisible();
  // `toMatchObject` also compares the length of an array, so exactly one cancellation must have
  // been sent, with the reason and the reader's own words.
  expect((await services.requests(CANCEL)).map(({ body }) => body)).toMatchObject([
    { subscriptionStatus: 'Active', cancellationReasons: [{ Key: 'Another reason', Value: 'I am moving abroad.' }] },
  ]);

  // Opening the cancel page again after the cancellation must show the state and offer neither
  // editing nor cancelling.
  await services.openLink('/subscription/cancel');
  await expect(words(page, /^CANCELLED$/)).toBeVisible();
  await expect(button(page, /Edit|Cancel my subscription/)).toHaveCount(0);
});

test('a subscriber changes their bank account and keeps their debit day', async ({ open, page, services, picture }) => {
  await open({ as: 'monthly debit order', link: '/subscription' });
  // Goes from the overview through the whole form, and so needs the form to be closed when it
  // starts. Only the branch code differs between the calls: the first is refused, the second
  // accepted.
  const change = async (branchCode: string) => {
    await button(page, 'Edit').click();
    await button(page, /^Bank Name/).click();
    await page.getByRole('radio', { name: 'Marula Bank', exact: true }).check();
    await button(page, 'Select').click();
    await page.getByPlaceholder('Initials').fill('A');
    await page.getByPlaceholder('First name').fill('Annelie');
    await page.getByPlaceholder('Surname').fill('Smit');
    await page.getByPlaceholder('Branch Code').fill(branchCode);
    await page.getByPlaceholder('Account Number').fill('7700 1199 2288');
    await expect(words(page, /My debit date is the 26th of each month/)).toBeVisible();
    await picture('edit-debit-order');
    await button(page, 'Agree and update').click();
  };
  await change('123456');
  await says(page, NOT_CHANGED);
  // The old account is still shown after the refusal: seven stars and four digits. The new number
  // has 12 digits without its spaces, so it appears below as eight stars and 2288.
  await expect(words(page, 'Account number: *******4567')).toBeVisible();
  await expect(page.getByPlaceholder('Initials')).toHaveCount(0);

  await change('900505');
  await expect(words(page, 'Account number: ********2288')).toBeVisible();
  await expect(words(page, 'Name: A Smit')).toBeVisible();
  await expect(words(page, /Billing date:\s26th/)).toBeVisible();

  // The update request has to carry the account number, so it alone is left out of the search.
  const others = (await services.requests()).filter(({ operation }) => operation !== UPDATE);
  const told = await (await fetch(`${services.addresses.recorder}/calls`)).text();
  const kept = await page.evaluate(() => JSON.stringify([localStorage, location.href, history.state]));
  // Looks through the other requests, the recorder's calls, local storage, the address and the
  // history state. The optional space finds the number both as typed, "7700 1199", and closed up,
  // "77001199".
  expect(JSON.stringify([others, told, kept])).not.toMatch(/7700 ?1199/);
});

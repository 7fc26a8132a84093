/*
 * Takes readers through the account dialogs: two ways to reset a password, a sign-up with a
 * foreign number, and a change of email address. Mails and texts are read back from the test
 * services with sentTo, and the link or PIN inside drives the next step. The order therefore
 * matters: a step in the app has to send the message before the test looks it up by its recipient.
 */
import type { Page } from '@playwright/test';
import { button, dialog, field, sentTo, shows } from './dialogs';
import { expect, test } from './journey';
import { says, signIn, words } from './reading';

/**
 * Has to pass the form that turns down 'weak', since both resets and the new profile use it.
 */
const NEW_PASSWORD = 'Kokerboom-7';

/**
 * Needs a guest on a page with bookmark buttons. The bookmark asks for a sign-in, and the sign-in
 * form leads on to the reset form, which is left open.
 */
const forgetPassword = async (page: Page) => {
  await button(page, 'bookmark').first().click();
  await dialog(page).getByRole('button', { name: 'Sign in', exact: true }).click();
  await button(page, 'Forgot password?').click();
  await shows(page, 'Reset password');
};

/**
 * Leaves the outcome to the caller, because the same steps serve a refused password, an accepted
 * one and a used link.
 */
const choosePassword = async (page: Page, password: string) => {
  await field(page, 'Create password').fill(password);
  await button(page, 'Submit').click();
};

test('a forgotten password is reset by a mailed link, which serves once', async ({ open, page, services, picture }) => {
  const { email } = services.reader('mobile number');
  await open();
  await forgetPassword(page);
  await button(page, 'Next').click();
  await shows(page, 'Please enter a valid email address.');
  await picture('account-reset');
  await field(page, 'Email address').fill(email);
  // Both clicks together may send one mail only, which the count of sendOobCode requests below
  // confirms.
  await button(page, 'Next').dblclick();
  await shows(page, 'We sent an email to');
  await picture('account-reset-mail');
  expect(await services.requests('sendOobCode')).toHaveLength(1);
  await words(page, 'Resend').click();
  await shows(page, 'Reset password');

  await services.openLink((await sentTo(services.control, 'mails', email)).link);
  await choosePassword(page, 'weak');
  await shows(page, 'Password too weak');
  await picture('account-password');
  await choosePassword(page, NEW_PASSWORD);
  // Nobody signs in by hand after the reset; this request and the closed dialog stand for its
  // success.
  await expect.poll(() => services.requests('v1SessionDeviceIdGet')).not.toHaveLength(0);
  await expect(dialog(page)).toHaveCount(0);

  // A used link's mail stays in the mailbox.
  await services.openLink((await sentTo(services.control, 'mails', email)).link);
  // The form still opens for a used link, and the refusal comes only once a password is submitted.
  await choosePassword(page, NEW_PASSWORD);
  await expect(words(page, 'This link is invalid, or has already been used')).toBeVisible();
});

test('a forgotten password is reset by a PIN to the number', async ({ open, page, services, picture }) => {
  await open();
  await forgetPassword(page);
  await button(page, 'Reset with mobile number instead').click();
  // Typed key by key because the field groups the digits: 0605550177 becomes 060 555 0177.
  await field(page, 'Mobile number').pressSequentially('0605550177');
  await expect(field(page, 'Mobile number')).toHaveValue('060 555 0177');
  // Fails one request only, so the first Next shows the error and the second sends the PIN, with
  // the number still filled in.
  await services.fault({ operation: 'v1AuthenticationSendotpPost', status: 500, times: 1 });
  await button(page, 'Next').click();
  await shows(page, 'Something has gone wrong');
  await picture('account-reset-number');
  await button(page, 'Next').click();

  // The number is now in its international form: the leading 0 gives way to +27, making
  // +27605550177. The screen masks the four digits 5550 in it, but the text is looked up by the
  // full number.
  await shows(page, '+2760****177');
  await field(page, 'OTP').fill((await sentTo(services.control, 'texts', '+27605550177')).pin);
  await picture('account-pin');
  await button(page, 'Verify').click();
  await choosePassword(page, NEW_PASSWORD);
  await says(page, 'Your password was created.');
  await expect(words(page, 'Water bill passes')).toBeVisible();
});

test('a new reader gives a number from abroad', async ({ open, page, services, picture }) => {
  await open();
  await button(page, 'bookmark').first().click();
  // A plus sign is valid in an address but reads as a space in a form-encoded query, so this
  // address also depends on proper encoding.
  await field(page, 'Enter your email address').fill('nomsa+news@readers.test');
  await button(page, 'Sign up with email').click();
  await field(page, 'Enter your password').fill(NEW_PASSWORD);
  await button(page, 'Create a profile').click();
  await shows(page, 'You’ve signed up!');
  await picture('account-signed-up');

  await button(page, /^Country/).click();
  await expect(button(page, /^Albania/)).toBeVisible();
  await picture('account-countries');
  // Escape may close the country list alone; the next step needs the dialog beneath it.
  await page.keyboard.press('Escape');
  await button(page, /^Country/).click();
  await page.getByLabel('Search for a country').fill('namib');
  await button(page, /^Namibia/).click();
  // Typed without a leading 0 or a country code. With Namibia chosen it must go out as
  // +264811234567, where the PIN is looked up below.
  await field(page, 'Mobile number').fill('811234567');
  // Albania doesn't match 'namib', so seeing it shows that the earlier search is gone when the
  // list opens again.
  await button(page, /^Country/).click();
  await shows(page, 'Albania');
  // The browser's Back must close just the list and keep both the chosen country and the typed
  // number.
  await page.goBack();
  await button(page, 'Next').click();
  await shows(page, 'Enter OTP');
  await field(page, 'OTP').fill((await sentTo(services.control, 'texts', '+264811234567')).pin);
  await button(page, 'Verify').click();
  await shows(page, 'Your details have been successfully verified.');
  await picture('account-verified');
  await button(page, 'Continue').click();
  await expect(dialog(page)).toHaveCount(0);
});

test('an address is verified, then changed, and the old one is told', async ({ open, page, services, picture }) => {
  const { email, password } = services.reader('unverified');
  const next = 'anele+news@readers.test';
  const openMail = async (to: string) => services.openLink((await sentTo(services.control, 'mails', to)).link);
  await open({ as: 'unverified', link: '/profile' });
  await button(page, 'My Profile Details').click();
  await words(page, email).last().click();
  await shows(page, 'Verify email address');
  await picture('account-landing');
  await button(page, 'Continue').click();
  await shows(page, /Resend in/);
  await picture('account-verify');
  await openMail(email);
  await shows(page, 'Your details have been successfully verified.');
  await button(page, 'Continue').dblclick();

  await words(page, email).last().click();
  await field(page, 'Enter new email address').fill(next);
  // After the refusal only the password is filled in again, so the form must have kept the new
  // address.
  await field(page, 'Enter your password').fill('not-the-password');
  await button(page, 'Submit').click();
  await shows(page, 'Please enter the correct email/password combination.');
  await picture('account-change-refused');
  await field(page, 'Enter your password').fill(password);
  await button(page, 'Submit').click();
  await shows(page, /verify and update/);
  await openMail(next);
  // The link from the new address leads to a sign-in, which takes the new address with the
  // unchanged password.
  await shows(page, 'Sign in with email');
  await signIn(page, { email: next, password });
  await says(page, 'Your email address was successfully updated.');
  await expect(button(page, /^Email/)).toContainText(next);

  // The old address has had two mails by now, the verification and the notice of the change; the
  // notice is the one that must open here.
  await openMail(email);
  await expect(dialog(page)).toContainText(`was changed to ${next}`);
  await shows(page, 'Contact support');
  await picture('account-rollback');
  await button(page, 'Contact support').click();
  await expect
    .poll(async () => (await fetch(`${services.control}/mails`)).json())
    .toContainEqual(expect.objectContaining({ subject: 'Customer Support: Update email address' }));
  // Joins the page's address, its current history entry and both storages into one string, so a
  // single search shows whether the typed password was left in one of them.
  const traces = await page.evaluate(() =>
    JSON.stringify([location.href, history.state, localStorage, sessionStorage]),
  );
  expect(traces).not.toContain(password);
});

// The framework's account screens, which the configuration puts in place of the app's own sign-in dialog.
import type { Page } from '@playwright/test';
import { button, dialog, field, sentTo, shows } from './dialogs';
import { expect, test } from './journey';
import { tab, words } from './reading';

/**
 * Each journey in this file hands this to `open`.
 */
const config = { journeySwitches: { isAuthOn: true } };
/**
 * The first journey registers with another password, so that signing in with this one at its end
 * proves the reset.
 */
const NEW_PASSWORD = 'Kokerboom-7';

/**
 * Starts from any screen that shows the tabs, and returns once the sign-in screen is there.
 */
const toSignIn = async (page: Page) => {
  await tab(page, 'Profile');
  await button(page, 'Sign in').click();
  await shows(page, 'Or sign in with');
};

/**
 * Doesn't wait for the outcome, so it serves for a wrong password as well; the caller checks what
 * follows.
 */
const signIn = async (page: Page, { email, password }: { email: string; password: string }) => {
  await shows(page, 'Or sign in with');
  await field(page, 'Email address').fill(email);
  await field(page, 'Password').fill(password);
  await button(page, 'Sign in with email').click();
};

const createPassword = async (page: Page, password: string) => {
  await field(page, 'Password').fill(password);
  await button(page, 'Create password').click();
};

test('a reader registers, signs out, and resets the password by mail', async ({ open, page, services, picture }) => {
  const email = 'nomsa@readers.test';
  await open({ config });
  await toSignIn(page);
  // Each press is held for 80 ms. Two quick presses must still lead to one usable screen.
  await button(page, 'Sign up for FREE').dblclick({ delay: 80 });
  await shows(page, 'Save weather locations');
  await field(page, 'Email address').fill('nomsa');
  await picture('framework-register');
  // The incomplete address gets as far as the password screen and is refused only when the profile
  // is to be created. "EDIT" then leads back with the typed text still in the field.
  await button(page, 'Sign up for FREE').click();
  await field(page, 'Password').fill(NEW_PASSWORD);
  await button(page, 'Create a profile').click();
  await shows(page, 'Invalid email address');
  await picture('framework-register-password');
  await button(page, 'EDIT').click();
  await shows(page, 'Or sign up with');
  await expect(field(page, 'Email address')).toHaveValue('nomsa');
  await field(page, 'Email address').fill(email);
  await button(page, 'Sign up for FREE').click();
  await field(page, 'Password').fill('Quiver-tree-1');
  await button(page, 'Create a profile').dblclick();
  await expect(words(page, email)).toBeVisible();
  await expect(dialog(page)).toHaveCount(0);
  // The count covers the whole journey: the refused address must not have reached the service, and
  // the double click must have registered once.
  expect(await services.requests('signUp')).toHaveLength(1);
  expect(await services.requests('v1ProfileRegisterPost')).toHaveLength(1);

  await button(page, 'Sign out').click();
  await toSignIn(page);
  await signIn(page, { email, password: 'forgot' });
  await shows(page, 'Invalid password');
  await picture('framework-sign-in');
  await button(page, 'Forgot password?').click();
  await shows(page, 'Reset password');
  await field(page, 'Email address').fill(email);
  await picture('framework-reset');
  await button(page, 'Next').click();
  await shows(page, 'We sent an email to');
  await picture('framework-mail');
  // The link is taken from the mail that the services recorded for this address, and opens in the
  // running app. The screen that asked the reader to check the mail has to give way to it.
  await services.openLink((await sentTo(services.control, 'mails', email)).link);
  await shows(page, 'Create your Zentora password');
  await expect(page.getByText('Check your email')).toHaveCount(0);
  await picture('framework-password');
  await createPassword(page, NEW_PASSWORD);
  await shows(page, 'Your password was created');
  await picture('framework-created');
  await button(page, 'Sign in').click();
  await signIn(page, { email, password: NEW_PASSWORD });
  await expect(dialog(page)).toHaveCount(0);
  await expect(button(page, 'Sign out')).toBeVisible();
});

test('a password is reset by a PIN, and then signs the reader in', async ({ open, page, services, picture }) => {
  // Opens directly on the reset screen, without the way through the profile.
  await open({ config, screen: 'app-v2/resetPasswordEmailAddressModal' });
  await button(page, 'Reset with mobile number instead').click();
  await field(page, 'Mobile number').fill('0605550177');
  await shows(page, 'Next');
  await picture('framework-number');
  await button(page, 'Next').click();
  // The leading 0 gives way to the country code, so 0605550177 becomes +27605550177, and the four
  // digits 5550 are masked. The text message is looked up by the full number.
  await shows(page, '+2760****177');
  const { pin } = await sentTo(services.control, 'texts', '+27605550177');
  // The wrong PIN has to differ from the real one: it is 0000, unless that happens to be the PIN,
  // and then 1111.
  await field(page, 'OTP').fill(pin === '0000' ? '1111' : '0000');
  await button(page, 'Verify').click();
  await shows(page, 'Please enter the correct OTP');
  await field(page, 'OTP').fill(pin);
  await picture('framework-pin');
  await button(page, 'Verify').click();
  await createPassword(page, NEW_PASSWORD);
  // The intersection picks the button inside the dialog and leaves out one of the same name on the
  // page behind it.
  await button(page, 'Sign in').and(dialog(page).getByRole('button')).click();
  // Signing in by the email address of the reader who owns the number shows that the PIN changed
  // the password of the right account.
  await signIn(page, { email: services.reader('mobile number').email, password: NEW_PASSWORD });
  await expect(dialog(page)).toHaveCount(0);
  // Gathers the address, the history entry and both storages into one text, so that a single
  // search finds the password wherever it was left.
  const traces = await page.evaluate(() =>
    JSON.stringify([location.href, history.state, localStorage, sessionStorage]),
  );
  expect(traces).not.toContain(NEW_PASSWORD);
});

test('a subscriber who signs in under a locked story reads the rest', async ({ open, page, services }) => {
  await open({ config });
  await words(page, 'The ledger, the locksmith and the R41 million that never reached 19 schools').click();
  await expect(page.getByRole('heading', { name: 'There’s more to this story' })).toBeVisible();
  // The exact match keeps out longer texts that merely contain these words.
  await words(page, 'Sign in', { exact: true }).click();
  await signIn(page, services.reader('subscriber'));
  // The rest has to appear in the story that is already open; the test doesn't open it again.
  await expect(page.getByText(/On paper he changed it 11 times/)).toBeVisible();
});

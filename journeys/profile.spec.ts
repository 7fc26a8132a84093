/*
 * Walks through the profile in a browser: username, email address, bug report, signing out,
 * deleting the profile, and the screens behind the rows, with a tooltip at the end. The tests open
 * the app as a chosen reader, press what is in reach, and check the screen and, where it matters,
 * the requests that the services got. Faults and sign-in answers are set before the press that
 * meets them. In the deletion by password the order counts: the subscription must be cancelled
 * before the profile may go.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';
import { atRest, inReach, says, signIn, tab, words } from './reading';

/**
 * Screens under the shown one stay drawn and can have a button of the same name, so the search
 * keeps to those in reach.
 */
const button = (page: Page, name: string | RegExp) => inReach(page.getByRole('button', { name }));
/**
 * The number of these tells how far the profile has loaded: the first test waits for 0, the
 * debit-order test for 2.
 */
const dots = (page: Page) => inReach(page.getByTestId(/PendingIndicator$/));

test('a subscriber chooses a username, reports a bug and signs out', async ({ open, page, services, picture }) => {
  const dialog = page.getByRole('dialog');
  await open({ as: 'no username', link: '/profile' });
  await expect(words(page, services.reader('no username').email)).toBeVisible();
  await expect(dots(page)).toHaveCount(0);
  await picture('profile-subscriber');

  await button(page, 'My Comments').click();
  const field = page.getByLabel('Enter your username to comment');
  // 'a/b?#' is long enough but has forbidden characters, and 2000 letters are far over the limit
  // of 20. '..' is also shorter than 3, yet it must get its own message and not the one about the
  // length.
  for (const [name, refusal] of [
    ['johanv', 'This username is taken.'],
    ['a/b?#', 'A username has 3 to 20'],
    ['..', 'cannot be ".."'],
    ['n'.repeat(2000), 'A username has 3 to 20'],
  ] as const) {
    await field.fill(name);
    await field.press('Enter');
    // The filter by text keeps an alert left by the name before from passing for this one.
    await expect(inReach(page.getByRole('alert')).filter({ hasText: refusal }).first()).toBeVisible();
  }
  // Spaces around a name are no reason to refuse it: ' priya ' is taken and shown as priya.
  await field.fill(' priya ');
  await button(page, 'Save username').click();
  await expect(words(page, 'priya', { exact: true })).toBeVisible();
  await picture('profile-my-comments');
  await page.goBack();

  await button(page, 'My Profile Details').click();
  await button(page, /^Username/).click();
  await dialog.getByLabel('Enter new username').fill('priyan');
  // The dialog must stand still first, or the picture would differ from run to run.
  await atRest(dialog);
  await picture('profile-username');
  await button(page, 'Update username').click();
  await expect(dialog).toHaveCount(0);
  await expect(button(page, /^Username/)).toContainText('priyan');

  await button(page, /^Email/).click();
  // Without an @ this is no address. The dialog stays open with its message, so it has to be
  // closed by hand below.
  await dialog.getByLabel('Enter new email address').fill('priya at home');
  await button(page, 'Submit').click();
  await expect(dialog).toContainText('Please enter a valid email address.');
  await picture('profile-email');
  await button(page, 'Close').click();
  await expect(dialog).toHaveCount(0);
  await page.goBack();

  await button(page, 'Report a Bug').click();
  // The mail comes some time after the press, hence the poll. An array must match in length too:
  // exactly one mail, with exactly one attachment.
  await expect
    .poll(async () => (await fetch(`${services.control}/mails`)).json())
    .toMatchObject([
      {
        subject: 'Zentora App Feedback',
        text: expect.stringMatching(/Device:.*\nApp:.*\n#/),
        attachments: [expect.any(String)],
      },
    ]);
  await words(page, 'All rights reserved').scrollIntoViewIfNeeded();
  await picture('profile-end');
  await button(page, 'Sign out').click();
  await words(page, 'Already have a profile?').scrollIntoViewIfNeeded();
  await expect(button(page, 'Sign out')).toHaveCount(0);
  await picture('profile-signed-out');
});

test('in the Play Store’s app a subscriber deletes their profile, after a wrong password and a refused cancellation', async ({
  open,
  page,
  services,
  picture,
}) => {
  const dialog = page.getByRole('dialog');
  // The details page has a button with these same words, so this one is looked up within the
  // dialog. It serves both the consent and the survey, as the locator finds the button anew at
  // each press.
  const remove = inReach(dialog.getByRole('button', { name: 'Delete my profile' }));
  // Fills in the survey with the first reason and a password, and sends it. The dialog must
  // already be past the consent.
  const prove = async (password: string) => {
    await dialog.getByRole('radio').first().click();
    await dialog.getByLabel('Password', { exact: true }).fill(password);
    await remove.click();
  };
  const { email, password } = services.reader('debit order');
  await open({ as: 'debit order', store: 'google' });
  await tab(page, 'Profile');
  await expect(dots(page)).toHaveCount(2);
  await picture('profile-verify');
  await button(page, 'My Profile Details').click();

  // The button opens nothing until the account's summary has told how this subscriber pays.
  await page.waitForFunction(() => /paymentMethodTypeId/.test(localStorage.getItem('persist:root') ?? ''));
  await atRest(button(page, 'Delete my profile'));
  await picture('profile-details');
  await button(page, 'Delete my profile').click();
  // Pressed on purpose before the switch is on, to see the consent demanded.
  await remove.click();
  await expect(dialog).toContainText('Please agree to the above.');
  await picture('profile-consent');
  await dialog.getByRole('switch').click();
  await remove.click();
  await prove('not-the-password');
  // The survey stays open after a wrong password, so the next try needs no new consent.
  await expect(dialog).toContainText('Please enter the correct email/password combination.');
  await picture('profile-survey');

  // The refusal is in the body, not in the status: an app that looked only at the 200 would go on
  // and delete the profile. With times: 1 the second cancellation gets the usual answer.
  await services.fault({
    operation: 'v1SubscriptionAccountCancelPost',
    status: 200,
    body: { success: false },
    times: 1,
  });
  await prove(password);
  await atRest(words(page, 'Oops! Something has gone wrong'));
  await picture('profile-not-deleted');
  // The refused cancellation must have stopped everything after it, so no deletion was asked for.
  expect(await services.requests('v1ProfileDeletePost')).toEqual([]);
  await button(page, 'Close').click();
  await expect(dialog).toHaveCount(0);

  // Closing the dialog has dropped the consent, so this try begins with the switch again.
  await button(page, 'Delete my profile').click();
  await dialog.getByRole('switch').click();
  await remove.click();
  await prove(password);
  await says(page, 'Your profile was successfully deleted');
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible();
  // Two cancellations, the refused and the accepted one, but a single deletion: the wrong password
  // led to neither.
  expect(await services.requests('v1SubscriptionAccountCancelPost')).toHaveLength(2);
  expect(await services.requests('v1ProfileDeletePost')).toHaveLength(1);
  await tab(page, 'Profile');
  // Signing in with the old email and password shows that the profile itself is gone, and not only
  // the session.
  await button(page, 'Sign in').click();
  await signIn(page, { email, password });
  await expect(dialog).toContainText('This email is not associated with a Zentora profile.');
});

test('a Google reader deletes their profile after a restart and a closed sheet', async ({ open, page, services }) => {
  const dialog = page.getByRole('dialog');
  // Sets how Google's sign-in sheet will end. It must be awaited before the press that opens the
  // sheet.
  const sheetEnds = (outcome: string) =>
    fetch(`${services.addresses.recorder}/answers/social%20sign-in/google`, {
      method: 'PUT',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ outcome }),
    });
  await open({ store: 'google' });
  await tab(page, 'Profile');
  await button(page, 'Sign in').click();
  await button(page, 'Sign in with Google').click();
  // The next open starts the app anew, so the reader must be in storage by then.
  await page.waitForFunction(() => localStorage.getItem('persist:auth')?.includes('lerato.google'));

  await open({ link: '/profile/details' });
  await button(page, 'Delete my profile').click();
  await dialog.getByRole('switch').click();
  await dialog.getByRole('button', { name: 'Delete my profile' }).click();
  await dialog.getByRole('radio').first().click();
  await sheetEnds('cancel');
  await button(page, 'Continue with Google').click();
  // A closed sheet leaves the dialog as it was, so the same button can be pressed again.
  await expect(dialog).toContainText('Sign in failed, please try again');
  await sheetEnds('success');
  await button(page, 'Continue with Google').click();
  await says(page, 'Your profile was successfully deleted');
  // The whole storage is searched, so that no key may still hold a trace of the sign-in. It is
  // polled because the message can come before the storage is written.
  await expect.poll(() => page.evaluate(() => JSON.stringify(localStorage))).not.toContain('social-sign-in');
});

test('every row of a subscriber leads to its screen, and My Alerts switches a topic', async ({
  open,
  page,
  services,
}) => {
  await open({ as: 'subscriber', link: '/profile', store: 'google' });
  await button(page, 'My Alerts').click();
  await inReach(page.getByRole('switch', { name: 'Lifestyle' })).click();
  // Gathers the bodies of the tag requests so far. One of them, not necessarily the last, must
  // switch the topic to 1.
  const tags = async () =>
    (await services.requests()).filter(({ path }) => path.endsWith('/tags')).map(({ body }) => body);
  await expect.poll(tags).toContainEqual(expect.objectContaining({ topic_zentora_entertainment: 1 }));

  for (const [row, title] of [
    ['My Zentora Subscription', /Subscription/],
    ['My Newsletters', /Newsletters/],
    ['My Games', /Games/],
    ['My Shared Subscriber Articles', /Shared/],
    ['Listen to Articles', /Listen/],
    ['My e-Editions', /Editions/],
    ['My Weather', /Weather/],
    ['My Traffic', /Traffic/],
    ['My Bookmarks', /Bookmarks/],
  ] as const) {
    // Going back comes first, since each round starts on the screen of the one before; the first
    // round leaves My Alerts.
    await page.goBack();
    await button(page, row).click();
    await atRest(inReach(page.getByRole('heading', { name: title })).first());
    // This button belongs to the profile: once it is out of reach, the row's screen has taken the
    // profile's place.
    await expect(button(page, 'Report a Bug')).toHaveCount(0);
  }
});

test('a tooltip opens under its badge, and a tap beside it closes it', async ({ open, page, picture }) => {
  const bubble = page.getByText('The night ferry stays in the harbour while the wind lasts.');
  await open({ look: 'controls' });
  // In the middle of the screen the badge has room for the bubble beneath it, and opening it need
  // not scroll the page.
  await button(page, 'More about this').evaluate((badge) => badge.scrollIntoView({ block: 'center' }));
  const badge = await atRest(button(page, 'More about this'));
  await button(page, 'More about this').click();
  // The precision of -1 allows a difference of less than 5: for a badge at 400 the bubble must be
  // between 453 and 463.
  expect((await atRest(bubble))?.y).toBeCloseTo((badge?.y ?? 0) + 58, -1);
  await picture('tooltip');
  await page.mouse.click(370, 100);
  await expect(bubble).toHaveCount(0);
});

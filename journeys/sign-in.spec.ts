/*
 * Takes readers through registering, signing in and being signed out, with faults set on the
 * services where a refusal is wanted. The first tests go through the dialog that a signed-out
 * bookmark opens, and count its disappearance as success. The last two use a wide page, where the
 * app runs in an iframe and buttons beside it choose who reads. Who a recorded request was made
 * for is read from the token in its header, so a test can tell a signed-in request from an
 * anonymous one.
 */
import type { Page } from '@playwright/test';
import type { RecordedRequest } from '../services/local/control';
import { expect, test } from './journey';
import { signIn, words } from './reading';

/** Whose identity token a request carried. */
const readerOf = ({ headers }: RecordedRequest): string =>
  JSON.parse(Buffer.from(String(headers.qduat).split('.')[1] ?? 'e30', 'base64url').toString()).email ?? 'nobody';

const dialog = (page: Page) => page.getByRole('dialog');

/** A bookmark needs a profile: pressing it signed out asks for one. */
const askForBookmark = async (page: Page) => {
  // The exact name keeps out buttons that merely contain the word, and the first one will do,
  // since any story's bookmark leads to the same question.
  await page.getByRole('button', { name: 'bookmark', exact: true }).first().click();
  await expect(dialog(page).getByText('Sign up or sign in to save articles for later')).toBeVisible();
};

test('a new reader registers by e-mail and is still signed in after a restart in an outage', async ({
  open,
  page,
  services,
}) => {
  const email = 'nomsa@readers.test';
  await open();
  await askForBookmark(page);
  await dialog(page).getByLabel('Enter your email address').fill(email);
  await dialog(page).getByRole('button', { name: 'Sign up with email' }).click();
  // A password that is refused leaves the dialog and its field in place, so the next one is simply
  // filled in over it.
  await dialog(page).getByLabel('Enter your password').fill('weak');
  await dialog(page).getByRole('button', { name: 'Create a profile' }).click();
  await expect(dialog(page).getByText('Password too weak')).toBeVisible();
  await dialog(page).getByLabel('Enter your password').fill('Kokerboom-7');
  await dialog(page).getByRole('button', { name: 'Create a profile' }).click();
  await dialog(page).getByRole('button', { name: 'Skip for now' }).click();
  await expect(dialog(page)).toHaveCount(0);

  // Everything recorded so far belongs to the first start. The length of this list later cuts the
  // log, so that only requests made after the restart are judged.
  const sent = await services.requests();
  // Exactly one registration may have been sent, and it must already carry the token of the new
  // reader: two requests, or one without a token, would give another list.
  expect(sent.filter(({ operation }) => operation === 'v1ProfileRegisterPost').map(readerOf)).toEqual([email]);
  const body = { error: { code: 503, message: 'The service is currently unavailable.', status: 'UNAVAILABLE' } };
  // Set before the second open(), so that the app starts while the lookup of the account answers
  // 503 and has to rely on what it kept from the first start.
  await services.fault({ operation: 'lookup', status: 503, body });
  await open();
  await expect(words(page, 'Water bill passes')).toBeVisible();
  const since = (await services.requests()).slice(sent.length);
  const news = since.filter(({ operation }) => operation.startsWith('v2Articles'));
  // The set folds equal readers into one. A single anonymous request would add "nobody" beside the
  // address, and no request for articles at all would leave the list empty; both fail.
  expect([...new Set(news.map(readerOf))]).toEqual([email]);
});

test('a refused password says why, and the right one signs in', async ({ open, page, services }) => {
  const reader = services.reader('registered');
  await open();
  await askForBookmark(page);
  await dialog(page).getByRole('button', { name: 'Sign in', exact: true }).click();
  // Only the password is replaced; the address stays that of a registered reader, so the refusal
  // can come from nothing else.
  await signIn(page, { ...reader, password: 'not it' });
  await expect(dialog(page).getByText(/Please enter the correct email\/password combination/)).toBeVisible();
  await signIn(page, reader);
  await expect(dialog(page)).toHaveCount(0);
});

test('a social account signs in, unless it keeps its address to itself', async ({ open, page, services }) => {
  // Changes the answer for Facebook alone, and before the app opens. Google keeps its usual one,
  // which is why the same dialog can be finished with it below.
  await fetch(`${services.addresses.recorder}/answers/social%20sign-in/facebook`, {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ outcome: 'no address' }),
  });
  await open();
  await askForBookmark(page);
  await dialog(page).getByRole('button', { name: 'Sign in with Facebook' }).click();
  await expect(dialog(page).getByText(/Your Facebook preferences do not allow us/)).toBeVisible();
  await dialog(page).getByRole('button', { name: 'Sign in with Google' }).click();
  await expect(dialog(page)).toHaveCount(0);
});

test('a device that is one too many is signed out and told why', async ({ open, page, services }) => {
  const reader = services.reader('registered');
  await open();
  // One check of the device is answered with false, so the first sign-in is turned away. The fault
  // is then used up, and the same reader gets in at the second attempt.
  await services.fault({ operation: 'v1SessionDeviceIdGet', body: { result: false }, times: 1 });
  await askForBookmark(page);
  await dialog(page).getByRole('button', { name: 'Sign in', exact: true }).click();
  await signIn(page, reader);
  await expect(dialog(page).getByText(/already signed in multiple times/)).toBeVisible();
  // The address has to survive the forced sign-out, so that the reader sees which account was
  // meant and doesn't start from an empty form.
  await expect(dialog(page).getByLabel('Email address')).toHaveValue(reader.email);
  await signIn(page, reader);
  await expect(dialog(page)).toHaveCount(0);
});

// At this width the page shows the app in an iframe with the choice of readers next to it, so
// these tests go to the address directly and look inside the frame for what the app shows.
test.describe('beside the phone', () => {
  test.use({ viewport: { width: 1200, height: 900 } });

  test('one press reads as a subscriber, another signs out', async ({ app, page, services }) => {
    await page.goto(app.address);
    await expect(page.frameLocator('iframe').getByRole('tablist').first()).toBeVisible({ timeout: 60_000 });
    // The lookbehind leaves out "former subscriber", which contains the same word; without it two
    // buttons would match and the click would be refused as ambiguous.
    const subscriber = page.getByRole('button', { name: /(?<!former )subscriber/ });
    await subscriber.click();
    await expect(subscriber).toHaveAttribute('aria-pressed', 'true');
    await page.getByRole('button', { name: /Nobody/ }).click();
    await expect(subscriber).toHaveAttribute('aria-pressed', 'false');
    // The button may change before the session's deletion has reached the service, hence the
    // polling. Signing out has to end exactly one session.
    await expect.poll(() => services.requests('v1SessionDelete')).toHaveLength(1);
  });

  test('a story that could not be loaded is asked for again when somebody else reads', async ({ app, page }) => {
    await page.goto(app.address);
    const phone = page.frameLocator('iframe');
    // Aborted in the browser, so the story fails as it would without a network, while the list of
    // news that is already there stays usable.
    await page.route('**/redacted/articles/*', (route) => route.abort());
    await phone.getByText('Water bill passes').click();
    await expect(phone.getByText('You are currently offline')).toBeVisible();
    await page.unroute('**/redacted/articles/*');
    // Nothing is pressed inside the app after the route is lifted: the change of reader alone has
    // to bring the story.
    await page.getByRole('button', { name: /registered/ }).click();
    await expect(phone.getByText(/Every household in the country will have a legal right/)).toBeVisible();
  });
});

/*
 * One long journey follows a reader from registration to sign-out, and then a second reader on the
 * same page. The first part deliberately leaves traces: a profile, a payment, a comment, a place,
 * a download and a changed address. Tokens are collected before the second reader signs in, and
 * the end searches the page, its past addresses, the mails and the SDK calls for them. The steps
 * share one page and one set of services, so none can run alone or in another order.
 */
import type { Page } from '@playwright/test';
import { button, dialog, field, sentTo, shows } from './dialogs';
import { expect, test } from './journey';
import { payByCard } from './paying';
import { back, cards, inReach, says, scrollTo, signIn, tab, words } from './reading';

const STORY = 'The ledger, the locksmith and the R41 million that never reached 19 schools';
const EMAIL = 'thandeka@readers.test';
/**
 * Both addresses contain the name that the final check looks for.
 */
const NEXT_EMAIL = 'thandeka.m@readers.test';
const PASSWORD = 'Kokerboom-71';

/** Everything that the page keeps or shows of itself: storage, databases, cookies, address and history. */
const keptBy = (page: Page) =>
  page.evaluate(async () => {
    // Turns a database request, which reports by events, into a promise that can be awaited.
    const result = <Value>(request: IDBRequest<Value>) =>
      new Promise<Value>((resolve) => request.addEventListener('success', () => resolve(request.result)));
    const records = [];
    for (const { name = '' } of await indexedDB.databases()) {
      // Without a version this opens the database as it stands, so looking at it sets off no
      // upgrade.
      const database = await result(indexedDB.open(name));
      for (const store of Array.from(database.objectStoreNames))
        records.push(await result(database.transaction(store).objectStore(store).getAll()));
      database.close();
    }
    // Everything becomes one text, so a search needn't know where a value was kept.
    return JSON.stringify([location.href, history.state, document.cookie, localStorage, sessionStorage, records]);
  });

test('one reader’s life, of which the next reader finds nothing', async ({ noConnection, open, page, services }) => {
  // Triples the test's time limit, which the many steps and the download need.
  test.slow();
  const read = async (address: string) => (await fetch(address)).text();
  const openMail = async (to: string) => services.openLink((await sentTo(services.control, 'mails', to)).link);
  // A sentence from the locked part of the story; it is visible only to a reader who may read on.
  const rest = words(page, /On paper he changed it 11 times/);
  const signOut = async () => {
    await services.openLink('/profile');
    await button(page, 'Sign out').click();
    await expect(button(page, 'Sign out')).toHaveCount(0);
  };
  const addresses: string[] = [];
  // Listens from before the first opening and for frames too, so that an address counts even if it
  // was shown for a moment and then replaced.
  page.on('framenavigated', (frame) => addresses.push(frame.url()));

  await test.step('arrives by a link, registers and verifies the address', async () => {
    await open({ link: '/sport/' });
    // A bookmark needs a profile, so this tap begins the registration.
    await button(page, 'bookmark').first().click();
    await field(page, 'Enter your email address').fill(EMAIL);
    await button(page, 'Sign up with email').click();
    await field(page, 'Enter your password').fill(PASSWORD);
    await button(page, 'Create a profile').click();
    await shows(page, 'You’ve signed up!');
    await button(page, /email/i).click();
    await shows(page, /Resend in|Continue/);
    // `count` doesn't wait, so the line above first makes sure that one of the two texts is there.
    // "Continue" is pressed only if the app offers it.
    if (await button(page, 'Continue').count()) await button(page, 'Continue').click();
    await openMail(EMAIL);
    await shows(page, 'Your details have been successfully verified.');
    await button(page, 'Continue').click();
    await expect(dialog(page)).toHaveCount(0);
  });

  await test.step('subscribes by card under a locked article, and reads on', async () => {
    // Opening again restarts the app, so the reader must still be signed in from the step before.
    await open();
    await scrollTo(words(page, STORY));
    await words(page, STORY).first().click();
    await inReach(page.getByTestId(/lockedCTASubButton$/i)).click();
    await payByCard(page);
    // Paying leaves one dialog, which Escape closes to uncover the story.
    await expect(dialog(page)).toHaveCount(1);
    await page.keyboard.press('Escape');
    await expect(rest).toBeVisible();
  });

  await test.step('keeps the article, gives it away and comments', async () => {
    await button(page, 'Bookmark').click();
    await button(page, /Share this subscriber article/).click();
    await field(page, 'Recipient email address').fill('friend@readers.test');
    await button(page, 'Share this article').click();
    // Waits until the mail to the friend has been recorded, and so shows that the gift was really
    // sent.
    await sentTo(services.control, 'mails', 'friend@readers.test');
    await page.keyboard.press('Escape');
    await expect(dialog(page)).toHaveCount(0);

    await button(page, /^View all comments/).click();
    const comment = inReach(page.getByRole('textbox', { name: 'Add a comment' }));
    await comment.fill('My school was one of the nineteen.');
    await words(page, 'Update your username').click();
    await field(page, 'Enter your username to comment').fill('thandeka');
    await button(page, 'Save username').click();
    await expect(words(page, 'thandeka', { exact: true })).toBeVisible();
    await back(page);
    // The new name arrives with the next token, and the form is drawn anew with it.
    await expect(async () => {
      // The short limits let a round fail quickly and begin again with the newly drawn form,
      // instead of clinging to one that is gone.
      await comment.click({ timeout: 2000 });
      await expect(words(page, 'Post as thandeka.').last()).toBeVisible({ timeout: 1000 });
    }).toPass();
    await button(page, 'POST').click();
    await expect(inReach(page.getByTestId('comment')).filter({ hasText: 'one of the nineteen' })).toBeVisible();
  });

  await test.step('saves a place, and downloads an edition', async () => {
    await services.openLink('/profile');
    await button(page, 'My Weather').click();
    await button(page, 'Add locations').click();
    await field(page, 'search input').fill('Saldervlei');
    await page.getByRole('switch', { name: 'remove Saldervlei' }).click();
    await services.openLink('/epublications');
    await button(page, 'Download: Brisel').click();
    await expect(button(page, 'Stop download: Brisel')).toBeVisible();
    // Ignoring case, the expression matches both "Download: Brisel" and "Stop download: Brisel".
    // None left means that the download is complete, for which it gets up to 90 seconds.
    await expect(button(page, /download: Brisel/i)).toHaveCount(0, { timeout: 90_000 });
  });

  const readsDownload = async () => {
    await button(page, /^Brisel/).click();
    // An image has its natural width only once its data is decoded, so this tells a page that can
    // be read from an empty frame.
    await expect(page.getByRole('img', { name: 'Page 1', exact: true })).toHaveJSProperty('naturalWidth', 1560);
  };
  await test.step('restarts without a connection', async () => {
    // Switched before the restart, which it outlasts, so the edition can only come from what was
    // stored.
    await noConnection(true);
    await open({ link: '/epublications' });
    await readsDownload();
    await noConnection(false);
  });

  await test.step('changes the address', async () => {
    await open({ link: '/profile/details' });
    await button(page, /^Email/).click();
    await field(page, 'Enter new email address').fill(NEXT_EMAIL);
    await field(page, 'Enter your password').fill(PASSWORD);
    await button(page, 'Submit').click();
    await shows(page, /verify and update/);
    // The link goes to the new address, and following it asks the reader to sign in again with
    // that address.
    await openMail(NEXT_EMAIL);
    await shows(page, 'Sign in with email');
    await signIn(page, { email: NEXT_EMAIL, password: PASSWORD });
    await says(page, 'Your email address was successfully updated.');
  });

  await test.step('cancels, and signs out', async () => {
    await services.openLink('/subscription/cancel');
    await button(page, 'Cancel my subscription').click();
    await page.getByTestId(/cancelSubReasonsCancelButton$/).click();
    // Held for longer than a double tap takes.
    await page.getByTestId(/cancelSubButton$/).click({ delay: 600 });
    await expect(cards(page).first()).toBeVisible();
    // Cancelling the subscription must not take away the saved place; the next reader's check
    // below relies on its having been there.
    await expect(inReach(page.getByTestId(/weatherIcon$/))).toContainText('Saldervlei');
    await signOut();
  });

  // A request without the header yields the text "undefined", which doesn't match and adds
  // nothing.
  const tokens = (await services.requests()).flatMap(({ headers }) => `${headers.qduat}`.match(/eyJ\S+/) ?? []);
  // Without a token to look for, the search at the end would pass without proving anything.
  expect(tokens).not.toEqual([]);
  const secrets = [...new Set(tokens), PASSWORD, '4242424242424242'];

  await test.step('the next reader finds only the download', async () => {
    await button(page, 'Sign in').first().click();
    // The form still offers the last address. It has to be replaced when the next reader signs in,
    // because the final check allows no trace of the name in the page.
    await expect(dialog(page).getByLabel(/email address/i)).toHaveValue(NEXT_EMAIL);
    await signIn(page, services.reader('no username'));
    await expect(words(page, services.reader('no username').email)).toBeVisible();
    // Sends a report by mail, so that its contents are part of the search for secrets.
    await button(page, 'Report a Bug').click();
    await tab(page, 'Bookmarks');
    await expect(inReach(page.getByTestId(/emptyBookmarksContainer$/))).toBeVisible();
    await tab(page, 'Home');
    await expect(inReach(page.getByTestId(/weatherIcon$/))).not.toContainText('Saldervlei');
    await signOut();
    await noConnection(true);
    await tab(page, 'Discover');
    await words(page, 'e-Editions', { exact: true }).click();
    await readsDownload();
  });

  // The report has to arrive before the mails are read, or it would escape the search.
  await expect.poll(() => read(`${services.control}/mails`)).toContain('App Feedback');
  const places = {
    page: await keptBy(page),
    addresses: addresses.join(' '),
    mails: await read(`${services.control}/mails`),
    sdks: await read(`${services.addresses.recorder}/calls`),
  };
  // The name is looked for in the page alone, as the mails rightly carry the address. Up to 80
  // characters before it are matched too, so that a failure shows where it was kept.
  expect(places.page.match(/.{0,80}thandeka/i)).toBeNull();
  const leaks = Object.entries(places).filter(([, text]) => secrets.some((secret) => text.includes(secret)));
  // Compares the names of the places only, so a failure tells where something was found without
  // printing the secret.
  expect(leaks.map(([place]) => place)).toEqual([]);
});

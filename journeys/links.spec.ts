/*
 * These tests send the app a link while something else has the screen, such as a dialog, an
 * enlarged picture, an embedded web page or a payment under way. A test brings up that state after
 * `open`, then calls `services.openLink` and checks that the linked page shows and that what stood
 * over it is gone. The link that starts the app goes in through `open({ link })` instead. Faults
 * and delays are set with `services.fault` before the step that sends the request they are meant
 * for.
 */
import { button, dialog, shows } from './dialogs';
import { expect, test } from './journey';
import { buySubscription, payByCard } from './paying';
import { atRest, inReach, signIn, words } from './reading';

const LOCKED = '/investigations/ledger-locksmith-19-schools-20250101';
const STORY = '/politics/parliament-water-bill-20250101';
/**
 * The page type is taken from the first parameter of `dialog`, which saves importing it. `first()`
 * keeps the check valid when the sentence stands in more than one element, since an expectation on
 * a single element fails on several.
 */
const story = (page: Parameters<typeof dialog>[0]) => words(page, /Every household in the country/).first();

test('a locked story that a link opens over the sign-in dialog is still there after the sign-in', async ({
  open,
  page,
  picture,
  services,
}) => {
  await open();
  await services.openLink('/auth/signin');
  await shows(page, 'Sign in with email');

  await services.openLink(LOCKED);
  await expect(words(page, /The key to the strongroom hung on a nail/)).toBeVisible();
  await expect(dialog(page)).toHaveCount(0);
  await inReach(page.getByText('Sign in', { exact: true })).click();
  // The sign-in starts from the locked story itself. The later sentence about the 11 changes is
  // the proof that the same story is still in front and has been unlocked for a subscriber.
  await signIn(page, services.reader('subscriber'));
  await expect(dialog(page)).toHaveCount(0);
  await expect(words(page, /On paper he changed it 11 times/)).toBeVisible();
  await picture('link-over-dialog');
});

test("a link in the app's own scheme opens its page when the story can't be looked up", async ({
  open,
  page,
  picture,
  services,
}) => {
  await open();
  // With the lookup answering 500, the app can't learn from the service what the address is. It
  // still has to show the page, here inside a frame whose address holds `about-us`.
  await services.fault({ operation: 'v2RedactedArticlesUrlGet', status: 500 });
  await services.openLink(`zentora://${services.addresses.site}/about-us?utm_source=mail`);
  await expect(page.frameLocator('iframe[src*="about-us"]').getByRole('heading', { name: 'About' })).toBeVisible();
  await picture('scheme-link');
});

test('a notice waits for a slow sign-in service and for the link that started the app, and closes alone', async ({
  open,
  page,
  picture,
  services,
}) => {
  await open({ as: 'debit order', notices: true });
  await atRest(dialog(page).getByRole('heading', { name: 'We write before your year renews' }));
  // Takes `infoModal` out of the stored state and keeps the rest. `JSON.stringify` leaves out keys
  // whose value is undefined, so `{ a: 1, infoModal: undefined }` is stored as `{"a":1}`. Without
  // this step the second `open` would start with whatever the first one stored under that key.
  await page.evaluate(() => {
    const root = JSON.parse(localStorage.getItem('persist:root') ?? '{}');
    localStorage.setItem('persist:root', JSON.stringify({ ...root, infoModal: undefined }));
  });
  await services.fault({ service: 'identity', delay: 2500 });
  // The two delays differ so that the waits end apart: the identity service answers after 2.5
  // seconds and the story after 6. A notice that waited for the sign-in alone would come up well
  // before the story.
  await services.fault({ operation: 'v2ArticlesUrlGet', delay: 6000 });
  await open({ link: STORY });
  await atRest(dialog(page).getByRole('heading', { name: 'We write before your year renews' }));
  await picture('notice-over-story');
  await button(page, 'Got it').focus();
  await page.keyboard.press('Enter');
  // The second Enter follows at once, while the notice may still be closing. It must not set off
  // anything else, so the story has to be in view afterwards with no dialog over it.
  await page.keyboard.press('Enter');
  await expect(dialog(page)).toHaveCount(0);
  await expect(story(page)).toBeVisible();
});

test('a link leads out of an enlarged picture, and of the list of countries', async ({ open, page, services }) => {
  await open({ link: STORY });
  await button(page, 'Enlarge picture').click();
  await shows(page, 'Pinch to zoom');
  await services.openLink(LOCKED);
  await expect(words(page, /The key to the strongroom hung on a nail/)).toBeVisible();
  await expect(dialog(page)).toHaveCount(0);

  await services.openLink('/auth/signin');
  await button(page, 'Forgot password?').click();
  await button(page, 'Reset with mobile number instead').click();
  await button(page, /^Country: /).click();
  await shows(page, 'Andorra');
  // By now the sign-in, the password reset and the list of countries have been opened one from the
  // other. A single link has to clear them all, not just the topmost.
  await services.openLink(STORY);
  await expect(dialog(page)).toHaveCount(0);
});

test('a link leads away from a web page in which the reader has gone on', async ({ open, page, services }) => {
  const games = page.frameLocator('iframe[src*="/zentora/games"]');
  // The link is written with a capital G, but the frame is looked for under `/zentora/games`, and
  // a selector compares `src` case by case. The test therefore also needs the frame's address to
  // be in small letters.
  await open({ as: 'registered', link: '/Games/quiz/weekly' });
  // Following a link inside the frame doesn't change the `src` attribute of the iframe element, so
  // the app's own page still names the quiz while the reader is looking at the list of games.
  await games.getByRole('link', { name: 'All games' }).click();
  await expect(games.getByRole('link', { name: /Older crosswords/ })).toBeVisible();
  await services.openLink('/profile');
  await expect(words(page, 'My Comments')).toBeVisible();
  await expect(page.locator('iframe[src*="/zentora/games"]')).toHaveCount(0);
});

test('a link that is followed again leads to its page again', async ({ open, page, picture, services }) => {
  const games = page.frameLocator('iframe[src*="/zentora/games"]');
  const quiz = games.getByText('Who stopped the opening of Iceland’s longest tunnel?');
  await open({ as: 'registered', link: '/games/quiz/weekly' });
  await games.getByRole('link', { name: 'All games' }).click();
  await expect(quiz).toHaveCount(0);
  // The same address as the one the app was opened with. The quiz was seen to be gone just before,
  // so its return shows that the link has loaded the page again.
  await services.openLink('/games/quiz/weekly');
  await expect(quiz).toBeVisible();

  await services.openLink('/profile');
  await words(page, 'My Comments').click();
  await shows(page, 'Share your views on the news');
  // The second round sends the link while its offer is already showing. The purchase below must
  // then leave no dialog at all, which would fail if the repeated link had laid a second one over
  // the first.
  for (const _ of ['once', 'again']) {
    await services.openLink('zentora://open/subscription/promotion/summer49');
    await expect(words(page, 'LIMITED TIME OFFER')).toBeVisible();
  }
  await picture('link-offer-again');
  await buySubscription(page);
  await expect(dialog(page)).toHaveCount(0);

  // The locator matches the tab only while it is selected. A count of 0 further down therefore
  // means that another tab has been chosen, not that the Newspapers tab has left the page.
  const newspapers = inReach(page.getByRole('tab', { name: 'Newspapers', selected: true }));
  await services.openLink('/epublications?tab=newspapers');
  await expect(newspapers).toBeVisible();
  await page.getByRole('tab', { name: 'Magazines' }).click();
  await expect(newspapers).toHaveCount(0);
  await services.openLink('/epublications?tab=newspapers');
  await expect(newspapers).toBeVisible();
});

test('a payment that has been sent runs on while a link leads to a story', async ({ open, page, services }) => {
  await open({ as: 'registered', link: LOCKED });
  await inReach(page.getByTestId(/lockedCTASubButton$/i)).click();
  // The empty function only gives the variable a value for the type checker. A promise runs its
  // executor at once, so `letThrough` is already the real `resolve` before the route below is set.
  let letThrough = () => {};
  const isStoryOpen = new Promise<void>((resolve) => {
    letThrough = resolve;
  });
  await page.route('**/account/subscribe', (request) => isStoryOpen.then(() => request.continue()));
  // Listening starts before the payment does, otherwise the request could go out unnoticed and
  // `await sent` would wait in vain.
  const sent = page.waitForRequest('**/account/subscribe');
  // Not awaited here: `payByCard` ends with the success message, which can't come while the
  // request is held back. Waiting for it before `letThrough()` would block the test for good.
  const paid = payByCard(page);
  await sent;
  await services.openLink(STORY);
  await expect(story(page)).toBeVisible();
  letThrough();
  await paid;
  // What follows the purchase comes up over the story that the link opened. Escape has to close it
  // and leave that story in place, not the locked one where the payment began.
  await shows(page, /Verify your details now/);
  await page.keyboard.press('Escape');
  await expect(dialog(page)).toHaveCount(0);
  await expect(story(page)).toBeVisible();
});

/*
 * These journeys hold back or break single scripts of the app and watch what a reader can do
 * meanwhile. `withhold` intercepts a script and returns the function that lets it through, so it
 * has to be called before the page is opened. Late scripts test what stands on the screen while
 * waiting; failing ones test the offer of another try. Journeys that hold the later piece open the
 * app with `early`, as `open` would otherwise wait for that very piece.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';
import { atRest, cards, tab, words } from './reading';

const story = 'Water bill passes by 196 votes to 187 after an all-night sitting';
const retry = (page: Page) => page.getByRole('button', { name: 'Please try again' });
const back = (page: Page) => page.getByRole('button', { name: 'Back' });

/** Keeps a script back, or lets it fail, until the returned function is called. */
const withhold = async (page: Page, script: string, how: 'late' | 'failing') => {
  // A promise runs its executor at once, so `release` is the real resolver by the time the
  // function is returned.
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  let isFailing = how === 'failing';
  // Failing requests are aborted one by one, while late ones all wait for the same promise. Once
  // that is resolved, further requests pass without delay.
  await page.route(`**/${script}-*.js`, async (route) => {
    if (isFailing) return route.abort();
    await released;
    await route.continue();
  });
  // Mending lets later requests through but doesn't repeat an aborted one, so the tests still have
  // to press the retry button.
  return () => {
    isFailing = false;
    release();
  };
};

test('the logo stands until the splash is drawn, and the splash until home has come', async ({
  app,
  page,
  picture,
  services: _,
}) => {
  // Held separately, so that the logo and the splash can each be seen before the next stage
  // replaces it.
  const releaseFirst = await withhold(page, 'index', 'late');
  const releaseHome = await withhold(page, 'home', 'late');
  // Returns as soon as the response has begun. Waiting for the load event could hang here, because
  // the script that it depends on is still held.
  await page.goto(`${app.address}/?full`, { waitUntil: 'commit' });
  await expect(page.locator('#still-logo')).toBeVisible();
  releaseFirst();
  // The spinner tells that the splash's own time is over.
  await expect(page.getByRole('progressbar')).toBeVisible();
  await expect(page.locator('[data-drawn]')).toBeVisible();
  await expect(page.locator('#still-logo')).toHaveCount(0);
  await picture('splash');
  releaseHome();
  await expect(words(page, story)).toBeVisible();
});

// Defines one test for each script, with the same expectations for both.
for (const script of ['home', '__common']) {
  test(`without the script "${script}" the start offers another try`, async ({ app, page, services: _ }) => {
    const mend = await withhold(page, script, 'failing');
    await page.goto(`${app.address}/?full`);
    // The `\s` also accepts a line break or a non-breaking space between the words.
    await expect(page.getByText(/something\swent wrong/)).toBeVisible();
    mend();
    await retry(page).click();
    await expect(words(page, story)).toBeVisible();
  });
}

test('a story tapped before the later piece is there opens with its header and one screen view', async ({
  open,
  page,
  picture,
  services,
}) => {
  // Lists the names of the recorded screen views in order. The comparison below is exact, so a
  // story that is counted again when the later piece arrives would fail it.
  const views = async () => {
    const calls: { call: string; data: { screen_name?: string } }[] = await (
      await fetch(`${services.addresses.recorder}/calls?sdk=firebase%20analytics`)
    ).json();
    return calls.filter(({ call }) => call === 'logScreenView').map(({ data }) => data.screen_name);
  };
  const release = await withhold(page, 'later', 'late');
  await open({ early: true });
  await words(page, story).click();
  // The tap is answered at once: the dialog is open and shows its spinner while the piece is still
  // held.
  await expect(page.getByRole('dialog').getByRole('progressbar')).toBeVisible();
  await picture('later-piece-late');
  release();
  await expect(page.getByRole('heading', { name: story, exact: true })).toBeInViewport();
  await expect.poll(views).toEqual(['Mobile Top Stories | Zentora', `${story} | Zentora`]);
  await back(page).click();
  await expect(words(page, story)).toBeInViewport();
});

test('a link waits for the later piece, and opens after another try', async ({ open, page, picture }) => {
  const mend = await withhold(page, 'later', 'failing');
  await open({ link: '/auth/signin', early: true });
  await expect(retry(page)).toBeVisible();
  await picture('later-piece-failed');
  mend();
  await retry(page).click();
  await expect(page.getByLabel(/e-?mail/i).first()).toBeVisible();
});

test('without the later piece home is read on, a story can be given up, and a tab tries again', async ({
  open,
  page,
}) => {
  const mend = await withhold(page, 'later', 'failing');
  await open({ early: true });
  // Tries both ways out, the app's own button and the browser's. The second round also shows that
  // the first left home usable.
  for (const giveUp of [() => back(page).click(), () => page.goBack()]) {
    await words(page, story).click();
    await expect(retry(page)).toBeVisible();
    await giveUp();
    await expect(retry(page)).toHaveCount(0);
  }
  await tab(page, 'Search');
  await expect(retry(page)).toBeVisible();
  mend();
  await retry(page).click();
  await expect(page.getByText('Search for an article')).toBeVisible();
  // A tab has nothing to go back to, so its retry must not leave the back button of an opened
  // story.
  await expect(back(page)).toHaveCount(0);
});

test('a tab that is open when the later piece comes offers the screens that came with it', async ({ open, page }) => {
  const release = await withhold(page, 'later', 'late');
  await open({ early: true });
  // Opened before the release, so the new entries have to appear on a screen that is already
  // drawn.
  await tab(page, 'Profile');
  release();
  await expect(words(page, 'My Comments')).toBeVisible();
});

test('the timer is there with the first card, which the later piece leaves in its place', async ({ open, page }) => {
  const release = await withhold(page, 'later', 'late');
  await open({ early: true });
  // Measured while the piece is held and again after the weather button has appeared. Equal boxes
  // mean that what came later didn't push the first card down.
  const place = await atRest(cards(page).first());
  await expect(page.getByRole('button', { name: 'Hide Matric results' })).toBeVisible();
  release();
  await expect(page.getByRole('button', { name: /weather/i }).first()).toBeVisible();
  expect(await atRest(cards(page).first())).toEqual(place);
});

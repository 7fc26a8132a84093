import type { Page } from '@playwright/test';
import { expect, test } from './journey';

const first = 'Water bill passes by 196 votes to 187 after an all-night sitting';
const second = 'The ledger, the locksmith and the R41 million that never reached 19 schools';
const headline = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** With a finger: a mouse marks text. */
const swipeOn = async (page: Page) => {
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints: x === undefined ? [] : [{ x, y: 640 }] });
  await touch('touchStart', 330);
  for (let x = 300; x > 60; x -= 30) await touch('touchMove', x);
  await touch('touchEnd');
};

interface Reader {
  kind: string;
  email: string;
  password: string;
}

const signInAsSubscriber = async (page: Page, readers: Reader[]) => {
  const reader = readers.find(({ kind }) => kind === 'subscriber');
  const dialog = page.getByRole('dialog');
  await dialog.getByLabel(/email address/i).fill(reader?.email ?? '');
  await dialog.getByLabel('Enter your password').fill(reader?.password ?? '');
  await dialog.getByRole('button', { name: 'Sign in with email' }).click();
  await expect(dialog).toHaveCount(0);
};

test('a reader opens a story from the stream, swipes to the next one, and finds the stream where it was', async ({
  open,
  page,
  services,
}) => {
  await open();
  const card = page.getByText(first);
  await card.scrollIntoViewIfNeeded();
  const place = await card.boundingBox();
  await card.click();
  await expect(headline(page, first)).toBeInViewport();
  await expect(page.getByText(/Every household in the country will have a legal right/)).toBeInViewport();
  await swipeOn(page);
  await expect(headline(page, second)).toBeInViewport();
  await expect(headline(page, first)).not.toBeInViewport();

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(headline(page, second)).toHaveCount(0);
  await expect(card).toBeInViewport();
  expect(await card.boundingBox()).toEqual(place);
  const asked = (await services.requests()).filter(({ operation }: { operation: string }) =>
    /ArticleIdGet/.test(operation),
  );
  expect(asked).toHaveLength(2);
});

test('a locked story begins, offers the rest, and shows it once a subscriber has signed in', async ({
  open,
  page,
  services,
}) => {
  const rest = page.getByText(/On paper he changed it 11 times/);
  await open();
  await page.getByText(second).first().click();
  await expect(page.getByText(/The key to the strongroom hung on a nail/)).toBeVisible();
  const offer = page.getByRole('heading', { name: 'There’s more to this story' });
  await expect(offer).toBeVisible();
  await expect(rest).toHaveCount(0);

  await page.getByText('Sign in', { exact: true }).click();
  await signInAsSubscriber(page, services.readers);
  await expect(rest).toBeVisible();
  await expect(offer).toHaveCount(0);
});

test('a story that could not be loaded can be asked for again', async ({ open, page }) => {
  await open();
  await page.route('**/redacted/articles/*', (route) => route.abort());
  await page.getByText(first).click();
  await expect(page.getByText('You are currently offline')).toBeVisible();
  await page.unroute('**/redacted/articles/*');
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page.getByText(/Every household in the country will have a legal right/)).toBeInViewport();
});

test('a subscriber hears a story, and jumps ahead in it', async ({ open, page, services }) => {
  await open();
  const card = page.getByText('The storm in pictures, posts and sound').first();
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 500);
    await expect(card).toBeInViewport({ timeout: 300 });
  }).toPass();
  await card.click();
  await page.getByRole('button', { name: 'press to subscribe and listen to the article' }).click();
  await page.getByRole('dialog').getByText('Sign in', { exact: true }).click();
  await signInAsSubscriber(page, services.readers);

  await page.getByRole('button', { name: 'press to play the audio' }).first().click();
  await expect(page.getByText('Now playing')).toBeVisible();
  await expect(page.getByText(/^00:2[5-9]$/)).toBeVisible();
  const place = await page.getByTestId('audioPosition').boundingBox();
  if (!place) throw new Error('The player has no slider');
  await page.mouse.move(place.x + 20, place.y + place.height / 2);
  await page.mouse.down();
  await page.mouse.move(place.x + place.width * 0.7, place.y + place.height / 2, { steps: 6 });
  await page.mouse.up();
  await expect(page.getByText(/^00:0[0-9]$/)).toBeVisible();
  await expect(page.getByText('Now playing')).toBeVisible();
});

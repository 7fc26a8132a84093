/*
 * Follows readers who open articles from the home stream: they swipe to the next, unlock one,
 * retry a failed load and listen to one. Each test starts as a guest, and the two that need a
 * subscriber sign in from within the story, so the story must still be there when the dialog
 * closes. Many checks ask whether something is in the viewport, since being on the page doesn't
 * mean that the reader sees it.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';
import { atRest, drag, scrollTo, signIn, words } from './reading';

const first = 'Water bill passes by 196 votes to 187 after an all-night sitting';
const second = 'The ledger, the locksmith and the R41 million that never reached 19 schools';
const headline = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

test('a reader opens a story from the stream, swipes to the next one, and finds the stream where it was', async ({
  open,
  page,
  services,
}) => {
  await open();
  const card = words(page, first);
  await expect(card).toBeVisible();
  await scrollTo(card);
  // Taken once the card has stopped moving, because the return from the article is held to exactly
  // this box.
  const place = await atRest(card);
  await card.click();
  await expect(headline(page, first)).toBeInViewport();
  await expect(page.getByText(/Every household in the country will have a legal right/)).toBeInViewport();
  await atRest(headline(page, first));
  // Goes 270 pixels to the left at an even height, so it counts as a sideways swipe and not as a
  // scroll.
  await drag(page, [330, 640], [60, 640]);
  await expect(headline(page, second)).toBeInViewport();
  // The second headline can come into view while the first is still sliding out, so both are
  // checked.
  await expect(headline(page, first)).not.toBeInViewport();

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(headline(page, second)).toHaveCount(0);
  await expect(card).toBeInViewport();
  await expect.poll(() => card.boundingBox()).toEqual(place);
  const asked = (await services.requests()).filter(({ operation }) => /ArticleIdGet/.test(operation));
  // Two articles were read and two requests made: neither the swipe nor the way back fetches one
  // twice, and no third is fetched ahead.
  expect(asked).toHaveLength(2);
});

test('a locked story begins, offers the rest, and shows it once a subscriber has signed in', async ({
  open,
  page,
  services,
}) => {
  // Stands in the locked part, and must be absent from the page, not merely hidden, until the
  // sign-in.
  const rest = page.getByText(/On paper he changed it 11 times/);
  await open();
  await words(page, second).click();
  await expect(page.getByText(/The key to the strongroom hung on a nail/)).toBeVisible();
  const offer = page.getByRole('heading', { name: 'There’s more to this story' });
  await expect(offer).toBeVisible();
  // Looked at after the offer has appeared, since a count of 0 would also pass while the story is
  // loading.
  await expect(rest).toHaveCount(0);

  await words(page, 'Sign in', { exact: true }).click();
  await signIn(page, services.reader('subscriber'));
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(rest).toBeVisible();
  await expect(offer).toHaveCount(0);
});

test('a story that could not be loaded can be asked for again', async ({ open, page }) => {
  await open();
  // Set after the app has opened, so the stream is there and only the article's request breaks
  // off.
  await page.route('**/redacted/articles/*', (route) => route.abort());
  await words(page, first).click();
  await expect(words(page, 'You are currently offline')).toBeVisible();
  // Has to come before Retry, or the second request would be aborted too.
  await page.unroute('**/redacted/articles/*');
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page.getByText(/Every household in the country will have a legal right/)).toBeInViewport();
});

test('a subscriber hears a story, and jumps ahead in it', async ({ open, page, services }) => {
  await open();
  const card = words(page, 'The storm in pictures, posts and sound');
  await scrollTo(card);
  await card.click();
  await page.getByRole('button', { name: 'press to subscribe and listen to the article' }).click();
  await page.getByRole('dialog').getByText('Sign in', { exact: true }).click();
  await signIn(page, services.reader('subscriber'));
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await page.getByRole('button', { name: 'press to play the audio' }).first().click();
  await expect(page.getByText('Now playing')).toBeVisible();
  // This clock shows the time left. From 29 seconds, a drag to 70 percent of the slider leaves
  // about 9, which is why 00:00 to 00:09 is expected afterwards.
  await expect(page.getByText(/^00:2[5-9]$/)).toBeVisible();
  const place = await atRest(page.getByTestId('audioPosition'));
  if (!place) throw new Error('The player has no slider');
  await page.mouse.move(place.x + 20, place.y + place.height / 2);
  await page.mouse.down();
  // Moves in six steps with the button held, so the slider gets a drag rather than a single leap.
  await page.mouse.move(place.x + place.width * 0.7, place.y + place.height / 2, { steps: 6 });
  await page.mouse.up();
  await expect(page.getByText(/^00:0[0-9]$/)).toBeVisible();
  await expect(page.getByText('Now playing')).toBeVisible();
});

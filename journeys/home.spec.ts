/*
 * These journeys cover the home screen: reading on and coming back, changing sections, refreshing,
 * and opening a section offline. They watch positions as well as texts, because a reader should
 * return to the very place that was left. Time, connection and content are changed under the
 * running app, so each change has to come before the gesture or event that makes the app notice
 * it.
 */
import { expect, test } from './journey';
import { atRest, cards, drag, inReach, scrollBy, scrollTo, words } from './reading';

const headline = 'Water bill passes by 196 votes';

test('a reader reads on past the first page, opens a story, is back where they were, and at the top the next day', async ({
  noConnection,
  open,
  page,
}) => {
  await open();
  await expect(words(page, headline)).toBeVisible();
  const headers = inReach(page.getByTestId(/articleStreamArticleHeader$/));
  const titles = new Set<string>();
  // Scrolls and collects every 50 ms until more than 40 different titles have been seen. The set
  // drops those that are read again in a later round.
  await expect(async () => {
    await scrollBy(page, 500);
    for (const title of await headers.allTextContents()) titles.add(title);
    expect(titles.size).toBeGreaterThan(40);
  }).toPass({ intervals: [50] });

  // Chosen by name and not by what stands in the middle of the screen: that may be a tall banner.
  const story = headers.filter({ hasText: [...titles][35] }).first();
  await scrollTo(story);
  const place = await atRest(story);
  await story.click();
  await page.getByRole('button', { name: 'Back' }).click();
  // The whole box must match, so the story returns to the same position and size and not merely
  // into view.
  await expect.poll(() => story.boundingBox()).toEqual(place);

  // The app is there before the connection is.
  await noConnection(true);
  await page.evaluate(() => {
    const tomorrow = Date.now() + 86_400_000;
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
      // Changed at the end of each round: the app is hidden today and, one day of 86,400,000 ms
      // later, shown again. Setting it before the loop would put both events on the same day.
      Date.now = () => tomorrow;
    }
  });
  // Without a connection yesterday's place is kept; the jump to the top comes once the connection
  // is back.
  await expect(story).toBeInViewport();
  await noConnection(false);
  await expect(cards(page).first()).toBeInViewport();
});

test('sections change by a swipe, and a pull asks for the latest stories', async ({ open, page, services }) => {
  await open();
  await expect(words(page, headline)).toBeVisible();
  await drag(page, [340, 500], [40, 500]);
  await expect(page.getByRole('tab', { name: 'FOR SUBSCRIBERS', selected: true })).toBeVisible();
  await page.getByRole('tab', { name: 'TOP STORIES' }).click();
  await expect(words(page, headline)).toBeVisible();

  await atRest(cards(page).first());
  // Emptied before the pull, so that the error proves that the pull asked the services again
  // instead of showing what was there.
  await services.scene('empty-site');
  await drag(page, [200, 250], [200, 500]);
  await expect(words(page, 'Sorry, something went wrong')).toBeVisible();
  await services.scene('ordinary-day');
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(words(page, headline)).toBeVisible();
});

test('a section opened offline says so, and fills when the connection is back', async ({ open, page, context }) => {
  await open();
  await expect(cards(page).first()).toBeVisible();
  // Cuts off the whole browser context, unlike the app's own "No connection" switch.
  await context.setOffline(true);
  await page.getByRole('tab', { name: 'SPORT' }).click();
  await expect(words(page, 'You are currently offline')).toBeVisible();
  await context.setOffline(false);
  await expect(words(page, 'You are currently offline')).toHaveCount(0);
  await expect(cards(page).first()).toBeVisible();
});

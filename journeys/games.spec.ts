/*
 * Two journeys through the games, a web page that the app shows in a frame. The first meets the
 * offer to subscribe, closes it, then pays and gets into the archive. The second checks that the
 * browser's back button and the app's arrow walk through the frame's own history before they leave
 * it. Locators for the frame are made before it exists, which works because they are resolved at
 * each use.
 */
import { expect, test } from './journey';
import { buySubscription } from './paying';
import { back, inReach, tab, words } from './reading';

test('a reader plays the public games, and subscribes for the others', async ({ open, page, picture }) => {
  const games = page.frameLocator('iframe[src*="/zentora/games"]');
  const archive = games.getByRole('link', { name: /Older crosswords/ });
  await open({ as: 'registered', link: '/Games/quiz/weekly' });
  await games.getByRole('link', { name: 'All games' }).click();
  await archive.click();
  await expect(words(page, 'Play Now')).toBeVisible();
  await picture('games-offer');
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  // The plain selector also counts dialogs that are hidden from the accessibility tree, which a
  // search by role would pass over.
  await expect(page.locator('[role="dialog"]')).toHaveCount(0);

  await archive.click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^Subscribe/ })
    .click();
  await buySubscription(page);
  await expect(page.locator('[role="dialog"]')).toHaveCount(0);
  // The same link that brought up the offer twice must now open the crosswords.
  await archive.click();
  await expect(games.getByText('The moon pulls them up the beach')).toBeVisible();
});

test('the browser’s back button and the arrow lead through a web page, and out of it', async ({ open, page }) => {
  const games = page.frameLocator('iframe[src*="/zentora/games"]');
  const allGames = games.getByRole('link', { name: 'All games' });
  const archive = games.getByRole('link', { name: /Older crosswords/ });
  await open();
  await tab(page, 'Discover');
  await page.getByRole('button', { name: 'Games' }).click();
  await games.getByRole('link', { name: 'Word flower' }).click();
  await allGames.click();
  await archive.click();
  await expect(page.getByRole('dialog')).toBeVisible();
  // Going back takes away the dialog alone; the list of games beneath it stays where it was.
  await page.goBack();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(archive).toBeVisible();

  // The frame went from the list to "Word flower" and to the list again. The arrow therefore
  // returns to "Word flower", and the browser's back button from there to the first list.
  await inReach(page.getByRole('button', { name: 'Back', exact: true })).click();
  await expect(allGames).toBeVisible();
  await page.goBack();
  await expect(archive).toBeVisible();

  await games.getByRole('link', { name: 'Word flower' }).click();
  await expect(allGames).toBeVisible();
  // From now on the site doesn't answer.
  await page.route('**/zentora/games**', () => {});
  await page.goBack();
  // Two presses of the arrow sooner than this would count as a double tap.
  await page.waitForTimeout(300);
  await back(page);
  // The page has left no step behind.
  await page.goBack();
  // The arrow left the games for Discover, so one step further back is home. A step left over from
  // the frame would have ended elsewhere.
  await expect(page.getByRole('tab', { name: 'TOP STORIES' })).toBeVisible();
});

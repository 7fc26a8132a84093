/*
 * Two readers follow live pages whose content changes while they are looking or away.
 * `services.scene` sets the day before the app opens, and `services.post` and `services.session`
 * then change what the services hold. The tests check that news is announced by a "New Posts"
 * button and appears once that is pressed. They also cover swiping between tabs and coming back to
 * a feed from another page.
 */
import { expect, test } from './journey';
import { atRest, drag, inReach, scrollTo, words } from './reading';

const STORM = '/news/saldervlei-storm-live-20260101';

test('a reader follows the storm to its first post, looks in at a match and comes back to new posts', async ({
  open,
  page,
  services,
  picture,
}) => {
  await services.scene('ordinary-day');
  await open({ link: STORM });
  // Attached is enough here, because the heading of the feed may lie below the visible part of the
  // page.
  await expect(words(page, 'LIVE NEWS FEED')).toBeAttached();
  await picture('live-top');
  const toTop = words(page, 'RETURN TO TOP');
  // "RETURN TO TOP" stands at the end of the feed, and scrolling to it makes the app fetch the
  // older posts page by page. The recorded requests must begin with pages 1, 2 and 3 in that
  // order; `slice` lets the feed be longer than that.
  await scrollTo(toTop);
  const pages = await services.requests('v2LiveArticleMoreArticleIdGet');
  expect(pages.map(({ query }) => (query as { pageNumber: string }).pageNumber).slice(0, 3)).toEqual(['1', '2', '3']);
  await toTop.click();
  await atRest(words(page, 'LIVE NEWS FEED'));
  await picture('live-feed');

  await services.openLink('/sport/rugby/rugby-live-drovers-mariners-20260101');
  await expect(words(page, '31 - 29')).toBeVisible();
  await page.getByRole('tab', { name: 'COMMENTARY' }).click();
  await expect(words(page, '82m')).toBeVisible();
  await picture('live-commentary');
  await page.getByRole('tab', { name: 'SCORECARD' }).click();
  await page.getByRole('button', { name: /Penalties/ }).click();
  await atRest(words(page, 'Reserves'));
  await expect(words(page, "73' Marnewick")).toBeVisible();
  await expect(words(page, "18' Marnewick")).toBeVisible();
  await picture('live-rugby-scorecard');

  // The post is published while the reader is at the match, so the feed learns of it only on the
  // way back.
  await services.post('saldervlei-storm-live', 'The harbour is open again.');
  await page.goBack();
  const newPosts = page.getByRole('button', { name: 'New Posts' });
  await expect(newPosts).toBeVisible();
  // Checked after the button has appeared, because a count of 0 would also pass before the page
  // knew of the post. The text may come in only when the reader asks for it.
  await expect(words(page, 'The harbour is open again.')).toHaveCount(0);
  await newPosts.click();
  await expect(words(page, 'The harbour is open again.')).toBeInViewport();
  await expect(newPosts).toHaveCount(0);
});

test('a reader follows the race between other stories, and looks up the standings', async ({
  open,
  page,
  services,
  picture,
}) => {
  const tab = (name: string) => inReach(page.getByRole('tab', { name, exact: true }));
  await services.scene('ordinary-day');
  await open({ link: '/sport/motorsport/formulaone/' });
  await words(page, 'Kalahari Grand Prix live').first().click();
  await expect(words(page, 'RACE: In Progress')).toBeVisible();
  await services.session('1104', 'RACE', 6);

  await atRest(tab('LIVE FEED'));
  // A swipe to the left, 310 pixels at the same height, which moves from LIVE FEED to the next
  // tab, RACE.
  await drag(page, [350, 550], [40, 550]);
  await expect(tab('RACE')).toHaveAttribute('aria-selected', 'true');
  await atRest(words(page, 'Pits'));
  await picture('f1-live-leaderboard');
  await page.getByRole('button', { name: 'Next drivers' }).click();
  // The match is exact, so a longer text that merely contains "10" can't pass for the tenth
  // driver.
  await expect(words(page, '10', { exact: true })).toBeVisible();

  await words(page, /^Red Dune Raceway, /).click();
  await atRest(words(page, '5.281 km'));
  await picture('f1-track');
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();

  // The button exists only once a new post has come in, so the click is given up to 30 seconds to
  // find it.
  await page.getByRole('button', { name: 'New Posts' }).click({ timeout: 30_000 });
  await expect(words(page, 'RACE: Podium')).toBeVisible();
  await page.getByRole('button', { name: 'View more' }).click();
  await atRest(words(page, 'Points'));
  await expect(words(page, '4.', { exact: true })).toBeVisible();
  await picture('f1-podium');

  await page.goBack();
  await tab('F1 STANDINGS').click();
  await atRest(words(page, 'Team', { exact: true }));
  await drag(page, [350, 500], [40, 500]);
  await atRest(words(page, 'Rafael Quintão', { exact: true }));
  await picture('f1-standings');
  // Swiping back to the right must change only the inner tabs. TEAM STANDINGS is selected again
  // while F1 STANDINGS, the tab around it, stays selected; a swipe caught by the outer tabs would
  // fail the last check.
  await drag(page, [40, 500], [350, 500]);
  await expect(tab('TEAM STANDINGS')).toHaveAttribute('aria-selected', 'true');
  await expect(tab('F1 STANDINGS')).toHaveAttribute('aria-selected', 'true');
});

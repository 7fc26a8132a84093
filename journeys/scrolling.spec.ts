/*
 * Checks how lists and stories move under mouse, wheel, finger and keys. The first two tests
 * measure before and after a movement, be it a count of requests, a bar's value or a row's place,
 * and wait with atRest so that no place is read in motion. The third watches a spinner come and
 * go.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';
import { atRest, cards, drag, inReach, scrollBy, scrollTo, words } from './reading';

const story = 'The town that bought its own power station, and what it pays now';

/**
 * Splits the way into eight moves, so that the list sees a pull and not a single jump. A positive
 * distance pulls down.
 */
const pullByMouse = async (page: Page, [x, y]: [number, number], far: number) => {
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x, y + far, { steps: 8 });
  await page.mouse.up();
};

test('the mouse pulls a stream anew, and wheel, finger and keys move a story’s progress bar', async ({
  open,
  page,
  services,
}) => {
  await open({ config: { featureGates: { articleProgressLoader: true } } });
  const { y = 0 } = (await atRest(cards(page).first())) ?? {};
  const asked = async () => (await services.requests()).filter(({ path }) => /topstories/i.test(path)).length;
  const before = await asked();
  // It begins and ends on the first card, which must not open.
  await pullByMouse(page, [200, y + 20], 120);
  await expect.poll(asked).toBeGreaterThan(before);

  await words(page, story).click();
  const bar = inReach(page.locator('[role="progressbar"][aria-valuenow]'));
  const progress = async () => Number(await bar.getAttribute('aria-valuenow'));
  await atRest(bar);
  const byKey = () => page.keyboard.press('PageDown');
  for (const scroll of [byKey, () => scrollBy(page, 300), () => drag(page, [200, 600], [200, 400])]) {
    // Read anew in each round, so that each way of scrolling must bring the bar further than the
    // one before left it.
    const last = await progress();
    await scroll();
    await expect.poll(progress).toBeGreaterThan(last);
  }
});

test('who waits at the end of a section stays there when its next page comes', async ({ open, page, services }) => {
  // The slashes of a section are encoded in the path, so callers give its ending as
  // 'zentora%2Fnews'.
  const asked = async (section: string) =>
    (await services.requests('v2ArticlesCategoryBreadcrumbGet')).filter(({ path }) => path.endsWith(section)).length;
  await open();
  await page.getByRole('tab', { name: 'FOR SUBSCRIBERS' }).click();
  // By then the section has settled, with its neighbours.
  await expect.poll(() => asked('zentora%2Fnews')).toBe(1);
  await atRest(cards(page).first());
  // The delay of four seconds leaves time to reach the end of the list and measure there before
  // the next page comes.
  await services.fault({ operation: 'v2ArticlesCategoryBreadcrumbGet', delay: 4000 });
  await page.getByRole('tab', { name: 'TOP STORIES' }).click();
  await atRest(inReach(page.getByRole('link', { name: 'Advertisement' })).first());
  for (let step = 0; step < 15; step += 1) await scrollBy(page, 1500);
  // Fifteen turns of the wheel ask for one page beyond the first: waiting at the end must not ask
  // again.
  expect(await asked('topstories%2Fmobile')).toBe(2);
  const title = String(await cards(page).last().getAttribute('aria-label'));
  // Held by its title, because last() will mean another row once the next page is in.
  const last = cards(page).filter({ hasText: title });
  const place = await atRest(last);
  // Another last row tells that the page has come. Only then does an unchanged place prove
  // anything.
  await expect(cards(page).last()).not.toHaveAttribute('aria-label', title);
  expect(await atRest(last)).toEqual(place);
});

test('a pulled list shows a spinner for as long as it is refreshing', async ({ open, page, picture }) => {
  await open({ look: 'controls' });
  const list = page.getByTestId('pulling');
  await scrollTo(list);
  const { y = 0 } = (await atRest(list)) ?? {};
  await pullByMouse(page, [200, y + 10], 100);
  await expect(list.getByRole('progressbar')).toBeVisible();
  await picture('refreshing');
  // The spinner must go by itself when the refreshing ends, with no further touch.
  await expect(list.getByRole('progressbar')).toHaveCount(0);
});

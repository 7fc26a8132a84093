/*
 * Checks what the app sends out while a reader moves about: the screen views that reach a
 * recorder, and the requests of the adverts in the stream. Each test acts in the page and then
 * compares the records with what the moves should have caused. Most comparisons are polled,
 * because the app sends in its own time.
 */
import { expect, test } from './journey';
import { atRest, words } from './reading';

interface Call {
  call: string;
  data: Record<string, unknown>;
}

test('from home to an article and back is three screen views, each from the one before', async ({
  open,
  page,
  services,
}) => {
  const calls = async (): Promise<Call[]> =>
    (await fetch(`${services.addresses.recorder}/calls?sdk=firebase%20analytics`)).json();
  // Keeps the recorded order, so one comparison covers the number of views, their order and their
  // content.
  const views = async () =>
    (await calls())
      .filter(({ call }) => call === 'logScreenView')
      .map(({ data }) => [data.screen_name, data.breadcrumb, data.source]);
  const home = ['Mobile Top Stories | Zentora', 'zentora/topstories/mobile'];
  const title = 'Water bill passes by 196 votes to 187 after an all-night sitting';
  // Grows by one row a move. The first view's source is a path, the article's is category_view and
  // the return's is article_view.
  const expected = [[...home, '/zentora/topstories/mobile/']];

  await open();
  await expect.poll(views).toEqual(expected);
  await words(page, title).click();
  expected.push([`${title} | Zentora`, 'zentora/politics', 'category_view']);
  await expect.poll(views).toEqual(expected);
  await page.goBack();
  expected.push([...home, 'article_view']);
  await expect.poll(views).toEqual(expected);

  // Nothing comes late, and nothing reads as a value that was never there.
  await page.waitForTimeout(1000);
  // A poll stops at its first match, so only a plain comparison after the wait can catch a fourth
  // view.
  expect(await views()).toEqual(expected);
  expect(JSON.stringify(await calls())).not.toMatch(/undefined|\[object/);
});

test('a banner asks for its place in the stream, and has its room when the reader comes back to it', async ({
  open,
  page,
  services,
}) => {
  await open();
  const banner = page
    .getByRole('link', { name: 'Advertisement' })
    .and(page.locator('[style*="height: 250px"]'))
    .first();
  await banner.scrollIntoViewIfNeeded();
  await expect(banner.locator('iframe').contentFrame().getByText('Advertisement')).toBeVisible();
  const asked = (await services.requests()).find(({ path }) => path === '/banner');
  expect(asked?.query).toMatchObject({ keyword: expect.arrayContaining(['Registered=n']) });
  expect(JSON.stringify(asked?.query)).not.toContain('undefined');

  // Climbs from a card to the nearest ancestor that scrolls. Without an argument it only reads the
  // position; with one it moves there and returns the position from before.
  const scrollTo = (top?: number) =>
    page.evaluate((wanted) => {
      let list = document.querySelector('[data-testid$="clickableArticleListItem"]') as HTMLElement;
      while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement as HTMLElement;
      const before = list.scrollTop;
      if (wanted !== undefined) list.scrollTop = wanted;
      return before;
    }, top);
  // Box and scroll position belong together: putting the position back must give the same box,
  // which fails if the banner, or something above it, has changed height.
  const box = await atRest(banner);
  const place = await scrollTo();
  await scrollTo(place + 3000);
  await expect.poll(() => banner.boundingBox()).not.toEqual(box);
  // The first banner may have asked before the audience service answered; one further down knows the segments.
  let further = place + 3000;
  // Each try goes 500 pixels further, the first to place + 3500, so that new banners come up and
  // ask.
  await expect(async () => {
    further += 500;
    await scrollTo(further);
    expect(JSON.stringify(await services.requests())).toContain('lotame=news,outdoors');
  }).toPass({ intervals: [200] });
  await scrollTo(place);
  await expect.poll(() => banner.boundingBox()).toEqual(box);
});

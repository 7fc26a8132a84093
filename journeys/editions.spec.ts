/*
 * Reads newspapers and magazines as a subscriber would, first online and then from downloads
 * alone. The helpers find tiles, printed pages and the page counter by their accessible names, and
 * the tests use the counter to tell which page is open. Faults are set at the services before the
 * click that meets them. Later steps rely on earlier ones: the bookmark made on page 7 is looked
 * up after reopening, and the downloads are read once the network is gone.
 */
import type { Page } from '@playwright/test';
import { button } from './dialogs';
import { expect, test } from './journey';
import { atRest, back, drag, inReach, says, words } from './reading';

/**
 * The tiles share button names such as Latest and Previous, so the search has to stay within one
 * tile.
 */
const onTile = (page: Page, title: string, name: string) =>
  page.getByTestId(`tile-${title}`).getByRole('button', { name, exact: true });
const printed = (page: Page, number: number) => page.getByRole('img', { name: `Page ${number}`, exact: true });
const counter = (page: Page) => button(page, /^\d+\/\d+$/);

/**
 * Two touch points start 20 pixels either side of x and move out to 90, in steps of 5. The gap
 * between them grows from 40 to 180 pixels. The first event is a touchStart, the other fourteen
 * are moves, and the empty list at the end lifts both fingers.
 */
const spreadFingers = async (page: Page, x: number, y: number) => {
  const touch = await page.context().newCDPSession(page);
  for (let apart = 20; apart <= 90; apart += 5) {
    const touchPoints = [-apart, apart].map((side, id) => ({ id, x: x + side, y }));
    await touch.send('Input.dispatchTouchEvent', { type: apart === 20 ? 'touchStart' : 'touchMove', touchPoints });
    // Waiting for a frame after each step lets the page follow the movement as a gesture and not
    // as one jump.
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
};

const openFromMenu = async (page: Page, entry: string) => {
  await button(page, 'Menu').click();
  await page.getByRole('dialog').getByRole('button', { name: entry }).click();
};

test('a subscriber reads a newspaper from the archive, enlarges it, marks a page and finds it again', async ({
  open,
  page,
  services,
  picture,
}) => {
  await open({ as: 'subscriber', link: '/epublications?tab=newspapers' });
  await expect(onTile(page, 'Ravelport', 'Previous')).toBeEnabled();
  // The fault hits one request only, so the first listing fails and the retry succeeds.
  await services.fault({ operation: 'v1EditionsGet', status: 500, times: 1 });
  await onTile(page, 'Ravelport', 'Previous').click();
  await atRest(button(page, 'Please try again'));
  const month = button(page, /^\w+ \d{4}$/);
  // Measured while the error is showing and compared after the retry: the month button must not
  // jump when the editions come in.
  const place = await month.boundingBox();
  await button(page, 'Please try again').click();
  await expect(button(page, /^Ravelport, /).first()).toBeVisible();
  expect(await month.boundingBox()).toEqual(place);
  await month.click();
  await page.getByRole('radio', { name: '2018' }).check();
  await expect(page.getByRole('radio', { name: 'May' })).toHaveCount(0);
  await page.getByRole('radio', { name: 'July' }).check();
  await picture('editions-month');
  await button(page, 'Select').click();
  await expect(button(page, 'Ravelport, 31 Jul 2018').locator('img')).toHaveJSProperty('naturalWidth', 512);
  await picture('editions-archive');
  await button(page, '31 Jul 2018').click();

  await atRest(printed(page, 1));
  await drag(page, [330, 450], [60, 450]);
  await expect(counter(page)).toHaveText(/^2\//);
  await button(page, 'Next page').click();
  await expect(counter(page)).toHaveText(/^3\//);
  await counter(page).click();
  await page.getByRole('textbox').fill('99');
  await button(page, 'OK').click();
  await picture('editions-page-dialog');
  // The same box takes a second number, so 99 must have left the dialog open.
  await page.getByRole('textbox').fill('7');
  await button(page, 'OK').click();

  // The touched place of the page stays under the finger.
  const [x, y] = [280, 560];
  // Gives the finger's place as a share of the page: on a page 390 wide that starts at the left
  // edge, x 280 is 280 / 390, about 0.72. If zooming keeps that point under the finger, the shares
  // stay equal while the width grows.
  const touched = async () => {
    const { x: left = 0, y: top = 0, width = 1, height = 1 } = (await atRest(printed(page, 7))) ?? {};
    return { across: (x - left) / width, down: (y - top) / height, width };
  };
  const whole = await touched();
  const same = { across: expect.closeTo(whole.across, 2), down: expect.closeTo(whole.down, 2) };
  await picture('editions-reader');
  await spreadFingers(page, x, y);
  const pinched = await touched();
  // A pinch is held to one decimal, within 0.05, where the double-click and the wheel must match
  // to within 0.005.
  expect(pinched).toMatchObject({ across: expect.closeTo(whole.across, 1) });
  expect(pinched.width).toBeGreaterThan(1.5 * whole.width);
  await page.mouse.dblclick(x, y);
  // Double-clicking switches between the two sizes: the first undoes the pinch completely, the
  // next enlarges to a width of 1250.
  await expect.poll(touched).toEqual(whole);
  await page.mouse.dblclick(x, y);
  await expect.poll(touched).toEqual({ ...same, width: expect.closeTo(1250, 0) });
  await picture('editions-enlarged');
  await page.mouse.wheel(0, -60);
  await expect.poll(touched).toEqual({ ...same, width: expect.closeTo(1527, -1) });
  await drag(page, [330, 450], [60, 450]);
  // The drag covers 270 pixels, about 0.18 of a page 1527 wide, so a page that follows the finger
  // clears the 0.1 asked for here.
  expect((await touched()).across).toBeGreaterThan(whole.across + 0.1);
  await button(page, 'Bookmark').click();
  await expect(button(page, 'Remove bookmark')).toBeVisible();

  await page.setViewportSize({ width: 1180, height: 820 });
  // On the wide screen two pages stand side by side and the counter names the left one, so page 7
  // is found under 6.
  await expect(counter(page)).toHaveText(/^6\//);
  await expect(printed(page, 7)).toBeInViewport({ ratio: 0.99 });
  await picture('editions-sideways');
  await page.setViewportSize({ width: 390, height: 844 });

  await open({ link: '/epublications' });
  await openFromMenu(page, 'Bookmarks');
  // The bookmarks are nested by title, date and page, and each click opens the next level. The
  // last one opens the reader.
  for (const row of ['Ravelport', '31/7/2018', 'Page 7']) {
    await expect(button(page, row).locator('img')).toHaveAttribute('src', /^data:image\/jpeg/);
    if (row === 'Page 7') await picture('editions-bookmarks');
    await button(page, row).first().click();
  }
  await expect(counter(page)).toHaveText(/^7\//);
});

test('a downloaded magazine and a single page open after a restart with every service cut off', async ({
  open,
  page,
  services,
  noConnection,
  picture,
}) => {
  await open({ as: 'subscriber', link: '/epublications' });
  await onTile(page, 'Merrowin', 'Latest').click();
  await expect(counter(page)).toHaveText(/^\d+\//);
  await button(page, 'Last page').click();
  // The counter reads like 64/64, and the part after the slash is the number of the one page
  // downloaded next.
  const pageCount = Number((await counter(page).innerText()).split('/')[1]);
  await button(page, 'Download: Merrowin').click();
  await button(page, 'Page').click();
  await back(page);

  // Slows ten page requests by 150 milliseconds each, so that the download lasts long enough for
  // its progress circle to be seen.
  await services.fault({ operation: 'v1EditionPageGet', delay: 150, times: 10 });
  await button(page, 'Download: Brisel').click();
  await expect(button(page, 'Stop download: Brisel').locator('circle')).toBeVisible();
  await picture('editions-listing');
  // The pattern ignores case and so covers both the start and the stop button. Neither is left
  // once the download is complete.
  await expect(button(page, /download: Brisel/i)).toHaveCount(0, { timeout: 60_000 });

  const ours = new URL(page.url()).origin;
  // Aborts http requests to every origin but the app's own, which must still load for the restart
  // to work.
  await page.route(
    ({ protocol, origin }) => protocol === 'http:' && origin !== ours,
    (route) => route.abort(),
  );
  await noConnection(true);
  await open({ link: '/epublications' });
  await expect(button(page, /^Brisel/).locator('img')).toHaveAttribute('src', /^data:image\/jpeg/);
  await picture('editions-downloads');
  await button(page, /^Brisel/).click();
  await expect(printed(page, 1)).toHaveJSProperty('naturalWidth', 1560);
  await button(page, 'Last page').click();
  await expect(inReach(page.getByRole('img', { name: /^Page \d\d?$/ }))).toHaveJSProperty('naturalWidth', 1560);
  await back(page);
  await button(page, 'Remove download: Brisel').click();
  await button(page, 'Yes').click();
  await expect(words(page, 'No editions are downloaded yet.')).toBeVisible();

  await inReach(page.getByRole('tab', { name: 'Pages' })).click();
  await button(page, /^Merrowin/).click();
  await expect(printed(page, pageCount)).toHaveJSProperty('naturalWidth', 1560);
  // Only the last page was saved, so the one before it has to end in a message.
  await button(page, 'Previous page').click();
  await says(page, 'An Error Occurred, Please try again later.');
});

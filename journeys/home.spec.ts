import type { Page } from '@playwright/test';
import { expect, test } from './journey';

const cards = (page: Page) => page.getByTestId(/\/clickableArticleListItem$/);
const headline = 'Water bill passes by 196 votes';

const drag = async (page: Page, from: [number, number], to: [number, number]) => {
  const touch = await page.context().newCDPSession(page);
  const at = (step: number) => [{ x: from[0] + (to[0] - from[0]) * step, y: from[1] + (to[1] - from[1]) * step }];
  await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) });
  for (let step = 1; step <= 8; step++) {
    await touch.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(step / 8) });
    await page.waitForTimeout(16);
  }
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
};

test('a reader reads on past the first page, opens a story and is back where they were', async ({ open, page }) => {
  await open();
  await expect(page.getByText(headline)).toBeVisible();
  const titles = new Set<string>();
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 500);
    for (const title of await page.getByTestId(/articleStreamArticleHeader$/).allInnerTexts()) titles.add(title);
    expect(titles.size).toBeGreaterThan(40);
  }).toPass({ intervals: [100] });

  /** The story whose headline stands in the middle of the screen, and where. */
  const inSight = () =>
    page.getByTestId(/articleStreamArticleHeader$/).evaluateAll((headers) => {
      const boxes = headers.map((header) => ({ title: header.textContent, box: header.getBoundingClientRect() }));
      const found = boxes.find(
        ({ box }) => box.left >= 0 && box.right < innerWidth && box.top > 200 && box.bottom < 700,
      );
      return found && { title: found.title, top: Math.round(found.box.top) };
    });
  // A tall banner may fill the screen.
  await expect.poll(async () => (await inSight()) ?? page.mouse.wheel(0, 300)).toBeTruthy();
  const story = await inSight();
  await page
    .getByText(story?.title ?? '')
    .first()
    .click();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect.poll(inSight).toEqual(story);
});

test('sections change by a swipe, and a pull asks for the latest stories', async ({ open, page, services }) => {
  await open();
  await expect(page.getByText(headline)).toBeVisible();
  await drag(page, [340, 500], [40, 500]);
  await expect(page.getByRole('tab', { name: 'FOR SUBSCRIBERS', selected: true })).toBeVisible();
  await page.getByRole('tab', { name: 'TOP STORIES' }).click();
  await expect(page.getByText(headline)).toBeVisible();

  await services.scene('empty-site');
  await drag(page, [200, 250], [200, 500]);
  await expect(page.getByText('Sorry, something went wrong')).toBeVisible();
  await services.scene('ordinary-day');
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page.getByText(headline)).toBeVisible();
});

test('a section opened offline says so, and fills when the connection is back', async ({ open, page, context }) => {
  await open();
  await expect(cards(page).first()).toBeVisible();
  await context.setOffline(true);
  await page.getByRole('tab', { name: 'SPORT' }).click();
  await expect(page.getByText('You are currently offline')).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByText('You are currently offline')).toHaveCount(0);
  await expect(cards(page).filter({ visible: true }).first()).toBeVisible();
});

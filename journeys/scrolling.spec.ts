import type { Page } from '@playwright/test';
import { expect, test } from './journey';
import { atRest, cards, drag, inReach, scrollBy, scrollTo, words } from './reading';

const story = 'The town that bought its own power station, and what it pays now';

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
    const last = await progress();
    await scroll();
    await expect.poll(progress).toBeGreaterThan(last);
  }
});

test('a pulled list shows a spinner for as long as it is refreshing', async ({ open, page, picture }) => {
  await open({ look: 'controls' });
  const list = page.getByTestId('pulling');
  await scrollTo(list);
  const { y = 0 } = (await atRest(list)) ?? {};
  await pullByMouse(page, [200, y + 10], 100);
  await expect(list.getByRole('progressbar')).toBeVisible();
  await picture('refreshing');
  await expect(list.getByRole('progressbar')).toHaveCount(0);
});

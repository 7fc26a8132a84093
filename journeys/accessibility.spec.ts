import type { Locator, Page } from '@playwright/test';
import axe from 'axe-core';
import { button, dialog, field } from './dialogs';
import { expect, test } from './journey';
import { atRest, back, cards, inReach, tab, words } from './reading';

/** What axe-core holds to be serious or worse, a line each. The colours are the brand's, and aren't judged. */
const findings = async (page: Page) => {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(`${axe.source}; undefined`);
  const { violations } = await page.evaluate(() =>
    (window as unknown as { axe: typeof axe }).axe.run({
      iframes: false,
      resultTypes: ['violations'],
      rules: { 'color-contrast': { enabled: false } },
    }),
  );
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
};

/** Checks a screen once this part of it stands still. */
const check = async (screen: string, part: Locator) => {
  await atRest(part.first());
  // A page on its way out, or a control that still waits for its number, is judged when it has settled.
  await expect.poll(() => findings(part.page()), screen).toEqual([]);
};

test('the main screens hold nothing that stops a screen reader or a keyboard', async ({ open, page, services }) => {
  await open();
  await check('home', cards(page));
  await words(page, 'Water bill passes by 196 votes').click();
  await check('an article', button(page, 'Enlarge picture'));
  await back(page);
  await tab(page, 'Search');
  await check('search', field(page, 'search input'));
  await tab(page, 'Discover');
  await check('Discover', button(page, 'Explainers'));
  await tab(page, 'Profile');
  await check("a guest's profile", words(page, 'Already have a profile?'));
  await services.openLink('/auth/signin');
  await check('sign-in', dialog(page));

  await open({ as: 'subscriber', link: '/profile' });
  await check("a subscriber's profile", button(page, 'My Profile Details'));
  await tab(page, 'Bookmarks');
  await check('bookmarks', inReach(page.getByRole('heading', { name: 'Bookmarks' })));
  await services.openLink('/epublications');
  await check('the e-editions', inReach(page.locator('button img[loading]')));
  await services.openLink('/formulaone/results');
  await check('a table', words(page, /^1\. /));
});

/*
 * Walks the app first as a guest and then as a subscriber, and lets axe-core judge the page at
 * each stop. A stop is a step that navigates, followed by a check of an element that shows the
 * screen has arrived. That element only decides when to look: the findings come from the whole
 * document. An empty list passes, and a failure prints the broken rules and their HTML under the
 * screen's name.
 */
import type { Locator, Page } from '@playwright/test';
import axe from 'axe-core';
import { button, dialog, field } from './dialogs';
import { expect, test } from './journey';
import { atRest, back, cards, inReach, tab, words } from './reading';

/** What axe-core holds to be serious or worse, a line each. The colours are the brand's, and aren't judged. */
const findings = async (page: Page) => {
  // A freshly loaded page has lost axe, while moves within the app keep it, so it is put in only
  // when missing. The trailing undefined spares evaluate from sending back the script's own
  // result.
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(`${axe.source}; undefined`);
  const { violations } = await page.evaluate(() =>
    (window as unknown as { axe: typeof axe }).axe.run({
      iframes: false,
      resultTypes: ['violations'],
      rules: { 'color-contrast': { enabled: false } },
    }),
  );
  // One line for each element, not for each rule: three buttons that break the same rule give
  // three lines.
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
};

/** Checks a screen once this part of it stands still. */
const check = async (screen: string, part: Locator) => {
  // Several callers pass a locator with many matches, such as the cards; only the first has to
  // stand still.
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

  // The guest's walk ends with the sign-in dialog still up, so the subscriber starts from a new
  // opening of the app.
  await open({ as: 'subscriber', link: '/profile', store: 'google' });
  await check("a subscriber's profile", button(page, 'My Profile Details'));
  await button(page, 'My Alerts').click();
  await check('My Alerts', inReach(page.getByRole('switch', { name: 'Lifestyle' })));
  await back(page);
  await tab(page, 'Bookmarks');
  await check('bookmarks', inReach(page.getByRole('heading', { name: 'Bookmarks' })));
  await services.openLink('/epublications');
  await check('the e-editions', inReach(page.locator('button img[loading]')));
  // A click waits until its button is enabled, so a disabled first match would hold up the test.
  await page.locator('button:enabled', { hasText: 'Latest' }).first().click();
  await check("an edition's page", page.getByRole('img', { name: 'Page 1', exact: true }));
  await button(page, /^1\/\d+$/).click();
  await check('the page dialog', button(page, 'OK'));
  await button(page, 'Cancel').click();
  await services.openLink('/vitorin/');
  await page.getByRole('tab', { name: 'ASK THE EXPERTS' }).click();
  await check('the experts', words(page, "See all Q&A's"));
  await words(page, "See all Q&A's").first().click();
  await check("an expert's answers", inReach(page.getByTestId('expertQuestion')));
  await services.openLink('/sport/rugby/rugby-live-drovers-mariners-20260101');
  await check('a live match', words(page, '31 - 29'));
  await page.getByRole('tab', { name: 'SCORECARD' }).click();
  await check('its scorecard', inReach(page.getByRole('button', { name: /Penalties/ })));
  await services.openLink('/formulaone/results');
  await check('a table', words(page, /^1\. /));
});

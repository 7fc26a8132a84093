/*
 * Works the hidden debug panel and checks each switch or button by its effect elsewhere: in the
 * recorded calls and requests of the test services, or on the reader's own screens. panelOf
 * supplies the shared gestures, and a test calls show before it flips or chooses anything, then
 * back to see the result in the app. Effects that arrive later are polled for, since a click
 * returns before the services have heard of it.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';
import { cards, inReach, tab, words } from './reading';

const STORM = '/news/saldervlei-storm-live-20260101';

const panelOf = (page: Page) => {
  const button = (name: string) => inReach(page.getByRole('button', { name, exact: true }));
  return {
    button,
    field: (name: string) => inReach(page.getByLabel(name, { exact: true })),
    flip: (name: string) => page.getByRole('switch', { name, exact: true }).click(),
    choose: (group: string, name: string) =>
      page.getByRole('radiogroup', { name: group, exact: true }).getByRole('radio', { name, exact: true }).click(),
    show: async () => {
      // The panel opens on ten clicks in a row on the logo, sent as one gesture.
      await inReach(page.getByRole('img', { name: 'Zentora', exact: true }))
        .first()
        .click({ clickCount: 10 });
      await expect(words(page, 'Debug Info')).toBeVisible();
    },
    back: () => page.goBack(),
  };
};

test('a tester reads the device and the token, and finds each button’s work at the services', async ({
  open,
  page,
  picture,
  services,
}) => {
  const { button, field, flip, choose, show, back } = panelOf(page);
  const told = async (sdk: string) => (await fetch(`${services.addresses.recorder}/calls?sdk=${sdk}`)).text();
  // Asks the service anew on each call, so a poll sees tags that change later. It takes the first
  // device listed, and reading a property fails while none is registered.
  const device = async () => (await (await fetch(`${services.control}/push/devices`)).json())[0];
  const alert = page.getByRole('alertdialog');
  await open({ as: 'subscriber' });
  await show();
  await expect(field('DeviceId')).not.toHaveValue('');
  await expect(field('Pushwoosh HWID')).toHaveValue((await device()).hwid);
  await expect(field('BrazeId')).not.toHaveValue('');
  await picture('debug-top');

  await flip('Dev Test');
  await expect.poll(async () => (await device()).tags.topic_dev_test).toBe(1);
  await button('Check Permissions').click();
  await expect(alert).toContainText('"granted"');
  await alert.getByRole('button').click();

  // The version changes at the service after the app has started, so seeing 99 proves that the
  // button fetched the configuration again.
  await fetch(services.addresses.remoteConfig, {
    method: 'PATCH',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ version: '99' }),
  });
  await button('Fetch Config').click();
  await expect(words(page, 'ConfigVersion:99')).toBeVisible();

  await button('Native Crash').click();
  await button('JS Crash').click();
  // The three lookaheads accept the reports in any order. As a dot stops at a line break, all
  // three texts must stand in the first line of the answer.
  await expect.poll(() => told('crash reports')).toMatch(/^(?=.*CRASH TEST LOG)(?=.*Custom Error)(?=.*testKey)/);
  await button('Open content cards').click();
  await expect.poll(() => told('')).toContain('launchContentCards');

  // The tester's banner is asked for by the button alone.
  const testBanners = async () =>
    (await services.requests()).filter(({ query }) => JSON.stringify(query).includes('Trial')).length;
  await field('Ad Unit').fill('Trial');
  await button('Load Ad').click();
  await expect.poll(testBanners).toBe(1);
  await field('Ad Unit').fill('Trial/Two');
  await button('View Config').click();
  await expect(alert).toContainText('"appKeywords"');
  await picture('debug-ad-config');
  await alert.getByRole('button').click();
  // The filter also matches Trial/Two, so a request set off by typing the new name or by viewing
  // the configuration would have raised the count to 2.
  expect(await testBanners()).toBe(1);
  await picture('debug-ad-tester');

  await button('Show').click();
  await expect(field('zq_subscribed')).not.toHaveValue('');
  await expect(field('Token JSON')).not.toHaveValue(/eyJ/);
  await picture('debug-token');
  await button('Expire').click();
  await alert.getByRole('button').click();
  await choose('Weather', 'Staging');
  await back();

  await inReach(page.getByTestId(/weatherIcon$/)).click();
  // Earlier weather requests may still be in the list, so only the newest one tells whether the
  // chosen environment is in use.
  const lastOf = async (name: string) => (await services.requests()).filter(({ service }) => service === name).pop();
  await expect.poll(() => lastOf('weather')).toMatchObject({ environment: 'staging' });
});

test('the panel’s switches change what the reader’s screens do', async ({ open, page, picture, services }) => {
  const { button, field, flip, choose, show, back } = panelOf(page);
  await open();
  await show();
  await flip('Text');
  await flip('ADS Enabled');
  await flip('hasTraffic');
  await flip('CORAL_STAGING');
  // The stray letter must not spoil the number: 1a has to work as 1, which the single comment
  // counted under the article confirms.
  await field('Top comment count:').fill('1a');
  await back();

  await words(page, 'Water bill passes').first().click();
  // With the Text switch flipped, the article's markup is readable as plain words, so a literal <p
  // shows up on the page.
  await expect(words(page, /<p/).first()).toBeVisible();
  await expect(inReach(page.getByRole('link', { name: 'Advertisement' }))).toHaveCount(0);
  await expect(inReach(page.getByTestId('comment'))).toHaveCount(1);
  expect(await services.requests()).toContainEqual(
    expect.objectContaining({ service: expect.stringMatching(/^comments/), environment: 'staging' }),
  );
  await back();
  await tab(page, 'Profile');
  await expect(words(page, 'My Weather')).toBeVisible();
  await expect(words(page, 'My Traffic')).toHaveCount(0);
  await words(page, /All rights reserved/).click({ clickCount: 10 });
  await expect(words(page, 'Hello Debug!')).toBeVisible();
  await back();
  await tab(page, 'Home');

  await show();
  await flip('FORCE_ARTICLE_WEBVIEWS');
  await services.openLink(STORM);
  await expect(page.locator('iframe[src*="saldervlei-storm-live"]')).toBeVisible();
  // One step back from the article lands on the panel again, which is why a language can be chosen
  // without another show.
  await back();
  await choose('Language', 'af');
  await back();
  await expect(words(page, 'Teken in').first()).toBeVisible();
  await expect(cards(page).getByText('REGSTREEKS').first()).toBeVisible();
  await picture('debug-afrikaans');

  await show();
  // This comes last because the screen it brings up has no tabs left to go on with.
  await button('View').click();
  await expect(page.getByRole('tablist')).toHaveCount(0);
  await picture('debug-force-update');
});

test('the payment switches put plans on sale in a store’s build, and lead from card to debit order', async ({
  open,
  page,
}) => {
  const { button, flip, show, back } = panelOf(page);
  await open({ store: 'google' });
  await show();
  await flip('ALLOW_ALL_PAYMENTS');
  await back();
  await tab(page, 'Profile');
  await words(page, 'Subscribe to Zentora').first().click();
  await expect(button('Subscribe now')).toBeVisible();

  // Opens the app a second time as another reader and in another store's build, so the panel has
  // to be brought up again before the next switch.
  await open({ as: 'suspended', store: 'other' });
  await show();
  await flip('ENABLE_SWITCH_PAYMENT');
  await back();
  await tab(page, 'Profile');
  await words(page, 'My Zentora Subscription').click();
  await button('Edit').click();
  await button('Payment Method').click();
  await page.getByRole('radio', { name: 'Debit Order' }).click();
  await expect(inReach(page.getByRole('heading', { name: 'Debit Order' }))).toBeVisible();
});

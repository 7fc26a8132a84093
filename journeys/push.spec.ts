/*
 * Checks in a browser what follows from a reader's answer about notifications: after a no the
 * device is not registered, after a yes it is, and messages arrive. The last test shows a notice
 * for a yearly plan. The tests read the screen, the recorded requests and the browser's storage,
 * and poll for what comes later than the press. Where a test opens the app a second time, it
 * checks that the first answer is remembered.
 */
import { expect, test } from './journey';
import { atRest, cards, words } from './reading';

test('a reader says no, then yes in the settings: nothing is registered, and no start asks again', async ({
  open,
  page,
  services,
  picture,
}) => {
  await open({ notifications: 'ask' });
  await expect(page.getByRole('alertdialog', { name: 'Allow Zentora to send you notifications?' })).toBeVisible();
  await picture('push-question');
  await page.getByRole('button', { name: "Don't allow" }).click();

  const allow = page.getByRole('switch', { name: 'All Zentora notifications' });
  await expect(allow).not.toBeChecked();
  await picture('push-settings');
  await allow.check();
  await page.getByRole('button', { name: 'Back to the app' }).click();
  // The refusal must be in storage before the app opens again, or the new start might not know of
  // it.
  await page.waitForFunction(() => localStorage.getItem('persist:root')?.includes('denied'));

  await open({ notifications: 'ask' });
  // The story opens on this second start without any question having been answered.
  await cards(page).filter({ hasText: 'Water bill passes' }).first().click();
  await expect(words(page, /Every household in the country/).first()).toBeVisible();
  // Tags need no registration: every start without a reader switches the traffic's topics off.
  const asked = (await services.requests()).filter(({ service }) => service === 'push');
  expect(asked.filter(({ path }) => !path.endsWith('/tags'))).toEqual([]);
});

test('a reader says yes, opens a notification, and reads on among the recommendations', async ({
  open,
  page,
  services,
  picture,
}) => {
  await open({ notifications: 'ask' });
  await page.getByRole('button', { name: 'Allow', exact: true }).click();
  // Gives undefined until such a request exists, which keeps the polls below waiting.
  const sent = async (what: string) => (await services.requests()).find(({ path }) => path.endsWith(what));
  // Entertainment starts switched off, which is why the message about the tart must not arrive
  // later on.
  const body = { topic_zentora_all_users: 1, topic_zentora_entertainment: 0 };
  await expect.poll(() => sent('/tags')).toMatchObject({ body });
  // Messages reach only a registered device. Its tags may be there before.
  await expect.poll(() => sent('/registration')).toMatchObject({ status: 200 });

  const { content } = services.addresses.services;
  // Encoding turns the slashes of the section into %2F, so that /zentora/topstories/mobile stays
  // one part of the path.
  const top = `/v2/articles/category/${encodeURIComponent('/zentora/topstories/mobile')}?pageNumber=1&pageSize=12`;
  const stories: { id: string; title: string }[] = await (await fetch(content.live + top)).json();
  const userdata = {
    notificationType: 'Article',
    articleId: stories.find(({ title }) => /^Water bill/.test(title))?.id,
  };
  // Sent before the message that is wanted: once that one shows, this one is missing because of
  // its topic and not because it is late.
  await services.push({ topic: 'topic_zentora_entertainment', title: 'A tart for Sunday' });
  await services.push({
    topic: 'topic_zentora_breaking_news',
    title: 'Water bill passes',
    message: 'What changes at home.',
    userdata,
  });
  const notifications = page.getByRole('region', { name: 'Notifications' });
  await expect(notifications).toContainText('Water bill passes');
  await expect(notifications).not.toContainText('tart');
  await atRest(notifications.getByRole('button', { name: 'Dismiss' }));
  await picture('push-notification');

  await notifications.getByRole('button', { name: /Water bill passes/ }).click();
  await expect(words(page, /Every household in the country will have a legal right/).last()).toBeVisible();
  // The recorder keeps the calls to the analytics, where the title is in lower case.
  const told = async () => (await fetch(`${services.addresses.recorder}/calls?sdk=firebase analytics`)).text();
  await expect.poll(told).toContain('notification:water bill passes');

  const recommended = page.getByTestId('recommendation');
  await expect(recommended).toHaveCount(0);
  await page.mouse.move(200, 500);
  // The list grows as the reader goes on, so each try turns the wheel once more, 400 milliseconds
  // after the last, until twelve recommendations are drawn.
  await expect(async () => {
    await page.mouse.wheel(0, 1500);
    expect(await recommended.count()).toBeGreaterThanOrEqual(12);
  }).toPass({ intervals: [400] });
  await words(page, 'Recommended for you').evaluate((heading) => heading.scrollIntoView());
  await expect(recommended.nth(3)).toContainText('Paid content · Tafelkop Farms');
  await picture('recommendations');

  // nth counts from 0: the fourth recommendation is the paid one, and this is the third. Its title
  // is read before the press, to be compared with the heading of the story it opens.
  const title = await recommended.nth(2).locator('[dir]').first().innerText();
  await recommended.nth(2).click();
  await expect(page.getByRole('heading', { name: title })).toBeInViewport();
});

test('a reader with a yearly plan gets its notice at the start, and only once', async ({ open, page, picture }) => {
  await open({ as: 'debit order', notices: true });
  const notice = page.getByRole('dialog');
  await atRest(notice.getByRole('heading', { name: 'We write before your year renews' }));
  await picture('notice');
  await notice.getByRole('button', { name: 'Got it' }).click();
  await expect(notice).toHaveCount(0);
  // The notice is remembered under this name. An app opened before it is stored could show the
  // notice again.
  await page.waitForFunction(() => localStorage.getItem('persist:root')?.includes('yearly-renewal-letter'));

  await open();
  await cards(page).filter({ hasText: 'Water bill passes' }).first().click();
  await expect(words(page, /Every household in the country/).first()).toBeVisible();
  // Looked for only after a story has opened, when a notice at the start would have had time to
  // appear.
  await expect(notice).toHaveCount(0);
});

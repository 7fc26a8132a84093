/*
 * Tests what surrounds the app while somebody tries it out: the control page with its mails,
 * requests and configuration, the "No connection" switch, and web pages shown inside the app.
 * Links are handed to an app that is already running, either by a press on the control page or
 * through the services fixture. Results are read in the app, on the control page or directly from
 * the services, depending on which side must have changed.
 */
import { expect, test } from './journey';
import { cards, words } from './reading';

test('the control page hands a mail’s link to the running app, lists its requests and changes its configuration', async ({
  open,
  page,
  context,
  services,
}) => {
  const { email, password } = services.reader('registered');
  // Speaks to the identity service without the app, so that a mail and a recorded sign-in exist
  // before the app has opened.
  const identity = (operation: string, data: object) =>
    page.request.post(`${services.addresses.identity}/identitytoolkit.googleapis.com/v1/accounts:${operation}?key=k`, {
      data,
    });
  await identity('signInWithPassword', { email, password });
  await identity('sendOobCode', { requestType: 'PASSWORD_RESET', email });
  await open();
  // A mark on the window lasts only as long as the document. It is looked for at the end, where
  // its absence would mean that a link had reloaded the app.
  await page.evaluate(() => Object.assign(window, { isTheSameRun: true }));

  const desk = await context.newPage();
  await desk.goto(`${services.control}/#mail`);
  await desk.getByRole('link', { name: 'Open in the app' }).click();
  await expect(desk.getByText('The app that was opened last has it.')).toBeVisible();

  await desk.getByRole('link', { name: 'Requests' }).click();
  await expect(desk.getByText('content · live · 200').first()).toBeVisible();
  await desk.getByRole('searchbox').fill('signInWith');
  // Of all requests, the filter must leave just the sign-in made at the start, and its password
  // must be shown as hidden although it was sent in plain text.
  await expect(desk.getByRole('listitem')).toHaveCount(1);
  await expect(desk.getByRole('listitem')).toContainText('"password":"(hidden)"');

  await desk.getByRole('link', { name: 'Configuration' }).click();
  const field = desk.getByLabel('Remote configuration');
  await expect(field).toHaveValue(/featureGates/);
  await field.fill('{"topCommentCount": 3}');
  await desk.getByRole('button', { name: 'Save' }).click();
  await expect(desk.getByText('Saved.')).toBeVisible();
  // Read from the address that serves the configuration, not from the form. The saved text
  // replaces the former configuration as a whole, so no other key may remain.
  expect(await (await page.request.get(services.addresses.remoteConfig)).json()).toEqual({ topCommentCount: 3 });
  await desk.close();

  await services.openLink('/about-us');
  await expect(page.frameLocator('iframe[src*="about-us"]').getByRole('heading', { name: 'About' })).toBeVisible();
  expect(await page.evaluate(() => 'isTheSameRun' in window)).toBe(true);
});

test('with "No connection" nothing reaches a service, also after a reload', async ({
  app,
  noConnection,
  page,
  picture,
  services,
}) => {
  // Switched before the page is opened, so that even the first requests of the start have to be
  // held back.
  await noConnection(true);
  await page.setViewportSize({ width: 1000, height: 900 });
  await page.goto(app.address);
  const phone = page.frameLocator('iframe[title="Phone"]');
  const offline = phone.getByText('You are currently offline').first();
  await expect(offline).toBeVisible();
  await expect(page.getByRole('button', { name: /^Nobody/ })).toBeInViewport({ ratio: 1 });
  await expect(page.getByRole('switch', { name: 'No connection' })).toBeInViewport({ ratio: 1 });
  await page
    .getByRole('button', { name: /subscriber/ })
    .first()
    .click();
  // Changing the reader and pressing "Retry" are the two actions likeliest to send something, so
  // both are done before the log is read.
  await phone.getByRole('button', { name: 'Retry' }).first().click();
  await picture('no-connection');
  // The services' own paths for recording, answers, links and push are left out, since the test
  // and its page use them themselves. A path such as /links/x is dropped, while /linksx would
  // stay, because the word has to end there.
  const reached = (await services.requests()).filter(({ path }) => !/^\/(record|answers|links|push)\b/.test(path));
  expect(reached.map(({ path }) => path)).toEqual([]);

  // Without a reload, the list of articles has to appear as soon as the connection is back.
  await page.getByRole('switch', { name: 'No connection' }).uncheck();
  await expect(phone.getByTestId(/clickableArticleListItem$/).first()).toBeVisible();
});

test('a web page that can’t be loaded says so, and one that fails once comes after all', async ({
  noConnection,
  open,
  page,
  picture,
  services,
}) => {
  const apology = words(page, "Couldn't load this URL");
  await open();
  await expect(cards(page).first()).toBeVisible();
  // The frame's page is aborted at every attempt, so trying again can't help and the apology has
  // to be shown.
  await page.route('**/about-us*', (route) => route.abort());
  await services.openLink('/about-us');
  await expect(apology).toBeVisible();
  await picture('web-page-failed');
  await page.goBack();
  await expect(apology).toHaveCount(0);

  await page.unrouteAll();
  // Only the first request fails now. The test presses nothing afterwards, so the page has to be
  // fetched a second time without the reader's help.
  await page.route('**/about-us*', (route) => route.abort(), { times: 1 });
  await services.openLink('/about-us');
  await expect(page.frameLocator('iframe[src*="about-us"]').getByRole('heading', { name: 'About' })).toBeVisible();
  // The frame must be gone before the next link, or the page that has already loaded could hide
  // the failure expected there.
  await page.goBack();
  await expect(page.locator('iframe[src*="about-us"]')).toHaveCount(0);

  // The same apology by another way: here the switch cuts the connection, and no route is
  // involved.
  await noConnection(true);
  await services.openLink('/about-us');
  await expect(apology).toBeVisible();
});

/*
 * Feeds articles with embeds of its own making and checks what they can reach, where their links
 * lead and how their frames affect going back and loading. Answers from the services are replaced
 * or held up by routes that are set before the story is opened, since a route does not touch
 * requests already answered. Frames are told apart by a piece of their srcdoc or address.
 */
import { expect, test } from './journey';
import { inReach, words } from './reading';

const story = 'The town that bought its own power station, and what it pays now';

const theEnd = '<p>The end</p>';
/**
 * Each attempt has its own try, so a refusal does not stop the ones after it, and successes are
 * gathered in reached. The closing line is added only if the script gets to its end. The trap
 * object's toString and valueOf are numbers, so turning it into text or a number throws, which
 * would show up among the page errors if the app did so carelessly.
 */
const hostile = `<div data-embedqd="Custom"><p>A post</p><script>
  const reached = [];
  try { parent.document.title = 'taken'; reached.push('page'); } catch {}
  try { localStorage.length; reached.push('storage'); } catch {}
  try { document.cookie; reached.push('cookies'); } catch {}
  try { top.location.href = 'https://example.org'; } catch {}
  ReactNativeWebView.postMessage(JSON.stringify({ type: 'navigate', url: 'javascript:parent.taken = true' }));
  for (const page of ['loaded', 'size', 'navigate', 'message', 'constructor']) parent.postMessage({ page }, '*');
  const trap = { toString: 1, valueOf: 1 };
  for (const page of ['size', 'navigate', 'message', trap]) parent.postMessage({ page, data: trap, url: trap, id: trap, width: trap }, '*');
  document.body.append('Reached: ' + (reached.join() || 'nothing'));
</script></div>
<script>window.taken = true</script><p onclick="window.taken = true">Press<img src="x" onerror="window.taken = true"></p>
<p><a href="javascript:window.taken = true">A trap</a></p>`;

test('an embed shows itself in the article and reaches nothing else; its links open in the app', async ({
  open,
  page,
  services,
}) => {
  const { site } = services.addresses;
  const table = `<table><tr><td>More <a href="${site}/about-us">about us</a></td></tr></table>`;
  // Clicks its own link after a second without any reader. The Sport page is then expected inside
  // this same frame, while a link pressed by hand opens in the app.
  const impatient = `<div data-embedqd="Custom"><a href="${site}/sport/">Sport</a>
    <script>setTimeout(() => document.querySelector('a').click(), 1000)</script></div>`;
  await page.route('**/articles/**', async (route) => {
    const response = await route.fetch();
    const answer = await response.json().catch(() => undefined);
    // Only answers with a text body are changed. Other JSON passes as it came, and an answer that
    // is not JSON leaves json undefined, so the fetched response is used.
    const json = typeof answer?.body === 'string' ? { ...answer, body: table + hostile + impatient + theEnd } : answer;
    await route.fulfill({ response, json });
  });
  // Listening begins before the app opens, so errors thrown while it loads count too.
  const errors: string[] = [];
  page.on('pageerror', ({ message }) => errors.push(message));
  await open();
  await words(page, story).click();

  await expect(page.frameLocator('iframe[srcdoc*="A post"]').getByText('Reached: nothing')).toBeVisible();
  await expect(page.frameLocator('iframe[srcdoc*="Sport"]').getByRole('heading', { name: 'Sport' })).toBeVisible();
  await words(page, 'Press', { exact: true }).click();
  await words(page, 'A trap').click();
  await expect(words(page, 'The end', { exact: true })).toBeVisible();
  // Asks whether the name exists at all, so any of the attempts to set it would be noticed,
  // whatever the value.
  expect(await page.evaluate(() => 'taken' in window)).toBe(false);
  expect(await page.title()).not.toBe('taken');
  expect(errors).toEqual([]);

  await page.frameLocator('iframe[srcdoc*="about us"]').getByText('about us').click();
  await expect(page.frameLocator('iframe[src*="about-us"]').getByRole('heading', { name: 'About' })).toBeVisible();
});

test('one step back leaves a story, however often its drawings have told their height', async ({ open, page }) => {
  await page.setViewportSize({ width: 390, height: 3000 });
  await open();
  const card = words(page, 'The storm in pictures, posts and sound');
  await card.click();
  // Waits until a frame's address ends in a number from 4 to 9, so several changes of address have
  // happened. If each had added a step to the history, the single goBack below would not reach the
  // card.
  await expect.poll(() => page.frames().some((frame) => /#[4-9]$/.test(frame.url()))).toBe(true);
  await page.goBack();
  await expect(card).toBeInViewport();
});

test('a subscriber sees that a story with a page of its own is on its way, and gets it whole', async ({
  open,
  page,
  services,
}) => {
  await open({ as: 'subscriber' });
  // The promise puts its resolve function in here at once, so calling arrive later lets every held
  // request through.
  let arrive = () => {};
  const isLetThrough = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  await page.route('**/stories/**', (route) => isLetThrough.then(() => route.continue()));
  await services.openLink('/documentaries/documentary-steenkop-last-shift-20250101');
  const spinner = inReach(page.getByRole('progressbar'));
  // The frame need only be attached, as its page is still held back and the spinner stands in for
  // it.
  await expect(page.locator('iframe[src*="/stories/"]')).toBeAttached();
  await expect(spinner).toBeVisible();

  arrive();
  const ownPage = page.frameLocator('iframe[src*="/stories/"]');
  await expect(ownPage.getByRole('heading', { name: /^Eleven months underground/ })).toBeVisible();
  await expect(ownPage.getByText('The rest is for subscribers')).toHaveCount(0);
  await expect(spinner).toHaveCount(0);
});

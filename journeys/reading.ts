// What readers do and see on every screen.
import { expect, type Locator, type Page } from '@playwright/test';

/** Pages beside the shown one, and screens under it, stay drawn: they have the same cards and the same messages. */
export const inReach = (found: Locator) =>
  found.and(found.page().locator(':not([inert] *, [aria-hidden="true"] *)')).filter({ visible: true });

/** These words, where the reader can get at them. */
export const words = (page: Page, text: string | RegExp, options?: { exact: boolean }) =>
  inReach(page.getByText(text, options));

export const cards = (page: Page) => inReach(page.getByTestId(/clickableArticleListItem$/));

/** Presses a tab of the bar at the bottom. */
export const tab = (page: Page, name: string) => page.getByRole('tablist').last().getByRole('tab', { name }).click();

/** Presses the header's arrow, and waits until the page has left: on its way out it still takes touches. */
export const back = async (page: Page) => {
  const arrow = await inReach(page.getByRole('button', { name: 'Back', exact: true })).elementHandle();
  await arrow?.click();
  await page.waitForFunction((element) => !element?.isConnected, arrow);
  // A next press sooner than this would count as the second half of a double tap.
  await page.waitForTimeout(300);
};

/** Waits until something is in sight and has stopped moving, and gives its place. */
export const atRest = async (found: Locator) => {
  await expect(found).toBeInViewport();
  await found.evaluate(async (element) => {
    const place = () => JSON.stringify(element.getBoundingClientRect());
    for (let stillFrames = 0; stillFrames < 10; ) {
      const before = place();
      await new Promise(requestAnimationFrame);
      stillFrames = place() === before ? stillFrames + 1 : 0;
    }
  });
  return found.boundingBox();
};

/** Turns the wheel, and waits until the list has moved and been drawn. */
export const scrollBy = async (page: Page, points: number) => {
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, points);
  await page.evaluate(async () => {
    let stillFrames = 0;
    const moved = () => {
      stillFrames = 0;
    };
    addEventListener('scroll', moved, true);
    while (stillFrames++ < 5) await new Promise(requestAnimationFrame);
    removeEventListener('scroll', moved, true);
  });
};

/** Reads on until a list has drawn this row, and brings it to the middle of the screen. */
export const scrollTo = async (found: Locator) => {
  await expect(async () => {
    if ((await found.count()) === 0) await scrollBy(found.page(), 500);
    expect(await found.count()).toBeGreaterThan(0);
  }).toPass({ intervals: [50], timeout: 60_000 });
  await found.first().evaluate((element) => element.scrollIntoView({ block: 'center' }));
};

/** With a finger: a mouse marks text. */
export const drag = async (page: Page, from: [number, number], to: [number, number]) => {
  const touch = await page.context().newCDPSession(page);
  const at = (step: number) => [{ x: from[0] + (to[0] - from[0]) * step, y: from[1] + (to[1] - from[1]) * step }];
  await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) });
  for (let step = 1; step <= 8; step++) {
    await touch.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(step / 8) });
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
};

declare global {
  /** What the page has said so far with the role "alert", as a snackbar does. */
  var alerts: Set<string>;
}

/** Runs in a page before the app: a snackbar leaves after two seconds, and on a busy machine nobody looks in time. */
export const noteAlerts = () => {
  globalThis.alerts = new Set();
  const note = () => {
    for (const { textContent } of document.querySelectorAll('[role="alert"]')) alerts.add(textContent);
  };
  new MutationObserver(note).observe(document, { characterData: true, childList: true, subtree: true });
};

/** Waits until a snackbar or another alert has said this since the last `open`. It may have left again. */
export const says = (page: Page, text: string) =>
  expect.poll(() => page.evaluate(() => [...alerts])).toContainEqual(expect.stringContaining(text));

/** Fills in and sends the open sign-in form. A journey that only needs a reader begins with `open({ as })`. */
export const signIn = async (page: Page, { email, password }: { email: string; password: string }) => {
  const dialog = page.getByRole('dialog');
  await dialog.getByLabel(/email address/i).fill(email);
  await dialog.getByLabel('Enter your password').fill(password);
  await dialog.getByRole('button', { name: 'Sign in with email' }).click();
};

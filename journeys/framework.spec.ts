/*
 * One subscriber is followed from the start of the app through a return to it and a sign-out. The
 * journey compares three sources: the state that the app persists, the calls that the recorder
 * noted for the engagement SDK, and the token header of the products requests. Most of these
 * change some time after the action, so they are polled rather than read once.
 */
import { expect, test } from './journey';
import { words } from './reading';

test('the framework follows a reader in, over a restart and out again', async ({ open, page, services }) => {
  const { email } = services.reader('subscriber');
  // The stored root is JSON whose values are JSON texts again, hence the two parses. A missing
  // root or slice gives an empty object, so polling can begin before anything is stored.
  const stored = (slice: string) =>
    page.evaluate((name) => JSON.parse(JSON.parse(localStorage.getItem('persist:root') ?? '{}')[name] ?? '{}'), slice);
  const told = async () => {
    const calls: { call: string }[] = await (await fetch(`${services.addresses.recorder}/calls?sdk=engagement`)).json();
    return calls.map(({ call }) => call);
  };
  const tokensSent = async () =>
    (await services.requests('v2SubscriptionProductsPaywallIdGet')).map(({ headers }) => headers.qduat);
  // Plays the page being hidden and shown again. The property must stay configurable, or the next
  // round couldn't redefine it.
  const leaveAndReturn = () =>
    page.evaluate(() => {
      for (const value of ['hidden', 'visible']) {
        Object.defineProperty(document, 'visibilityState', { value, configurable: true });
        document.dispatchEvent(new Event('visibilitychange'));
      }
    });
  /** The token of the products request that a return to the app sets off. */
  const tokenAtReturn = async () => {
    // Counted before leaving, so that an older request isn't taken for the one that the return
    // sets off.
    const { length } = await tokensSent();
    await leaveAndReturn();
    await expect.poll(async () => (await tokensSent()).length).toBeGreaterThan(length);
    return (await tokensSent()).at(-1);
  };

  // The news doesn't wait for the products.
  await services.fault({ operation: 'v2SubscriptionProductsPaywallIdGet', delay: 30_000, times: 2 });
  await open({ as: 'subscriber' });
  await expect(words(page, 'Water bill passes')).toBeVisible();
  expect((await tokensSent())[0]).toBe('');
  await expect.poll(() => stored('authentication')).toMatchObject({ user: { email, signInProvider: 'email' } });
  await expect
    .poll(() => stored('deviceInfo'))
    .toMatchObject({ bundleId: expect.stringMatching(/./), advertisingId: expect.any(String) });
  await expect.poll(() => stored('engagement')).toMatchObject({ contentCards: { HomeBanner: {} } });
  await expect.poll(told).toEqual(expect.arrayContaining(['setIAMStatus', 'changeUser', 'getCachedContentCards']));

  const token = String(await tokenAtReturn());
  expect(token).toMatch(/^ey/);
  // The token travels in the header but must stay out of the persisted state.
  expect(await page.evaluate(() => localStorage.getItem('persist:root'))).not.toContain(token);

  await page.evaluate(() => postMessage({ type: 'sign-out' }, origin));
  await expect.poll(() => stored('authentication')).toMatchObject({ user: null });
  await expect.poll(told).toContain('wipeData');
  expect(await tokenAtReturn()).toBe('');
});

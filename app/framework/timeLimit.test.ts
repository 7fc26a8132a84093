/*
 * Checks that a read which gets no answer fails with a network error after exactly 30 seconds,
 * while requests that change something are left open. A session check that hangs may fail too, but
 * the user stays signed in.
 */
import { network, startApp, wait } from '../../start/testing';
import { getUser } from '../auth';
import { ArticleApi, ProfileApi, SubscriptionApi } from '.';

test.each<[string, () => Promise<unknown>, string | undefined]>([
  ['an article', () => ArticleApi.getArticle('7'), 'Network Error'],
  ['the plans on sale', () => SubscriptionApi.getPaywallProducts(2), 'Network Error'],
  ['a bookmark’s removal', () => ProfileApi.removeBookmark('7'), undefined],
  ['the opening of an account, though a GET', () => SubscriptionApi.accountCreate(2), undefined],
])('a request for %s that is never answered', async (_, ask, endsWith) => {
  await startApp();
  network.hold(/./);
  let message: string | undefined;
  // Not awaited: a request without a limit never settles, and the test would hang with it.
  ask().catch((error) => {
    message = error.message;
  });
  await wait(29_999);
  expect(message).toBeUndefined();
  // 29 999 ms have passed, so 1 ms more reaches the limit of 30 000. The others must stay silent
  // for ten further minutes.
  await wait(endsWith ? 1 : 600_000);
  expect(message).toBe(endsWith);
});

test('a session check that is never answered signs nobody out', async () => {
  const app = await startApp();
  network.hold(/^GET \/v1\/session/);
  await app.signIn();
  await wait(31_000);
  expect(app.typesSeen()).toContain('auth/VALIDATE_USER_SESSIONS_FAILED');
  expect(getUser(app.getState())).not.toBeNull();
});

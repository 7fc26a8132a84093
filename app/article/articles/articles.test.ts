/*
 * Starts the whole app for each test and drives its articles by dispatching actions, while a faked
 * network records the calls and gives the answers. `begin` sets up two articles, "a" and "b", with
 * a different body at each of the two addresses, so that the body in the store tells which address
 * was asked. What comes of an action is read through the selectors, through the list of calls, or
 * through the actions that passed since. Time moves on by `wait`, which the cases about tokens,
 * polling and missing answers depend on.
 */
import { ANNA, type Answer, identity, network, startApp, wait } from '../../../start/testing';
import { expireUser, signOut } from '../../auth';
import { connectionChanged } from '../../core/network/slice';
import { ArticlesActions } from './actions';
import { ArticlesSelectors } from './slice';

const full = (id: string) => `GET /v2/articles/${id}`;
const redacted = (id: string) => `GET /v2/redacted/articles/${id}`;
/**
 * Both `zq_articles` and `zq_subscribed` are needed for the full text. A row below that has only
 * the first gets the redacted one.
 */
const subscriber = { zq_userType: 3, zq_articles: 'true', zq_subscribed: 'true' };

beforeEach(() => {
  for (const method of ['warn', 'error', 'log'] as const) jest.spyOn(console, method).mockImplementation(() => {});
});

/**
 * Without a `reader` nobody is signed in, and articles come from the redacted address. A test that
 * needs another answer sets it after this call, in place of the one given here.
 */
const begin = async (reader?: Record<string, unknown>) => {
  const app = await startApp({ reader });
  for (const id of ['a', 'b']) {
    network.answer(full(id), { data: { id, title: id, body: 'all of it' } });
    network.answer(redacted(id), { data: { id, title: id, body: 'a little' } });
  }
  return {
    ...app,
    // The pattern matches the full, the redacted and the live addresses alike, so a length of 1
    // also proves that no second service was tried.
    asked: () => network.calls(/article/),
    bodyOf: (id: string) => ArticlesSelectors.article(id, app.getState())?.body,
    // The store holds either `true` or no entry at all, hence the fallback to `false`.
    isLoading: (id: string) => ArticlesSelectors.loading(id, app.getState()) ?? false,
  };
};

/** A service that answers when the test says so. */
const late = (call: string, answer: Answer) => {
  // `held[0]` is looked up when the returned function runs, because the request is made only after
  // `late` has returned.
  const held = network.hold(call);
  return () => held[0]?.answer(answer);
};

test.each([
  ['nobody', undefined, 'a little'],
  ['a reader who is registered', { zq_userType: 1, zq_registered: 'true' }, 'a little'],
  ['one who may read articles but has not subscribed', { zq_userType: 1, zq_articles: 'true' }, 'a little'],
  ['a subscriber', subscriber, 'all of it'],
])('%s gets the text that is theirs', async (_, claims, body) => {
  // The second fetch finds the article in the store and is dropped, which is why one call is
  // counted after two dispatches.
  const app = await begin(claims);
  app.dispatch(ArticlesActions.fetchArticle('a'));
  await wait();
  expect(app.bodyOf('a')).toBe(body);
  app.dispatch(ArticlesActions.fetchArticle('a'));
  await wait();
  expect(app.asked()).toHaveLength(1);
});

test('articles that wait for a token all come, after one renewal', async () => {
  const app = await begin(subscriber);
  // With the user expired, both articles have to wait for a token. They share one renewal, so the
  // action for it is seen once, and no article has been asked for by then.
  app.dispatch(expireUser());
  app.since();
  app.dispatch(ArticlesActions.fetchArticle('a'));
  app.dispatch(ArticlesActions.fetchArticle('b'));
  expect(app.asked()).toEqual([]);
  expect(app.typesSince().filter((type) => type === 'auth/REFRESH_AUTH_TOKEN')).toHaveLength(1);
  await wait(3000);
  expect([app.bodyOf('a'), app.bodyOf('b')]).toEqual(['all of it', 'all of it']);
});

// `after` is the time at which the request must go out. For 30_000 the test waits 29_999 ms and
// finds no call, then 1 ms more and finds one. For 0 the call is there at once, and the extra
// millisecond must not add a second.
test.each([
  ['without a connection', false, 0],
  ['with a token that never comes', true, 30_000],
])('%s an article is asked for all the same', async (_, isConnected, after) => {
  const app = await begin(subscriber);
  // A promise that never settles keeps the renewal hanging, so only the time limit can let the
  // article through.
  identity.tokens.next = () => new Promise(() => {});
  app.dispatch(expireUser());
  app.dispatch(connectionChanged(isConnected));
  app.dispatch(ArticlesActions.fetchArticle('a'));
  await wait(Math.max(0, after - 1));
  expect(app.asked()).toHaveLength(after ? 0 : 1);
  await wait(1);
  expect(app.asked()).toHaveLength(1);
});

test('what was on its way for the former reader is thrown away and loaded for the new one', async () => {
  // Signing in clears the articles while "a" is still on its way, so its load starts again and now
  // picks the full address. The redacted answer released afterwards has no listener left and must
  // not replace the full body.
  const app = await begin();
  const answerRedacted = late(redacted('a'), { data: { id: 'a', body: 'a little' } });
  app.dispatch(ArticlesActions.fetchArticle('a'));
  await wait();
  await app.signIn(subscriber);
  await answerRedacted();
  expect(app.bodyOf('a')).toBe('all of it');

  const answerFull = late(full('b'), { data: { id: 'b', body: 'all of it' } });
  app.dispatch(ArticlesActions.fetchArticle('b'));
  await wait();
  app.dispatch(signOut());
  await wait(2000);
  await answerFull();
  // "a" had already arrived when the reader signed out, so it is cleared and nobody asks for it
  // again. "b" was still loading, so it starts anew and ends with the redacted body and no loading
  // mark.
  expect([app.bodyOf('a'), app.bodyOf('b'), app.isLoading('b')]).toEqual([undefined, 'a little', false]);
});

test('who subscribes while signed in gets the articles anew', async () => {
  const app = await begin({ zq_userType: 1, zq_registered: 'true' });
  app.dispatch(ArticlesActions.fetchArticle('a'));
  await wait();
  expect(app.bodyOf('a')).toBe('a little');
  // The new claims reach the app only with a renewed token, so the user is expired and the renewal
  // is asked for by hand.
  identity.giveClaims(ANNA, subscriber);
  app.dispatch(expireUser());
  app.dispatch({ type: 'auth/REFRESH_AUTH_TOKEN' });
  await wait(3000);
  // No load was under way, so the purge leaves an empty place. The full text comes with the next
  // fetch.
  expect(app.bodyOf('a')).toBeUndefined();
});

test.each<[string, Answer, string]>([
  ['no connection', 'no connection', 'Network Error'],
  ['an empty answer', { data: '' }, 'The answer holds no article'],
])('%s is kept as the article’s failure until it is asked for again', async (_, answer, message) => {
  const app = await begin();
  network.answer(redacted('a'), answer);
  app.dispatch(ArticlesActions.fetchArticle('a'));
  await wait();
  const failure = ArticlesSelectors.error('a', app.getState());
  // The outer message names the load that failed, the inner one is that of the error as it was
  // thrown.
  expect(failure).toMatchObject({ message: 'Failed to Load Redacted Article', error: { message } });
  network.answer(redacted('a'), { data: { id: 'a', body: 'a little' } });
  app.dispatch(ArticlesActions.fetchArticle('a'));
  // Checked before any waiting: the failure goes when the new load starts, not when its answer
  // comes.
  expect(ArticlesSelectors.error('a', app.getState())).toBeUndefined();
  await wait();
  expect(app.bodyOf('a')).toBe('a little');
});

test('a failure ends when the article comes by another way', async () => {
  const app = await begin();
  network.answer(redacted('a'), 'no connection');
  app.dispatch(ArticlesActions.fetchArticle('a'));
  await wait();
  app.dispatch(ArticlesActions.loadArticleComplete({ id: 'a', title: 'a', body: 'a little' }));
  expect([app.bodyOf('a'), ArticlesSelectors.error('a', app.getState())]).toEqual(['a little', undefined]);
});

// All three are asked for in one go, so the case also shows that one failure neither stops the
// others nor ends the effect that serves them.
test('a pushed article opens its screen, and one that fails or comes back empty opens none', async () => {
  const app = await begin(subscriber);
  network.answer(full('b'), { status: 500 });
  network.answer(full('c'), { data: '' });
  for (const id of ['a', 'b', 'c']) app.dispatch(ArticlesActions.fetchArticleAndNavigate(id));
  await wait();
  const opened = app.since().filter(({ type }) => type === 'navigation/NAVIGATE');
  expect(opened.map(({ payload }) => [payload.route, payload.data.articleSummary.body, payload.options.key])).toEqual([
    ['app/Article', 'all of it', 'a'],
  ]);
  // An empty answer counts as a failure just like a status of 500, and each is kept under the id
  // that was asked for.
  for (const id of ['b', 'c'])
    expect(ArticlesSelectors.error(id, app.getState())?.message).toBe('Failed to Load Article');
});

test('one live article is followed at a time, every ten seconds, and an answer that is overtaken doesn’t count', async () => {
  const app = await begin();
  const live = (id: string) => `GET /v2/livearticle/${id}`;
  network.answer(live('a'), { data: { items: [{ id: 1 }] } });
  network.answer(live('b'), { data: { items: [{ id: 2 }] } });
  const count = (id: string) => app.asked().filter((call) => call === live(id)).length;
  const posts = () => ArticlesSelectors.getLiveArticle(app.getState()).items?.map(({ id }) => id);

  // The first request goes out at once and the next ones after 10 and 20 seconds, which makes
  // three calls in 20 seconds.
  app.dispatch(ArticlesActions.loadLiveArticle('a', 10));
  await wait(20_000);
  expect([count('a'), posts()]).toEqual([3, [1]]);
  // The request at 30 seconds is held. The one at 40 seconds takes its place and brings post 3, so
  // post 9 arrives too late to be stored.
  const answerTooLate = late(live('a'), { data: { items: [{ id: 9 }] } });
  await wait(10_000);
  network.answer(live('a'), { data: { items: [{ id: 3 }] } });
  await wait(10_000);
  await answerTooLate();
  expect(posts()).toEqual([3]);
  app.dispatch(ArticlesActions.loadLiveArticle('b', 10));
  await wait(10_000);
  // "a" was asked for at 0, 10, 20, 30 and 40 seconds and never after "b" took over. "b" was asked
  // for at once and again ten seconds later.
  expect([count('a'), count('b'), posts()]).toEqual([5, 2, [2]]);
});

test('after a page of a live article that failed the next one starts without its error', async () => {
  const app = await begin();
  const more = 'GET /v2/livearticle/more/a';
  network.answer(more, { status: 500 });
  app.dispatch(ArticlesActions.loadMoreLiveArticleItems('a', 2, 10));
  await wait();
  const state = () => ArticlesSelectors.getMoreLiveArticleItems(app.getState());
  expect(state()).toMatchObject({ error: true, loading: true });
  network.answer(more, { data: { items: [{ id: 7 }] } });
  app.dispatch(ArticlesActions.loadMoreLiveArticleItems('a', 2, 10));
  expect(state()).toMatchObject({ error: false, loading: true });
  await wait();
  // `toEqual` checks the whole object: the article and page asked for stay in the state beside the
  // items.
  expect(state()).toEqual({ articleId: 'a', pageNumber: 2, items: [{ id: 7 }], error: false, loading: false });
});

test('an article that is never answered stops loading, and can be asked for again', async () => {
  const app = await begin();
  network.hold(redacted('a'));
  app.dispatch(ArticlesActions.fetchArticle('a'));
  await wait(30_000);
  // The second fetch depends on this: while the loading mark stands, `fetchArticle` drops every
  // further request for the same id.
  expect(app.isLoading('a')).toBe(false);
  network.answer(redacted('a'), { data: { id: 'a', body: 'a little' } });
  app.dispatch(ArticlesActions.fetchArticle('a'));
  await wait();
  expect(app.bodyOf('a')).toBe('a little');
});

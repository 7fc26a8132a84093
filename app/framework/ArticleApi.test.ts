/** @jest-environment node */
import { startServices } from '../../services/local/testing';
import type { AuthUser } from '../auth';

/**
 * Only types are imported above; the modules themselves are loaded in beforeAll.
 */
let services: Awaited<ReturnType<typeof startServices>>;
let framework: typeof import('.');
let hold: (claims: string[]) => void;

beforeAll(async () => {
  services = await startServices();
  // Required here because an import at the top would load the app's modules before the local
  // services have started.
  framework = require('.');
  // Network and clock are the real ones here, and so the store is the app's own.
  require('../../product');
  const { store } = require('../../start/store') as typeof import('../../start/store');
  const { userChanged } = require('../auth') as typeof import('../auth');
  // Puts a reader with these claims into the store, where the article calls look them up:
  // ['zq_articles'] becomes { zq_articles: 'true' }.
  hold = (held) => {
    const claims = Object.fromEntries(held.map((claim) => [claim, 'true']));
    store.dispatch(userChanged({ email: 'anna@readers.test', claims } as AuthUser));
  };
}, 60_000);
// Each test begins with a reader who holds no claims. The spy silences the expected error logs and
// lets a test read them.
beforeEach(() => {
  hold([]);
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
});
afterAll(() => services.stop());

/**
 * Turns a rejection into a value and a success into undefined, so a call that succeeds
 * unexpectedly fails the match.
 */
const failure = (call: Promise<unknown>) =>
  call.then(
    () => undefined,
    (error) => error,
  );
/**
 * What the local services have received since their last reset, which shows whether a call left
 * the app at all.
 */
const operations = () =>
  services.ask<{ operation: string }[]>('/requests').then((all) => all.map(({ operation }) => operation));

const liveCard = async () =>
  (await framework.ArticleApi.articlesByCategory('/zentora/topstories/mobile/')).find(({ title }) =>
    title.startsWith('Storm keeps'),
  );

// All four spellings come to "/zentora/politics", since a missing leading slash is added and a
// trailing one dropped.
it.each([
  ['/zentora/politics/', 'zentora/politics'],
  ['zentora/politics/', '/zentora/politics'],
])('asks for the same stream by %s and %s', async (one, other) => {
  const first = await framework.ArticleApi.articlesByCategory(one);
  // No page size is passed, so this is the default of 15.
  expect(first).toHaveLength(15);
  expect(await framework.ArticleApi.articlesByCategory(other)).toEqual(first);
});

it('lower-cases the keys of extended properties, of a card and of an article', async () => {
  expect((await liveCard())?.extendedProperties).toEqual({ live: 'Updates' });
  const { id = '' } = (await framework.ArticleApi.search('Kalahari'))?.[0] ?? {};
  // Without claims getArticle takes the redacted way, so the keys are lower-cased there as well.
  expect((await framework.ArticleApi.getArticle(id)).extendedProperties).toMatchObject({ raceid: '1104' });
});

describe('full or redacted', () => {
  const locked = 'formulaone-kyalami-bid-r640-million-20260101';
  const address = () => `${services.addresses.site}/sport/formulaone/${locked}`;
  // Functions, so that each request starts after hold has set the claims. The id isn't known
  // beforehand and is taken from the article found by address.
  const calls = {
    address: () => framework.ArticleApi.getArticleByUrl(address()),
    name: () => framework.ArticleApi.getArticleByPermatitle(locked),
    id: async () => framework.ArticleApi.getArticle((await calls.address()).id),
  };

  // By id and by address both claims are needed. By name zq_articles is enough, and zq_subscribed
  // alone is not.
  it.each<[keyof typeof calls, string[], boolean]>([
    ['id', [], false],
    ['id', ['zq_articles'], false],
    ['id', ['zq_articles', 'zq_subscribed'], true],
    ['address', ['zq_articles'], false],
    ['address', ['zq_articles', 'zq_subscribed'], true],
    ['name', ['zq_subscribed'], false],
    ['name', ['zq_articles'], true],
  ])('by %s with the claims %j: the whole text %s', async (by, held, isFull) => {
    hold(held);
    const { body = '' } = await calls[by]();
    // The first phrase stands in the full text alone. The second stands in both, which proves that
    // a redacted article still has a body.
    expect(body.includes('What has to be built')).toBe(isFull);
    expect(body).toContain('The figure is on page 71');
  });
});

it('searches for what the reader typed, and for nothing without asking', async () => {
  await services.reset();
  expect(await framework.ArticleApi.search('')).toEqual([]);
  expect(await operations()).toEqual([]);
  // A space is not the empty text, so it is sent. With the next term that makes the two recorded
  // requests.
  expect(await framework.ArticleApi.search(' ')).toEqual([]);
  expect(await framework.ArticleApi.search('a/b?c & "d"')).toEqual([]);
  expect(await operations()).toEqual(['v2SearchPost', 'v2SearchPost']);
  // The explicit page size of 50 leaves room for more than 15 results; the default of 10 would
  // not.
  expect((await framework.ArticleApi.articlesByKeyword('Topics', 'traffic', 1, 50))?.length).toBeGreaterThan(15);
});

it('gives the article of a valid gift, and the name of a lapsed one', async () => {
  const valid = await framework.ArticleApi.getGiftedArticle('gift-valid', 2);
  expect(valid.data.article?.title).toContain('Kyalami');
  const lapsed = await framework.ArticleApi.getGiftedArticle('gift-lapsed', 2);
  // The answer is compared whole: a lapsed gift has no article field, only the permatitle by which
  // the article can still be asked for.
  expect(lapsed.data).toEqual({ giftedArticleData: { permatitle: valid.data.article?.permatitle } });
});

it('adds a post to a live article', async () => {
  const { id = '' } = (await liveCard()) ?? {};
  const before = (await framework.ArticleApi.getLiveArticle(id, undefined, 10)).items ?? [];
  await services.ask('/live', { article: id, text: 'The wind has gone home.' });
  const after = (await framework.ArticleApi.getLiveArticle(id, undefined, 10)).items ?? [];
  expect(after[0]?.text).toBe('The wind has gone home.');
  // A page holds ten posts, so the new one pushes the tenth off it and nine are left to compare.
  expect(after.slice(1)).toEqual(before.slice(0, 9));
  const older = (await framework.ArticleApi.getMoreLiveItems(id, 2, 10)).items ?? [];
  // That tenth post now opens page 2.
  expect(older[0]).toEqual(before[9]);
  // A page past the end is an empty list, not a failure.
  expect((await framework.ArticleApi.getMoreLiveItems(id, 99, 10)).items).toEqual([]);
});

describe('headers and failures', () => {
  const stream = () => framework.ArticleApi.articlesByCategory('/zentora/news/');
  const operation = 'v2ArticlesCategoryBreadcrumbGet';

  it('sends a token from the next call on', async () => {
    await services.reset();
    framework.ApiManager.setToken('first');
    // Not awaited until the token has changed: the request must keep the header with which it
    // began.
    const underWay = stream();
    framework.ApiManager.setToken('');
    await underWay;
    await stream();
    framework.ApiManager.setToken(null);
    await stream();
    const tokens = (await services.requests(operation)).map(({ headers }) => headers.qduat);
    // The empty token is sent as an empty header, and only null leaves the header out.
    expect(tokens).toEqual(['first', '', undefined]);
  });

  // Under status 300 the exception header makes an ApiError, and retry depends on the exact case
  // of "TimeoutPolicy". At 500 the status decides, whatever the header says. Undefined in the last
  // column means that retry isn't checked.
  it.each([
    [{ status: 204, headers: { 'x-exception-message': 'Gone' } }, 'ApiError', 'Gone', false],
    [{ headers: { 'x-exception-message': 'TimeoutPolicy hit' } }, 'ApiError', 'TimeoutPolicy hit', true],
    [{ headers: { 'x-exception-message': 'timeoutpolicy hit' } }, 'ApiError', 'timeoutpolicy hit', false],
    [
      { status: 500, headers: { 'x-exception-message': 'Gone' } },
      'HttpError',
      expect.stringContaining('code 500'),
      undefined,
    ],
    [{ drop: true }, 'HttpError', 'Network Error', undefined],
    [{ body: '{"items": []}' }, 'Error', expect.stringContaining('is no list'), undefined],
  ])('after %j rejects with an %s', async (fault, name, message, retry) => {
    framework.ApiManager.setToken('secret-token');
    await services.fault({ operation, ...fault });
    const error = await failure(stream());
    expect(error).toMatchObject({ name, message, ...(retry !== undefined && { retry }) });
    // An ApiError carries the answer and its message is logged, so both places are searched for
    // the token.
    expect(JSON.stringify([error, jest.mocked(console.error).mock.calls])).not.toContain('secret');
    framework.ApiManager.setToken(null);
    // The fault was used up by the one call, so the same stream now arrives.
    expect(await stream()).toHaveLength(15);
  });

  it('takes an empty exception header for none', async () => {
    await services.fault({ operation, headers: { 'x-exception-message': '' } });
    expect(await stream()).toHaveLength(15);
  });
});

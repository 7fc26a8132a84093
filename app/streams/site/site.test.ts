/*
 * Runs the app's store on a small site tree and checks which pages home gets from it and which
 * stream then becomes active. Tests dispatch a choice of site, a finished navigation or a page
 * change, then read the outcome from selectors or from the recorded actions. Each test starts its
 * own store, so a site or index chosen in one does not reach the next.
 */
import { startApp } from '../../../start/testing';
import type { SitemapEntry } from '../../core/config';
import { configGet } from '../../core/config';
import { RouteActions, RouteNames } from '../../navigation';
import { getHomePages } from './pages';
import { pageChange, selectedIndex, selectSite } from './slices';

jest.spyOn(console, 'warn').mockImplementation(() => {});

const row = (id: string, change: Partial<SitemapEntry> = {}) =>
  ({
    id,
    name: id,
    url: `/${id}/`,
    contentUrl: `${id}.example`,
    type: 'category',
    parent: null,
    children: [],
    ...change,
  }) as unknown as SitemapEntry;
/**
 * `gone` is listed as a child but has no row, and `two` stands twice under `zentora` and once
 * under itself: these are the lists that childPages has to filter.
 */
const sitemap = Object.fromEntries(
  [
    row('zentora', { type: 'site', children: ['gone', 'one', 'two', 'two'] }),
    row('one', { parent: 'zentora', seoTitle: 'One | Site' }),
    row('two', { parent: 'zentora', type: 'site', children: ['gone', 'two'] }),
    row('alone', { type: 'site', children: ['gone'] }),
    row('single', { type: 'individual_stream' }),
    row('outside', { type: 'webview' }),
  ].map((entry) => [entry.id, entry]),
);

const start = async () => {
  const started = await startApp({ config: { sitemap } });
  // Reads `seen` anew at each call, so it must be called after the dispatch.
  const activations = () =>
    started.seen.filter(({ type }) => type === 'article-stream/ACTIVATE_STREAM').map(({ payload }) => payload);
  return { ...started, activations };
};

test.each<[string, string | undefined, Partial<Record<string, string>>]>([
  ['zentora', undefined, { stream: '/one/', siteId: 'one', type: 'category', seoTitle: 'One | Site' }],
  ['ZENTORA', 'two', { stream: '/two/', type: 'site' }],
  ['zentora', 'unknown', { stream: '/one/' }],
  ['alone', undefined, { stream: '/alone/', type: 'site' }],
  ['single', undefined, { stream: '/single/', type: 'category' }],
  ['outside', undefined, { stream: '/one/' }],
  ['nowhere', undefined, { stream: '/one/' }],
])('choosing the site %s with %s opens a stream that exists', async (site, selected, expected) => {
  const { store, activations } = await start();
  store.dispatch(selectSite(site, selected));
  // One entry in the list also means that the choice activates one stream and no more. The source
  // equals the stream, as in activationOf.
  expect(activations()).toEqual([expect.objectContaining({ source: expected.stream, ...expected })]);
});

test('pages are the sections that exist, each once; a site without any is a page itself', async () => {
  const { store } = await start();
  const ids = () => getHomePages(store.getState()).map(({ id, type }) => `${id} ${type}`);
  expect(ids()).toEqual(['one category', 'two site']);
  store.dispatch(selectSite('alone'));
  expect(ids()).toEqual(['alone category']);
  // The page is a copy with the type `category`; the entry in the configuration must stay a
  // `site`.
  expect(configGet().sitemap.alone?.type).toBe('site');
});

test.each([
  ['two', 1],
  ['/two/', 1],
  ['gone', 0],
])('a request for the section %s opens its page', async (selectedStream, page) => {
  const { store } = await start();
  const { payload } = RouteActions.Home({ siteId: 'zentora', selectedStream });
  store.dispatch({ type: RouteNames.NAVIGATE_COMPLETE, payload });
  expect(selectedIndex(store.getState())).toBe(page);
});

test('a page change activates the page that is shown, and logs a swipe', async () => {
  const { store, seen, activations } = await start();
  store.dispatch(pageChange({ toPage: 1, fromPage: 0, swipe: true }));
  store.dispatch(pageChange({ toPage: 0, fromPage: 1, swipe: false }));
  // The site has two pages, so index 7 activates nothing and logs no swipe although `swipe` is
  // true.
  store.dispatch(pageChange({ toPage: 7, fromPage: 0, swipe: true }));
  expect(activations()).toMatchObject([
    { source: '/one/', stream: '/two/', siteId: 'zentora' },
    { source: '/two/', stream: '/one/', siteId: 'zentora' },
  ]);
  const swipes = seen.filter(({ payload }) => payload?.analyticsName === 'category_swipe');
  expect(swipes.map(({ payload }) => payload.analyticsParams)).toMatchObject([
    { source: '/one/', breadcrumb: expect.stringContaining('two') },
  ]);
});

/*
 * Takes configuration loads from the server's answer to the values that the app reads, on a
 * scripted network and a fake clock. Some tests call loadConfig directly to see the resulting
 * document; others start the app and dispatch actions, to see when a load is announced and what
 * the selectors then give. ConfigProvider and its fetched values are shared between the tests, so
 * the clock moves far ahead before each one.
 */
import { remoteConfig } from '../../../platform/remoteConfig';
import { builtInConfig } from '../../../start/targetConfig';
import { network, REMOTE_CONFIG, startApp, wait } from '../../../start/testing';
import { updateAppState } from '../appState/slice';
import { Events, STARTUP } from '../events';
import {
  ConfigActions,
  ConfigSelectors,
  ConfigTypes,
  categoryByContentUrl,
  categoryById,
  categoryByUrl,
  configGet,
  getStrings,
  type SitemapEntry,
} from '.';
import { loadConfig } from './ConfigLoader';
import { ConfigProvider, minimumFetchInterval, NativeFirebaseConfigProvider } from './provider';

/**
 * In milliseconds: 3 × 60 × 60 × 1,000.
 */
const THREE_HOURS = 10_800_000;
const { CONFIG_FETCH_FULFILLED } = ConfigTypes;
/**
 * Waits for what the function returns, so a test can also hand in a promise that resolves late.
 */
const answerWith = (remote: () => unknown) => network.answer(REMOTE_CONFIG, async () => ({ data: await remote() }));
const timesAsked = () => network.calls(REMOTE_CONFIG).length;
/**
 * Runs on the fake clock, so the answer comes only as the test moves time on.
 */
const after = (milliseconds: number, answer: unknown) =>
  new Promise((resolve) => setTimeout(() => resolve(answer), milliseconds));

// Tests run as a development build; these are about the app in the stores.
beforeAll(() => {
  // The flag is down only while minimumFetchInterval() is called. The shared provider keeps the
  // interval it got then, although the flag is up again for the tests.
  Object.assign(globalThis, { __DEV__: false });
  ConfigProvider.setConfigSettings({ minimumFetchIntervalMillis: minimumFetchInterval() });
  Object.assign(globalThis, { __DEV__: true });
});

// Each test begins long after the one before, so that nothing fetched then counts as fresh.
let now = Date.now();
beforeEach(() => {
  // Thirty hours, ten times the interval between fetches.
  now += 10 * THREE_HOURS;
  jest.useFakeTimers({ now });
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});

/**
 * Forces the load, so the server is asked whatever was fetched before. The result is read as a
 * plain record because some tests use keys that the document type lacks.
 */
const loaded = async (remote: unknown) => {
  answerWith(() => remote);
  return (await loadConfig(true)) as unknown as Record<string, unknown>;
};

test('remote values that begin like JSON are read as JSON; all others stay texts', async () => {
  // An opening brace, bracket or quote decides. TC is a quoted JSON text, so its escape becomes a
  // "t"; "true" would be valid JSON but stays a text, and so does the list behind a leading space.
  const document = await loaded({
    infoModals: '[{"modalId":"a"}]',
    TC: '"https://zentora.example/\\u0074c"',
    FAQ: 'true',
    ABOUT_US: 42,
    privacyPolicy: ' ["a"]',
    onlyOnTheServer: '{"a":[1]}',
  });
  expect(document).toMatchObject({
    infoModals: [{ modalId: 'a' }],
    TC: 'https://zentora.example/tc',
    FAQ: 'true',
    ABOUT_US: '42',
    privacyPolicy: ' ["a"]',
    onlyOnTheServer: { a: [1] },
  });
});

test('without remote values the built-in configuration comes back as it is', async () => {
  // Compared in the form that JSON can carry, without members such as undefined ones.
  expect(await loaded({})).toEqual(JSON.parse(JSON.stringify(builtInConfig)));
});

// The limits of the shape check: null and numbers count as the same plain kind, a key without a
// built-in counterpart has nothing to differ from, and a pair inside a list isn't compared member
// by member.
test.each<[string, string, unknown]>([
  ['null for a number', 'comments', { topCommentCount: null }],
  ['a number for null', 'epub', { editionsArchiveLimit: 12 }],
  ['a key that the app has not', 'ads', { streamWidgets: { matricResults: { sizes: [] } } }],
  ['a keyword with several values', 'ads', { appKeywords: [['topics', ['rain', 'rugby']]] }],
])('%s is taken', async (_, key, value) => {
  expect((await loaded({ [key]: JSON.stringify(value) }))[key]).toEqual(value);
});

test('a development build asks the server at every load', async () => {
  // A provider of its own, made while __DEV__ is true; the shared one has the longer interval from
  // beforeAll.
  const provider = new NativeFirebaseConfigProvider();
  await provider.fetch();
  await provider.fetch();
  expect(timesAsked()).toBe(2);
});

describe('a malformed remote configuration costs that load its remote values', () => {
  // JSON leaves out undefined members, so children: undefined produces a row without that key.
  const rows = (change: Partial<SitemapEntry>) =>
    JSON.stringify({ zentora: { ...builtInConfig.sitemap.zentora, ...change } });

  // Most cases pair a good FAQ with one bad value, to show that the good one is given up too. The
  // sizes case fails at the path ads.article.body.0.sizes. An empty sitemap has no member to
  // compare, so only the check for the home site catches it.
  test.each<[string, unknown]>([
    ['half a JSON text', { FAQ: 'https://faq.example', comments: '{"enable": tr' }],
    ['a text for a record', { FAQ: 'https://faq.example', strings: 'Home' }],
    ['a record for a list', { FAQ: 'https://faq.example', discover: '{}' }],
    ['a list with a hole', { FAQ: 'https://faq.example', streamConfig: '[null]' }],
    ['a site tree without the home site', { FAQ: 'https://faq.example', sitemap: '{}' }],
    ['a row without its tabs', { FAQ: 'https://faq.example', sitemap: rows({ children: undefined }) }],
    ['a row that is no record', { FAQ: 'https://faq.example', sitemap: '{"zentora": null}' }],
    ['a value that is no text', { FAQ: 'https://faq.example', comments: { enable: true } }],
    ['a text for a list, one level down', { FAQ: 'https://faq.example', ads: '{"appKeywords": "x"}' }],
    ['null for a list', { FAQ: 'https://faq.example', streamLayout: '{"repeating": null}' }],
    ['a text for a paragraph of pieces', { FAQ: 'https://faq.example', strings: '{"bookmarkCTA": "Save"}' }],
    ['a record for a text', { FAQ: 'https://faq.example', emails: '{"feedback": {"address": {}}}' }],
    ['a number for a list in an item', { FAQ: 'https://faq.example', ads: '{"article": {"body": [{"sizes": 1}]}}' }],
    ['a list', ['FAQ']],
    ['a page of an error', '<html>'],
  ])('%s', async (_, remote) => {
    expect((await loaded(remote)).FAQ).toBe(builtInConfig.FAQ);
    // A sound answer works right after the refused one, so nothing of the bad document lingers.
    expect((await loaded({ FAQ: 'https://faq.example' })).FAQ).toBe('https://faq.example');
  });

  test('mended on the server, it is in force at the next load', async () => {
    answerWith(() => ({ FAQ: '{"half' }));
    expect((await loadConfig()).FAQ).toBe(builtInConfig.FAQ);
    answerWith(() => ({ FAQ: 'https://mended.example' }));
    // This load isn't forced and no time has passed, yet the new value arrives: a refused answer
    // doesn't hold back the next request for three hours.
    expect((await loadConfig()).FAQ).toBe('https://mended.example');
  });

  test('a key named like a part of every object harms nothing', async () => {
    // JSON.parse creates "__proto__" as an ordinary own key, whereas an object literal would set
    // the prototype.
    const document = await loaded(JSON.parse('{"__proto__": "{\\"FAQ\\": 1}", "constructor": "x"}'));
    expect(document.FAQ).toBe(builtInConfig.FAQ);
    expect(Object.getPrototypeOf({ ...document })).toBe(Object.prototype);
  });
});

test('a slow server has five seconds, counted from the last request; its late answer serves the next load', async () => {
  const { store, payloadsOf } = await startApp();
  answerWith(() => after(20_000, { FAQ: 'https://late.example' }));
  store.dispatch(ConfigActions.performFetch());
  await wait(1_000);
  store.dispatch(ConfigActions.performFetch());
  // The second request at 1,000 ms restarted the five seconds, so they end at 6,000. The clock now
  // stands at 5,990, and the next wait takes it to 6,010.
  await wait(4_990);
  expect(payloadsOf(CONFIG_FETCH_FULFILLED)).toHaveLength(0);
  await wait(20);
  expect(payloadsOf(CONFIG_FETCH_FULFILLED)).toHaveLength(1);
  expect(configGet().FAQ).not.toBe('https://late.example');

  await wait(20_000);
  // At about 26,000 ms the answer to the first request has long arrived, at 20,000, and is used at
  // once.
  store.dispatch(ConfigActions.performFetch());
  await wait(0);
  expect(configGet().FAQ).toBe('https://late.example');
  // Neither the second nor the third load sent a request: one was still under way, then its values
  // were fresh.
  expect(timesAsked()).toBe(1);
});

test('the server is asked at most every three hours, unless the load is forced', async () => {
  const { store } = await startApp();
  answerWith(() => ({}));
  // Each step gives the pause before the action and the total number of requests after it. The
  // forced load asks although the interval has a second left.
  const steps: [pause: number, action: object, requests: number][] = [
    [0, ConfigActions.performFetch(), 1],
    [THREE_HOURS - 1_000, ConfigActions.performFetch(), 1],
    [0, ConfigActions.performImmediateFetchAndActivate(), 2],
    [THREE_HOURS + 1_000, ConfigActions.performFetch(), 3],
  ];
  for (const [pause, action, requests] of steps) {
    await wait(pause);
    store.dispatch(action as never);
    await wait(10);
    expect(timesAsked()).toBe(requests);
  }
});

test('the app loads its configuration at the start and on each return from the background', async () => {
  answerWith(() => ({}));
  const { store, payloadsOf } = await startApp();
  const loadsAfter = async (previous: string, current: string) => {
    store.dispatch(updateAppState({ previous, current }));
    await wait(10);
    return payloadsOf(CONFIG_FETCH_FULFILLED).length;
  };
  // The startup event causes the first load. The counts below are running totals, so the first
  // three stay at 1, and only the change from background to active adds another.
  Events.emit(STARTUP, {});
  expect(await loadsAfter('unknown', 'active')).toBe(1);
  expect(await loadsAfter('inactive', 'active')).toBe(1);
  expect(await loadsAfter('active', 'background')).toBe(1);
  expect(await loadsAfter('background', 'active')).toBe(2);
});

test('activated values are there at the next start, also without a network', async () => {
  await loaded({ FAQ: 'https://kept.example' });
  const nextStart = remoteConfig();
  // Activates without fetching first, so the value comes from what the earlier load left behind.
  await nextStart.activate();
  expect(nextStart.getValue('FAQ').asString()).toBe('https://kept.example');
});

test('a document replaces whole keys, and its sections are found as soon as it is announced', async () => {
  const { store } = await startApp();
  const { zentora } = builtInConfig.sitemap;
  // The mixed case in the id and the addresses matters: the lookups below use other capitals, and
  // even another host prefix, and still have to find this row.
  const row = { ...zentora, id: 'zentoraKites', url: '/zentora/kites/', contentUrl: 'dev.zentora.example/Kites/' };
  expect(categoryById('zentorakites')).toBeNull();
  answerWith(() => ({ comments: '{"enable":true}', sitemap: JSON.stringify({ zentora, [row.id]: row }) }));
  store.dispatch(ConfigActions.performImmediateFetchAndActivate());
  await wait(0);

  expect(categoryByUrl('/Zentora/KITES/')).toEqual(row);
  expect(categoryByContentUrl('https://dev2.zentora.example/kites/')).toEqual(row);
  // A name that objects inherit is not taken for a section.
  expect(categoryById('constructor')).toBeNull();
  expect(configGet().comments).toEqual({ enable: true });
  // The remote comments replaced the built-in record whole, so it has no topCommentCount and the
  // selector falls back to 3.
  expect(ConfigSelectors.getTopCommentCount(store.getState())).toBe(3);

  store.dispatch(ConfigActions.setTopCommentCount(0));
  // A count of zero set by hand is kept, not treated as missing.
  expect(ConfigSelectors.getTopCommentCount(store.getState())).toBe(0);

  answerWith(() => ({}));
  store.dispatch(ConfigActions.performImmediateFetchAndActivate());
  await wait(0);
  // The next document ends the count that was set by hand.
  expect(ConfigSelectors.getTopCommentCount(store.getState())).toBe(3);
  expect(configGet().sitemap.zentoraKites).toBeUndefined();
  // The new document no longer has the row, but the index still finds it: sections indexed earlier
  // stay.
  expect(categoryById('zentorakites')).toEqual(row);
});

test('an interface text that the remote ones lack is the built-in one', async () => {
  // Three cases: an empty text is a value and stays, null gives way to the built-in text, and keys
  // left out are filled in. Only getStrings() does this; configGet() shows the remote record
  // unchanged.
  const strings = { home: ['Tuis'], commentCTAHeader: '', registerButtonText: null as never };
  await startApp({ config: { strings } });
  expect(configGet().strings).toEqual(strings);
  expect(getStrings()).toEqual({ ...builtInConfig.strings, home: ['Tuis'], commentCTAHeader: '' });
});

/*
 * Drives the stream actions, epics and reducer through the app's store while the network is held
 * back. Fetches wait in `requests`, in the order in which they went out, until the test answers or
 * fails them, so answers can come late or in the wrong order. The usual course is to send an
 * action, settle a request by its position, and compare the ids and flags of the stream. Positions
 * count from the start of each test, so an extra fetch shifts those that follow.
 */
import { startApp, wait } from '../../../start/testing';
import { expireUser } from '../../auth';
import { updateAppState } from '../../core/appState/slice';
import { connectionChanged } from '../../core/network/slice';
import type { AppStore } from '../../core/types';
import { RouteNames } from '../../navigation';
import { init } from '../../navigation/service';
import { articles, holdRequests } from '../testing';
import { type StreamDescriptor, StreamType } from '../types';
import { ArticleStreamActions as actions, ArticleStreamConstants as types } from './actions';
import { ArticleStreamSelectors, getStream } from './selectors';

const { streamLoadRequested, streamNewPageRequested, streamRefreshRequested } = actions;
/**
 * The first section of the default site in the app's own configuration, which the first load makes
 * active.
 */
const HOME = '/zentora/topstories/mobile/';
const news: StreamDescriptor = { name: 'news', type: StreamType.CATEGORY };
const sport: StreamDescriptor = { name: 'sport', type: StreamType.CATEGORY };
/**
 * A stream of type `none` is never sideloaded, so `requests` holds no spotlight and the positions
 * stay simple.
 */
const withoutSpotlight = { config: { inFocusStream: { name: '', type: 'none' as const } } };
const idsOf = (store: AppStore, name = 'news') => getStream(store.getState(), name).articles.map(({ id }) => id);
/**
 * The names of the flags that are on; an empty list is a stream at rest. `hasFailed` is not among
 * them.
 */
const flagsOf = (store: AppStore, name = 'news') => {
  const { loading, refreshing, requesting, endOfStream } = getStream(store.getState(), name);
  return Object.entries({ loading, refreshing, requesting, endOfStream }).flatMap(([flag, on]) => (on ? [flag] : []));
};

let requests: ReturnType<typeof holdRequests>;
beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  requests = holdRequests();
});

/** Dispatches, and lets the request go out. */
const send = (store: AppStore, action: Parameters<AppStore['dispatch']>[0]) => {
  store.dispatch(action);
  return wait();
};

/** Puts the app into the background for so many seconds. */
const leaveFor = async (store: AppStore, seconds: number) => {
  await send(store, updateAppState({ previous: 'active', current: 'background' }));
  await wait(seconds * 1000);
  await send(store, updateAppState({ previous: 'background', current: 'active' }));
};

/**
 * Uses up requests[0], so the next fetch of the test is requests[1].
 */
const loaded = async (...ids: (number | string)[]) => {
  const { store } = await startApp(withoutSpotlight);
  await send(store, streamLoadRequested(news));
  await requests[0]?.answer(articles(...ids));
  return store;
};

test('a stream loads, goes on to its next pages and ends', async () => {
  const { store } = await startApp(withoutSpotlight);
  await send(store, streamLoadRequested(news));
  expect(flagsOf(store)).toEqual(['loading']);
  await requests[0]?.answer(articles(1, 2, 2));
  expect([idsOf(store), flagsOf(store)]).toEqual([[1, 2], []]);

  await send(store, streamNewPageRequested({ ...news, page: 2 }));
  expect(flagsOf(store)).toEqual(['requesting']);
  // Article 2 comes again, as when a new story has pushed it onto the next page; it must not show
  // twice.
  await requests[1]?.answer(articles(2, 3));
  expect(requests[1]?.page).toBe(2);
  expect([idsOf(store), getStream(store.getState(), 'news').page]).toEqual([[1, 2, 3], 2]);

  await send(store, streamNewPageRequested({ ...news, page: 3 }));
  // A next page that fails counts as the end, and what was loaded stays.
  await requests[2]?.fail();
  expect([idsOf(store), flagsOf(store)]).toEqual([[1, 2, 3], ['endOfStream']]);
});

test('further pages of two streams come side by side', async () => {
  const store = await loaded(1);
  await send(store, streamLoadRequested(sport));
  await requests[1]?.answer(articles(5));
  await send(store, streamNewPageRequested({ ...news, page: 2 }));
  // If the epic kept only the latest request, this one would cancel the news page, and news would
  // stay `requesting`.
  await send(store, streamNewPageRequested({ ...sport, page: 2 }));
  await requests[2]?.answer(articles(2));
  await requests[3]?.answer(articles(6));
  expect([idsOf(store), idsOf(store, 'sport')]).toEqual([
    [1, 2],
    [5, 6],
  ]);
  expect([flagsOf(store), flagsOf(store, 'sport')]).toEqual([[], []]);
});

test('a refresh takes the place of all pages, and the pages are counted from the first again', async () => {
  const store = await loaded(1);
  await send(store, streamNewPageRequested({ ...news, page: 2 }));
  await requests[1]?.answer(articles(2));
  await send(store, streamRefreshRequested(news));
  expect([idsOf(store), flagsOf(store)]).toEqual([
    [1, 2],
    ['refreshing', 'requesting'],
  ]);
  await requests[2]?.answer(articles(9));
  expect([idsOf(store), getStream(store.getState(), 'news').page]).toEqual([[9], 1]);
});

test('only the answer to the latest first page of a stream counts', async () => {
  const store = await loaded(1);
  await send(store, streamNewPageRequested({ ...news, page: 2 }));
  await send(store, streamRefreshRequested(news));
  await send(store, streamRefreshRequested(news));
  const [, nextPage, older, newer] = requests;
  // The answers come in reverse. Request 3 has ended request 2, and asking for a first page also
  // ends the further page in request 1, so neither may change the list.
  await newer?.answer(articles('new'));
  await older?.answer(articles('old'));
  await nextPage?.answer(articles('page 2'));
  expect([idsOf(store), flagsOf(store)]).toEqual([['new'], []]);
});

test('a late answer still fills a stream whose waiting has been given up', async () => {
  const { store } = await startApp(withoutSpotlight);
  await send(store, streamLoadRequested(news));
  // The time-out clears the flags but is not among the actions that end a fetch.
  await send(store, actions.streamLoadTimeOut({ stream: 'news' }));
  expect([idsOf(store), flagsOf(store)]).toEqual([[], []]);
  await requests[0]?.answer(articles(1));
  expect(idsOf(store)).toEqual([1]);
});

test('an answer that is no list is an empty stream', async () => {
  const { store } = await startApp(withoutSpotlight);
  await send(store, streamLoadRequested(news));
  await requests[0]?.answer({ items: 'none' });
  expect([idsOf(store), flagsOf(store)]).toEqual([[], []]);
});

test.each([
  ['on the home tabs has a view', 0, ['category_view']],
  ['under the page that a link opened has none', 1, []],
])('the first stream %s', async (_, index, expected) => {
  const routes = [{ name: RouteNames.HOME }, { name: RouteNames.Article }].slice(0, index + 1);
  const { store, seen } = await startApp(withoutSpotlight);
  // Puts a stub in place of the navigation, so that isPageOverTabs judges by `index` and these
  // routes.
  init({ getRootState: () => ({ routeNames: [RouteNames.HOME, RouteNames.Article], index, routes }) } as never);
  await send(store, streamLoadRequested(news));
  const views = seen.filter(({ type }) => type === 'analytics/SCREEN_VIEW');
  // Under an opened page the epic dispatches streamActivated directly, which sends no view.
  expect(views.map(({ payload }) => payload.analyticsName)).toEqual(expected);
  expect(ArticleStreamSelectors.getActiveStream(store.getState())).toBe(HOME);
});

describe('while the connection', () => {
  test('is not known yet, first pages wait for it', async () => {
    const { store } = await startApp({ ...withoutSpotlight, online: null });
    await send(store, streamLoadRequested(news));
    expect(requests).toHaveLength(0);
    // The first answer about the connection releases both the load and the choice of the active
    // stream.
    await send(store, connectionChanged(true));
    await requests[0]?.answer(articles(1));
    expect(idsOf(store)).toEqual([1]);
    expect(ArticleStreamSelectors.getActiveStream(store.getState())).toBe(HOME);
  });

  test('is gone, a return to the app leaves what can be read, and the next one asks', async () => {
    const { store } = await startApp(withoutSpotlight);
    // Loaded under the name of the active stream, since a return refreshes that one.
    await send(store, streamLoadRequested({ ...news, name: HOME }));
    await requests[0]?.answer(articles(1));
    await send(store, connectionChanged(false));
    // Sixty seconds is an absence, so the streams are marked outdated, but offline no refresh goes
    // out.
    await leaveFor(store, 60);
    expect([requests.length, flagsOf(store, HOME)]).toEqual([1, []]);

    await send(store, connectionChanged(true));
    expect(requests).toHaveLength(1);
    // One second is no absence; the mark left from before is what makes the refresh due.
    await leaveFor(store, 1);
    expect(requests[1]?.path).toBe('/zentora/topstories/mobile');
  });
});

test('a look at another app refreshes nothing, an absence of a minute does', async () => {
  const store = await loaded(1);
  await leaveFor(store, 59);
  await send(store, updateAppState({ previous: 'inactive', current: 'active' }));
  expect(requests).toHaveLength(1);
  // Exactly 60 seconds is enough. The refresh goes to the active stream, not to the `news` that
  // was loaded.
  await leaveFor(store, 60);
  expect(requests).toHaveLength(2);
  expect(requests[1]?.path).toBe('/zentora/topstories/mobile');
  // The refresh is still unanswered, so the stream is outdated but also `refreshing`, and no
  // second fetch starts.
  await leaveFor(store, 1);
  expect(requests).toHaveLength(2);
});

test('a return to the traffic’s news does not ask for a section of that name', async () => {
  const { store } = await startApp(withoutSpotlight);
  // This name is not the url of a home page, so the epic asks for no refresh, even after a full
  // absence.
  await send(store, actions.streamActivated({ stream: 'profile/traffic' } as never));
  await leaveFor(store, 60);
  expect(requests).toEqual([]);
});

test('streams that wait for a token together are all fetched', async () => {
  const { store } = await startApp({ ...withoutSpotlight, reader: 'registered' });
  await send(store, expireUser());
  await send(store, streamLoadRequested(news));
  await send(store, streamLoadRequested(sport));
  expect(requests).toHaveLength(0);
  // Each load waits for the new token by itself; in one shared wait the second would replace the
  // first.
  await wait(1000);
  expect(requests.map(({ path }) => path)).toEqual(['/news', '/sport']);
});

test('the spotlight comes beside every first page, and keeps its article when it fails', async () => {
  const { store, typesSeen } = await startApp();
  const spotlight = 'zentora/topstories/mobile/spotlight/';
  const itsPath = '/zentora/topstories/mobile/spotlight';
  await send(store, streamLoadRequested(news));
  expect(requests.map(({ path }) => path)).toEqual(['/news', itsPath]);
  await requests[1]?.answer(articles('bright'));
  await send(store, streamRefreshRequested(news));
  // Request 2 is the news refresh and request 3 its spotlight. The failure is told in an action of
  // its own that the reducer does not handle, so `bright` stays.
  await requests[3]?.fail();
  expect(idsOf(store, spotlight)).toEqual(['bright']);

  await send(store, streamLoadRequested(news));
  await send(store, streamRefreshRequested(news));
  // Four spotlight requests have gone out by now; the last two belong to the load and the refresh
  // just sent, and the refresh has ended the fetch of the load.
  const [older, newer] = requests.filter(({ path }) => path === itsPath).slice(-2);
  await newer?.answer(articles('newer'));
  await older?.answer(articles('older'));
  expect(idsOf(store, spotlight)).toEqual(['newer']);
  expect(typesSeen()).toContain(types.SIDELOAD_STREAM_FAILED);
});

test('the first load shows the first section, with one screen view before it counts as active', async () => {
  const { store, seen } = await startApp(withoutSpotlight);
  await send(store, streamLoadRequested(news));
  // By now a stream is active, so this load activates nothing.
  await send(store, streamLoadRequested(sport));
  const told = seen.filter(({ type }) => type === 'analytics/SCREEN_VIEW' || type === types.STREAM_ACTIVATED);
  expect(told).toMatchObject([
    {
      payload: {
        analyticsName: 'category_view',
        analyticsParams: { source: HOME, breadcrumb: 'zentora/topstories/mobile' },
      },
    },
    { payload: { stream: HOME, siteId: 'zentora', type: 'category' } },
  ]);
});

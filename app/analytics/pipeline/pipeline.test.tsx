/*
 * Starts the app's store, dispatches actions as screens and lists would, and compares what comes
 * out at the far end. The helper `start` adds a test provider: `kept` holds the records that
 * reached it, `seen` and `typesSeen` the actions that went through the store. Calls to Firebase
 * land in `mockCalls` instead. The order of the records matters as much as their content, since a
 * view has to be told after what was seen on the one before it.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { startApp } from '../../../start/testing';
import { articleLinkVisible } from '../../article/activeArticle/slice';
import { userChanged } from '../../auth';
import { AppFeatures } from '../../core/config';
import type { ArticleItem } from '../../streams';
import { ArticleStreamActions } from '../../streams';
import { Analytics } from '../dispatcher/Analytics';
import { AnalyticsData } from '../dispatcher/AnalyticsData';
import { addProvider } from '../testing';
import { AnalyticsPipelineActions, type ScreenViewRecord } from './actions';
import { ScreenView } from './ScreenView';
import { replaceTemplateWithSiteName } from './siteName';

/**
 * The prefix `mock` is needed: Jest refuses a mock factory that refers to other variables of the
 * module.
 */
const mockCalls: unknown[][] = [];
// Jest moves this call above the imports. That works because the list is first touched when a
// Firebase method is called, not when the factory runs.
jest.mock('../../../platform/firebaseAnalytics', () => ({
  firebaseAnalytics: new Proxy(
    {},
    {
      // Whatever method is asked for exists and notes its name and arguments: `setUserId('anna')`
      // becomes ['setUserId', 'anna']. It is async so that callers get a promise.
      get:
        (_, call) =>
        async (...data: unknown[]) =>
          mockCalls.push([call, ...data]),
    },
  ),
}));

/**
 * The page id is derived from the name, so records with different names have different ids.
 */
const view = (analyticsName: string | undefined, analyticsParams: Record<string, unknown> = {}): ScreenViewRecord => ({
  name: 'a label',
  analyticsName,
  analyticsParams,
  pageViewUUID: `page of ${analyticsName}`,
});
const show = (...record: Parameters<typeof view>) => AnalyticsPipelineActions.screenView(view(...record));
const activate = (stream: string) =>
  ArticleStreamActions.activateStream({ source: stream, stream, type: 'category', siteId: 'zentora' });

const start = async () => {
  const started = await startApp();
  // The flag that `initializeTrackers` sets after making its providers, set here by hand before
  // the test's own provider is added.
  Analytics.hasInitializedTrackers = true;
  return { ...started, ...addProvider() };
};

test('a new view ends the one before it, and what was seen there is told first, under its own name', async () => {
  const { store, typesSeen, kept } = await start();
  // The tracking epics read these switches when an action arrives, so setting them after the start
  // is early enough.
  Object.assign(AppFeatures, { TRACK_ARTICLES_VISIBLE_IN_STREAM: true, TRACK_ARTICLE_LINKS_VISIBLE: true });
  const date = new Date(5000);
  const article = { id: '7', permatitle: 'story', categoryBreadcrumb: '/news' } as ArticleItem;
  const entry = { article, position: 1, total: 4, date };
  const report = (total: number, ...ids: string[]) =>
    ArticleStreamActions.articlesVisibleInStream({
      stream: '/news/',
      articles: ids.map((id) => ({ ...entry, article: { ...article, id }, total })),
    });

  // There is no current screen yet, so the report is dropped and its article is missing from the
  // records below.
  store.dispatch(report(4, 'nobody is looking'));
  store.dispatch(show('stream_view'));
  store.dispatch(report(4, '7', '8'));
  // Article 8 is reported twice but kept once: the ids on the view become 7, 8, 9.
  store.dispatch(report(9, '8', '9'));
  store.dispatch(articleLinkVisible({ links: [{ ...entry, url: '/a' }] }));
  // The same address again adds nothing, so one link record is expected.
  store.dispatch(articleLinkVisible({ links: [{ ...entry, url: '/a' }] }));
  // Cuts off the actions so far; the order checked at the end is that of the change of view alone.
  const before = typesSeen().length;
  // This ends `stream_view` and so releases the three articles and the link gathered on it.
  store.dispatch(show('article_view'));
  // The switches are shared with the tests that follow, so they are turned off here.
  Object.assign(AppFeatures, { TRACK_ARTICLES_VISIBLE_IN_STREAM: false, TRACK_ARTICLE_LINKS_VISIBLE: false });

  expect(
    kept.map(({ analyticsName, analyticsParams: { articleId, source } }) => [analyticsName, articleId, source]),
  ).toEqual([
    ['stream_view', undefined, undefined],
    ['article_stream_visible', '7', 'stream_view'],
    ['article_stream_visible', '8', 'stream_view'],
    ['article_stream_visible', '9', 'stream_view'],
    ['article_link_visible', '7', 'stream_view'],
    ['article_view', undefined, 'stream_view'],
  ]);
  // The same article counts as locked in a stream and as unlocked in a text.
  expect(kept[1]?.analyticsParams).toMatchObject({ articleState: 'locked', eventDate: date.toISOString() });
  // The fifth record is the link. Its article has no lock status, which the link epic reads as
  // unlocked.
  expect(kept[4]?.analyticsParams).toMatchObject({ articleState: 'unlocked', url: '/a' });
  const order = typesSeen().slice(before);
  const [end, correlator, began] = ['analytics/SCREEN_VIEW_END', 'ads/SET_CORRELATOR', 'analytics/SCREEN_VIEW_START'];
  // The constants are named in another order than the one expected: the old view ends, the new one
  // begins, and the correlator is set after that.
  expect(order.filter((type) => [end, correlator, began].includes(type))).toEqual([end, began, correlator]);
});

// Each row has the views to show and the expected pairs of name and source. In the second row the
// nameless record never becomes the current screen, so `b` still gives `a` as its source.
test.each<[string, ReturnType<typeof show>[], (string | undefined)[][]]>([
  [
    'two screens',
    [show('a'), show('b')],
    [
      ['a', undefined],
      ['b', 'a'],
    ],
  ],
  [
    'a record without a name only ends',
    [show('a'), show(undefined), show('b')],
    [
      ['a', undefined],
      ['b', 'a'],
    ],
  ],
  [
    'a source of its own stays',
    [show('a'), show('b', { source: 'push' })],
    [
      ['a', undefined],
      ['b', 'push'],
    ],
  ],
])('%s', async (_, actions, expected) => {
  const { store, kept } = await start();
  for (const action of actions) store.dispatch(action);
  expect(kept.map(({ analyticsName, analyticsParams }) => [analyticsName, analyticsParams.source])).toEqual(expected);
});

test('a view takes its section from the stream that is shown, and its title the name of the site', async () => {
  const { store, kept } = await start();
  // Shown before a stream is active, so this view has no section to take.
  store.dispatch(show('early'));
  store.dispatch(activate('/news/politics/'));
  store.dispatch(show('search_view', { screenName: '{siteName} | Search' }));
  expect(kept[0]?.analyticsParams.breadcrumb).toBeUndefined();
  // The stream '/news/politics/' arrives as the breadcrumb 'news/politics', without its outer
  // slashes.
  expect(kept.at(-1)?.analyticsParams).toMatchObject({ breadcrumb: 'news/politics', screenName: 'Zentora | Search' });
  // `$&` has a special meaning in a replacement string and must come out unchanged. The second
  // placeholder stays, as one is replaced.
  expect(replaceTemplateWithSiteName({ name: '$&' }, '{siteName} and {siteName}')).toBe('$& and {siteName}');
  // Without a site the default id is put in front, and the placeholder is left where it is.
  expect(replaceTemplateWithSiteName(undefined, 'Story | {siteName}')).toBe('Zentora | Story | {siteName}');
});

// The columns are the view the reader comes from, whether the press also opens a section, and the
// breadcrumbs of the views that follow. An empty list means that no view may be sent.
test.each([
  ['from another screen', 'bookmarks_view', false, ['/zentora/topstories/mobile/']],
  ['from the stream itself', 'category_view', false, []],
  ['when the press opens another section', 'bookmarks_view', true, ['/sport/']],
])('the home tab shows one view of its stream: %s', async (_, from, opens, breadcrumbs) => {
  const { store, seen, typesSeen } = await start();
  store.dispatch(activate('/zentora/topstories/mobile/'));
  store.dispatch(show(from));
  // The view shown above is a SCREEN_VIEW too, so counting starts after it.
  const before = seen.length;
  Analytics.logEvent(new AnalyticsData('home_link'));
  // Done before the timer of the epic's `delay(0)` runs, so the epic finds the section's own view
  // and adds none: '/sport/' is expected once.
  if (opens) store.dispatch(activate('/sport/'));
  // The delay waits for a timer, and the test's clock moves when it is told to.
  jest.advanceTimersByTime(1);
  const views = seen.slice(before).filter(({ type }) => type === 'analytics/SCREEN_VIEW');
  // Breadcrumbs come without outer slashes; they are put back to compare with the streams
  // activated above.
  expect(views.map(({ payload }) => `/${payload.analyticsParams.breadcrumb}/`)).toEqual(breadcrumbs);
  expect(typesSeen().at(-1)).not.toBe('app/UNHANDLED_ERROR');
  expect(typesSeen()).toContain('analytics/CUSTOM_HOME_TAB_EVENT_FINISHED');
});

test('Firebase knows who reads, and forgets it at sign-out', async () => {
  const { store } = await start();
  // Emptied in place, because the mock writes to this very array; what the start sent must not
  // count.
  mockCalls.length = 0;
  // The suspended claim is left out on purpose of the case: it has to be reported as 'false'.
  const claims = { zq_userType: 4, zq_subscribed: true };
  store.dispatch(userChanged({ uid: 'anna', claims } as never));
  // Without a user the id and the type are cleared with null, while the two flags fall back to
  // 'false'.
  store.dispatch(userChanged(null));
  expect(mockCalls).toEqual([
    ['setUserId', 'anna'],
    ['setUserProperty', 'userType', '4'],
    ['setUserProperty', 'subscribed', 'true'],
    ['setUserProperty', 'suspended', 'false'],
    ['setUserId', null],
    ['setUserProperty', 'userType', null],
    ['setUserProperty', 'subscribed', 'false'],
    ['setUserProperty', 'suspended', 'false'],
  ]);
});

test('a screen reports itself once, each of its tabs too, and again after a dialog', async () => {
  const { store, kept } = await start();
  const Stack = createStackNavigator();
  // Builds a new tree on each call, with new parameter objects, so equal parameters have to be
  // recognised by content.
  const screen = (tab: string) => (
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Weather">
          {() => (
            <>
              <ScreenView analyticsName="weather_view" analyticsParams={{ tab }} />
              <Text>{tab}</Text>
            </>
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  );
  const { rerender } = render(screen('today'));
  // Same tab, so no second record is expected.
  rerender(screen('today'));
  rerender(screen('tomorrow'));
  // Stands for the dialog: another view becomes the current one while the weather screen stays
  // mounted.
  act(() => void store.dispatch(show('login_view')));
  // The tab is unchanged, yet the view is due again, since `login_view` came in between.
  rerender(screen('tomorrow'));
  expect(kept.map(({ analyticsName, analyticsParams }) => [analyticsName, analyticsParams.tab])).toEqual([
    ['weather_view', 'today'],
    ['weather_view', 'tomorrow'],
    ['login_view', undefined],
    ['weather_view', 'tomorrow'],
  ]);
});

/*
 * Checks the dispatcher from the call that logs a record to the copy that a provider keeps.
 * Records go in through the helpers below, which use the shared Analytics object, and come out in
 * the list that addProvider returns. Until ready() is called they wait in the dispatcher's own
 * lists, so a test that looks at a provider's records at once must call it first.
 */
import { startApp } from '../../../start/testing';
import { provideSnackbarHost } from '../../core/snackbar/snackbar';
import { AnalyticsPipelineActions } from '../pipeline/actions';
import { addProvider } from '../testing';
import { Analytics, AnalyticsDebug } from './Analytics';
import { AnalyticsData } from './AnalyticsData';

const view = (name: string, params?: Record<string, unknown>) =>
  Analytics.logScreenView(new AnalyticsData(name, params));
const event = (name: string, params?: Record<string, unknown>) => Analytics.logEvent(new AnalyticsData(name, params));
/**
 * Only sets the flag, so that later records go straight to the providers. What is already waiting
 * stays there until it is handed out separately.
 */
const ready = () => {
  Analytics.hasInitializedTrackers = true;
};

// The expected sources follow the order of logging, not of handing out. The first view finds no
// earlier view and gets none; then it becomes the current view, and so is the source of both the
// event and the second view.
test('what is logged before there are providers waits, with the time and source it had: events go first', async () => {
  jest.useFakeTimers({ now: 1000 });
  const { store, typesSeen } = await startApp();
  const { kept, names } = addProvider();
  view('first_view');
  event('touched');
  view('second_view');
  expect(kept).toEqual([]);

  // The clock moves on before the records are handed out. A date set at that point would read nine
  // seconds, not the one second expected below.
  jest.setSystemTime(9000);
  ready();
  store.dispatch(AnalyticsPipelineActions.analyticsReady());
  expect(names()).toEqual(['touched', 'first_view', 'second_view']);
  expect(kept.map(({ analyticsParams }) => analyticsParams.source)).toEqual(['first_view', undefined, 'first_view']);
  for (const { analyticsParams } of kept) expect(analyticsParams.eventDate).toBe('1970-01-01T00:00:01.000Z');
  expect(typesSeen().at(-1)).toBe('analytics/ANALYTICS_INITIALIZED');

  event('later');
  expect(names().at(-1)).toBe('later');
});

test('a provider that throws or is missing costs the others nothing, and each has a copy of its own', async () => {
  await startApp();
  ready();
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  addProvider('Broken', () => {
    throw new Error('no native module');
  });
  // An empty place in the list is skipped by the optional call in the dispatcher's loop, without a
  // warning.
  Analytics.providers.push(undefined);
  const one = addProvider('One');
  const other = addProvider('Other');
  const when = new Date(0);
  // Each value shows one effect of the copy's way through JSON: the date becomes its ISO text, the
  // undefined entry disappears, and the code in the address is emptied.
  event('touched', { nested: { when }, gone: undefined, url: 'https://site/?oobCode=opens-an-account' });
  // Changes the first provider's copy after the fact; the second one's must not show it.
  Object.assign(one.kept[0]?.analyticsParams ?? {}, { added: true });
  expect(other.kept[0]?.analyticsParams).toMatchObject({
    nested: { when: when.toISOString() },
    url: 'https://site/?oobCode=',
  });
  expect(Object.keys(other.kept[0]?.analyticsParams ?? {})).not.toEqual(expect.arrayContaining(['added', 'gone']));
  expect(warn).toHaveBeenCalledWith('Broken could not log touched', expect.objectContaining({ name: 'Error' }));
  warn.mockRestore();
});

// Double slashes are halved in a single pass, then one slash is cut from each end. So '///a'
// becomes '//a' and then '/a', which still begins with a slash. An empty breadcrumb is left alone
// and gets no underscore form.
test.each([
  ['//news//politics/', 'news/politics', 'news_politics'],
  ['///a', '/a', '_a'],
  [undefined, undefined, undefined],
  ['', '', undefined],
])('the breadcrumb %s is cleaned to %s', async (breadcrumb, clean, lotame) => {
  // The record works on this very map, so the completed values can be read from it here without
  // any provider.
  const params: Record<string, unknown> = { breadcrumb, permatitle: 'story', source: '', eventId: 'mine' };
  await startApp();
  view('before');
  event('touched', params);
  expect(params.breadcrumb).toBe(clean);
  expect(params.lotameBreadcrumb).toBe(lotame);
  expect(params.content_group).toBe(clean || undefined);
  // An empty value counts as absent; one that is there stays.
  expect(params).toMatchObject({ articlePermaTitle: 'story', source: 'before', eventId: 'mine' });
});

// An event does not use up the referrer, and a silenced view returns before it touches either the
// referrer or the current view. So 'reached' still gets the link, and clears it for 'next'.
test('the link that led here belongs to the next screen view alone; a silenced one leaves everything as it was', async () => {
  await startApp();
  ready();
  const { kept } = addProvider();
  Analytics.referrer = 'zentora.test/story';
  event('touched');
  Analytics.disableAllEvents();
  view('passed_through');
  event('not this');
  Analytics.enableAllEvents();
  view('reached');
  view('next');
  expect(kept.map(({ analyticsName, analyticsParams }) => [analyticsName, analyticsParams.referrer])).toEqual([
    ['touched', undefined],
    ['reached', 'zentora.test/story'],
    ['next', undefined],
  ]);
  // The source is the last view that was really logged, so 'passed_through' does not appear.
  expect(kept[2]?.analyticsParams.source).toBe('reached');
});

// The first call has no current screen and falls back to the dispatcher's literal 'unkown'. The
// second takes over the article's parameters but leaves out its event id and date, because values
// that are present would not be replaced.
test('going back tells of the screen that was left, as a new event', async () => {
  const { store } = await startApp();
  ready();
  const { kept } = addProvider();
  Analytics.backHandler()();
  const analyticsParams = { articleId: '7', breadcrumb: '/news/' };
  store.dispatch(
    AnalyticsPipelineActions.screenView({
      name: '',
      analyticsName: 'article_view',
      analyticsParams,
      pageViewUUID: '1',
    }),
  );
  Analytics.backHandler()();
  const [unknown, article, back] = kept.map((record) => record.analyticsParams);
  expect(unknown).toMatchObject({ source: 'unkown' });
  expect(back).toMatchObject({ source: 'article_view', articleId: '7', breadcrumb: 'news', lotameBreadcrumb: 'news' });
  expect(back?.eventId).not.toBe(article?.eventId);
  expect(Analytics.isBackNavigation).toBe(true);
});

test('the debug note names each event once, with everyone who tracked it', async () => {
  await startApp();
  ready();
  addProvider('One');
  addProvider('Other');
  const show = jest.fn();
  provideSnackbarHost(show);
  event('before the switch');
  AnalyticsDebug.ShowTrackingOnScreen = true;
  event('a');
  // At 900 milliseconds the first note is still waiting, and 'b' starts the second of quiet anew.
  // Both events therefore come in one note, 1900 milliseconds after 'a'.
  jest.advanceTimersByTime(900);
  event('b');
  jest.advanceTimersByTime(1000);
  // The switch and the host outlive this test, so both are put back before the expectation, which
  // would skip the rest if it failed.
  AnalyticsDebug.ShowTrackingOnScreen = false;
  provideSnackbarHost(undefined);
  expect(show.mock.calls.map(([{ text }]) => text.split('\r\n').map((line: string) => line.trim()))).toEqual([
    ['a', '(One)', '(Other)', 'b', '(One)', '(Other)'],
  ]);
});

import { attribution } from '../../../platform/attribution';
import { crashReporter } from '../../../platform/crashReporter';
import { device } from '../../../platform/device';
import { eventLogger } from '../../../platform/eventLogger';
import { firebaseAnalytics } from '../../../platform/firebaseAnalytics';
import { READY_FOR_DISPLAY } from '../../core';
import { answerWith } from '../../core/config/testStore';
import { receiveAdvertisingId } from '../../core/deviceInfo/slice';
import { Analytics } from '../dispatcher/Analytics';
import { AnalyticsData } from '../dispatcher/AnalyticsData';
import { signIn, startStore } from '../testStore';

const posted: { url: string; body: Record<string, unknown> }[] = [];
beforeEach(() => {
  device.os = 'android';
  answerWith(() => ({ Profile: { Audiences: {} } }));
  posted.length = 0;
  globalThis.fetch = jest.fn(async (url, options) => {
    posted.push({ url: String(url), body: JSON.parse(String(options?.body ?? '{}')) });
    return { ok: true, status: 200 };
  }) as never;
  jest.spyOn(console, 'log').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

const view = (name: string, params?: Record<string, unknown>) =>
  Analytics.logScreenView(new AnalyticsData(name, params));
const event = (name: string) => Analytics.logEvent(new AnalyticsData(name));

test('one screen view is two numbered calls to Firebase, and each service learns only what is meant for it', () => {
  const screens = jest.spyOn(firebaseAnalytics, 'logScreenView');
  const events = jest.spyOn(firebaseAnalytics, 'logEvent');
  const inApp = jest.spyOn(attribution, 'logEvent');
  const batched = jest.spyOn(eventLogger, 'logEvent').mockImplementation();
  const { store } = startStore();
  store.dispatch(receiveAdvertisingId({ id: 'ad-id' }));
  view('first_view', { breadcrumb: 'news/politics', screenName: 'Politics' });
  store.dispatch({ type: READY_FOR_DISPLAY });
  store.dispatch(signIn('anna', { zq_subscribed: true }));
  event('touched');

  const screen = screens.mock.calls[0]?.[0] ?? {};
  expect(screen).toMatchObject({
    screen_name: 'Politics',
    screen_class: 'Politics',
    siteName: 'news',
    breadcrumbWithoutSite: 'politics',
    userState: 'anonymous',
    appName: 'Zentora',
    device: 'Android',
  });
  expect(screen).not.toHaveProperty('userId');
  const first = Number(screen.sequenceId);
  expect(events.mock.calls.map(([name, params]) => [name, params.sequenceId, params.userId])).toEqual([
    ['first_view', first + 1, undefined],
    ['touched', first + 2, 'anna'],
  ]);
  expect(batched.mock.calls.at(-1)?.[1]).toMatchObject({ advertisingId: 'ad-id', firebaseId: 'anna' });
  expect(inApp.mock.calls.at(-1)?.[1]).toMatchObject({ userId: 'anna', userState: 'subscribed' });
  expect(inApp.mock.calls.at(-1)?.[1]).not.toHaveProperty('advertisingId');
});

test('a service that can not start or that refuses leaves the others running', async () => {
  const broken = new Error('no native module');
  jest.spyOn(attribution, 'initSdk').mockImplementation(() => {
    throw broken;
  });
  jest.spyOn(firebaseAnalytics, 'logEvent').mockRejectedValue(broken);
  const start = jest.spyOn(eventLogger, 'initialize').mockImplementationOnce(() => {
    throw broken;
  });
  const batched = jest.spyOn(eventLogger, 'logEvent').mockImplementation();
  const report = jest.spyOn(crashReporter, 'recordError');
  jest.spyOn(console, 'warn').mockImplementation();
  const { store, typesSeen } = startStore();
  event('waiting');
  store.dispatch({ type: READY_FOR_DISPLAY });
  event('touched');
  await Promise.resolve();

  expect(typesSeen()).toEqual(expect.arrayContaining(['analytics/ANALYTICS_READY', 'analytics/ANALYTICS_INITIALIZED']));
  expect(Analytics.providers.map((provider) => provider?.getName())).toEqual([
    'ABCReporting',
    'Firebase',
    'RealtimeEventLogger',
    'Lotame',
  ]);
  // The logger drops the record that it could not start with, and tries again with the next.
  expect(start).toHaveBeenCalledTimes(2);
  expect(batched.mock.calls.map(([name]) => name)).toEqual(['touched']);
  expect(report.mock.calls.map(([error]) => String(error))).toEqual([
    String(broken),
    expect.stringContaining(`Unable to initialize RealtimeEventLogger for ${device.os}, caused by:`),
  ]);
});

test('the circulation statistics count readers of e-editions alone', () => {
  jest.spyOn(eventLogger, 'logEvent').mockImplementation();
  const { store } = startStore();
  store.dispatch({ type: READY_FOR_DISPLAY });
  store.dispatch(signIn('anna', { zq_subscribed: true }));
  posted.length = 0;
  view('article_view');
  view('epub_item_view', { publicationId: 'p1', editionId: 'e1', eventDate: '2026-01-01T00:00:00.000Z' });
  expect(posted.filter(({ url }) => url.endsWith('/circulation/v1/')).map(({ body }) => body)).toEqual([
    {
      userid: 'anna',
      product: 'p1',
      edition: 'e1',
      time: '2026-01-01T00:00:00.000Z',
      newspaperAccess: true,
      magazineAccess: true,
      emailId: 'anna@readers.test',
      environment: device.os,
    },
  ]);
});

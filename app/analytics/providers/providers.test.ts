/*
 * Runs the started app with its providers and checks through spies on the platform modules what
 * reaches each SDK. Records are logged on both sides of READY_FOR_DISPLAY, so that those from
 * before the app is ready are covered too.
 */
import { attribution } from '../../../platform/attribution';
import { crashReporter } from '../../../platform/crashReporter';
import { device } from '../../../platform/device';
import { eventLogger } from '../../../platform/eventLogger';
import { firebaseAnalytics } from '../../../platform/firebaseAnalytics';
import { ANNA, network, startApp } from '../../../start/testing';
import { READY_FOR_DISPLAY } from '../../core';
import { receiveAdvertisingId } from '../../core/deviceInfo/slice';
import { Analytics } from '../dispatcher/Analytics';
import { AnalyticsData } from '../dispatcher/AnalyticsData';

beforeEach(() => {
  // restoreAllMocks doesn't undo a plain assignment, so the system that a test has changed is set
  // back here.
  device.os = 'android';
  network.answer(/\/5\//, { data: { Profile: { Audiences: {} } } });
  jest.spyOn(console, 'log').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

const view = (name: string, params?: Record<string, unknown>) =>
  Analytics.logScreenView(new AnalyticsData(name, params));
const event = (name: string) => Analytics.logEvent(new AnalyticsData(name));

test('one screen view is two numbered calls to Firebase, and each service learns only what is meant for it', async () => {
  const screens = jest.spyOn(firebaseAnalytics, 'logScreenView');
  const events = jest.spyOn(firebaseAnalytics, 'logEvent');
  const inApp = jest.spyOn(attribution, 'logEvent');
  const batched = jest.spyOn(eventLogger, 'logEvent').mockImplementation();
  const { store, signIn } = await startApp();
  store.dispatch(receiveAdvertisingId({ id: 'ad-id' }));
  view('first_view', { breadcrumb: 'news/politics', screenName: 'Politics' });
  store.dispatch({ type: READY_FOR_DISPLAY });
  // The view has to be told before the reader signs in: it is expected to be anonymous and without
  // a user id, while the later event carries the id.
  await signIn('subscriber');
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
  // The number can't be written down as a constant, because sequenceId is static and events of the
  // start may have raised it.
  const first = Number(screen.sequenceId);
  // Take 4 events of which the first has number 1: the screen view uses up one number on the way,
  // so the last event has 1 + 4 = 5 and not 4.
  const told = events.mock.calls.map(([name, params]) => [name, params.sequenceId, params.userId]);
  // The provider hands the screen view over in an object of its own before logEvent raises the
  // number, hence exactly one more.
  expect(told).toContainEqual(['first_view', first + 1, undefined]);
  // The screen view took one number besides those of the events.
  expect(told.at(-1)).toEqual(['touched', Number(told[0]?.[1]) + told.length, `uid-${ANNA}`]);
  expect(batched.mock.calls.at(-1)?.[1]).toMatchObject({ advertisingId: 'ad-id', firebaseId: `uid-${ANNA}` });
  expect(inApp.mock.calls.at(-1)?.[1]).toMatchObject({ userId: `uid-${ANNA}`, userState: 'subscribed' });
  expect(inApp.mock.calls.at(-1)?.[1]).not.toHaveProperty('advertisingId');
});

test('a service that can not start or that refuses leaves the others running', async () => {
  const broken = new Error('no native module');
  jest.spyOn(attribution, 'initSdk').mockImplementation(() => {
    throw broken;
  });
  // The rejected promise ends in unawaited, which catches it, so nothing is thrown into the test.
  jest.spyOn(firebaseAnalytics, 'logEvent').mockRejectedValue(broken);
  // Throws only once: the second attempt reaches the real initialize.
  const start = jest.spyOn(eventLogger, 'initialize').mockImplementationOnce(() => {
    throw broken;
  });
  const batched = jest.spyOn(eventLogger, 'logEvent').mockImplementation();
  const report = jest.spyOn(crashReporter, 'recordError');
  jest.spyOn(console, 'warn').mockImplementation();
  // Not the first launch, which would be the first record.
  const { store, typesSeen } = await startApp({ stored: { root: { profile: { localStoreLoaded: 'earlier' } } } });
  event('waiting');
  store.dispatch({ type: READY_FOR_DISPLAY });
  event('touched');
  // Lets handlers of the rejected calls run before the checks.
  await Promise.resolve();

  expect(typesSeen()).toEqual(expect.arrayContaining(['analytics/ANALYTICS_READY', 'analytics/ANALYTICS_INITIALIZED']));
  // AppsFlyer is missing from the list, since its SDK threw at the start, while the other
  // providers were still added.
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

test('a system that analytics has no name for is reported, and the records name no device', async () => {
  const errors = jest.spyOn(console, 'error').mockImplementation();
  const events = jest.spyOn(firebaseAnalytics, 'logEvent');
  jest.spyOn(eventLogger, 'logEvent').mockImplementation();
  await startApp({ ready: true });
  // Changed after the start, which still ran as Android, so the event below is what meets the
  // unknown system.
  device.os = 'windows' as never;
  event('touched');
  expect(events.mock.calls.at(-1)).toEqual(['touched', expect.not.objectContaining({ device: expect.anything() })]);
  // Lotame adds no standard parameters and so has nothing to report. The comparison is exact:
  // another console error would fail the test.
  expect(errors.mock.calls).toEqual([
    ['Unrecognized Platform in AppsFlyer'],
    ['Unrecognized Platform in Firebase'],
    ['Unrecognized Platform in RealtimeEventLogger'],
  ]);
});

test('the circulation statistics count readers of e-editions alone', async () => {
  jest.spyOn(eventLogger, 'logEvent').mockImplementation();
  await startApp({ reader: 'subscriber', ready: true });
  // Must send no statistics: the list of requests below is compared whole and has room for the
  // edition alone.
  view('article_view');
  view('epub_item_view', { publicationId: 'p1', editionId: 'e1', eventDate: '2026-01-01T00:00:00.000Z' });
  expect(network.requests.filter(({ call }) => call.endsWith('/circulation/v1/')).map(({ body }) => body)).toEqual([
    {
      userid: `uid-${ANNA}`,
      product: 'p1',
      edition: 'e1',
      time: '2026-01-01T00:00:00.000Z',
      newspaperAccess: true,
      magazineAccess: true,
      emailId: ANNA,
      environment: device.os,
    },
  ]);
});

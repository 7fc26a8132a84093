/*
 * Starts the app, dispatches actions or presses switches, and then checks what reached the
 * registration and tags requests, the store, the snackbars and the list of dispatched actions. The
 * network handlers feed two shared records, a counter and a list of tag bodies, which start afresh
 * for each test. Platform, permission answer and network answers have to be set before the app
 * starts, because the start already uses them. Most effects are asynchronous, so a wait stands
 * between an action and the check of its result.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';
import { Linking } from 'react-native';
import { device } from '../../../platform/device';
import * as mail from '../../../platform/mail';
import { listen } from '../../../platform/push/listen';
import type { PushEvent } from '../../../platform/push/types';
import { network, restartApp, startApp, wait } from '../../../start/testing';
import { ArticlesTypes } from '../../article';
import { connectionChanged, type SnackbarOptions } from '../../core';
import { ConfigActions, configGet } from '../../core/config';
import { appReadyForDisplay } from '../../core/loading/actions';
import { provideSnackbarHost } from '../../core/snackbar/snackbar';
import { RouteActions, RouteNames } from '../../navigation';
import { Analytics } from '../dispatcher/Analytics';
import { type PushSettings, pushSettings } from '../pushSettings';
import { PushNotificationTypes, pushOpened, setUserPushPreferences, togglePushSubscription } from './actions';
import { AlertsScreen } from './alerts/AlertsScreen';
import { acceptProfileNotificationPermissionAction } from './permission/actions';

/**
 * This only gives the import its mock type; it doesn't replace the module.
 */
const system = jest.mocked(Notifications);
/**
 * The answer holds for all later requests until it is set again, except where a test queues a
 * one-time rejection.
 */
const answerWith = (granted: boolean) => system.requestPermissionsAsync.mockResolvedValue({ granted } as never);
/**
 * Level 32 needs no permission, 33 is the first that does. The replaced properties are put back
 * after each test.
 */
const onAndroid = (apiLevel: number) => {
  jest.replaceProperty(device, 'os', 'android');
  jest.replaceProperty(device, 'apiLevel', apiLevel);
};
/**
 * The list is typed as unknown so that a test can pass a missing or malformed one; the other push
 * settings stay as they are.
 */
const withTopics = (subscriptions: unknown) => ({
  pushNotifications: { ...pushSettings, subscriptions } as PushSettings,
});
/**
 * Without an id this is an Article notification that names no story, which opens nothing.
 */
const about = (articleId?: string): PushEvent => ({
  title: 'Storm',
  userdata: { notificationType: 'Article', articleId },
});

/**
 * Also numbers the tokens: the first request is answered with token-1, the second with token-2.
 */
let registrations: number;
/**
 * Bodies of the tags requests that were answered with success, in order. A test that answers 'no
 * connection' adds nothing here.
 */
let tags: unknown[];
let openSettings: jest.SpyInstance;

// Clearing drops the recorded calls but keeps implementations, so the granted answer is set anew
// after a test that refused.
beforeEach(() => {
  jest.clearAllMocks();
  answerWith(true);
  openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  registrations = 0;
  tags = [];
  network.answer(/\/registration$/, () => ({ data: { token: `token-${++registrations}` } }));
  // push returns the new length, which is at least 1, so the status is 204 for every body: the
  // first gives 1 && 204.
  network.answer(/\/tags$/, ({ body }) => ({ status: tags.push(body) && 204 }));
});
afterEach(() => jest.restoreAllMocks());

describe('the permission', () => {
  test('a yes after the splash registers at once, once, and tags hidden topics too', async () => {
    onAndroid(33);
    const app = await startApp();
    // On level 33 starting isn't enough: the question waits until the app is ready for display,
    // and registration waits for the answer.
    expect(registrations).toBe(0);
    app.dispatch(appReadyForDisplay());
    await wait();
    expect(app.getState().pushNotifications).toMatchObject({ hwid: 'this-phone', pushToken: 'token-1' });

    // A fetched configuration must neither register again nor repeat tags that have already
    // arrived.
    app.dispatch(ConfigActions.configFetchedFulfilled(configGet()));
    await wait();
    expect(registrations).toBe(1);
    // A topic that isn't followed is sent as 0, not left out.
    expect(tags).toEqual([expect.objectContaining({ topic_zentora_all_users: 1, topic_dev_test: 0 })]);
  });

  test('a no opens the settings; only the profile asks again', async () => {
    onAndroid(34);
    answerWith(false);
    await startApp({ ready: true });
    const app = await restartApp({ ready: true });
    // The first start asks, is refused and opens the settings. The restart finds the stored
    // answer, which is no longer empty, and leaves all three numbers alone.
    expect([system.requestPermissionsAsync.mock.calls.length, openSettings.mock.calls.length, registrations]).toEqual([
      1, 1, 0,
    ]);

    // The profile's action doesn't look at the stored status, so it asks again and can now be
    // granted.
    answerWith(true);
    app.dispatch(acceptProfileNotificationPermissionAction());
    await wait();
    expect(registrations).toBe(1);
  });

  // The last column is the expected number of registrations. Level 32 registers without a
  // question; iOS has no granted status and so doesn't register.
  test.each([
    ['Android 12', () => onAndroid(32), 1],
    ['iOS', () => {}, 0],
  ])('%s is not asked', async (_, choose, registered) => {
    choose();
    await startApp({ ready: true });
    expect(system.requestPermissionsAsync).not.toHaveBeenCalled();
    expect(registrations).toBe(registered);
  });

  test('a request that fails stores nothing, and the next one counts', async () => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    onAndroid(34);
    // Only the first request rejects; the next one falls back to the granted answer set before
    // each test.
    system.requestPermissionsAsync.mockRejectedValueOnce(new Error('No activity'));
    const app = await startApp({ ready: true });
    expect(app.getState().notificationPermission.status).toBe('');
    app.dispatch(acceptProfileNotificationPermissionAction());
    await wait();
    expect(app.getState().notificationPermission.status).toBe('granted');
  });
});

describe('topics', () => {
  // Level 32 takes the permission out of play, so registration here depends on the configuration
  // alone.
  beforeEach(() => onAndroid(32));

  // The last two columns are the registrations and the tag bodies. A missing list sends nothing,
  // while an empty one sends an empty map. Headings and null entries are skipped, even a heading
  // with an id, and a topic without autoOptIn counts as 0.
  test.each([
    ['no block', { pushNotifications: undefined }, 0, []],
    ['no list', withTopics(undefined), 1, []],
    ['an empty list', withTopics([]), 1, [{}]],
    ['a heading and a gap', withTopics([{ type: 'header', id: 'h', title: 'News' }, null, { id: 'a' }]), 1, [{ a: 0 }]],
  ])('a configuration with %s', async (_, config, registered, sent) => {
    for (const kind of ['error', 'warn'] as const) jest.spyOn(console, kind).mockImplementation(() => {});
    await startApp({ config, ready: true });
    expect([registrations, tags]).toEqual([registered, sent]);
  });

  test('a switch is logged once, sends every topic and choice, and outlives a restart and a service that is down', async () => {
    const config = withTopics([
      { type: 'header', title: 'News' },
      { id: 'all', name: 'Everybody', autoOptIn: true, hidden: true },
      { id: 'sport', name: 'Sport', autoOptIn: true },
      { id: 'life', name: 'Life', autoOptIn: false },
    ]);
    const app = await startApp({ config });
    // No configured topic has this id, yet the choice has to be sent along with the topics.
    app.dispatch(setUserPushPreferences({ gauteng: true }));
    // Set after the start, so that events logged while starting don't count.
    const logged = jest.spyOn(Analytics, 'logEvent');
    app.renderScreen(AlertsScreen);
    expect(screen.getByText('NEWS')).toBeTruthy();
    expect(screen.queryByText('Everybody')).toBeNull();

    fireEvent.press(screen.getByLabelText('toggle Sport'));
    await wait();
    // The hidden topic keeps its configured 1, Sport goes from 1 to 0 by the press, Life stays at
    // its configured 0, and gauteng comes from the stored choice.
    expect(tags.at(-1)).toEqual({ all: 1, sport: 0, life: 0, gauteng: 1 });
    // The choice for Life is now made while the service is down, so it has to last in the stored
    // state until the restart.
    network.answer(/\/devices\//, 'no connection');
    fireEvent.press(screen.getByLabelText('toggle Life'));
    await wait();
    // Exactly one event for each press: switching off logs a remove, switching on an add.
    expect(logged.mock.calls.map(([event]) => JSON.stringify(event))).toEqual([
      expect.stringMatching(/push_notification_remove.*"pushNotificationId":"sport"/),
      expect.stringMatching(/push_notification_add.*"pushNotificationId":"life"/),
    ]);

    network.answer(/\/tags$/, ({ body }) => ({ status: tags.push(body) && 204 }));
    (await restartApp({ config })).renderScreen(AlertsScreen);
    await wait();
    // The same map as before the failure, but with Life at 1.
    expect(tags.at(-1)).toEqual({ all: 1, sport: 0, life: 1, gauteng: 1 });
    expect(screen.getByLabelText('toggle Sport')).not.toBeChecked();
    expect(screen.getByLabelText('toggle Life')).toBeChecked();
  });

  test('what never arrived is sent again, as it is by then, until it has', async () => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    // The handler reads this at each request, so changing it brings the service back without a new
    // answer.
    let isDown = true;
    network.answer(/\/tags$/, ({ body }) => (isDown ? 'no connection' : { status: tags.push(body) && 204 }));
    const app = await startApp({ config: withTopics([{ id: 'sport', autoOptIn: true }, { id: 'life' }]) });
    const check = async (isConnected: boolean) => {
      app.dispatch(connectionChanged(isConnected));
      await wait();
    };
    app.dispatch(setUserPushPreferences({ gauteng: true }));
    app.dispatch(togglePushSubscription({ id: 'sport' }));
    await wait();
    // Going offline and online again triggers another attempt, which fails as well.
    await check(false);
    await check(true);
    expect(tags).toEqual([]);

    isDown = false;
    // The connection was already up, so this is no change and sends nothing, though the service
    // now works.
    await check(true);
    expect(tags).toEqual([]);
    app.dispatch(ConfigActions.configFetchedFulfilled(configGet()));
    await wait();
    // One map with the state at the time of sending: sport was toggled from its configured 1 to 0,
    // life has no autoOptIn, and gauteng was chosen. The failed attempts aren't replayed one by
    // one.
    const everything = { sport: 0, life: 0, gauteng: 1 };
    expect(tags).toEqual([everything]);

    // Once the tags have arrived, neither a new configuration nor a reconnection sends them again.
    app.dispatch(ConfigActions.configFetchedFulfilled(configGet()));
    await check(false);
    await check(true);
    expect(tags).toEqual([everything]);
  });

  test('a device whose first topics failed follows them when the connection is back', async () => {
    network.answer(/\/tags$/, 'no connection');
    const app = await startApp({ config: withTopics([{ id: 'sport', autoOptIn: true }]), online: false });
    await wait();
    network.answer(/\/tags$/, ({ body }) => ({ status: tags.push(body) && 204 }));
    app.dispatch(connectionChanged(true));
    await wait();
    expect(tags).toEqual([{ sport: 1 }]);
  });
});

describe('notifications', () => {
  const ASK = ArticlesTypes.FETCH_ARTICLE_AND_NAVIGATE;

  test('an arrival opens nothing; of the presses before the first screen the last counts', async () => {
    onAndroid(32);
    jest.spyOn(console, 'warn').mockImplementation(() => {});
    const pressed = { notification: { request: { content: { data: about('first') } } } };
    // Stands for the press that launched the app; it is handed out once only.
    system.getLastNotificationResponse.mockReturnValueOnce(pressed as never);
    const app = await startApp();
    await wait();
    expect(app.seenAtStart.map(({ type }) => type)).toContain(PushNotificationTypes.PUSH_OPENED);

    app.dispatch(pushOpened(about('second')));
    // Feeds the listener raw text as a push would. The first isn't JSON and is dropped; the second
    // is shown and recorded as received, but not opened.
    for (const data of ['nonsense', JSON.stringify(about('unopened'))]) jest.mocked(listen).mock.lastCall?.[1](data);
    expect(system.scheduleNotificationAsync).toHaveBeenCalledTimes(1);
    expect(app.payloadsOf(PushNotificationTypes.PUSH_RECEIVED)).toHaveLength(1);
    expect(app.payloadsOf(ASK)).toEqual([]);

    app.dispatch(appReadyForDisplay());
    await wait();
    // The earlier press on 'first' is superseded, and 'unopened' was never pressed.
    expect(app.payloadsOf(ASK)).toEqual([{ articleId: 'second' }]);
  });

  // Columns: platform, event, the title expected in the referrer, and the payloads that opening
  // dispatches. A missing title gets a placeholder, an unknown type opens nothing, and on iOS the
  // body wins over the title, hence 'b'.
  test.each<[string, PushEvent, string, unknown[]]>([
    ['android', { userdata: about('7').userdata }, '<empty title>', [{ articleId: '7' }]],
    ['android', about(), 'storm', []],
    ['android', { title: 'Jam', userdata: { notificationType: 'Traffic' } }, 'jam', [RouteActions.Traffic().payload]],
    ['android', { title: 'Hi', userdata: { notificationType: 'Other' } }, 'hi', []],
    [
      'ios',
      { aps: { alert: { title: 'A', body: 'B' } }, u: JSON.stringify(about('7').userdata) },
      'b',
      [{ articleId: '7' }],
    ],
  ])('on %s %j', async (os, event, title, opened) => {
    if (os === 'android') onAndroid(32);
    const app = await startApp({ ready: true });
    app.dispatch(pushOpened(event));
    // Checked without a wait, since opening sets the referrer synchronously.
    expect(Analytics.referrer).toBe(`notification:${title}`);
    expect([...app.payloadsOf(ASK), ...app.payloadsOf(RouteNames.NAVIGATE).slice(0, 1)]).toEqual(opened);
    await wait(50);
    expect(app.snackbars).toContain('Loading. Please wait...');
  });

  test('one that can’t be read offers three retries, then a report', async () => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    const compose = jest.spyOn(mail, 'composeMail').mockResolvedValue();
    const app = await startApp({ ready: true });
    const shown: SnackbarOptions[] = [];
    provideSnackbarHost((options) => shown.push(options));
    app.dispatch(pushOpened({ u: '{broken' }));
    // 1549 and 1 add up to the failure delay of 1550, so each snackbar must appear exactly then.
    // Reading fails before the loading snackbar is requested, so the list holds failures only.
    for (let count = 0; count < 4; count += 1) {
      await wait(1549);
      expect(shown).toHaveLength(count);
      await wait(1);
      shown[count]?.action?.onPress?.();
    }
    expect(shown.map(({ action }) => action?.text)).toEqual(['Retry', 'Retry', 'Retry', 'Report Article Error']);
    expect(compose.mock.lastCall?.[0].body).toMatch(
      /^Error Info:\n{"error":.*"event":{"u":"{broken"},"message":"Opening push/,
    );
  });

  test('one whose story can’t be loaded offers a retry, however often it fails', async () => {
    jest.spyOn(console, 'warn').mockImplementation(() => {});
    const app = await startApp({ ready: true });
    const shown: SnackbarOptions[] = [];
    provideSnackbarHost((options) => shown.push(options));
    // Here the message is readable, so each attempt also asks for a loading snackbar, which must
    // not be counted.
    const failures = () => shown.filter(({ text }) => text === 'Error loading article body');
    app.dispatch(pushOpened({ aps: { alert: 'Storm' }, u: JSON.stringify(about('7').userdata) }));
    // Five rounds go beyond the three retries of an unreadable message: after round 4 there are
    // four failures, all still offering Retry.
    for (let count = 1; count < 6; count += 1) {
      await wait(1600);
      expect(Analytics.referrer).toBe('');
      expect(failures().map(({ action }) => action?.text)).toEqual(Array(count).fill('Retry'));
      // The story becomes available just before the fifth press, so that retry succeeds and the
      // count stays at five.
      if (count === 5) network.answer(/articles\/7/, { data: { id: '7', title: 'Storm' } });
      failures().at(-1)?.action?.onPress?.();
      expect(Analytics.referrer).toBe('notification:storm');
    }
    await wait(1600);
    expect(failures()).toHaveLength(5);
    expect(app.payloadsOf(RouteNames.NAVIGATE)).toMatchObject([{ data: { articleSummary: { id: '7' } } }]);
  });
});

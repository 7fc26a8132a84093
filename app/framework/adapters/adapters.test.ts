/*
 * Checks through a started app that dispatched actions reach the engagement SDK, the device facts,
 * the snackbar display and the analytics dispatcher. The faked network records what the SDK is
 * told and supplies its answers, while spies replace the platform modules. A typical test sets its
 * spies and answers, starts the app, dispatches, waits for the effects and compares the records or
 * the store. The mocks are restored after each test, so every test has to set up its own.
 */
import { device } from '../../../platform/device';
import { devMenu } from '../../../platform/devMenu';
import { tracking } from '../../../platform/tracking';
import { network, startApp, type TestApp, wait } from '../../../start/testing';
import { Analytics, AnalyticsEvents, AnalyticsScreens } from '../../analytics';
import { signOut } from '../../auth';
import { Duration, updateAppState } from '../../core';
import { provideSnackbarHost } from '../../core/snackbar/snackbar';
import { AnalyticsActions, EngagementActions, EnvironmentSpecifications, SnackbarActions } from '..';
import { AuthActions } from '../auth';
import { watchLog } from '../testing';

/**
 * The wait gives the effects set off by the change time to reach the store before a test reads it.
 */
const comeTo = async (app: TestApp, current: string) => {
  app.dispatch(updateAppState({ previous: 'unknown', current }));
  await wait(200);
};

let logged: ReturnType<typeof watchLog>;
beforeEach(() => {
  logged = watchLog();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => jest.restoreAllMocks());

describe('engagement', () => {
  /** Hands out what the SDK has been told since. */
  const listen = () => {
    const told: unknown[] = [];
    network.answer('POST /record', ({ body }) => {
      const { sdk, call, data } = body as { sdk: string; call: string; data: object };
      // Joins the call and its values into one line, so `setIAMStatus` with a single value 1
      // becomes 'setIAMStatus 1'. Calls to other SDKs are left out.
      if (sdk === 'engagement') told.push([call, ...Object.values(data)].join(' '));
      return {};
    });
    return async () => {
      await wait(2000);
      // Emptying the list makes each reading start where the last one stopped.
      return told.splice(0);
    };
  };

  // The last two rows differ only in the action that signs out: the app's own and the framework's
  // must lead to the same SDK calls. On iOS the wipe must be followed by enabling the SDK again.
  test.each([
    ['android', true, ['wipeData'], signOut],
    ['ios', false, ['wipeData', 'enableSDK'], signOut],
    ['ios', false, ['wipeData', 'enableSDK'], AuthActions.signOut],
  ] as const)('on %s the SDK follows the reader', async (os, shouldAllowInAppMessages, atSignOut, leave) => {
    jest.replaceProperty(device, 'os', os);
    const told = listen();
    // The answer is a JSON string with its own quotes, yet the store is expected to hold the bare
    // device-7.
    network.answer('GET /answers/engagement/device%20id', { data: '"device-7"' });
    const app = await startApp({ ready: true, config: { environmentOverrides: { shouldAllowInAppMessages } } });
    app.dispatch(EngagementActions.getUserId());
    // `Number` turns the switch into 1 or 0. The id was asked for before anybody signed in, and no
    // `getDeviceId` may appear here.
    expect(await told()).toEqual([`setIAMStatus ${Number(shouldAllowInAppMessages)}`]);

    await app.signIn();
    // The set lets the same `changeUser` come more than once, but no other call beside it.
    expect([...new Set(await told())]).toEqual(['changeUser uid-anna@readers.test']);
    app.dispatch(EngagementActions.getUserId());
    app.dispatch(EngagementActions.completeRegistrationFlow());
    // Array items are evaluated in order, so the wait inside `told` is over before `userId` is
    // read. Swapped round, the state would be read too early.
    expect([await told(), app.getState().engagement.userId]).toEqual([
      ['getDeviceId', 'logCustomEvent register_complete'],
      'device-7',
    ]);
    app.dispatch(leave());
    expect([await told(), app.getState().engagement.userId]).toEqual([atSignOut, null]);
  });

  test('each return keeps the last card of a known placement, and no other', async () => {
    const app = await startApp();
    const cardsAfter = async (data: unknown[]) => {
      network.answer('GET /answers/engagement/content%20cards', { data });
      await comeTo(app, 'active');
      return app.getState().engagement.contentCards;
    };
    const banner = (id: number) => ({ id, placement: 'HomeBanner' });
    // Cards 1 and 2 share a placement and the later one wins; card 3 has no placement and is
    // dropped.
    expect(await cardsAfter([banner(1), banner(2), { id: 3 }])).toEqual({ HomeBanner: banner(2) });
    // Placements are matched with their case, and a null card does no harm. The empty result also
    // shows that a new reading replaces the old cards instead of adding to them.
    expect(await cardsAfter([{ placement: 'homebanner' }, null])).toEqual({});
  });

  test('an SDK that can’t be loaded fails no call', async () => {
    const showAlert = jest.fn();
    let service: typeof import('../engagement/service') | undefined;
    // A separate module registry makes the service load afresh against these two mocks.
    jest.isolateModules(() => {
      jest.doMock('../../../platform/alert', () => ({ showAlert }));
      // Parsing a lone brace throws, so requiring the platform module fails as it would if it
      // couldn't be loaded.
      jest.doMock('../../../platform/engagement', () => JSON.parse('{'));
      service = require('../engagement/service');
    });
    const worker = service?.createBrazeEngagementWorker();
    worker?.signOut();
    worker?.launchContentCards();
    // Three calls on the worker give one alert, not three, and the cards read as an empty list.
    expect([await worker?.getCachedContentCards(), showAlert.mock.calls]).toEqual([[], [['Braze is not installed']]]);
  });
});

test('the device is read when the app is ready, its advertising id at each return', async () => {
  // The spread runs when the spy exists but has no return value yet, so it still gets the facts
  // from before and only two of them are replaced.
  jest.spyOn(device, 'facts').mockReturnValue({ ...device.facts(), bundleId: 'app.zentora', deviceId: 'phone' });
  const ask = jest.spyOn(tracking, 'advertisingInfo').mockResolvedValue({ id: '', isAdTrackingLimited: true });
  const app = await startApp({ ready: true, config: { deviceInfo: { defaultAdId: 'nobody' } } });
  await comeTo(app, 'background');
  // Going to the background must not read the advertising id, so the facts stand alone here.
  expect(app.getState().deviceInfo).toEqual({ bundleId: 'app.zentora', deviceId: 'phone' });
  await comeTo(app, 'active');
  expect(app.getState().deviceInfo.advertisingId).toBe('');
  ask.mockRejectedValue(new Error());
  await comeTo(app, 'active');
  // The configured default is used only when the reading fails; an id that was resolved is stored
  // as it came.
  expect(app.getState().deviceInfo.advertisingId).toBe('nobody');
});

// Each row gives the action, the duration the display should get, the button text and the delay in
// milliseconds. Duration 7 is not a known one and ends as short.
test.each([
  [SnackbarActions.showSnackbar({ text: 'Hi', duration: 1 }), Duration.LENGTH_LONG, undefined, 0],
  [SnackbarActions.showSnackbar({ text: 'Hi', duration: 7 }), Duration.LENGTH_SHORT, undefined, 0],
  [SnackbarActions.showSnackbarWithDismiss({ text: 'Hi' }), Duration.LENGTH_SHORT, 'DISMISS', 0],
  [SnackbarActions.showDelayedSnackbar({ text: 'Hi', duration: 2 }), Duration.LENGTH_INDEFINITE, undefined, 50],
])('%j shows a snackbar', async (action, duration, button, delay) => {
  jest.replaceProperty(device, 'os', 'android');
  const app = await startApp();
  const began = Date.now();
  const shown: unknown[] = [];
  provideSnackbarHost((bar) => shown.push([bar.text, bar.duration, bar.action?.text, Date.now() - began]));
  app.dispatch(action);
  await wait(100);
  expect(shown).toEqual([['Hi', duration, button, delay]]);
});

describe.each([
  ['a release', false],
  ['a development environment', true],
])('in %s', (_, isDevelopment) => {
  // Both questions are mocked as opposites, because the name check asks about release and must not
  // disagree with code that asks about development.
  beforeEach(() => {
    jest.spyOn(EnvironmentSpecifications, 'isDevelopmentEnvironment').mockReturnValue(isDevelopment);
    jest.spyOn(EnvironmentSpecifications, 'isReleaseEnvironment').mockReturnValue(!isDevelopment);
    jest.spyOn(devMenu, 'addItem').mockImplementation(() => {});
  });

  test('every record reaches the dispatcher, whatever the check of its names says', async () => {
    const app = await startApp();
    const events = jest.spyOn(Analytics, 'logEvent').mockImplementation(() => undefined as never);
    const views = jest.spyOn(Analytics, 'logScreenView').mockImplementation(() => undefined as never);
    const screenName = Object.values(AnalyticsScreens)[0] as string;
    // The second record is wrong in its name and its parameter but is refused once, for the name.
    // The third is unrecognised too, yet no further refusal is expected: the check of events has
    // ended by then, while the dispatcher still gets all three. Screen views have an effect of
    // their own, so theirs is still refused.
    for (const action of [
      AnalyticsActions.logEvent({ eventName: AnalyticsEvents.HOME_LINK, parameters: {} }),
      AnalyticsActions.logEvent({ eventName: 'HOME_LINK', parameters: { odd: 1 } }),
      AnalyticsActions.logEvent({ eventName: 'after the end', parameters: {} }),
      AnalyticsActions.logScreenview({ screenName, parameters: { odd: 1 } }),
    ]) {
      app.dispatch(action);
      await wait(100);
    }
    expect([events.mock.calls.length, views.mock.calls[0]?.[0].analyticsName]).toEqual([3, screenName]);
    const refused = logged('analytics.epics').map((line) => /"orvoCode":"(\w+)"/.exec(line)?.[1]);
    expect(refused).toEqual(isDevelopment ? ['UnrecognisedEventName', 'UnrecognisedParameterName'] : []);
  });

  test('the developer menu gets its entries only there', async () => {
    await startApp();
    const titles = jest.mocked(devMenu.addItem).mock.calls.map(([title]) => title);
    expect(titles).toEqual(isDevelopment ? ['(*) Debug', '(*) Stop Debugging'] : []);
  });
});

/*
 * Sends navigation requests through a started app and checks which of them complete, when, and
 * with what side effects. `since` hands over the actions seen after its last call, so a bare
 * `since()` throws away the preparation before the step under test. Time is moved by hand with
 * Jest's timers, which lets a test stop one millisecond short of a limit.
 */
import { identity, type SeenAction, startApp } from '../../start/testing';
import { Analytics } from '../analytics';
import { AUTH_TOKEN_UPDATED_COMPLETE, expireUser, getUser, userChanged } from '../auth';
import { READY_FOR_DISPLAY } from '../core';
import { connectionChanged } from '../core/network/slice';
import type { Action } from '../core/types';
import { NavigationReady, PopStack, route } from './actions';
import { RouteNames } from './routeNames';
import * as RouteActions from './routes';
import type { RouteTracking } from './types';

/**
 * Reads completed navigations only, so a request that is held, replaced or sent to sign-in leaves
 * no entry.
 */
const opened = (actions: SeenAction[]) =>
  actions.filter(({ type }) => type === RouteNames.NAVIGATE_COMPLETE).map(({ payload }) => payload.route);

const ready = async () => {
  const started = await startApp();
  started.dispatch(NavigationReady());
  started.since();
  return started;
};

describe('requests made before the app can show them', () => {
  // Either signal alone opens nothing. The second releases both held requests, alerts before
  // markets.
  test.each([
    ['the navigator first', [NavigationReady(), { type: READY_FOR_DISPLAY }]],
    ['the app first', [{ type: READY_FOR_DISPLAY }, NavigationReady()]],
  ])('are held and follow in their order: %s', async (_, [first, second]) => {
    const { dispatch, since } = await startApp();
    dispatch(RouteActions.Alerts());
    dispatch(RouteActions.Markets());
    dispatch(first as Action);
    expect(opened(since())).toEqual([]);
    dispatch(second as Action);
    expect(opened(since())).toEqual([RouteNames.Alerts, RouteNames.Markets]);
  });
});

describe('a request with a stale token', () => {
  // The refresh set up here never settles, so the token stays stale until a test sends the update
  // itself. `reader` is taken before the expiry, to be handed back later through `userChanged`.
  const stale = async () => {
    const started = await ready();
    await started.signIn('subscriber');
    const reader = getUser(started.getState());
    started.dispatch(expireUser());
    identity.tokens.next = () => new Promise(() => {});
    started.since();
    return { ...started, reader };
  };

  test('waits for a fresh one and its claims; of several only the newest goes on', async () => {
    const { dispatch, since, reader } = await stale();
    dispatch(RouteActions.Alerts());
    dispatch(RouteActions.Comments());
    expect(since().filter(({ type }) => type === 'auth/REFRESH_AUTH_TOKEN')).toHaveLength(2);
    // The limit of 30,000 ms has not run out yet, so what opens below is due to the token and the
    // user, not to the timer. The token alone is not enough.
    jest.advanceTimersByTime(29_999);
    expect(opened(since())).toEqual([]);
    dispatch({ type: AUTH_TOKEN_UPDATED_COMPLETE });
    expect(opened(since())).toEqual([]);
    dispatch(userChanged(reader));
    expect(opened(since())).toEqual([RouteNames.Comments]);
    // Goes well past the limit to show that the replaced request for alerts does not open late.
    jest.advanceTimersByTime(60_000);
    expect(opened(since())).toEqual([]);
  });

  test('waits no longer than 30 seconds, and not at all without a connection', async () => {
    const { dispatch, since } = await stale();
    dispatch(RouteActions.Alerts());
    jest.advanceTimersByTime(30_000);
    expect(opened(since())).toEqual([RouteNames.Alerts]);
    // No time passes from here on: the refresh is still unsettled, yet the request opens at once.
    dispatch(connectionChanged(false));
    dispatch(RouteActions.Markets());
    expect(opened(since())).toEqual([RouteNames.Markets]);
  });
});

describe('a reader without the claim', () => {
  const target = expect.objectContaining;
  const leadsTo = (name: string) => target({ payload: target({ route: name }) });

  // The last column is the target that the sign-in action must carry: the request's own route in
  // the first two rows, a `PopStack` to it in the last two.
  test.each([
    ['comments', RouteActions.Comments('card'), 'SUBSCRIBE', leadsTo(RouteNames.Comments)],
    ['newsletters', RouteActions.Newsletter(), 'SIGN_UP_FEATURE', leadsTo(RouteNames.Newsletters)],
    ['my subscription', RouteActions.MyZentoraSubscription(), 'SUBSCRIBE', PopStack(RouteNames.MyZentoraSubscription)],
    [
      'a claim without a target',
      route('app/Any', null, { requiredClaims: ['zq_suspended'] }),
      'SIGN_UP_FEATURE',
      PopStack('app/Any'),
    ],
  ])('is asked to sign in, and led on: %s', async (_, request, mode, leads) => {
    const { dispatch, since, signIn } = await ready();
    await signIn({ zq_registered: 'true' });
    since();
    dispatch(request);
    const actions = since();
    expect(opened(actions)).not.toContain(request.payload.route);
    expect(actions.find(({ type }) => type === 'auth/SHOW_AUTH')).toMatchObject({
      mode,
      target: leads,
      feature: request.payload.options?.feature,
      analyticsParams: (request.payload.data as RouteTracking | null)?.analyticsParams,
    });
    // Grants exactly the claims that the request names, for comments `{ zq_comments: 'true' }`.
    // The same request must then open.
    await signIn(Object.fromEntries((request.payload.options?.requiredClaims ?? []).map((claim) => [claim, 'true'])));
    since();
    dispatch(request);
    expect(opened(since())).toEqual([request.payload.route]);
  });
});

describe('the home tabs', () => {
  const sites = (actions: SeenAction[]) =>
    actions
      .filter(({ type }) => type.startsWith('site/') || type.startsWith('contentTabs/'))
      .map(({ payload }) => payload.site ?? payload.index);

  // `['zentorasport', 2]` means that the site is chosen first and then tab 2. `constructor` is a
  // name that plain objects inherit, so a lookup by key alone would find something that is no
  // site. For the site at hand only the tab is set.
  test.each([
    ['the main site', RouteActions.Home(), ['zentora', 0]],
    [
      'a site and one of its sections',
      RouteActions.Home({ siteId: 'zentorasport', selectedStream: 'ZentoraSportCricket' }),
      ['zentorasport', 2],
    ],
    ['an unknown site', RouteActions.Home({ siteId: 'constructor', selectedStream: '/none/' }), ['constructor', 0]],
    ['the site at hand', RouteActions.SwitchToHomeTabs(), [0]],
  ])('show %s', async (_, request, expected) => {
    const { dispatch, since } = await ready();
    dispatch(request);
    expect(sites(since())).toEqual(expected);
  });

  test('a section that the site lacks is looked for in the sites above it', async () => {
    const { dispatch, since, store } = await ready();
    dispatch(RouteActions.Home({ siteId: 'zentorasport' }));
    since();
    // `second` has index 1 among the children, hence the expected tab 1. The check on `first`
    // fails the test if the sitemap has no children to offer.
    const [first, second] = store.getState().config.sitemap.zentora?.children ?? [];
    dispatch(RouteActions.Home({ selectedStream: second, shouldFallbackInParent: true }));
    expect(first).toBeDefined();
    expect(sites(since())).toEqual(['zentora', 1]);
  });
});

test('analytics are silent only while a request asks for it', async () => {
  const { dispatch } = await ready();
  const events: string[] = [];
  jest.spyOn(Analytics, 'disableAllEvents').mockImplementation(() => events.push('off') as never);
  jest.spyOn(Analytics, 'enableAllEvents').mockImplementation(() => events.push('on') as never);
  dispatch(route(RouteNames.Alerts, { disableTrackingDuringNavigation: true }));
  expect(events).toEqual(['off', 'on']);
  // Here the silence outlasts the dispatch: events are still off after 499 ms and come back at
  // 500.
  dispatch(PopStack());
  jest.advanceTimersByTime(499);
  expect(events).toEqual(['off', 'on', 'off']);
  jest.advanceTimersByTime(1);
  expect(events).toEqual(['off', 'on', 'off', 'on']);
});

/*
 * Checks what happens to requests when the reader's token has run out: which are held for a
 * renewal, which token they finally carry and when they go out without waiting. The tests start
 * the app, move the clock, dispatch what a reader might press and then let time pass in measured
 * steps. They judge the result by the `qduat` header of the recorded requests and by the number of
 * renewal actions. The step lengths are tied to the limits in tokenWait, so a change there has to
 * be followed here.
 */
import { ANNA, identity, network, restartApp, startApp, type TestApp, wait } from '../../start/testing';
import { fetchArticle } from '../article';
import { toggleBookmark } from '../comments/bookmarks/actions';
import { WeatherActions } from '../components/Weather';
import { connectionChanged } from '../core/network/slice';
import type { Action } from '../core/types';
import { ePublicationsApiKeyRequested } from '../epublications/actions';
import { ApiConfigMap } from '../framework';
import { RouteActions, RouteNames } from '../navigation';
import { NavigationReady } from '../navigation/actions';
import { deepLink } from '../navigation/links/deepLink';
import { loadNewsletterSubscriptions, subscribeToNewsletter } from '../newsletters/actions';
import * as Profile from '../profile/actions';
import { SubscriptionFlowActions as Flow } from '../subscription';
import { TrafficActions } from '../traffic';
import { AuthUserType, shareSubscriberArticle, signInWithEmail, signOut, UserActions, UserTypeClaims } from '.';

const HOUR = 3_600_000;
const BEN = 'ben@readers.test';
const place = { id: '11', name: 'Cape Town' };
const gift = { permatitle: 'rain', site: 'zentora', toEmailAddress: BEN };
const letter = { newsletterTitle: 'News', group: 'news', listId: 3 };
const ADD_PLACE = 'POST /v1/weather';
const addPlace = WeatherActions.addWeatherLocation(place);

/**
 * Reads the header at the moment of the call, so the old token must be saved before a renewal
 * replaces it.
 */
const tokenNow = () => ApiConfigMap.profile.headers.qduat;
/**
 * Gives one entry per matching request. An empty list means that the call hasn't gone out, which
 * is how the tests see that it is being held.
 */
const tokensOf = (call: string) =>
  network.requests.filter((request) => request.call === call).map(({ headers }) => headers.qduat);
const renewals = (app: TestApp) => app.payloadsOf('auth/REFRESH_AUTH_TOKEN').length;

beforeEach(() => {
  for (const method of ['warn', 'error', 'log'] as const) jest.spyOn(console, method).mockImplementation(() => {});
});

/** The reader's phone has slept, and their token has run out. */
const afterNight = async (reader: 'registered' | 'subscriber' = 'subscriber') => {
  const app = await startApp({ reader, ready: true });
  await wait(2000);
  // Setting the system time moves the clock without firing the timers in between, as on a phone
  // that slept. Waiting nine hours instead would run them.
  jest.setSystemTime(Date.now() + 9 * HOUR);
  // Drops what the start-up sent, so that a test sees only the requests made after the night.
  network.requests.length = 0;
  app.since();
  return { ...app, stale: tokenNow() };
};

/** What a reader may press first. A new kind of request adds a line. */
const presses: Record<string, Action> = {
  'POST /v1/bookmarks': toggleBookmark({ id: '7', title: 'Rain' }, true),
  'POST /v1/giftedarticle': shareSubscriberArticle({ shareData: gift }),
  'POST /v1/profile/updateusername/anna': Profile.saveUsernameAction('anna'),
  'POST /v1/profile/sendotpforphonenumberupdate': Profile.sendOTPForMobileNumberUpdateAction('+27605550143'),
  'POST /v1/profile/checkotpandupdatephonenumber': Profile.checkOTPAndUpdateMobileNumberAction('1234', '+27605550143'),
  'POST /v1/profile/delete': Profile.deleteProfile(),
  'POST /v1/user/logupdaterequest': UserActions.requestUpdateEmail({ email: BEN, currentPassword: identity.PASSWORD }),
  [ADD_PLACE]: addPlace,
  'POST /v1/traffic': TrafficActions.updateLocation({ ...place, alerts: true, persistedToServer: false }),
  'POST /v1/newsletter/subscribe/news': subscribeToNewsletter(letter),
  'GET /v1/newsletter/subscriptions/all/news': loadNewsletterSubscriptions('news'),
  'GET /v1/pagesuite/apikey': ePublicationsApiKeyRequested(),
  'POST /v1/subscription/account/cancel': Flow.cancelSubscription([{ Key: 'price', Value: '1' }]),
};

test('whatever is pressed first after a night goes out with a fresh token, and one renewal serves all', async () => {
  const app = await afterNight();
  network.answer('POST /v1/traffic', { data: { success: true } });
  // All are dispatched without a pause, so each finds the old token. The count is taken before any
  // time passes: the calls have to join one renewal from the outset.
  for (const press of Object.values(presses)) app.dispatch(press);
  expect(renewals(app)).toBe(1);
  await wait(1000);
  // The Set folds equal tokens together, so a call may go out twice with the fresh one. A call
  // that was never sent leaves only its name, and one sent with both tokens leaves three entries;
  // either fails, and the name tells which call it was.
  for (const call of Object.keys(presses)) expect([call, ...new Set(tokensOf(call))]).toEqual([call, tokenNow()]);
  expect(tokenNow()).not.toBe(app.stale);
});

test('a device whose reader leaves after a night is counted no longer', async () => {
  const app = await afterNight();
  app.dispatch(signOut());
  await wait(1000);
  // The prefix shows whose token it is, and the next check that it isn't the one from before the
  // night.
  expect(tokensOf('DELETE /v1/session')).toEqual([expect.stringMatching(/^uid-anna/)]);
  expect(tokensOf('DELETE /v1/session')).not.toEqual([app.stale]);
});

test.each([
  ['has left', (app: TestApp) => app.dispatch(signOut())],
  ['has made room for the next one', () => {}],
])('the press of a reader who %s gets no other one’s token', async (_, leave) => {
  const app = await afterNight();
  identity.addAccount(BEN);
  const anna = identity.provider.currentUser();
  // Anna's token never arrives, so her press stays held until something other than a successful
  // renewal ends the wait.
  if (anna) Object.assign(anna, { getIdTokenResult: () => new Promise(() => {}) });
  app.dispatch(addPlace);
  await wait(1000);
  expect(tokensOf(ADD_PLACE)).toEqual([]);
  leave(app);
  app.dispatch(signInWithEmail(BEN, identity.PASSWORD));
  // One second before and twenty now stay below the 30 seconds of LONGEST_WAIT, so that limit
  // can't be what lets the press go. It must leave with Anna's old token although Ben's is already
  // in place.
  await wait(20_000);
  expect(tokenNow()).toMatch(/^uid-ben/);
  expect(tokensOf(ADD_PLACE)).toEqual([app.stale]);
});

test('a renewal that has to make the reader’s profile first doesn’t wait for itself', async () => {
  const app = await afterNight('registered');
  // Without claims the renewal has to register the profile first, which is itself a call. Were
  // that call held for the renewal, both would stand still until the time limit, far beyond the
  // two seconds waited below.
  identity.giveClaims(ANNA, {});
  network.answer('POST /v1/profile/register', () => {
    identity.giveClaims(ANNA, UserTypeClaims[AuthUserType.Registered]);
    return {};
  });
  app.dispatch(addPlace);
  await wait(2000);
  expect([tokensOf('POST /v1/profile/register').length, tokensOf(ADD_PLACE)]).toEqual([1, [tokenNow()]]);
});

test('a token that can’t be had holds a press for half a minute, but not what follows from it', async () => {
  const app = await afterNight();
  // This promise never settles, so only the time limit can end the wait.
  identity.tokens.next = () => new Promise(() => {});
  app.dispatch(presses['POST /v1/traffic'] as Action);
  // One millisecond short of LONGEST_WAIT nothing may have gone out; the single millisecond that
  // follows completes the 30,000.
  await wait(29_999);
  expect(network.calls(/traffic/)).toEqual([]);
  await wait(1);
  // The reader now counts as waited for in vain for 2000 ms, so this fetch isn't held for another
  // half minute.
  app.dispatch(fetchArticle('7'));
  await wait();
  const calls = ['DELETE /v1/traffic/11', 'POST /v1/traffic', 'POST /v1/traffic', 'GET /v2/articles/7'];
  expect(network.calls(/traffic|articles/)).toEqual(calls);
  // 5000 ms outlast that mark. The next press is therefore held again and asks for the second
  // renewal.
  await wait(5000);
  app.dispatch(addPlace);
  await wait();
  expect([tokensOf(ADD_PLACE), renewals(app)]).toEqual([[], 2]);
});

// The columns are the reader, how far the clock moves and whether the store reports a connection.
// In the last row the token is nine hours old, yet the call isn't held, because a renewal is asked
// for only while connected.
test.each([
  ['a fresh token', 'registered', 0, true],
  ['nobody signed in', undefined, 0, true],
  ['no connection', 'registered', 9 * HOUR, false],
] as const)('with %s nothing waits', async (_, reader, slept, isConnected) => {
  const app = await startApp({ reader });
  jest.setSystemTime(Date.now() + slept);
  app.dispatch(connectionChanged(isConnected));
  app.dispatch(addPlace);
  await wait();
  expect([tokensOf(ADD_PLACE).length, renewals(app)]).toEqual([1, 0]);
});

test('who has subscribed since the last start is known as a subscriber at the first press, and by the link that opens the app', async () => {
  await startApp({ reader: 'registered' });
  // The claims change after the first start, so the restarted app has to learn of the subscription
  // by itself before it decides about the screen and the link.
  identity.giveClaims(ANNA, UserTypeClaims[AuthUserType.Subscribed]);
  const app = await restartApp();
  app.dispatch(NavigationReady());
  app.dispatch(RouteActions.SharedArticles());
  void deepLink('https://news.example/story');
  await wait(1000);
  // The screen must be reached without the sign-in dialog on the way, and the link must be looked
  // up exactly once.
  expect(app.payloadsOf(RouteNames.NAVIGATE_COMPLETE).map(({ route }) => route)).toContain(RouteNames.SharedArticles);
  expect(app.typesSeen()).not.toContain('auth/SHOW_AUTH');
  expect(network.calls(/articles.url/)).toEqual(['GET /v2/articles/url']);
});

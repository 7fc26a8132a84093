/*
 * Runs the choice of a notice inside a started app, so that epics, reducer, selectors and
 * navigation are tested together. The request for the account is held back, and the tests dispatch
 * its success action themselves to decide when the rules' data has arrived. Further tests match
 * subscriptions against the rules on a patched state, and render the sheet to check its links, its
 * logging and how it closes.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { type HeldRequest, identity, network, restartApp, startApp, type TestApp, wait } from '../../../start/testing';
import { type AuthUser, expireUser, getUser, signOut, userChanged } from '../../auth';
import { outOfDateAppDetected } from '../../core';
import { configGet, type InfoModalRecord } from '../../core/config';
import { appReadyForDisplay } from '../../core/loading/actions';
import { RouteNames } from '../../navigation';
import { NavigationReady } from '../../navigation/actions';
import * as navigation from '../../navigation/service';
import { ProfileActions, REQUEST_SUBSCRIPTION_DETAILS_SUCCESS } from '../../profile';
import { Analytics } from '../dispatcher/Analytics';
import { pushOpened } from '../notifications/actions';
import { InfoModalActions } from './actions';
import { InfoModal } from './InfoModal';
import { InfoModalSelectors } from './selectors';

// Replaces navigateBack alone. The rest of the service stays real, because the tests also check
// the routes that the app opens.
jest.mock('../../navigation/service', () => ({
  ...jest.requireActual('../../navigation/service'),
  navigateBack: jest.fn(),
}));

/**
 * The cast admits ids and rules of the wrong type, which the selectors have to cope with.
 */
const notice = (modalId: unknown, activeRules?: unknown) => ({ modalId, activeRules }) as InfoModalRecord;
const signedIn = (...infoModals: InfoModalRecord[]) => ({
  config: { infoModals },
  reader: 'subscriber' as const,
  ready: true,
});
/**
 * The stored list may hold null, as in the first test, hence the optional access.
 */
const seenIn = (app: TestApp) => app.getState().infoModal.seenInfoModals.map((modal) => modal?.modalId);
/**
 * Stands in for the answer to the held request. The epic that waits compares types and nothing
 * else, so an empty payload will do.
 */
const detailsArrive = async (app: TestApp) => {
  app.dispatch({ type: REQUEST_SUBSCRIPTION_DETAILS_SUCCESS, payload: {} });
  await wait();
};
const requestsOfDetails = (app: TestApp) =>
  app.seenAtStart.filter(({ type }) => type === ProfileActions.requestSubscriptionDetailsAction().type);

let warn: jest.SpyInstance;
beforeEach(() => {
  warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  // Without the hold, an answer could end the wait for the details before the test means it to.
  network.hold(/getaccountsummary/i);
});
afterEach(() => jest.restoreAllMocks());

// Of the six notices, the first has no id, the second needs Android, the third names a rule that
// isn't defined, and the fourth has a string where a list belongs. That leaves 'first' for this
// start and 'second', which names no rules, for the next.
test('one notice a start, each once; those that don’t fit or can’t be read stay unseen', async () => {
  const start = signedIn(
    notice(undefined),
    notice('android', ['isGoogle']),
    notice('unknown', ['isIos', 'isLucky']),
    notice('no list', 'isIos'),
    notice('first', ['isIos']),
    notice('second'),
  );
  // Two damaged entries, one without an id and one null, must not break the reading of the seen
  // list. The checks below skip them with slice(2).
  const stored = { root: { infoModal: { currentInfoModal: {}, seenInfoModals: [{}, null] } } };
  const app = await startApp({ ...start, stored });
  expect(requestsOfDetails(app)).toHaveLength(1);
  await detailsArrive(app);
  // A second arrival must not choose another notice, since the wait for the details took just the
  // first one.
  await detailsArrive(app);
  expect(seenIn(app).slice(2)).toEqual(['first']);
  expect(app.payloadsOf(RouteNames.NAVIGATE)).toMatchObject([{ route: RouteNames.InfoModal }]);
  expect(warn).toHaveBeenCalledWith("unexpected rule 'mismatchedId' for info modal unknown");

  // The first restart chooses 'second'. The next finds no unseen notice that fits, so the list
  // stays as it was.
  for (const _ of [1, 2]) {
    const again = await restartApp(start);
    await detailsArrive(again);
    expect(seenIn(again).slice(2)).toEqual(['first', 'second']);
  }
});

// Without a reader the subscription rules drop out, and with them their actions. The wait then has
// an empty list, for which forkJoin completes without a value, so the check stops before anything
// is chosen.
test('a reader who isn’t signed in gets none', async () => {
  const app = await startApp({ config: { infoModals: [notice('all')] }, ready: true });
  await detailsArrive(app);
  expect([requestsOfDetails(app), seenIn(app)]).toEqual([[], []]);
});

test('details that come after thirty seconds show nothing', async () => {
  const app = await startApp(signedIn(notice('all')));
  // As long as the epic's PATIENCE. Its timer began during the start, so it has run out when the
  // details come.
  await wait(30_000);
  await detailsArrive(app);
  expect(seenIn(app)).toEqual([]);
});

/** The splash ends only after `before`. */
const startAfter = async (before: (app: TestApp) => void) => {
  // The app is held before the end of the splash, so `before` can change the state that the check
  // will meet.
  const app = await startApp({ ...signedIn(notice('all')), ready: false });
  before(app);
  app.since();
  app.dispatch(appReadyForDisplay());
  app.dispatch(NavigationReady());
  await wait();
  return app;
};

// The reader's token is expired and the promise for the next one never settles, so the check stays
// at withAuthTokenRefresh. Even after 2500 ms there is no request. When userChanged puts the
// earlier reader back, the check goes on and asks once.
test('the account is asked for once there is a token, however late', async () => {
  let reader: AuthUser | null = null;
  const app = await startAfter(({ dispatch, getState }) => {
    reader = getUser(getState());
    dispatch(expireUser());
    identity.tokens.next = () => new Promise(() => {});
  });
  await wait(2500);
  expect(network.calls(/getaccountsummary/i)).toEqual([]);
  app.dispatch(userChanged(reader));
  await wait();
  expect(network.calls(/getaccountsummary/i)).toHaveLength(1);
});

// The check gets as far as the arrival of the details, but the filter on a forced update stops it
// before a notice is chosen and so marked as seen.
test('none is chosen while the app must be updated', async () => {
  const app = await startAfter(({ dispatch }) => dispatch(outOfDateAppDetected()));
  await detailsArrive(app);
  expect(seenIn(app)).toEqual([]);
});

// Both cases start the app with a story still to be opened, once through a link and once through a
// notification. The notice has to wait for the outcome either way.
describe.each([
  ['link', () => void jest.spyOn(Linking, 'getInitialURL').mockResolvedValueOnce('https://news.example/a')],
  [
    'notification',
    ({ dispatch }: TestApp) =>
      dispatch(pushOpened({ u: JSON.stringify({ notificationType: 'Article', articleId: 'a' }) })),
  ],
])('the %s that started the app', (_, arrive) => {
  let article: HeldRequest[];
  const start = async () => {
    // The pattern covers both paths, so the story's request is held in either case until a test
    // answers it.
    article = network.hold(/\/articles\/(url|a)$/);
    const app = await startAfter(arrive);
    await detailsArrive(app);
    // The details are there, yet nothing is chosen, because the story's request is still open.
    expect([article.length, seenIn(app)]).toEqual([1, []]);
    return app;
  };

  // A failed story must release the notice just as an opened one does. In both cases the notice is
  // the last route to complete, so the story can't replace it.
  test.each([
    ['opens its story', { data: { id: 'a', title: 'A story' } }, RouteNames.Article],
    ['fails', { status: 500 }, undefined],
  ])('%s before a notice is chosen', async (_case, answer, opened) => {
    const app = await start();
    await article[0]?.answer(answer);
    expect(seenIn(app)).toEqual(['all']);
    const routes = app.payloadsOf(RouteNames.NAVIGATE_COMPLETE).map(({ route }) => route);
    expect(routes.at(-1)).toBe(RouteNames.InfoModal);
    if (opened) expect(routes).toContain(opened);
  });

  // The choice waits under whileSameReader. The sign-out ends that wait, so the story's later
  // failure has nothing left to release.
  test('leaves the notice unseen when the reader has signed out meanwhile', async () => {
    const app = await start();
    app.dispatch(signOut());
    await wait(1000);
    await article[0]?.answer({ status: 500 });
    expect(seenIn(app)).toEqual([]);
  });
});

// There is one notice for each of the four rules, and the first that fits is returned. The promo
// rule stands last, so a matching period wins over it, while a subscription without a period falls
// through to it. The period is matched without regard to case: 'MONTH' fits the rule built with
// 'month'.
test.each([
  [{ period: 'MONTH' }, 'isMonthlyTerm'],
  [{ period: 'Semi-Annual' }, 'isBiannual'],
  [{ period: 'Year' }, 'isAnnualTerm'],
  [{}, 'hasNoPromoSubscription'],
  [{ discountedPrice: 'R49/Month' }, undefined],
])('a subscription %j fits %s', async (subscription, fitting) => {
  const rules = ['isMonthlyTerm', 'isAnnualTerm', 'isBiannual', 'hasNoPromoSubscription'];
  const state = (await startApp(signedIn(...rules.map((rule) => notice(rule, [rule]))))).getState();
  // The selector reads nothing but the state it is given, so a patched copy is enough and no
  // action is needed.
  const subscribed = { ...state, profile: { ...state.profile, subscription } } as typeof state;
  expect(InfoModalSelectors.selectModalWithSatisfiedRules(subscribed)?.modalId).toBe(fitting);
});

describe('the sheet', () => {
  // Puts the notice into the state through the same action as the real flow, then renders the
  // sheet. It returns a function, not a list, so that events logged by later presses are included.
  const show = async (modal: Partial<InfoModalRecord>) => {
    const app = await startApp();
    app.dispatch(InfoModalActions.selectInfoModalSuccessAction({ modalId: 'a', ...modal }));
    const logged = jest.spyOn(Analytics, 'logEvent');
    app.renderScreen(InfoModal);
    await wait();
    return () => logged.mock.calls.map(([event]) => event.analyticsName);
  };

  // The first press on 'More' is rejected and the second succeeds. So openURL is called with that
  // address twice, but note_read_more is logged once. The button opens no link and adds nav_back.
  test('its links open and are logged; one that fails is not', async () => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
    const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true).mockRejectedValueOnce(new Error('No browser'));
    const events = await show({
      headerText: 'Prices',
      buttonText: 'OK',
      extraInfo: 'More',
      extraInfoUrl: 'https://a.test',
    });
    for (const text of ['More', 'More', 'View Terms and Conditions', 'OK']) {
      fireEvent.press(screen.getByText(text));
      await wait(1000);
    }
    expect(open.mock.calls.flat()).toEqual(['https://a.test', 'https://a.test', configGet().TC]);
    expect(events()).toEqual(['note_view', 'note_read_more', 'terms_link', 'nav_back']);
  });

  test('without headline and text it is logged and closes at once', async () => {
    // The mock is shared by the tests of this file, so earlier calls are cleared before they are
    // counted.
    jest.mocked(navigation.navigateBack).mockClear();
    const events = await show({ buttonText: 'OK' });
    expect(screen.queryByText('OK')).toBeNull();
    expect(events()).toEqual(['note_view']);
    expect(navigation.navigateBack).toHaveBeenCalledTimes(1);
  });
});

/*
 * Runs the profile's actions through a started app against a scripted network, then looks at the
 * state, the actions seen, the snackbars and the requests. Most cases follow one path: start the
 * app as some reader, set or hold an answer, dispatch, let time pass, compare. Held requests let a
 * test choose when, and in which order, answers arrive, which is how late answers, sign-outs and
 * restarts are covered. An answer has to be set before the action that asks for it.
 */
import {
  ANNA,
  everythingStored,
  identity,
  network,
  restartApp,
  startApp,
  type TestApp,
  wait,
} from '../../start/testing';
import { addProvider } from '../analytics/testing';
import { getUser, refreshAuthToken, signOut, userChanged } from '../auth';
import { RouteNames } from '../navigation';
import * as Actions from './actions';
import { buildDisplayPrice, initialState } from './slice';

const PROFILE = 'GET /v1/profile';
const SUMMARY = /getaccountsummary/;
const USERNAME = /updateusername/;
const NUMBER = '+27605550100';

const anna = { data: { profile: { username: 'anna', phonenumber: NUMBER } } };
/**
 * A complete answer by default; a test passes only the fields of the subscription it wants changed
 * or added.
 */
const summary = (subscription = {}) => ({
  data: {
    subscription: { status: 'Active', subscriptionNumber: 'S1', period: 'Semi-Annual', price: 99, ...subscription },
    basicInfo: { accountNumber: 'A1', billCycleDay: 31 },
    invoices: [{ id: 'first' }],
  },
});

// Every test begins with a profile that loads as "anna" with a number. A test that needs another
// answer sets it afterwards, and that one takes its place.
beforeEach(() => {
  for (const method of ['log', 'warn', 'error'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  network.answer(PROFILE, anna);
});

const profileOf = (app: TestApp) => app.getState().profile;
const routesOf = (app: TestApp) => app.payloadsOf(RouteNames.NAVIGATE).map(({ route }) => route);
/**
 * Dispatches and then lets time pass, so that the epics have run before the test looks at the
 * state.
 */
const ask = async (app: TestApp, action: { type: string }, time?: number) => {
  app.dispatch(action);
  await wait(time);
};

test('a username and a deletion that are never answered fail after half a minute', async () => {
  network.hold(USERNAME);
  network.hold('POST /v1/profile/delete');
  const app = await startApp({ reader: 'registered' });
  app.dispatch(Actions.deleteProfile());
  // The deletion was dispatched just before, so this one wait of 30,000 ms runs out the time of
  // both requests.
  await ask(app, Actions.saveUsernameAction('anna2'), 30_000);
  expect(profileOf(app).saveUsernameIsLoading).toBe(false);
  expect(app.typesSeen()).toContain(Actions.deleteProfileFailed().type);
});

describe('the account summary', () => {
  // The number 0 shows nothing, but the text "0" is not empty and so reads "R0". An empty period
  // leaves out the slash as well.
  test.each([
    [0, 'Month', ''],
    ['0', '', 'R0'],
    [99, 'Month', 'R99/Month'],
  ])('the price %j for a %j reads %j', (price, period, text) => expect(buildDisplayPrice(price, period)).toBe(text));

  test('becomes texts, and stays in view while the next one is on its way', async () => {
    const app = await startApp({ reader: 'subscriber' });
    network.answer(SUMMARY, summary({ originalPrice: 120, paymentMethod: { paymentMethodTypeId: 4 } }));
    await ask(app, Actions.requestSubscriptionDetailsAction());
    const loaded = profileOf(app).subscription;
    // The price stays the number 99, while the amount built from it is a text. No discounted price
    // was sent, so its text is empty, and cycle day 31 reads "31st".
    expect(loaded).toMatchObject({
      price: 99,
      originalPrice: 'R120/Semi-Annual',
      discountedPrice: '',
      accountNumber: 'A1',
      subscriptionType: { amount: 'R99/Semi-Annual', billingDate: '31st' },
    });
    app.dispatch(Actions.requestSubscriptionDetailsAction());
    // A new request blanks just the payment method and the subscription number. The other details
    // must equal those loaded before, or the screen would flicker to empty values.
    expect(profileOf(app).subscription).toEqual({ ...loaded, paymentMethod: null, subscriptionNumber: '' });
  });

  test('values of another kind are missing', async () => {
    const app = await startApp({ reader: 'subscriber' });
    // The period 7 is no word, so the amount loses its suffix and reads "R99". An object as
    // original price gives an empty text instead of a broken one.
    network.answer(SUMMARY, summary({ status: 1, period: 7, originalPrice: {} }));
    await ask(app, Actions.requestSubscriptionDetailsAction());
    expect(profileOf(app)).toMatchObject({
      billingError: false,
      subscription: { status: '', period: undefined, subscriptionType: { amount: 'R99' }, originalPrice: '' },
    });
  });

  // The last column counts success actions. The three incomplete answers still arrive as a
  // success, and it is the reducer that turns them into a billing error; a status of 500 never
  // becomes one.
  test.each([
    ['lacks the subscription', { data: { basicInfo: {} } }, 1],
    ['lacks the basic information', { data: { subscription: {} } }, 1],
    ['is empty', { data: null }, 1],
    ['fails', { status: 500 }, 0],
  ])('that %s is a billing error, until a good one comes', async (_, answer, successes) => {
    const app = await startApp({ reader: 'subscriber' });
    network.answer(SUMMARY, answer);
    await ask(app, Actions.requestSubscriptionDetailsAction());
    expect(profileOf(app).billingError).toBe(true);
    expect(app.payloadsOf('profile/REQUEST_SUBSCRIPTION_DETAILS_SUCCESS')).toHaveLength(successes);
    network.answer(SUMMARY, summary());
    await ask(app, Actions.requestSubscriptionDetailsAction());
    expect(profileOf(app)).toMatchObject({ billingError: false, subscription: { status: 'Active' } });
  });

  // The token is renewed where its claims contradict the status just loaded: claims of a suspended
  // reader with an active subscription, or of a subscribed one with a suspended subscription.
  // Where both agree, a renewal would be needless.
  test.each([
    [{ zq_suspended: 'true' }, 'Active', true],
    [{ zq_suspended: 'true' }, 'Suspended', false],
    [{ zq_subscribed: 'true' }, 'Suspended', true],
    [{ zq_subscribed: 'true' }, 'Active', false],
  ])('for the claims %j, the status %s renews the token: %s', async (reader, status, isRenewed) => {
    const app = await startApp({ reader });
    network.answer(SUMMARY, summary({ status }));
    await ask(app, Actions.requestSubscriptionDetailsAction());
    expect(app.typesSeen().includes('auth/REFRESH_AUTH_TOKEN')).toBe(isRenewed);
  });

  // A good response that lists no sent invoice counts as a failure, with the same text as a status
  // of 500 and without the analytics event.
  test.each([
    [{ data: { emailedInvoices: ['first'] } }, 'Your invoices have been sent via email', true],
    [{ data: { emailedInvoices: [] } }, 'An error occurred while sending the invoices', false],
    [{ status: 500 }, 'An error occurred while sending the invoices', false],
  ])('invoices that are answered with %j say "%s"', async (answer, text, isCounted) => {
    const app = await startApp({ reader: 'subscriber', ready: true });
    const events = addProvider();
    network.answer(/emailinvoices/, answer);
    await ask(app, Actions.emailInvoicesAction(['first'], 2));
    expect(app.snackbars).toEqual([text]);
    expect(events.names().includes('my_subscription_invoices_email_success')).toBe(isCounted);
  });
});

describe('whose profile it is', () => {
  test('a username that is no text is missing, also in what is stored', async () => {
    network.answer(PROFILE, { data: { profile: { username: { first: 'anna' }, phonenumber: [NUMBER] } } });
    expect(profileOf(await startApp({ reader: 'subscriber' }))).toMatchObject({ username: '', mobileNumber: '' });

    const subscription = { ...initialState.subscription, status: 1, period: 7 };
    const profile = { username: { first: 'anna' }, mobileNumber: {}, usernameError: {}, subscription };
    const app = await startApp({ stored: { root: { profile } } });
    // The stored profile has no such mark, and it must stay missing instead of being filled with
    // the empty text. The other missing fields are filled from the initial state.
    const { localStoreLoaded: _, ...clean } = initialState;
    expect(profileOf(app)).toEqual({ ...clean, username: '', mobileNumber: '', usernameError: '' });
  });

  test('an answer without a profile empties nothing', async () => {
    const app = await startApp({ reader: 'subscriber' });
    network.answer(PROFILE, { data: {}, headers: { 'x-exception-message': 'Timeout' } });
    await ask(app, refreshAuthToken(), 2000);
    // More than one call shows that the profile really was asked for again. Without this check the
    // kept name could simply mean that no second answer came.
    expect(network.calls(PROFILE).length).toBeGreaterThan(1);
    expect(profileOf(app)).toMatchObject({ username: 'anna', mobileNumber: NUMBER });
  });

  test('answers that are under way at a sign-out are dropped', async () => {
    const app = await startApp({ reader: 'subscriber' });
    // Each call returns the list in which its held requests will appear, so the four answers can
    // be given after the sign-out.
    const [profiles, summaries, names, invoices] = [PROFILE, SUMMARY, USERNAME, /emailinvoices/].map(network.hold);
    app.dispatch(Actions.emailInvoicesAction(['first'], 2));
    // Reporting the same user again makes the app ask for the profile once more, this time into
    // the held list.
    app.dispatch(userChanged(getUser(app.getState())));
    app.dispatch(Actions.requestSubscriptionDetailsAction());
    await ask(app, Actions.saveUsernameAction('annie'));
    await ask(app, signOut());
    // One request in each list proves that all four were under way. Otherwise the answers below
    // would reach nobody and the test would pass without testing anything.
    expect([profiles?.length, summaries?.length, names?.length, invoices?.length]).toEqual([1, 1, 1, 1]);
    await profiles?.[0]?.answer(anna);
    await summaries?.[0]?.answer(summary());
    await names?.[0]?.answer({ data: { success: true } });
    await invoices?.[0]?.answer({ data: { emailedInvoices: ['first'] } });
    // Neither the state nor a snackbar may show a trace of the late answers.
    expect([profileOf(app), app.snackbars]).toEqual([initialState, []]);
  });

  test('the next reader finds nothing of the last, even without a sign-out; the device keeps its marks', async () => {
    const app = await startApp({ reader: 'subscriber' });
    network.answer(SUMMARY, summary());
    app.dispatch(Actions.setLocalStoreLoadedAction('2026-01-01'));
    await ask(app, Actions.requestSubscriptionDetailsAction());
    // The next reader's own profile cannot load, so it cannot cover up values left over from the
    // last one.
    network.answer(PROFILE, 'no connection');
    await app.signIn('registered', 'ben@readers.test');
    // Confirms that the reader did change before the state is compared.
    expect(getUser(app.getState())?.email).toBe('ben@readers.test');
    expect(profileOf(app)).toEqual({ ...initialState, localStoreLoaded: '2026-01-01' });
  });
});

describe('a new username', () => {
  // A refusal with no reason, an empty list of reasons or a reason that is no text falls back to
  // the general message. A failed connection shows the message of its error.
  test.each([
    [{ data: { success: false, reasons: [{ fieldMessage: 'Taken.' }] } }, 'Taken.'],
    [{ data: { success: false } }, 'There was a problem. Please try again.'],
    [{ data: { success: false, reasons: [] } }, 'There was a problem. Please try again.'],
    [{ data: { success: false, reasons: [{ fieldMessage: {} }] } }, 'There was a problem. Please try again.'],
    ['no connection' as const, 'Network Error'],
  ])('that is answered with %j leaves the old one', async (answer, text) => {
    const app = await startApp({ reader: 'subscriber' });
    network.answer(USERNAME, answer);
    await ask(app, Actions.saveUsernameAction('annie'));
    // The loading flag has to fall as well, or the form would stay busy after a refusal.
    expect(profileOf(app)).toMatchObject({ username: 'anna', usernameError: text, saveUsernameIsLoading: false });
    expect(app.snackbars).toEqual([text]);
  });

  test('is the later of two, whichever is answered last', async () => {
    const app = await startApp({ reader: 'subscriber' });
    const held = network.hold(USERNAME);
    for (const name of ['first', 'second']) await ask(app, Actions.saveUsernameAction(name));
    // Reversed, the answer for "second" arrives first and the one for "first" last. The late one
    // must not put the earlier name back.
    for (const request of held.reverse()) await request.answer({ data: { success: true } });
    expect(profileOf(app).username).toBe('second');
  });

  test('stays when the profile, asked for before it, is answered after it', async () => {
    const app = await startApp({ reader: 'subscriber' });
    const profiles = network.hold(PROFILE);
    // Asks for the profile before the name is saved; its held answer still says "anna".
    app.dispatch(userChanged(getUser(app.getState())));
    network.answer(USERNAME, { data: { success: true } });
    await ask(app, Actions.saveUsernameAction('annie'));
    await profiles[0]?.answer(anna);
    // The length shows that the old request existed, so "annie" has survived its answer and not
    // merely its absence.
    expect([profiles.length, profileOf(app).username]).toEqual([1, 'annie']);
  });

  test('is no longer being saved after a restart', async () => {
    const app = await startApp({ reader: 'subscriber' });
    network.hold(USERNAME);
    // The request is never answered, so the save is still under way when the app restarts. The two
    // seconds leave time for the state to be stored.
    await ask(app, Actions.saveUsernameAction('annie'), 2000);
    expect(profileOf(await restartApp({ online: null }))).toMatchObject({
      username: 'anna',
      saveUsernameIsLoading: false,
    });
  });
});

describe('one-time PINs', () => {
  const PIN_CALL = /otp|authenticate/;

  // Each of the four actions runs against each of the three answers below, which makes twelve
  // cases.
  describe.each([
    Actions.sendOTPForMobileNumberUpdateAction(NUMBER),
    Actions.checkOTPAndUpdateMobileNumberAction('918273', NUMBER),
    Actions.sendOTPResetPasswordAction(NUMBER),
    Actions.checkOTPResetPasswordAction('918273', NUMBER),
  ])('$type', (action) => {
    // A refusal that names its error passes that code on. One without a code, and a failed
    // request, both become "GeneralError".
    test.each([
      [{ data: { success: false, error: 'OtpVerificationFailed' } }, 'OtpVerificationFailed'],
      [{ data: { success: false } }, 'GeneralError'],
      [{ status: 500 }, 'GeneralError'],
    ])('answered with %j stores %s, and no PIN', async (answer, code) => {
      const app = await startApp({ reader: 'registered' });
      network.answer(PIN_CALL, answer);
      await ask(app, action, 2000);
      expect(profileOf(app).currentVerificationError).toBe(code);
      // Two of the four actions carry this PIN, and nothing the app has stored may contain it.
      expect(await everythingStored()).not.toContain('918273');
    });
  });

  test('a new number: the PIN is asked for a second later and once, then the notice opens and the number is loaded', async () => {
    const app = await startApp({ reader: 'registered' });
    network.answer(PIN_CALL, { data: { success: true } });
    // At 900 ms the delay of one second has not passed, so no screen may have opened yet.
    await ask(app, Actions.sendOTPForMobileNumberUpdateAction('+27605550199'), 900);
    expect(routesOf(app)).toEqual([]);
    // The second request comes inside the first one's delay. After two more seconds both delays
    // are over, and still just one screen has opened.
    await ask(app, Actions.sendOTPForMobileNumberUpdateAction('+27605550199', true), 2000);
    expect(routesOf(app)).toEqual([RouteNames.EnterOtp]);

    // From here the service knows the new number, so the state below can show that the profile was
    // loaded again.
    network.answer(PROFILE, { data: { profile: { phonenumber: '+27605550199' } } });
    await ask(app, Actions.checkOTPAndUpdateMobileNumberAction('1234', '+27605550199'), 1100);
    expect(routesOf(app)).toEqual([RouteNames.EnterOtp, RouteNames.VerificationNoticeModal]);
    expect(profileOf(app)).toMatchObject({ currentVerificationNotice: 'success', mobileNumber: '+27605550199' });
  });

  test('a new password: the PIN leads to its form, with the token', async () => {
    const app = await startApp();
    const token = identity.customTokenFor(ANNA);
    network.answer(PIN_CALL, { data: { success: true, token } });
    await ask(app, Actions.sendOTPResetPasswordAction(NUMBER), 1100);
    expect(app.payloadsOf(RouteNames.NAVIGATE)).toMatchObject([
      { data: { mobileNumber: NUMBER, shouldResetPassword: true } },
    ]);
    await ask(app, Actions.checkOTPResetPasswordAction('1234', NUMBER), 1100);
    // The last matching request is the check of the PIN, since the one that sent it matches the
    // same pattern.
    expect(network.requests.findLast(({ call }) => PIN_CALL.test(call))?.body).toEqual({
      paywallId: 2,
      phoneNumber: NUMBER,
      otp: '1234',
    });
    // The reset form gets the token from the answer; code and address stay empty because this way
    // in has neither.
    expect(app.payloadsOf('auth/SHOW_PASSWORD_RESET')).toEqual([{ oobCode: '', email: '', token }]);
  });
});

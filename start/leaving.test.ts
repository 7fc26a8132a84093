/*
 * Compares two histories of one phone: `handOver` runs a way of leaving once with nobody before
 * Ben and then with Anna before him, and the facts found must be the same. `startHold` stands
 * between the app and its services, so that the test decides when her requests are answered and
 * whether they are refused. `factsOf` flattens state, messages, opened screens and sent requests
 * into lines of text that can be compared. The later tests end the app during or after her
 * leaving, and search what the next start brings back.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { Alert } from 'react-native';
import { setUserPushPreferences } from '../app/analytics';
import { activateArticle, fetchArticle } from '../app/article';
import * as Auth from '../app/auth';
import * as Comments from '../app/comments/actions';
import { syncBookmarks, toggleBookmark } from '../app/comments/bookmarks/actions';
import { buildComment } from '../app/comments/entries';
import { WeatherActions } from '../app/components/Weather';
import type { Action } from '../app/core/types';
import { ePublicationsApiKeyRequested } from '../app/epublications/actions';
import { ExpertsActions } from '../app/experts';
import { EngagementActions, PaymentMethod } from '../app/framework';
import { AuthActions } from '../app/framework/auth';
import { RouteNames } from '../app/navigation';
import * as Newsletters from '../app/newsletters/actions';
import { ProfileActions } from '../app/profile';
import { SubscriptionFlowActions as Flow } from '../app/subscription';
import * as Card from '../app/subscription/credit-card/actions';
import * as Debit from '../app/subscription/debit-order/actions';
import { TrafficActions } from '../app/traffic';
import { MatricResultsActions } from '../app/widgets/matricResults/actions';
import { engagement } from '../platform/engagement';
import {
  ANNA,
  type Answer,
  COMMENTS,
  identity,
  killApp,
  network,
  restartApp,
  startApp,
  type TestApp,
  takeNewPhone,
  wait,
} from './testing';
import { node, storyOf, tokenOf } from './testing/comments';

// Anna begins every errand that a reader has, and leaves. Ben signs in, and only then are her requests answered. The
// phone has to be as if only he had ever been signed in. What is hers has "annas" in it.

const BEN = 'ben@readers.test';
const password = identity.PASSWORD;
/**
 * The calls in `errands` that end in "/2" carry this number, so it can't change without them.
 */
const PAYWALL = 2;

const comment = buildComment('annas-name', 'annas comment', null, 0);
const letter = { newsletterTitle: 'annas letter', group: 'halvex' };
const area = { id: 'annas-area', name: 'annas area', alerts: true, persistedToServer: false };
const question = { title: 'annas', question: 'annas question', expertId: '1', expertPermatitle: 'expert' };
const gift = { permatitle: 'annas-gift', site: 'news', toEmailAddress: 'annas-friend@readers.test' };
const card = { billingCycleDay: 1, defaultPaymentMethodId: 'annas-card', zuoraResponse: {} };
const names = { initials: 'A', firstName: 'annas', lastName: 'annas' };
const account = { accountType: 'Savings', accountNumber: 'annas-account', branchCode: '1', billingCycleDay: 1 };
const bank = { ...names, ...account, reference: 'annas-reference' };

/**
 * Used both as the key into `errands` and as the argument of `app.signIn`, so a new kind has to be
 * known to both.
 */
type Reader = 'subscriber' | 'registered';

/** Each with the request that it waits for. A new errand adds a line. */
const errands: Record<Reader, [string, Action][]> = {
  subscriber: [
    ['GET /v2/articles/7', fetchArticle('7')],
    ['getStory', Comments.requestComments({ id: '7', type: 'story', clearExisting: false })],
    ['createComment', Comments.commentSubmitted({})(comment, '7')],
    ['createReply', Comments.replyToComment({})({ ...comment, replyTo: 'c1' }, '7')],
    ['editComment', Comments.commentEdited({})({ ...comment, id: 'c1' }, '7')],
    ['createCommentReaction', Comments.toggleRespectComment('c1', false)],
    ['createCommentFlag', Comments.reportComment('c1')],
    // The comments above would wait for it.
    ['GET /v1/comments/synctoken', Comments.refreshToken()],
    ['GET /v1/bookmarks', syncBookmarks()],
    ['POST /v1/bookmarks', toggleBookmark({ id: '8', title: 'annas story' }, true)],
    ['DELETE /v1/bookmarks/9', toggleBookmark({ id: '9', title: 'annas story' }, false)],
    ['GET /v1/giftedarticle', Auth.setGiftArticleState()],
    ['POST /v1/giftedarticle', Auth.shareSubscriberArticle({ shareData: gift })],

    ['GET /v1/newsletter/subscriptions/all/band', Newsletters.loadNewsletterSubscriptions('band')],
    ['POST /v1/newsletter/subscribe/halvex', Newsletters.subscribeToNewsletter({ ...letter, listId: 3 })],
    ['POST /v1/newsletter/subscribe/halvex', Newsletters.unsubscribeFromNewsletter({ ...letter, listId: 4 })],
    [
      'POST /v1/newsletter/subscribe/halvex',
      Newsletters.subscribeToNewsletterFromArticleWidgetEmbed({ ...letter, listId: 5 }),
    ],
    [
      'POST /v1/newsletter/subscribenoauth/halvex',
      MatricResultsActions.subscribeToMatricResults({ email: 'annas@readers.test' }),
    ],

    ['POST /v1/weather', WeatherActions.addWeatherLocation({ id: 'annas-town', name: 'annas town' })],
    ['POST /v1/weather/setprimary/annas-city', WeatherActions.setWeatherLocationAsPrimary('annas-city')],
    ['DELETE /v1/weather/annas-village', WeatherActions.removeWeatherLocation('annas-village')],
    ['GET /v1/weather', WeatherActions.loadWeatherLocationsFromServer()],
    ['DELETE /v1/traffic/annas-area', TrafficActions.updateLocation(area)],
    ['DELETE /v1/traffic/annas-region', TrafficActions.deleteLocation('annas-region')],
    ['GET /v1/traffic', TrafficActions.loadLocationsFromServer()],
    ['GET /v1/pagesuite/apikey', ePublicationsApiKeyRequested()],
    ['POST /v1/question/submit', ExpertsActions.submitExpertQuestion(question)],

    ['GET /v1/session/this-phone', Auth.validateUserSessions(ANNA)],
    ['POST /v1/profile/updateusername/annas-name', ProfileActions.saveUsernameAction('annas-name')],
    ['POST /v1/profile/sendotpforphonenumberupdate', ProfileActions.sendOTPForMobileNumberUpdateAction('annas-number')],
    [
      'POST /v1/profile/checkotpandupdatephonenumber',
      ProfileActions.checkOTPAndUpdateMobileNumberAction('1234', 'annas-number'),
    ],
    ['POST /v1/authentication/sendotp', ProfileActions.sendOTPResetPasswordAction('annas-number')],
    ['POST /v1/authentication/authenticate', ProfileActions.checkOTPResetPasswordAction('1234', 'annas-number')],
    ['GET /v1/subscription/account/getaccountsummary/2', ProfileActions.requestSubscriptionDetailsAction()],
    ['POST /v1/subscription/account/emailinvoices', ProfileActions.emailInvoicesAction(['annas-invoice'], PAYWALL)],
    ['POST /v1/profile/delete', ProfileActions.deleteProfile()],
    ['sendEmailVerification', Auth.UserActions.sendEmailVerification(ANNA, true, 'verify')],
    [
      'reauthenticate',
      Auth.UserActions.requestUpdateEmail({ email: 'annas-new@readers.test', currentPassword: password }),
    ],
    [
      'reauthenticate',
      Auth.reauthenticateWithAction({ email: ANNA, password, action: ProfileActions.deleteProfile() }),
    ],
    ['sendPasswordResetEmail', Auth.showPasswordResetFromDialog(ANNA)],
    ['confirmPasswordReset', Auth.confirmedPasswordReset({ oobCode: 'annas-reset', email: ANNA, password })],
    ['GET /v1/user/completecurrentrequest', Auth.UserActions.completeCurrentEmailChangeRequest({ email: ANNA })],
    ['GET /v1/user/executecurrentrequest', Auth.UserActions.verifyChangeEmailAction({ oobCode: 'annas-link' })],

    ['GET /v1/subscription/products/cancellationreasons/2', Flow.cancelReasons(PAYWALL)],
    ['POST /v1/subscription/account/cancel', Flow.cancelSubscription([{ Key: 'annas reason', Value: '1' }])],
    ['POST /v1/subscription/products/validateuserpromotion', Flow.validateUserPromotion({ promoCode: 'summer49' })],
    ['GET /v1/subscription/zuora/getrsasignature/2', Card.loadZuoraSignature()],
    ['POST /v1/subscription/account/updatepaymentinfo', Card.editCreditCardSuccess(card)],
    ['POST /v1/subscription/account/updatepaymentinfo', Debit.editDebitOrderSuccess(bank)],

    // The framework's
    ['sendEmailVerification', AuthActions.sendVerificationEmail({})],
    [
      'POST /v1/profile/sendotpforphonenumberupdate',
      AuthActions.sendCaptureMobileNumberOTP({ mobileNumber: 'annas-number' }),
    ],
    [
      'POST /v1/profile/checkotpandupdatephonenumber',
      AuthActions.confirmCaptureMobileNumberOTP({ mobileNumber: 'annas-number', otp: '1234' }),
    ],
    ['reauthenticate', AuthActions.startUpdateEmail({ password, newEmail: 'annas-other@readers.test' })],
    ['reauthenticate', AuthActions.reauthenticateWithEmailAndPassword({ password })],
  ],
  registered: [
    [
      'GET /v1/subscription/account/createorgetaccount/2',
      Flow.paymentMethodSelected({ paymentMethod: PaymentMethod.DebitOrder, ratePlanId: 'plan-monthly' }),
    ],
    ['POST /v1/subscription/account/usersubscriptionwithpromo', Card.creditCardPaymentSuccess(card)],
    ['POST /v1/subscription/payment/capturedebitorderdetails', Debit.captureDebitOrderInformation(bank)],
  ],
};

/** What she leaves as it is, and waits for nothing. */
const traces = [
  EngagementActions.getCachedContentCardsSuccess({ contentCards: [{ placement: 'HomeBanner', title: 'annas card' }] }),
  Comments.replyStarted({ author: 'piet', id: 'c1', route: RouteNames.Comments, depth: 0 }),
  Newsletters.SetPendingArticleNewsletterSubscriptionState(true, 5, true),
  Auth.UserActions.requestUpdateEmailSetErrorMessage({ message: 'annas refusal' }),
  Auth.UserActions.verifyRequestFailed({ message: 'annas refusal' }),
  Auth.reauthFailed({ message: 'annas refusal' }),
  ProfileActions.saveUsernameFailed('annas refusal'),
  ProfileActions.setCurrentVerificationErrorAction('annas refusal'),
];

/** What the phone keeps for everybody. */
const forEverybody = [
  activateArticle({ id: '7', title: 'A story', articleUrl: 'https://news.example/news/7' }, true),
  setUserPushPreferences({ topic_zentora_sport: true }),
  Flow.subscribe('plan-monthly', 'product'),
  Flow.validatePromotion({ promo: { paywallId: PAYWALL, promoCode: 'summer49' } }),
  Debit.loadPaymentGatewayMaps(),
];

/** What else may be different for Ben, by its place in the state (a pattern), and why. */
const mayStay: Record<string, string> = {
  'articleStreams.activeStream': 'the page that is open',
  'subscription.origin': 'the page that is open',
  'creditCard.(isLoading|failedToLoad)': 'a card page that is open offers him a form of his own',
  'picker.': 'a choice that was emptied',
  'auth.navigation.(mode|authVisible)': 'the sign-in dialog that is open',
  'auth.autofillForm.email': 'the sign-in form offers the address that was typed last',
  'user.emailActionDetails': 'a mailed link finds its request when she is back',
  'user.currentUpdateEmailRequestDetails': 'a change of address ends with her next sign-in',
  'authentication.\\w+Info': 'the framework’s screens begin anew when they open',
  'profile.localStoreLoaded': 'the app’s own sign-out forgets it',
};

/**
 * Only starts the leaving; the callers wait for its end. It may end with nobody signed in or with
 * Ben signed in, which `handOver` tells apart by the email in the state.
 */
type Way = (app: TestApp) => void;
/**
 * The keys complete the titles of two tests, and each of those runs every way. An entry added here
 * is therefore tested against late answers and against an early end of the app.
 */
const ways: Record<string, Way> = {
  'the app’s sign-out': (app) => app.dispatch(Auth.signOut()),
  'a refusal of her device': (app) => app.dispatch(Auth.validateUserSessionsFailed(ANNA)),
  'the framework’s sign-out': (app) => app.dispatch(AuthActions.signOut()),
  'a revoked sign-in': (app) => {
    // The callers set `next` back to undefined after the leaving, so that this refusal can't meet
    // a token that is asked for later.
    identity.tokens.next = () => Promise.reject(Object.assign(new Error(), { code: 'auth/invalid-refresh-token' }));
    app.dispatch(Auth.refreshAuthToken());
  },
  'a reset of his password by PIN': (app) =>
    app.dispatch(Auth.confirmedPasswordReset({ token: identity.customTokenFor(BEN), password: 'Kokerboom-7' })),
  'his sign-in on top of hers': (app) => app.dispatch(Auth.signInWithEmail(BEN, password)),
};

/** What the services say to a reader. The first line that fits counts. */
const answersFor = (who: string): [RegExp, unknown][] => [
  [/^GET \/v1\/profile$/, { profile: { username: `${who}-name`, phonenumber: `${who}-number` } }],
  [/^GET \/v2.*\/articles\/7$/, { id: '7', title: 'A story', body: `${who} text` }],
  [/^GET \/v1\/bookmarks$/, []],
  [/^GET \/v1\/traffic$/, [{ regionId: `${who}-area`, regionName: `${who}-area`, sendAlerts: true }]],
  [/^GET \/v1\/weather$/, [{ locationId: `${who}-place`, locationName: `${who}-place` }]],
  [/synctoken/, { token: tokenOf(who) }],
  [/apikey/, btoa('the key')],
  [/subscriptions\/all/, [{ collection: [{ data: { list_id: who.length, email_status: 'subscribed' } }] }]],
  [/giftedarticle/, { count: 1, limit: who.length, numberOfArticles: 1, maxNumberOfArticles: who.length }],
  [/gatewaymaps/, { success: true, debitPaymentGateWayMap: { abbrName: 'a', doPaymentGateway: 'b' } }],
  [/promotion/, { success: true, promotion: { promoCode: 'summer49', ratePlanId: 'plan-monthly' } }],
  [/accountsummary/, { subscription: { subscriptionNumber: `${who}-number` }, basicInfo: { accountNumber: who } }],
  [/emailinvoices/, { emailedInvoices: [who] }],
  [/cancellationreasons/, { cancellationReasons: [] }],
  [/./, { success: true, result: true, token: who, accountId: who, accountNumber: who, subscriptionNumber: who }],
];

/**
 * `who` is "annas" or "bens". The reaction is true only for her, and since `factsOf` leaves out
 * false values, one of hers that lingers shows up as an additional fact. A story comes with the
 * comment inside it, any other operation gives the comment alone.
 */
const commentsFor = (who: string, operation: string): Answer => {
  const marks = { author: { id: `id-${who}`, username: 'piet' }, viewerActionPresence: { reaction: who === 'annas' } };
  const comment = node('c1', marks);
  return operation === 'getStory' ? storyOf('7', [comment]) : { data: { data: { comment } } };
};

/** What waits for the identity service. */
const identitySteps: [object, string][] = [
  [identity.provider, 'reauthenticate'],
  [identity.provider, 'sendEmailVerification'],
  [identity.provider, 'verifyBeforeUpdateEmail'],
  [Auth.KorvaneAuth, 'sendPasswordResetEmail'],
  [Auth.KorvaneAuth, 'confirmPasswordReset'],
];
type Step = (...given: unknown[]) => Promise<unknown>;
/**
 * `take` is read while the module loads, before `startHold` puts a spy in its place. Read later,
 * it would be the spy, which would then call itself without end. It is called without its object,
 * so a step listed above can't depend on `this`.
 */
const slow = identitySteps.map(([of, name]) => {
  const steps = of as Record<string, Step>;
  return { steps, name, take: steps[name] as Step };
});

/** While it is on, every request waits. */
const startHold = () => {
  // `calls` keeps the name of each request that had to wait and is never emptied, as the test
  // checks it at the end. `waiting` has the matching resolvers and is emptied when they are
  // answered. With `isOn` false a request passes at once and leaves no trace in either.
  const hold = { isOn: false, calls: [] as string[], waiting: [] as ((isGranted: boolean) => void)[] };
  const grant = (call: string) =>
    !hold.isOn ||
    new Promise<boolean>((resolve) => {
      hold.calls.push(call);
      hold.waiting.push(resolve);
    });
  network.answer(/./, async ({ call, body, headers }) => {
    // Only a subscriber has a token for the comments.
    const who = headers.Authorization || JSON.stringify(headers).includes(ANNA) ? 'annas' : 'bens';
    // Comments share one address, so the operation tells them apart. It is the second word of the
    // query: "query getStory" gives "getStory". For other calls this is false, and the call itself
    // serves as the name.
    const operation = call === COMMENTS && /\w+ (\w+)/.exec((body as { query: string }).query)?.[1];
    // The name given to `grant` is the one in the first column of `errands`. A refusal carries
    // "annas" in its message, so an error text kept for Ben would be found.
    if (!(await grant(operation || call))) return { status: 500, data: { message: 'annas refusal' } };
    if (operation) return commentsFor(who, operation);
    // The last pattern fits any call, so a request without a line of its own is still answered,
    // with a plain success.
    return { data: answersFor(who).find(([pattern]) => pattern.test(call))?.[1] };
  });
  // Each run calls this again. `spyOn` then returns the spy that is already there and only its
  // implementation changes, so the steps obey the newest hold.
  for (const { steps, name, take } of slow)
    jest.spyOn(steps, name).mockImplementation(async (...given) => {
      // Thrown with a code, unlike the services' refusals, which come as a status: the identity
      // steps fail by rejecting.
      if (!(await grant(name))) throw Object.assign(new Error('annas refusal'), { code: 'auth/wrong-password' });
      return take(...given);
    });
  return hold;
};

/**
 * The keys of `mayStay` are joined as patterns and matched from the start of a fact, so a key
 * covers everything below its place. The optional prefix applies the same exceptions to the state
 * after the restart.
 */
const isMeantToStay = new RegExp(`^(afterRestart\\.)?(${Object.keys(mayStay).join('|')})`);

/** All that there is, each with its place. */
const factsOf = (found: object) => {
  const facts: string[] = [];
  // Writes a path for each value: { bookmarks: { list: [{ id: '8' }] } } becomes
  // "bookmarks.list.0.id: 8". False, 0, null, empty text and empty lists give no fact, so a slice
  // that was emptied equals one that was never filled.
  const note = (value: unknown, path: string[]) => {
    if (typeof value === 'object' && value !== null)
      for (const [key, member] of Object.entries(value)) note(member, [...path, key]);
    else if (value) facts.push(`${path.join('.')}: ${value}`);
  };
  // The round trip turns dates into text. As an object without entries of its own, a date would
  // otherwise leave no fact.
  note(JSON.parse(JSON.stringify(found)), []);
  // Every token has a number of its own.
  return facts.map((fact) => fact.replace(/(@readers.test)-\d+/, '$1')).filter((fact) => !isMeantToStay.test(fact));
};

/**
 * With the first two, the answers arrive when Ben is already signed in. With the last they are in
 * the store before she leaves, so the leaving itself has to remove what they brought.
 */
const timings = ['late', 'late, as refusals', 'just before she leaves'] as const;
type Timing = (typeof timings)[number];

/** What Ben finds, is told and sends without knowing it, after this reader or after nobody. */
const handOver = async (leave: Way, reader?: Reader, timing?: Timing) => {
  await takeNewPhone();
  // All runs start from the same instant, so that times kept in the state don't differ merely
  // because one run came after another.
  jest.useFakeTimers({ now: Date.UTC(2027, 0, 1) });
  identity.addAccount(BEN);
  // Her account and her mails exist in the run without her as well. The two runs then differ in
  // what she does, not in what the identity service knows.
  const { uid } = identity.addAccount(ANNA);
  // The codes are those that the errands use: "annas-link" for the change of address and
  // "annas-reset" for the new password.
  identity.mails.push(
    { operation: 'VERIFY_AND_CHANGE_EMAIL', to: 'annas-new@readers.test', code: 'annas-link', uid, state: 'valid' },
    { operation: 'PASSWORD_RESET', to: ANNA, code: 'annas-reset', uid, state: 'valid' },
  );
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  // Has to precede the start, since the requests made while starting need answers too. They pass
  // at once, because nothing is held yet.
  const hold = startHold();
  const app = await startApp({ ready: true });
  await (reader ? app.signIn(reader) : wait(2000));
  // Dispatched in both runs, so that what they leave behind belongs to the expected facts and
  // isn't taken for hers.
  for (const action of forEverybody) app.dispatch(action);
  await wait(2000);

  // Not earlier, because the sign-in and the actions above need their answers.
  hold.isOn = true;
  for (const action of reader ? [...errands[reader].map(([, begin]) => begin), ...traces] : []) {
    // A copy: a payment is known by its record, and would count as sent before.
    app.dispatch(JSON.parse(JSON.stringify(action)));
    // Gives each errand time to send its request before the next begins.
    await wait();
  }
  // Some wait a moment before they ask.
  await wait(1000);
  // Lets new requests through, above all Ben's. Those already waiting stay where they are until
  // `answer` resolves them.
  hold.isOn = false;
  const answer = async () => {
    // `splice(0)` takes all the resolvers out of the list. After answers that came before the
    // leaving, the second call to `answer` therefore finds nothing to do.
    for (const resolve of hold.waiting.splice(0)) {
      resolve(timing !== 'late, as refusals');
      await wait();
    }
  };
  // The hold is already off, so requests that follow from these answers go straight through.
  if (timing === 'just before she leaves') await answer();

  app.since();
  // What she was told while signed in is no concern of Ben's. From here on the snackbars and
  // alerts count as said to him.
  app.snackbars.length = 0;
  alert.mockClear();
  leave(app);
  await wait(2000);
  identity.tokens.next = undefined;
  // Two of the ways sign him in by themselves. A second sign-in would make those runs differ from
  // the others for no reason.
  if (app.getState().auth.user?.email !== BEN) app.dispatch(Auth.signInWithEmail(BEN, password));
  await wait(2000);
  // The same article that her first errand asked for. Her answer is still open when the answers
  // come late, so it arrives after his request has begun and must not replace his text.
  app.dispatch(fetchArticle('7'));
  // Counted after his own request for the article. Whatever he sends from here on was set off by
  // something other than an action of this test.
  const sentBefore = network.requests.length;
  await answer();
  // A full minute, so that work which starts with a delay after a late answer still shows up in
  // the facts.
  await wait(60_000);

  // Requests that change something and bear his address. These would be her errands carried out in
  // his name; reading requests are left out.
  const changes = network.requests
    .slice(sentBefore)
    .filter(({ call, headers }) => !call.startsWith('GET') && JSON.stringify(headers).includes(BEN));
  // The messages, screens and requests lie beside the slices, so `factsOf` gives them paths such
  // as "sent.0.0" and one comparison covers them all.
  const found = {
    ...app.getState(),
    told: [...app.snackbars, ...alert.mock.calls.map(([title]) => title)],
    opened: app.payloadsOf(RouteNames.NAVIGATE).map(({ route }) => route),
    sent: changes.map(({ call, body }) => [call, body]),
  };
  // Shows what was written to storage, which can hold something of hers even when the running
  // state no longer does.
  const afterRestart = (await restartApp({ config: null, online: null })).getState();
  return { begun: hold.calls, found: factsOf({ ...found, afterRestart }).sort() };
};

test.each(Object.entries(ways))('nothing of hers reaches him after %s', async (_, leave) => {
  for (const level of ['log', 'warn', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  // One run without her serves as the measure for the six with her: two kinds of reader times
  // three timings.
  const { found: expected } = await handOver(leave);
  for (const reader of ['subscriber', 'registered'] as const)
    for (const answersCome of timings) {
      const { begun, found } = await handOver(leave, reader, answersCome);
      // An errand whose request never had to wait would make the comparison below pass unproved.
      // The failure lists the errands that didn't get that far.
      expect(errands[reader].filter(([call]) => !begun.includes(call))).toEqual([]);
      // The reader and the timing are the same on both sides and are there to name the failing
      // run.
      expect({ reader, answersCome, found }).toEqual({ reader, answersCome, found: expected });
    }
});

/** For whom the engagement SDK has its messages. */
let messagesFor = '';
/**
 * Searches for "anna", which is wider than "annas", because `messagesFor` holds a uid and not one
 * of the marked texts. Facts that `mayStay` excuses are already gone.
 */
const hersIn = (app: TestApp) => factsOf({ ...app.getState(), messagesFor }).filter((fact) => /anna/.test(fact));

test.each(Object.entries(ways))('nothing of hers comes back when the app ends right after %s', async (_, leave) => {
  for (const level of ['log', 'warn', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  // The SDK's user isn't part of the store. This variable stands in for it and, like the SDK's own
  // data, outlives the end of the app.
  jest.spyOn(engagement, 'changeUser').mockImplementation((uid) => {
    messagesFor = uid;
  });
  jest.spyOn(engagement, 'wipeData').mockImplementation(() => {
    messagesFor = '';
  });
  // Milliseconds between her disappearance from the state and the end of the app: immediately,
  // soon after, and with time to finish writing.
  for (const moment of [0, 50, 300]) {
    await takeNewPhone();
    // The hold is never switched on here. It is called for the answers it gives to her and to Ben.
    startHold();
    // Nothing in this test releases the request, so her data has to go without waiting for the
    // server's answer.
    network.hold('DELETE /v1/session');
    identity.addAccount(BEN);
    const app = await startApp({ reader: 'subscriber', ready: true });
    for (const action of [toggleBookmark({ id: '8', title: 'annas story' }, true), ...traces]) app.dispatch(action);
    await wait(1000);
    // Takes the slice's name from a fact: "bookmarks.list.0.id: 8" gives "bookmarks".
    const places = hersIn(app).map((fact) => fact.split(/[.:]/)[0]);
    // Proves that her data was there and that the search finds it. Otherwise the empty list
    // expected at the end would say nothing.
    expect(places).toEqual(expect.arrayContaining(['bookmarks', 'weather', 'traffic', 'profile', 'messagesFor']));

    // A record is written slice by slice, and a device takes a while over it.
    const repeat = setInterval;
    // At no less than 10 ms a slice, about five can be through after 50 ms, while 300 ms leave
    // room for thirty. The real function was put aside first, since calling the spied one from
    // here would never end.
    const slowly = jest
      .spyOn(globalThis, 'setInterval')
      .mockImplementation((task, pause = 0) => repeat(task, Math.max(pause, 10)));
    leave(app);
    // The ways take different times to reach this point. Waiting for it makes each moment count
    // from the same event.
    while (app.getState().auth.user?.email === ANNA) await wait(10);
    await wait(moment);
    // Put back before the restart, so that the next start runs at its usual pace.
    slowly.mockRestore();
    killApp();
    identity.tokens.next = undefined;
    const again = await restartApp({ ready: true });
    // Unless Ben's sign-in got through, the restarted app has to hear from the identity service
    // that nobody is signed in.
    if (!identity.provider.currentUser()) identity.report(null);
    await wait(2000);
    expect({ moment, found: hersIn(again) }).toEqual({ moment, found: [] });
  }
});

// Delays in milliseconds for reading the root record. The last is longer than the five seconds
// that redux-persist waits for a record by default.
test.each([
  ['at once', 0],
  ['late', 300],
  ['only by the start after it', 6000],
])('nor when the start at which she is dropped reads her records %s', async (_, delay) => {
  for (const level of ['warn', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  const app = await startApp({ reader: 'subscriber', ready: true });
  app.dispatch(toggleBookmark({ id: '8', title: 'annas story' }, true));
  await wait(1000);
  // Her account disappears while the phone still has her records, so the next start is the one
  // that has to drop her.
  identity.accounts.delete(ANNA);
  const { getItem } = jest.mocked(AsyncStorage);
  const read = getItem.getMockImplementation();
  getItem.mockImplementation(async (key) => {
    // Only the root record, where the bookmarks are, comes late. The other records are read
    // without delay, so the app can learn that she is gone before it has her bookmarks.
    if (key === 'persist:root') await new Promise((resolve) => setTimeout(resolve, delay));
    return read?.(key) ?? null;
  });
  await restartApp();
  identity.report(null);
  // Longer than the slowest read of 6000, so that even this one ends before the second restart.
  await wait(8000);
  // The second start must read normally, and the replacement would otherwise stay in place for the
  // tests that follow.
  getItem.mockImplementation(read);
  // A clean state in the first start isn't enough, as storage could still have her bookmarks. Only
  // another start shows what was left there.
  const again = await restartApp();
  await wait(2000);
  expect(JSON.stringify(again.getState().bookmarks)).not.toMatch('annas');
});

/*
 * Drives the subscription flow through a started shop with a simulated network and identity
 * provider, and checks what the reader is told, which calls leave the app and what state remains.
 * A typical test goes to the payment step, decides how the server will answer, dispatches a card
 * or a debit order and lets time pass. Claims and payment answers are set separately, because a
 * booked payment and a token that knows of it can come apart. Much of the suite is about that gap:
 * a second payment must wait, be dropped or be repeated, depending on what the first answer and
 * the next token say.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { composeMail } from '../../../platform/mail';
import { ANNA, type Answer, everythingStored, identity, network, wait } from '../../../start/testing';
import { activateArticle } from '../../article';
import {
  AuthUserType,
  expireUser,
  getUser,
  hideAuth,
  isSubscribed,
  refreshAuthToken,
  signInWithEmail,
  signOut,
  UserTypeClaims,
  updateEmailVerifiedState,
  userChanged,
} from '../../auth';
import { connectionChanged, updateAppState } from '../../core';
import type { ArticleSummary, Promotion } from '../../framework';
import { NavigationService, RouteNames } from '../../navigation';
import { ProfileActionTypes } from '../../profile';
import { creditCardPaymentSuccess } from '../credit-card/actions';
import { captureDebitOrderInformation } from '../debit-order/actions';
import { PaymentScreen } from '../screens/PaymentScreen';
import { offer, type Shop, startShop } from '../testing';
import {
  paymentMethodSelected,
  resetPromoState,
  subscribeApiSuccess,
  subscriptionProducts,
  updateSubscription,
  validatePromotionComplete,
} from './actions';

// Jest hoists this call above the imports, so the flow gets the mock too and no mail is composed
// for real. The test of the report reads the mail from its first call.
jest.mock('../../../platform/mail', () => ({ composeMail: jest.fn(async () => {}) }));
afterEach(() => jest.restoreAllMocks());

/**
 * Payments without an offer go here, those with a held promotion to the next call. A test that
 * holds an offer has to prepare the answer of WITH_PROMO instead.
 */
const SUBSCRIBE = 'POST /v1/subscription/account/subscribe';
const WITH_PROMO = 'POST /v1/subscription/account/usersubscriptionwithpromo';
const CAPTURE = 'POST /v1/subscription/payment/capturedebitorderdetails';
const PAID = 'Your payment was successful!';
/**
 * This answer changes no claims. A test whose reader is to be seen as a subscriber also has to
 * call `becomeSubscriber`.
 */
const accepted = { data: { success: true, subscriptionNumber: 'S1' } };

/**
 * The id comes back as `defaultPaymentMethodId` in the call's body, which lets a test tell which
 * of two cards was sent. The billing day is 16 here and 4 for the debit order, so the two ways
 * can't be mixed up either.
 */
const card = (id = 'card-1') =>
  creditCardPaymentSuccess({ billingCycleDay: 16, defaultPaymentMethodId: id, zuoraResponse: {} });
const name = { initials: 'A', firstName: 'Anna', lastName: 'Smit', reference: 'A1', accountType: 'savings' };
const debitOrder = () =>
  captureDebitOrderInformation({ ...name, accountNumber: '62001234567', branchCode: '900101', billingCycleDay: 4 });

/**
 * Captures succeed unless a test says otherwise, so a debit order goes straight on to the
 * subscribe call. That call is given no answer here, and several tests rely on the "Subscription
 * Error" that follows.
 */
const atPayment = async (paymentMethod: 'CreditCard' | 'DebitOrder' = 'CreditCard') => {
  const shop = await startShop();
  network.answer(CAPTURE, { data: { success: true } });
  shop.dispatch(updateSubscription({ ratePlanId: 'plan-yearly', paymentMethod }));
  // What the set-up dispatched must not count in the expectations of a test.
  shop.since();
  return shop;
};
/**
 * Puts the offer in the store as if its code had just been validated. The offer brings its own
 * plan: the call then names "plan-monthly", although the set-up chose "plan-yearly".
 */
const holdOffer = (shop: Shop) =>
  shop.dispatch(validatePromotionComplete({ success: true, promotion: offer as Promotion }));
/**
 * Changes what the provider will put into the next token. The store still holds the old claims
 * until a token has been fetched.
 */
const becomeSubscriber = () => identity.giveClaims(ANNA, UserTypeClaims[AuthUserType.Subscribed]);
const sent = (call: string) => network.requests.filter((request) => request.call === call).map(({ body }) => body);

test('a debit order that was open for longer than a token lives is captured with a new one', async () => {
  const shop = await atPayment('DebitOrder');
  // The refused capture ends the first order before its subscribe call, so the second order starts
  // afresh and does not wait behind an open payment.
  network.answer(CAPTURE, { data: { success: false } });
  // The first order goes out at once, the second after 2 × 60 × 60,000 = 7,200,000 ms, when the
  // first token has run out. The bodies must be equal while the headers differ.
  for (const hours of [0, 2]) {
    await wait(hours * 60 * 60_000);
    shop.dispatch(debitOrder());
    await wait(1000);
  }
  const [first, second] = network.requests.filter(({ call }) => call === CAPTURE);
  expect(second?.body).toEqual(first?.body);
  expect(second?.headers).not.toEqual(first?.headers);
});

test('a debit order whose capture is slow is dropped when its reader has paid by card meanwhile', async () => {
  const shop = await atPayment('DebitOrder');
  const captures = network.hold(CAPTURE);
  shop.dispatch(debitOrder());
  network.answer(SUBSCRIBE, accepted);
  becomeSubscriber();
  await wait(1000);
  shop.dispatch(card());
  await wait(3000);
  expect(shop.told()).toContain(PAID);
  // The capture succeeds only after the card was accepted. Were the order still alive, its
  // subscribe call would follow now and make two; the one that is counted is the card's.
  await captures[0]?.answer({ data: { success: true } });
  await wait(1000);
  expect([sent(SUBSCRIBE).length, shop.flow().task?.working]).toEqual([1, false]);
});

test('a debit order is sent in the standard form, and a card with an offer in the promotion form', async () => {
  const shop = await atPayment('DebitOrder');
  shop.dispatch(debitOrder());
  await wait();
  const common = { sourceSystem: {}, paywallId: 2, userId: `uid-${ANNA}` };
  expect(sent(SUBSCRIBE)).toEqual([{ ...common, paymentMethod: 5, newRatePlanId: 'plan-yearly', billingCycleDay: 4 }]);

  // The offer is held only after the debit order has left in the standard form. From here on the
  // same shop sends the offer's plan and code.
  holdOffer(shop);
  shop.dispatch(updateSubscription({ paymentMethod: 'CreditCard' }));
  shop.dispatch(card());
  await wait();
  expect(sent(WITH_PROMO)).toEqual([
    {
      newRatePlanId: 'plan-monthly',
      paymentTypeId: 4,
      discountPromoCode: 'summer49',
      sourceSystem: {},
      billingCycleDay: 16,
      defaultPaymentMethodInfo: { defaultPaymentMethodId: 'card-1', paywallId: 2 },
    },
  ]);
});

// The rows give the phone number in the profile, whether the address is verified, and the type of
// the action that must follow the closing of the flow.
test.each([
  ['no mobile number', '', true, 'navigation/NAVIGATE'],
  ['a number and a verified address', '+27605550143', true, 'auth/SHOW_AUTH'],
  ['a number and an address to verify', '+27605550143', false, 'user/SEND_EMAIL_VERIFICATION'],
])(
  'with the new claims the flow closes, one follow-up opens, then the pixels leave: %s',
  async (_, number, isVerified, next) => {
    const shop = await atPayment();
    shop.dispatch({
      type: ProfileActionTypes.REQUEST_PROFILE_DATA_SUCCESS,
      payload: { profile: { phonenumber: number } },
    });
    // The provider's user and the store are both set, so that a token fetched later does not
    // contradict the state that the test starts from.
    Object.assign(identity.provider.currentUser() ?? {}, { emailVerified: isVerified });
    shop.dispatch(updateEmailVerifiedState({ isVerified }));
    network.answer(SUBSCRIBE, accepted);
    becomeSubscriber();
    shop.dispatch(card());
    await wait();
    // Right after the answer the success has been counted, but the reader is not told yet: that
    // comes with the new claims.
    expect([shop.told().includes(PAID), shop.events('subscribe_success').length === 1]).toEqual([false, true]);
    // From here on only what the new claims bring about is looked at.
    shop.since();
    await wait(3000);
    expect(shop.told()).toContain(PAID);
    // Other actions are filtered out, so the order of these types is what is compared. The pixel
    // type is expected twice, which makes four entries in all.
    const steps = ['navigation/popStack', next, 'tags/TRACKING_PIXEL'];
    expect(shop.typesSeen().filter((type) => steps.includes(type))).toEqual([...steps, 'tags/TRACKING_PIXEL']);
  },
);

/**
 * `isFlowOpen` takes a missing navigator for an open flow. A reader who has left therefore needs a
 * navigator that is there and shows another route.
 */
const readStory = () => {
  const article = { type: 'stack', index: 0, routeNames: [], routes: [{ name: 'app/Article' }] };
  NavigationService.init({ getRootState: () => article, getCurrentRoute: () => article.routes[0] } as never);
};

test('a reader who has left the flow keeps the page that they read', async () => {
  const shop = await atPayment();
  readStory();
  network.answer(SUBSCRIBE, accepted);
  becomeSubscriber();
  shop.dispatch(card());
  await wait(3000);
  expect(shop.told()).toContain(PAID);
  expect(shop.typesSeen()).not.toContain('navigation/popStack');
});

// The number is that of the subscribe calls once the first has its answer. Accepted, it ends the
// second payment through `untilPaid`; refused, it frees the way; lost, it may still have been
// booked, so the second goes on waiting.
test.each([
  ['is dropped when that was accepted', accepted, 1],
  ['is sent when that was refused', { data: { success: false } }, 2],
  ['waits on when its answer was lost', { status: 500 }, 1],
])('a payment that waits behind a call %s', async (_, answer, calls) => {
  const shop = await atPayment();
  const held = network.hold(SUBSCRIBE);
  shop.dispatch(card('first'));
  shop.dispatch(card('second'));
  await wait();
  // Before the answer the second card has not reached the network, although both were dispatched
  // together.
  expect(held).toHaveLength(1);
  await held[0]?.answer(answer);
  expect(held).toHaveLength(calls);
});

// The rows mix answers that leave open whether a payment was booked with a plain refusal. To the
// reader they must look the same: one message, a free button and no call without a press.
test.each<[string, Answer]>([
  ['a 500', { status: 500 }],
  ['no connection', 'no connection'],
  ['an empty answer', { data: '' }],
  ['a refusal', { data: { success: false, reasons: [{ fieldMessage: 'No' }] } }],
  ['claims that were not written', { data: { success: false, message: 'WARN_CLAIMS_UPDATE_FAILED' } }],
])('after %s only a press repeats the call, and the button is free again', async (_, answer) => {
  const shop = await atPayment('DebitOrder');
  const held = network.hold(SUBSCRIBE);
  shop.dispatch(debitOrder());
  await wait();
  expect(shop.getState().debitOrder.isSubmitting).toBe(true);
  await held[0]?.answer(answer);
  // A minute is ample time for an automatic repeat to show up as a second held call.
  await wait(60_000);
  expect([held.length, shop.told().at(-1), shop.getState().debitOrder.isSubmitting]).toEqual([
    1,
    'Subscription Error',
    false,
  ]);
  expect(shop.events('subscribe_success')).toEqual([]);
});

test.each(['debit order', 'card with an offer'])('"Retry" sends the %s as it was agreed to', async (payment) => {
  const isDebitOrder = payment === 'debit order';
  const shop = await atPayment(isDebitOrder ? 'DebitOrder' : 'CreditCard');
  if (!isDebitOrder) holdOffer(shop);
  // A card makes no capture call, so for that row the list stays empty and the optional chaining
  // below skips the answer.
  const captured = network.hold(CAPTURE);
  shop.dispatch(isDebitOrder ? debitOrder() : card());
  // Reloaded products and another plan reach the store while the payment is on its way. Neither
  // may leak into the call or its repeat, which have to carry what the reader agreed to.
  shop.dispatch(subscriptionProducts());
  shop.dispatch(updateSubscription({ ratePlanId: 'plan-monthly', paymentMethod: 'CreditCard' }));
  await wait();
  await captured[0]?.answer({ data: { success: true } });
  await wait();
  await shop.pressBar();
  // The first call fails for want of an answer, and the press must send an equal body. The empty
  // rest shows that one press makes one call.
  const [first, second, ...more] = sent(isDebitOrder ? SUBSCRIBE : WITH_PROMO);
  expect(first).toMatchObject(
    isDebitOrder ? { newRatePlanId: 'plan-yearly', paymentMethod: 5 } : { discountPromoCode: 'summer49' },
  );
  expect([second, more]).toEqual([first, []]);
});

test('a payment that was booked although its answer was lost is not made in another way', async () => {
  const shop = await atPayment();
  network.answer(SUBSCRIBE, 'no connection');
  // The provider knows of the subscription before the call is made, as it would if the payment had
  // been booked and just the answer had got lost.
  becomeSubscriber();
  await wait(1000);
  shop.dispatch(card());
  await wait(1000);
  shop.dispatch(paymentMethodSelected({ paymentMethod: 'CreditCard', ratePlanId: 'plan-yearly' }));
  // It would cover the button of the dialog that opens.
  expect(shop.putAway()).toEqual(['Subscription Error']);
  // Another way to pay and another card are tried after the choice above; the press on "Retry" is
  // the fourth attempt. None may reach the network, which leaves no account call, no capture and
  // the one subscribe call.
  shop.dispatch(debitOrder());
  shop.dispatch(card('card-2'));
  await wait();
  shop.dispatch(hideAuth());
  expect(await shop.pressBar()).toBe('Retry');
  expect([network.calls(/createorgetaccount/), network.calls(CAPTURE), sent(SUBSCRIBE).length]).toEqual([[], [], 1]);
  expect(shop.payloadsOf('auth/SHOW_AUTH')).toHaveLength(5);
  expect(shop.getState().auth.navigation.mode).toBe('EXISTING_SUBSCRIBER');
});

test.each([true, false])(
  '"Agree and pay" right after a lost answer waits for the token: had it been booked: %s',
  async (isBooked) => {
    const shop = await atPayment('DebitOrder');
    network.answer(SUBSCRIBE, 'no connection');
    await wait(1000);
    shop.dispatch(debitOrder());
    await wait();
    // The claims change after the first call has failed, so only a token fetched from now on can
    // show them.
    if (isBooked) becomeSubscriber();
    network.answer(SUBSCRIBE, accepted);
    shop.dispatch(debitOrder());
    await wait();
    // The second press has sent nothing yet: both counts are still those of the first order.
    expect([network.calls(CAPTURE).length, sent(SUBSCRIBE).length]).toEqual([1, 1]);
    await wait(5000);
    // By now the token has settled the matter. A booked payment leaves the counts at 1 and 1;
    // otherwise the waiting order is captured and sent, which makes 2 and 2.
    expect([network.calls(CAPTURE).length, sent(SUBSCRIBE).length]).toEqual(isBooked ? [1, 1] : [2, 2]);
    expect(shop.getState().auth.navigation.mode).toBe(isBooked ? 'EXISTING_SUBSCRIBER' : undefined);
    // The second order ended without a payment, so its form has to be released for the reader.
    if (isBooked) expect(shop.getState().debitOrder.isSubmitting).toBe(false);
  },
);

test.each<['debit order' | 'card', string, string]>([
  ['debit order', 'without a connection', 'Failed to capture your debit order information'],
  ['debit order', 'while no token can be had', 'Failed to capture your debit order information'],
  ['card', 'without a connection', 'Subscription Error'],
])('a %s that waits %s is over once its reader is told that it failed', async (way, when, failure) => {
  const isCard = way === 'card';
  const shop = await atPayment(isCard ? 'CreditCard' : 'DebitOrder');
  const pay = () => shop.dispatch(isCard ? card('card-2') : debitOrder());
  network.answer(SUBSCRIBE, { status: 503 });
  // With every token refused, the doubt about the first payment can't be cleared up, and the
  // second one has to wait.
  identity.tokens.next = async () => Promise.reject(new Error('503'));
  shop.dispatch(isCard ? card() : debitOrder());
  if (when === 'without a connection') shop.dispatch(connectionChanged(false));
  // Long enough for the attempts to get a token to run out before the second payment is made.
  await wait(20_000);
  network.answer(SUBSCRIBE, accepted);
  const toldBefore = shop.told().length;
  pay();
  await wait(5000);
  // Five seconds on, the second payment is still waiting and nothing new is said. After 20 seconds
  // in all it has been given up, with exactly one message.
  expect(shop.told().slice(toldBefore)).toEqual([]);
  await wait(15_000);
  expect(shop.told().slice(toldBefore)).toEqual([failure]);
  const { debitOrder: bank, creditCard } = shop.getState();
  expect(isCard ? creditCard.isLoading : bank.isSubmitting).toBe(false);

  // Token and connection are back, yet a minute later there is still one call. `payOnce` took the
  // failure as its one result, so a token that comes later can't start the payment.
  identity.tokens.next = undefined;
  shop.dispatch(connectionChanged(true));
  shop.dispatch(refreshAuthToken());
  await wait(60_000);
  expect(sent(SUBSCRIBE)).toHaveLength(1);
  // A card is repeated from the bar, a debit order by submitting the form again.
  if (isCard) await shop.pressBar();
  else pay();
  await wait();
  expect(sent(SUBSCRIBE)).toHaveLength(2);
});

test('a payment without its claims can only be repeated, also when its payer was away', async () => {
  const shop = await atPayment();
  // A subscription number beside `success: false` means that the payment was booked and only the
  // claims are missing. Paying anew would charge the reader a second time.
  network.answer(SUBSCRIBE, {
    data: { success: false, message: 'WARN_CLAIMS_UPDATE_FAILED', subscriptionNumber: 'S1' },
  });
  shop.dispatch(card());
  await wait(10_000);
  const payAnew = async () => {
    shop.dispatch(card('card-2'));
    shop.dispatch(debitOrder());
    await wait(5000);
    return [sent(SUBSCRIBE).length, network.calls(CAPTURE).length];
  };
  // The press repeats the first payment, which makes two calls. The new card and the debit order
  // that follow have to wait, so the counts stay at 2 and 0.
  await shop.pressBar();
  expect(await payAnew()).toEqual([2, 0]);
  shop.dispatch(signOut());
  await wait(2000);
  await shop.signIn('registered', 'ben@readers.test');
  shop.dispatch(card('bens-card'));
  await wait();
  // The third call is that of the other reader, whom the open payment does not hold up.
  expect(sent(SUBSCRIBE)).toHaveLength(3);
  shop.dispatch(signOut());
  await wait(2000);
  await shop.signIn();
  // Back again, the first reader is still held to the open payment: the total stays at 3, and
  // nothing is captured.
  expect(await payAnew()).toEqual([3, 0]);
  becomeSubscriber();
  await wait(10_000);
  expect(shop.getState().auth.navigation.mode).toBe('EXISTING_SUBSCRIBER');
});

test('who comes back to a payment that was booked without its claims can ask for them', async () => {
  const shop = await atPayment();
  const calls = network.hold(SUBSCRIBE);
  shop.dispatch(card());
  await wait();
  shop.dispatch(signOut());
  await wait(2000);
  // The answer arrives while its payer is signed out. It must be kept for them, or they would come
  // back to a form that knows nothing of the booking.
  await calls[0]?.answer({
    data: { success: false, message: 'WARN_CLAIMS_UPDATE_FAILED', subscriptionNumber: 'S1' },
  });
  await wait(2000);
  await shop.signIn();
  shop.renderScreen(PaymentScreen);
  await wait(20_000);
  expect(screen.getByText('Please Try Again')).toBeVisible();
});

test('a call that never answers holds up nobody else', async () => {
  const shop = await atPayment();
  const held = network.hold(SUBSCRIBE);
  shop.dispatch(card());
  await wait();
  shop.dispatch(signOut());
  await wait(2000);
  await shop.signIn('registered', 'ben@readers.test');
  expect(shop.flow().task?.working).toBe(false);
  shop.dispatch(card('bens-card'));
  await wait();
  // The first call is still unanswered; the second is that of the next reader, who did not have to
  // wait for it.
  expect(held).toHaveLength(2);
});

test('who has become a subscriber by the token that the payment waited for pays nothing', async () => {
  const shop = await atPayment();
  becomeSubscriber();
  // An expired token makes `payOnce` fetch a new one first. It looks at the claims after that, so
  // the reader gets the dialog for subscribers and the card is not sent.
  shop.dispatch(expireUser());
  shop.dispatch(card());
  await wait(1000);
  expect([sent(SUBSCRIBE), shop.getState().auth.navigation.mode]).toEqual([[], 'EXISTING_SUBSCRIBER']);
});

describe('who chooses a way to pay a while after their token was made', () => {
  const ACCOUNT = /createorgetaccount/;
  const choose = (shop: Shop) =>
    shop.dispatch(paymentMethodSelected({ paymentMethod: 'CreditCard', ratePlanId: 'plan-yearly' }));
  const atChoice = async () => {
    const shop = await atPayment();
    network.answer(ACCOUNT, { data: { success: true } });
    // 15,000 ms is more than the 10,000 ms during which a token counts as new, so
    // `mayHaveSubscribed` holds and the choice asks for another token.
    await wait(15_000);
    return shop;
  };

  test('learns that they have subscribed elsewhere, and no account is made', async () => {
    const shop = await atChoice();
    becomeSubscriber();
    choose(shop);
    await wait(1000);
    expect([network.calls(ACCOUNT), shop.routes()]).toEqual([[], [RouteNames.AuthDialog]]);
    expect(shop.getState().auth.navigation.mode).toBe('EXISTING_SUBSCRIBER');
  });

  // Replaces the method on the signed-in user alone; a reader who signs in later gets tokens as
  // usual.
  const giveToken = (getIdTokenResult: () => Promise<never>) =>
    Object.assign(identity.provider.currentUser() ?? {}, { getIdTokenResult });
  const never = () => new Promise<never>(() => {});

  // The number is how long the reader has to wait. A refusal ends the wait at once, and without a
  // connection no token is asked for; a token that never comes is waited for until the 10,000 ms
  // timer fires.
  test.each<[string, number, (shop: Shop) => void]>([
    ['is refused', 0, () => giveToken(async () => Promise.reject(new Error('503')))],
    ['never comes', 10_000, () => giveToken(never)],
    ['can’t be asked for', 0, (shop) => shop.dispatch(connectionChanged(false))],
  ])('goes on when a new one %s', async (_, patience, fail) => {
    const shop = await atChoice();
    fail(shop);
    choose(shop);
    await wait(patience);
    expect(shop.routes()).toEqual([RouteNames.SubscribeCreditCardDialog]);
  });

  test.each<[string, (shop: Shop) => unknown]>([
    ['somebody else signs in', (shop) => shop.signIn('registered', 'ben@readers.test')],
    ['they follow an offer’s link', (shop) => shop.dispatch(resetPromoState())],
  ])('gives it up when %s meanwhile', async (_, change) => {
    const shop = await atChoice();
    giveToken(never);
    choose(shop);
    // Two seconds lie within the ten that the token is waited for, so the change meets a choice
    // that is still pending.
    await wait(2000);
    expect(shop.flow().task?.working).toBe(true);
    await change(shop);
    // The timer would have fired by now. A choice that had survived the change would have gone on
    // and made an account.
    await wait(15_000);
    expect([network.calls(ACCOUNT), shop.flow().task?.working]).toEqual([[], false]);
  });
});

test('of two payments that wait for a token, neither is lost', async () => {
  const shop = await atPayment();
  const held = network.hold(SUBSCRIBE);
  // Both cards wait for the same token. When it comes the first begins, and the second finds an
  // open payment and waits on until the refusal below settles it.
  shop.dispatch(expireUser());
  shop.dispatch(card('first'));
  shop.dispatch(card('second'));
  await wait(1000);
  await held[0]?.answer({ data: { success: false } });
  expect(sent(SUBSCRIBE)).toMatchObject(
    ['first', 'second'].map((id) => ({ defaultPaymentMethodInfo: { defaultPaymentMethodId: id } })),
  );
});

test("four retries, then a report with the account number's last digits alone", async () => {
  const shop = await atPayment('DebitOrder');
  network.answer(SUBSCRIBE, { status: 500 });
  shop.dispatch(debitOrder());
  await wait();
  const pressed = [];
  // The first call and four repeats make five. The fifth press finds "Report" in place of "Retry"
  // and sends no payment.
  for (let count = 0; count < 5; count++) pressed.push(await shop.pressBar());
  expect(pressed).toEqual(['Retry', 'Retry', 'Retry', 'Retry', 'Report']);
  expect(sent(SUBSCRIBE)).toHaveLength(5);

  const [mail] = jest.mocked(composeMail).mock.calls[0] ?? [];
  const body = JSON.parse(mail?.body ?? '');
  expect([mail?.subject, Object.keys(body)]).toEqual(['SubscriptionError', ['error', 'payload', 'state']]);
  // Of the eleven digits, seven are masked and the last four stay readable.
  expect(body.payload.accountNumber).toBe('*******4567');
  await wait(2000);
  // The full number must not turn up in the mail, the analytics events, the console or the
  // storage.
  const everywhere = [
    mail,
    shop.events('subscribe_error'),
    jest.mocked(console.error).mock.calls,
    await everythingStored(),
  ];
  expect(JSON.stringify(everywhere)).not.toContain('62001234567');
});

test.each(['signs out', 'pays with another card', 'has paid meanwhile'])(
  'the failure goes, and its "Retry" with it, when the reader %s',
  async (does) => {
    const shop = await atPayment();
    shop.dispatch(card());
    await wait();
    // No notice has been taken down so far. The change below must take down this one, because its
    // "Retry" belongs to a payment that is no longer the reader's concern.
    expect([shop.told().at(-1), shop.putAway()]).toEqual(['Subscription Error', []]);
    if (does === 'signs out') shop.dispatch(signOut());
    else shop.dispatch(does === 'has paid meanwhile' ? subscribeApiSuccess({ subscriptionNumber: 'S1' }) : card());
    expect(shop.putAway()).toEqual(['Subscription Error']);
  },
);

test.each(['later', 'by then'])('whose claims say "subscribed" %s is told so, and offered no "Retry"', async (when) => {
  const shop = await atPayment();
  const calls = network.hold(SUBSCRIBE);
  shop.dispatch(card());
  await wait(1000);
  const subscribeElsewhere = async () => {
    becomeSubscriber();
    shop.dispatch(refreshAuthToken());
    await wait(2000);
  };
  // Here the claims are in the store before the call fails, so the error is not shown at all. In
  // the other case it is shown first and has to be taken down when the claims arrive.
  if (when === 'by then') await subscribeElsewhere();
  await calls[0]?.answer({ status: 500 });
  await wait(2000);
  expect(shop.told().includes('Subscription Error')).toBe(when === 'later');
  if (when === 'later') await subscribeElsewhere();
  expect(shop.putAway()).toEqual(when === 'later' ? ['Subscription Error'] : []);
  expect(shop.getState().auth.navigation.mode).toBe('EXISTING_SUBSCRIBER');
});

test('who reads a story by the time that they turn out to be a subscriber keeps it', async () => {
  const shop = await atPayment();
  readStory();
  network.answer(SUBSCRIBE, 'no connection');
  becomeSubscriber();
  await wait(1000);
  shop.dispatch(card());
  await wait(1000);
  // With the flow closed, `stopSubscriber` shows a snackbar and leaves out the dialog, which would
  // have closed the story.
  expect([shop.told().at(-1), shop.payloadsOf('auth/SHOW_AUTH')]).toEqual(['Already subscribed', []]);
});

test('"Retry" sends no card for the next reader', async () => {
  const shop = await atPayment();
  shop.dispatch(card());
  await wait();
  shop.dispatch(signOut());
  await wait(2000);
  await shop.signIn('registered', 'ben@readers.test');
  // The old bar can still be pressed, but the card belongs to the reader who signed out, so the
  // count stays at one.
  expect(await shop.pressBar()).toBe('Retry');
  expect(sent(SUBSCRIBE)).toHaveLength(1);
});

test('a debit order that is on its way when its reader leaves keeps no form busy for the next one', async () => {
  const shop = await atPayment('DebitOrder');
  network.hold(CAPTURE);
  shop.dispatch(debitOrder());
  await wait();
  expect(shop.getState().debitOrder.isSubmitting).toBe(true);
  shop.dispatch(signOut());
  await wait();
  // The capture is still unanswered here, so it is the sign-out itself that frees the form.
  expect(shop.getState().debitOrder.isSubmitting).toBe(false);
});

test("a time-out of the promotion's call says so first, and sends nothing again", async () => {
  const shop = await atPayment();
  holdOffer(shop);
  network.answer(WITH_PROMO, { data: {}, headers: { 'x-exception-message': 'TimeoutPolicy' } });
  shop.dispatch(card());
  // At 999 ms the first message still stands; one millisecond later the failure takes its place.
  // The count of one shows that nothing was sent in between.
  await wait(999);
  expect(shop.told().at(-1)).toBe('An Error Occurred, Retrying...');
  await wait(1);
  expect([shop.told().at(-1), sent(WITH_PROMO).length]).toEqual(['Subscription Error', 1]);
});

test('claims that come late are asked for once at each locked story and at each return to the app', async () => {
  const shop = await atPayment();
  network.answer(SUBSCRIBE, accepted);
  shop.dispatch(card());
  await wait(60_000);
  expect(shop.told()).toContain(PAID);
  shop.since();
  // Gives the running total of token requests after a story was opened and a minute has passed, so
  // a repeated request for the same story would show up.
  const read = async (isLocked: boolean) => {
    shop.dispatch(activateArticle({ lockStatus: { isLocked } } as ArticleSummary, true));
    await wait(60_000);
    return shop.payloadsOf('auth/REFRESH_AUTH_TOKEN').length;
  };
  // An open story asks for nothing, and the two locked ones add one request each: 0, 1, 2.
  expect([await read(false), await read(true), await read(true)]).toEqual([0, 1, 2]);
  becomeSubscriber();
  shop.dispatch(updateAppState({ previous: 'active', current: 'background' }));
  shop.dispatch(updateAppState({ previous: 'background', current: 'active' }));
  await wait(2000);
  expect(isSubscribed(getUser(shop.getState()))).toBe(true);
  // The return to the app made the third request and brought the claims. A subscriber's locked
  // story adds none, so the total stays at 3.
  expect(await read(true)).toBe(3);
});

describe('while the new claims of a reader who has paid are missing', () => {
  const ACCOUNT = /createorgetaccount/;
  const failing = async () => Promise.reject(new Error('500'));

  // The payment is answered and the provider has the new claims, but tokens fail. The wait lasts
  // until a test sets `identity.tokens.next` back to undefined.
  const payInVain = async (answer: Answer = accepted) => {
    const shop = await atPayment();
    network.answer(ACCOUNT, { data: { success: true } });
    network.answer(SUBSCRIBE, answer);
    becomeSubscriber();
    identity.tokens.next = failing;
    shop.dispatch(card());
    await wait();
    return shop;
  };
  // Tries a card, a debit order and a new choice of a way to pay, then returns the totals of
  // subscribe, capture and account calls. As the first payment is counted too, [1, 0, 0] means
  // that none of the three got through.
  const payAgain = async (shop: Pick<Shop, 'dispatch'>) => {
    shop.dispatch(card('card-2'));
    shop.dispatch(debitOrder());
    shop.dispatch(paymentMethodSelected({ paymentMethod: 'CreditCard', ratePlanId: 'plan-yearly' }));
    await wait();
    return [sent(SUBSCRIBE).length, network.calls(CAPTURE).length, network.calls(ACCOUNT).length];
  };

  test('they can pay in no other way, and the token is asked for again', async () => {
    const shop = await payInVain();
    shop.since();
    expect(await payAgain(shop)).toEqual([1, 0, 0]);
    expect(shop.routes()).toEqual([]);
    expect(shop.typesSeen()).toContain('auth/REFRESH_AUTH_TOKEN');
    identity.tokens.next = undefined;
    await wait(10_000);
    expect([shop.told().includes(PAID), shop.flow().renewal]).toEqual([true, undefined]);
  });

  test('a token that was under way before they paid ends no wait', async () => {
    const shop = await payInVain();
    const { user } = shop.getState().auth;
    // The same user with the same old claims under another issue time. It reaches the store after
    // the payment but says nothing about it, so the wait must go on.
    shop.dispatch(userChanged(user && { ...user, issuedAtTime: 'a moment ago' }));
    expect(await payAgain(shop)).toEqual([1, 0, 0]);
    identity.tokens.next = undefined;
    await wait(10_000);
    expect(shop.flow().renewal).toBeUndefined();
  });

  test('a few tries later they are told, and the connection or their press brings the next ones', async () => {
    const shop = await payInVain();
    shop.renderScreen(PaymentScreen);
    await wait(20_000);
    const asked = () => shop.payloadsOf('auth/REFRESH_AUTH_TOKEN').length;
    // Four requests have failed by now, and the screen offers the button instead of asking
    // further.
    expect([asked(), Boolean(screen.getByText('Please Try Again'))]).toEqual([4, true]);
    await wait(60_000);
    // The app was connected already, so this changes nothing. Only a connection that is lost and
    // comes back brings the fifth request.
    shop.dispatch(connectionChanged(true));
    expect(asked()).toBe(4);
    shop.dispatch(connectionChanged(false));
    shop.dispatch(connectionChanged(true));
    await wait();
    expect([asked(), screen.queryByText('Please Try Again')]).toEqual([5, null]);
    // The new round of tries has to run out first; the button is not on the screen while one is
    // going on.
    await wait(20_000);
    identity.tokens.next = undefined;
    fireEvent.press(screen.getByText('Please Try Again'));
    await wait(2000);
    expect(shop.told()).toContain(PAID);
  });

  test('nothing of it is stored: a restart brings a token', async () => {
    const shop = await payInVain();
    await wait(2000);
    // Without this check the next line would also pass if there had been no renewal to store.
    expect(shop.flow().renewal).toBeDefined();
    expect(await everythingStored()).not.toContain('renewal');
  });

  test('the next reader, who signs in at once, can pay', async () => {
    const shop = await payInVain();
    identity.tokens.next = undefined;
    identity.addAccount('ben@readers.test');
    // Holding this call keeps the sign-out unfinished while the next reader already signs in. It
    // is answered only afterwards, and must not leave them with the renewal of the first reader.
    const farewells = network.hold('DELETE /v1/session');
    shop.dispatch(signOut());
    await wait(1500);
    shop.dispatch(signInWithEmail('ben@readers.test', identity.PASSWORD));
    await farewells[0]?.answer({});
    await wait(3000);
    expect(getUser(shop.getState())?.email).toBe('ben@readers.test');
    expect(shop.flow().renewal).toBeUndefined();
  });

  test.each([true, false])(
    'after a doubtful "not eligible" the next payment waits for the token: a subscriber then: %s',
    async (isSubscriber) => {
      const shop = await payInVain({ data: { success: false, reasons: [{ fieldName: 'promotionUserNotEligible' }] } });
      // `payInVain` has already given the subscriber claims, so the other case has to take them
      // back.
      if (!isSubscriber) identity.giveClaims(ANNA, UserTypeClaims[AuthUserType.Registered]);
      const { user } = shop.getState().auth;
      shop.dispatch(userChanged(user && { ...user, issuedAtTime: 'a moment ago' }));
      expect(shop.routes()).toEqual([]);
      expect(await payAgain(shop)).toEqual([1, 0, 0]);
      identity.tokens.next = undefined;
      await wait(10_000);
      // The token decides. For a subscriber the waiting payments are dropped and the first call
      // stays alone; for anybody else they go ahead.
      expect(sent(SUBSCRIBE).length > 1).toBe(!isSubscriber);
    },
  );
});

test.each([true, false])(
  '"not eligible" is a success only if the reader is a subscriber then: %s',
  async (isSubscriber) => {
    const shop = await atPayment();
    holdOffer(shop);
    // The spaces and the capital letter are there on purpose: the name has to be recognised in
    // spite of them.
    network.answer(WITH_PROMO, { data: { success: false, reasons: [{ fieldName: ' PromotionUserNotEligible ' }] } });
    if (isSubscriber) becomeSubscriber();
    await wait(1000);
    shop.dispatch(card());
    await wait(3000);
    const signs = [
      shop.told().includes(PAID),
      shop.events('subscribe_success').length === 1,
      shop.typesSeen().includes('tags/TRACKING_PIXEL'),
      shop.flow().promotion?.promoCode === 'summer49',
    ];
    // The four signs stand or fall together: the message, the event, the pixels and the promotion
    // that is kept.
    expect(signs).toEqual(Array(4).fill(isSubscriber));
    if (!isSubscriber)
      expect(shop.routes()).toEqual(['app/SubscribeDialog/Payment', 'app/SubscribeDialog/SubscribePromoCodeError']);
  },
);

const refusal = (...texts: string[]) => ({
  data: { success: false, reasons: texts.map((fieldMessage) => ({ fieldMessage })) },
});

// A single quoted text is shown as it is. Several give a general message, and the form gets them
// joined by a line break: "CDV test failed" and "more". Without quotes, or with a 500, the reader
// gets the standard failure and the form no error.
test.each<[Answer, string, string | undefined]>([
  [refusal('No: "Branch code not found."'), 'Branch code not found.', 'Branch code not found.'],
  [refusal('"CDV test failed"', 'and "more"'), 'Oops, something went wrong', 'CDV test failed\nmore'],
  [refusal('no quotes'), 'Failed to capture your debit order information', undefined],
  [{ status: 500 }, 'Failed to capture your debit order information', undefined],
])('bank details that are not taken start no subscription: %j', async (answer, told, error) => {
  const shop = await atPayment('DebitOrder');
  network.answer(CAPTURE, answer);
  shop.dispatch(debitOrder());
  await wait();
  const { debitOrder: state } = shop.getState();
  expect([shop.told().at(-1), state.error, state.isSubmitting, shop.flow().task?.working]).toEqual([
    told,
    error,
    false,
    false,
  ]);
  // None of the rows may get as far as a subscribe call, since the bank details were not taken.
  expect(sent(SUBSCRIBE)).toEqual([]);
});

/*
 * Drives the card screen through a started shop with a scripted network, and checks when a form is
 * shown, when a signature is requested and which payment calls go out. The tests dispatch the
 * choice of a card, render the screen and wait for the web view. Then they either dispatch a
 * stored card directly or speak as the page through `post`. Holding a request lets a test act
 * between the call and its answer.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { WebView } from '../../../platform/webView';
import { type Answer, network, wait } from '../../../start/testing';
import { signOut } from '../../auth';
import type { Promotion } from '../../framework';
import {
  creditCardSelected,
  paymentMethodSelected,
  resetPromoState,
  updateSubscription,
  validatePromotionComplete,
} from '../flow/actions';
import { offer, startShop } from '../testing';
import { creditCardPaymentSuccess } from './actions';
import { CreditCardScreen } from './CreditCardScreen';

afterEach(() => jest.restoreAllMocks());

const SIGNATURE = /getrsasignature/;
const WAITING = /^Please hang on/;
/** Before it draws a web page. */
const ANDROID_WAITS = 2500;
/**
 * The query returns an empty list when there is no web view, where the `getBy` kind would throw.
 */
const hasForm = () => screen.UNSAFE_queryAllByType(WebView).length > 0;

const refusal = { data: { success: false, reasons: [{ fieldMessage: 'No funds' }] } };

// The last column tells whether a new form should follow. Only a clear refusal allows that: after
// the other answers the first card may have been charged, so the same payment has to be repeated
// instead.
test.each<[string, Answer, boolean]>([
  ['a refusal', refusal, true],
  ['a refusal with an offer', refusal, true],
  ['a 500', { status: 500 }, false],
  ['a lost answer', 'no connection', false],
  ['half an answer', { data: '{"success":fal' }, false],
  ['claims that were not written', { data: { success: false, message: 'WARN_CLAIMS_UPDATE_FAILED' } }, false],
])('after %s another card is asked for only if none was charged', async (what, answer, isAsked) => {
  const shop = await startShop();
  network.answer(SIGNATURE, { data: { tokens: {}, pageInfo: {} } });
  shop.dispatch(updateSubscription({ ratePlanId: 'plan-yearly', paymentMethod: 'CreditCard' }));
  if (what.includes('offer')) shop.dispatch(validatePromotionComplete({ success: true, promotion: offer as never }));
  shop.dispatch(creditCardSelected());
  shop.renderScreen(CreditCardScreen);
  await wait(ANDROID_WAITS);
  expect(hasForm()).toBe(true);
  // Set only after the form is there. The optional `user` makes the pattern fit both kinds of
  // subscribe address, with and without an offer.
  const held = network.hold(/account\/(user)?subscri/);
  shop.dispatch(creditCardPaymentSuccess({ billingCycleDay: 0, defaultPaymentMethodId: 'card-1', zuoraResponse: {} }));
  await wait();
  // The stored card sets `isLoading` again, so the waiting text is back until the subscribe call
  // is answered.
  expect(screen.getByText(WAITING)).toBeTruthy();
  await held[0]?.answer(answer);
  await wait(ANDROID_WAITS);
  expect(screen.queryByText(WAITING)).toBeNull();
  // A second signature request means another card is asked for. Otherwise the count stays at 1 and
  // no form is shown.
  expect([hasForm(), network.calls(SIGNATURE).length]).toEqual(isAsked ? [true, 2] : [false, 1]);
  if (isAsked) return;
  expect(screen.getByText('Subscription Error')).toBeTruthy();
  // The snackbar may have been put away.
  fireEvent.press(screen.getByText('Please Try Again'));
  await wait();
  // The retry sends the subscribe call again, without a new form or signature.
  expect(held).toHaveLength(2);
});

test.each(['payment', 'form'])('a reader who signs in over the open page gets no %s of the last one', async (what) => {
  const shop = await startShop();
  network.answer(SIGNATURE, { data: { tokens: {}, pageInfo: {} } });
  // For `form` the signature itself is held, so no form is there at sign-out; for `payment` the
  // form loads and the subscribe call is held.
  const held = network.hold(what === 'form' ? SIGNATURE : /account\/subscribe/);
  shop.dispatch(updateSubscription({ ratePlanId: 'plan-yearly', paymentMethod: 'CreditCard' }));
  shop.dispatch(creditCardSelected());
  shop.renderScreen(CreditCardScreen);
  await wait(ANDROID_WAITS);
  if (what === 'payment')
    shop.dispatch(creditCardPaymentSuccess({ billingCycleDay: 0, defaultPaymentMethodId: 'c', zuoraResponse: {} }));
  shop.dispatch(signOut());
  await wait(2000);
  await shop.signIn('registered', 'ben@readers.test');
  // The first reader's answer comes when the second has already signed in. It must neither open a
  // form nor bring back the waiting text.
  await held[0]?.answer({ data: { tokens: {}, pageInfo: {} } });
  await wait(ANDROID_WAITS);
  expect([held.length, hasForm(), screen.queryByText(WAITING)]).toEqual([1, false, null]);
  network.answer(SIGNATURE, { data: { tokens: {}, pageInfo: {} } });
  fireEvent.press(screen.getByText('Please Try Again'));
  await wait(ANDROID_WAITS);
  // The new reader gets a form only by asking for one.
  expect(hasForm()).toBe(true);
});

/**
 * Speaks as the page would. The key is random for each mount, so it is read out of the HTML that
 * the view was given. `readPageMessage` accepts an `about:` address whatever the base address is,
 * so the key decides here.
 */
const post = (message: object) => {
  const { onMessage, source } = screen.UNSAFE_getByType(WebView).props;
  const pageKey = /pageKey = "(.*?)"/.exec(source.html)?.[1];
  act(() => onMessage(JSON.stringify({ pageKey, ...message }), { url: 'about:blank' }));
};

// The last column counts the calls to `account/subscribe` and to `withpromo`, in that order: `[1,
// 0]` is a plain payment, though an offer came after the choice.
test.each([
  ['comes', false, [1, 0]],
  ['goes', true, [0, 1]],
])('who chose to pay by card gets what they saw then, though an offer %s meanwhile', async (_, hadOffer, sent) => {
  const shop = await startShop();
  network.answer(SIGNATURE, { data: { tokens: {}, pageInfo: {} } });
  network.answer(/createorgetaccount/, { data: { success: true, accountNumber: 'A1' } });
  const comes = validatePromotionComplete({ success: true, promotion: offer as Promotion });
  shop.dispatch(hadOffer ? comes : resetPromoState());
  shop.dispatch(paymentMethodSelected({ paymentMethod: 'CreditCard', ratePlanId: 'plan-yearly' }));
  await wait();
  // Turns the offer round after the payment method was chosen and before the card is stored, so
  // the earlier choice has to count.
  shop.dispatch(hadOffer ? resetPromoState() : comes);
  shop.renderScreen(CreditCardScreen);
  await wait(ANDROID_WAITS);
  post({ success: true, response: { refId: 'card-1' } });
  await wait();
  expect([network.calls(/account\/subscribe/).length, network.calls(/withpromo/).length]).toEqual(sent);
});

// Neither case carries a response, unlike an error that the page has already told the reader.
test.each([
  ["can't draw its form", () => post({ status: false, errorCode: 500 })],
  ['the phone has ended', () => act(() => screen.UNSAFE_getByType(WebView).props.onEnded())],
])('a page that %s is asked for again', async (_, lose) => {
  const shop = await startShop();
  network.answer(SIGNATURE, { data: { tokens: {}, pageInfo: {} } });
  shop.dispatch(creditCardSelected());
  shop.renderScreen(CreditCardScreen);
  await wait(ANDROID_WAITS);
  // An error with a text leaves the form open, so the reader can correct it there.
  post({ success: false, response: 'Please enter your surname.' });
  expect(hasForm()).toBe(true);
  lose();
  await wait(ANDROID_WAITS);
  // Nothing loads by itself: a page that dies each time would be loaded without end.
  expect([hasForm(), network.calls(SIGNATURE).length]).toEqual([false, 1]);
  fireEvent.press(screen.getByText('Please Try Again'));
  await wait(ANDROID_WAITS);
  // The press, and nothing before it, makes the second request.
  expect([hasForm(), network.calls(SIGNATURE).length]).toEqual([true, 2]);
});

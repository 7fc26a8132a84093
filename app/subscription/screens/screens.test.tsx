/*
 * Drives the plan, account and payment screens against a faked network and a faked clock, and
 * checks both what is shown and which actions reach the store. Each test starts its own shop with
 * startShop, renders one screen or a whole Navigator, presses or dispatches, and lets time run
 * with wait before it looks. Requests are either answered by a rule set beforehand or held open
 * and answered by hand, which is how the order of events is controlled. Actions are read back
 * through payloadsOf, typesSeen and flow.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { catalogue } from '../../../services/local/billing/catalogue';
import { ANNA, network, wait } from '../../../start/testing';
import { DialogStates, refreshAuthToken, showAuth, signOut } from '../../auth';
import { AuthDialog } from '../../auth/dialog/AuthDialog';
import { READY_FOR_DISPLAY } from '../../core';
import { getNavigator, navigateComplete, RouteActions, RouteNames, route } from '../../navigation';
import { Navigator } from '../../navigation/ui';
import { Spinner } from '../../ui/ui';
import { PlenvoFooter } from '../components/PlenvoFooter';
import {
  paymentLeftOpen,
  updateSubscription,
  validatePromotionComplete,
  validateUserPromotionComplete,
} from '../flow/actions';
import { selectSelectedProduct } from '../products/selectors';
import { ProductCatalogActions } from '../products/slice';
import { CATALOGUE, offer, startShop } from '../testing';
import { PaymentScreen } from './PaymentScreen';
import { ProductScreen } from './ProductScreen';
import { SubscribeScreen } from './SubscribeScreen';
import { SubscribeStackContainer } from './SubscribeStack';

// Undoes the spies and replaced properties that startShop sets up, such as the console, the
// device's os and __APP__. Without it the googlePlayServices value of one test would reach the
// next.
afterEach(() => jest.restoreAllMocks());

const SORRY = "We're sorry, but something went wrong.";
const PROMOTION = 'POST /v1/subscription/products/validatepromotion';

// The second argument of startShop is spread over the catalogue's answer, so the status 500 meets
// the very first load of the plans.
test('a catalogue that fails shows the error view, and the next opening asks again', async () => {
  const shop = await startShop({}, { status: 500 });
  shop.renderScreen(ProductScreen, {});
  expect(screen.getByText(SORRY)).toBeTruthy();
  // The hold has to stand before the navigation that asks for the catalogue again. The request
  // then stays open, and the ten seconds show that the loading text lasts as long as there is no
  // answer.
  const held = network.hold(CATALOGUE);
  shop.dispatch(navigateComplete(RouteActions.SubscriptionProducts()));
  await wait(10_000);
  expect(screen.getByText(/^Loading Products/)).toBeTruthy();
  await held[0]?.answer({ data: catalogue() });
  await wait();
  expect(screen.getAllByRole('radio')).toHaveLength(4);
});

// No answer is set up for the promotion's check at first, so opening the screen with a code ends
// in the error view.
test("a link's promotion that fails shows the error view, also after a sign-out, and the next opening asks again", async () => {
  const shop = await startShop();
  shop.renderScreen(ProductScreen, { promoCode: 'summer49' });
  await wait();
  expect(screen.getByText(SORRY)).toBeTruthy();
  shop.dispatch(signOut());
  await wait(2000);
  expect(screen.getByText(SORRY)).toBeTruthy();
  screen.unmount();
  // The offer is moved from the fixture's plan-monthly to plan-yearly, so the ids expected in the
  // flow at the end can only have come from this answer.
  network.answer(PROMOTION, { data: { success: true, promotion: { ...offer, ratePlanId: 'plan-yearly' } } });
  shop.renderScreen(ProductScreen, { promoCode: 'summer49' });
  // Looked at before any time passes: the error of the earlier opening must be gone from the first
  // render, not only once the new answer is in.
  expect(screen.queryByText(SORRY)).toBeNull();
  await wait();
  expect(screen.queryByRole('radio')).toBeNull();
  fireEvent.press(screen.getByText('Subscribe now'));
  expect(shop.flow()).toMatchObject({ productId: 'plan-yearly', ratePlanId: 'plan-yearly' });
});

test('where the store sells, a sentence says that we do not', async () => {
  const shop = await startShop();
  // Has to follow startShop, which sets the flag to false itself. The plans are then initialised
  // once more, so that they are loaded under the new value.
  jest.replaceProperty(globalThis, '__APP__', { ...__APP__, googlePlayServices: true });
  shop.dispatch(ProductCatalogActions.productsInit());
  await wait();
  shop.renderScreen(ProductScreen, {});
  expect(screen.getByText(/not on sale/)).toBeTruthy();
  expect(screen.getByText('Need help?')).toBeTruthy();
});

test('a renewed token does not pull a reader with an offer back to the payment screen', async () => {
  const shop = await startShop();
  shop.dispatch(validateUserPromotionComplete({ success: true, promotion: offer as never }));
  shop.renderScreen(SubscribeScreen);
  await wait(2000);
  shop.dispatch(refreshAuthToken());
  await wait(2000);
  // Proves that the renewal did reach the store as a user change. Without this check, the single
  // SUBSCRIBE_WITH_EMAIL below could just mean that nothing had happened.
  expect(shop.typesSeen()).toContain('auth/USER_CHANGED');
  expect(shop.payloadsOf('subscription/SUBSCRIBE_WITH_EMAIL')).toHaveLength(1);
});

test('an offer whose check gets no answer says so, and the next press asks again', async () => {
  const shop = await startShop();
  const WORDS = 'An error has occurred. Please try again.';
  shop.dispatch(validatePromotionComplete({ success: true, promotion: offer as never }));
  shop.renderScreen(SubscribeScreen);
  expect(screen.queryByText(WORDS)).toBeNull();
  const press = async () => {
    fireEvent.press(screen.getByText('Subscribe using email'));
    await wait();
  };
  await press();
  expect(screen.getByText(WORDS)).toBeTruthy();
  // Closing and opening the screen must drop the message, while the offer stays in the store for
  // the second press.
  screen.unmount();
  shop.renderScreen(SubscribeScreen);
  expect(screen.queryByText(WORDS)).toBeNull();
  network.answer(/validateuserpromotion/, { data: { success: true, promotion: offer } });
  await press();
  // One SUBSCRIBE_WITH_EMAIL after two presses: the unanswered check sent the reader nowhere, and
  // the answered one led on once.
  expect([screen.queryByText(WORDS), shop.payloadsOf('subscription/SUBSCRIBE_WITH_EMAIL').length]).toEqual([null, 1]);
});

test('the status line turns a spinner only while something runs', async () => {
  const shop = await startShop();
  shop.render(<PlenvoFooter />);
  // Both calls use the same status text, so the working flag alone decides whether there is a
  // spinner.
  const show = (working: boolean) =>
    act(() => void shop.dispatch(updateSubscription({ task: { working, statusText: 'Network Error' } })));
  show(true);
  expect(screen.UNSAFE_queryAllByType(Spinner)).toHaveLength(1);
  show(false);
  expect(screen.getByText('Network Error')).toBeTruthy();
  expect(screen.UNSAFE_queryAllByType(Spinner)).toHaveLength(0);
});

test('the payment screen sends its pixels once, though the purchase comes between', async () => {
  const shop = await startShop({
    reader: 'registered',
    config: { trackingPixels: { subscriptionPaymentOptionActivity: 'https://ads.example/option' } as never },
  });
  // Counts only the pixel actions that carry a url; those without one are left out.
  const pixels = () => shop.payloadsOf('tags/TRACKING_PIXEL').filter(({ url }) => url).length;
  shop.dispatch(updateSubscription({ ratePlanId: 'plan-yearly' }));
  shop.renderScreen(PaymentScreen);
  await wait();
  // A payment left open for this payer takes the ways to pay off the screen, and the token refresh
  // below brings them back. The options are thus shown twice in one visit, and the count must
  // still be 1.
  shop.dispatch(paymentLeftOpen({ payer: `uid-${ANNA}`, outcome: 'unanswered' }));
  await wait();
  expect(screen.queryByText('Debit Order')).toBeNull();
  shop.dispatch(refreshAuthToken());
  await wait(2000);
  expect([Boolean(screen.getByText('Debit Order')), pixels()]).toEqual([true, 1]);
});

test('a second code can be used after an offer that was refused', async () => {
  const shop = await startShop();
  shop.dispatch(updateSubscription({ step: 'CaptureEmail' }));
  shop.renderScreen(SubscribeScreen);
  // The first round refuses the offer and the second accepts it, on the same mounted screen. The
  // one SUBSCRIBE_WITH_EMAIL expected afterwards therefore belongs to the second round.
  for (const success of [false, true]) {
    network.answer(/validateuserpromotion/, { data: { success, promotion: offer } });
    act(() => void shop.dispatch(validatePromotionComplete({ success: true, promotion: offer as never })));
    fireEvent.press(screen.getByText('Subscribe using email'));
    await wait();
  }
  expect(shop.payloadsOf('subscription/SUBSCRIBE_WITH_EMAIL')).toHaveLength(1);
});

test("the next reader is neither led on by the last one's offer nor told of its refusal", async () => {
  const shop = await startShop();
  // Keeps the first reader's check open, so that its refusal can be delivered after Ben has signed
  // in.
  const held = network.hold(/validateuserpromotion/);
  shop.dispatch(validatePromotionComplete({ success: true, promotion: offer as never }));
  shop.renderScreen(SubscribeScreen);
  const comes = async (email: string) => {
    shop.dispatch(signOut());
    await wait(2000);
    await shop.signIn('registered', email);
  };
  fireEvent.press(screen.getByText('Subscribe using email'));
  await comes('ben@readers.test');
  await held[0]?.answer({ data: { success: false } });
  // Now Ben gets an acceptance, and then Anna returns. Neither the late refusal nor this
  // acceptance may cause a navigation or a subscribe action.
  act(() => void shop.dispatch(validateUserPromotionComplete({ success: true, promotion: offer as never })));
  await comes(ANNA);
  expect([shop.routes(), shop.payloadsOf('subscription/SUBSCRIBE_WITH_EMAIL')]).toEqual([[], []]);
  fireEvent.press(screen.getByText('Subscribe using email'));
  await wait();
  // The second held request shows that the press asked anew for the reader who is there now,
  // instead of using an earlier reader's result.
  expect(held).toHaveLength(2);
});

test.each(['', 'typed@readers.test'])(
  'on the account screen a signed-in reader\'s own address counts, not "%s"',
  async (typed) => {
    const shop = await startShop({});
    shop.dispatch(updateSubscription({ ratePlanId: 'plan-yearly', step: 'CaptureEmail' }));
    shop.renderScreen(SubscribeScreen);
    // Typed before the sign-in, so the field already holds this text when the reader's own address
    // becomes known.
    fireEvent.changeText(screen.getByLabelText('Enter your email address'), typed);
    await shop.signIn();
    fireEvent.press(screen.getByText('Subscribe using email'));
    await wait();
    expect(shop.payloadsOf('subscription/SUBSCRIBE_WITH_EMAIL')).toMatchObject([{ email: ANNA }]);
  },
);

/**
 * Keeps only the rate plans that have a tag. The second row below relies on this: with
 * plan-monthly-web gone, the monthly plan is booked as plan-monthly, while the full catalogue
 * books the same choice as plan-monthly-web.
 */
const withoutWebPlan = { ...catalogue(), ratePlans: catalogue().ratePlans.filter(({ tag }) => tag) };

test.each([
  ['plan-monthly', 'Billed at R99 every month', 'plan-monthly-web', catalogue()],
  ['plan-monthly', 'Billed at R99 every month', 'plan-monthly', withoutWebPlan],
  ['plan-yearly', 'Billed at R990 once a year', 'plan-yearly', catalogue()],
])('%s has its price without a visit to the plans, and is booked', async (ratePlanId, words, booked, data) => {
  // Passing undefined selects startShop's default start, a registered reader; an empty object
  // would replace that default. The row's data overrides the catalogue in the answer.
  const shop = await startShop(undefined, { data });
  shop.dispatch(updateSubscription({ ratePlanId }));
  shop.renderScreen(PaymentScreen);
  // Read without a wait and with no ProductScreen rendered before, so the price has to come from
  // the loaded catalogue and the rate plan id alone.
  expect(screen.getByText(words)).toBeTruthy();
  fireEvent.press(screen.getByText('Debit Order'));
  await wait();
  expect(shop.flow()).toMatchObject({ paymentMethod: 'DebitOrder', ratePlanId: booked });
});

test.each(['plan-yearly', 'plan-monthly'])(
  'an offer for %s is the plan of every screen, whatever the route says',
  async (ratePlanId) => {
    const shop = await startShop();
    shop.dispatch(validatePromotionComplete({ success: true, promotion: { ...offer, ratePlanId } as never }));
    // The route carries no code here, so the offer on this screen comes from the store.
    shop.renderScreen(ProductScreen, {});
    expect(screen.queryByRole('radio')).toBeNull();
    expect(screen.getByText('LIMITED TIME OFFER')).toBeTruthy();
    fireEvent.press(screen.getByText('Subscribe now'));
    screen.unmount();

    // Nobody can say whether it is for this reader.
    shop.renderScreen(PaymentScreen);
    // The test sets no answer for a check of this reader, and the offer must outlast this wait all
    // the same.
    await wait();
    expect(screen.getByText('LIMITED TIME OFFER')).toBeTruthy();
    fireEvent.press(screen.getByText('Debit Order'));
    await wait();
    expect(selectSelectedProduct(shop.getState())?.id).toBe(ratePlanId);
  },
);

const Empty = () => null;

test('who learns over a picker that they are a subscriber comes back to the story that they left', async () => {
  const { Article, SubscribeDialog, ShowPicker } = RouteNames;
  const shop = await startShop();
  const screens = {
    tabs: [{ name: RouteNames.StreamsTab, component: Empty }],
    pages: [{ name: Article, component: Empty }],
    dialogs: [
      { name: SubscribeDialog, component: SubscribeStackContainer },
      { name: ShowPicker, component: Empty },
      { name: RouteNames.AuthDialog, component: AuthDialog },
    ],
    forceUpdate: Empty,
  };
  shop.render(<Navigator screens={screens} />);
  shop.dispatch({ type: READY_FOR_DISPLAY });
  await wait(1000);
  // Opened one after another with time between, so that the plans lie over the article and the
  // picker over the plans. Continue in the sign-in dialog must then take away everything above the
  // article.
  for (const action of [route(Article), RouteActions.SubscriptionProducts(), route(ShowPicker)]) {
    shop.dispatch(action);
    await wait(1000);
  }
  shop.dispatch(showAuth({ mode: DialogStates.ExistingSubscriber }));
  await wait(1000);
  fireEvent.press(screen.getByText('Continue'));
  await wait(1000);
  expect(getNavigator()?.getCurrentRoute()?.name).toBe(Article);
});

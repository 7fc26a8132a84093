/*
 * Plays the way from a chosen plan, through sign-in and account, to the payment screens. The tests
 * dispatch flow actions against a started shop with prepared network and identity answers, wait,
 * and then compare the opened routes and the stored flow state. Several change the reader or the
 * purchase while an answer is still due, to show that a late answer has no effect.
 */
import { ANNA, everythingStored, identity, network, restartApp, wait } from '../../../start/testing';
import { expireUser, KorvaneAuth, setIsRegistering, signInCancelled, signInWithEmail, signOut } from '../../auth';
import type { Promotion } from '../../framework';
import { NavigationService, navigateComplete, RouteNames, route } from '../../navigation';
import { offer, startShop } from '../testing';
import * as Flow from './actions';

afterEach(() => jest.restoreAllMocks());

const ACCOUNT = 'GET /v1/subscription/account/createorgetaccount/2';
const PROMOTION = 'POST /v1/subscription/products/validatepromotion';
const withEmail = (email = ANNA) => Flow.subscribeWithEmail({ email, productId: 'p', ratePlanId: 'plan-yearly' });

test.each([
  ['a registered reader goes on to pay', { zq_registered: 'true' }, 'app/SubscribeDialog/Payment', undefined],
  ['a subscriber is stopped', { zq_subscribed: 'true' }, 'app/AuthDialog', 'EXISTING_SUBSCRIBER'],
  ['a paused reader is stopped', { zq_suspended: 'true' }, 'app/AuthDialog', 'REACTIVATE_SUBSCRIPTION'],
])('with their own address in any case, %s', async (_, reader, opened, mode) => {
  const shop = await startShop({ reader });
  // The epic compares addresses in lower case, so the capitals still match the signed-in reader
  // and no password dialog opens.
  shop.dispatch(withEmail(ANNA.toUpperCase()));
  await wait();
  expect([shop.routes(), shop.getState().auth.navigation.mode]).toEqual([[opened], mode]);
  // Whichever screen the attempt ends at, the flow mustn't be left marked as busy.
  expect(shop.flow().task?.working).toBe(false);
});

test.each([
  ['goes on again', { zq_suspended: 'true' }, { zq_registered: 'true' }, RouteNames.SubscribePaymentDialog],
  ['was paused', { zq_registered: 'true' }, { zq_suspended: 'true' }, RouteNames.AuthDialog],
])('whose subscription %s by the token that came meanwhile is led accordingly', async (_, before, now, opened) => {
  const shop = await startShop({ reader: before });
  // The store still holds the earlier claims here. Only a refreshed token brings the new ones, so
  // the opened route tells whether the suspension was judged after the refresh.
  identity.giveClaims(ANNA, { zq_userType: 1, ...now });
  shop.dispatch(expireUser());
  shop.dispatch(withEmail());
  await wait(1000);
  expect(shop.routes()).toEqual([opened]);
});

test('an address asks for a new password or its own, and the sign-in goes on with the purchase', async () => {
  const shop = await startShop({});
  // Only this address has an account. The other one yields no sign-in methods and is led to
  // creating a password.
  identity.addAccount(ANNA);
  const modes = [];
  for (const email of ['new@readers.test', ANNA]) {
    shop.dispatch(withEmail(email));
    await wait();
    modes.push(shop.getState().auth.navigation.mode);
  }
  expect(modes).toEqual(['SignUpCreatePassword', 'SignInPasswordInput']);
  // The dialog's target is the same email action. Repeated after the sign-in, it finds the
  // matching address and goes on to payment.
  shop.dispatch(signInWithEmail(ANNA, identity.PASSWORD));
  await wait(2000);
  expect(shop.routes().at(-1)).toBe('app/SubscribeDialog/Payment');
});

test('an address that is looked up for long asks the next reader for no password', async () => {
  const shop = await startShop();
  // Resolves to one sign-in method after five seconds, as setTimeout hands its third argument to
  // `found`. By then the reader who asked has signed out and another has signed in.
  const later = () => new Promise<string[]>((found) => setTimeout(found, 5000, ['password']));
  jest.spyOn(KorvaneAuth, 'fetchSignInMethodsForEmail').mockImplementation(later);
  shop.dispatch(withEmail('other@readers.test'));
  shop.dispatch(signOut());
  await shop.signIn('registered', 'ben@readers.test');
  await wait(5000);
  // An empty list means that neither a password dialog nor a payment screen opened for the second
  // reader.
  expect(shop.routes()).toEqual([]);
});

test.each(['goes on', 'closes the sheet', 'restarts'])('a reader at a social sign-in %s', async (does) => {
  const shop = await startShop({});
  // Puts the flow at the provider by hand, since the sign-in epics react only while the step is
  // SocialSignIn.
  shop.dispatch(Flow.updateSubscription({ step: 'SocialSignIn', task: { working: true, statusText: 'Loading' } }));
  if (does === 'closes the sheet') shop.dispatch(signInCancelled());
  const app = does === 'restarts' ? await restartApp() : shop;
  await app.signIn();
  const { step, task } = app.getState().subscription;
  // The same sign-in follows in all three cases, but only a flow still at the provider moves on.
  // After a cancel or a restart the step stays at SubscriptionFailed.
  expect(step).toBe(does === 'goes on' ? 'SelectPaymentMethod' : 'SubscriptionFailed');
  // The busy mark and its text were set before the restart and mustn't come back with the stored
  // state.
  if (does === 'restarts') expect(task).toEqual({ working: false, statusText: '' });
});

test('a reader who pays with Google isn’t welcomed as a new one because they had begun to register', async () => {
  const shop = await startShop({});
  identity.addAccount(ANNA);
  network.answer('GET /answers/social%20sign-in/google', { data: { email: ANNA } });
  // The mark of a registration begun earlier. The provider epic clears it before signing in, and
  // the exact route list below would show a welcome screen as an extra entry.
  shop.dispatch(setIsRegistering(true));
  shop.dispatch(Flow.subscribeWithGoogle());
  await wait(3000);
  expect(shop.routes()).toEqual([RouteNames.SubscribePaymentDialog]);
});

test('an account that is refused offers to try again; a failed request shows in the status line', async () => {
  const shop = await startShop();
  // Here the request itself works and the service says no, which takes the refusal branch of
  // onAccount. The next answer makes the request fail, which goes another way.
  network.answer(ACCOUNT, { data: { success: false, message: 'Closed' } });
  shop.dispatch(Flow.paymentMethodSelected({ paymentMethod: 'DebitOrder', ratePlanId: 'plan-yearly' }));
  await wait();
  expect(shop.events('subscribe_error')[0]?.analyticsParams).toMatchObject({
    source: 'create_account',
    reason: 'Closed',
  });

  network.answer(ACCOUNT, 'no connection');
  // The bar's button sends the same choice again, which now meets the broken connection.
  await shop.pressBar();
  expect([shop.flow().task, shop.routes()]).toEqual([{ working: false, statusText: 'Network Error' }, []]);

  network.answer(ACCOUNT, { data: { success: true, accountNumber: 'A1' } });
  shop.dispatch(Flow.paymentMethodSelected({ paymentMethod: 'DebitOrder', ratePlanId: 'plan-yearly' }));
  await wait();
  expect([shop.flow().accountNumber, shop.routes()]).toEqual(['A1', ['app/SubscribeDialog/DebitOrder']]);
});

// A newly chosen plan and a promotion reset are among the actions that cut the account request
// off. A new offer and a sign-out aren't, and rely on the checks that the answer has to pass.
test.each([
  ['has chosen another plan', () => Flow.subscribe('plan-yearly', 'p')],
  ['has been told of an offer', () => Flow.validatePromotionComplete({ success: true, promotion: offer as Promotion })],
  ['has followed a link, or given up a code', Flow.resetPromoState],
  ['has signed out', signOut],
])('the way to pay opens no form once the reader %s', async (_, change) => {
  const shop = await startShop();
  // Holds the answer back, so that the change falls between the choice and its account.
  const held = network.hold(ACCOUNT);
  shop.dispatch(Flow.paymentMethodSelected({ paymentMethod: 'CreditCard', ratePlanId: 'plan-monthly-web' }));
  await wait();
  shop.dispatch(change());
  await wait(2000);
  // Read after the change but before the answer. The comparison below then shows that the answer
  // didn't write the plan of the earlier choice back.
  const { ratePlanId } = shop.flow();
  await held[0]?.answer({ data: { success: true, accountNumber: 'A1' } });
  expect(shop.routes()).not.toContain('app/SubscribeDialog/Credit');
  const { task, accountNumber } = shop.flow();
  // A flow without a task counts as idle.
  expect([shop.flow().ratePlanId, task?.working ?? false, accountNumber]).toEqual([ratePlanId, false, undefined]);
});

test('the way to pay that nobody has chosen isn’t that of whoever signs in', async () => {
  const shop = await startShop({});
  // Chosen while nobody is signed in, so the choice must lapse and not wait for the next reader.
  shop.dispatch(Flow.paymentMethodSelected({ paymentMethod: 'DebitOrder', ratePlanId: 'plan-yearly' }));
  await shop.signIn();
  expect(network.calls(ACCOUNT)).toEqual([]);
});

test.each([ANNA, 'ben@readers.test'])(
  'whoever signs in over a payment form begins at their account: %s',
  async (email) => {
    const shop = await startShop();
    shop.dispatch(Flow.updateSubscription({ accountNumber: 'A1' }));
    // Makes the debit order form the open route, which is what the epic looks for at a sign-in.
    const form = { type: 'stack', index: 0, routeNames: [], routes: [{ name: RouteNames.SubscribeDebitOrderDialog }] };
    NavigationService.init({ getRootState: () => form, getCurrentRoute: () => form.routes[0] } as never);
    shop.dispatch(signOut());
    await wait(2000);
    // Signing out forgets the account number but opens nothing; only the next sign-in does.
    expect([shop.flow().accountNumber, shop.routes()]).toEqual([undefined, []]);
    await shop.signIn('registered', email);
    expect(shop.routes()).toEqual([RouteNames.SubscribePaymentDialog]);
  },
);

test("of the reader's last screen only its name is kept", async () => {
  const shop = await startShop();
  // The parameters hold a secret, to prove that they reach neither the origin nor the storage.
  shop.dispatch(navigateComplete(route('app/Somewhere', { password: 'hush' })));
  // One of the flow's own screens, so it must not replace the origin.
  shop.dispatch(navigateComplete(route('app/SubscribeDialog/Payment')));
  await restartApp();
  expect(shop.flow().origin?.payload.route).toBe('app/Somewhere');
  expect(await everythingStored()).not.toContain('hush');
});

test("a typed code chooses its plan in place of an earlier flow's", async () => {
  const shop = await startShop();
  shop.dispatch(Flow.updateSubscription({ ratePlanId: 'plan-yearly' }));
  network.answer(PROMOTION, { data: { success: true, promotion: offer } });
  // With `choosesPlan` the offer's plan takes the place of the yearly one stored above.
  shop.dispatch(Flow.validatePromotion({ promo: { paywallId: 2, promoCode: 'summer49' }, choosesPlan: true }));
  await wait();
  expect(shop.flow()).toMatchObject({ ratePlanId: 'plan-monthly', productId: 'plan-monthly', step: 'CaptureEmail' });
});

// The title shows the row's index, because the last code is 2000 characters long.
test.each(['', 'unknown', 'x'.repeat(2000)])('a code that is refused is told and forgotten (%#)', async (promoCode) => {
  const shop = await startShop();
  const failedAction = jest.fn();
  network.answer(PROMOTION, { data: { success: false } });
  shop.dispatch(Flow.validatePromotion({ promo: { paywallId: 2, promoCode }, failedAction }));
  await wait();
  expect(failedAction).toHaveBeenCalledTimes(1);
  // The refused code is blanked in the state, so it can't be used again by a later step.
  expect([shop.flow().promotion?.promoCode, shop.routes()]).toEqual([
    '',
    ['app/SubscribeDialog/SubscribePromoCodeError'],
  ]);
});

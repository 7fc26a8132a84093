/*
 * Runs the started app against a faked network to check how plans and promotions reach the state.
 * The app asks for the products by itself at start, once its configuration is loaded, so the
 * device, the network answers and the log watch have to be set up before startApp. Later loads are
 * set off by dispatching the configuration again, and wait gives the answers time to arrive.
 */
import { device } from '../../../platform/device';
import { builtInConfig } from '../../../start/targetConfig';
import { type Answer, FRAMEWORK_PRODUCTS, network, startApp, type TestApp, wait } from '../../../start/testing';
import { ConfigActions } from '../../core/config';
import { AuthActions } from '../auth';
import { watchLog } from '../testing';
import { SubscriptionActions } from './slice';

const BOTH = ['CreditCard', 'DebitOrder'];
/**
 * Holds the gaps the mapper has to fill: a feature without a name, a plan without an id, and
 * fields that are null and not just missing.
 */
const catalogue = {
  features: [{ name: 'No adverts' }, {}],
  ratePlans: [
    { ratePlanId: 'month', tag: 'monthly', isFeatured: true, allowedPaymentMethods: ['Voucher'] },
    { ratePlanId: 'year', tag: 'yearly', allowedPaymentMethods: [...BOTH, 'Voucher'] },
    { tag: null, termText: null, allowedPaymentMethods: BOTH },
  ],
};

const loadConfig = (app: TestApp) => app.dispatch(ConfigActions.configFetchedFulfilled(builtInConfig as never));
const products = (app: TestApp) => app.getState().subscriptions.orvoProducts;
const empty = (errorMessage: string | null) => ({ products: [], features: [], errorMessage });

// Also puts back device.os, which replaceProperty changes below.
afterEach(() => jest.restoreAllMocks());

// Each row lists the methods plan by plan, in catalogue order. The monthly plan names only
// Voucher, so BOTH on android comes from the configuration; on ios the same pair is filtered out.
test.each([
  ['android', [BOTH, ['Voucher'], []]],
  ['ios', [[], ['Voucher'], []]],
] as const)('on %s without Google’s services the plans offer %j', async (os, methods) => {
  jest.replaceProperty(device, 'os', os);
  network.answer(FRAMEWORK_PRODUCTS, { data: catalogue });
  const app = await startApp();
  await wait();
  expect(products(app).products.map(({ allowedPaymentMethods }) => allowedPaymentMethods)).toEqual(methods);
  // An empty object here matches whatever the yearly plan holds, but the arrays must still agree
  // in length.
  expect(products(app)).toMatchObject({
    features: [{ feature: 'No adverts' }, { feature: '' }],
    products: [{ id: 'month', isFeatured: true, isVisible: false }, {}, { id: '', tag: 'monthly_web', termText: '' }],
  });
});

test('each load of the configuration empties the plans and asks anew, with the token of that moment', async () => {
  const asked = network.hold(FRAMEWORK_PRODUCTS);
  const app = await startApp({ reader: 'registered' });
  await asked[0]?.answer({ data: catalogue });
  loadConfig(app);
  // There is no wait before this check: the plans are emptied on dispatch, before the new answer
  // comes.
  expect(products(app)).toEqual(empty(null));
  app.dispatch(AuthActions.signOut());
  await wait(100);
  loadConfig(app);
  await wait();
  // The newest request is answered first, with no plans, and the older one after it with three.
  // That the state stays empty shows that the late answer to a superseded request is dropped.
  await asked[2]?.answer({ data: {} });
  await asked[1]?.answer({ data: catalogue });
  expect(products(app)).toEqual(empty(null));
  expect(asked.map(({ headers }) => headers.qduat)).toEqual(['', expect.stringMatching(/^uid-anna/), '']);
});

// The last two rows name no error status: one body is JSON cut short, the other is whole but comes
// with an exception header.
test.each<[Answer, string]>([
  [{ status: 500 }, '{"name":"500","message":"Internal Server Error"}'],
  [{ status: 502 }, '{"name":"502","message":"Unknown Error"}'],
  ['no connection', '{"name":"0","message":"Unknown Error"}'],
  [{ data: '{"ratePlans":' }, '"message":"Unknown Error"}'],
  [{ data: catalogue, headers: { 'X-Exception-Message': 'Oops' } }, '{"name":"1","message":"Header Exception Error"}'],
])('the answer %j is a failure without a text, and the next request works', async (answer, record) => {
  const logged = watchLog();
  network.answer(FRAMEWORK_PRODUCTS, answer);
  const app = await startApp();
  await wait(100);
  expect(products(app)).toEqual(empty(''));
  const url = `${app.getState().capi.activeCapiDomains.subscription}/v2/subscription/products/2`;
  expect(logged('CAPI Response Error | ')).toEqual([expect.stringContaining(`${record} | Request Url: ${url}`)]);

  network.answer(FRAMEWORK_PRODUCTS, { data: catalogue, headers: { 'x-exception-message': '' } });
  // A null message after this load shows that starting a request clears the old failure, since the
  // success reducer doesn't.
  loadConfig(app);
  await wait();
  expect([products(app).products.length, products(app).errorMessage]).toEqual([3, null]);
});

// After the title come the code, the paywall id, the number of requests expected and the message.
// Id 0 is not negative, so the last row does reach the network.
test.each([
  ['a blank code', '  ', 2, 0, ''],
  ['a negative paywall', 'WINTER', -1, 0, ''],
  ['a refused code', 'WINTER', 0, 1, null],
])('a promotion with %s is not valid', async (_, promoCode, id, sent, errorMessage) => {
  network.answer(/validatepromotion/, { data: { success: false, promotion: { name: 'Winter' } } });
  const app = await startApp({ config: { paywall: { id } } });
  app.dispatch(SubscriptionActions.validatePromotion({ promoCode, paymentTypeId: 4 }));
  await wait();
  const { promotions } = app.getState().subscriptions;
  expect([network.calls(/validatepromotion/).length, promotions]).toMatchObject([
    sent,
    { isValidated: false, errorMessage },
  ]);
  // Only a row that sent a request has a promotion to look at. It is stored although the code was
  // refused, with the missing price and date filled in.
  if (sent) expect(promotions.validatedPromotion).toMatchObject({ name: 'Winter', price: 0, endDate: new Date(0) });
});

import { network, wait } from '../../../start/testing';
import { ProfileActions } from '../../profile';
import { startShop } from '../testing';

export const SUMMARY = 'GET /v1/subscription/account/getaccountsummary/2';

export const paidBy = (paymentMethodTypeId?: number, defaultPaymentMethod = {}) => ({
  paymentMethod: { paymentMethodTypeId, defaultPaymentMethod },
});

/** A monthly subscription by card, billed on the 26th, but for what is given. */
export const summary = (subscription = {}, invoices: (object | null)[] = []) => ({
  basicInfo: { accountNumber: 'A001', billCycleDay: 26 },
  invoices,
  subscription: {
    status: 'Active',
    subscriptionNumber: 'A-S001',
    ratePlans: { productRatePlanId: 'plan-monthly-web', productId: 'digital' },
    period: 'Month',
    price: 99,
    ...paidBy(4, { cardNumber: '************4242' }),
    ...subscription,
  },
});

/** A subscriber whose account summary has come, on a phone that has our payment forms. */
export const startAccount = async (data: object = summary(), start: Parameters<typeof startShop>[0] = {}) => {
  const shop = await startShop({ reader: 'subscriber', ...start });
  network.answer(SUMMARY, { data });
  shop.dispatch(ProfileActions.requestSubscriptionDetailsAction());
  await wait();
  return shop;
};

export const bodiesSent = (path: RegExp) =>
  network.requests.filter(({ call }) => path.test(call)).map(({ body }) => body);

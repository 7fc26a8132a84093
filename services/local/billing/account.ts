/*
 * Builds and changes the billing accounts that the local twin of the subscription service works
 * with. `subscribe` puts a subscription on an account; `purchased` adds a first invoice to that,
 * and `running` a history of three. The ready-made readers at the end start from these and vary
 * them through `changed` and `charging`, which copy instead of writing to what they were given.
 * Invoices stand newest first, and `cancelled` relies on that to find the period billed last. The
 * number counter and the last billing date are shared by the whole module.
 */
import type { AccountSummary, DebitOrderDetails, DefaultPaymentMethod, Invoice, Promotion } from '../../subscription';
import { findPlan, PRODUCT_ID } from './catalogue';

type Subscription = NonNullable<AccountSummary['subscription']>;

/** The service's numbers for the ways to pay. */
const COMPLIMENTARY = 0;
export const CREDIT_CARD = 4;
export const DEBIT_ORDER = 5;

/**
 * One counter serves all prefixes, so no two numbers share their digits: the first call with "A"
 * gives A00001001. It starts over when the module is loaded anew.
 */
let numbers = 1000;
const newNumber = (prefix: string) => {
  numbers += 1;
  return `${prefix}${String(numbers).padStart(8, '0')}`;
};

/** Subscriptions that run already were last billed three days ago. */
const lastBilled = new Date(Date.now() - 3 * 24 * 3600_000);
const daysAfter = (date: Date, days: number) => new Date(date.getTime() + days * 24 * 3600_000);
/**
 * Capping the day at 28 keeps the result in the intended month: one month before 31 March is 28
 * February, 06:00 UTC. Negative months count forward.
 */
const monthsBefore = (date: Date, months: number) => {
  const day = Math.min(date.getUTCDate(), 28);
  return new Date(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() - months, day, 6));
};

export const newAccount = (): AccountSummary => ({
  basicInfo: { accountNumber: newNumber('A'), billCycleDay: new Date().getDate() },
  invoices: [],
});

interface Payment {
  type: number;
  method: DefaultPaymentMethod;
  /** Day of the month; 0 leaves it to the account. */
  day?: number;
}

/**
 * Replaces any earlier subscription but keeps the invoices, and leaves the account passed in as it
 * was. A plan that the catalogue lacks becomes a monthly one at price 0.
 */
function subscribe(account: AccountSummary, ratePlanId: string, { type, method, day }: Payment): AccountSummary {
  const plan = findPlan(ratePlanId);
  const { basicInfo = { accountNumber: newNumber('A'), billCycleDay: 1 }, invoices } = account;
  return {
    basicInfo: { ...basicInfo, billCycleDay: day || basicInfo.billCycleDay },
    invoices,
    subscription: {
      status: 'Active',
      subscriptionNumber: newNumber('A-S'),
      ratePlans: { productRatePlanId: ratePlanId, productId: PRODUCT_ID, productName: 'Zentora Digital' },
      paymentMethod: { paymentMethodTypeId: type, defaultPaymentMethod: method },
      period: plan?.period ?? 'Month',
      price: plan?.price ?? 0,
      subscriptionStartDate: new Date().toISOString(),
    },
  };
}

function newInvoice(date: Date, amount: number, paid: boolean): Invoice {
  const invoiceNumber = newNumber('INV');
  return {
    id: `invoice-${invoiceNumber}`,
    invoiceNumber,
    invoiceDate: date.toISOString(),
    dueDate: daysAfter(date, 7).toISOString(),
    amount: amount.toFixed(2),
    paid,
  };
}

/** The share of a month from today to the next billing day. */
const shareUntil = (day: number) => {
  const today = new Date();
  const length = new Date(today.getFullYear(), today.getMonth() + 1, 0).getDate();
  // On 10 June with billing day 26: (26 - 10 + 30) % 30 = 16, so 16/30. A day already past wraps
  // into next month, and billing today gives 0, which becomes a whole month. Day 31 counts as the
  // 30th in June.
  return ((Math.min(day, length) - today.getDate() + length) % length || length) / length;
};

/** A new subscription with its first invoice. A card pays it at once, a debit order within days. */
export function purchased(before: AccountSummary, ratePlanId: string, payment: Payment, promotion?: Promotion) {
  const account = subscribe(before, ratePlanId, payment);
  const { subscription, invoices = [] } = account;
  // Writing to the subscription is fine here, since `subscribe` has just made it. `price` keeps
  // the plan's full amount.
  if (subscription && promotion) {
    subscription.originalPrice = subscription.price;
    subscription.discountedPrice = promotion.price;
    subscription.discountEndDate = monthsBefore(new Date(), -promotion.monthlyDuration).toISOString();
  }
  const price = promotion?.price ?? subscription?.price ?? 0;
  // Only monthly plans with a chosen day are charged in part: a price of 99 with a share of 16/30
  // makes an invoice of 52.80. Otherwise the full price is due.
  const share = payment.day && subscription?.period === 'Month' ? shareUntil(payment.day) : 1;
  return { ...account, invoices: [newInvoice(new Date(), price * share, payment.type === CREDIT_CARD), ...invoices] };
}

const storedCard = (cardHolderName: string): DefaultPaymentMethod => ({
  cardHolderName,
  cardNumber: '************4242',
  expirationDate: `09/${new Date().getFullYear() + 2}`,
  cardType: 'Visa',
});

/**
 * The account number is masked up to its last four digits: 62001234567 becomes *******4567.
 */
export const storedDebitOrder = (details: DebitOrderDetails): DefaultPaymentMethod => ({
  name: `${details.initials} ${details.lastName}`,
  accountNumber: details.accountNumber.replace(/.(?=.{4})/g, '*'),
  branchCode: details.branchCode,
  reference: `ZENTORA ${details.reference}`,
});

/** A subscription with a past: three invoices, the last one not paid yet. */
function running(ratePlanId: string, type: number, method: DefaultPaymentMethod, billed = lastBilled): AccountSummary {
  const account = subscribe(newAccount(), ratePlanId, { type, method, day: billed.getDate() });
  const months = findPlan(ratePlanId)?.months ?? 1;
  // Two periods back is also the date of the oldest invoice below, so the history begins with the
  // subscription.
  if (account.subscription) account.subscription.subscriptionStartDate = monthsBefore(billed, months * 2).toISOString();
  account.invoices = [0, 1, 2].map((index) =>
    newInvoice(monthsBefore(billed, months * index), account.subscription?.price ?? 0, index > 0),
  );
  return account;
}

const changed = (account: AccountSummary, changes: Partial<Subscription>): AccountSummary => ({
  ...account,
  subscription: account.subscription && { ...account.subscription, ...changes },
});

/**
 * Touches the invoices alone; callers set the subscription's own price fields through `changed`.
 */
const charging = (account: AccountSummary, price: number): AccountSummary => ({
  ...account,
  invoices: account.invoices?.map((invoice) => ({ ...invoice, amount: price.toFixed(2) })),
});

/** It runs on to the end of the period that was billed last. A paused one has none that was paid. */
export function cancelled(account: AccountSummary): AccountSummary {
  const { subscription, invoices } = account;
  // A second cancellation changes nothing, so the end date stays put.
  if (!subscription || subscription.status === 'Cancelled') return account;
  const months = findPlan(subscription.ratePlans.productRatePlanId)?.months ?? 1;
  const billed = new Date(invoices?.[0]?.invoiceDate ?? Date.now());
  // An end date already set wins, as with a complimentary subscription, which has no invoices.
  // Otherwise a monthly plan billed on 10 June runs until 10 July.
  const paidUntil = subscription.subscriptionEndDate ?? monthsBefore(billed, -months).toISOString();
  const subscriptionEndDate = subscription.status === 'Active' ? paidUntil : new Date().toISOString();
  return changed(account, { status: 'Cancelled', subscriptionEndDate });
}

/** Whether the reader has what subscribers have. */
export function isEntitled({ subscription }: AccountSummary = {}) {
  // Suspended or absent subscriptions give false. A cancelled one still counts until its end date;
  // without that date it counts as ended in 1970.
  if (subscription?.status !== 'Cancelled') return subscription?.status === 'Active';
  return new Date(subscription.subscriptionEndDate ?? 0) > new Date();
}

export const cardSubscription = (name: string) => running('plan-monthly-web', CREDIT_CARD, storedCard(name));

/**
 * These numbers must stay apart from the three ways to pay above, because `isBilledByPartner` goes
 * by the number alone.
 */
const PARTNERS = { SAP: 1, Vodacom: 2, Apple: 3, Google: 6 };

export const isBilledByPartner = ({ paymentMethod }: Subscription) =>
  Object.values(PARTNERS).includes(paymentMethod.paymentMethodTypeId);

/** Billed by the newspapers' own system, with the phone bill, or by a store. */
export const partnerSubscription = (partner: keyof typeof PARTNERS) =>
  running('plan-monthly-web', PARTNERS[partner], { transactionId: newNumber(partner.toUpperCase()) });

export const suspendedSubscription = (name: string) => changed(cardSubscription(name), { status: 'Suspended' });

/** Ended half a year ago. */
export const formerSubscription = (name: string) =>
  changed(
    { ...cardSubscription(name), invoices: [] },
    {
      status: 'Cancelled',
      subscriptionStartDate: monthsBefore(lastBilled, 18).toISOString(),
      subscriptionEndDate: monthsBefore(lastBilled, 6).toISOString(),
    },
  );

/** The discount ends tomorrow. */
export const discountedSubscription = (name: string) =>
  changed(charging(cardSubscription(name), 49), {
    originalPrice: 99,
    discountedPrice: 49,
    discountEndDate: daysAfter(new Date(), 1).toISOString(),
  });

export const complimentarySubscription = () =>
  changed(subscribe(newAccount(), 'plan-monthly-web', { type: COMPLIMENTARY, method: {} }), {
    price: 0,
    subscriptionEndDate: monthsBefore(new Date(), -6).toISOString(),
  });

function byDebitOrder(name: string, ratePlanId: string, billed = lastBilled): AccountSummary {
  const [firstName = '', lastName = ''] = name.split(' ');
  // Starts with an empty payment method because the reference needs the account number, which
  // exists only once `running` has made the account.
  const account = running(ratePlanId, DEBIT_ORDER, {}, billed);
  const defaultPaymentMethod = storedDebitOrder({
    accountType: 'savings',
    reference: account.basicInfo?.accountNumber ?? '',
    initials: firstName.charAt(0),
    firstName,
    lastName,
    accountNumber: '62001234567',
    branchCode: '900101',
    billingCycleDay: billed.getDate(),
  });
  return changed(account, { paymentMethod: { paymentMethodTypeId: DEBIT_ORDER, defaultPaymentMethod } });
}

export const debitOrderSubscription = (name: string) => byDebitOrder(name, 'plan-yearly');

/** On the 26th. */
export const monthlyDebitOrderSubscription = (name: string) => {
  const today = new Date();
  // The latest 26th that has come: on 10 June it is 26 May, on 28 June it is 26 June. Noon matters
  // because `monthsBefore` reads the UTC day; local midnight east of Greenwich would still be the
  // 25th there.
  const billed = new Date(today.getFullYear(), today.getMonth() - (today.getDate() < 26 ? 1 : 0), 26, 12);
  return byDebitOrder(name, 'plan-monthly-web', billed);
};

/** On a plan that the catalogue no longer has. */
export const oldPlanSubscription = (name: string) =>
  changed(charging(byDebitOrder(name, 'plan-founders'), 75), { price: 75 });

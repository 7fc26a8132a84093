import type { AccountSummary, DebitOrderDetails, DefaultPaymentMethod, Invoice, Promotion } from '../../subscription';
import { findPlan, PRODUCT_ID } from './catalogue';

/** The service's numbers for the ways to pay. */
export const CREDIT_CARD = 4;
export const DEBIT_ORDER = 5;

let numbers = 1000;
const newNumber = (prefix: string) => {
  numbers += 1;
  return `${prefix}${String(numbers).padStart(8, '0')}`;
};

/** Subscriptions that run already were last billed three days ago. */
const lastBilled = new Date(Date.now() - 3 * 24 * 3600_000);
const daysAfter = (date: Date, days: number) => new Date(date.getTime() + days * 24 * 3600_000);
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
  return ((Math.min(day, length) - today.getDate() + length) % length || length) / length;
};

/** A new subscription with its first invoice. A card pays it at once, a debit order within days. */
export function purchased(before: AccountSummary, ratePlanId: string, payment: Payment, promotion?: Promotion) {
  const account = subscribe(before, ratePlanId, payment);
  const { subscription, invoices = [] } = account;
  if (subscription && promotion) {
    subscription.originalPrice = subscription.price;
    subscription.discountedPrice = promotion.price;
    subscription.discountEndDate = monthsBefore(new Date(), -promotion.monthlyDuration).toISOString();
  }
  const price = promotion?.price ?? subscription?.price ?? 0;
  const share = payment.day && subscription?.period === 'Month' ? shareUntil(payment.day) : 1;
  return { ...account, invoices: [newInvoice(new Date(), price * share, payment.type === CREDIT_CARD), ...invoices] };
}

export const storedCard = (cardHolderName: string): DefaultPaymentMethod => ({
  cardHolderName,
  cardNumber: '************4242',
  expirationDate: `09/${new Date().getFullYear() + 2}`,
  cardType: 'Visa',
});

export const storedDebitOrder = (details: DebitOrderDetails): DefaultPaymentMethod => ({
  name: `${details.initials} ${details.lastName}`,
  accountNumber: details.accountNumber.replace(/.(?=.{4})/g, '*'),
  branchCode: details.branchCode,
  reference: `ZENTORA ${details.reference}`,
});

/** A subscription with a past: three invoices, the last one not paid yet. */
function running(ratePlanId: string, type: number, method: DefaultPaymentMethod): AccountSummary {
  const account = subscribe(newAccount(), ratePlanId, { type, method, day: lastBilled.getDate() });
  const months = findPlan(ratePlanId)?.months ?? 1;
  if (account.subscription)
    account.subscription.subscriptionStartDate = monthsBefore(lastBilled, months * 2).toISOString();
  account.invoices = [0, 1, 2].map((index) =>
    newInvoice(monthsBefore(lastBilled, months * index), account.subscription?.price ?? 0, index > 0),
  );
  return account;
}

export const cardSubscription = (name: string) => running('plan-monthly-web', CREDIT_CARD, storedCard(name));

const PARTNERS = { SAP: 1, Vodacom: 2 };

/** Billed by the newspapers' own system, or with the phone bill. */
export const partnerSubscription = (partner: keyof typeof PARTNERS) =>
  running('plan-monthly-web', PARTNERS[partner], { transactionId: newNumber(partner.toUpperCase()) });

export const suspendedSubscription = (name: string): AccountSummary => {
  const { subscription, ...account } = cardSubscription(name);
  return { ...account, subscription: subscription && { ...subscription, status: 'Suspended' } };
};

/** Ended half a year ago. */
export const formerSubscription = (name: string): AccountSummary => {
  const { subscription, basicInfo } = cardSubscription(name);
  const past = {
    status: 'Cancelled',
    subscriptionStartDate: monthsBefore(lastBilled, 18).toISOString(),
    subscriptionEndDate: monthsBefore(lastBilled, 6).toISOString(),
  };
  return { basicInfo, invoices: [], subscription: subscription && { ...subscription, ...past } };
};

export const debitOrderSubscription = (name: string) => {
  const [firstName = '', lastName = ''] = name.split(' ');
  const method = storedDebitOrder({
    accountType: 'savings',
    reference: newNumber('A'),
    initials: firstName.charAt(0),
    firstName,
    lastName,
    accountNumber: '62001234567',
    branchCode: '900101',
    billingCycleDay: lastBilled.getDate(),
  });
  return running('plan-yearly', DEBIT_ORDER, method);
};

// The service's words for terms, days, ways to pay and states, in the reader's language.
import { redactedText } from '../../../platform/redact';
import { i18n, translate } from '../../i18n';

const ordinal = (day: number) => `${day}${day < 4 || day > 20 ? (['th', 'st', 'nd', 'rd'][day % 10] ?? 'th') : 'th'}`;

const periods = 'Daily Day Week Weekly Month Monthly Quarter Quarterly Semi-Annual Semi-Annually Year Yearly'.split(
  ' ',
);
const days = Array.from({ length: 31 }, (_, index) => ordinal(index + 1));
/** In the order of `PaymentMethodTypeId`. */
const types = ['Undetermined', 'SAP', 'Vodacom', 'Apple', 'Credit Card', 'Debit Order', 'Google'];

const periodKey = (period: string) => period.replace('-', '').toLowerCase();

const table = (labels: string[], keyOf: (label: string, index: number) => string): Record<string, string> =>
  Object.fromEntries(labels.map((label, index) => [keyOf(label, index), translate(`billing~${label}`)]));

export const getBillingMap = () => ({
  period: table(periods, periodKey),
  dates: table(days, (_, index) => `day-${index + 1}`),
  types: table(types, (_, index) => `paymenttype-${index}`),
  status: {
    active: translate('billing~ACTIVE'),
    cancelled: translate('billing~CANCELLED'),
    suspended: translate('billing~PAUSED'),
  } as Record<string, string>,
});

/** Replaced whole when the language changes. */
export let billingMap = getBillingMap();
i18n.on('languageChanged', () => {
  billingMap = getBillingMap();
});

/** `getBillingMapData('dates', 'day-4')` is "4th". A status comes in lower case. What is unknown has an empty label. */
export const getBillingMapData = (kind: keyof typeof billingMap, value?: string | null) => {
  if (!value) return '';
  const key = kind === 'period' ? periodKey(value) : value;
  const labels = billingMap[kind] ?? {};
  return (Object.hasOwn(labels, key) && labels[key]) || '';
};

/** Any failure as the "reason" of an event. */
export const subscriptionErrorMessage = (error: unknown) =>
  redactedText((error as { message?: unknown } | null | undefined)?.message || error);

// The service's dates and amounts in words. What can't be read gives an empty text.
import { dayjs } from '../../i18n';
import type { SubscriptionDetails } from '../../profile';

export const formatDate = (text: string | null | undefined, form: string) => {
  const date = dayjs(text ?? '');
  return date.isValid() ? date.format(form) : '';
};

export const formatTitleDate = (text?: string) => formatDate(text, 'MMMM YYYY').toUpperCase();
export const formatInvoiceDate = (text?: string) => formatDate(text, 'DD MMMM YYYY').toUpperCase();

export const formatAmount = (text?: string | null) => {
  const amount = Number(String(text ?? '').trim() || Number.NaN);
  return Number.isFinite(amount) ? `R${amount.toFixed(2)}` : '';
};

/** What the subscriber pays at this moment, and the day on which a discount ends. */
export const presentPrice = (subscription: SubscriptionDetails): { price?: string; until?: string } => {
  const { discountEndDate, discountedPrice, originalPrice, subscriptionType } = subscription;
  if (!discountEndDate) return { price: subscriptionType.amount };
  const until = formatDate(discountEndDate, 'DD/MM/YYYY');
  if (!until) return {};
  if (dayjs().isAfter(discountEndDate)) return { price: originalPrice };
  return discountedPrice ? { price: discountedPrice, until } : {};
};

import { AppFeatures, configGet } from '../core/config';
import { allowedPaymentMethods } from './configSelectors';

/** Payment methods by the names that the catalogue, the configuration and the subscription flow use. */
export const PaymentMethod = {
  Apple: 'Apple',
  CreditCard: 'CreditCard',
  DebitOrder: 'DebitOrder',
  Google: 'GooglePlay',
} as const;
export type PaymentMethod = (typeof PaymentMethod)[keyof typeof PaymentMethod];

/** The same by the subscription service's numbers. */
export enum SubscribeApiPaymentMethod {
  Undetermined = 0,
  SAP = 1,
  Vodacom = 2,
  Apple = 3,
  CreditCard = 4,
  DebitOrder = 5,
  Google = 6,
}

/** No value for what can't be paid through the app's own forms. */
export function paymentMethodToApiPaymentMethod(method?: string): SubscribeApiPaymentMethod | undefined {
  if (method === PaymentMethod.CreditCard) return SubscribeApiPaymentMethod.CreditCard;
  if (method === PaymentMethod.DebitOrder) return SubscribeApiPaymentMethod.DebitOrder;
  return undefined;
}

/** What the subscription flow offers on this device, by the configuration of this moment. */
export const getAllowedPaymentMethods = (): PaymentMethod[] =>
  AppFeatures.ALLOW_ALL_PAYMENTS
    ? [PaymentMethod.CreditCard, PaymentMethod.DebitOrder]
    : (allowedPaymentMethods(configGet()) ?? []);

import { carrying, plain, type RedactedError } from '../../core';
import type { MadeBy } from '../../core/types';
import type { PaymentToken } from '../../framework';

export const LOAD_ZUORA_SIGNATURE = 'credit-card/LOAD_ZUORA_SIGNATURE' as const;
export const LOAD_ZUORA_SIGNATURE_SUCCESS = 'credit-card/LOAD_ZUORA_SIGNATURE_SUCCESS' as const;
export const LOAD_ZUORA_SIGNATURE_FAILED = 'credit-card/LOAD_ZUORA_SIGNATURE_FAILED' as const;
export const CREDIT_CARD_PAYMENT_SUCCESS = 'credit-card/CREDIT_CARD_PAYMENT_SUCCESS' as const;
export const CREDIT_CARD_PAYMENT_FAILED = 'credit-card/CREDIT_CARD_PAYMENT_FAILED' as const;
export const EDIT_CREDIT_CARD = 'credit-card/EDIT_CREDIT_CARD' as const;
export const EDIT_CREDIT_CARD_SUCCESS = 'credit-card/EDIT_CREDIT_CARD_SUCCESS' as const;

/** What the provider's form is opened with, once. */
export type ZuoraSignature = Partial<PaymentToken>;

/** A card that the provider has stored. Its number never reaches the app. */
export interface CardCapture {
  /** 0 for a plan without a choice of the day. */
  billingCycleDay: number;
  defaultPaymentMethodId: string;
  zuoraResponse: Record<string, unknown>;
}

export const loadZuoraSignature = () => ({ type: LOAD_ZUORA_SIGNATURE, payload: {} });
export const loadZuoraSignatureSuccess = carrying(LOAD_ZUORA_SIGNATURE_SUCCESS)<ZuoraSignature>;
export const loadZuoraSignatureFailed = (error: RedactedError) => ({
  type: LOAD_ZUORA_SIGNATURE_FAILED,
  payload: { error },
});
export const creditCardPaymentSuccess = carrying(CREDIT_CARD_PAYMENT_SUCCESS)<CardCapture>;
/** The page itself has told the reader. */
export const creditCardPaymentFailed = carrying(CREDIT_CARD_PAYMENT_FAILED)<{ message?: unknown }>;
export const editCreditCard = plain(EDIT_CREDIT_CARD);
export const editCreditCardSuccess = carrying(EDIT_CREDIT_CARD_SUCCESS)<CardCapture>;

declare module '../../core/types' {
  interface Actions {
    creditCard: MadeBy<typeof import('./actions')>;
  }
}

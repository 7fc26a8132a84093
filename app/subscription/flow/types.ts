import type { Action, RedactedError } from '../../core';
import type { CancellationReason, PaymentMethod, PromotionAnswer } from '../../framework';
import type { RouteAction } from '../../navigation';
import type { Renewals } from './renewal';

export const STATE_KEY = 'subscription';
export const MAX_SUBSCRIBE_RETRY = 3;

/** Kept among the promotion's errors when the reader's offer is for another plan than the one that was shown. */
export const VALIDATE_PROMOTION_RATE_PLAN_ERROR = 'subscription/VALIDATE_PROMOTION_RATE_PLAN_ERROR';
export const INVALID_PROMO_CODE = 'INVALID_PROMO_CODE';
export const USER_NOT_ELIGIBLE_PROMO_CODE = 'USER_NOT_ELIGIBLE_PROMO_CODE';

export enum PromoCodeError {
  Invalid = 0,
  UserNotEligible = 1,
}

/** Who bills a running subscription, by the service's numbers. */
export enum PaymentMethodTypeId {
  UNDETERMINED = 0,
  SAP = 1,
  VODACOM = 2,
  APPLE = 3,
  CREDITCARD = 4,
  DEBITORDER = 5,
  GOOGLE = 6,
}

export type SubscriptionStep =
  'SubscriptionProducts' | 'CaptureEmail' | 'SocialSignIn' | 'SelectPaymentMethod' | 'SubscriptionFailed';

/** What the flow is waiting for, or what went wrong unexpectedly. */
export interface FlowTask {
  working: boolean;
  statusText: string;
}

/** Without any field while the check runs, and after its request has failed. */
export type PromotionValidation = Partial<PromotionAnswer>;

export interface FlowPromotion {
  promoCode: string;
  /** Whether this reader may take the offer. */
  eligible: { success: boolean; completed: boolean; isChecking?: boolean };
  promotionValidation: PromotionValidation;
  errors: { message?: string; error?: RedactedError | string };
}

export interface SubscriptionFlowState {
  productId: string;
  ratePlanId: string;
  /** Retries of the subscribe call, by the type of the action that led to it. */
  apiError: { numberOfRetries: Record<string, number>; max_retries: number };
  task?: FlowTask;
  /** A list, since a record would lose the service's order in storage. */
  cancelReasons: CancellationReason[];
  requirePassword: boolean;
  showSuccessfulSubscribe: boolean;
  /** Old phones have stored a flow without it. */
  promotion?: FlowPromotion;
  step?: SubscriptionStep;
  target?: Action;
  /** The last screen outside the flow, by its name alone: parameters may hold a password or a mailed code. */
  origin?: RouteAction;
  paymentMethod?: PaymentMethod;
  /** The offer, or none, that the reader saw when they chose how to pay. */
  chosenOffer?: FlowPromotion;
  /** Of the reader's account with the subscription service. */
  accountId?: string;
  accountNumber?: string;
  /** Missing while no payment is open. */
  renewal?: Renewals;
}

declare module '../../core/types' {
  interface RootState {
    subscription: SubscriptionFlowState;
  }
}

import { carrying, plain, type RedactedError } from '../../core';
import type { Action, MadeBy } from '../../core/types';
import type { Account, CancellationReason, PaymentMethod } from '../../framework';
import type { creditCardPaymentSuccess } from '../credit-card/actions';
import type { captureDebitOrderInformationSuccess } from '../debit-order/actions';
import * as Types from './actionTypes';
import type { OpenOutcome } from './renewal';
import type { PromotionValidation, SubscriptionFlowState } from './types';

/** Opens the plans. `target` is what the reader was after. */
export const subscriptionProducts = (target?: Action) => ({ type: Types.SUBSCRIPTION_PRODUCTS, payload: { target } });

/** A plan is chosen: on to the account. */
export const subscribe = (ratePlanId: string, productId: string, target?: Action) => ({
  type: Types.SUBSCRIBE,
  payload: { target, ratePlanId, productId },
});
export const subscribeWithEmail = carrying(Types.SUBSCRIBE_WITH_EMAIL)<{
  email: string;
  productId: string;
  ratePlanId: string;
}>;
export const subscribeWithGoogle = plain(Types.SUBSCRIBE_WITH_GOOGLE);
export const subscribeWithFacebook = plain(Types.SUBSCRIBE_WITH_FACEBOOK);
export const subscribeWithApple = plain(Types.SUBSCRIBE_WITH_APPLE);
export const enforceNotSuspended = plain(Types.ENFORCE_NOT_SUSPENDED);
export const updateRequirePassword = carrying(Types.UPDATE_REQUIRE_PASSWORD)<{ requirePassword: boolean }>;

/** A field that is named without a value is cleared. */
export const updateSubscription = carrying(Types.UPDATE_SUBSCRIPTION_FLOW_STATE)<Partial<SubscriptionFlowState>>;
export const startTask = (statusText: string) => updateSubscription({ task: { working: true, statusText } });
export const clearTask = () => updateSubscription({ task: { working: false, statusText: '' } });
export const updateSubscribeOrigin = ({ payload: { route } }: { payload: { route: string } }) => ({
  type: Types.UPDATE_SUBSCRIBE_ORIGIN,
  payload: { route, data: null, options: null },
});

// The way to pay

export const paymentMethodSelected = carrying(Types.PAYMENT_METHOD_SELECTED)<{
  paymentMethod: PaymentMethod;
  ratePlanId: string;
}>;
export const accountCreateSuccess = carrying(Types.ACCOUNT_CREATE_SUCCESS)<
  Pick<Account, 'accountId' | 'accountNumber'>
>;
export const accountCreateFailed = carrying(Types.ACCOUNT_CREATE_FAILED)<Account>;
export const creditCardSelected = plain(Types.CREDIT_CARD_PAYMENT_SELECTED);
export const debitOrderSelected = plain(Types.DEBIT_ORDER_PAYMENT_SELECTED);

// The subscribe call

/** A stored card or captured bank details. Never logged: the redactor knows no bank fields. */
export type Payment = ReturnType<typeof creditCardPaymentSuccess | typeof captureDebitOrderInformationSuccess>;

export const subscribeApiSuccess = carrying(Types.SUBSCRIPTION_SUBSCRIBE_API_SUCCESS)<{ subscriptionNumber: string }>;
/** The payment may have been booked. While its payer is away nobody asks for the token that tells. */
export const paymentLeftOpen = carrying(Types.PAYMENT_LEFT_OPEN)<{
  payer: string;
  outcome: OpenOutcome;
  isPayerAway?: boolean;
}>;
/** Asks again for the token that says whether the payer subscribes. */
export const renewClaims = plain(Types.RENEW_CLAIMS);
export const renewClaimsFailed = plain(Types.RENEW_CLAIMS_FAILED);
export const subscribeApiError = carrying(Types.SUBSCRIPTION_SUBSCRIBE_API_ERROR)<{
  error: RedactedError;
  action: Payment;
  subscribePayload: Payment['payload'];
}>;
export const subscriptionSubscribeErrorNotified = plain(Types.SUBSCRIPTION_SUBSCRIBE_API_ERROR_NOTIFIED);
export const subscribeRetry = carrying(Types.API_SUBSCRIPTION_RETRY)<Payment>;
export const incrementRetries = carrying(Types.API_ERROR_INCREMENT_RETRIES)<string>;
export const resetRetries = plain(Types.API_ERROR_RESET_RETRIES);
export const subscriptionSendReport = carrying(Types.SUBSCRIBE_SEND_REPORT)<{
  address: string;
  subject: string;
  body: string;
}>;
export const subscriptionSendReportSuccess = plain(Types.SUBSCRIBE_SEND_REPORT_SUCCESS);
export const subscriptionSendReportFailed = carrying(Types.SUBSCRIBE_SEND_REPORT_FAILED)<RedactedError>;

// Promotions

interface PromotionFailure {
  message: string;
  error: RedactedError;
}

export const validatePromotion = carrying(Types.VALIDATE_PROMOTION)<{
  promo: { paywallId: number; promoCode?: string };
  /** The reader passes the plans by, so a valid code chooses its own. */
  choosesPlan?: boolean;
  /** Both run before the answer is stored. */
  successAction?: () => void;
  failedAction?: () => void;
}>;
export const validatePromotionComplete = carrying(Types.VALIDATE_PROMOTION_COMPLETE)<PromotionValidation>;
export const validatePromotionFailed = carrying(Types.VALIDATE_PROMOTION_FAILED)<PromotionFailure>;
export const validateUserPromotion = carrying(Types.VALIDATE_USER_PROMOTION)<{
  promoCode: string;
  /** Dispatched once the offer turns out to be for the reader. */
  target?: Action;
}>;
export const validateUserPromotionComplete = carrying(Types.VALIDATE_USER_PROMOTION_COMPLETE)<PromotionValidation>;
export const validateUserPromotionFailed = carrying(Types.VALIDATE_USER_PROMOTION_FAILED)<PromotionFailure>;
export const resetPromoState = plain(Types.RESET_PROMO_FLOW_STATE);

// Cancelling

/** A label that comes twice keeps its first place and its last code. */
const formatCancellationReasons = (reasons: CancellationReason[]): CancellationReason[] => [
  ...new Map(reasons.map(({ Key, Value }) => [Key, { Key, Value }])).values(),
];

export const cancelReasons = (paywallId: number) => ({ type: Types.CANCEL_REASONS, payload: { paywallId } });
export const cancelReasonsComplete = (answer: { cancellationReasons: CancellationReason[] }) => ({
  type: Types.CANCEL_REASONS_COMPLETE,
  payload: formatCancellationReasons(answer.cancellationReasons),
});
export const cancelSubscription = carrying(Types.CANCEL_SUBSCRIPTION)<CancellationReason[]>;
export const cancelComplete = plain(Types.CANCEL_SUBSCRIPTION_COMPLETE);
export const cancellationFailed = (message?: string) => ({ type: Types.CANCEL_SUBSCRIPTION_FAILED, payload: message });
export const startDeleteProfileProcess = carrying(Types.START_DELETE_PROFILE_PROCESS)<CancellationReason[]>;
export const cancelSubscriptionAndDeleteProfile = carrying(Types.CANCEL_SUBSCRIPTION_AND_DELETE_PROFILE)<
  CancellationReason[]
>;

declare module '../../core/types' {
  interface Actions {
    subscription: MadeBy<typeof import('./actions')>;
  }
}

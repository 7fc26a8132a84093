// The subscribe request in its two forms.
import { logDebug } from '../../analytics';
import { getUser } from '../../auth';
import { isRecord } from '../../core';
import type { RootState } from '../../core/types';
import {
  ApiError,
  handleCreateSubscriptionResponse,
  type PromotionSubscribeBody,
  paymentMethodToApiPaymentMethod,
  type SubscribeBody,
  type SubscribeResult,
  SubscriptionApi,
} from '../../framework';
import { CREDIT_CARD_PAYMENT_SUCCESS } from '../credit-card/actions';
import { getPaywallId } from '../products/selectors';
import type { Payment } from './actions';
import { failureOf } from './failures';
import type { OpenOutcome } from './renewal';
import { getPromotionValidation, getSubscriptionFlowState } from './selectors';

/**
 * The two forms are told apart by the discountPromoCode key, which sendSubscribePayload looks for.
 */
export type SubscribePayload = SubscribeBody | PromotionSubscribeBody;

/**
 * Keyed by the identity of the details object, so a copy of it finds nothing. The weak key lets a
 * kept state go once nothing else holds its details.
 */
const agreements = new WeakMap<object, RootState>();

/**
 * Keeps the state in which the reader agreed to a payment: who they are, their plan, offer and way to pay. The first
 * state counts, so "Retry" sends the same again, whatever has been chosen since.
 */
export const keepAgreement = (details: object, state: RootState) => {
  if (!agreements.has(details)) agreements.set(details, state);
};
/**
 * Gives undefined for details that were never kept.
 */
export const agreementOf = (details: object) => agreements.get(details);

/**
 * Builds the request body from the payment and the state passed in. To repeat an agreed payment,
 * pass the state from agreementOf; the current one may hold another plan or method.
 */
export const getSubscribePayload = (payment: Payment, state: RootState): SubscribePayload => {
  const { ratePlanId, paymentMethod } = getSubscriptionFlowState(state);
  // Checked before the promotion is looked at, so a validated offer with a plan of its own still
  // needs a chosen plan in the flow.
  if (!ratePlanId) throw new Error('RatePlanId was not specified');
  const { success, promotion } = getPromotionValidation(state);
  const paywallId = getPaywallId(state);
  const method = paymentMethodToApiPaymentMethod(paymentMethod);
  // A validated offer brings its own plan and code, and names the method paymentTypeId. The
  // ordinary form uses the flow's plan and paymentMethod, and adds the user's id.
  const order = success
    ? {
        newRatePlanId: promotion?.ratePlanId ?? '',
        paymentTypeId: method,
        discountPromoCode: promotion?.promoCode ?? '',
        defaultPaymentMethodInfo: { paywallId },
      }
    : { paymentMethod: method, paywallId, userId: getUser(state)?.uid ?? '', newRatePlanId: ratePlanId };
  // For other payments this is false, and spreading false adds nothing. For a card it replaces the
  // offer's whole defaultPaymentMethodInfo, since a spread doesn't merge deeply, so paywallId has
  // to be repeated here.
  const card = payment.type === CREDIT_CARD_PAYMENT_SUCCESS && {
    defaultPaymentMethodInfo: { defaultPaymentMethodId: payment.payload.defaultPaymentMethodId, paywallId },
  };
  logDebug('GET_SUBSCRIBE_PAYLOAD');
  return { ...order, sourceSystem: {}, billingCycleDay: payment.payload.billingCycleDay, ...card };
};

type DebugEvent = Parameters<typeof logDebug>[0];

/** The service has said no. */
class RefusedPayment extends ApiError {}
/** It is booked, but the service couldn't write the claims. */
class UnclaimedPayment extends ApiError {}

/**
 * Sorts a failure by how final it is. A retry flag with a number means booked; an explicit success
 * of false without the retry flag means refused. A missing answer or one of another shape stays a
 * plain ApiError, which openAfter doesn't take for a refusal by its class.
 */
const failureIn = ({ retry, subscriptionNumber }: SubscribeResult, answer: unknown) => {
  if (retry && subscriptionNumber) return UnclaimedPayment;
  return isRecord(answer) && answer.success === false && !retry ? RefusedPayment : ApiError;
};

/** What a failed call leaves open. After a refusal it is nothing. */
export const openAfter = (failure: unknown): OpenOutcome | undefined => {
  // Tested before the status, since an unclaimed payment that came with, say, status 409 would
  // otherwise count as rejected and leave nothing open.
  if (failure instanceof UnclaimedPayment) return 'unclaimed';
  const { status = 0 } = failureOf(failure);
  const isRejected = status >= 400 && status < 500;
  // Status 402 gives undefined, while 500 or no status (0) gives 'unanswered', as the booking may
  // have gone through. A RefusedPayment closes the matter whatever its status.
  return isRejected || failure instanceof RefusedPayment ? undefined : 'unanswered';
};

type Warn = (code: string) => void;

/**
 * The common end of both calls: it returns the number or throws. A warning is passed on first, so
 * the caller hears of it in either case.
 */
const numberOf = (result: SubscribeResult, answer: unknown, failed: DebugEvent, onWarning: Warn) => {
  const { success, subscriptionNumber, warn, error, response } = result;
  if (warn) onWarning(warn);
  if (success) return subscriptionNumber;
  logDebug(failed);
  const Failure = failureIn(result, answer);
  throw new Failure(String(error ?? 'error'), response);
};

const subscribe = async (payload: SubscribeBody, onWarning: Warn) => {
  logDebug('API_ACCOUNT_SUBSCRIBE');
  const result = await SubscriptionApi.accountSubscribe(payload);
  logDebug('API_ACCOUNT_SUBSCRIBE_RESPONSE');
  // Without a response the answer is undefined, so failureIn can't read a refusal into it.
  return numberOf(result, result.response?.data, 'API_ACCOUNT_SUBSCRIBE_ERROR', onWarning);
};

const subscribeWithPromo = async (payload: PromotionSubscribeBody, onWarning: Warn) => {
  logDebug('API_ACCOUNT_SUBSCRIBE_WITH_PROMO');
  const answer = await SubscriptionApi.userSubscriptionWithPromo(payload);
  const result = handleCreateSubscriptionResponse(answer);
  logDebug('API_ACCOUNT_SUBSCRIBE_WITH_PROMO_RESPONSE');
  // The result is judged together with the raw answer, where failureIn looks for success. A
  // failure throws here, so the success event below is logged only for a booked offer.
  const subscriptionNumber = numberOf(result, answer, 'API_ACCOUNT_SUBSCRIBE_WITH_PROMO_ERROR', onWarning);
  logDebug('API_ACCOUNT_SUBSCRIBE_WITH_PROMO_SUCCESS');
  return subscriptionNumber;
};

/** Gives the subscription's number. */
export const sendSubscribePayload = (payload: SubscribePayload, onWarning: Warn) =>
  'discountPromoCode' in payload ? subscribeWithPromo(payload, onWarning) : subscribe(payload, onWarning);

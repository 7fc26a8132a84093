// The subscribe request in its two forms.
import { logDebug } from '../../analytics';
import { getUser } from '../../auth';
import { isRecord, showSnackbarWithDismiss } from '../../core';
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
import { getPromotionValidation, getSubscriptionFlowState } from './selectors';

export type SubscribePayload = SubscribeBody | PromotionSubscribeBody;

const agreements = new WeakMap<Payment['payload'], RootState>();

/**
 * Keeps and gives the state in which the reader agreed to a payment: who they are, their plan, offer and way to pay.
 * The first state counts, so "Retry" sends the same again, whatever has been chosen since.
 */
export const keepAgreement = (details: Payment['payload'], state: RootState) => {
  const agreement = agreements.get(details) ?? state;
  agreements.set(details, agreement);
  return agreement;
};

export const getSubscribePayload = (payment: Payment, state: RootState): SubscribePayload => {
  const { ratePlanId, paymentMethod } = getSubscriptionFlowState(state);
  if (!ratePlanId) throw new Error('RatePlanId was not specified');
  const { success, promotion } = getPromotionValidation(state);
  const paywallId = getPaywallId(state);
  const method = paymentMethodToApiPaymentMethod(paymentMethod);
  const order = success
    ? {
        newRatePlanId: promotion?.ratePlanId ?? '',
        paymentTypeId: method,
        discountPromoCode: promotion?.promoCode ?? '',
        defaultPaymentMethodInfo: { paywallId },
      }
    : { paymentMethod: method, paywallId, userId: getUser(state)?.uid ?? '', newRatePlanId: ratePlanId };
  const card = payment.type === CREDIT_CARD_PAYMENT_SUCCESS && {
    defaultPaymentMethodInfo: { defaultPaymentMethodId: payment.payload.defaultPaymentMethodId, paywallId },
  };
  logDebug('GET_SUBSCRIBE_PAYLOAD');
  return { ...order, sourceSystem: {}, billingCycleDay: payment.payload.billingCycleDay, ...card };
};

type DebugEvent = Parameters<typeof logDebug>[0];

/** The service has said no. After any other failure the payment may have been booked. */
export class RefusedPayment extends ApiError {}

const numberOf = (result: SubscribeResult, answer: unknown, failed: DebugEvent) => {
  const { success, subscriptionNumber, retry, warn, error, response } = result;
  if (warn) showSnackbarWithDismiss(warn);
  if (success) return subscriptionNumber;
  logDebug(failed);
  const Failure = isRecord(answer) && answer.success === false && !retry ? RefusedPayment : ApiError;
  throw new Failure(String(error ?? 'error'), response);
};

const subscribe = async (payload: SubscribeBody) => {
  logDebug('API_ACCOUNT_SUBSCRIBE');
  const result = await SubscriptionApi.accountSubscribe(payload);
  logDebug('API_ACCOUNT_SUBSCRIBE_RESPONSE');
  return numberOf(result, result.response?.data, 'API_ACCOUNT_SUBSCRIBE_ERROR');
};

const subscribeWithPromo = async (payload: PromotionSubscribeBody) => {
  logDebug('API_ACCOUNT_SUBSCRIBE_WITH_PROMO');
  const answer = await SubscriptionApi.userSubscriptionWithPromo(payload);
  const result = handleCreateSubscriptionResponse(answer);
  logDebug('API_ACCOUNT_SUBSCRIBE_WITH_PROMO_RESPONSE');
  const subscriptionNumber = numberOf(result, answer, 'API_ACCOUNT_SUBSCRIBE_WITH_PROMO_ERROR');
  logDebug('API_ACCOUNT_SUBSCRIBE_WITH_PROMO_SUCCESS');
  return subscriptionNumber;
};

/** Gives the subscription's number. */
export const sendSubscribePayload = (payload: SubscribePayload) =>
  'discountPromoCode' in payload ? subscribeWithPromo(payload) : subscribe(payload);

import { getUser } from '../../auth/reader';
import type { RootState } from '../../core/types';
import type { CancellationReason } from '../../framework';
import { VALIDATE_PROMOTION_FAILED } from './actionTypes';
import { isBooked } from './renewal';
import { noPromotion } from './slice';
import type { FlowPromotion } from './types';

export const getSubscriptionFlowState = (state: RootState) => state.subscription;
export const getSubscriptionFlowStep = (state: RootState) => state.subscription.step;
export const getSubscriptionFlowOrigin = (state: RootState) => state.subscription.origin;
export const isFlowWorking = (state: RootState) => state.subscription.task?.working ?? false;
export const showSuccessfulSubscribe = (state: RootState) => state.subscription.showSuccessfulSubscribe;

const getRenewal = (state: RootState) => state.subscription.renewal?.[getUser(state)?.uid ?? ''];

/** A payment of the reader may have been booked, and no token has told yet. */
export const isPaymentOpen = (state: RootState) => getRenewal(state) !== undefined;
/** The reader has paid, and their claims don't say so yet. */
export const isPaymentBooked = (state: RootState) => {
  const renewal = getRenewal(state);
  return renewal !== undefined && isBooked(renewal);
};
/** From an accepted payment until claims that say "subscribed". */
export const hasJustPaid = (state: RootState) => getRenewal(state)?.outcome === 'accepted';
export const hasRenewalFailed = (state: RootState) => getRenewal(state)?.hasFailed ?? false;

export const getNumberOfRetries = (state: RootState, actionType: string) =>
  state.subscription.apiError.numberOfRetries[actionType] ?? 0;
export const getMaxNumberOfRetries = (state: RootState) => state.subscription.apiError.max_retries;
/** After the last retry the reader is offered to report the failure. */
export const mayRetry = (state: RootState, actionType: string) =>
  getNumberOfRetries(state, actionType) <= getMaxNumberOfRetries(state);

const promotionOf = (state: RootState) => state.subscription.promotion ?? noPromotion;

export const getPromotionValidation = (state: RootState) => promotionOf(state).promotionValidation;
export const getPromoCode = (state: RootState) => promotionOf(state).promoCode;
export const getUserEligiblePromo = (state: RootState) => promotionOf(state).eligible;

const codeOf = (offer?: FlowPromotion) => offer?.promotionValidation.promotion?.promoCode;
/** Since the reader chose how to pay, no offer has come or gone. */
export const isOfferAsChosen = ({ subscription }: RootState) =>
  codeOf(subscription.promotion) === codeOf(subscription.chosenOffer);

/** The code has no answer: it is being checked, or the request has failed. */
export const isPromotionUnanswered = (state: RootState) => Object.keys(getPromotionValidation(state)).length === 0;
export const hasPromotionCheckFailed = (state: RootState) =>
  isPromotionUnanswered(state) && promotionOf(state).errors.message === VALIDATE_PROMOTION_FAILED;

const noReasons: CancellationReason[] = [];

/** Earlier versions of the app stored an empty record. */
export const getCancelReasons = ({ subscription: { cancelReasons } }: RootState) =>
  Array.isArray(cancelReasons) ? cancelReasons : noReasons;

/*
 * Keeps the state of the subscription flow: the plan, the promotion, the retry counts and the
 * payments left open. Each action goes to renewalReducer and to flowReducer, both working from the
 * same earlier state. What flowReducer doesn't handle it passes on to promotionReducer, where
 * undefined means that the action isn't about promotions. An action that nobody handles gives back
 * the same state object.
 */
import { READER_CHANGED } from '../../auth/reader';
import type { KnownAction } from '../../core/types';
import { route } from '../../navigation';
import * as Types from './actionTypes';
import { renewalReducer } from './renewal';
import {
  type FlowPromotion,
  MAX_SUBSCRIBE_RETRY,
  type PromotionValidation,
  type SubscriptionFlowState,
  VALIDATE_PROMOTION_RATE_PLAN_ERROR,
} from './types';

const unchecked = { success: false, completed: false };

/**
 * `success: false` makes this count as answered. An empty promotionValidation is what
 * isPromotionUnanswered looks for, so the two must not be swapped.
 */
export const noPromotion: FlowPromotion = {
  promoCode: '',
  eligible: unchecked,
  promotionValidation: { success: false },
  errors: {},
};

const initialState: SubscriptionFlowState = {
  productId: '',
  ratePlanId: '',
  apiError: { numberOfRetries: {}, max_retries: MAX_SUBSCRIBE_RETRY },
  task: { working: false, statusText: '' },
  cancelReasons: [],
  requirePassword: false,
  showSuccessfulSubscribe: false,
  promotion: noPromotion,
};

/**
 * The code comes from the answer, not from what was typed: an answer without a promotion leaves it
 * empty.
 */
const holding = (answer: PromotionValidation) => ({
  promotionValidation: answer,
  promoCode: answer.promotion?.promoCode ?? '',
});

const promotionReducer = (state = noPromotion, action: KnownAction): FlowPromotion | undefined => {
  switch (action.type) {
    case Types.VALIDATE_PROMOTION:
      return {
        ...state,
        eligible: unchecked,
        promoCode: action.payload.promo.promoCode ?? '',
        promotionValidation: {},
      };
    case Types.VALIDATE_PROMOTION_COMPLETE:
      return { ...state, ...holding(action.payload) };
    // hasPromotionCheckFailed needs both parts: the emptied validation and the message in
    // `errors`.
    case Types.VALIDATE_PROMOTION_FAILED:
      return { ...state, promotionValidation: {}, errors: action.payload };
    case Types.VALIDATE_USER_PROMOTION:
      return { ...state, eligible: { ...unchecked, isChecking: true }, errors: {} };
    case Types.VALIDATE_USER_PROMOTION_COMPLETE: {
      // Compares the plan of the stored answer with that of the new one before `holding` replaces
      // it. Plan 'A' followed by 'B' sets the rate plan error; two answers without a plan count as
      // the same.
      const isSamePlan = state.promotionValidation.promotion?.ratePlanId === action.payload.promotion?.ratePlanId;
      return {
        ...holding(action.payload),
        eligible: { success: action.payload.success ?? false, completed: true },
        errors: { error: isSamePlan ? '' : VALIDATE_PROMOTION_RATE_PLAN_ERROR },
      };
    }
    case Types.VALIDATE_USER_PROMOTION_FAILED:
      return { ...state, eligible: { success: false, completed: true }, errors: action.payload };
    case Types.RESET_PROMO_FLOW_STATE:
      return noPromotion;
    default:
      return undefined;
  }
};

/** The plan and the offer stay for whoever comes next. Whether the offer is for them is asked anew. */
const withoutReader = (state: SubscriptionFlowState): SubscriptionFlowState => {
  // Whatever isn't named here falls back to initialState, such as the retry counts and the running
  // task, or is dropped, such as chosenOffer.
  const { productId, ratePlanId, promotion = noPromotion, step, target, origin, cancelReasons } = state;
  // That the code couldn't be checked concerns whoever looks at the offer.
  const errors = promotion.errors.message === Types.VALIDATE_PROMOTION_FAILED ? promotion.errors : {};
  const offer = { ...promotion, eligible: unchecked, errors };
  return { ...initialState, productId, ratePlanId, promotion: offer, step, target, origin, cancelReasons };
};

const flowReducer = (state: SubscriptionFlowState, action: KnownAction): SubscriptionFlowState => {
  switch (action.type) {
    case Types.UPDATE_SUBSCRIPTION_FLOW_STATE:
      return { ...state, ...action.payload };
    // Keeps the offer as it is at this moment, for isOfferAsChosen to compare with later.
    case Types.PAYMENT_METHOD_SELECTED:
      return { ...state, ...action.payload, chosenOffer: state.promotion };
    case READER_CHANGED:
      return withoutReader(state);
    // After two retries by card, a first one by debit order leaves a count of 1 for the debit
    // order and none for the card.
    case Types.API_ERROR_INCREMENT_RETRIES: {
      // Only the way to pay that was tried last keeps its count.
      const numberOfRetries = { [action.payload]: (state.apiError.numberOfRetries[action.payload] ?? 0) + 1 };
      return { ...state, apiError: { ...state.apiError, numberOfRetries } };
    }
    case Types.API_ERROR_RESET_RETRIES:
      return { ...state, apiError: { ...state.apiError, numberOfRetries: {} } };
    case Types.UPDATE_REQUIRE_PASSWORD: {
      const { requirePassword } = action.payload;
      return { ...state, requirePassword, showSuccessfulSubscribe: requirePassword };
    }
    case Types.UPDATE_SUBSCRIBE_ORIGIN:
      return { ...state, origin: route(action.payload.route) };
    case Types.CANCEL_REASONS_COMPLETE:
      return { ...state, cancelReasons: action.payload };
    default: {
      const promotion = promotionReducer(state.promotion, action);
      return promotion ? { ...state, promotion } : state;
    }
  }
};

export const subscriptionFlowReducer = (state = initialState, action: KnownAction): SubscriptionFlowState => {
  const renewal = renewalReducer(state.renewal, action);
  const next = flowReducer(state, action);
  // renewalReducer has the last word on `renewal`. withoutReader leaves the field out, and an
  // unclaimed payment outlasts a change of reader only because it is put back here.
  return renewal === next.renewal ? next : { ...next, renewal };
};

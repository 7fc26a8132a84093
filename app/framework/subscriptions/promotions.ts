/*
 * Checks a promo code, either for a paywall or for the reader's eligibility, and maps both answers
 * to one PromotionValidation. The service validates the request and then calls the worker, which
 * sends it and maps the answer. A refusal by the server is an ordinary result with success false,
 * while a request that fails validation is not sent and ends as an error.
 */
import type { Reason } from '../../../services/profile';
import type { PromotionAnswer, PromotionBody } from '../../../services/subscription';
import { ErrorHandlingAsync, errorCreator, handledBy } from '../base/errors';
import { NumberSpecifications, StringSpecifications, validator } from '../base/specifications';
import { CapiApis } from '../capi/apis';
import type { CapiSettings } from '../capi/types';
import { orDefaults } from './orDefaults';

export const OrvoValidatorErrorTypes = { OrvoCode: { InvalidPaywallId: 'INVALID_PAYWALL_ID' } } as const;

const OrvoValidatorErrorCreators = {
  invalidPaywallId: errorCreator(OrvoValidatorErrorTypes.OrvoCode.InvalidPaywallId),
};

export const PromotionsValidatorErrorTypes = {
  OrvoCode: {
    BlankPromoCode: 'BLANK_PROMO_CODE',
    InvalidOrExpiredPromoCode: 'INVALID_OR_EXPIRED_PROMO_CODE',
    UserNotEligible: 'USER_NOT_ELIGIBLE',
    CouldNotApplyPromoCode: 'COULD_NOT_APPLY_PROMO_CODE',
  },
} as const;
const { OrvoCode } = PromotionsValidatorErrorTypes;

const PromotionsValidatorErrorCreators = {
  blankPromoCode: errorCreator(OrvoCode.BlankPromoCode),
  invalidOrExpiredPromoCode: errorCreator(
    OrvoCode.InvalidOrExpiredPromoCode,
    'promotions~Invalid or expired promo code.',
  ),
  userNotEligible: errorCreator(OrvoCode.UserNotEligible, "promotions~Oops, you're not eligible for this promotion."),
  couldNotApplyPromoCode: errorCreator(OrvoCode.CouldNotApplyPromoCode, 'promotions~Could not apply promo code'),
};

const OrvoValidators = {
  // Not negative is a wider rule than positive: paywall 0 passes, -1 is refused.
  paywallId: () => validator(NumberSpecifications.negative().not(), OrvoValidatorErrorCreators.invalidPaywallId),
};

const PromotionsValidators = {
  // Spaces alone count as empty, so a code of two blanks is refused here.
  promoCode: () => validator(StringSpecifications.notEmpty(), PromotionsValidatorErrorCreators.blankPromoCode),
};

/**
 * Gives the defaults and, by typeof, the type of these fields. The dates and isActive are left out
 * because validationOf converts them instead of copying them.
 */
const promotionDefaults = {
  id: '',
  promoCode: '',
  name: '',
  ratePlanId: '',
  price: 0,
  displayPrice: 0,
  originalPrice: 0,
  originalDisplayPrice: 0,
  monthlyDuration: 0,
  redemptionsLimit: 0,
  discountType: '',
};

export type Promotion = typeof promotionDefaults & { startDate: Date; endDate: Date; isActive: boolean };

export interface PromotionValidation {
  success: boolean;
  message?: string;
  reasons?: Reason[];
  promotion?: Promotion;
}

/**
 * The promotion is mapped whatever success says, so a refused code can still carry one. From {
 * success: false, promotion: { name: 'Winter' } } come success false, price 0 and both dates as
 * new Date(0), the start of 1970 in UTC. An answer without a promotion keeps the field undefined,
 * which sets it apart from a promotion made of defaults.
 */
const validationOf = ({ success, message, reasons, promotion }: PromotionAnswer): PromotionValidation => ({
  success: Boolean(success),
  message,
  reasons,
  promotion: promotion
    ? {
        ...orDefaults(promotion, promotionDefaults),
        startDate: new Date(promotion.startDate ?? 0),
        endDate: new Date(promotion.endDate ?? 0),
        isActive: Boolean(promotion.isActive),
      }
    : undefined,
});

const CapiPromotionsMapper = { mapPromotionResponse: validationOf, mapUserPromotionResponse: validationOf };

/**
 * What a screen supplies. For validatePromotion the epic adds the paywall from the state; the
 * eligibility check does without it.
 */
export type PromotionCode = Omit<PromotionBody, 'paywallId'>;

export type PromotionsWorker = {
  validatePromotion: (request: PromotionBody) => Promise<PromotionValidation>;
  /** The service knows the reader by the token among the headers. */
  validateUserEligibility: (request: PromotionCode) => Promise<PromotionValidation>;
};

const withErrorHandler_ = ErrorHandlingAsync.executeBlockAndMapWithDefault_();

export const createCapiPromotionsWorker = (settings: CapiSettings) => {
  const api = CapiApis.profileSubscription(settings);
  return handledBy<PromotionsWorker>(withErrorHandler_, {
    validatePromotion: async (request) =>
      CapiPromotionsMapper.mapPromotionResponse((await api.v1SubscriptionProductsValidatepromotionPost(request)).data),
    validateUserEligibility: async (request) =>
      CapiPromotionsMapper.mapUserPromotionResponse(
        (await api.v1SubscriptionProductsValidateuserpromotionPost(request)).data,
      ),
  });
};

export const createOrvoPromotionsService = (worker: PromotionsWorker) =>
  handledBy<PromotionsWorker>(withErrorHandler_, {
    validatePromotion: (request) => {
      // The paywall is checked before the code, so when both are wrong its error is the one that
      // comes back. Both checks must precede the worker call, or a bad request would still be
      // sent.
      OrvoValidators.paywallId().validate(request.paywallId);
      PromotionsValidators.promoCode().validate(request.promoCode);
      return worker.validatePromotion(request);
    },
    validateUserEligibility: (request) => {
      PromotionsValidators.promoCode().validate(request.promoCode);
      return worker.validateUserEligibility(request);
    },
  });

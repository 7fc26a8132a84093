import { RouteActions } from '../../navigation';
import { PromoCodeError, USER_NOT_ELIGIBLE_PROMO_CODE } from './types';

/** Tells the reader that the offer is not for them. */
export const notEligibleDialog = (promoCode: string) =>
  RouteActions.SubscribePromoCodeErrorModal(PromoCodeError.UserNotEligible, promoCode, USER_NOT_ELIGIBLE_PROMO_CODE);

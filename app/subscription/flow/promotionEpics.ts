import { catchError, defer, mergeMap, of, switchMap } from 'rxjs';
import { ofType, unhandledError } from '../../core';
import type { Action, Effect } from '../../core/types';
import { SubscribeApiPaymentMethod, SubscriptionApi } from '../../framework';
import { RouteActions } from '../../navigation';
import * as Flow from './actions';
import * as Types from './actionTypes';
import { failureOf } from './failures';
import { notEligibleDialog } from './notEligible';
import { INVALID_PROMO_CODE, PromoCodeError } from './types';

/** Codes are checked before the reader says how they pay, and the offers are the same for card and debit order. */
const paymentTypeId = SubscribeApiPaymentMethod.CreditCard;

const validatePromotion: Effect = (actions) =>
  actions.pipe(
    ofType(Types.VALIDATE_PROMOTION),
    switchMap(({ payload: { promo, choosesPlan, successAction, failedAction } }) => {
      const { paywallId, promoCode = '' } = promo;
      return defer(() => SubscriptionApi.validatePromotion({ paywallId, promoCode, paymentTypeId })).pipe(
        mergeMap((answer): Action[] => {
          const complete = Flow.validatePromotionComplete(answer);
          if (!answer.success) {
            failedAction?.();
            const dialog = RouteActions.SubscribePromoCodeErrorModal(
              PromoCodeError.Invalid,
              promoCode,
              INVALID_PROMO_CODE,
            );
            return [complete, Flow.resetPromoState(), dialog];
          }
          successAction?.();
          if (!choosesPlan) return [complete];
          const ratePlanId = answer.promotion?.ratePlanId ?? '';
          return [complete, Flow.updateSubscription({ productId: ratePlanId, ratePlanId, step: 'CaptureEmail' })];
        }),
        catchError((error) => {
          failedAction?.();
          return of(
            Flow.validatePromotionFailed({ message: Types.VALIDATE_PROMOTION_FAILED, error: failureOf(error) }),
          );
        }),
      );
    }),
    catchError(unhandledError),
  );

const validateUserPromotion: Effect = (actions) =>
  actions.pipe(
    ofType(Types.VALIDATE_USER_PROMOTION),
    switchMap(({ payload: { promoCode = '' } }) =>
      defer(() => SubscriptionApi.validateUserPromotion({ promoCode, paymentTypeId })).pipe(
        mergeMap((answer) => [
          Flow.validateUserPromotionComplete(answer),
          ...(answer.success ? [] : [Flow.resetPromoState(), notEligibleDialog(promoCode)]),
        ]),
        catchError((error) =>
          of(
            Flow.validateUserPromotionFailed({
              message: Types.VALIDATE_USER_PROMOTION_FAILED,
              error: failureOf(error),
            }),
          ),
        ),
      ),
    ),
    catchError(unhandledError),
  );

export const PromotionEpics = { validatePromotion, validateUserPromotion };

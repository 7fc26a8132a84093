/*
 * Asks the service about a promo code and turns each answer into actions for the flow's state, the
 * dialogs and the next step. One check is about the code at a paywall, the other about whether the
 * code is for this reader. A newer request of the same kind replaces the running one, a reset of
 * the promo state stops either, and a new paywall check also stops the reader's. A refusal stores
 * the answer, resets the promo state and opens a dialog, while a failed request only gives a
 * failure action.
 */
import { catchError, defer, mergeMap, of, switchMap, takeUntil } from 'rxjs';
import { whileSameReader } from '../../auth';
import { ofType, unhandledError } from '../../core';
import type { Action, Effect } from '../../core/types';
import { SubscribeApiPaymentMethod, SubscriptionApi } from '../../framework';
import { getNavigator, isRouteOpen, RouteActions, RouteNames } from '../../navigation';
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
      // takeUntil stands ahead of mergeMap, so a reset drops a pending answer but doesn't cut
      // short the actions of one that has come, such as the dialog after resetPromoState.
      return defer(() => SubscriptionApi.validatePromotion({ paywallId, promoCode, paymentTypeId })).pipe(
        takeUntil(actions.pipe(ofType(Types.RESET_PROMO_FLOW_STATE))),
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
          // Runs before any of the actions below are given out, so the store doesn't hold this
          // answer yet.
          successAction?.();
          if (!choosesPlan) return [complete];
          // The plan's id serves as productId too, and is empty when the answer names no plan.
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

/** The reader may have gone back to the plans during the check. */
const isAtAccount = () => !getNavigator() || isRouteOpen(RouteNames.SubscribeDialogStart);

const validateUserPromotion: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.VALIDATE_USER_PROMOTION),
    switchMap(({ payload: { promoCode = '', target } }) =>
      defer(() => SubscriptionApi.validateUserPromotion({ promoCode, paymentTypeId })).pipe(
        // The answer is about this reader and this offer alone.
        whileSameReader(state),
        takeUntil(actions.pipe(ofType(Types.VALIDATE_PROMOTION, Types.RESET_PROMO_FLOW_STATE))),
        mergeMap((answer) => {
          const complete = Flow.validateUserPromotionComplete(answer);
          if (!answer.success) return [complete, Flow.resetPromoState(), notEligibleDialog(promoCode)];
          // The answer is stored in any case. Only the move to `target` depends on where the
          // reader is now.
          return target && isAtAccount() ? [complete, target] : [complete];
        }),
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

/*
 * Fetches the signature that a card form needs, and carries a changed card to the subscription.
 * Choosing to pay by card or to edit a card leads to `LOAD_ZUORA_SIGNATURE`, and the request's
 * result goes back to the store as a success or a failure. A card captured while editing is
 * combined with the running subscription and handed to `changePaymentMethod`.
 */
import { catchError, defer, ignoreElements, map, mergeMap, of, switchMap, tap } from 'rxjs';
import { AnalyticsEvents } from '../../analytics';
import { whileSameReader } from '../../auth';
import { ofType, unhandledError } from '../../core';
import type { Effect, RootState } from '../../core/types';
import { SubscriptionApi } from '../../framework';
import { RouteActions } from '../../navigation';
import { CREDIT_CARD_PAYMENT_SELECTED } from '../flow/actionTypes';
import { failureOf, logSubscribeError } from '../flow/failures';
import { runningSubscription } from '../flow/runningSubscription';
import { changePaymentMethod } from '../my-subscription/changePayment';
import { getPaywallId } from '../products/selectors';
import * as Card from './actions';

const onNavigateToCreditCardHandler: Effect = (actions) =>
  actions.pipe(ofType(CREDIT_CARD_PAYMENT_SELECTED), map(Card.loadZuoraSignature));

/**
 * `defer` reads the paywall id when the request starts, and turns a throw there into an error of
 * the inner stream. The inner `catchError` must stay inside `switchMap`: caught further out, one
 * failure would end the stream that listens for the next try. A newer load drops the older
 * request's answer.
 */
const LoadZuoraSignature: Effect = (actions, state) =>
  actions.pipe(
    ofType(Card.LOAD_ZUORA_SIGNATURE),
    switchMap(() =>
      defer(() => SubscriptionApi.createPaymentToken(getPaywallId(state.value))).pipe(
        map(Card.loadZuoraSignatureSuccess),
        catchError((error) => of(Card.loadZuoraSignatureFailed(failureOf(error)))),
        whileSameReader(state),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * Only logs. Without `ignoreElements` the failure would be emitted again and match this same
 * effect.
 */
const loadZuoraSignatureFailed: Effect = (actions) =>
  actions.pipe(
    ofType(Card.LOAD_ZUORA_SIGNATURE_FAILED),
    tap(({ payload }) => {
      console.error('The card form has no signature', payload.error);
      logSubscribeError(AnalyticsEvents.ZUORA_SIGNATURE_FAILED, payload);
    }),
    ignoreElements(),
  );

/**
 * The signature is asked for before the navigation, so the slice is already loading, with an
 * earlier failure cleared, when the route changes.
 */
const EditCreditCardEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Card.EDIT_CREDIT_CARD),
    mergeMap(() => [Card.loadZuoraSignature(), RouteActions.EditCreditCard()]),
  );

/**
 * The spread comes first, so that the new card replaces any `defaultPaymentMethod` among the
 * running subscription's fields.
 */
const getEditCreditCardPayload = ({ defaultPaymentMethodId }: Card.CardCapture, state: RootState) => ({
  ...runningSubscription(state),
  defaultPaymentMethod: { paywallId: getPaywallId(state), defaultPaymentMethodId },
});

/** A signature opens one form, so another try needs a new one. */
const EditCreditCardSuccessEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Card.EDIT_CREDIT_CARD_SUCCESS),
    switchMap(({ payload }) =>
      changePaymentMethod(getEditCreditCardPayload(payload, state.value), state, Card.loadZuoraSignature()),
    ),
    catchError(unhandledError),
  );

export const CreditCardEpics = {
  onNavigateToCreditCardHandler,
  LoadZuoraSignature,
  loadZuoraSignatureFailed,
  EditCreditCardEpic,
  EditCreditCardSuccessEpic,
};

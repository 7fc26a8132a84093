/*
 * Does the work behind the debit order actions: it fetches the gateway, sends the bank details and
 * changes the payment of a running subscription. Choosing debit order or opening the edit form
 * first loads the gateway. A submitted form is then captured through payOnce, and its answer
 * becomes a success, a refusal or a general failure. That failure passes through one more effect,
 * which tells the reader, logs it and ends the attempt.
 */
import {
  catchError,
  concat,
  defaultIfEmpty,
  defer,
  ignoreElements,
  map,
  mergeMap,
  type ObservableInput,
  of,
  switchMap,
  tap,
} from 'rxjs';
import { AnalyticsEvents } from '../../analytics';
import { whileSameReader } from '../../auth';
import { ofType, showSnackbar, showSnackbarWithDismiss, unhandledError } from '../../core';
import type { Action, Effect, RootState } from '../../core/types';
import { type DebitOrderBody, type DebitOrderDetails, type Outcome, SubscriptionApi } from '../../framework';
import { translate } from '../../i18n';
import { RouteActions } from '../../navigation';
import { clearTask, startTask } from '../flow/actions';
import { DEBIT_ORDER_PAYMENT_SELECTED } from '../flow/actionTypes';
import { failureOf, logSubscribeError } from '../flow/failures';
import { payOnce, untilPaid } from '../flow/payOnce';
import { runningSubscription } from '../flow/runningSubscription';
import { agreementOf, keepAgreement } from '../flow/subscribeCall';
import { changePaymentMethod } from '../my-subscription/changePayment';
import { getPaywallId } from '../products/selectors';
import * as Debit from './actions';
import { providerMessage, refusalText } from './refusals';

const onNavigateToDebitOrderHandler: Effect = (actions) =>
  actions.pipe(ofType(DEBIT_ORDER_PAYMENT_SELECTED), map(Debit.loadPaymentGatewayMaps));

/**
 * A newer load replaces one that is still under way. The inner catchError turns a failed call into
 * an action, so the effect goes on listening for the next load.
 */
const loadPaymentGateway: Effect = (actions, state) =>
  actions.pipe(
    ofType(Debit.LOAD_PAYMENT_GATEWAY_MAPS),
    switchMap(() =>
      defer(() => SubscriptionApi.debitOrderGateways(getPaywallId(state.value))).pipe(
        map(({ success, debitPaymentGateWayMap, message, reasons }) => {
          const { abbrName, doPaymentGateway, companyName } = debitPaymentGateWayMap ?? {};
          // Only the short name and the gateway are required. An answer with a missing map falls
          // back to an empty object and so counts as failed, even when it says success.
          return success && abbrName && doPaymentGateway
            ? Debit.loadPaymentGatewayMapsSuccess({ abbrName, doPaymentGateway, companyName: companyName ?? '' })
            : Debit.loadPaymentGatewayMapsFailed(JSON.stringify({ message, reason: reasons }));
        }),
        catchError((error) => of(Debit.loadPaymentGatewayMapsFailed(failureOf(error)))),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * Only logs. Without ignoreElements the failure would be emitted again and come straight back to
 * this effect.
 */
const loadPaymentGatewayMapsFailed: Effect = (actions) =>
  actions.pipe(
    ofType(Debit.LOAD_PAYMENT_GATEWAY_MAPS_FAILED),
    tap(({ payload }) => logSubscribeError(AnalyticsEvents.DEBIT_ORDER_GATEWAY_MAPS_FAILED, payload)),
    ignoreElements(),
  );

/**
 * Turns the server's answer into one action. Success and a refusal with quoted words show their
 * own snackbar here; a refusal without any becomes the general failure, whose own handler shows
 * the message.
 */
const onCaptured = ({ success, reasons }: Outcome, record: DebitOrderBody) => {
  if (success) {
    showSnackbar({ text: translate('billing~Details updated successfully') });
    return Debit.captureDebitOrderInformationSuccess(record);
  }
  const message = providerMessage(reasons);
  if (!message) return Debit.captureDebitOrderInformationFailed();
  showSnackbarWithDismiss(refusalText(message));
  return Debit.captureDebitOrderInformationValidationError({ message });
};

const submitDebitDetails: Effect = (actions, state) =>
  actions.pipe(
    ofType(Debit.CAPTURE_DEBIT_ORDER_INFORMATION),
    switchMap(({ payload }): ObservableInput<Action> => {
      // The account goes with its reader, and the form may still stand.
      if (!payload.reference) return [Debit.captureDebitOrderInformationFailed()];
      // The spread makes a new object, so the agreement found for the payload has to be kept again
      // for this record, which the success action carries onward.
      const record = { ...payload, paywallId: getPaywallId(state.value) };
      // All that follows may take its time, and the reader may choose another plan meanwhile.
      keepAgreement(record, agreementOf(payload) ?? state.value);
      const pay = () => {
        const text = translate('billing~Updating Debit Order details..');
        showSnackbar({ text });
        // Every result is wrapped in a list, so that clearTask can go out ahead of it. If the
        // stream ends without an answer, defaultIfEmpty supplies an empty list and clearTask still
        // goes out, alone; without it the task would stay on.
        const outcome = defer(() => SubscriptionApi.debitOrderCapture(record)).pipe(
          // One reader's bank details start no subscription of the next, nor of one who has paid by card meanwhile.
          whileSameReader(state),
          untilPaid(state),
          map((answer) => [onCaptured(answer, record)]),
          catchError((error) => of([Debit.captureDebitOrderInformationFailed(failureOf(error))])),
          defaultIfEmpty([]),
          mergeMap((told) => [clearTask(), ...told]),
        );
        // The task starts before the request does, since concat subscribes to the outcome only
        // once the first part is complete.
        return concat(of(startTask(text)), outcome);
      };
      return payOnce(actions, state, { pay, giveUp: () => [Debit.captureDebitOrderInformationFailed()] });
    }),
    catchError(unhandledError),
  );

/**
 * Refusals that quote the provider don't come this way, as they have shown their snackbar already.
 */
const handleCaptureDebitOrderInformationError: Effect = (actions) =>
  actions.pipe(
    ofType(Debit.CAPTURE_DEBIT_ORDER_INFORMATION_FAILED),
    map(({ payload }) => {
      showSnackbarWithDismiss(payload.message);
      logSubscribeError(AnalyticsEvents.CAPTURE_DEBIT_ORDER_DETAILS_FAILED, payload);
      return Debit.captureDebitOrderInformationTerminate();
    }),
  );

/**
 * The load goes out before the navigation. It also resets the slice, so the edit form doesn't open
 * on an earlier failure.
 */
const EditDebitOrderEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Debit.EDIT_DEBIT_ORDER),
    mergeMap(() => [Debit.loadPaymentGatewayMaps(), RouteActions.EditDebitOrder()]),
  );

/**
 * Adds the new bank details to what identifies the running subscription. The details are spread
 * last, so a paywallId among them would win over the one from the state.
 */
const getEditDebitOrderPayload = (details: DebitOrderDetails, state: RootState) => ({
  ...runningSubscription(state),
  debitOrderDetails: { paywallId: getPaywallId(state), ...details },
});

/**
 * Hands over the failure action ready made; in the slice it ends the submitting state, so that the
 * form can be sent again.
 */
const EditDebitOrderSuccessEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Debit.EDIT_DEBIT_ORDER_SUCCESS),
    switchMap(({ payload }) =>
      changePaymentMethod(getEditDebitOrderPayload(payload, state.value), state, Debit.editDebitOrderFailed()),
    ),
    catchError(unhandledError),
  );

export const DebitOrderEpics = {
  onNavigateToDebitOrderHandler,
  loadPaymentGateway,
  loadPaymentGatewayMapsFailed,
  submitDebitDetails,
  handleCaptureDebitOrderInformationError,
  EditDebitOrderEpic,
  EditDebitOrderSuccessEpic,
};

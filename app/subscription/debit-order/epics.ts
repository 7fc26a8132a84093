import {
  catchError,
  concat,
  defaultIfEmpty,
  defer,
  filter,
  ignoreElements,
  map,
  mergeMap,
  type ObservableInput,
  of,
  switchMap,
  tap,
} from 'rxjs';
import { AnalyticsEvents } from '../../analytics';
import { getUser, isSubscribed, whileSameReader, withAuthTokenRefresh } from '../../auth';
import { ofType, showSnackbar, showSnackbarWithDismiss, unhandledError } from '../../core';
import type { Action, Effect, RootState } from '../../core/types';
import { type DebitOrderBody, type DebitOrderDetails, type Outcome, SubscriptionApi } from '../../framework';
import { translate } from '../../i18n';
import { RouteActions } from '../../navigation';
import { clearTask, startTask } from '../flow/actions';
import { DEBIT_ORDER_PAYMENT_SELECTED } from '../flow/actionTypes';
import { stopSecondPayment } from '../flow/existingSubscriber';
import { failureOf, logSubscribeError } from '../flow/failures';
import { runningSubscription } from '../flow/runningSubscription';
import { hasJustPaid } from '../flow/selectors';
import { keepAgreement } from '../flow/subscribeCall';
import { changePaymentMethod } from '../my-subscription/changePayment';
import { getPaywallId } from '../products/selectors';
import * as Debit from './actions';
import { providerMessage, refusalText } from './refusals';

const onNavigateToDebitOrderHandler: Effect = (actions) =>
  actions.pipe(ofType(DEBIT_ORDER_PAYMENT_SELECTED), map(Debit.loadPaymentGatewayMaps));

const loadPaymentGateway: Effect = (actions, state) =>
  actions.pipe(
    ofType(Debit.LOAD_PAYMENT_GATEWAY_MAPS),
    switchMap(() =>
      defer(() => SubscriptionApi.debitOrderGateways(getPaywallId(state.value))).pipe(
        map(({ success, debitPaymentGateWayMap, message, reasons }) => {
          const { abbrName, doPaymentGateway, companyName } = debitPaymentGateWayMap ?? {};
          return success && abbrName && doPaymentGateway
            ? Debit.loadPaymentGatewayMapsSuccess({ abbrName, doPaymentGateway, companyName: companyName ?? '' })
            : Debit.loadPaymentGatewayMapsFailed(JSON.stringify({ message, reason: reasons }));
        }),
        catchError((error) => of(Debit.loadPaymentGatewayMapsFailed(failureOf(error)))),
      ),
    ),
    catchError(unhandledError),
  );

const loadPaymentGatewayMapsFailed: Effect = (actions) =>
  actions.pipe(
    ofType(Debit.LOAD_PAYMENT_GATEWAY_MAPS_FAILED),
    tap(({ payload }) => logSubscribeError(AnalyticsEvents.DEBIT_ORDER_GATEWAY_MAPS_FAILED, payload)),
    ignoreElements(),
  );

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
      const stopped = stopSecondPayment(state.value);
      if (stopped) return stopped;
      const record = { ...payload, paywallId: getPaywallId(state.value) };
      // The capture may take its time, and the reader may choose another plan meanwhile.
      keepAgreement(record, state.value);
      const text = translate('billing~Updating Debit Order details..');
      showSnackbar({ text });
      const outcome = of(record).pipe(
        // The form may have stood open for longer than a token lives.
        withAuthTokenRefresh(actions, state),
        mergeMap((details) => SubscriptionApi.debitOrderCapture(details)),
        // One reader's bank details start no subscription of the next, nor of one who has paid by card meanwhile.
        whileSameReader(state),
        filter(() => !hasJustPaid(state.value) && !isSubscribed(getUser(state.value))),
        map((answer) => [onCaptured(answer, record)]),
        catchError((error) => of([Debit.captureDebitOrderInformationFailed(failureOf(error))])),
        defaultIfEmpty([]),
        mergeMap((told) => [clearTask(), ...told]),
      );
      return concat(of(startTask(text)), outcome);
    }),
    catchError(unhandledError),
  );

const handleCaptureDebitOrderInformationError: Effect = (actions) =>
  actions.pipe(
    ofType(Debit.CAPTURE_DEBIT_ORDER_INFORMATION_FAILED),
    map(({ payload }) => {
      showSnackbarWithDismiss(payload.message);
      logSubscribeError(AnalyticsEvents.CAPTURE_DEBIT_ORDER_DETAILS_FAILED, payload);
      return Debit.captureDebitOrderInformationTerminate();
    }),
  );

const EditDebitOrderEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Debit.EDIT_DEBIT_ORDER),
    mergeMap(() => [Debit.loadPaymentGatewayMaps(), RouteActions.EditDebitOrder()]),
  );

const getEditDebitOrderPayload = (details: DebitOrderDetails, state: RootState) => ({
  ...runningSubscription(state),
  debitOrderDetails: { paywallId: getPaywallId(state), ...details },
});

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

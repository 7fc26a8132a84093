// From a captured payment to the subscription, or to Retry and Report. Nothing but the reader's press repeats a request.
import {
  catchError,
  concat,
  concatMap,
  defer,
  delay,
  EMPTY,
  filter,
  from,
  map,
  merge,
  mergeMap,
  Observable,
  of,
  switchMap,
  takeUntil,
  tap,
} from 'rxjs';
import { debugEvent, logDebug } from '../../analytics';
import { getUser, isSubscribed, refreshAuthToken, whileSameReader, withAuthTokenRefresh } from '../../auth';
import { Duration, dispatch, getState, ofType, sendEmail, showSnackbar } from '../../core';
import { ConfigSelectors, PlatformConstants } from '../../core/config';
import type { Action, ActionOf, Effect, RootState } from '../../core/types';
import { ApiError } from '../../framework';
import { translate } from '../../i18n';
import { CREDIT_CARD_PAYMENT_SUCCESS, loadZuoraSignature } from '../credit-card/actions';
import { CAPTURE_DEBIT_ORDER_INFORMATION, CAPTURE_DEBIT_ORDER_INFORMATION_SUCCESS } from '../debit-order/actions';
import type { Payment } from './actions';
import * as Flow from './actions';
import * as Types from './actionTypes';
import { stopSubscriber } from './existingSubscriber';
import { failureOf, logSubscribeError, subscriptionUnhandledError } from './failures';
import { getSubscriptionFlowState, hasJustPaid, mayRetry } from './selectors';
import { getSubscribePayload, keepAgreement, RefusedPayment, sendSubscribePayload } from './subscribeCall';

const BETWEEN_SNACKBARS = 1000;

const payments = [CREDIT_CARD_PAYMENT_SUCCESS, CAPTURE_DEBIT_ORDER_INFORMATION_SUCCESS] as const;

const otherWays = [Types.PAYMENT_METHOD_SELECTED, CAPTURE_DEBIT_ORDER_INFORMATION] as const;

const isOwn = ({ payload }: Payment, state: RootState) => {
  const payer = getUser(keepAgreement(payload, state));
  return payer !== null && payer.uid === getUser(state)?.uid;
};

const successfulSubscriptionOutput = (subscriptionNumber: string): Action[] => [
  Flow.subscribeApiSuccess({ subscriptionNumber }),
  refreshAuthToken(),
];

const retryError = () => {
  logDebug('RETRY_ERROR_DURING_SUBSCRIBE');
  showSnackbar({ text: translate('subscriptionFlow~An Error Occurred, Retrying...') });
};

const subscribeError = (payment: Payment, cause: unknown): Action[] => {
  const error = failureOf(cause);
  console.error('The subscription failed', error);
  // Another card may be tried only when this one wasn't charged. Each form needs a new signature.
  const mayTryAnotherCard = payment.type === CREDIT_CARD_PAYMENT_SUCCESS && cause instanceof RefusedPayment;
  return [
    Flow.subscribeApiError({ error, action: payment, subscribePayload: payment.payload }),
    Flow.clearTask(),
    ...(mayTryAnotherCard ? [loadZuoraSignature()] : []),
    // The payment may have been booked all the same, or before on another phone: the new token's claims tell.
    refreshAuthToken(),
  ];
};

const onFailure = (payment: Payment, error: unknown) => {
  logDebug('IAP_SUBSCRIBE_CALL_ERROR');
  const failure = defer(() => subscribeError(payment, error));
  if (!(error instanceof ApiError && error.retry)) return failure;
  retryError();
  return of(error).pipe(
    delay(BETWEEN_SNACKBARS),
    mergeMap(() => failure),
  );
};

const subscribeAccountApiEpic: Effect = (actions, state) => {
  /** The payers of the calls that were accepted, in their order. */
  const accepted: (string | undefined)[] = [];
  /** What has been sent before, and may have been booked. */
  const sent = new WeakSet<Payment['payload']>();

  const call = (payment: Payment, agreement: RootState) => {
    const payload = getSubscribePayload(payment, agreement);
    sent.add(payment.payload);
    const text = translate('subscriptionFlow~Completing your subscription');
    showSnackbar({ text });
    const outcome = from(sendSubscribePayload(payload)).pipe(
      debugEvent('IAP_SUBSCRIBE_CALL_RESPONSE'),
      tap(() => accepted.push(getUser(agreement)?.uid)),
      mergeMap(successfulSubscriptionOutput),
      catchError((error) => onFailure(payment, error)),
      filter(() => isOwn(payment, state.value)),
    );
    logDebug('IAP_SUBSCRIBE_CALL_PENDING');
    return concat(of(Flow.startTask(text)), outcome, of(Flow.clearTask()));
  };

  return actions.pipe(
    ofType(...payments),
    tap(({ type }) =>
      logDebug(
        type === CREDIT_CARD_PAYMENT_SUCCESS
          ? 'CREDIT_CARD_PAYMENT_SUCCESS'
          : 'CAPTURE_DEBIT_ORDER_INFORMATION_SUCCESS',
      ),
    ),
    filter((payment) => isOwn(payment, state.value)),
    map((payment) => ({
      payment,
      agreement: keepAgreement(payment.payload, state.value),
      acceptedBefore: accepted.length,
    })),
    withAuthTokenRefresh(actions, state),
    concatMap(({ payment, agreement, acceptedBefore }): Observable<Action> => {
      if (hasJustPaid(state.value)) return of(Flow.renewClaims());
      const hasPaidMeanwhile = accepted.includes(getUser(agreement)?.uid, acceptedBefore);
      if (hasPaidMeanwhile || !isOwn(payment, state.value)) return EMPTY;
      // The card form was opened before the claims came. A "Retry" goes on.
      if (isSubscribed(getUser(state.value)) && !sent.has(payment.payload))
        return of(...stopSubscriber(translate('subscriptionFlow~Already subscribed')), loadZuoraSignature());
      return call(payment, agreement);
    }),
    catchError(subscriptionUnhandledError),
  );
};

const withLastDigits = (payload: Payment['payload']) =>
  'accountNumber' in payload
    ? { ...payload, accountNumber: payload.accountNumber.replace(/.(?=.{4})/g, '*') }
    : payload;

const handleSubscribeError = (
  { payload: { error, action, subscribePayload } }: ActionOf<typeof Types.SUBSCRIPTION_SUBSCRIBE_API_ERROR>,
  state: RootState,
) => {
  logDebug('HANDLE_SUBSCRIBE_ERROR');
  const retry = () => {
    logDebug('HANDLE_RETRY_SNACKBAR');
    dispatch(Flow.subscribeRetry(action));
  };
  const report = () => {
    const flow = getSubscriptionFlowState(getState());
    logSubscribeError(flow.paymentMethod ?? '', error);
    const body = JSON.stringify({ error, payload: withLastDigits(subscribePayload), state: flow });
    const address = ConfigSelectors.getFeedbackAddress(state);
    dispatch(Flow.subscriptionSendReport({ address, subject: 'SubscriptionError', body }));
  };
  const offer = mayRetry(state, action.type)
    ? { text: translate('subscriptionFlow~Retry'), onPress: retry }
    : { text: translate('subscriptionFlow~Report'), onPress: report };
  return showSnackbar({
    text: translate('subscriptionFlow~Subscription Error'),
    duration: Duration.LENGTH_INDEFINITE,
    action: { ...PlatformConstants.instance.style.snackbar.button, ...offer },
  });
};

const subscribeApiErrorEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SUBSCRIPTION_SUBSCRIBE_API_ERROR),
    debugEvent('IAP_SUBSCRIBE_CALL_ERROR'),
    switchMap((failure) => {
      // The snackbar's button pays. So it is put away when the reader leaves, has paid, or tries to pay in another way.
      const bar = new Observable<never>(() => handleSubscribeError(failure, state.value)).pipe(
        whileSameReader(state),
        takeUntil(actions.pipe(ofType(...payments, ...otherWays, Types.SUBSCRIPTION_SUBSCRIBE_API_SUCCESS))),
      );
      return merge(bar, of(Flow.subscriptionSubscribeErrorNotified()));
    }),
  );

const handleRetries = (payment: Payment, state: RootState): Action[] => {
  if (!mayRetry(state, payment.type)) return [Flow.resetRetries()];
  logDebug('HANDLE_RETRY');
  return [Flow.incrementRetries(payment.type), payment];
};

const subscribeRetryEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.API_SUBSCRIPTION_RETRY),
    debugEvent('API_SUBSCRIPTION_RETRY'),
    filter(({ payload }) => isOwn(payload, state.value)),
    mergeMap(({ payload }) => handleRetries(payload, state.value)),
  );

const subscribeSendReportEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SUBSCRIBE_SEND_REPORT),
    debugEvent('SUBSCRIBE_SEND_REPORT'),
    map(({ payload: { address, subject, body } }) => {
      try {
        sendEmail(address, subject, body);
        return Flow.subscriptionSendReportSuccess();
      } catch (error) {
        return Flow.subscriptionSendReportFailed(failureOf(error));
      }
    }),
  );

export const PaymentEpics = {
  subscribeAccountApiEpic,
  subscribeApiErrorEpic,
  subscribeRetryEpic,
  subscribeSendReportEpic,
};

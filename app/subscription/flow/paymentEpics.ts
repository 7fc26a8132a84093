// From a captured payment to the subscription, or to Retry and Report. Nothing but the reader's press repeats a request.
import {
  catchError,
  concat,
  defer,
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
  timer,
} from 'rxjs';
import { debugEvent, logDebug } from '../../analytics';
import { getUser, isSubscribed, refreshAuthToken, whileSameReader } from '../../auth';
import {
  Duration,
  dispatch,
  getState,
  isOfType,
  ofType,
  sendEmail,
  showSnackbar,
  showSnackbarWithDismiss,
} from '../../core';
import { ConfigSelectors, PlatformConstants } from '../../core/config';
import type { Action, ActionOf, Effect, RootState } from '../../core/types';
import { ApiError, DUPLICATE_PROMO_RECEIPT_USER_NOT_ELIGIBLE } from '../../framework';
import { translate } from '../../i18n';
import { CREDIT_CARD_PAYMENT_SUCCESS, loadZuoraSignature } from '../credit-card/actions';
import { CAPTURE_DEBIT_ORDER_INFORMATION, CAPTURE_DEBIT_ORDER_INFORMATION_SUCCESS } from '../debit-order/actions';
import type { Payment } from './actions';
import * as Flow from './actions';
import * as Types from './actionTypes';
import { stopSubscriber } from './existingSubscriber';
import { failureOf, logSubscribeError, subscriptionUnhandledError } from './failures';
import { payOnce } from './payOnce';
import type { OpenOutcome } from './renewal';
import { getSubscriptionFlowState, isPaymentOpen, mayRetry } from './selectors';
import { agreementOf, getSubscribePayload, keepAgreement, openAfter, sendSubscribePayload } from './subscribeCall';

/**
 * Milliseconds. The failure that follows puts up a snackbar of its own, and without this wait the
 * first would hardly be seen.
 */
const BETWEEN_SNACKBARS = 1000;

const isUnclaimed = (action: Action) =>
  isOfType(Types.PAYMENT_LEFT_OPEN)(action) && action.payload.outcome === 'unclaimed';

const payments = [CREDIT_CARD_PAYMENT_SUCCESS, CAPTURE_DEBIT_ORDER_INFORMATION_SUCCESS] as const;

const otherWays = [Types.PAYMENT_METHOD_SELECTED, CAPTURE_DEBIT_ORDER_INFORMATION] as const;

const payerOf = ({ payload }: Payment) => {
  const agreement = agreementOf(payload);
  return agreement && getUser(agreement)?.uid;
};
/**
 * The payer is checked for undefined first. Otherwise a payment without a kept agreement would
 * match a signed-out reader, undefined on both sides, and pass as theirs.
 */
const isOwn = (payment: Payment, state: RootState) => {
  const payer = payerOf(payment);
  return payer !== undefined && payer === getUser(state)?.uid;
};

const successfulSubscriptionOutput = (subscriptionNumber: string): Action[] => [
  Flow.subscribeApiSuccess({ subscriptionNumber }),
  refreshAuthToken(),
];

/** Tells it, and gives a value once the reader has had time to read it. */
const retryError = () => {
  logDebug('RETRY_ERROR_DURING_SUBSCRIBE');
  showSnackbar({ text: translate('subscriptionFlow~An Error Occurred, Retrying...') });
  return timer(BETWEEN_SNACKBARS);
};

/**
 * Handed to subscribeError as a function because it also sets `leftOpen`, which lives inside
 * subscribeAccountApiEpic.
 */
type LeaveOpen = (outcome: OpenOutcome) => Action;

/**
 * The payment travels in the failure as the same object. Retry sends it back from there and
 * `leftOpen` knows its payload by identity, so a copy would be held up as another payment.
 */
const subscribeFailure = (payment: Payment, cause: unknown) => {
  const error = failureOf(cause);
  console.error('The subscription failed', error);
  return Flow.subscribeApiError({ error, action: payment, subscribePayload: payment.payload });
};

const subscribeError = (payment: Payment, cause: unknown, leaveOpen: LeaveOpen, state: RootState): Action[] => {
  const open = openAfter(cause);
  // Another card may be tried only when none was charged. Each form needs a new signature.
  const mayTryAnotherCard = payment.type === CREDIT_CARD_PAYMENT_SUCCESS && !open && !isPaymentOpen(state);
  // The open record goes out ahead of refreshAuthToken, so that it is there for the new token to
  // mark as issued. `state` was read before that record existed, which is why mayTryAnotherCard
  // looks at `open` as well.
  return [
    ...(open ? [leaveOpen(open)] : []),
    subscribeFailure(payment, cause),
    Flow.clearTask(),
    ...(mayTryAnotherCard ? [loadZuoraSignature()] : []),
    // They may have paid on another phone.
    refreshAuthToken(),
  ];
};

const subscribeAccountApiEpic: Effect = (actions, state) => {
  /** The payers whose calls are running: each makes one payment at a time, and holds up nobody else. */
  const calling = new Set<string | undefined>();
  /** The payment that was left open last. Only this one may be sent again before a token has told what became of it. */
  let leftOpen: Payment['payload'] | undefined;

  // Calls the service and adds the payer to `calling` as soon as it runs, not on subscribing. The
  // result must be subscribed to its end, since only `end` takes the payer out again.
  const call = (payment: Payment, agreement: RootState) => {
    const payer = payerOf(payment) ?? '';
    const payload = getSubscribePayload(payment, agreement);
    const text = translate('subscriptionFlow~Completing your subscription');
    showSnackbar({ text });
    calling.add(payer);
    // Remembers the payload, so that this very payment gets past mustWait while it is open. For a
    // payer who is away the record starts with hasFailed set.
    const leaveOpen: LeaveOpen = (outcome) => {
      leftOpen = payment.payload;
      return Flow.paymentLeftOpen({ payer, outcome, isPayerAway: !isOwn(payment, state.value) });
    };
    const warn = (code: string) => {
      if (isOwn(payment, state.value)) showSnackbarWithDismiss(code);
    };
    // The array is given out in order: the open record, the success, then the request for a token
    // that can settle the record.
    const outcome = from(sendSubscribePayload(payload, warn)).pipe(
      debugEvent('IAP_SUBSCRIBE_CALL_RESPONSE'),
      mergeMap((subscriptionNumber) => [
        leaveOpen(subscriptionNumber === DUPLICATE_PROMO_RECEIPT_USER_NOT_ELIGIBLE ? 'notEligible' : 'accepted'),
        ...successfulSubscriptionOutput(subscriptionNumber),
      ]),
      catchError((error) => {
        logDebug('IAP_SUBSCRIBE_CALL_ERROR');
        // Neither branch sends again: the timer's value and the 0 only start subscribeError, after
        // a second or at once. `state.value` is read inside mergeMap, so subscribeError gets the
        // state as it is after the wait.
        const mayHelpToRetry = error instanceof ApiError && error.retry && isOwn(payment, state.value);
        return (mayHelpToRetry ? retryError() : of(0)).pipe(
          mergeMap(() => subscribeError(payment, error, leaveOpen, state.value)),
        );
      }),
    );
    // defer puts off the delete until concat gets here. Done at once, it would free the payer
    // while their call still runs. catchError turns a failed call into actions, so this step is
    // reached then too.
    const end = defer(() => {
      calling.delete(payer);
      return of(Flow.clearTask());
    });
    logDebug('IAP_SUBSCRIBE_CALL_PENDING');
    return concat(of(Flow.startTask(text)), outcome, end).pipe(
      // The payer may have left meanwhile, and the next reader hears nothing of this payment. One thing is kept for the
      // payer all the same: that it was booked without its claims. Their next token won't say that they subscribe, and
      // they would pay again.
      filter((action) => isOwn(payment, state.value) || isUnclaimed(action)),
    );
  };

  return actions.pipe(
    ofType(...payments),
    tap(({ type, payload }) => {
      logDebug(
        type === CREDIT_CARD_PAYMENT_SUCCESS
          ? 'CREDIT_CARD_PAYMENT_SUCCESS'
          : 'CAPTURE_DEBIT_ORDER_INFORMATION_SUCCESS',
      );
      // Has to come before the filter: isOwn finds the payer through the agreement, and a new
      // payment without one would be dropped.
      keepAgreement(payload, state.value);
    }),
    filter((payment) => isOwn(payment, state.value)),
    mergeMap((payment) => {
      // Say payment A was left open. A sent again by Retry passes the second test, because its
      // payload is `leftOpen`, while a new payment B waits until the reader's record is gone.
      // While a call of the same payer runs, both wait.
      const mustWait = (now: RootState) =>
        calling.has(payerOf(payment)) || (isPaymentOpen(now) && leftOpen !== payment.payload);
      const pay = () => call(payment, agreementOf(payment.payload) ?? state.value);
      const giveUp = () => [subscribeFailure(payment, new Error('An earlier payment may have been booked'))];
      // Caught in here, an error ends the handling of this payment alone, and the outer stream
      // goes on taking others.
      return payOnce(actions, state, { pay, giveUp, mustWait }).pipe(
        catchError((error) => subscriptionUnhandledError(error, EMPTY)),
      );
    }),
  );
};

/**
 * Masks each character that has at least four after it: '1234567890' becomes '******7890'. A
 * payload without an accountNumber passes unchanged.
 */
const withLastDigits = (payload: Payment['payload']) =>
  'accountNumber' in payload
    ? { ...payload, accountNumber: payload.accountNumber.replace(/.(?=.{4})/g, '*') }
    : payload;

/**
 * What showSnackbar returns becomes the teardown of the Observable in subscribeApiErrorEpic, so
 * unsubscribing puts the bar away. `state` is from the moment of the failure and fixes the button;
 * report reads the flow anew when pressed.
 */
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
  // With max_retries at 2, counts of 0, 1 and 2 offer Retry, and 3 offers Report.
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
      const isSubscriber = state.pipe(filter((now) => isSubscribed(getUser(now))));
      // Shows the bar on subscribing and never completes by itself. So concat gets to `subscribed`
      // only when isSubscriber ends it; the stops further down end the whole bar without that
      // step.
      const failed = new Observable<never>(() => handleSubscribeError(failure, state.value));
      const subscribed = defer(() => stopSubscriber(translate('subscriptionFlow~Already subscribed')));
      // The snackbar's button pays. So it is put away when the reader leaves, has paid, or tries to pay in another way.
      const bar = concat(failed.pipe(takeUntil(isSubscriber)), subscribed).pipe(
        whileSameReader(state),
        takeUntil(actions.pipe(ofType(...payments, ...otherWays, Types.SUBSCRIPTION_SUBSCRIBE_API_SUCCESS))),
      );
      // The bar stays open, so with concat in place of merge the notice would wait until it is
      // gone.
      return merge(bar, of(Flow.subscriptionSubscribeErrorNotified()));
    }),
  );

/**
 * The count goes up before the payment is sent again, so that the next failure already sees it.
 * Past the limit nothing is sent and the counts are cleared.
 */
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
      // A throw let out of map would end this stream, and later reports would not be handled.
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

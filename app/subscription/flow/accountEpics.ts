// From the plans to the reader's account with the subscription service.
import type { StateObservable } from 'redux-observable';
import {
  catchError,
  concat,
  defaultIfEmpty,
  defer,
  delay,
  EMPTY,
  filter,
  ignoreElements,
  map,
  mergeMap,
  of,
  pipe,
  switchMap,
  takeUntil,
  tap,
} from 'rxjs';
import { AnalyticsEvents, debugEvent, logDebug } from '../../analytics';
import {
  AuthProviderType,
  clearAuthNavigation,
  clearError,
  DialogStates,
  getUser,
  isSubscribed,
  isSuspended,
  KorvaneAuth,
  LegacyAuthSelectors,
  SIGN_IN_CANCELLED,
  SIGN_IN_FAILED,
  SIGN_IN_SUCCESS,
  SIGN_IN_UP_FAILED,
  setAutofillEmail,
  setIsRegistering,
  showAuth,
  signIns,
  signInWithProvider,
  whileSameReader,
  withAuthTokenRefresh,
} from '../../auth';
import { dispatch, ofType, showSnackbar } from '../../core';
import { PlatformConstants } from '../../core/config';
import type { Action, ActionType, Effect, RootState } from '../../core/types';
import { type Account, PaymentMethod, SubscriptionApi } from '../../framework';
import { translate } from '../../i18n';
import { closeRoute, isRouteOpen, RouteActions, RouteNames } from '../../navigation';
import { getPaywallId } from '../products/selectors';
import * as Flow from './actions';
import * as Types from './actionTypes';
import { stopSubscriber } from './existingSubscriber';
import { logSubscribeError, subscriptionUnhandledError } from './failures';
import { mayHaveSubscribed, payOnce } from './payOnce';
import {
  getSubscriptionFlowState,
  getSubscriptionFlowStep,
  isFlowWorking,
  isOfferAsChosen,
  isPaymentOpen,
} from './selectors';

/** The provider's sheet, or the dialog, has left before the next screen comes. */
const AFTER_SIGN_IN = 1000;

/**
 * Starts the flow afresh: an old error, task and promotion go before the plans open. Both the
 * action handled here and the promotion reset also end an account request that is still under way.
 */
const showSubscriptionProductsDialogEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SUBSCRIPTION_PRODUCTS),
    debugEvent('SUBSCRIBE'),
    mergeMap(({ payload: { target } }) => [
      clearError(),
      Flow.updateSubscription({ target, step: 'SubscriptionProducts', task: undefined }),
      Flow.clearTask(),
      Flow.resetPromoState(),
      RouteActions.SubscriptionProducts(target),
    ]),
  );

/**
 * The payload is spread over the flow state, so a missing target clears that of an earlier
 * purchase. The password requirement is off until subscribeWithEmail finds the reader signed in
 * with the address they gave.
 */
const showSubscribeDialogEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SUBSCRIBE),
    debugEvent('SUBSCRIBE'),
    mergeMap(({ payload }) => [
      Flow.updateSubscription({ ...payload, step: 'CaptureEmail', task: undefined }),
      Flow.updateRequirePassword({ requirePassword: false }),
      RouteActions.Subscribe(payload.target),
    ]),
  );

/** Whoever isn't signed in with this address does so in the dialog, which then repeats the action. */
const subscribeWithEmailEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.SUBSCRIBE_WITH_EMAIL),
    debugEvent('CONTINUE_TO_PAYMENT'),
    switchMap(({ payload: { email, productId, ratePlanId } }) => {
      const user = getUser(state.value);
      // Without a user the left side is undefined, which equals no address, so a signed-out reader
      // goes on to the lookup below.
      if (user?.email.toLowerCase() === email.toLowerCase()) {
        // Judged by the claims at hand and before the task starts, so a stopped subscriber leaves
        // no loading text behind.
        if (isSubscribed(user)) return stopSubscriber(translate('subscriptionFlow~You are already Subscribed'));
        // The plan is stored before the last action, whose epic refreshes the token, picks the
        // payment screen or the reactivation dialog, and then clears the task started here.
        return [
          Flow.startTask(translate('billing~Loading payment method')),
          Flow.updateSubscription({ productId, ratePlanId, step: 'SelectPaymentMethod' }),
          Flow.updateRequirePassword({ requirePassword: true }),
          Flow.enforceNotSuspended(),
        ];
      }
      // At the bottom it would cover the dialog's password field.
      showSnackbar({ text: translate('subscriptionFlow~Continuing to payment'), atTop: true });
      // The lookup decides the dialog: one known method or more asks for the existing password,
      // none asks for a new one. The target is this same action, which takes the branch above once
      // the reader is signed in. A second submission drops the lookup of the first through
      // switchMap, and whileSameReader drops an answer that comes after the reader has changed.
      return defer(() => KorvaneAuth.fetchSignInMethodsForEmail(email.toLowerCase())).pipe(
        whileSameReader(state),
        mergeMap((methods) => [
          showAuth({
            mode: methods.length > 0 ? DialogStates.SignInPasswordInput : DialogStates.SignUpCreatePassword,
            showWelcomeOnSuccess: false,
            target: Flow.subscribeWithEmail({ email, productId, ratePlanId }),
          }),
          setAutofillEmail(email),
        ]),
      );
    }),
    catchError(subscriptionUnhandledError),
  );

/**
 * Builds the epic for one provider. The order of its actions matters: leftovers of an earlier
 * dialog go first, and the step is set before the sign-in starts, because the epics for its
 * success and failure ignore whatever arrives at another step.
 */
const withProvider =
  (type: ActionType, event: Parameters<typeof logDebug>[0], provider: AuthProviderType): Effect =>
  (actions, state) =>
    actions.pipe(
      ofType(type),
      debugEvent(event),
      switchMap(() => [
        // A dialog that the reader closed earlier has left its target, and the sign-in would lead there.
        ...(LegacyAuthSelectors.selectTarget(state.value) ? [clearAuthNavigation()] : []),
        // It may have left the mark of a registration too, whose welcome would cover the payment.
        setIsRegistering(false),
        Flow.updateSubscription({ step: 'SocialSignIn' }),
        signInWithProvider(provider),
      ]),
    );

const { Google, Facebook, Apple } = AuthProviderType;
const subscribeWithGoogleEpic = withProvider(Types.SUBSCRIBE_WITH_GOOGLE, 'SUBSCRIBE_WITH_GOOGLE', Google);
const subscribeWithFacebookEpic = withProvider(Types.SUBSCRIBE_WITH_FACEBOOK, 'SUBSCRIBE_WITH_FACEBOOK', Facebook);
const subscribeWithAppleEpic = withProvider(Types.SUBSCRIBE_WITH_APPLE, 'SUBSCRIBE_WITH_APPLE', Apple);

/**
 * Returns a plain list of actions, not a stream. It stops a reader who turns out to subscribe
 * already; for others enforceNotSuspended makes the second check. It reads the user from the
 * state, so it must run after the sign-in has been stored.
 */
const handleEnforceNotSubscribed$ = (state: RootState): Action[] => {
  if (isSubscribed(getUser(state))) return stopSubscriber(translate('subscriptionFlow~Already subscribed'));
  logDebug('HANDLE_ENFORCE_NOT_SUBSCRIBED');
  const { productId, ratePlanId } = getSubscriptionFlowState(state);
  // Plan and product are written back as they were read; what changes is the step, which also ends
  // the wait for the provider.
  return [Flow.updateSubscription({ productId, ratePlanId, step: 'SelectPaymentMethod' }), Flow.enforceNotSuspended()];
};

/**
 * The outcome is worked out at the sign-in itself, and only its delivery waits. The list travels
 * through the delay as one value and is then spread into single actions. A further sign-in within
 * that second replaces the first.
 */
const goOnToPayment = (state: StateObservable<RootState>) =>
  pipe(
    switchMap(() => of(handleEnforceNotSubscribed$(state.value)).pipe(delay(AFTER_SIGN_IN))),
    mergeMap((outcome) => outcome),
    catchError(subscriptionUnhandledError),
  );

/**
 * Keeps the flow out of sign-ins that it didn't start, such as one from another part of the app.
 */
const isAtProvider = (state: RootState) => getSubscriptionFlowStep(state) === 'SocialSignIn';

/**
 * Serves the provider buttons only. The email way sets no SocialSignIn step and comes back through
 * the target of its dialog.
 */
const subscribeWithProviderSuccessEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(SIGN_IN_SUCCESS),
    filter(() => isAtProvider(state.value)),
    debugEvent('SUBSCRIBE_WITH_PROVIDER_SUCCESS'),
    goOnToPayment(state),
  );

/**
 * Used both to notice a sign-in over an open form and to close old forms when a way to pay is
 * chosen.
 */
const paymentForms = [RouteNames.SubscribeCreditCardDialog, RouteNames.SubscribeDebitOrderDialog];

/** The form was made for whoever opened it. The payment screen fetches the new reader's account, be they the same. */
const leavePaymentFormEpic: Effect = (actions, state) =>
  signIns(actions).pipe(
    filter(() => paymentForms.some(isRouteOpen)),
    goOnToPayment(state),
  );

/**
 * Leaving the SocialSignIn step is what matters here: a later sign-in for some other reason then
 * no longer leads to payment.
 */
const subscribeProviderAccountSignUpFailed: Effect = (actions, state) =>
  actions.pipe(
    ofType(SIGN_IN_UP_FAILED, SIGN_IN_FAILED, SIGN_IN_CANCELLED),
    filter(() => isAtProvider(state.value)),
    map(() => Flow.updateSubscription({ step: 'SubscriptionFailed' })),
  );

/**
 * The user is read again after the token refresh, so that isSuspended judges the new claims and
 * not those from before. The null check is repeated because the reader may have signed out while
 * the refresh ran. Both outcomes clear the task that an earlier step may have started.
 */
const enforceNotSuspendedEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.ENFORCE_NOT_SUSPENDED),
    filter(() => getUser(state.value) !== null),
    withAuthTokenRefresh(actions, state),
    map(() => getUser(state.value)),
    filter((user) => user !== null),
    mergeMap((user) =>
      isSuspended(user)
        ? [
            Flow.updateSubscription({ step: 'SubscriptionFailed', task: { working: false, statusText: '' } }),
            showAuth({ mode: DialogStates.ReactivateSubscription }),
            Flow.clearTask(),
          ]
        : [RouteActions.SubscribePayment(), Flow.clearTask()],
    ),
  );

/**
 * Turns the service's answer into the next actions. It takes the whole choice, not just the way to
 * pay, so that Retry can send it again unchanged.
 */
const onAccount = (account: Account, choice: ReturnType<typeof Flow.paymentMethodSelected>): Action[] => {
  // A refusal is an ordinary answer with `success` false. A request that fails outright brings no
  // account and doesn't reach this method.
  if (!account.success) {
    showSnackbar({
      text: translate('subscriptionFlow~Error failed to create account'),
      action: {
        ...PlatformConstants.instance.style.snackbar.button,
        text: translate('subscriptionFlow~Retry'),
        // The press comes after this list has been emitted, so it dispatches by itself and passes
        // through paymentMethodSelectedEpic with all its checks again.
        onPress: () => dispatch(choice),
      },
    });
    return [Flow.clearTask(), Flow.accountCreateFailed(account)];
  }
  logDebug('ACCOUNT_CREATE_SUCCESS');
  const { accountId, accountNumber } = account;
  const { ratePlanId, paymentMethod } = choice.payload;
  // Account and plan are stored before the last action opens the form. Any way to pay other than
  // the credit card leads to the debit order form.
  return [
    Flow.updateSubscription({ accountId, accountNumber, ratePlanId, task: { working: false, statusText: '' } }),
    Flow.accountCreateSuccess({ accountId, accountNumber }),
    paymentMethod === PaymentMethod.CreditCard ? Flow.creditCardSelected() : Flow.debitOrderSelected(),
  ];
};

/**
 * Gets the reader an account for the chosen way to pay, then opens its form through onAccount. A
 * newer choice replaces the one in progress, because switchMap drops the earlier request along
 * with its answer.
 */
const paymentMethodSelectedEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.PAYMENT_METHOD_SELECTED),
    debugEvent('PAYMENT_METHOD_SELECTED'),
    // One that still lies beneath was opened for an earlier choice, and would come up again.
    tap(() => paymentForms.forEach(closeRoute)),
    switchMap((choice) => {
      const text = translate('billing~Loading payment method');
      const createAccount = () => {
        showSnackbar({ text });
        return defer(() => SubscriptionApi.accountCreate(getPaywallId(state.value))).pipe(
          debugEvent('SUBSCRIBE_API_CREATE_ACCOUNT'),
          // A late answer opens no form for the next reader, for one whose other payment may have been booked, or for
          // an offer that they hadn't seen when they chose.
          whileSameReader(state),
          filter(() => !isPaymentOpen(state.value) && isOfferAsChosen(state.value)),
          mergeMap((account) => onAccount(account, choice)),
          defaultIfEmpty(Flow.clearTask()),
        );
      };
      // Nor for another plan, nor over the page of a promotion's link.
      const otherPurchase = ofType(Types.SUBSCRIPTION_PRODUCTS, Types.SUBSCRIBE, Types.RESET_PROMO_FLOW_STATE);
      // The three parts run one after the other. Another purchase ends only the middle one, so the
      // last still runs and no loading text is left over. It is deferred to read the state at that
      // moment: if onAccount or the other purchase has already cleared the task, nothing more is
      // sent.
      return concat(
        of(Flow.startTask(text)),
        // The payment screen itself tells that it failed.
        payOnce(actions, state, { pay: createAccount, giveUp: () => [], needsNewToken: mayHaveSubscribed }).pipe(
          takeUntil(actions.pipe(otherPurchase)),
        ),
        defer(() => (isFlowWorking(state.value) ? of(Flow.clearTask()) : EMPTY)),
      );
    }),
    catchError(subscriptionUnhandledError),
  );

/**
 * Only logs. Without ignoreElements the failed action would be emitted, dispatched again and
 * caught here in an endless loop.
 */
const accountCreateFailedEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.ACCOUNT_CREATE_FAILED),
    debugEvent('ACCOUNT_CREATE_FAILED'),
    tap(({ payload }) => logSubscribeError(AnalyticsEvents.SUBSCRIBE_CREATE_ACCOUNT_FAILED, payload)),
    ignoreElements(),
  );

/**
 * Runs last in a successful choice, when the account number is already in the state.
 */
const creditCardPaymentEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.CREDIT_CARD_PAYMENT_SELECTED),
    debugEvent('CREDIT_CARD_PAYMENT_SELECTED'),
    map(() => RouteActions.SubscribeCreditCard()),
  );

const debitOrderPaymentEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.DEBIT_ORDER_PAYMENT_SELECTED),
    debugEvent('DEBIT_ORDER_PAYMENT_SELECTED'),
    map(() => RouteActions.SubscribeDebitOrder()),
  );

/**
 * Typed as plain strings so that `includes` accepts any route name.
 */
const ownRoutes: string[] = [
  RouteNames.SubscribeDialog,
  RouteNames.SubscribePaymentDialog,
  RouteNames.SubscribeCreditCardDialog,
  RouteNames.SubscribeDebitOrderDialog,
];

/**
 * Remembers the last screen outside the flow. Going from app/Somewhere to the payment screen
 * leaves app/Somewhere as the origin. The action creator picks the route name alone, so the
 * screen's parameters aren't kept.
 */
const updateSubscribeOriginEpic: Effect = (actions) =>
  actions.pipe(
    ofType(RouteNames.NAVIGATE_COMPLETE),
    filter(({ payload }) => !ownRoutes.includes(payload.route)),
    map(Flow.updateSubscribeOrigin),
  );

/**
 * The epics aren't exported singly, so one that is left out of this object can't be run from
 * elsewhere.
 */
export const AccountEpics = {
  showSubscriptionProductsDialogEpic,
  showSubscribeDialogEpic,
  subscribeWithEmailEpic,
  subscribeWithGoogleEpic,
  subscribeWithFacebookEpic,
  subscribeWithAppleEpic,
  subscribeWithProviderSuccessEpic,
  leavePaymentFormEpic,
  subscribeProviderAccountSignUpFailed,
  enforceNotSuspendedEpic,
  paymentMethodSelectedEpic,
  accountCreateFailedEpic,
  creditCardPaymentEpic,
  debitOrderPaymentEpic,
  updateSubscribeOriginEpic,
};

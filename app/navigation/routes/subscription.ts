/*
 * Builds the requests for subscribing, paying and managing a subscription. The first two steps are
 * screens inside SubscribeDialog, while the payment forms and messages are routes of their own. No
 * state is kept between steps: whoever asks for the next one must pass `target` along again, or it
 * is lost.
 */
import { AnalyticsParams, AnalyticsScreens, FirebaseScreenNames } from '../../analytics';
import type { AuthClaim } from '../../auth/reader';
import type { Action } from '../../core/types';
import { route } from '../actions';
import { RouteNames } from '../routeNames';
import type { RouteData, RouteTracking } from '../types';
import { view } from './view';

/** Where the flow leads when it is done. */
type Target = Action;

/**
 * Holder and step get the same record, so a step reads `target` and `promoCode` from its own
 * parameters. `Data` keeps the exact shape, which lets the type check catch a renamed parameter.
 */
const inFlow = <Data extends RouteData>(screen: string, data: Data) =>
  route(RouteNames.SubscribeDialog, data, { nestedNavigation: { screen, params: data } });

/**
 * If this step is the first of the flow's stack and the stack was opened at a later one,
 * `openHolder` resets it, so the later step doesn't stay beneath.
 */
export const Subscribe = (target?: Target, promoCode?: string) =>
  inFlow(RouteNames.SubscribeDialogStart, {
    promoCode,
    target,
    signIn: true,
    ...view(AnalyticsScreens.SUBSCRIBE_LOGIN_VIEW, FirebaseScreenNames.SUBSCRIBE_SIGN_UP),
  });

export const SubscriptionProducts = (target?: Target, promoCode?: string) =>
  inFlow(RouteNames.SubscribeProductDialog, {
    promoCode,
    target,
    signIn: true,
    ...view(AnalyticsScreens.SUBSCRIBE_VIEW, FirebaseScreenNames.SUBSCRIBE),
  });

/**
 * The claim is fixed when the module loads, the target on each call. `AuthClaim` makes a mistyped
 * claim fail to compile.
 */
const mySubscription = (claim: AuthClaim) => (target?: Target) =>
  route(
    RouteNames.MyZentoraSubscription,
    { target, signIn: true, excludeFromTracking: true },
    { requiredClaims: [claim], postAuthTarget: 'self' },
  );

export const MyZentoraSubscription = mySubscription('zq_subscribed');
export const MySuspendedZentoraSubscription = mySubscription('zq_suspended');

/**
 * `Name` keeps the literal route name, which a plain string type would lose.
 */
const payment = <Name extends string>(name: Name, analyticsName: string, screenName: string, target?: Target) =>
  route(name, { target, signIn: true, ...view(analyticsName, screenName) });

export const SubscribePayment = (target?: Target) =>
  payment(
    RouteNames.SubscribePaymentDialog,
    AnalyticsScreens.PAYMENT_METHOD_VIEW,
    FirebaseScreenNames.SUBSCRIBE_PAYMENT_METHOD,
    target,
  );

export const SubscribeCreditCard = (target?: Target) =>
  payment(
    RouteNames.SubscribeCreditCardDialog,
    AnalyticsScreens.CREDIT_CARD_CAPTURE_VIEW,
    FirebaseScreenNames.SUBSCRIBE_CREDIT_CARD,
    target,
  );

export const SubscribeDebitOrder = (target?: Target) =>
  payment(
    RouteNames.SubscribeDebitOrderDialog,
    AnalyticsScreens.DEBIT_ORDER_CAPTURE_VIEW,
    FirebaseScreenNames.SUBSCRIBE_DEBIT_ORDER,
    target,
  );

/**
 * Shares its analytics name with `SubscribeCreditCard`; only SCREEN_NAME tells the two views
 * apart. `EditDebitOrder` and `SubscribeDebitOrder` are paired likewise.
 */
export const EditCreditCard = (target?: Target) =>
  payment(
    RouteNames.EditCreditCardDialog,
    AnalyticsScreens.CREDIT_CARD_CAPTURE_VIEW,
    FirebaseScreenNames.SUBSCRIBE_EDIT_CREDIT_CARD,
    target,
  );

export const EditDebitOrder = (target?: Target) =>
  payment(
    RouteNames.EditDebitOrderDialog,
    AnalyticsScreens.DEBIT_ORDER_CAPTURE_VIEW,
    FirebaseScreenNames.SUBSCRIBE_EDIT_DEBIT_ORDER,
    target,
  );

interface UserMessage extends RouteTracking {
  message?: string;
  modalTitle?: string;
  buttonText?: string;
  /**
   * Functions are compared by reference in `isRepeat`, so a callback created anew for each request
   * keeps an otherwise equal message from being discarded.
   */
  onButtonPress?: () => void;
  analyticsCloseEvent?: string;
  analyticsButtonEvent?: string;
}

export const SubscribeUserMessageDialog = (data: UserMessage) => route(RouteNames.SubscribeUserMessageDialog, data);

export const SubscribeEnterPromoCodeModal = () =>
  route(RouteNames.SubscribeEnterPromoCode, { analyticsName: AnalyticsScreens.PROMO_CLAIM_VIEW, analyticsParams: {} });

/**
 * The screen gets the error as a field of its own; the code and the reason go only into the
 * tracking parameters.
 */
export const SubscribePromoCodeErrorModal = (promoCodeError: unknown, promoCode?: string, reason?: string) =>
  route(RouteNames.SubscribePromoCodeError, {
    promoCodeError,
    analyticsName: AnalyticsScreens.PROMO_CLAIM_ERROR_VIEW,
    analyticsParams: { [AnalyticsParams.PROMO_CODE]: promoCode, [AnalyticsParams.REASON]: reason },
  });

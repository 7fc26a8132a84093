// What follows an accepted subscribe call, once the reader's new claims are there.
import {
  catchError,
  concat,
  defer,
  delay,
  EMPTY,
  filter,
  mergeAll,
  mergeMap,
  type Observable,
  of,
  switchMap,
  take,
} from 'rxjs';
import { Analytics, AnalyticsData, AnalyticsEvents, debugEvent, getMultipleTrackingPixels } from '../../analytics';
import { DialogStates, getUser, isSubscribed, showAuth, USER_CHANGED, UserActions } from '../../auth';
import { ofType, showSnackbar, unhandledError } from '../../core';
import { ConfigSelectors, PlatformConstants } from '../../core/config';
import type { Action, Effect, RootState } from '../../core/types';
import { DUPLICATE_PROMO_RECEIPT_USER_NOT_ELIGIBLE } from '../../framework';
import { translate } from '../../i18n';
import { BETWEEN_DIALOGS, NavigationService, PopStack, RouteActions, RouteNames } from '../../navigation';
import { ProfileSelectors } from '../../profile';
import { resetPromoState } from './actions';
import { SUBSCRIPTION_SUBSCRIBE_API_SUCCESS } from './actionTypes';
import { isFlowOpen } from './isFlowOpen';
import { notEligibleDialog } from './notEligible';
import { getPromoCode, isPaymentOpen } from './selectors';

const logSuccess = () => Analytics.logEvent(new AnalyticsData(AnalyticsEvents.SUBSCRIBE_SUCCESS));

const closeFlow = (): Action[] => {
  if (!isFlowOpen()) return [];
  // With the terms or a picker in front, the pop would go on to the page beneath the flow.
  NavigationService.closeAbove(RouteNames.SubscribeDialog);
  return [PopStack()];
};

/** The one thing that the new subscriber is asked or told next. */
const followUp = (state: RootState): Observable<Action> => {
  const user = getUser(state);
  if (!ProfileSelectors.getProfile(state).mobileNumber) return of(RouteActions.EnterMobileNumberNewSubscriberDialog());
  return user?.emailVerified
    ? of(showAuth({ mode: DialogStates.SubscribeSuccess })).pipe(delay(BETWEEN_DIALOGS))
    : of(UserActions.sendEmailVerification(user?.email ?? '', true, 'verify subscribed'));
};

const welcome = (state: RootState) => {
  const backgroundColor = PlatformConstants.instance.style.snackbar.paidBackground;
  showSnackbar({ text: translate('subscriptionFlow~Your payment was successful!'), backgroundColor });
  const { subscriptionSuccessActivity, subscriptionSuccessAudience } =
    ConfigSelectors.getConfig(state).trackingPixels ?? {};
  const pixels = [subscriptionSuccessActivity, subscriptionSuccessAudience].map((baseUrl) => ({ baseUrl }));
  return concat(closeFlow(), followUp(state), defer(async () => getMultipleTrackingPixels(pixels)).pipe(mergeAll()));
};

const refuseOffer = (state: RootState): Action[] => [
  resetPromoState(),
  ...(isFlowOpen() ? [RouteActions.SubscribePayment()] : []),
  notEligibleDialog(getPromoCode(state)),
];

const subscribeSuccessEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(SUBSCRIPTION_SUBSCRIBE_API_SUCCESS),
    debugEvent('SUBSCRIPTION_SUBSCRIBE_API_SUCCESS'),
    switchMap(({ payload: { subscriptionNumber } }) => {
      const payer = getUser(state.value)?.uid;
      // The service gives this answer both when it has already booked the reader's offer and when it refuses the offer.
      const isInDoubt = subscriptionNumber === DUPLICATE_PROMO_RECEIPT_USER_NOT_ELIGIBLE;
      if (!isInDoubt) logSuccess();
      return actions.pipe(
        ofType(USER_CHANGED),
        // An older token, which was on its way, can't tell.
        filter(() => !isInDoubt || !isPaymentOpen(state.value)),
        take(1),
        mergeMap(() => {
          const user = getUser(state.value);
          if (user?.uid !== payer) return EMPTY;
          if (isInDoubt && !isSubscribed(user)) return refuseOffer(state.value);
          if (isInDoubt) logSuccess();
          return welcome(state.value);
        }),
      );
    }),
    catchError(unhandledError),
  );

export const SuccessEpics = { subscribeSuccessEpic };

/*
 * Names the reader's subscription from their profile, cancels it at the service, and gives the
 * actions that follow a cancellation. The caller joins the two: `cancel` makes the request, and
 * `onCancelled` belongs after its success.
 */
import { Analytics, AnalyticsData, AnalyticsEvents } from '../../analytics';
import { hideAuth, refreshAuthToken } from '../../auth';
import type { Action, RootState } from '../../core/types';
import { type CancellationReason, SubscriptionApi } from '../../framework';
import { ProfileSelectors } from '../../profile';
import { getPaywallId } from '../products/selectors';
import { cancelComplete } from './actions';

/** How a change or a cancellation names the reader's subscription. */
export const runningSubscription = (state: RootState) => ({
  subscriptionNumber: ProfileSelectors.getSubscriptionNumber(state),
  subscriptionStatus: ProfileSelectors.getSubscriptionStatus(state),
});

export const cancel = (state: RootState, cancellationReasons: CancellationReason[]) =>
  SubscriptionApi.cancelSubscription({
    paywallId: getPaywallId(state),
    ...runningSubscription(state),
    cancellationReasons,
  });

/**
 * Logs the success when called, not when the actions are dispatched, so it should run once for
 * each cancellation. `next` goes out last.
 */
export const onCancelled = (next: Action): Action[] => {
  Analytics.logEvent(new AnalyticsData(AnalyticsEvents.CANCEL_SUCCESS));
  return [refreshAuthToken(), cancelComplete(), hideAuth(), next];
};

/*
 * Connects the list of topics to the store and to analytics. The list gets the reader's choices
 * and the visible topics from selectors. A switch first logs the change and then dispatches a
 * toggle with the topic's id, and the new choice comes back through the store.
 */
import { useDispatch, useSelector } from '../../../core';
import { Analytics } from '../../dispatcher/Analytics';
import { AnalyticsData } from '../../dispatcher/AnalyticsData';
import { AnalyticsEvents, AnalyticsParams, AnalyticsScreens } from '../../names';
import { togglePushSubscription } from '../actions';
import { getUserPushSubscriptions, getVisiblePushSubscriptions } from '../selectors';
import { PushSubscriptionList } from './PushSubscriptionList';

/** `subscribed` is the value before the change. */
const trackToggle = (id: string, subscribed: boolean) => {
  // A topic that was on is being switched off, so true maps to the remove event.
  const name = subscribed ? AnalyticsEvents.PUSH_NOTIFICATION_REMOVE : AnalyticsEvents.PUSH_NOTIFICATION_ADD;
  Analytics.logEvent(new AnalyticsData(name, { [AnalyticsParams.PUSH_NOTIFICATION_ID]: id }));
};

/** My Alerts: which topics this device follows. */
export const AlertsScreen = () => {
  // The two useSelector calls inside the JSX run unconditionally, so the order of hooks stays the
  // same from render to render.
  const dispatch = useDispatch();
  return (
    <PushSubscriptionList
      pushSubscriptions={useSelector(getUserPushSubscriptions)}
      pushSubscriptionsConfig={useSelector(getVisiblePushSubscriptions)}
      togglePushSubscription={(id) => dispatch(togglePushSubscription({ id }))}
      trackToggle={trackToggle}
    />
  );
};

AlertsScreen.navigationOptions = { analyticsName: AnalyticsScreens.ALERTS };

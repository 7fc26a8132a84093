/*
 * Gathers what the rest of the app may use of analytics: the dispatcher and its records, the name
 * catalogues, and the actions, selectors and helpers of adverts, audience, push notifications and
 * tracking pixels. Nearly all of it is passed on unchanged; the code of its own is one small hook
 * around the shared dispatcher.
 */
import { Analytics } from './dispatcher/Analytics';

export {
  createCategoryViewEvent,
  createSubscribePayNowEvent,
  generateArticleAnalyticsParams,
  getArticleLockedState,
  onPressWithAnalytics,
} from './ArticleAnalyticsHelpers';
export { setCorrelator } from './ads/actions';
export { AdManager, AdPageTypes } from './ads/adManager';
export { setAudienceSegmentsAction } from './audience/actions';
export { egressApiUrl, ingressApiUrl, sessionStartApiUrl } from './audience/LotameClient';
export { selectAudienceSegments } from './audience/slice';
export { AnalyticsDebug } from './dispatcher/Analytics';
export { AnalyticsData, type AnalyticsParameters } from './dispatcher/AnalyticsData';
export {
  AnalyticsDebugEvents,
  AnalyticsDefinitions,
  AnalyticsEvents,
  AnalyticsFeatured,
  AnalyticsParams,
  AnalyticsScreens,
  emailErrorMessages,
  FirebaseScreenNames,
  siteNamePlaceholder,
} from './names';
export {
  PushNotificationActions,
  PushNotificationTypes,
  type PushPreferences,
  setPushwooshToken,
  setUserPushPreferences,
  setUserPushPreferencesFailed,
  togglePushSubscription,
} from './notifications/actions';
export {
  acceptProfileNotificationPermissionAction,
  NotificationPermissionActions,
} from './notifications/permission/actions';
export { hasNotificationPermission, NotificationPermissionSelectors } from './notifications/permission/slice';
export { getPushPreferences, PushSelectors } from './notifications/selectors';
export { AnalyticsPipelineActions } from './pipeline/actions';
export { TRACKING_PIXEL_ACTION, trackingPixel } from './pixels/actions';
export { getMultipleTrackingPixels, getTrackingPixel } from './pixels/getTrackingPixel';
export { useFirstEdit } from './useFirstEdit';
/**
 * Exported apart from the import because the hook below needs the name in this scope, which an
 * export straight from the other module would not give.
 */
export { Analytics };

/**
 * Gives the same object at every render, so it is harmless in a dependency list. It subscribes to
 * nothing: a change to the dispatcher's fields does not render a component again.
 */
export const useAnalytics = () => Analytics;
export type { AdConfig, AdSlotProps, BodyAdSlot } from './adConfig';
export { adConfig } from './adConfig';
export type { AnalyticsSettings } from './analyticsSettings';
export { debugEvent, logDebug } from './debugEvent';
export type { PushSettings } from './pushSettings';

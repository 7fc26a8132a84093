import { dispatch, getState } from '../core/access';
import { AnalyticsEvents, AnalyticsParams, AnalyticsScreens, siteNamePlaceholder } from './names';

export type AnalyticsParameters = Record<string, unknown>;

export { AdManager, setCorrelator } from './adManager';
export { generateArticleAnalyticsParams, getArticleLockedState } from './articleParams';
export {
  AnalyticsDebugEvents,
  AnalyticsEvents,
  AnalyticsFeatured,
  AnalyticsParams,
  AnalyticsScreens,
  emailErrorMessages,
  FirebaseScreenNames,
  siteNamePlaceholder,
} from './names';
export { AnalyticsPipelineActions, AnalyticsPipelineTypes, type ScreenViewRecord } from './pipelineActions';

/** One record: a name from the catalogues and its parameters, which the dispatcher completes in place. */
export class AnalyticsData {
  readonly analyticsParams: AnalyticsParameters;
  constructor(
    readonly analyticsName: string,
    analyticsParams: AnalyticsParameters = {},
  ) {
    this.analyticsParams = Object.isFrozen(analyticsParams) ? { ...analyticsParams } : analyticsParams;
  }

  /** A record over which the caller's own name and parameters are laid. */
  static withOverrides(
    name: string,
    params: AnalyticsParameters,
    override?: { analyticsName?: string; analyticsParams?: AnalyticsParameters },
  ) {
    return new AnalyticsData(override?.analyticsName ?? name, { ...params, ...override?.analyticsParams });
  }
}

/** A view of a section: the event that a stream on the home tab stands for. */
export const createCategoryViewEvent = ({ url, seoTitle }: { url: string; seoTitle?: string }) =>
  new AnalyticsData(AnalyticsScreens.CATEGORY, {
    [AnalyticsParams.BREADCRUMB]: String(url),
    [AnalyticsParams.SCREEN_NAME]: seoTitle || `${url} | ${siteNamePlaceholder}`,
  });

export const Analytics = {
  isEventDisabled: false,
  isScreenViewDisabled: false,
  isBackEventDisabled: false,
  /** The reader has just gone back; whoever acts on it clears it. */
  isBackNavigation: false,
  /** The link that led to the next record. */
  referrer: '',
  logEvent: (record: AnalyticsData) => {
    if (!Analytics.isEventDisabled) dispatch({ type: 'analytics/LOG_EVENT', payload: record });
  },
  /** A diagnostic event, for as long as the configuration asks for them. */
  logDebugEvent: (name: string, params?: AnalyticsParameters) => {
    if (getState().config?.switches?.enableDebugEventTracking) Analytics.logEvent(new AnalyticsData(name, params));
  },
  logBackEvent: () => {
    Analytics.logEvent(new AnalyticsData(AnalyticsEvents.NAVIGATE_BACK));
    Analytics.isBackNavigation = true;
  },
  /** A listener for screens that are being left. */
  backHandler: () => () => {
    if (!Analytics.isBackEventDisabled) Analytics.logBackEvent();
  },
  disableAllEvents: () => {
    Object.assign(Analytics, { isEventDisabled: true, isScreenViewDisabled: true, isBackEventDisabled: true });
  },
  enableAllEvents: () => {
    Object.assign(Analytics, { isEventDisabled: false, isScreenViewDisabled: false, isBackEventDisabled: false });
  },
};

export const PushSelectors = {
  /** The id under which the push service knows this device; empty until it has registered. */
  getPushwooshHWID: (state: object) =>
    (state as { pushNotifications?: { hwid: string } }).pushNotifications?.hwid ?? '',
};

export { setAudienceSegmentsAction } from './audience/actions';
export { hasNotificationPermission } from './notifications/permission';

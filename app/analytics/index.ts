import { dispatch } from '../core/access';

export type AnalyticsParameters = Record<string, unknown>;

export { AdManager, setCorrelator } from './adManager';
export { generateArticleAnalyticsParams, getArticleLockedState } from './articleParams';
export { AnalyticsEvents, AnalyticsParams, AnalyticsScreens, siteNamePlaceholder } from './names';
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

export const Analytics = {
  logEvent: (record: AnalyticsData) => {
    dispatch({ type: 'analytics/LOG_EVENT', payload: record });
  },
};

export const PushSelectors = {
  /** The id under which the push service knows this device; empty until it has registered. */
  getPushwooshHWID: (state: object) =>
    (state as { pushNotifications?: { hwid: string } }).pushNotifications?.hwid ?? '',
};

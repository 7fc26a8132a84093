import { v1 as timeBasedId } from 'uuid';
import { crashReporter } from '../../../platform/crashReporter';
import { withoutSecretParameters } from '../../core';
import { AnalyticsParams } from '../names';

export type AnalyticsParameters = Record<string, unknown>;

/** One record: a name from the catalogues and its parameters, which the dispatcher completes in place. */
export class AnalyticsData {
  readonly analyticsParams: AnalyticsParameters;

  constructor(
    readonly analyticsName: string,
    analyticsParams: AnalyticsParameters = {},
  ) {
    // Not a copy: whoever made the map finds the completed values in it.
    this.analyticsParams = Object.isFrozen(analyticsParams) ? { ...analyticsParams } : analyticsParams;
  }

  /** A record whose name and parameters the caller may replace. */
  static withOverrides(
    name: string,
    params: AnalyticsParameters,
    override?: { analyticsName?: string; analyticsParams?: AnalyticsParameters },
  ) {
    return new AnalyticsData(override?.analyticsName ?? name, { ...params, ...override?.analyticsParams });
  }

  /** A copy for an outside service: what has a JSON form, without the codes of mailed links, which open accounts. */
  copy(): AnalyticsData {
    const { analyticsName, analyticsParams } = JSON.parse(JSON.stringify(this), (_, value) =>
      typeof value === 'string' ? withoutSecretParameters(value) : value,
    );
    return new AnalyticsData(analyticsName, analyticsParams);
  }

  /** Answers whether the value was taken: a parameter that is there stays as it is. */
  private fill(key: string, value: unknown): boolean {
    if (this.analyticsParams[key] || !value) return false;
    this.analyticsParams[key] = value;
    return true;
  }

  includeSource(currentView: string) {
    this.fill(AnalyticsParams.SOURCE, currentView);
  }

  includeReferrer(referrer: string): boolean {
    return this.fill(AnalyticsParams.REFERRER, referrer);
  }

  includeEventId() {
    this.fill(AnalyticsParams.EVENT_ID, timeBasedId());
  }

  includeDeviceId(deviceId: string | undefined) {
    this.fill(AnalyticsParams.DEVICE_ID, deviceId);
  }

  includeEventDate() {
    this.fill(AnalyticsParams.EVENT_DATE, new Date().toISOString());
  }

  sanitiseBreadcrumb() {
    const given = this.analyticsParams[AnalyticsParams.BREADCRUMB];
    if (given === undefined || given === null || given === '') return;
    try {
      const text = typeof given === 'string' ? given : JSON.stringify(given);
      const clean = text.replaceAll('//', '/').replace(/^\//, '').replace(/\/$/, '');
      this.analyticsParams[AnalyticsParams.BREADCRUMB] = clean;
      this.analyticsParams[AnalyticsParams.LOTAME_BREADCRUMB] = clean.replaceAll('/', '_');
    } catch (error) {
      void crashReporter.recordError(new Error(JSON.stringify(error)));
    }
  }

  includeContentGroup() {
    this.fill(AnalyticsParams.CONTENT_GROUP, this.analyticsParams[AnalyticsParams.BREADCRUMB]);
  }

  includeArticlePermaTitle() {
    this.fill(AnalyticsParams.ARTICLE_PERMA_TITLE, this.analyticsParams[AnalyticsParams.PERMATITLE]);
  }
}

/*
 * Gathers the parameters that several analytics services share and merges them into a record. A
 * provider calls includeStandardParams first, adds what its own service may know, and ends with
 * updateAnalyticsParams; in between the values wait in extraParams. That field is shared by all
 * calls of one provider, so the sequence has to run without an await between its steps.
 */
import { device } from '../../../platform/device';
import { getUser, getUserTypeString } from '../../auth/reader';
import { extractSiteNameFromBreadcrumb, getState, selectAdvertisingId, splitBreadcrumb } from '../../core';
import { configGet, configTestOverrides } from '../../core/config';
import type { AnalyticsData, AnalyticsParameters } from '../dispatcher/AnalyticsData';
import type { AnalyticsProvider, TrackedResult } from '../dispatcher/types';
import { AnalyticsParams } from '../names';

/** What the providers have in common. Each adds its own parameters to its copy of a record, and tells one service. */
export abstract class Provider implements AnalyticsProvider {
  /** Of the call in progress. */
  protected extraParams: AnalyticsParameters = {};

  constructor(readonly enabled = true) {}

  /** Runs once, before the first record. */
  init() {}
  abstract getName(): string;
  abstract logEvent(record: AnalyticsData): TrackedResult | undefined;

  logScreenView(record: AnalyticsData): TrackedResult | undefined {
    return this.logEvent(record);
  }

  /**
   * Both must agree: a provider built with enabled false stays off whatever the overrides say.
   */
  isEnabled() {
    return configTestOverrides().isAnalyticsEnabled && this.enabled;
  }

  protected tracked({ analyticsName }: AnalyticsData): TrackedResult {
    return { provider: this.getName(), event: analyticsName };
  }

  /** A value that isn't there leaves its parameter out. */
  private include(key: string, value: unknown) {
    // Zero and false count as values and are kept.
    if (value !== undefined && value !== null && value !== '') this.extraParams[key] = value;
  }

  private includeDevice(names: Record<string, unknown>) {
    // Both systems are keys even when the configuration has no name for them, so the error comes
    // for an unknown system alone. In either case the value is undefined and the parameter is left
    // out.
    if (!Object.hasOwn(names, device.os)) console.error(`Unrecognized Platform in ${this.getName()}`);
    this.include(AnalyticsParams.DEVICE, names[device.os]);
  }

  /** Begins each call: what every service is told of the app and its reader. */
  protected includeStandardParams(record: AnalyticsData) {
    if (!record.analyticsName) console.warn('Invalid analytics payload:', JSON.stringify(record));
    const settings = configGet().analyticsParams ?? {};
    const user = getUser(getState());
    // A new object, so that nothing of the previous record stays, such as the user id of a reader
    // who has signed out since.
    this.extraParams = {};
    this.include(AnalyticsParams.APP_VERSION, device.facts().version);
    this.includeDevice({ android: settings.deviceAndroid, ios: settings.deviceIOS });
    this.include(AnalyticsParams.APP_NAME, settings.appName);
    this.include(AnalyticsParams.PLATFORM, settings.platform);
    this.include(AnalyticsParams.SCHEMA_VERSION, settings.schemaVersion);
    this.include(AnalyticsParams.USER_STATE, getUserTypeString(user).toLowerCase());
    this.include(AnalyticsParams.USER_ID, user?.uid);
  }

  protected includeAdvertisingId() {
    this.include(AnalyticsParams.ADVERTISING_ID, selectAdvertisingId(getState()));
  }

  protected includeFirebaseId() {
    this.include(AnalyticsParams.FIREBASE_ID, getUser(getState())?.uid);
  }

  protected includeSiteNameFromBreadcrumb({ analyticsParams }: AnalyticsData) {
    const breadcrumb = analyticsParams[AnalyticsParams.BREADCRUMB];
    if (!breadcrumb) return;
    const [, ...rest] = splitBreadcrumb(String(breadcrumb));
    this.include(AnalyticsParams.SITE_NAME, extractSiteNameFromBreadcrumb(String(breadcrumb)));
    // 'news/politics' gives 'politics'. A breadcrumb of one part has nothing left after the site,
    // so it is sent whole.
    this.include(AnalyticsParams.BREADCRUMB_WITHOUT_SITE, rest.length > 0 ? rest.join('/') : breadcrumb);
  }

  /** Ends the additions: the provider's values win. */
  protected updateAnalyticsParams({ analyticsParams }: AnalyticsData) {
    Object.assign(analyticsParams, this.extraParams);
  }
}

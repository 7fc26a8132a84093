import { dispatch, getState, redactError } from '../../core';
import { AnalyticsEvents, AnalyticsParams } from '../names';
import { AnalyticsPipelineActions, type ScreenViewRecord } from '../pipeline/actions';
import { AnalyticsData, type AnalyticsParameters } from './AnalyticsData';
import { debugToast } from './debugToast';
import type { AnalyticsProvider, TrackedResult } from './types';

/** Switched by the debug tools. */
export const AnalyticsDebug = { ShowTrackingOnScreen: false };

const deviceId = () => getState()['device-info'].uniqueID;

/** Every record of the app goes through here: it is completed, told to the store, and handed to each provider. */
class Dispatcher {
  /** The name of the screen view logged last. */
  currentView = '';
  /** The screen that the reader is on. It goes on collecting what comes into sight there. */
  currentScreen?: ScreenViewRecord;
  /** The link that led to the next screen view. */
  referrer = '';
  /** The reader is on the way back. The navigator clears it once they are there. */
  isBackNavigation = false;

  readonly providers: (AnalyticsProvider | undefined)[] = [];
  hasInitializedTrackers = false;
  private deferredEvents: AnalyticsData[] = [];
  private deferredScreenViews: AnalyticsData[] = [];

  isEventDisabled = false;
  isScreenViewDisabled = false;
  isBackEventDisabled = false;

  logScreenView(record: AnalyticsData) {
    if (this.isScreenViewDisabled) return;
    record.includeSource(this.currentView);
    this.currentView = record.analyticsName;
    if (record.includeReferrer(this.referrer)) this.referrer = '';
    this.complete(record);
    dispatch(AnalyticsPipelineActions.logScreenView(record));
    if (this.hasInitializedTrackers) this.handOut(record, 'logScreenView');
    else this.deferredScreenViews.push(record);
  }

  logEvent(record: AnalyticsData) {
    if (this.isEventDisabled) return;
    record.includeSource(this.currentView);
    this.complete(record);
    dispatch(AnalyticsPipelineActions.logEvent(record));
    if (this.hasInitializedTrackers) this.handOut(record, 'logEvent');
    else this.deferredEvents.push(record);
  }

  /** A diagnostic event, for as long as the configuration asks for them. */
  logDebugEvent(name: string, params?: AnalyticsParameters) {
    if (getState().config.switches?.enableDebugEventTracking) this.logEvent(new AnalyticsData(name, params));
  }

  logBackEvent() {
    this.isBackNavigation = true;
    const { eventId: _id, eventDate: _date, ...params } = this.currentScreen?.analyticsParams ?? {};
    const source = this.currentScreen?.analyticsName ?? 'unkown';
    this.logEvent(new AnalyticsData(AnalyticsEvents.NAVIGATE_BACK, { ...params, [AnalyticsParams.SOURCE]: source }));
  }

  /** A listener for screens that are being left. */
  backHandler() {
    return () => {
      if (!this.isBackEventDisabled) this.logBackEvent();
    };
  }

  private complete(record: AnalyticsData) {
    record.includeEventId();
    record.includeDeviceId(deviceId());
    record.includeEventDate();
    record.sanitiseBreadcrumb();
    record.includeContentGroup();
    record.includeArticlePermaTitle();
  }

  private handOut(record: AnalyticsData, log: 'logEvent' | 'logScreenView') {
    for (const provider of this.providers) {
      try {
        const result = provider?.isEnabled() && provider[log](record.copy());
        if (result && AnalyticsDebug.ShowTrackingOnScreen) this.trackedResults.push(result);
      } catch (error) {
        console.warn(`${provider?.getName()} could not log ${record.analyticsName}`, redactError(error));
      }
    }
    if (AnalyticsDebug.ShowTrackingOnScreen) this.checkToDisplayResults();
  }

  addProvider(provider: AnalyticsProvider) {
    this.providers.push(provider);
  }

  updateCurrentScreen(record: ScreenViewRecord) {
    this.currentScreen = record;
  }

  /** Hands out what was logged before there were providers: events first, then screen views. */
  trackDeferred() {
    for (const record of this.deferredEvents.splice(0)) this.handOut(record, 'logEvent');
    for (const record of this.deferredScreenViews.splice(0)) this.handOut(record, 'logScreenView');
  }

  disableEvents = () => this.silence({ isEventDisabled: true });
  enableEvents = () => this.silence({ isEventDisabled: false });
  disableScreenViewEvents = () => this.silence({ isScreenViewDisabled: true });
  enableScreenViewEvents = () => this.silence({ isScreenViewDisabled: false });
  disableBackEvents = () => this.silence({ isBackEventDisabled: true });
  enableBackEvents = () => this.silence({ isBackEventDisabled: false });
  /** Around a jump, so that the screens on the way are not logged. */
  disableAllEvents = () =>
    this.silence({ isEventDisabled: true, isScreenViewDisabled: true, isBackEventDisabled: true });
  enableAllEvents = () =>
    this.silence({ isEventDisabled: false, isScreenViewDisabled: false, isBackEventDisabled: false });

  private silence(
    switches: Partial<Record<'isEventDisabled' | 'isScreenViewDisabled' | 'isBackEventDisabled', boolean>>,
  ) {
    Object.assign(this, switches);
  }

  private trackedResults: TrackedResult[] = [];
  private checkToDisplayResults = debugToast(() => getDisplayStringForResults(this.trackedResults.splice(0)));
}

/** Each event once, and under it the providers that tracked it. */
const getDisplayStringForResults = (results: TrackedResult[]) =>
  results
    .flatMap(({ event, provider }, index) => {
      const line = `        (${provider})`;
      return results[index - 1]?.event === event ? [line] : [event, line];
    })
    .join('\r\n');

export const Analytics = new Dispatcher();

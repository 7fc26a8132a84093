/*
 * Sends records to Firebase Analytics, each call under a number of its own. A record gets the
 * standard parameters, the site name out of its breadcrumb and the number before the SDK is told.
 * The SDK's promises aren't waited for, so the result says that a record was handed over, not that
 * it arrived.
 */
import { firebaseAnalytics } from '../../../platform/firebaseAnalytics';
import type { AnalyticsData } from '../dispatcher/AnalyticsData';
import { AnalyticsParams } from '../names';
import { Provider } from './Provider';
import { unawaited } from './unawaited';

/** A screen view is told twice, as a view of the screen and as an event of the same name. */
export class FirebaseAnalyticsProvider extends Provider {
  /** Numbers the calls of the process. */
  static sequenceId = 0;

  getName() {
    return 'Firebase';
  }

  private includeOwnParams(record: AnalyticsData) {
    this.includeStandardParams(record);
    this.includeSiteNameFromBreadcrumb(record);
    FirebaseAnalyticsProvider.sequenceId += 1;
    this.extraParams.sequenceId = FirebaseAnalyticsProvider.sequenceId;
  }

  logEvent(record: AnalyticsData) {
    this.includeOwnParams(record);
    this.updateAnalyticsParams(record);
    unawaited(firebaseAnalytics.logEvent(record.analyticsName, record.analyticsParams));
    return this.tracked(record);
  }

  logScreenView(record: AnalyticsData) {
    const screenName = record.analyticsParams[AnalyticsParams.SCREEN_NAME] || record.analyticsName;
    const screenClass = record.analyticsParams[AnalyticsParams.SCREEN_CLASS] || screenName;
    this.includeOwnParams(record);
    this.includeFirebaseId();
    this.updateAnalyticsParams(record);
    unawaited(
      firebaseAnalytics.logScreenView({
        screen_name: screenName,
        screen_class: screenClass,
        ...record.analyticsParams,
      }),
    );
    // The call above got an object of its own and keeps its number, say 7, while this event writes
    // 8 into the record.
    return this.logEvent(record);
  }
}

/*
 * Passes records to the native event logger, which is set up at the first record and not when the
 * provider is made. Each record then gets the standard parameters, the advertising id and the
 * reader's id before it is handed over.
 */
import { crashReporter } from '../../../platform/crashReporter';
import { device } from '../../../platform/device';
import { eventLogger } from '../../../platform/eventLogger';
import { configGet } from '../../core/config';
import { analyticsSettings } from '../analyticsSettings';
import type { AnalyticsData } from '../dispatcher/AnalyticsData';
import { Provider } from './Provider';

/** Hands every record to the logger that posts them to the group's event collector in batches. */
export class RealtimeEventProvider extends Provider {
  private nativeInitialized = false;

  getName() {
    return 'RealtimeEventLogger';
  }

  /** Tried again with the next record when it fails. */
  private initializeLogger(): boolean {
    if (this.nativeInitialized) return true;
    try {
      // The configuration's values replace the built-in ones of the same name.
      const settings = { ...analyticsSettings, ...configGet().analyticsParams };
      const { serviceBaseUrl, serviceEndpoint, batchInterval, batchSize } = settings;
      eventLogger.initialize(serviceBaseUrl, serviceEndpoint, batchInterval, batchSize);
      // Reached only if initialize didn't throw; otherwise the flag stays false.
      this.nativeInitialized = true;
    } catch (error) {
      const cause = error instanceof Error ? error.stack : error;
      void crashReporter.recordError(
        new Error(`Unable to initialize RealtimeEventLogger for ${device.os}, caused by:\n ${cause}`),
      );
    }
    return this.nativeInitialized;
  }

  logEvent(record: AnalyticsData) {
    // A record that meets a failed start isn't kept for later.
    if (!this.initializeLogger()) return this.tracked(record);
    this.includeStandardParams(record);
    this.includeAdvertisingId();
    this.includeFirebaseId();
    this.updateAnalyticsParams(record);
    eventLogger.logEvent(record.analyticsName, record.analyticsParams);
    return this.tracked(record);
  }
}

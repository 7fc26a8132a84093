import type { AnalyticsData } from './AnalyticsData';

/** What a provider answers for a record that it handled. */
export interface TrackedResult {
  provider: string;
  event: string;
}

export interface AnalyticsProvider {
  getName: () => string;
  isEnabled: () => boolean;
  /** Each record is the provider's own copy. */
  logEvent: (record: AnalyticsData) => TrackedResult | undefined;
  logScreenView: (record: AnalyticsData) => TrackedResult | undefined;
}

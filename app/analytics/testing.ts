/*
 * Adds to Analytics a provider that is always enabled and collects events and screen views in one
 * list, in the order they arrive.
 */
import { Analytics } from './dispatcher/Analytics';
import type { AnalyticsData } from './dispatcher/AnalyticsData';

/** A provider that keeps what it is given. */
export const addProvider = (name = 'Kept', refuse?: () => never) => {
  const kept: AnalyticsData[] = [];
  const keep = (record: AnalyticsData) => {
    // A throw here keeps the record out of the list.
    refuse?.();
    kept.push(record);
    return { provider: name, event: record.analyticsName };
  };
  Analytics.addProvider({ getName: () => name, isEnabled: () => true, logEvent: keep, logScreenView: keep });
  return { kept, names: () => kept.map(({ analyticsName }) => analyticsName) };
};

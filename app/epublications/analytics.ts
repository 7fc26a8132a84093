/*
 * Logs an event about an edition, with the extra numbers winning over details of the same name.
 */
import { Analytics, AnalyticsData } from '../analytics';
import { makeParams } from './details';
import type { EPubDetails } from './types';

export const logEditionEvent = (name: string, details: EPubDetails, more?: Record<string, number>) =>
  void Analytics.logEvent(new AnalyticsData(name, { ...makeParams(details), ...more }));

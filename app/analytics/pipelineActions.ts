/**
 * Describes one screen view and makes two plain actions: one carries such a record as its payload,
 * the other asks for all events without one.
 */
export interface ScreenViewRecord {
  name: string;
  analyticsName?: string;
  analyticsParams?: Record<string, unknown>;
  pageViewUUID: string;
}

export const AnalyticsPipelineTypes = {
  SCREEN_VIEW: 'analytics/SCREEN_VIEW',
  ENABLE_ALL_EVENTS: 'analytics/ENABLE_ALL_EVENTS',
} as const;

export const AnalyticsPipelineActions = {
  screenView: (payload: ScreenViewRecord) => ({ type: AnalyticsPipelineTypes.SCREEN_VIEW, payload }),
  enableAllEvents: () => ({ type: AnalyticsPipelineTypes.ENABLE_ALL_EVENTS }),
};

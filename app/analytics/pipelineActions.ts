export interface ScreenViewRecord {
  name: string;
  analyticsName?: string;
  analyticsParams?: Record<string, unknown>;
  pageViewUUID: string;
}

export const AnalyticsPipelineTypes = { SCREEN_VIEW: 'analytics/SCREEN_VIEW' } as const;

export const AnalyticsPipelineActions = {
  screenView: (payload: ScreenViewRecord) => ({ type: AnalyticsPipelineTypes.SCREEN_VIEW, payload }),
};

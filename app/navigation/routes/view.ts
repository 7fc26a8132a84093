import { AnalyticsParams } from '../../analytics';

type Params = Record<string, unknown>;

/** The screen-view fields of a route: its analytics name, its screen name, and what goes before that. */
export const view = (analyticsName: string, screenName: string, params: Params = {}) => ({
  analyticsName,
  analyticsParams: { ...params, [AnalyticsParams.SCREEN_NAME]: screenName },
});

/** Where the reader came from, when the caller says so. */
export const from = (source?: string): Params => (source ? { [AnalyticsParams.SOURCE]: source } : {});

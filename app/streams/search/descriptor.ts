import { AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { type StreamDescriptor, StreamType } from '../types';

export const SEARCH_STREAM = 'search';

/** The articles that a text finds. Every search of the app fills this one stream. */
export const createStream = (query: string): StreamDescriptor => {
  const analyticsParams = { [AnalyticsParams.QUERY]: query };
  return {
    name: SEARCH_STREAM,
    type: StreamType.SEARCH,
    query,
    pagingAnalyticsProps: { analyticsName: AnalyticsEvents.SEARCH_PAGE, analyticsParams },
    refreshAnalyticsProps: { analyticsName: AnalyticsEvents.SEARCH_REFRESH, analyticsParams },
  };
};

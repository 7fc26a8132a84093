/*
 * Describes a keyword's articles as a stream and starts to load them when the navigation to their
 * list is seen. The epic builds the descriptor from the route's payload, lets go of a stream that
 * the store knows already, and requests the rest. The screen derives its own descriptor from the
 * same data with the same function.
 */
import { catchError, filter, map } from 'rxjs';
import { AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { ofType, unhandledError } from '../../core';
import type { Effect } from '../../core/types';
import { isRoute, RouteNames } from '../../navigation';
import { ArticleStreamActions } from '../state/actions';
import { isKnownStream } from '../state/selectors';
import { type StreamDescriptor, StreamType } from '../types';

/** As the route to a keyword's list names it. */
export interface Keyword {
  id?: string;
  name: string;
  group: string;
  keyword: string;
}

/**
 * An empty `id` gives way to `name` as well. Screen and epic must arrive at the same name, since
 * the store finds the stream by it.
 */
export const keywordStream = ({ id, name, group, keyword }: Keyword): StreamDescriptor => {
  const analyticsParams = { [AnalyticsParams.TAG]: keyword };
  return {
    name: id || name,
    type: StreamType.KEYWORD,
    keyword,
    group,
    pagingAnalyticsProps: { analyticsName: AnalyticsEvents.TAG_PAGE, analyticsParams },
    refreshAnalyticsProps: { analyticsName: AnalyticsEvents.TAG_REFRESH, analyticsParams },
  };
};

/** The articles of a tapped keyword are on their way while its page is drawn. */
const loadTappedKeyword: Effect = (action$, state$) =>
  action$.pipe(
    ofType(RouteNames.NAVIGATE),
    filter(isRoute(RouteNames.KeywordList)),
    filter(({ payload }) => Boolean(payload.data?.stream)),
    map(({ payload }) => keywordStream(payload.data?.stream)),
    filter(({ name }) => !isKnownStream(state$.value, name)),
    map(ArticleStreamActions.streamLoadRequested),
    catchError(unhandledError),
  );

export const KeywordEpics = { loadTappedKeyword };

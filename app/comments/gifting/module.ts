/*
 * Remembers the article of the last opened gift link and logs that it was read. One
 * `GIFTED_ARTICLE` action drives both: the reducer stores its article, and the epic writes the
 * analytics event.
 */
import { catchError, ignoreElements, tap } from 'rxjs';
import { Analytics, AnalyticsData, AnalyticsEvents, generateArticleAnalyticsParams } from '../../analytics';
import { ofType, unhandledError } from '../../core';
import type { Effect, KnownAction, ReduxModule } from '../../core/types';
import type { ArticleSummary } from '../../framework';
import { GIFTED_ARTICLE } from './actions';

interface GiftingState {
  /** Of the last gift link that opened. */
  article: ArticleSummary | null;
}

declare module '../../core/types' {
  interface RootState {
    gifting: GiftingState;
  }
}

const giftingReducer = (state: GiftingState = { article: null }, action: KnownAction): GiftingState =>
  action.type === GIFTED_ARTICLE ? { article: action.payload.article } : state;

/**
 * `ignoreElements` lets nothing out: an epic's output is dispatched, so the action would otherwise
 * come round again without end.
 */
const giftingEpic: Effect = (actions) =>
  actions.pipe(
    ofType(GIFTED_ARTICLE),
    tap(({ payload }) => {
      const params = generateArticleAnalyticsParams(payload.article);
      Analytics.logEvent(new AnalyticsData(AnalyticsEvents.ARTICLE_LOCKED_SHARE_READ, params));
    }),
    ignoreElements(),
    catchError(unhandledError),
  );

export const GiftingReduxModule: ReduxModule = {
  epics: { giftingEpic },
  reducers: { gifting: giftingReducer },
  persistedStateKeys: [],
  attach: () => {},
};

/*
 * Gathers what the reader has seen on a screen and logs it later, one event for each entry.
 * Reports of visible articles and links are merged into the record at `Analytics.currentScreen`;
 * while there is no current screen they are dropped. When the screen ends, the tracking actions
 * bring that record back, and its entries are logged if the matching feature is switched on.
 * Storing does not depend on those switches.
 */
import { catchError, filter, map } from 'rxjs';
import { ArticleActionTypes, type VisibleLink } from '../../article';
import { ofType, unhandledError } from '../../core';
import { AppFeatures } from '../../core/config';
import type { Effect } from '../../core/types';
import { ArticleStreamConstants, type ArticlesVisibleReport } from '../../streams';
import { getArticleLockedState } from '../ArticleAnalyticsHelpers';
import { Analytics } from '../dispatcher/Analytics';
import { AnalyticsData } from '../dispatcher/AnalyticsData';
import { AnalyticsEvents, AnalyticsParams } from '../names';
import { AnalyticsPipelineActions as actions, type ScreenViewRecord, AnalyticsPipelineTypes as types } from './actions';

/** The list may have grown while it was looked at: every entry gets its largest length. */
export const updateTotals = (report: ArticlesVisibleReport): ArticlesVisibleReport => {
  // Totals of 4 and 9 give 9 for every entry. The 0 covers an empty report, for which `Math.max`
  // would return -Infinity.
  const total = Math.max(0, ...report.articles.map((entry) => entry.total));
  return { ...report, articles: report.articles.map((entry) => ({ ...entry, total })) };
};

/**
 * Leaves the entries whose key is not yet known, in the order reported: with 7 and 8 known, a
 * report of 8 and 9 gives 9. It compares with the known entries, not within the report.
 */
const newOnes = <Entry>(known: Entry[], reported: Entry[], keyOf: (entry: Entry) => unknown) => {
  const keys = new Set(known.map(keyOf));
  return reported.filter((entry) => !keys.has(keyOf(entry)));
};

/** Keeps on the current view which articles the reader has seen in its stream. */
const storeArticleVisibleEvent: Effect = (action$) =>
  action$.pipe(
    ofType(ArticleStreamConstants.ARTICLES_VISIBLE_IN_STREAM),
    filter(() => Analytics.currentScreen !== undefined),
    map(({ payload: report }) => {
      // The filter above has just dropped the case without a screen, which the cast relies on.
      const screen = Analytics.currentScreen as ScreenViewRecord;
      const seen = screen.articlesVisibleInStream;
      // Added in place, so the current screen itself grows. An entry seen again keeps its first
      // position and date, and the stream of the first report stands for the whole view. The list
      // was copied when first stored, so pushing leaves that action's payload alone.
      if (seen) seen.articles.push(...newOnes(seen.articles, report.articles, ({ article }) => article.id));
      else screen.articlesVisibleInStream = { ...report, articles: [...report.articles] };
      return actions.storedArticlesVisibleInStream(screen);
    }),
    catchError(unhandledError),
  );

/**
 * Works as for articles, but the address is the key: two links to one article count separately if
 * their addresses differ.
 */
const storeArticleLinkVisibleEvent: Effect = (action$) =>
  action$.pipe(
    ofType(ArticleActionTypes.ARTICLE_LINK_VISIBLE),
    filter(() => Analytics.currentScreen !== undefined),
    map(({ payload: report }) => {
      const screen = Analytics.currentScreen as ScreenViewRecord;
      const seen = screen.articleLinksVisible;
      if (seen) seen.links.push(...newOnes(seen.links, report.links, ({ url }) => url));
      else screen.articleLinksVisible = { ...report, links: [...report.links] };
      return actions.storedArticleLinksVisibleInArticle(screen);
    }),
    catchError(unhandledError),
  );

/**
 * Both kinds carry an article and a date, which is all that the two helpers below read.
 */
type Seen = ArticlesVisibleReport['articles'][number] | VisibleLink;

/**
 * Missing values are sent as empty text, so the three parameters are present in each event.
 */
const aboutArticle = ({ article }: Seen) => ({
  [AnalyticsParams.ARTICLE_ID]: article.id ?? '',
  [AnalyticsParams.PERMATITLE]: article.permatitle ?? '',
  [AnalyticsParams.BREADCRUMB]: article.categoryBreadcrumb ?? '',
});

/** When it came into sight, not when the screen was left. */
const whenSeen = ({ date }: Seen) => {
  // The ended record went through JSON, so the date may be a string by now; `new Date` takes both
  // forms. A date that can't be parsed makes `toISOString` throw.
  const time = new Date(date).toISOString();
  return { [AnalyticsParams.TIME_STAMP]: time, [AnalyticsParams.EVENT_DATE]: time };
};

const trackArticlesVisibleInStreamEpic: Effect = (action$) =>
  action$.pipe(
    ofType(types.TRACK_ARTICLES_VISIBLE_IN_STREAM),
    filter(() => AppFeatures.TRACK_ARTICLES_VISIBLE_IN_STREAM),
    map(({ payload }) => {
      // `screenViewEndEpic` sends this action when the record has a report, so the cast holds for
      // it.
      const { stream, articles } = payload.articlesVisibleInStream as ArticlesVisibleReport;
      for (const entry of articles) {
        // Two sections are told apart here: the article's own category and the stream in which it
        // was seen.
        const params = {
          ...aboutArticle(entry),
          [AnalyticsParams.ARTICLE_STATE]: getArticleLockedState(entry.article),
          [AnalyticsParams.STREAM_BREADCRUMB]: stream,
          [AnalyticsParams.STREAM_POSITION]: entry.position,
          ...whenSeen(entry),
        };
        Analytics.logEvent(new AnalyticsData(AnalyticsEvents.ARTICLE_STREAM_VISIBLE, params));
      }
      return actions.trackedArticlesVisibleInStream(payload);
    }),
    catchError(unhandledError),
  );

const trackArticleLinkVisible: Effect = (action$) =>
  action$.pipe(
    ofType(types.TRACK_ARTICLE_LINKS_VISIBLE_IN_ARTICLE),
    filter(() => AppFeatures.TRACK_ARTICLE_LINKS_VISIBLE),
    map(({ payload }) => {
      // A record without links logs nothing, and the tracked action still follows.
      for (const entry of payload.articleLinksVisible?.links ?? []) {
        const params = {
          ...aboutArticle(entry),
          // Unlike in streams, an article without a lock status counts as unlocked here.
          [AnalyticsParams.ARTICLE_STATE]: entry.article.lockStatus?.isLocked ? 'locked' : 'unlocked',
          [AnalyticsParams.LINK_POSITION]: entry.position,
          [AnalyticsParams.URL]: entry.url,
          ...whenSeen(entry),
        };
        Analytics.logEvent(new AnalyticsData(AnalyticsEvents.ARTICLE_LINK_VISIBLE, params));
      }
      return actions.trackedArticleLinksVisibleInArticle(payload);
    }),
    catchError(unhandledError),
  );

export const VisibleArticleEpics = {
  storeArticleLinkVisibleEvent,
  storeArticleVisibleEvent,
  trackArticleLinkVisible,
  trackArticlesVisibleInStreamEpic,
};

/*
 * Names the analytics actions and builds their creators: some are bare signals, others carry an
 * event's data or the record of a screen view. The view actions share one record type, so the same
 * shape serves from the first report of a screen through its start and end. ScreenView dispatches
 * the first of them with a copy of its parameters, so values completed later in that map don't
 * reach its props.
 */
import type { VisibleLink } from '../../article';
import { carrying, plain } from '../../core';
import type { MadeBy } from '../../core/types';
import type { ArticlesVisibleReport } from '../../streams';
import type { AnalyticsData } from '../dispatcher/AnalyticsData';

/** One view of one screen, from its start until the next one's. */
export interface ScreenViewRecord {
  /** A label for people. */
  name: string;
  /** Without one the record ends the view before it and is not a view itself. */
  analyticsName?: string;
  /** The very map that is logged: afterwards it holds the completed values. */
  analyticsParams?: Record<string, unknown>;
  /**
   * ScreenView makes an id on each drawing but sends it only with a view that counts as new, so
   * many ids are never used.
   */
  pageViewUUID: string;
  /**
   * Optional, since ScreenView dispatches its record without it.
   */
  articlesVisibleInStream?: ArticlesVisibleReport;
  /**
   * Absent differs from an empty list: the member can be missing, but if it is there it has links.
   */
  articleLinksVisible?: { links: VisibleLink[] };
}

/**
 * as const keeps each value a literal type, which lets a comparison with action.type pick out the
 * matching payload.
 */
export const AnalyticsPipelineTypes = {
  ANALYTICS_INITIALIZE_REQUESTED: 'analytics/ANALYTICS_INITIALIZE_REQUESTED',
  ANALYTICS_READY: 'analytics/ANALYTICS_READY',
  ANALYTICS_INITIALIZED: 'analytics/ANALYTICS_INITIALIZED',
  LOG_SCREEN_VIEW: 'analytics/LOG_SCREEN_VIEW',
  LOG_EVENT: 'analytics/LOG_EVENT',
  SCREEN_VIEW: 'analytics/SCREEN_VIEW',
  SCREEN_VIEW_START: 'analytics/SCREEN_VIEW_START',
  SCREEN_VIEW_STARTED: 'analytics/SCREEN_VIEW_STARTED',
  SCREEN_VIEW_END: 'analytics/SCREEN_VIEW_END',
  SCREEN_VIEW_ENDED: 'analytics/SCREEN_VIEW_ENDED',
  STORED_ARTICLES_VISIBLE_IN_STREAM: 'analytics/STORED_ARTICLES_VISIBLE_IN_STREAM',
  TRACK_ARTICLES_VISIBLE_IN_STREAM: 'analytics/TRACK_ARTICLES_VISIBLE_IN_STREAM',
  TRACKED_ARTICLES_VISIBLE_IN_STREAM: 'analytics/TRACKED_ARTICLES_VISIBLE_IN_STREAM',
  STORED_ARTICLE_LINKS_VISIBLE_IN_ARTICLE: 'analytics/STORED_ARTICLE_LINKS_VISIBLE_IN_ARTICLE',
  TRACK_ARTICLE_LINKS_VISIBLE_IN_ARTICLE: 'analytics/TRACK_ARTICLE_LINKS_VISIBLE_IN_ARTICLE',
  TRACKED_ARTICLE_LINKS_VISIBLE_IN_ARTICLE: 'analytics/TRACKED_ARTICLE_LINKS_VISIBLE_IN_ARTICLE',
  FIREBASE_ANALYTICS_USER_UPDATED: 'analytics/FIREBASE_ANALYTICS_USER_UPDATED',
  CUSTOM_HOME_TAB_EVENT_FINISHED: 'analytics/CUSTOM_HOME_TAB_EVENT_FINISHED',
  ENABLE_ALL_EVENTS: 'analytics/ENABLE_ALL_EVENTS',
  ENABLE_ALL_EVENTS_COMPLETED: 'analytics/ENABLE_ALL_EVENTS_COMPLETED',
  DISABLE_ALL_EVENTS: 'analytics/DISABLE_ALL_EVENTS',
  DISABLE_ALL_EVENTS_COMPLETED: 'analytics/DISABLE_ALL_EVENTS_COMPLETED',
} as const;

const types = AnalyticsPipelineTypes;

/**
 * A plain creator takes no payload, a carrying one does. The type in angle brackets after the call
 * only fixes the payload's type and does nothing at run time.
 */
export const AnalyticsPipelineActions = {
  analyticsInitializeRequested: plain(types.ANALYTICS_INITIALIZE_REQUESTED),
  analyticsReady: plain(types.ANALYTICS_READY),
  analyticsInitialized: plain(types.ANALYTICS_INITIALIZED),
  logScreenView: carrying(types.LOG_SCREEN_VIEW)<AnalyticsData>,
  logEvent: carrying(types.LOG_EVENT)<AnalyticsData>,
  screenView: carrying(types.SCREEN_VIEW)<ScreenViewRecord>,
  screenViewStart: carrying(types.SCREEN_VIEW_START)<ScreenViewRecord>,
  screenViewStarted: carrying(types.SCREEN_VIEW_STARTED)<ScreenViewRecord>,
  screenViewEnd: carrying(types.SCREEN_VIEW_END)<ScreenViewRecord>,
  screenViewEnded: carrying(types.SCREEN_VIEW_ENDED)<ScreenViewRecord>,
  storedArticlesVisibleInStream: carrying(types.STORED_ARTICLES_VISIBLE_IN_STREAM)<ScreenViewRecord>,
  trackArticlesVisibleInStream: carrying(types.TRACK_ARTICLES_VISIBLE_IN_STREAM)<ScreenViewRecord>,
  trackedArticlesVisibleInStream: carrying(types.TRACKED_ARTICLES_VISIBLE_IN_STREAM)<ScreenViewRecord>,
  storedArticleLinksVisibleInArticle: carrying(types.STORED_ARTICLE_LINKS_VISIBLE_IN_ARTICLE)<ScreenViewRecord>,
  trackArticleLinksVisibleInArticle: carrying(types.TRACK_ARTICLE_LINKS_VISIBLE_IN_ARTICLE)<ScreenViewRecord>,
  trackedArticleLinksVisibleInArticle: carrying(types.TRACKED_ARTICLE_LINKS_VISIBLE_IN_ARTICLE)<ScreenViewRecord>,
  enableAllEvents: plain(types.ENABLE_ALL_EVENTS),
  enableAllEventsCompleted: plain(types.ENABLE_ALL_EVENTS_COMPLETED),
  disableAllEvents: plain(types.DISABLE_ALL_EVENTS),
  disableAllEventsCompleted: plain(types.DISABLE_ALL_EVENTS_COMPLETED),
};

/**
 * Merges into the shared interface under its own member; the type is derived from the table above,
 * so the two can't drift apart.
 */
declare module '../../core/types' {
  interface Actions {
    analytics: MadeBy<typeof AnalyticsPipelineActions>;
  }
}

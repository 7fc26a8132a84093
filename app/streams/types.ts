import type { ArticleSummary } from '../framework';

export const StreamType = {
  CATEGORY: 'category',
  KEYWORD: 'keyword',
  SEARCH: 'search',
  /** Never fetched. */
  NONE: 'none',
} as const;
export type StreamType = (typeof StreamType)[keyof typeof StreamType];

/** Lies over the event that a list logs by itself. */
interface AnalyticsOverride {
  analyticsName?: string;
  analyticsParams?: Record<string, unknown>;
}

/** What a screen asks for: made once per stream and kept while the stream is shown. */
export interface StreamDescriptor {
  /** The stream's key in the store; of a home stream the site entry's url. */
  name: string;
  type: StreamType;
  /** Counted from 1, which is also what an absent page means. */
  page?: number;
  query?: string;
  group?: string;
  keyword?: string;
  pagingAnalyticsProps?: AnalyticsOverride;
  refreshAnalyticsProps?: AnalyticsOverride;
}

export interface RefreshRequest extends StreamDescriptor {
  /** The articles stand until others come, and stay if none do. */
  keepsArticles?: boolean;
  /** Nobody has asked for it: if it fails, the articles are shown again, and are still outdated. */
  isAutomatic?: boolean;
}

/** The stream the reader looks at now. */
export interface StreamActivation {
  source: string;
  stream: string;
  type: string;
  siteId: string;
  seoTitle?: string;
}

export interface StreamState {
  stream: string;
  /** A refresh is on its way. */
  refreshing: boolean;
  /** A refresh or a further page is on its way. */
  requesting: boolean;
  /** The first page has not arrived yet. */
  loading: boolean;
  endOfStream: boolean;
  /** The first page that was asked for last never came. */
  hasFailed: boolean;
  /** The app has been left for a while since these articles came. */
  isOutdated: boolean;
  /** The last page that has arrived. A first page that replaces the articles is page 1 again. */
  page: number;
  /** All pages so far, each article once. */
  articles: readonly ArticleSummary[];
}

export interface ArticleStreamsState {
  activeStream: string | null;
  streams: Record<string, StreamState>;
}

export interface SiteState {
  /** A key of the configured site tree. */
  selected: string;
}

export interface ContentTabsState {
  selectedIndex: number;
}

interface VisibleArticle {
  article: ArticleItem;
  /** Its place among the articles of the list, counted from 1. */
  position: number;
  total: number;
  date: Date;
}

export interface ArticlesVisibleReport {
  stream: string;
  articles: VisibleArticle[];
}

export const WidgetType = {
  AD: 'Ad',
  ARTICLE: 'Article',
  IN_FOCUS: 'InFocus',
  NOTIFICATION: 'Notification',
  MARKET: 'Market',
  TIMER: 'Timer',
  ELECTION_RESULT: 'ElectionResult',
  STREAM_TICKER: 'StreamTicker',
  MATRIC_RESULTS_SIGNUP: 'MatricResultsSignup',
  MATRIC_RESULTS_SEARCH: 'MatricResultsSearch',
} as const;

/** One row of a stream list. Type and key come from the layout; the rest is the article's or the widget's. */
export interface StreamItem {
  key: string;
  type: string;
  [field: string]: unknown;
}
export type ArticleItem = ArticleSummary & { key: string; type: typeof WidgetType.ARTICLE };

/** One entry of a layout: takes articles, or stands for one advert or widget. */
export interface TemplateSection {
  type: string;
  /** How many articles it takes; without a count, all that remain. */
  count?: number;
  position?: number;
  data?: { stream: string; key: string; [field: string]: unknown };
}

declare module '../core/types' {
  interface RootState {
    articleStreams: ArticleStreamsState;
    site: SiteState;
    contentTabs: ContentTabsState;
  }
}

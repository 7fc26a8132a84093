import { isLocked } from '../core';
import type { ArticleSummary } from '../framework';
import { Analytics } from './dispatcher/Analytics';
import { AnalyticsData, type AnalyticsParameters } from './dispatcher/AnalyticsData';
import { AnalyticsEvents, AnalyticsParams, AnalyticsScreens, siteNamePlaceholder } from './names';

type Described = Partial<ArticleSummary> & { originalDeeplinkUrl?: string };

export const getArticleLockedState = (article?: Described | null) => (isLocked(article) ? 'locked' : 'unlocked');

/** The parameters of every record about an article. The extra ones replace those of the same name. */
export const generateArticleAnalyticsParams = (
  article?: Described | null,
  extra: AnalyticsParameters = {},
): AnalyticsParameters => ({
  [AnalyticsParams.ARTICLE_ID]: article?.id ?? '',
  [AnalyticsParams.ARTICLE_STATE]: getArticleLockedState(article),
  [AnalyticsParams.PERMATITLE]: article?.permatitle ?? '',
  [AnalyticsParams.PERMATITLE_UTM]: article?.originalDeeplinkUrl ?? '',
  [AnalyticsParams.BREADCRUMB]: article?.categoryBreadcrumb ?? '',
  [AnalyticsParams.IS_BREAKING_NEWS]: String(article?.isBreakingNews === true),
  [AnalyticsParams.IS_EXCLUSIVE]: String(article?.isExclusiveNews === true),
  ...extra,
});

/** A press that logs its event first. */
export const onPressWithAnalytics =
  <Args extends unknown[]>(
    handler: ((...args: Args) => void) | undefined,
    event: string,
    params?: AnalyticsParameters,
  ) =>
  (...args: Args) => {
    Analytics.logEvent(new AnalyticsData(event, { ...params }));
    handler?.(...args);
  };

/** The view of a section. Streams on the home tab are reported by it. */
export const createCategoryViewEvent = ({ url, seoTitle }: { url: string; seoTitle?: string }) =>
  new AnalyticsData(AnalyticsScreens.CATEGORY, {
    [AnalyticsParams.BREADCRUMB]: url,
    [AnalyticsParams.SCREEN_NAME]: seoTitle || `${url} | ${siteNamePlaceholder}`,
  });

export const createSubscribePayNowEvent = () => new AnalyticsData(AnalyticsEvents.SUBSCRIBE_PAY_NOW);

import type { ArticleSummary } from '../framework';
import { AnalyticsParams } from './names';

type Described = Partial<ArticleSummary> & { originalDeeplinkUrl?: string };

/** An article without a lock status counts as locked. */
export const getArticleLockedState = (article?: Described | null) =>
  article?.lockStatus?.isLocked === false ? 'unlocked' : 'locked';

/** What every record about an article tells of it; the extra parameters lie over that. */
export const generateArticleAnalyticsParams = (
  article?: Described | null,
  extra: Record<string, unknown> = {},
): Record<string, unknown> => ({
  [AnalyticsParams.ARTICLE_ID]: article?.id ?? '',
  [AnalyticsParams.ARTICLE_STATE]: getArticleLockedState(article),
  [AnalyticsParams.PERMATITLE]: article?.permatitle ?? '',
  [AnalyticsParams.PERMATITLE_UTM]: article?.originalDeeplinkUrl ?? '',
  [AnalyticsParams.BREADCRUMB]: article?.categoryBreadcrumb ?? '',
  [AnalyticsParams.IS_BREAKING_NEWS]: String(article?.isBreakingNews === true),
  [AnalyticsParams.IS_EXCLUSIVE]: String(article?.isExclusiveNews === true),
  ...extra,
});

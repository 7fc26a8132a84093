import { type AnalyticsParameters, AnalyticsParams } from '../../analytics';
import type { ArticleSummary } from '../../framework';

/** `weight` is the title's share of the strip's width. All keys but the first are those of `RaceSessionEnum`. */
export const raceTabs = [
  { key: 'LIVE_FEED', title: 'LIVE FEED', weight: 2 },
  { key: 'RACE', title: 'RACE', weight: 1 },
  { key: 'GRID', title: 'GRID', weight: 1 },
  { key: 'QUALIFYING_3', title: 'QUALIFYING 3', weight: 2 },
  { key: 'QUALIFYING_2', title: 'QUALIFYING 2', weight: 2 },
  { key: 'QUALIFYING_1', title: 'QUALIFYING 1', weight: 2 },
  { key: 'PRACTICE_3', title: 'PRACTICE 3', weight: 2 },
  { key: 'PRACTICE_2', title: 'PRACTICE 2', weight: 2 },
  { key: 'PRACTICE_1', title: 'PRACTICE 1', weight: 2 },
] as const;

export type FormulaOneTab = (typeof raceTabs)[number]['key'];

export interface Tracked {
  analyticsParams: AnalyticsParameters;
}

/** The reports know it by this spelling. */
const UNKNOWN = 'unkown';

export const paramsOf = ({ id, categoryBreadcrumb, permatitle }: ArticleSummary): AnalyticsParameters => ({
  [AnalyticsParams.ARTICLE_ID]: id ?? UNKNOWN,
  [AnalyticsParams.BREADCRUMB]: categoryBreadcrumb ?? UNKNOWN,
  [AnalyticsParams.PERMATITLE]: permatitle ?? UNKNOWN,
});

export const withTab = (params: AnalyticsParameters, tab: string) => ({ ...params, [AnalyticsParams.TAB]: tab });

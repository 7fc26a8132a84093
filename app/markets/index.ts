import type { RootState } from '../core/types';
import type { MarketSite } from './marketSites';

export type { MarketSite } from './marketSites';

/** The first configured market page of this type. */
export const getMarketSiteByType = (state: RootState, type: string): MarketSite | undefined =>
  state.config.markets?.find((market) => market.type === type);

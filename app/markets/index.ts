export { MarketsActions, MarketsTypes } from './actions';
export type { MarketSite } from './marketSites';
export { MarketSelectors } from './selectors';
export { MarketTypes } from './types';

export { AdContext } from './ads/AdContext';
export { AdEntry } from './ads/AdEntry';
export { ArticleAd, type ArticleAdProps } from './ads/ArticleAd';
export { ComponentAd, StickyAd } from './ads/pageAds';
export { AdContainer, StreamAd, type StreamAdProps } from './ads/StreamAd';
export { AdCache } from './ads/slotHeights';
export type { AdEntryProps } from './ads/types';
export { ScreenView } from './pipeline/ScreenView';

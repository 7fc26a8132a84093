export { AdContext } from './ads/AdContext';
export { AdEntry } from './ads/AdEntry';
export { ArticleAd } from './ads/ArticleAd';
export { Interstitial } from './ads/Interstitial';
export { ComponentAd, StickyAd } from './ads/pageAds';
export { AdContainer, StreamAd } from './ads/StreamAd';
export { AdCache } from './ads/slotHeights';
export { ScreenView } from './pipeline/ScreenView';
export { TrackingPixel } from './pixels/TrackingPixel';

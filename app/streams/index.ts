export { articleThumb, ImageSize, isLive, isLocked, summaryToArticleCardProps } from './cards/cardProps';
export { useIsSubscribeInverted } from './cards/subscribeInverted';
export { rowKey } from './list/rowKey';
export { childPages, getHomePages } from './site/pages';
export {
  ContentTabConstants,
  contentTabsState,
  pageChange,
  SELECT_SITE,
  selectedIndex,
  selectSite,
  setIndex,
} from './site/slices';
export { ArticleStreamActions, ArticleStreamConstants } from './state/actions';
export {
  ArticleStreamSelectors,
  getActiveStream,
  getArticleStreamProps,
  getStream,
  getStreams,
} from './state/selectors';
export * from './types';

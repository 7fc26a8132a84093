export { articleThumb, ImageSize, isLive, summaryToArticleCardProps } from './cards/cardProps';
export type { DiscoverSectionModel } from './discover/layout';
export { rowKey } from './list/rowKey';
export { createStream } from './search/descriptor';
export * from './site';
export { ArticleStreamActions, ArticleStreamConstants } from './state/actions';
export {
  ArticleStreamSelectors,
  getActiveStream,
  getArticleStreamProps,
  getStream,
  getStreams,
} from './state/selectors';
export type { StreamConfigEntry } from './template/StreamTemplate';
export * from './types';

export { ArticleListCardActionBar } from './cards/ActionBar';
export { ArticleStreamContext, BookmarkContainer } from './cards/ArticleCardContainer';
export { Decoration, ForSubscribers, LiveIndicator, UnlockedIcon } from './cards/badges';
export { StandardArticleListCard } from './cards/StandardArticleListCard';
export { SiteConfigArticleStream } from './home/SiteConfigArticleStream';
export { URLView } from './home/URLView';
export { ArticleStream, type ArticleStreamProps } from './list/ArticleStream';
export { ArticleStreamPlaceholder, Empty, Offline } from './list/statusViews';
export { VisibilityContext, VisibilityListener } from './list/visibility';

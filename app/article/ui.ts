export { ArticlePlaceholder } from './page/ArticlePlaceholder';
export { ArticleViewSelector } from './page/ArticleViewSelector';
export { ArticleScreen } from './screens/ArticleScreen';
export { ArticleTabsScreen } from './screens/ArticleTabsScreen';

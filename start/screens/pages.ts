import { ArticleScreen, ArticleTabsScreen, ListenToArticlesScreen, WebBrowserScreen } from '../../app/article/ui';
import { BookmarksTab } from '../../app/comments/ui';
import type { Page } from '../../app/navigation';
import { RouteNames } from '../../app/navigation/routeNames';
import { ArticleListScreen, KeywordListScreen } from '../../app/streams/ui';

/** Full screens with a header. One line per screen, once it is built; its title stands in stacks/titles.ts. */
export const pages: Page[] = [
  {
    name: RouteNames.Article,
    component: ArticleScreen,
    options: ArticleScreen.navigationOptions,
    opensOverDialogs: true,
  },
  { name: RouteNames.ArticleTabs, component: ArticleTabsScreen, options: ArticleTabsScreen.navigationOptions },
  {
    name: RouteNames.WebBrowser,
    component: WebBrowserScreen,
    options: WebBrowserScreen.navigationOptions,
    opensOverDialogs: true,
  },
  {
    name: RouteNames.ListenToArticles,
    component: ListenToArticlesScreen,
    options: ListenToArticlesScreen.navigationOptions,
  },
  { name: RouteNames.ArticleList, component: ArticleListScreen, options: ArticleListScreen.navigationOptions },
  { name: RouteNames.KeywordList, component: KeywordListScreen, options: KeywordListScreen.navigationOptions },
  { name: RouteNames.BookmarksScreen, component: BookmarksTab, options: BookmarksTab.navigationOptions },
];

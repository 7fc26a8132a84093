import { ArticleScreen, ArticleTabsScreen, ListenToArticlesScreen, WebBrowserScreen } from '../../article/ui';
import { BookmarksTab } from '../../comments/ui';
import { ArticleListScreen, KeywordListScreen } from '../../streams/ui';
import { RouteNames } from '../routeNames';
import type { Screen } from './types';

export interface Page extends Screen {
  /** Opened from a dialog it stands over that dialog, which keeps what was typed in it. */
  opensOverDialogs?: boolean;
}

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

import { BookmarksTab } from '../../app/comments/ui';
import type { Tab } from '../../app/navigation';
import { RouteNames } from '../../app/navigation/routeNames';
import { DiscoverTab, HomeScreen, SearchTab } from '../../app/streams/ui';

/** What the bottom tabs show. One line per tab, once its screen is built; the bar knows their order and icons. */
export const tabs: Tab[] = [
  { name: RouteNames.StreamsTab, component: HomeScreen, options: HomeScreen.navigationOptions },
  { name: RouteNames.SearchTab, component: SearchTab, options: SearchTab.navigationOptions },
  { name: RouteNames.DiscoverTab, component: DiscoverTab, options: DiscoverTab.navigationOptions },
  { name: RouteNames.BookmarksTab, component: BookmarksTab, options: BookmarksTab.navigationOptions },
];

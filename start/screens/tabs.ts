import { BookmarksTab } from '../../app/comments/bookmarks/BookmarksTab';
import type { Tab } from '../../app/navigation';
import { RouteNames } from '../../app/navigation/routeNames';
import { ProfileTab } from '../../app/profile/tab/ProfileTab';
import { TabIcon } from '../../app/profile/tab/TabIcon';
import { DiscoverTab } from '../../app/streams/discover/DiscoverTab';
import { SearchTab } from '../../app/streams/search/SearchTab';

/** The bottom tabs beside home. One line per tab, and its name in home.ts; the bar knows their order and icons. */
export const tabs = [
  { name: RouteNames.SearchTab, component: SearchTab, options: SearchTab.navigationOptions },
  { name: RouteNames.DiscoverTab, component: DiscoverTab, options: DiscoverTab.navigationOptions },
  { name: RouteNames.BookmarksTab, component: BookmarksTab, options: BookmarksTab.navigationOptions },
  { name: RouteNames.ProfileTab, component: ProfileTab, options: ProfileTab.navigationOptions, icon: TabIcon },
] satisfies Tab[];

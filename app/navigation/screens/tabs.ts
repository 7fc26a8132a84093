import type { ComponentType } from 'react';
import { BookmarksTab } from '../../comments/ui';
import { DiscoverTab, HomeScreen, SearchTab } from '../../streams/ui';
import { RouteNames } from '../routeNames';
import type { Screen } from './types';

export interface Tab extends Screen {
  /** Drawn in place of the bar's own icon. */
  icon?: ComponentType<{ color: string; size: number }>;
}

/** What the bottom tabs show. One line per tab, once its screen is built; the bar knows their order and icons. */
export const tabs: Tab[] = [
  { name: RouteNames.StreamsTab, component: HomeScreen, options: HomeScreen.navigationOptions },
  { name: RouteNames.SearchTab, component: SearchTab, options: SearchTab.navigationOptions },
  { name: RouteNames.DiscoverTab, component: DiscoverTab, options: DiscoverTab.navigationOptions },
  { name: RouteNames.BookmarksTab, component: BookmarksTab, options: BookmarksTab.navigationOptions },
];

import { AnalyticsEvents, AnalyticsParams, AnalyticsScreens, FirebaseScreenNames } from '../../analytics';
import { PlatformConstants } from '../../core/config';
import type { GlyphName } from '../../ui';
import { createIdFromPrefix, mainTabsTestIds } from '../../ui/testIds';
import { RouteNames } from '../routeNames';

type Slot = 'home' | 'search' | 'discover' | 'bookmarks' | 'profile';

export interface TabFacts {
  /** Names the tab's icon among the product's constants and its label among the configured texts. */
  slot: Slot;
  testID: string;
  /** The screen view of the tab; the home tab sends those of its streams instead. */
  analyticsName?: string;
  analyticsParams?: Record<string, unknown>;
}

const view = (analyticsName: string, screenName: string) => ({
  analyticsName,
  analyticsParams: { [AnalyticsParams.SCREEN_NAME]: screenName },
});

/** The bar from left to right. */
export const tabFacts: Record<string, TabFacts> = {
  [RouteNames.StreamsTab]: { slot: 'home', testID: createIdFromPrefix(mainTabsTestIds.MAIN_TABS_HOME) },
  [RouteNames.SearchTab]: {
    slot: 'search',
    testID: createIdFromPrefix(mainTabsTestIds.SEARCH_TAB),
    ...view(AnalyticsScreens.SEARCH, FirebaseScreenNames.SEARCH),
  },
  [RouteNames.DiscoverTab]: {
    slot: 'discover',
    testID: createIdFromPrefix(mainTabsTestIds.TAB_BAR_, RouteNames.DiscoverTab),
    ...view(AnalyticsScreens.DISCOVER, FirebaseScreenNames.DISCOVER),
  },
  [RouteNames.BookmarksTab]: {
    slot: 'bookmarks',
    testID: createIdFromPrefix(mainTabsTestIds.BOOKMARKS_TAB),
    ...view(AnalyticsScreens.BOOKMARKS, FirebaseScreenNames.BOOKMARKS),
  },
  [RouteNames.ProfileTab]: {
    slot: 'profile',
    testID: createIdFromPrefix(mainTabsTestIds.PROFILE_TAB_ICON),
    ...view(AnalyticsScreens.PROFILE, FirebaseScreenNames.PROFILE),
  },
};

export const iconOf = ({ slot }: TabFacts) => PlatformConstants.instance.bottomTabNav[slot].icon as GlyphName;

const tabPressEvents: [routeName: string, event: string][] = [
  [RouteNames.StreamsTab, AnalyticsEvents.HOME_LINK],
  [RouteNames.EPublicationsScreen, AnalyticsEvents.EPUBLICATIONS_LINK],
  [RouteNames.DiscoverTab, AnalyticsEvents.DISCOVER_LINK],
  [RouteNames.SearchTab, AnalyticsEvents.SEARCH_LINK],
  [RouteNames.BookmarksTab, AnalyticsEvents.BOOKMARKS_LINK],
  [RouteNames.ProfileTab, AnalyticsEvents.MY_PROFILE_LINK],
];

/** The event of a pressed tab, told by its route key, which begins with the route's name. */
export const getTabAnalyticsName = (routeKey = '') => tabPressEvents.find(([name]) => routeKey.startsWith(name))?.[1];

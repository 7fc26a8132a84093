import { dispatch } from '../../core';
import { selectSite, setIndex } from '../../streams/site';
import { route } from '../actions';
import { RouteNames } from '../routeNames';
import type { RouteTracking } from '../types';

const streamsTab = (data: HomeParams | null, params?: HomeParams) =>
  route(RouteNames.HOME, data, { nestedNavigation: { screen: RouteNames.StreamsTab, params, isTab: true } });

/** What a request for the home tabs may say about the site and the section to show. */
export interface HomeParams extends RouteTracking {
  siteId?: string;
  /** The product's own site, when no `siteId` is given. */
  navigateToMainSite?: boolean;
  /** Id of a section, or the address path of its stream. */
  selectedStream?: string;
  /** Looks for a section that the site lacks in the sites above the present one. */
  shouldFallbackInParent?: boolean;
}

export const Home = (params: HomeParams = { navigateToMainSite: true }) => streamsTab(params, params);
export const SwitchToHomeTabs = (params: HomeParams = {}) => streamsTab(params, params);

/** Selects the site at once, before the returned request is dispatched. */
export const Site = (siteId: string, params?: HomeParams) => {
  dispatch(setIndex(0));
  dispatch(selectSite(siteId));
  return streamsTab(params ?? null, params);
};

export const Bookmark = () =>
  route(
    RouteNames.HOME,
    {},
    {
      requiredClaims: ['zq_bookmarks'],
      nestedNavigation: { screen: RouteNames.BookmarksTab, params: {}, isTab: true },
    },
  );

export const Profile = () => route(RouteNames.ProfileTab);
export const Discover = () => route(RouteNames.DiscoverTab);
export const ForceUpdate = () => route(RouteNames.ForceUpdate);

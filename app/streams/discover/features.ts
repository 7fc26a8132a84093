import { createContext } from 'react';
import { checkNetworkConnection, dispatch, isConnected } from '../../core';
import { configGet } from '../../core/config';
import type { Action } from '../../core/types';
import { navigateTo, RouteActions, RouteNames } from '../../navigation';
import { deepLink } from '../../navigation/links';

interface Feature {
  /** Without this screen the app can't show the feature. */
  screen: string;
  open: () => void;
}

const to = (screen: string, request: () => Action): Feature => ({ screen, open: () => navigateTo(request()) });
const onHome = (params: Parameters<typeof RouteActions.Home>[0]) =>
  to(RouteNames.StreamsTab, () => RouteActions.Home(params));
const onMarket = (type: string) => to(RouteNames.AgriculturalMarkets, () => RouteActions.AgriculturalMarketsType(type));

/** By the keys that the Discover layout names. */
export const features: Record<string, Feature> = {
  weather: to(RouteNames.Weather, RouteActions.Weather),
  traffic: to(RouteNames.TrafficTab, RouteActions.Traffic),
  bookmarks: to(RouteNames.BookmarksTab, RouteActions.Bookmark),
  newsletters: to(RouteNames.Newsletters, RouteActions.Newsletter),
  markets: to(RouteNames.Markets, RouteActions.Markets),
  comments: to(RouteNames.MyComments, () => RouteActions.MyComments()),
  sharedArticles: to(RouteNames.SharedArticles, () => RouteActions.SharedArticles()),
  listenToArticles: to(RouteNames.ListenToArticles, () => RouteActions.ListenToArticles()),
  games: to(RouteNames.Games, () => RouteActions.Games()),
  epublications: {
    screen: RouteNames.EPublicationsScreen,
    open: () => {
      dispatch(checkNetworkConnection());
      navigateTo(isConnected() ? RouteActions.EPublications() : RouteActions.EPublicationsDownloads());
    },
  },
  matricResults: {
    screen: RouteNames.WebBrowser,
    open: () => {
      const { hubUrl, hubPageTitle, hubAdUnit } = configGet().matricResults;
      void deepLink(hubUrl, undefined, undefined, hubPageTitle, hubAdUnit);
    },
  },
  zentoraElections: onHome({ selectedStream: '/Zentora/elections/', navigateToMainSite: true }),
  stelvonElections: onHome({ siteId: 'stelvonnuus', selectedStream: 'stelvonnuusplaaslikeverkiesing' }),
  podcasts: onHome({ selectedStream: '/Zentora/Podcasts/', navigateToMainSite: true }),
  afgri: onMarket('afgri'),
  amt: onMarket('amt'),
  veilingspryse: onMarket('auction'),
};

type FeatureActions = Record<string, () => void>;

export const featureActions: FeatureActions = Object.fromEntries(
  Object.entries(features).map(([key, { open }]) => [key, open]),
);

/** Outside the tab a feature's tile opens nothing. */
export const DiscoverContext = createContext<{ featureActions: FeatureActions }>({ featureActions: {} });

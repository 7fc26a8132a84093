/*
 * Ties the keys of features to functions that open their screens. Most are built by to, onHome and
 * onMarket, which wrap a route action in a function without arguments. The e-editions and the exam
 * results have steps of their own, as their target depends on the connection or the config.
 */
import { createContext } from 'react';
import { checkNetworkConnection, dispatch, isConnected } from '../../core';
import { configGet } from '../../core/config';
import type { Action } from '../../core/types';
import { navigateTo, RouteActions } from '../../navigation';
import { deepLink } from '../../navigation/links';

/**
 * A layout can name a key that has no entry, so a lookup needs a check before the call.
 */
type FeatureActions = Record<string, () => void>;

/**
 * The request runs at the press and not at load, so each press makes a new action.
 */
const to = (request: () => Action) => () => navigateTo(request());
const onHome = (params: Parameters<typeof RouteActions.Home>[0]) => to(() => RouteActions.Home(params));
const onMarket = (type: string) => to(() => RouteActions.AgriculturalMarketsType(type));

/** By the keys that the Discover layout names. */
export const featureActions: FeatureActions = {
  weather: to(RouteActions.Weather),
  traffic: to(RouteActions.Traffic),
  bookmarks: to(RouteActions.Bookmark),
  newsletters: to(RouteActions.Newsletter),
  markets: to(RouteActions.Markets),
  comments: to(RouteActions.MyComments),
  sharedArticles: to(RouteActions.SharedArticles),
  listenToArticles: to(RouteActions.ListenToArticles),
  games: to(RouteActions.Games),
  epublications: () => {
    // The press does not wait for the dispatched check: isConnected is read straight after it, and
    // without a connection the downloads open.
    dispatch(checkNetworkConnection());
    navigateTo(isConnected() ? RouteActions.EPublications() : RouteActions.EPublicationsDownloads());
  },
  matricResults: () => {
    // Read at the press, so the address and title come from the config as it is then.
    const { hubUrl, hubPageTitle, hubAdUnit } = configGet().matricResults;
    void deepLink(hubUrl, undefined, undefined, hubPageTitle, hubAdUnit);
  },
  zentoraElections: onHome({ selectedStream: '/Zentora/elections/', navigateToMainSite: true }),
  stelvonElections: onHome({ siteId: 'stelvonnuus', selectedStream: 'stelvonnuusplaaslikeverkiesing' }),
  podcasts: onHome({ selectedStream: '/Zentora/Podcasts/', navigateToMainSite: true }),
  afgri: onMarket('afgri'),
  amt: onMarket('amt'),
  veilingspryse: onMarket('auction'),
};

/** Outside the tab a feature's tile opens nothing. */
export const DiscoverContext = createContext<{ featureActions: FeatureActions }>({ featureActions: {} });

export { navigateComplete, PopStack, route } from './actions';
export { ofRoute } from './helpers';
export { isWebLink, parseUrl } from './links/address';
export { deepLink } from './links/deepLink';
export { openApp, telLink } from './links/outside';
export { goToPromo } from './links/promo';
export { getSiteByDeepLink, SiteDeepLink } from './links/siteLinks';
export { RouteNames } from './routeNames';
// The creators stand under their own names too; take them from `RouteActions` where a name is also a component's.
export * from './routes';
export * as RouteActions from './routes';
export * as NavigationService from './service';
export { getNavigator, hasScreen, isRouteOpen, navigateBack, navigateTo } from './service';
export { TabBarHeightContext, useGetTabListMarginBottomStyle } from './tabs/tabBarHeight';
export { isMainSite } from './tabs/tabPress';
export type { NavigationState, NestedNavigation, RouteAction, RouteData, RouteOptions } from './types';
export { type URLViewEntry, URLViewManager } from './URLViewManager';

export { closeModal, closeModalSuccess, fromOutside, navigateComplete, openModal, PopStack, route } from './actions';
export { beginArrival, whenAllArrived } from './arrivals';
export { isWebLink } from './links/address';
export { openApp } from './links/DeepLinkHelpers';
export { isRoute, ofRoute } from './NavigationHelpers';
export { navToMainApp } from './navToMainApp';
export { RouteNames } from './routeNames';
export * as RouteActions from './routes';
export * as NavigationService from './service';
export {
  BETWEEN_DIALOGS,
  closeRoute,
  closerOf,
  dismissModal,
  getNavigator,
  isInFront,
  isPageOverTabs,
  isRouteOpen,
  navigateBack,
  navigateTo,
} from './service';
export type { Dialog, Page, Screen, ScreenOptions, ScreenProps, Screens, Tab } from './stacks/screens';
export { TabBarHeightContext, useGetTabListMarginBottomStyle } from './tabs/tabBarHeight';
export type { ParamsOf, RouteAction, RouteOptions } from './types';
export { type URLViewEntry, URLViewManager } from './URLViewManager';

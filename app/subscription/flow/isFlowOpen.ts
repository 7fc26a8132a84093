import { getNavigator, isRouteOpen, RouteNames } from '../../navigation';

/** The reader may have left while a payment ran. */
export const isFlowOpen = () => !getNavigator() || isRouteOpen(RouteNames.SubscribeDialog);

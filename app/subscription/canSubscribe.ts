import { RouteNames } from '../navigation/routeNames';
import { hasScreen } from '../navigation/service';

/** Whether the offer can be opened, so that a button to it leads somewhere. */
export const canSubscribe = () => hasScreen(RouteNames.SubscribeDialog);

import { hasScreen, RouteNames } from '../navigation';

/** Whether the offer can be opened, so that a button to it leads somewhere. */
export const canSubscribe = () => hasScreen(RouteNames.SubscribeDialog);

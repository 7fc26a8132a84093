import type { MadeBy } from '../core/types';
import { RouteNames } from './routeNames';
import type { RouteAction, RouteData, RouteOptions } from './types';

/** The request to open a screen or dialog: `navigateTo(route(RouteNames.Alerts))`. */
export const route = <Name extends string, Data extends RouteData | null = null, Nested extends RouteData = never>(
  name: Name,
  data: Data = null as Data,
  options: RouteOptions<Nested> | null = null,
): RouteAction<Name, NoInfer<Data>, NoInfer<Nested>> => ({
  type: RouteNames.NAVIGATE,
  payload: { route: name, data, options },
});

/** The same request, for what a link or a notification brings: among the dialogs it would be lost with them. */
export const fromOutside = <Request extends RouteAction>(request: Request): Request => ({
  ...request,
  payload: { ...request.payload, options: { ...request.payload.options, isFromOutside: true } },
});

/** The request has been carried out. Features load what the opened screen needs when they see it. */
export const navigateComplete = (action: RouteAction) => ({
  type: RouteNames.NAVIGATE_COMPLETE,
  payload: action.payload,
});

export const NavigationReady = () => ({ type: RouteNames.NAVIGATION_READY, payload: null });
export const DelayNavigation = (action: RouteAction) => ({ type: RouteNames.NAVIGATION_DELAY, payload: action });

/** Back to the root of the app, and from there to the named route. */
export const PopStack = (name?: string) => ({
  type: RouteNames.POP_STACK,
  payload: { route: name },
});

export const openModal = () => ({ type: RouteNames.OPEN_MODAL });
export const closeModal = () => ({ type: RouteNames.CLOSE_MODAL });
export const closeModalSuccess = () => ({ type: RouteNames.CLOSE_MODAL_SUCCESS });

declare module '../core/types' {
  interface Actions {
    navigation: MadeBy<typeof import('./actions')>;
  }
}

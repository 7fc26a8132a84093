import {
  CommonActions,
  type NavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  StackActions,
  TabActions,
} from '@react-navigation/native';

export type Container = NavigationContainerRef<ParamListBase>;
type Params = object | undefined;

// The library opens routes under random keys. The app tells its dialogs by their keys and returns to an open
// article by its id, so the route lists are worked out here and handed to one navigator at a time.

const inside = (route: { state?: unknown }) => route.state as NavigationState | undefined;

const all = (state?: NavigationState): NavigationState[] =>
  state ? [state, ...state.routes.flatMap((route) => all(inside(route)))] : [];

const focusedFirst = (state?: NavigationState): NavigationState[] => {
  const route = state?.routes[state.index];
  return state ? [...(route ? focusedFirst(inside(route)) : []), state] : [];
};

/** The navigator that has a screen of this name. Of several, the innermost one that has the focus. */
export const holderOf = (container: Container, name: string) => {
  const root = container.getRootState();
  return [...focusedFirst(root), ...all(root)].find((state) => state.routeNames?.includes(name));
};

/** The navigator that holds what the reader sees. */
export const navigatorInFront = (container: Container) => focusedFirst(container.getRootState())[0];

/** The first open route of this name. */
export const openRoute = (container: Container, name: string) =>
  all(container.getRootState())
    .flatMap((state) => state.routes)
    .find((route) => route.name === name);

/** The navigator inside the first open route of this name. */
export const navigatorIn = (container: Container, name: string) => {
  const route = openRoute(container, name);
  return route && inside(route);
};

/** Closes what lies over a navigator. */
const uncover = (container: Container, stateKey: string) => {
  for (const state of all(container.getRootState())) {
    const at = state.routes.findIndex((route) => all(inside(route)).some((child) => child.key === stateKey));
    const above = state.routes.length - 1 - at;
    if (state.type === 'stack' && at >= 0 && above > 0) {
      container.dispatch({ ...StackActions.pop(above), target: state.key });
    }
  }
};

export const jumpToTab = (container: Container, tabs: NavigationState, name: string, params: Params) => {
  uncover(container, tabs.key);
  container.dispatch({ ...TabActions.jumpTo(name, params), target: tabs.key });
};

export const push = (container: Container, stack: NavigationState, name: string, params: Params) => {
  container.dispatch({ ...StackActions.push(name, params), target: stack.key });
  uncover(container, stack.key);
};

let openings = 0;

/** Opens a route under a key, or returns to the one that is open under it, with the new parameters, or `anew`. */
export const openUnderKey = (
  container: Container,
  stack: NavigationState,
  key: string,
  name: string,
  params: Params,
  anew = false,
) => {
  // A navigator's first route has a random key; whoever asks for it by name means that one.
  const at = stack.routes.findIndex((route) => route.key === key || (key === name && route.name === name));
  const open = stack.routes[at];
  // `path` is free for our own use, since the app keeps no addresses: it tells a route opened anew from the one of
  // the same key that is still closing.
  const opened = { key, name, params, path: String(++openings) };
  const below = open ? stack.routes.slice(0, at) : stack.routes;
  const routes = [...below, open && !anew ? { ...open, params } : opened];
  container.dispatch({ ...CommonActions.reset({ ...stack, routes, index: routes.length - 1 }), target: stack.key });
  uncover(container, stack.key);
};

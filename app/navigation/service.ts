import { CommonActions, StackActions, TabActions } from '@react-navigation/native';
import isEqual from 'fast-deep-equal';
import { Analytics } from '../analytics';
import { dispatch } from '../core';
import type { Action } from '../core/types';
import { RouteNames } from './routeNames';
import {
  type Container,
  holderOf,
  jumpToTab,
  navigatorIn,
  navigatorInFront,
  openRoute,
  openUnderKey,
  push,
} from './tree';
import type { NestedNavigation, RouteAction, RouteOptions } from './types';

/** The dialogs' stack calls the app beneath them so. */
export const MODAL_ROOT = 'App';

let container: Container | null = null;

/** The navigator hands itself over when it is ready. */
export const init = (navigator: Container) => {
  container = navigator;
};
export const setNavigationRef = init;
export const getNavigator = () => container;

/** Asks for a screen, at any time: requests made before the navigator stands are carried out as soon as it does. */
export const navigateTo = (action: Action) => {
  dispatch(action);
};

/** One step back. Does nothing at the root. */
export const navigateBack = () => {
  try {
    if (container?.canGoBack()) container.goBack();
  } catch (error) {
    console.error('Failed to go back', error);
  }
};

/** Long enough for one dialog to close before the next one opens. */
export const BETWEEN_DIALOGS = 1000;

/** Whether one of these dialogs is the current route. */
export const isInFront = (...names: string[]) => names.includes(container?.getCurrentRoute()?.key ?? '');

/** Closes a dialog if it is in front. The reader may have closed it already, and a plain step back would hit another. */
export const dismissModal = (...names: string[]) => {
  if (isInFront(...names)) navigateBack();
};

/** Gives the way to close the dialog that is open now, in front or not. One that was opened anew meanwhile stays. */
export const closerOf = (name: string) => {
  const opening = container && openRoute(container, name);
  return () => {
    const stack = container && holderOf(container, name);
    if (opening && stack?.routes.some(({ key, path }) => key === opening.key && path === opening.path))
      container?.dispatch({ ...StackActions.pop(), source: opening.key, target: stack.key });
  };
};

/** Closes an open dialog wherever it stands. What lies over it stays. */
export const closeRoute = (name: string) => closerOf(name)();

/** Whether a screen or dialog of this name is open, in front or not. */
export const isRouteOpen = (name: string) => container !== null && openRoute(container, name) !== undefined;

/** Whether something stands over the app itself. */
export const isDialogInFront = () => container !== null && (holderOf(container, MODAL_ROOT)?.index ?? 0) > 0;

/** Whether a page hides the home tabs, as when a link has opened the app. */
export const isPageOverTabs = () => container !== null && (holderOf(container, RouteNames.HOME)?.index ?? 0) > 0;

const noScreen = (name: string) => console.warn(`No screen is registered for ${name}`);

const isRepeat = (focused: { name: string; params?: object } | undefined, key: string, { payload }: RouteAction) => {
  const nested = payload.options?.nestedNavigation;
  return (
    (focused?.name === key && isEqual(focused.params, payload.data)) ||
    (nested !== undefined && focused?.name === nested.screen && isEqual(focused.params, nested.params))
  );
};

/** Parameters stay out of the log: they may hold a password or an action code. */
const withoutParams = (options: RouteOptions | null) =>
  options && { ...options, postAuthTarget: undefined, nestedNavigation: options.nestedNavigation?.screen };

/** Whoever asks for a page hasn't gone back from what it takes the place of. */
const withoutBackEvents = (show: () => void) => {
  const { isBackEventDisabled } = Analytics;
  Analytics.disableBackEvents();
  show();
  if (!isBackEventDisabled) Analytics.enableBackEvents();
};

/** The tab, or the section on it, has its own view. */
const showTab: typeof jumpToTab = (...where) => withoutBackEvents(() => jumpToTab(...where));

/**
 * What a link leads to begins anew where it is open already: the reader may have gone on in it. An article, which has a
 * key of its own, stays as they left it.
 */
const beginsAnew = (options?: RouteOptions | null) => Boolean(options?.isFromOutside && !options.key);

const openHolder = (navigator: Container, name: string, nested: NestedNavigation, anew: boolean) => {
  const inner = navigatorIn(navigator, name);
  if (nested.isTab && inner?.type === 'tab') {
    if (inner.routeNames.includes(nested.screen)) showTab(navigator, inner, nested.screen, nested.params);
    else noScreen(nested.screen);
    return;
  }
  const stack = holderOf(navigator, name);
  if (!stack) return noScreen(name);
  if (anew) return withoutBackEvents(() => openUnderKey(navigator, stack, name, name, nested, anew));
  // A screen that the holder's navigator doesn't know means its first one.
  if (inner?.type === 'stack' && !inner.routeNames.includes(nested.screen) && inner.index > 0) {
    navigator.dispatch({ ...StackActions.popToTop(), target: inner.key });
  }
  // A stack that was opened at a later screen begins anew at its first: what lay beneath would go on acting.
  if (inner?.type === 'stack' && nested.screen === inner.routeNames[0] && nested.screen !== inner.routes[0]?.name) {
    navigator.dispatch({
      ...CommonActions.reset({ routes: [{ name: nested.screen, params: nested.params }] }),
      target: inner.key,
    });
  }
  openUnderKey(navigator, holderOf(navigator, name) ?? stack, name, name, { ...nested, pop: true });
};

const open = (navigator: Container, key: string, name: string, params?: object, options?: RouteOptions | null) => {
  const holder = holderOf(navigator, options?.isFromOutside ? RouteNames.HOME : name);
  if (!holder) noScreen(name);
  else if (holder.type === 'tab') showTab(navigator, holder, name, params);
  else if (options?.shouldPush) push(navigator, holder, name, params);
  else openUnderKey(navigator, holder, key, name, params, beginsAnew(options));
};

/** Carries a request out on the navigator, past every check. */
export const doNavigate = (action: RouteAction) => {
  if (!container) return;
  const { route, data, options } = action.payload;
  const key = String(options?.key || route);
  const focused = container.getCurrentRoute();
  const anew = beginsAnew(options);
  const leavesDialogs = options?.isFromOutside && isDialogInFront();
  if (!anew && !leavesDialogs && isRepeat(focused, key, action)) {
    console.warn('nav to same route -  discarded', { key, focused: focused?.name, options: withoutParams(options) });
    return;
  }
  if (options?.nestedNavigation) return openHolder(container, key, options.nestedNavigation, anew);
  open(container, key, route, typeof data === 'object' ? (data ?? undefined) : undefined, options);
};

/** Closes the dialogs and pages that stand over an open dialog. */
export const closeAbove = (name: string) => {
  const stack = container && holderOf(container, name);
  const at = stack?.routes.findIndex((route) => route.name === name) ?? -1;
  if (stack && at >= 0 && at < stack.index)
    container?.dispatch({ ...StackActions.pop(stack.index - at), target: stack.key });
};

/** Empties the navigator in front down to its first screen; the home tabs and what stands on them stay. */
const popToFirst = (navigator: Container) => {
  const front = navigatorInFront(navigator);
  const first = front?.routes[0]?.name;
  if (!front || !first) return;
  if (front.type === 'tab') navigator.dispatch({ ...TabActions.jumpTo(first), target: front.key });
  else if (!first.startsWith(RouteNames.HOME)) navigator.dispatch({ ...StackActions.popToTop(), target: front.key });
};

/** Back to the root, one step further, and from there to the named route. */
export const popTo = (name?: string) => {
  if (!container) return;
  popToFirst(container);
  navigateBack();
  if (name) open(container, name, name);
};

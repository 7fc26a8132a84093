import type { AuthClaim } from '../auth/reader';
import type { RouteNames } from './routeNames';

/** The parameters that mean something beyond the screen. */
export interface RouteTracking {
  /** Name and parameters of the screen view that is sent when the screen comes to the front. */
  analyticsName?: string;
  analyticsParams?: Record<string, unknown>;
  /** No screen view for this one. */
  excludeFromTracking?: boolean;
  /** No analytics at all while the request is carried out. */
  disableTrackingDuringNavigation?: boolean;
}

/** The parameters of any route. Those of one route are `ParamsOf` its action. */
export interface RouteData extends RouteTracking {
  // biome-ignore lint/suspicious/noExplicitAny: each screen has parameters of its own.
  [parameter: string]: any;
}

/** For a route whose screen holds a navigator of its own. */
export interface NestedNavigation<Params = RouteData> {
  screen: string;
  params?: Params;
  /** The holder has tabs, and `screen` is one of them. */
  isTab?: boolean;
}

export interface RouteOptions<Nested = RouteData> {
  /** Opens the route under this key; without one its name is the key. */
  key?: string | number;
  /** The reader needs all of these, or the sign-in dialog opens first. */
  requiredClaims?: AuthClaim[];
  /** Tells the sign-in dialog which feature was asked for. */
  feature?: string;
  /** Where a successful sign-in leads: this very route ("self") or another one. */
  postAuthTarget?: RouteAction | 'self';
  nestedNavigation?: NestedNavigation<Nested>;
  /** A new instance even when one is open. */
  shouldPush?: boolean;
  /** Opens in the app itself, anew unless it has a `key`, and closes the dialogs, also a page that can stand over them. */
  isFromOutside?: boolean;
}

export interface RouteRequest<Name extends string = string, Data = RouteData | null, Nested = RouteData> {
  route: Name;
  data: Data;
  options: RouteOptions<Nested> | null;
}

/** The request to open a screen or dialog. */
export interface RouteAction<Name extends string = string, Data = RouteData | null, Nested = RouteData> {
  type: typeof RouteNames.NAVIGATE;
  payload: RouteRequest<Name, Data, Nested>;
}

/** How a link's article or web page is opened. */
export type OpenPage = (page: RouteAction) => void;

/** What a route action hands its screen (the inner one, with `nestedNavigation`): `ParamsOf<typeof RouteActions.Article>`. */
export type ParamsOf<Creator> = Creator extends (...values: never[]) => RouteAction<string, infer Data, infer Nested>
  ? [Nested] extends [never]
    ? Data extends null
      ? undefined
      : Data
    : Nested
  : never;

export const STATE_KEY = 'navigation';

export interface NavigationState {
  /** A dialog has declared itself open. */
  isModalOpen: boolean;
  isReady: boolean;
  /** Requests that came before the navigator stood, in their order. */
  delayedActions: RouteAction[];
}

declare module '../core/types' {
  interface RootState {
    navigation: NavigationState;
  }
}

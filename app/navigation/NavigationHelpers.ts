import { filter, pipe } from 'rxjs';
import { ofType } from '../core';
import { getSiteById, PlatformConstants, type SitemapEntry } from '../core/config';
import type { Action, RootState } from '../core/types';
import { childPages, selectSite } from '../streams/site';
import { RouteNames } from './routeNames';
import type * as RouteActions from './routes';
import type { RouteAction, RouteRequest } from './types';

type Creator = (typeof RouteActions)[keyof typeof RouteActions];
/** What the route actions that lead to these routes ask for. */
type RequestFor<Name> = Extract<Extract<ReturnType<Creator>, RouteAction>['payload'], { route: Name }>;

/** Tells the requests for these routes, and gives their `payload.data` its type. */
export const isRoute =
  <Name extends string>(...names: Name[]) =>
  <Type>(action: { type: Type; payload: RouteRequest }): action is { type: Type; payload: RequestFor<Name> } =>
    names.some((name) => name === action.payload.route);

/** Keeps the announcements that one of these routes has been opened. */
export const ofRoute = <Name extends string>(...names: Name[]) =>
  pipe(ofType(RouteNames.NAVIGATE_COMPLETE), filter(isRoute(...names)));

/** The site that a request for the home tabs leads to, and the action that selects it where one is needed. */
export const calcSiteId = (
  currentSiteId: string | undefined,
  navigateToMainSite?: boolean,
  siteId?: string,
  selectedStream?: string,
): { derivedSiteId?: string; actionToPerform?: Action } => {
  if (siteId) return { derivedSiteId: siteId, actionToPerform: selectSite(siteId, selectedStream) };
  if (!navigateToMainSite) return { derivedSiteId: currentSiteId };
  const mainSite = PlatformConstants.instance.defaultSiteId.toLowerCase();
  return { derivedSiteId: mainSite, actionToPerform: selectSite(mainSite) };
};

/** The page of a stream, named by section id or address path, among those of a site; -1 when it has no such one. */
export const findIndexOnSiteId = (stream: string | undefined, site: SitemapEntry | undefined | null): number => {
  if (!site || !stream) return -1;
  const pages = childPages(site);
  const byId = pages.findIndex(({ id }) => id.toLowerCase() === String(stream).toLowerCase());
  return byId >= 0 ? byId : pages.findIndex(({ url }) => url === stream);
};

/** Climbs from a site to the first one above it that has the stream, and selects every site on the way. */
export const updateNavigationWithTreeTraversal = (
  index: number,
  stream: string | undefined,
  output: Action[],
  state: RootState,
  site: SitemapEntry | undefined | null,
  climbed: string[] = [],
): number => {
  if (index !== -1 || !site?.parent || climbed.includes(site.parent)) return index;
  const parent = getSiteById(state, site.parent);
  output.push(selectSite(site.parent.toLowerCase()));
  return updateNavigationWithTreeTraversal(findIndexOnSiteId(stream, parent), stream, output, state, parent, [
    ...climbed,
    site.parent,
  ]);
};

/*
 * Builds the requests that open the e-edition screens; each function only returns what `route`
 * gives, and the caller has it carried out. Most requests name EPublicationsScreen as the holder
 * and the wanted screen in `nestedNavigation`, which `inside` does with one record for both. The
 * claim is set per request, so a new screen carries none unless it goes through `inside` or names
 * `requiredClaims` itself.
 */
import { AnalyticsFeatured, AnalyticsParams, AnalyticsScreens, FirebaseScreenNames } from '../../analytics';
import type { AuthClaim } from '../../auth/reader';
import { route } from '../actions';
import { RouteNames } from '../routeNames';
import type { RouteData } from '../types';
import { view } from './view';

type Id = string | number;
interface Publication {
  id?: Id;
  name?: string;
  archiveStartDate?: string;
}

/**
 * One array, shared by reference among the requests that need the claim, so it must not be changed
 * in place.
 */
const requiredClaims: AuthClaim[] = ['zq_pdf'];

/** A screen of the e-edition stack, which gets the very record that is also the request's data. */
const inside = <Data extends RouteData>(screen: string, data: Data, isOpenToAll = false) =>
  route(RouteNames.EPublicationsScreen, data, {
    ...(!isOpenToAll && { requiredClaims }),
    nestedNavigation: { screen, params: data },
  });

/**
 * With `isTab`, `openHolder` in the service jumps to this tab if the holder's inner navigator is a
 * tab one, and otherwise opens the holder.
 */
export const EPublications = () => {
  const data = { excludeFromTracking: true };
  return route(RouteNames.EPublicationsScreen, data, {
    requiredClaims,
    feature: AnalyticsFeatured.EPUBS,
    nestedNavigation: { screen: RouteNames.EPublications, params: data, isTab: true },
  });
};

export const EPublicationEditions = (publication: Publication) =>
  inside(RouteNames.EPublicationEditions, {
    publication,
    ...view(AnalyticsScreens.EPUBLICATIONS_EDITIONS, FirebaseScreenNames.EPUBLICATIONS_EDITIONS, {
      [AnalyticsParams.PUBLICATION_ID]: publication.id,
      [AnalyticsParams.PUBLICATION_NAME]: publication.name,
    }),
  });

/**
 * A route of its own, outside the holder and without options. Tracking values become text: id 42
 * is sent as '42' here, but as the number 42 by `EPublicationEditions`.
 */
export const EPublicationEditionArchiveMonthSelection = (publication: Publication) =>
  route(RouteNames.EPublicationEditionArchiveMonthSelection, {
    publication,
    ...view(
      AnalyticsScreens.EPUBLICATIONS_EDITIONS_ARCHIVE_MONTH_FILTER,
      FirebaseScreenNames.EPUBLICATIONS_EDITIONS_ARCHIVE_MONTH_FILTER,
      {
        [AnalyticsParams.PUBLICATION_ID]: String(publication.id),
        [AnalyticsParams.PUBLICATION_NAME]: String(publication.name),
      },
    ),
  });

/**
 * The `true` leaves `requiredClaims` out of the options. `pageNumber` belongs to the record that
 * `isRepeat` compares, so a request for page 5 isn't discarded while page 3 is in front.
 */
export const EPublicationEditionReader = (
  edition: { id?: Id; name?: string; publicationGUID?: string; publicationName?: string },
  pageNumber?: number,
) =>
  inside(
    RouteNames.EPublicationEditionReader,
    {
      edition,
      pageNumber,
      ...view(AnalyticsScreens.EPUBLICATIONS_EDITION_READER, FirebaseScreenNames.EPUBLICATIONS_READER, {
        [AnalyticsParams.PUBLICATION_ID]: edition.publicationGUID,
        [AnalyticsParams.PUBLICATION_NAME]: edition.publicationName,
        [AnalyticsParams.EDITION_ID]: edition.id,
        [AnalyticsParams.EDITION_NAME]: edition.name,
      }),
    },
    true,
  );

export const EPublicationsKebabMenu = () =>
  route(
    RouteNames.EPublicationsKebabMenu,
    view(AnalyticsScreens.EPUBLICATIONS_KEBAB_MENU, FirebaseScreenNames.EPUBLICATIONS_KEBAB_MENU),
    { requiredClaims },
  );

/**
 * Holder and inner screen get different records, which `inside` can't give: `excludeFromTracking`
 * stays with the holder.
 */
export const EPublicationsDownloads = () =>
  route(
    RouteNames.EPublicationsScreen,
    { excludeFromTracking: true },
    { nestedNavigation: { screen: RouteNames.EPublicationsDownloadsScreen, params: {} } },
  );

export const EPublicationsBookmarks = () =>
  inside(
    RouteNames.EPublicationsBookmarksScreen,
    view(AnalyticsScreens.EPUBLICATIONS_BOOKMARKS, FirebaseScreenNames.EPUBLICATIONS_BOOKMARKS),
  );

export const EPublicationsBookmarksEditions = (publicationId: Id, publicationName: string) =>
  inside(RouteNames.EPublicationsBookmarksEditionsScreen, {
    publicationId,
    publicationName,
    ...view(AnalyticsScreens.EPUBLICATIONS_BOOKMARKS_EDITIONS, FirebaseScreenNames.EPUBLICATIONS_BOOKMARKS_EDITIONS, {
      [AnalyticsParams.PUBLICATION_ID]: publicationId,
      [AnalyticsParams.PUBLICATION_NAME]: publicationName,
    }),
  });

/**
 * Both names go into the tracking parameters alone; only the ids are fields of their own.
 */
export const EPublicationsBookmarksPages = (
  publicationId: Id,
  publicationName: string,
  editionId: Id,
  editionName: string,
) =>
  inside(RouteNames.EPublicationsBookmarksPagesScreen, {
    publicationId,
    editionId,
    ...view(AnalyticsScreens.EPUBLICATIONS_BOOKMARKS_PAGES, FirebaseScreenNames.EPUBLICATIONS_BOOKMARKS_PAGES, {
      [AnalyticsParams.PUBLICATION_ID]: publicationId,
      [AnalyticsParams.PUBLICATION_NAME]: publicationName,
      [AnalyticsParams.EDITION_ID]: editionId,
      [AnalyticsParams.EDITION_NAME]: editionName,
    }),
  });

/**
 * Sets `analyticsName` without `view`, so no SCREEN_NAME is added.
 */
export const SubscribeForEPublications = (target?: unknown) =>
  route(RouteNames.SubscribeForEPublications, { target, analyticsName: AnalyticsScreens.EPUBLICATIONS });

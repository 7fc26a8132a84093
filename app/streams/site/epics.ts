/*
 * Translates page changes and site choices into the activation of a stream. A page change looks up
 * the reached page by its index among the home pages; a chosen site is looked up in the sitemap
 * and opens with one of its child pages or with itself. Both end in `activateStream`, apart from a
 * page change without a current site, which leads Home, and one to an unknown page, which yields
 * nothing.
 */
import { catchError, EMPTY, map, mergeMap, of } from 'rxjs';
import { Analytics, AnalyticsData, AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { ofType, unhandledError } from '../../core';
import { categoryById, configGet, getCurrentSite, PlatformConstants, type SitemapEntry } from '../../core/config';
import type { Effect } from '../../core/types';
import { RouteActions } from '../../navigation';
import { ArticleStreamActions } from '../state/actions';
import { activationOf, childPages, getHomePages } from './pages';
import { ContentTabConstants, SELECT_SITE } from './slices';

const activate = (entry: SitemapEntry) => ArticleStreamActions.activateStream(activationOf(entry, entry.id));

const pageChangeEpic: Effect = (action$, state$) =>
  action$.pipe(
    ofType(ContentTabConstants.PAGE_CHANGE),
    mergeMap(({ payload }) => {
      // A missing index counts as the first page.
      const { toPage = 0, fromPage = 0, swipe } = payload ?? {};
      const site = getCurrentSite(state$.value);
      if (!site) return of(RouteActions.Home({ excludeFromTracking: true, disableTrackingDuringNavigation: true }));
      const pages = getHomePages(state$.value);
      const reached = pages[toPage];
      // An index beyond the pages gives no action at all, whereas an unknown `fromPage` just
      // leaves the source empty.
      if (!reached) return EMPTY;
      const source = String(pages[fromPage]?.url ?? '');
      const stream = String(reached.url);
      // Other page changes activate the stream without this event.
      if (swipe) {
        Analytics.logEvent(
          new AnalyticsData(AnalyticsEvents.CATEGORY_SWIPE, {
            [AnalyticsParams.SOURCE]: source,
            [AnalyticsParams.BREADCRUMB]: stream,
          }),
        );
      }
      const { type, seoTitle } = reached;
      return of(ArticleStreamActions.activateStream({ source, stream, type: String(type), siteId: site.id, seoTitle }));
    }),
    catchError(unhandledError),
  );

/** The stream that a chosen site opens with, or nothing when it can't be shown as streams. */
const openedBy = (site: SitemapEntry | undefined, selectedStream?: string) => {
  // A single stream is activated as a category; the copy leaves the sitemap's entry as it is.
  if (site?.type === 'individual_stream') return activate({ ...site, type: 'category' });
  if (site?.type !== 'site' && site?.type !== 'category') return undefined;
  const pages = childPages(site);
  // The wanted child comes first, then the first child, then the site itself. The wanted id is put
  // in lower case, so "News" finds a page whose id is "news".
  return activate(pages.find(({ id }) => id === selectedStream?.toLowerCase()) ?? pages[0] ?? site);
};

const siteSelectedEpic: Effect = (action$) =>
  action$.pipe(
    ofType(SELECT_SITE),
    map(({ payload: { site, selectedStream } }) => {
      // The sitemap is searched by lower-case key. An entry of a type that `openedBy` doesn't take
      // ends up at the default site, just as a missing one does.
      const opened = openedBy(configGet().sitemap[String(site).toLowerCase()], selectedStream);
      if (opened) return opened;
      const defaultId = PlatformConstants.instance.defaultSiteId.toLowerCase();
      console.warn(`siteSelectedEpic could not match ${site}. Defaulting to ${defaultId}`);
      // The cast takes for granted that the default site is in the sitemap.
      const home = categoryById(defaultId) as SitemapEntry;
      return activate(childPages(home)[0] ?? home);
    }),
    catchError(unhandledError),
  );

export const ContentTabsEpics = { pageChangeEpic };
export const SiteEpics = { siteSelectedEpic };

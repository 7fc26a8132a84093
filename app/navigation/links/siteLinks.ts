/*
 * Turns an address into a site, a section or a screen by trying three lookups in turn: the
 * configured link map, the content addresses in the sitemap, then the route table. The first that
 * answers true ends the search. All compare the same normalised address, and a hit records it as
 * the analytics referrer before anything opens.
 */
import { Analytics } from '../../analytics';
import { dispatch } from '../../core';
import { configGet, type SitemapEntry } from '../../core/config';
import { setNewsletterAnchorTag } from '../../newsletters';
import { beginArrival } from '../arrivals';
import { Site } from '../routes/home';
import { doNavigate, navigateTo } from '../service';
import type { OpenPage } from '../types';
import { validateUrl } from './address';
import { DeepLinkRouteTable } from './routeTable';

/** The page under a link's own screen settles first. */
const BEFORE_OPENING = 1000;

const mappedSite = (normalised: string) => {
  const found = Object.entries(configGet().deeplinkUrlMap ?? {}).find(([key]) => validateUrl(key) === normalised);
  return found?.[1].siteId;
};

/** The site whose own address this is. */
export const getSiteByDeepLink = (address: string): SitemapEntry | undefined => {
  // Asks only the link map, not the content addresses in the sitemap.
  const siteId = mappedSite(validateUrl(address));
  return siteId ? configGet().sitemap?.[siteId] : undefined;
};

const handleDeeplinkedUrlMaps = (normalised: string) => {
  const siteId = mappedSite(normalised);
  if (!siteId) return false;
  Analytics.referrer = normalised;
  doNavigate(Site(siteId));
  return true;
};

const handleDeeplinkedSites = (normalised: string) => {
  const sitemap = configGet().sitemap ?? {};
  const entry = Object.values(sitemap).find(({ contentUrl }) => contentUrl && validateUrl(contentUrl) === normalised);
  if (!entry) return false;
  Analytics.referrer = normalised;
  // A section opens inside its parent: `ZentoraSportCricket` under `zentorasport` gives that site
  // with the section selected. An entry without a listed parent serves as both site and stream.
  const site = (entry.parent && sitemap[entry.parent]) || entry;
  dispatch(Site(site.id, { selectedStream: entry.id, siteId: site.id }));
  return true;
};

const handleDeeplinkRoutes = (normalised: string, address: string, open: OpenPage) => {
  const target = DeepLinkRouteTable().find(([fragment]) => normalised.includes(fragment))?.[1];
  if (!target) return false;
  // Read from the address as given: `#sport` at its end sets `sport`. Without a `#`, an empty
  // string replaces the tag of an earlier link.
  dispatch(setNewsletterAnchorTag(/#(.*)/s.exec(address)?.[1] ?? ''));
  Analytics.referrer = normalised;
  if (typeof target === 'function') return target(address, open);
  // The arrival begins before the delay and ends after the navigation, so it spans the whole wait.
  // Handlers run at once, without this delay.
  const arrived = beginArrival();
  setTimeout(() => {
    navigateTo(target);
    arrived();
  }, BEFORE_OPENING);
  return true;
};

/** Opens an address that names a site, a section or a part of the app. Answers whether it did. */
export const SiteDeepLink = (address: string, open: OpenPage = navigateTo): boolean => {
  const normalised = validateUrl(address);
  return (
    handleDeeplinkedUrlMaps(normalised) ||
    handleDeeplinkedSites(normalised) ||
    handleDeeplinkRoutes(normalised, address, open)
  );
};

import { hostOf, mainSite } from '../app/core/config/product/mainSite';
import { magazineSite, otherPublicationSites } from '../app/core/config/product/titles';
import type { ConfigDocument, SitemapEntry } from '../app/core/config/types';
import { deployment } from '../deployments';

const opens = ({ id }: SitemapEntry) => ({ siteId: id, type: 'site' as const });
const host = hostOf(deployment.addresses.site);

/** Titles and the product's large sections, which open as sites of their own. Smaller ones open as a tab. */
const sites = [...mainSite, ...magazineSite, ...otherPublicationSites].filter(
  ({ type, parent }) => type === 'site' && (parent === null || parent === 'zentora'),
);

/** Web addresses that open a site's home tabs. */
export const addressMap: ConfigDocument['deeplinkUrlMap'] = {
  [`${host}/`]: { siteId: 'zentora', type: 'site' },
  ...Object.fromEntries(sites.map((site) => [site.contentUrl, opens(site)])),
  // Titles have a section on the product's site too.
  ...Object.fromEntries(
    sites.filter(({ parent }) => parent === null).map((site) => [`${host}/${site.id}/`, opens(site)]),
  ),
};

import { hostOf, mainSite } from '../app/core/config/product/mainSite';
import { magazineSite, otherPublicationSites } from '../app/core/config/product/titles';
import type { ConfigDocument, SitemapEntry } from '../app/core/config/types';
import { deployment } from '../deployments';

const host = hostOf(deployment.addresses.site);
const HEALTH_TITLE = 'zentoralifehealth';

/** Titles and the product's large sections, which open as sites of their own. Smaller ones open as a tab. */
const sites = [...mainSite, ...magazineSite, ...otherPublicationSites].filter(
  ({ id, type, parent }) => type === 'site' && (parent === null || parent === 'zentora' || id === HEALTH_TITLE),
);

/** Its own address, and its section on the product's site, which knows each with and without "/zentora". */
const addressesOf = ({ url, contentUrl }: SitemapEntry) => {
  const path = url.toLowerCase().replace(/^\/zentora/, '');
  return [contentUrl, `${host}${path}`, `${host}/zentora${path}`];
};

/** Web addresses that open a site's home tabs. */
export const addressMap: ConfigDocument['deeplinkUrlMap'] = Object.fromEntries(
  sites.flatMap((site) => addressesOf(site).map((address) => [address, { siteId: site.id, type: 'site' as const }])),
);

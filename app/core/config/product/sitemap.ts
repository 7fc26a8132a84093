import type { Sitemap } from '../types';
import { mainSite } from './mainSite';
import { communitySites, magazineSite, otherPublicationSites } from './titles';

/** All sites and sections. Where two share an address, the later row answers for it. */
export const sitemap: Sitemap = Object.fromEntries(
  [...mainSite, ...magazineSite, ...otherPublicationSites, ...communitySites].map((row) => [row.id, row]),
);

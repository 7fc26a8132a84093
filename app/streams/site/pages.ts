import { createSelector } from '@reduxjs/toolkit';
import { ConfigSelectors, categoryById, getCurrentSite, PlatformConstants, type SitemapEntry } from '../../core/config';
import type { RootState } from '../../core/types';
import type { StreamActivation } from '../types';

/** The sections of a site that the site tree knows, in the site's order and each once. */
export const childPages = (site: SitemapEntry): SitemapEntry[] =>
  [...new Set(site.children)].map((id) => categoryById(id)).filter((entry): entry is SitemapEntry => Boolean(entry));

const pagesOf = (site: SitemapEntry): SitemapEntry[] => {
  const children = childPages(site);
  return children.length > 0 ? children : [{ ...site, type: 'category' }];
};

/** The pages of the home screen: the site's sections, or the site itself when it has none. */
export const getHomePages: (state: RootState) => SitemapEntry[] = createSelector(
  [getCurrentSite, ConfigSelectors.getConfig],
  (site) => (site ? pagesOf(site) : []),
);

/** With this a page's stream becomes the active one, from nowhere else. */
export const activationOf = ({ url, type, seoTitle }: SitemapEntry, siteId: string): StreamActivation => ({
  source: url,
  stream: url,
  type,
  siteId,
  seoTitle,
});

export const isMainSite = (siteId: unknown) =>
  String(siteId).toLowerCase() === PlatformConstants.instance.defaultSiteId.toLowerCase();

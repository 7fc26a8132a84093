/*
 * Finds a site or section in the configured tree by id, by name or as the one selected in the
 * state. A miss ends at the default site through getSiteById, so the platform constants must be
 * installed before the first look-up.
 */
import { createSelector } from '@reduxjs/toolkit';
import { createLogger } from '../logging';
import type { RootState } from '../types';
import { PlatformConstants } from './platformConstants';
import type { SitemapEntry } from './types';

const logger = createLogger('site.selectors');
const getSitemap = ({ config }: RootState) => config.sitemap;
/**
 * Worked out at each call, because the constants are still empty when this module may load.
 */
const defaultId = () => PlatformConstants.instance.defaultSiteId.toLowerCase();

/**
 * Both lists are remembered by the tree's reference, so a changed tree must arrive as a new
 * object.
 */
export const getSitesKeys = createSelector(getSitemap, (sitemap) => Object.keys(sitemap));
export const getSitesValues = createSelector(getSitemap, (sitemap) => Object.values(sitemap));

/** The default site when no row has this id; then the result is missing only before the first configuration. */
export const getSiteById = (state: RootState, id?: string | null): SitemapEntry => {
  const sitemap = getSitemap(state);
  const wanted = id ?? defaultId();
  // Ids come from links, so "constructor" must not find anything.
  return (Object.hasOwn(sitemap, wanted) ? sitemap[wanted] : sitemap[defaultId()]) as SitemapEntry;
};

export const getCurrentSite = (state: RootState) => getSiteById(state, state.site.selected);

/**
 * The first match in tree order wins: 'top stories' gives zentoratopstories, although other sites
 * have a tab of that name.
 */
const findByName = (rows: SitemapEntry[], name: string) =>
  rows.find((row) => row.name.toLowerCase() === name.toLowerCase());

const orDefaultSite = (state: RootState, found: SitemapEntry | undefined, name: string | null | undefined) => {
  // Without a name nothing was asked for, so the default is taken silently.
  if (!found && name) logger.warn(`Site with name: '${name}' NOT FOUND, defaulting to platform base site`);
  return found ?? getSiteById(state, defaultId());
};

export const getSiteByName = (state: RootState, name: string) =>
  orDefaultSite(state, findByName(getSitesValues(state), name), name);

/** Looks among the top-level sites only. */
export const getPrimarySiteByName = (state: RootState, name?: string | null) => {
  // Sections carry their site's id as parent, so null marks the top level.
  const primary = getSitesValues(state).filter(({ parent }) => parent === null);
  return orDefaultSite(state, name ? findByName(primary, name) : undefined, name);
};

export const SiteSelectors = {
  getSitesKeys,
  getSitesValues,
  getCurrentSite,
  getSiteById,
  getSiteByName,
  getPrimarySiteByName,
};

import type { SitemapEntry } from '../types';

/** A site or section as it stands in the tables. What is left out follows from the site it stands in. */
export interface Section extends Partial<Omit<SitemapEntry, 'children' | 'parent'>> {
  /** Its last path segment; the id is the site's with this word. */
  word: string;
  name: string;
  /** With home tabs of its own it is a site, and its own stream becomes the first of them. */
  tabs?: Section[];
}

const capitals = (path: string) => path.replace(/\/[a-z]/g, (start) => start.toUpperCase());

/** A site and everything under it, in the order of the tabs. */
export const withTabs = (site: SitemapEntry, tabs: Section[]): SitemapEntry[] => {
  const rows = tabs.map((tab) => rowsOf(tab, site));
  return [{ ...site, children: rows.flatMap(([row]) => (row ? [row.id] : [])) }, ...rows.flat()];
};

const rowsOf = ({ word, tabs, ...given }: Section, site: SitemapEntry): SitemapEntry[] => {
  const url = given.url ?? `${site.url}${word}/`;
  const row: SitemapEntry = {
    ...site,
    id: `${site.id}${word}`,
    url,
    adZone: capitals(url),
    contentUrl: `${site.contentUrl}${word}/`,
    type: tabs ? 'site' : 'category',
    parent: site.id,
    seoTitle: `${given.name} | ${site.seoTitle ?? site.name}`,
    children: [],
    ...given,
  };
  if (!tabs) return [row];
  const { adZone, contentUrl, seoTitle } = row;
  return withTabs(row, [{ word: 'topstories', name: 'Top Stories', url, adZone, contentUrl, seoTitle }, ...tabs]);
};

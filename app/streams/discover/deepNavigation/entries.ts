import { PlatformConstants, type Sitemap, type SitemapEntry } from '../../../core/config';
import { childPages } from '../../site/pages';

const isDefaultSite = (id: string | null) =>
  id?.toLowerCase() === PlatformConstants.instance.defaultSiteId.toLowerCase();

/** The entry that heads the dialog: the chosen one, or the product's own site when it is one of that site's tabs. */
export const getSelectedSite = (selectedSiteId: string | undefined, sitemap: Sitemap): SitemapEntry | undefined => {
  const entries = Object.values(sitemap);
  const selected = entries.find(({ id }) => id === selectedSiteId);
  return selected && isDefaultSite(selected.parent) ? entries.find(({ id }) => isDefaultSite(id)) : selected;
};

/** What can be opened below an entry. What stands above it already would lead round in circles. */
export const entriesBelow = (entry: SitemapEntry, above: readonly string[] = []) =>
  childPages(entry).filter(({ id }) => id !== entry.id && !above.includes(id));

/** The rows that the dialog begins with: the chosen tab alone, or everything below the chosen site. */
export const firstLevel = (shown: SitemapEntry, selectedSiteId: string) =>
  entriesBelow(shown).filter(({ id, parent }) => id === selectedSiteId || parent === selectedSiteId);

import { categoryById, PlatformConstants, type Sitemap, type SitemapEntry } from '../../../core/config';

const isDefaultSite = (id: string | null) => id?.toLowerCase() === PlatformConstants.instance.defaultSiteId.toLowerCase();

/** The entry that heads the dialog: the chosen one, or the product's own site when it is one of that site's tabs. */
export const getSelectedSite = (selectedSiteId: string, sitemap: Sitemap): SitemapEntry | undefined => {
  const entries = Object.values(sitemap);
  const selected = entries.find(({ id }) => id === selectedSiteId);
  return selected && isDefaultSite(selected.parent) ? entries.find(({ id }) => isDefaultSite(id)) : selected;
};

/** The entries below one that the tree knows, each once. What stands above again would go round in circles. */
export const entriesBelow = ({ children }: SitemapEntry, above: readonly string[] = []): SitemapEntry[] => {
  const entries = new Set((children ?? []).map((id) => categoryById(id)));
  return [...entries].filter((entry): entry is SitemapEntry => entry !== null && !above.includes(entry.id));
};

export const hasEntriesBelow = ({ children }: SitemapEntry) => (children?.length ?? 0) > 0;

/** The rows that the dialog begins with: the chosen tab alone, or everything below the chosen site. */
export const firstLevel = (shown: SitemapEntry, selectedSiteId: string) =>
  entriesBelow(shown).filter(({ id, parent }) => id === selectedSiteId || parent === selectedSiteId);

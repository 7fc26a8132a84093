import type { ConfigDocument, SitemapEntry } from './types';

// A row that a later tree leaves out is still found under its old keys, so links to it work until the next start.
const byUrl = new Map<string, SitemapEntry>();
const byContentUrl = new Map<string, SitemapEntry>();
const byId = new Map<string, SitemapEntry>();

/** Lower case, without scheme and without a first host label that begins with "dev". */
const indexKey = (text: string) =>
  text
    .toLocaleLowerCase()
    .replace(/.*?:\/\//, '')
    .replace(/^(dev).*?\./, '');

/** Makes the document's sites and sections known to the three look-ups. */
export const indexConfig = ({ sitemap }: Pick<ConfigDocument, 'sitemap'>) => {
  try {
    for (const row of Object.values(sitemap)) {
      byUrl.set(indexKey(row.url), row);
      byContentUrl.set(indexKey(row.contentUrl), row);
      byId.set(indexKey(row.id), row);
    }
  } catch (error) {
    console.error('The site tree could not be read', String(error));
  }
};

const lookUp = (index: Map<string, SitemapEntry>) => (text: string | null | undefined) =>
  (text && index.get(indexKey(text))) || null;

export const categoryById = lookUp(byId);
/** By the stream's path on the content service. */
export const categoryByUrl = lookUp(byUrl);
/** By web address, with or without scheme. */
export const categoryByContentUrl = lookUp(byContentUrl);

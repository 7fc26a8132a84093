import { PlatformConstants } from './platformConstants';
import type { ConfigDocument } from './types';

const kindOf = (value: unknown) => {
  if (Array.isArray(value)) return 'list';
  return typeof value === 'object' && value !== null ? 'record' : 'text';
};

/** Refuses a document that the screens could not bear: a text in place of a record, a site tree without its home. */
export const checkDocument = (document: ConfigDocument, defaults: object) => {
  const values = document as unknown as Record<string, unknown>;
  for (const [key, value] of Object.entries(defaults)) {
    const [expected, found] = [kindOf(value), kindOf(values[key])];
    if (expected !== found) throw new Error(`Configuration "${key}" is a ${found}, not a ${expected}`);
  }
  const homeSite = PlatformConstants.instance.defaultSiteId.toLowerCase();
  if (!document.sitemap[homeSite]?.children?.length) throw new Error('Configuration "sitemap" has no home site');
  for (const [id, row] of Object.entries(document.sitemap)) {
    const texts = [row?.id, row?.name, row?.url, row?.contentUrl, row?.type];
    if (!texts.every((text) => typeof text === 'string') || !Array.isArray(row.children))
      throw new Error(`Configuration "sitemap": the row "${id}" is incomplete`);
  }
};

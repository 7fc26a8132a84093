import { PlatformConstants } from './platformConstants';
import type { ConfigDocument } from './types';

const kindOf = (value: unknown) => {
  if (Array.isArray(value)) return 'list';
  return typeof value === 'object' && value !== null ? 'record' : 'text';
};

/** A list has to hold the same kind of items, too, where the built-in one has any. */
const isOfKind = (value: unknown, model: unknown): boolean => {
  if (!Array.isArray(value) || !Array.isArray(model) || model.length === 0) return kindOf(value) === kindOf(model);
  return value.every((item) => kindOf(item) === kindOf(model[0]));
};

/** Refuses a document that the screens could not bear: a text in place of a record, a site tree without its home. */
export const checkDocument = (document: ConfigDocument, defaults: object) => {
  const values = document as unknown as Record<string, unknown>;
  for (const [key, model] of Object.entries(defaults)) {
    if (!isOfKind(values[key], model))
      throw new Error(`Configuration "${key}" has another shape than the built-in one`);
  }
  const homeSite = PlatformConstants.instance.defaultSiteId.toLowerCase();
  if (!document.sitemap[homeSite]?.children?.length) throw new Error('Configuration "sitemap" has no home site');
  for (const [id, row] of Object.entries(document.sitemap)) {
    const texts = [row?.id, row?.name, row?.url, row?.contentUrl, row?.type];
    if (!texts.every((text) => typeof text === 'string') || !Array.isArray(row.children))
      throw new Error(`Configuration "sitemap": the row "${id}" is incomplete`);
  }
};

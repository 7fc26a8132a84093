import { isRecord, kindOf, type Members } from '../kinds';
import { PlatformConstants } from './platformConstants';
import type { ConfigDocument } from './types';

const isPlain = (value: unknown) => value !== undefined && kindOf(value) === 'plain';
const memberOf = (record: Members, key: string) => (Object.hasOwn(record, key) ? record[key] : undefined);

/**
 * The path to the first value of another kind than the built-in one, wherever both have the key. The items of a
 * built-in list are all models for each remote item, so there may be several: it is enough to be like one of them.
 */
const findMismatch = (value: unknown, models: unknown[], isItem = false): string[] | undefined => {
  const kind = kindOf(value);
  const alike = models.filter((model) => model !== undefined && kindOf(model) === kind);
  if (alike.length === 0) return models.some((model) => model !== undefined) ? [] : undefined;
  if (isRecord(value)) return findInMembers(value, alike as Members[]);
  // A list inside a list is a pair or the like: its members may be of different kinds, and aren't compared.
  return Array.isArray(value) && !isItem ? findInItems(value, alike.flat()) : undefined;
};

const findInMembers = (record: Members, models: Members[]) => {
  const first = models[0] ?? {};
  for (const key of Object.keys(record)) {
    // Nearly all of some thousand members end here, and every start waits for them.
    if (isPlain(record[key]) && isPlain(first[key])) continue;
    const memberModels = models.map((model) => memberOf(model, key));
    const path = findMismatch(record[key], memberModels);
    if (path) return [key, ...path];
  }
  return undefined;
};

const findInItems = (items: unknown[], models: unknown[]) => {
  if (items.every(isPlain) && models.some(isPlain)) return undefined;
  for (const [index, item] of items.entries()) {
    const path = findMismatch(item, models, true);
    if (path) return [String(index), ...path];
  }
  return undefined;
};

/** Refuses a document that the screens could not bear: a text in place of a record, a site tree without its home. */
export const checkDocument = (document: ConfigDocument, defaults: object) => {
  const path = findMismatch(document, [defaults]);
  if (path) throw new Error(`Configuration "${path.join('.')}" has another shape than the built-in one`);
  const homeSite = PlatformConstants.instance.defaultSiteId.toLowerCase();
  if (!document.sitemap[homeSite]?.children?.length) throw new Error('Configuration "sitemap" has no home site');
  for (const [id, row] of Object.entries(document.sitemap)) {
    const texts = [row?.id, row?.name, row?.url, row?.contentUrl, row?.type];
    if (!texts.every((text) => typeof text === 'string') || !Array.isArray(row.children))
      throw new Error(`Configuration "sitemap": the row "${id}" is incomplete`);
  }
};

import { isRecord, kindOf, type Members } from '../kinds';
import { PlatformConstants } from './platformConstants';
import type { ConfigDocument } from './types';

/**
 * The path to the first value of another kind than the built-in one, wherever both have the key. The items of a
 * built-in list are all models for each remote item, so there may be several: it is enough to be like one of them.
 */
const findMismatch = (value: unknown, models: unknown[], isItem = false): string[] | undefined => {
  if (models.length === 0) return undefined;
  const kind = kindOf(value);
  const alike = models.filter((model) => kindOf(model) === kind);
  if (alike.length === 0) return [];
  if (isRecord(value)) {
    for (const [key, member] of Object.entries(value)) {
      const memberModels = (alike as Members[]).filter((model) => Object.hasOwn(model, key)).map((model) => model[key]);
      const path = findMismatch(member, memberModels.filter(isGiven));
      if (path) return [key, ...path];
    }
  }
  // A list in a list is a pair or the like, whose places hold different kinds.
  if (Array.isArray(value) && !isItem) {
    const itemModels = alike.flat();
    for (const [index, item] of value.entries()) {
      const path = findMismatch(item, itemModels, true);
      if (path) return [String(index), ...path];
    }
  }
  return undefined;
};

const isGiven = (model: unknown) => model !== undefined;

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

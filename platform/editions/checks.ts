/*
 * Checks ids, edition records and page numbers, and turns an edition into the fields that the
 * records share. The type guards answer yes or no about values of unknown shape; the `checked`
 * functions return what they were given or throw, so they fit inside an expression.
 */
import type { Edition, EditionDetails } from '../../services/editions';
import type { EPubDetails } from './types';

/** Ids become parts of file names and of other ids, so they have no dot, slash or underscore. */
const isId = (id: unknown): id is string => typeof id === 'string' && /^[a-z\d][a-z\d-]{0,79}$/i.test(id);

export const checkedId = (id: string) => {
  if (!isId(id)) throw new Error('That is no id of a title or an edition');
  return id;
};

export const isEdition = (value: unknown): value is Edition => {
  // Null and undefined become an empty object, which fails the checks instead of throwing here.
  const { id, name, publicationGUID, publicationName } = (value ?? {}) as Edition;
  return isId(id) && isId(publicationGUID) && typeof name === 'string' && typeof publicationName === 'string';
};

export const hasPages = (value: unknown): value is EditionDetails => {
  const pageCount = (value as EditionDetails | undefined)?.pageCount ?? 0;
  return isEdition(value) && Number.isInteger(pageCount) && pageCount > 0;
};

export const checkedPage = (page: number, pageCount = Number.POSITIVE_INFINITY) => {
  // With 12 pages, 1 to 12 pass while 0, 1.5 and 13 throw. Without a count there is no upper
  // limit.
  if (!Number.isInteger(page) || page < 1 || page > pageCount) throw new Error(`The edition has no page ${page}`);
  return page;
};

export const detailsOf = ({ id, name, publicationGUID, publicationName }: Edition): EPubDetails => ({
  publicationId: publicationGUID,
  publicationName,
  editionId: id,
  editionName: name,
});

// What the library asks of the editions service. Answers are checked here, and trusted from here on.
import { deployment } from '../../deployments';
import { type Cover, EditionsApi, KEY_HEADER } from '../../services/editions';
import { checkedId, hasPages, isEdition } from './checks';
import { session } from './session';

const api = () => new EditionsApi({ basePath: deployment.addresses.editions });

/**
 * Throws before anything is sent. The covers below are asked for without a key.
 */
const withKey = () => {
  if (!session.key) throw new Error('The library has no key');
  return { headers: { [KEY_HEADER]: session.key } };
};

/** Those of the month ("1-3-2024"), or else the latest up to the archive limit. */
export async function fetchEditions(publicationId: string, month?: string) {
  // A month lifts the limit; an empty month counts as none, so the limit holds.
  const limit = month ? undefined : session.archiveLimit;
  const { data } = await api().v1EditionsGet(checkedId(publicationId), limit, month || undefined, withKey());
  if (!Array.isArray(data)) throw new Error('The editions are no list');
  const editions = data.filter(isEdition);
  // An edition already known stays as it is: it may have come from `fetchEdition` with its pages,
  // which an entry without them would overwrite.
  for (const edition of editions) if (!session.known.has(edition.id)) session.known.set(edition.id, edition);
  return editions;
}

export async function fetchEdition(editionId: string) {
  const known = session.known.get(editionId);
  if (hasPages(known)) return known;
  const { data } = await api().v1EditionGet(checkedId(editionId), withKey());
  // The answer is stored under the id asked for, so another edition's must not get there.
  if (!hasPages(data) || data.id !== editionId) throw new Error('The edition has no pages');
  session.known.set(editionId, data);
  return data;
}

export async function fetchPage(editionId: string, page: number, width?: number, signal?: AbortSignal) {
  const options = { ...withKey(), responseType: 'arraybuffer', signal } as const;
  const bytes = new Uint8Array((await api().v1EditionPageGet(checkedId(editionId), page, width, options)).data);
  // A JPEG begins with the bytes FF D8. Anything else stops here, before `storePage` could write
  // it to the device as a page.
  if (bytes[0] !== 0xff || bytes[1] !== 0xd8) throw new Error(`Page ${page} is no picture`);
  return bytes;
}

const checkedCover = ({ data }: { data: Cover }) => {
  // A missing picture is tested as the text "undefined", which fails as well.
  if (!/^https?:/.test(data?.picture)) throw new Error('The cover has no address');
  return data;
};

export const fetchEditionCover = (editionId: string, width: number) =>
  api().v1EditionCoverGet(checkedId(editionId), width).then(checkedCover);

export const fetchPublicationCover = (publicationId: string, width: number) =>
  api().v1PublicationCoverGet(checkedId(publicationId), width).then(checkedCover);

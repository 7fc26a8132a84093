import type { CurrentEditionDetails, EPubDetails, PSDownload } from './types';

type Id = string | number;

/** The four texts by which every event names an edition. */
export const makeParams = (details: Partial<Record<keyof EPubDetails, Id>>): EPubDetails => ({
  publicationId: String(details.publicationId ?? ''),
  publicationName: String(details.publicationName ?? ''),
  editionId: String(details.editionId ?? ''),
  editionName: String(details.editionName ?? ''),
});

/** An edition as a route carries it. */
export interface RouteEdition {
  id?: Id;
  name?: string;
  publicationGUID?: string;
  publicationName?: string;
}

export const detailsOf = ({ id, name, publicationGUID, publicationName }: RouteEdition) =>
  makeParams({ publicationId: publicationGUID, publicationName, editionId: id, editionName: name });

export const editionOf = ({ publicationId, publicationName, editionId, editionName }: EPubDetails) => ({
  publicationGUID: publicationId,
  publicationName,
  id: editionId,
  name: editionName,
});

/** A new record each time, since `downloadInstruction` is written into it. */
export const noOpenEdition = (): CurrentEditionDetails => ({
  editionId: '',
  currentPageNumber: -1,
  pageCount: 0,
  downloadInstruction: 'none',
  dpsEnabled: true,
});

export const isActive = (download?: PSDownload) =>
  ['pending', 'started', 'progressed'].includes(download?.downloadStatus ?? '');

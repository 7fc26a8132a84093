// What a download button goes by. Without a page it is the reader's present one.
import { useSelector } from '../../core';
import { isActive } from '../details';
import { getCurrentEditionDetails, getDownload, getPageDownload } from '../selectors';

/**
 * Selects the answer and not the record: the instruction is written into the same object, so a
 * selector that returned the object would show no difference.
 */
const useIsInstructed = (instruction: 'edition' | 'page') =>
  useSelector((state) => getCurrentEditionDetails(state).downloadInstruction === instruction);

export const useGetEditionDownloadInstruction = () => useIsInstructed('edition');
export const useGetPageDownloadInstruction = () => useIsInstructed('page');

const useGetEditionDownload = (editionId: string) => useSelector((state) => getDownload(editionId, state));

/**
 * With `??` page 0 stays page 0. Without a page the number is read inside the selector, so the
 * result follows the reader as pages turn.
 */
const useGetPageDownload = (editionId: string, page?: number) =>
  useSelector((state) => getPageDownload(editionId, page ?? getCurrentEditionDetails(state).currentPageNumber, state));

/** The edition's download wins over the page's, so a page's row shows and obeys it. */
const useGetDownload = (editionId: string, page?: number) => {
  // Fetched first, because a hook placed to the right of `??` would be skipped whenever the
  // edition has a download.
  const ofPage = useGetPageDownload(editionId, page);
  return useGetEditionDownload(editionId) ?? ofPage;
};

export const useIsDownloadActive = (editionId: string, page?: number) => isActive(useGetDownload(editionId, page));

export const useDidDownloadComplete = (editionId: string, page?: number) =>
  useGetDownload(editionId, page)?.downloadStatus === 'completed';

/**
 * A completed page alone isn't enough. It counts only if the edition has a record too or was what
 * the reader last asked for.
 */
export const useDidEditionDownloadComplete = (editionId: string, page?: number) => {
  const isInstructed = useGetEditionDownloadInstruction();
  const ofEdition = useGetEditionDownload(editionId);
  return useDidDownloadComplete(editionId, page) && (isInstructed || ofEdition !== undefined);
};

/**
 * True when nothing runs and a page is concerned, by instruction or by its own record. A running
 * edition makes it false.
 */
export const useIsPageDownloadInactive = (editionId: string, page?: number) => {
  const isInstructed = useGetPageDownloadInstruction();
  const ofPage = useGetPageDownload(editionId, page);
  return !useIsDownloadActive(editionId, page) && (isInstructed || ofPage !== undefined);
};

/** In per cent. */
export const useGetDownloadProgress = (editionId: string, page?: number) =>
  100 * (Number(useGetDownload(editionId, page)?.downloadProgress) || 0);

import type { RootState } from '../../core/types';
import { isActive } from '../details';
import { getCurrentEditionDetails, getDownload, getPageDownload } from '../selectors';

/**
 * What a download button goes by. Without a page it is the reader's present one. The edition's download wins over the
 * page's, so a page's row shows and obeys it.
 */
export const getDownloadState = (state: RootState, editionId: string, page?: number) => {
  const { currentPageNumber, downloadInstruction: instruction } = getCurrentEditionDetails(state);
  const ofEdition = getDownload(editionId, state);
  const ofPage = getPageDownload(editionId, page ?? currentPageNumber, state);
  const download = ofEdition ?? ofPage;
  const isCompleted = download?.downloadStatus === 'completed';
  return {
    instruction,
    isActive: isActive(download),
    isCompleted,
    isEditionCompleted: isCompleted && (instruction === 'edition' || ofEdition !== undefined),
    isPageInactive: !isActive(download) && (instruction === 'page' || ofPage !== undefined),
    percent: 100 * (Number(download?.downloadProgress) || 0),
  };
};

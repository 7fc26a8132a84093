/*
 * Gives a component the handler for presses on its download button, put together from small hooks
 * around `dispatch`. Whether a download runs or is complete comes from the last render, while the
 * open edition, its page and the orientation are read from the store when needed. An alert may
 * stand between press and request. For a download the instruction is written first, then the
 * request is sent, then the event is logged.
 */
import { getState, useDispatch } from '../../core';
import { translate } from '../../i18n';
import * as A from '../actions';
import {
  createDeleteDownloadConfirmationAlert,
  createDownloadTypeAlert,
  createPageSelectionAlert,
  pageAtSide,
  type Side,
} from '../alerts';
import { getCurrentEditionDetails, getDeviceOrientation, isEditionOpen } from '../selectors';
import { type DownloadType, DownloadTypes, type EPubDetails } from '../types';
import { useDidDownloadComplete, useIsDownloadActive } from './downloadState';
import {
  logDownloadAlert,
  logDownloadAlertCancel,
  logDownloadButtonTapped,
  logEditionDownload,
  logPageDownload,
  logRemoveEditionDownload,
  logRemovePageDownload,
  logStopEditionDownload,
} from './events';

/** Pages count from 0. */
export const calculatePageToDownload = (side: Side, current: number, count: number) =>
  pageAtSide(side, current + 1, count) - 1;

/**
 * Reads at the moment of the call, so a handler made in an earlier render still gets the present
 * page.
 */
const openEdition = () => getCurrentEditionDetails(getState());

/** Without an action: the buttons see it at the store's next change. */
const instruct = (instruction: 'edition' | 'page') => {
  // Works only as long as the selector returns the object in the store and not a copy of it.
  openEdition().downloadInstruction = instruction;
};

const useDownloadEdition = (editionId: string) => {
  const dispatch = useDispatch();
  return () => dispatch(A.ePublicationEditionDownloadRequested(editionId));
};

const useDeleteEditionDownload = (editionId: string) => {
  const dispatch = useDispatch();
  return () => dispatch(A.ePublicationEditionDownloadDeletionRequested(editionId));
};

/**
 * Takes its page at the call, as it may be known only once a side has been picked.
 */
const useDownloadPage = () => {
  const dispatch = useDispatch();
  return (page: number, editionId: string) => dispatch(A.ePublicationPageDownloadRequested(page, editionId));
};

const useDeletePageDownload = (editionId: string) => {
  const dispatch = useDispatch();
  return (page: number) => dispatch(A.ePublicationPageDownloadDeletionRequested(page, editionId));
};

const useCalculateAndDownloadPage = (details: EPubDetails) => {
  const downloadPage = useDownloadPage();
  return (side: Side, current: number, count: number) => {
    // Index 4 goes to `pageAtSide` as 5, and a result of 5 comes back as index 4. The request and
    // its event then carry the same index.
    const page = calculatePageToDownload(side, current, count);
    downloadPage(page, details.editionId);
    logPageDownload(details, page);
  };
};

const useDisplayPageSelectionAlert = (details: EPubDetails) => {
  const download = useCalculateAndDownloadPage(details);
  // Holds the page and count of the press until a side is picked, even if the reader has turned
  // pages since.
  return (current: number, count: number) =>
    createPageSelectionAlert('epubDownloads', translate('epubDownloads~Download'), (side) =>
      download(side, current, count),
    );
};

/** Downloads the page being read, or asks which of two. */
const useCoordinatePageDownload = (details: EPubDetails) => {
  const download = useCalculateAndDownloadPage(details);
  const askForSide = useDisplayPageSelectionAlert(details);
  return () => {
    // Checked again after the choice alert, during which the edition may have been closed.
    // Returning here leaves the instruction as it was.
    if (!isEditionOpen(details.editionId, getState())) return;
    const { currentPageNumber, pageCount } = openEdition();
    // Written before the side is asked for, so it stands even if no side is picked.
    instruct('page');
    if (getDeviceOrientation(getState()) === 'LANDSCAPE') askForSide(currentPageNumber, pageCount);
    else download('left', currentPageNumber, pageCount);
  };
};

/** What a press on a download button does. Nothing while its edition, or in the reader its pages, aren't known. */
export const useOnPress = (kind: DownloadType, details: EPubDetails, page?: number) => {
  const { editionId } = details;
  // The hooks run whatever `kind` is, since their order must not vary between renders. The checks
  // on `kind` and edition wait for the press.
  const isActive = useIsDownloadActive(editionId, page);
  const isCompleted = useDidDownloadComplete(editionId, page);
  const requestEdition = useDownloadEdition(editionId);
  const deleteEdition = useDeleteEditionDownload(editionId);
  const downloadCurrentPage = useCoordinatePageDownload(details);
  const deletePage = useDeletePageDownload(editionId);

  const downloadEdition = () => {
    instruct('edition');
    requestEdition();
    logEditionDownload(details);
  };
  // One request both stops a running download and removes a finished one. `isActive` only picks
  // the event, and it keeps its value from the render whose handler was pressed.
  const askToDeleteEdition = () =>
    createDeleteDownloadConfirmationAlert(
      translate('epubDownloads~Are you sure you want to delete this edition?'),
      () => {
        deleteEdition();
        (isActive ? logStopEditionDownload : logRemoveEditionDownload)(details);
      },
    );
  // The index is settled before the question, so the answer applies to that page and not to one
  // turned to since.
  const askToDeletePage = (index: number) =>
    createDeleteDownloadConfirmationAlert(translate('epubDownloads~Are you sure you want to delete this page?'), () => {
      deletePage(index);
      logRemovePageDownload(details, index);
    });
  const askWhatToDownload = () => {
    logDownloadAlert(details);
    createDownloadTypeAlert(downloadEdition, downloadCurrentPage, () => logDownloadAlertCancel(details));
  };

  return () => {
    // `makeParams` gives an empty text for a missing id, so that stands for an unknown edition.
    // Only a prompt also needs the edition to be open.
    if (!editionId || (kind === DownloadTypes.prompt && !isEditionOpen(editionId, getState()))) return;
    const { currentPageNumber, downloadInstruction } = openEdition();
    // -1 is the page number of `noOpenEdition`.
    if (currentPageNumber !== -1) logDownloadButtonTapped(details);

    // An edition button requests at rest and asks before deleting otherwise, a page button only
    // deletes, and a prompt lets the reader choose.
    if (kind === DownloadTypes.edition) {
      if (isActive || isCompleted) askToDeleteEdition();
      else downloadEdition();
    } else if (kind === DownloadTypes.page) {
      if (isCompleted) askToDeletePage(page ?? currentPageNumber);
    } else if (!isActive) askWhatToDownload();
    else if (downloadInstruction === 'edition') askToDeleteEdition();
  };
};

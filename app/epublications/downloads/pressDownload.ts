/*
 * Handles a press on a download button with plain functions that read the store when the press
 * happens. Depending on the button's type and the download's state, a press leads to a request, a
 * confirmation, a choice between edition and page, or nothing. Requests are dispatched first and
 * logged after, and those behind an alert wait for its answer.
 */
import { dispatch, getState } from '../../core';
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
import { getDownloadState } from './downloadState';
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

/** Without an action: the buttons see it at the store's next change. */
const instruct = (instruction: 'edition' | 'page') => {
  // Relies on the selector handing out the stored record itself. A write to a copy would be lost.
  getCurrentEditionDetails(getState()).downloadInstruction = instruction;
};

const downloadEdition = (details: EPubDetails) => {
  // Set before the dispatch, so that selectors run by that dispatch already find it.
  instruct('edition');
  dispatch(A.ePublicationEditionDownloadRequested(details.editionId));
  logEditionDownload(details);
};

const downloadCurrentPage = (details: EPubDetails) => {
  // Read once, before the side is asked for, so turning pages while that alert is open doesn't
  // change what is downloaded.
  const { currentPageNumber, pageCount } = getCurrentEditionDetails(getState());
  const download = (page: number) => {
    dispatch(A.ePublicationPageDownloadRequested(page, details.editionId));
    logPageDownload(details, page);
  };
  // The choice of what to download may have stayed open while the edition was closed, so this is
  // checked again.
  if (!isEditionOpen(details.editionId, getState())) return;
  instruct('page');
  // Any orientation but landscape takes the current page as it is, without asking.
  if (getDeviceOrientation(getState()) !== 'LANDSCAPE') return download(currentPageNumber);
  createPageSelectionAlert('epubDownloads', translate('epubDownloads~Download'), (side) =>
    download(calculatePageToDownload(side, currentPageNumber, pageCount)),
  );
};

/**
 * Stopping and removing send the same request. `wasActive` is fixed at the press and only picks
 * the event, so a download that ends while the question is open is still logged as stopped.
 */
const deleteEdition = (details: EPubDetails, wasActive: boolean) =>
  createDeleteDownloadConfirmationAlert(
    translate('epubDownloads~Are you sure you want to delete this edition?'),
    () => {
      dispatch(A.ePublicationEditionDownloadDeletionRequested(details.editionId));
      (wasActive ? logStopEditionDownload : logRemoveEditionDownload)(details);
    },
  );

const deletePage = (details: EPubDetails, page: number) =>
  createDeleteDownloadConfirmationAlert(translate('epubDownloads~Are you sure you want to delete this page?'), () => {
    dispatch(A.ePublicationPageDownloadDeletionRequested(page, details.editionId));
    logRemovePageDownload(details, page);
  });

const askWhatToDownload = (details: EPubDetails) => {
  logDownloadAlert(details);
  createDownloadTypeAlert(
    () => downloadEdition(details),
    () => downloadCurrentPage(details),
    () => logDownloadAlertCancel(details),
  );
};

/** What a press on a download button does. Nothing while its edition, or in the reader its pages, aren't known. */
export const pressDownload = (kind: DownloadType, details: EPubDetails, page?: number) => {
  const state = getState();
  if (!details.editionId || (kind === DownloadTypes.prompt && !isEditionOpen(details.editionId, state))) return;
  const { currentPageNumber } = getCurrentEditionDetails(state);
  const { isActive, isCompleted, instruction } = getDownloadState(state, details.editionId, page);
  // The page number is -1 while no edition is open, and such presses aren't logged as taps.
  if (currentPageNumber !== -1) logDownloadButtonTapped(details);

  // A prompt offers the choice while nothing runs. Once something does, it only offers to delete
  // what was instructed as an edition.
  if (kind === DownloadTypes.edition) {
    if (isActive || isCompleted) deleteEdition(details, isActive);
    else downloadEdition(details);
  } else if (kind === DownloadTypes.page) {
    // A page that isn't complete is left alone. With `??` page 0 doesn't fall back to the current
    // page.
    if (isCompleted) deletePage(details, page ?? currentPageNumber);
  } else if (!isActive) askWhatToDownload(details);
  else if (instruction === 'edition') deleteEdition(details, true);
};

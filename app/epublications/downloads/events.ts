/*
 * Builds the download loggers from two factories that bind an event name and leave the edition's
 * details to the caller. The page variant also sends the page number, as `page`.
 */
import { AnalyticsEvents, AnalyticsScreens } from '../../analytics';
import { logEditionEvent } from '../analytics';
import type { EPubDetails } from '../types';

const ofEdition = (name: string) => (details: EPubDetails) => logEditionEvent(name, details);
const ofPage = (name: string) => (details: EPubDetails, page: number) => logEditionEvent(name, details, { page });

export const logDownloadButtonTapped = ofEdition(AnalyticsEvents.EPUBLICATIONS_DOWNLOAD_MENU_LINK);
/**
 * Takes a screen's name where its neighbours take an event's: it records that the choice is being
 * shown, not that something was tapped.
 */
export const logDownloadAlert = ofEdition(AnalyticsScreens.EPUBLICATIONS_DOWNLOAD_MENU);
export const logDownloadAlertCancel = ofEdition(AnalyticsEvents.EPUBLICATIONS_DOWNLOAD_MENU_CANCEL);
export const logEditionDownload = ofEdition(AnalyticsEvents.EPUBLICATIONS_DOWNLOAD_EDITION);
export const logStopEditionDownload = ofEdition(AnalyticsEvents.EPUBLICATIONS_DOWNLOAD_EDITION_STOP);
export const logRemoveEditionDownload = ofEdition(AnalyticsEvents.EPUBLICATIONS_DOWNLOAD_EDITION_REMOVE);
export const logPageDownload = ofPage(AnalyticsEvents.EPUBLICATIONS_DOWNLOAD_PAGE);
export const logRemovePageDownload = ofPage(AnalyticsEvents.EPUBLICATIONS_DOWNLOAD_PAGE_REMOVE);

/*
 * Builds the dialogs for downloads and bookmarks, with the namespace picking the set of
 * translations. The callers pass callbacks, and nothing happens until a button is pressed. The
 * page dialog reports a side, which pageAtSide turns into a page number: of 10 pages with 4 on the
 * left, the right is 5, while at page 1 or 10 both sides give that same page.
 */
import { showAlert } from '../../platform/alert';
import { translate } from '../i18n';

export type Side = 'left' | 'right';
type Namespace = 'epubDownloads' | 'epubBookmarks';

/** Of two pages side by side, counted from 1. The first page and the last stand alone. */
export const pageAtSide = (side: Side, left: number, pageCount: number) =>
  side === 'left' || left === 1 || left === pageCount ? left : left + 1;

const cancel = (namespace: Namespace, onPress?: () => void) =>
  ({ text: translate(`${namespace}~Cancel`), style: 'cancel', onPress }) as const;

/**
 * Cancel gets no handler here, so `choose` isn't called when the reader backs out.
 */
export const createPageSelectionAlert = (namespace: Namespace, title: string, choose: (side: Side) => void) =>
  showAlert(title, undefined, [
    cancel(namespace),
    { text: translate(`${namespace}~Left`), onPress: () => choose('left') },
    { text: translate(`${namespace}~Right`), onPress: () => choose('right') },
  ]);

/**
 * Unlike the other dialogs this one reports a cancel, so the caller can undo what it set up before
 * asking.
 */
export const createDownloadTypeAlert = (onEdition: () => void, onPage: () => void, onCancel: () => void) =>
  showAlert(translate('epubDownloads~Download'), undefined, [
    cancel('epubDownloads', onCancel),
    { text: translate('epubDownloads~Edition'), onPress: onEdition },
    { text: translate('epubDownloads~Page'), onPress: onPage },
  ]);

/**
 * Takes the namespace first, which leaves one function per feature that needs just the question
 * and the action for "Yes".
 */
const confirming = (namespace: Namespace) => (question: string, onYes: () => void) =>
  showAlert(question, undefined, [cancel(namespace), { text: translate(`${namespace}~Yes`), onPress: onYes }]);

export const createDeleteDownloadConfirmationAlert = confirming('epubDownloads');
export const displayDeleteBookmarkConfirmationAlert = confirming('epubBookmarks');

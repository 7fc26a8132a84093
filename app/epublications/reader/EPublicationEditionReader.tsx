/*
 * Runs one reading session: it draws the navigation bar and the pages, and passes the view's
 * events on to local state, analytics and the store. The page count arrives first and opens the
 * edition in the store; page changes then update it, and unmounting reports the end of the
 * reading. The bar and the dialog steer the pages through the view's ref. A failure before loading
 * puts an error in place of all this until `keysTaken` changes.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { dispatch, showShortSnackbar, useSelector } from '../../core';
import { translate } from '../../i18n';
import { ThemeManager, useStyle } from '../../ui';
import * as A from '../actions';
import { logEditionEvent } from '../analytics';
import { detailsOf, noOpenEdition, type RouteEdition } from '../details';
import { getKeysTaken } from '../selectors';
import type { EPubDetails } from '../types';
import { EPubError } from './EPubError';
import { EPublicationReaderNavigationBar } from './EPublicationReaderNavigationBar';
import { PageDialog } from './PageDialog';
import {
  type PageSuiteOnPageChangedProps,
  type PageSuiteOnPSErrorProps,
  type PageSuiteOnReceivedPageCountProps,
  PageSuiteReaderView,
  type ReaderCommands,
} from './PageSuiteReaderView';

const STYLE = ThemeManager.defineComponent('ePublicationEditionReader', { container: { flex: 1 } });

interface ReaderProps {
  edition: RouteEdition;
  /** The start page, from 0. */
  pageNumber: number;
  readingDidStart: (details: EPubDetails, date: Date) => void;
  readingDidFinish: (details: EPubDetails, startDate: Date, finishDate: Date) => void;
}

/** The bar and the pages of one edition. Keeps the slice's open edition in step with the view. */
export const EPublicationEditionReader = ({ edition, pageNumber, readingDidStart, readingDidFinish }: ReaderProps) => {
  const styles = useStyle(STYLE);
  const details = detailsOf(edition);
  const view = useRef<ReaderCommands>(null);
  // The mount time at first, then the moment the page count arrived. As a ref it gives the unmount
  // cleanup the latest value.
  const startedAt = useRef(new Date());
  // Stays 0 until the edition is loaded; `handleError` relies on that.
  const [pageCount, setPageCount] = useState(0);
  const [currentPage, setCurrentPage] = useState(1);
  const [isAsking, setIsAsking] = useState(false);
  const keysTaken = useSelector(getKeysTaken);
  // Keeps the count of keys at the time of the failure. A failure at count 2 shows the error while
  // the count is 2; at 3 the comparison below fails and the pages are mounted afresh.
  const [failure, setFailure] = useState<{ message: string; keysTaken: number }>();

  const trackPageLoad = (page: number) => logEditionEvent(AnalyticsEvents.EPUBLICATIONS_PAGE_LOAD, details, { page });
  // The returned function becomes the effect's cleanup. It also runs for an edition that never
  // loaded, and then gives the mount time as the start.
  const begin = useEffectEvent(() => {
    trackPageLoad(1);
    return () => readingDidFinish(details, startedAt.current, new Date());
  });
  useEffect(() => begin(), []);

  const handleReceivedPageCount = ({ nativeEvent: { pageCount: count } }: PageSuiteOnReceivedPageCountProps) => {
    setPageCount(count);
    startedAt.current = new Date();
    readingDidStart(details, startedAt.current);
    // Must come before the first page change: this sets the page to 0, and would overwrite the
    // start page if it came later.
    dispatch(
      A.ePublicationCurrentEditionReset({
        ...noOpenEdition(),
        editionId: details.editionId,
        currentPageNumber: 0,
        pageCount: count,
      }),
    );
  };

  const handlePageChange = ({ nativeEvent: { page } }: PageSuiteOnPageChangedProps) => {
    setCurrentPage(page);
    trackPageLoad(page);
    // The view counts from 1 and the store from 0, so page 5 is stored as 4.
    dispatch(A.ePublicationCurrentEditionPageChanged(page - 1));
  };

  const handleError = ({ nativeEvent }: PageSuiteOnPSErrorProps) => {
    showShortSnackbar(translate('reader~An Error Occurred, Please try again later.'));
    // Once the pages are there, an error shows just the snackbar and the reader stays open.
    if (pageCount === 0) setFailure({ message: nativeEvent.message, keysTaken });
  };

  const cancelNavigateToPage = () => setIsAsking(false);
  const navigateToPage = (page: number) => {
    // The command carries no page, so the library must have it first.
    dispatch(A.ePublicationsSetPageToScrollTo(page));
    view.current?.scrollToPage();
    setIsAsking(false);
  };

  // With the library's next key the view tries once more.
  if (failure?.keysTaken === keysTaken)
    return <EPubError edition={edition} errorMessage={failure.message} pageNumber={pageNumber} />;
  return (
    <View style={styles.container}>
      <PageDialog isOpen={isAsking} onCancel={cancelNavigateToPage} onChoose={navigateToPage} pageCount={pageCount} />
      <EPublicationReaderNavigationBar
        currentPage={currentPage}
        epubDetails={details}
        goToFirstPage={() => view.current?.goToFirstPage()}
        goToLastPage={() => view.current?.goToLastPage()}
        goToNextPage={() => view.current?.goToNextPage()}
        goToPage={() => setIsAsking(true)}
        goToPrevPage={() => view.current?.goToPreviousPage()}
        totalPages={pageCount}
      />
      <PageSuiteReaderView
        editionId={details.editionId}
        onPageChanged={handlePageChange}
        onPSError={handleError}
        onReceivedPageCount={handleReceivedPageCount}
        pageNumber={pageNumber}
        ref={view}
      />
    </View>
  );
};

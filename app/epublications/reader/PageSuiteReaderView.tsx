import {
  type Ref,
  useCallback,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { EditionPages } from '../../../platform/editions';
import { useSelector } from '../../core';
import { useWindowData } from '../../ui';
import { getKeysTaken } from '../selectors';
import type { Size } from '../types';
import { Pager } from './Pager';
import { nearestPage, spreadsOf } from './spreads';

export type PageSuiteOnPageChangedProps = { nativeEvent: { page: number } };
export type PageSuiteOnReceivedPageCountProps = { nativeEvent: { pageCount: number } };
export type PageSuiteOnPSErrorProps = { nativeEvent: { message: string } };

export interface ReaderCommands {
  goToFirstPage: () => void;
  goToPreviousPage: () => void;
  goToNextPage: () => void;
  goToLastPage: () => void;
  /** To the page that was last given to the library's `setPageToScrollTo`. */
  scrollToPage: () => void;
}

interface PageSuiteReaderViewProps {
  /** For another edition, give the view another key. */
  editionId: string;
  /** The start page, from 0. */
  pageNumber: number;
  /** Comes first, once the edition is loaded. */
  onReceivedPageCount: (event: PageSuiteOnReceivedPageCountProps) => void;
  /** For the start page and every turn; from 1, and of two pages the left one. */
  onPageChanged: (event: PageSuiteOnPageChangedProps) => void;
  onPSError: (event: PageSuiteOnPSErrorProps) => void;
  ref?: Ref<ReaderCommands>;
}

const ON_INK = { flex: 1, overflow: 'hidden', backgroundColor: '#212121' } as const;

/** An edition's pages: one at a time, and two in a window that lies sideways. */
export const PageSuiteReaderView = ({ editionId, pageNumber, ref, ...events }: PageSuiteReaderViewProps) => {
  const { isLandscape } = useWindowData();
  const [window, setWindow] = useState<Size>();
  const [pageCount, setPageCount] = useState(0);
  const [page, setPage] = useState(pageNumber + 1);
  const spreads = useMemo(() => spreadsOf(pageCount, isLandscape), [pageCount, isLandscape]);
  const shown = spreads.findIndex((pages) => pages.includes(nearestPage(page, pageCount)));
  const leftPage = spreads[shown]?.[0];

  const tell = useRef(events);
  useEffect(() => {
    tell.current = events;
  });
  const onError = useCallback(
    (message = 'A page can not be loaded') => tell.current.onPSError({ nativeEvent: { message } }),
    [],
  );

  const keysTaken = useSelector(getKeysTaken);
  const isLoaded = useEffectEvent(() => pageCount > 0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the service may have refused the old key, so a new one (`keysTaken`) is a reason to load again.
  useEffect(() => {
    if (isLoaded()) return;
    let isOpen = true;
    EditionPages.count(editionId).then(
      (count) => {
        if (!isOpen) return;
        tell.current.onReceivedPageCount({ nativeEvent: { pageCount: count } });
        setPageCount(count);
      },
      (error: Error) => isOpen && onError(error.message),
    );
    return () => {
      isOpen = false;
    };
  }, [editionId, onError, keysTaken]);

  useEffect(() => {
    if (leftPage) tell.current.onPageChanged({ nativeEvent: { page: leftPage } });
  }, [leftPage]);

  const turnTo = useCallback(
    (index: number) => {
      const next = spreads[index]?.[0];
      if (next) setPage(next);
    },
    [spreads],
  );
  useImperativeHandle(ref, () => ({
    goToFirstPage: () => turnTo(0),
    goToPreviousPage: () => turnTo(shown - 1),
    goToNextPage: () => turnTo(shown + 1),
    goToLastPage: () => turnTo(spreads.length - 1),
    scrollToPage: () => setPage(EditionPages.toScrollTo()),
  }));

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const { width, height } = layout;
    // In the browser a screen that lies under another has no size.
    if (width && height && (width !== window?.width || height !== window.height)) setWindow({ width, height });
  };

  return (
    <View onLayout={measure} style={ON_INK} testID="edition-pages">
      {window && leftPage ? (
        <Pager
          editionId={editionId}
          key={spreads.length}
          onError={onError}
          onTurn={turnTo}
          shown={shown}
          spreads={spreads}
          window={window}
        />
      ) : null}
    </View>
  );
};

/*
 * Hosts the reader for the edition and start page of its route, and turns the start and end of a
 * reading into store actions. The reader is mounted once the library is ready; until then an error
 * view stands in its place. The header's title and buttons are built from the route alone, so they
 * don't wait for the edition to load.
 */
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { dispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import type { RouteActions, ScreenOptions, ScreenProps } from '../../navigation';
import { useWindowData } from '../../ui';
import { ErrorBoundary, ThemedSafeAreaView } from '../../ui/ui';
import {
  ePublicationCurrentEditionReset,
  ePublicationEditionFinishReading,
  ePublicationEditionStartReading,
} from '../actions';
import { getReaderTitleFromName } from '../archive/EPubDateUtils';
import { PSBookmarkButton } from '../bookmarks/PSBookmarkButton';
import { detailsOf, noOpenEdition, type RouteEdition } from '../details';
import { PSDownloadButton } from '../downloads/PSDownloadButton';
import { isAPIReady } from '../selectors';
import { DownloadTypes, type EPubDetails } from '../types';
import { EPubError } from './EPubError';
import { EPublicationEditionReader } from './EPublicationEditionReader';

/**
 * Width kept free of the title: in a window 390 wide the title may take 390 - 144 = 246.
 */
const BESIDE_TITLE = 144;

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center' },
  download: { margin: 5 },
});

const readingDidStart = (details: EPubDetails, date: Date) => dispatch(ePublicationEditionStartReading(details, date));

/**
 * The finished reading is reported first, while the store still holds the open edition; then that
 * edition is cleared.
 */
const readingDidFinish = (details: EPubDetails, startDate: Date, finishDate: Date) => {
  dispatch(ePublicationEditionFinishReading(details, startDate, finishDate));
  dispatch(ePublicationCurrentEditionReset(noOpenEdition()));
};

/**
 * Readiness is read through a selector, so the error gives way to the reader by itself when the
 * library becomes ready.
 */
const Reading = ({ edition, startPage }: { edition: RouteEdition; startPage: number }) => {
  const { t } = useTranslation('ePublications');
  const isReady = useSelector(isAPIReady);
  if (!isReady) return <EPubError edition={edition} errorMessage={t('SDK not ready')} pageNumber={startPage} />;
  return (
    <ErrorBoundary name="EditionReaderScreen">
      <EPublicationEditionReader
        edition={edition}
        pageNumber={startPage}
        readingDidFinish={readingDidFinish}
        readingDidStart={readingDidStart}
      />
    </ErrorBoundary>
  );
};

type Props = ScreenProps<typeof RouteActions.EPublicationEditionReader>;

export const EPublicationEditionReaderScreen = ({ route, navigation }: Props) => {
  const { edition, pageNumber = 0 } = route.params;
  const { width } = useWindowData();
  // Runs again when the window's width changes, as on rotation, so that the title keeps clear of
  // what stands beside it.
  useLayoutEffect(
    () => navigation.setOptions({ headerTitleContainerStyle: { maxWidth: width - BESIDE_TITLE } }),
    [navigation, width],
  );
  // The key joins edition and start page. When either changes, the old reader unmounts, which
  // reports its finish, and a new one starts with fresh state; the reader itself doesn't follow a
  // changed start page.
  return (
    <ThemedSafeAreaView>
      <Reading edition={edition} key={`${edition.id} ${pageNumber}`} startPage={pageNumber} />
    </ThemedSafeAreaView>
  );
};

const ButtonWrapper = ({ epubDetails }: { epubDetails: EPubDetails }) => (
  <View style={styles.buttons}>
    <PSBookmarkButton epubDetails={epubDetails} />
    <PSDownloadButton downloadType={DownloadTypes.prompt} epubDetails={epubDetails} style={styles.download} />
  </View>
);

EPublicationEditionReaderScreen.navigationOptions = ({ route }: Props): ScreenOptions => {
  const details = detailsOf(route.params.edition);
  return {
    title: getReaderTitleFromName(details.editionName),
    headerRight: () => <ButtonWrapper epubDetails={details} />,
  };
};

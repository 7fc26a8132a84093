/*
 * Draws one row of the downloads list, with thumbnail, names and a button for the download itself.
 * The record is first turned into the four texts that analytics, button and route share. Whether
 * it is a single page is settled once, and that result picks the thumbnail, the page at which the
 * reader opens and the extra line of text.
 */
import { memo } from 'react';
import { Text } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions } from '../../navigation';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { getReaderTitleFromName } from '../archive/EPubDateUtils';
import { editionOf, makeParams } from '../details';
import { Row } from '../Rows';
import { getThumbnailURLStringForDownloadedEdition, getThumbnailURLStringForDownloadedPage } from '../selectors';
import { DownloadTypes, type PSDownload } from '../types';
import { PSDownloadButton } from './PSDownloadButton';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('PSDownloadListingItem', {
  name: { ...FontStyles.bold, fontSize: FontSizes.medium, lineHeight: 20, color: Colors.textDark },
  line: { ...FontStyles.regular, fontSize: FontSizes.small, lineHeight: 16, color: Colors.textDark },
  button: { position: 'relative' },
});

/**
 * Memoised, so a row renders again only for another record or when one of its own hooks reports a
 * change.
 */
export const PSDownloadListingItem = memo(({ download }: { download: PSDownload }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('epubDownloads');
  const details = makeParams(download);
  // `undefined` marks a whole edition. Page 0 is a real page, so the checks below compare with
  // `undefined` and don't test for truth. A page stored as 4 opens the reader at 4 and reads as
  // page 5, while an edition opens at 0.
  const page = download.downloadType === DownloadTypes.page ? Number(download.pageNumber) : undefined;
  const thumbnail = useSelector((state) =>
    page === undefined
      ? getThumbnailURLStringForDownloadedEdition(details.editionId, state)
      : getThumbnailURLStringForDownloadedPage(details.editionId, page, state),
  );
  return (
    <Row
      accessory={
        <PSDownloadButton
          alwaysVisible
          downloadType={download.downloadType}
          epubDetails={details}
          pageNumber={page}
          style={styles.button}
        />
      }
      analyticsName={AnalyticsEvents.EPUBLICATIONS_ITEM_LINK}
      analyticsParams={details}
      onPress={() => navigateTo(RouteActions.EPublicationEditionReader(editionOf(details), page ?? 0))}
      thumbnail={thumbnail}
    >
      <Text style={styles.name}>{details.publicationName}</Text>
      <Text style={styles.line}>{t('Edition')}</Text>
      <Text style={styles.line}>{getReaderTitleFromName(details.editionName)}</Text>
      {page === undefined ? null : <Text style={styles.line}>{`${t('Page')} ${page + 1}`}</Text>}
    </Row>
  );
});

import { memo, useEffect } from 'react';
import { FlatList, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions, type ScreenOptions, type ScreenProps } from '../../navigation';
import { Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { ErrorBoundary, Spinner } from '../../ui/ui';
import { EPublicationsPublicationForMonthRequested } from '../actions';
import { detailsOf } from '../details';
import { EpubEmpty } from '../EpubEmpty';
import { EPublicationListingItem, GRID } from '../listing/EPublicationListingItem';
import { getArchivedEditions, getEPublication, getSelectedEditionArchive } from '../selectors';
import type { EPublication, EPublicationEdition } from '../types';
import { ArchiveMonthWidget } from './ArchiveMonthWidget';
import { getReaderTitleFromName, shouldDisplayArchiveFilter } from './EPubDateUtils';

const STYLE = ThemeManager.defineComponent('ePublicationEditions', {
  container: { flex: 1, justifyContent: 'center', backgroundColor: Themed.Colors.backgroundDefault },
});

const EditionTile = memo(({ edition }: { edition: EPublicationEdition }) => (
  <EPublicationListingItem
    {...edition}
    isEdition
    mainButton={{
      title: getReaderTitleFromName(edition.name),
      onPress: () => navigateTo(RouteActions.EPublicationEditionReader(edition)),
      analyticsName: AnalyticsEvents.EPUBLICATIONS_ITEM_LINK,
      analyticsParams: detailsOf(edition),
    }}
    publicationId={edition.publicationGUID}
  />
));

interface ListingProps {
  publication?: EPublication;
  editions?: EPublicationEdition[];
}

const EPublicationEditionsListing = ({ publication, editions }: ListingProps) => {
  const { t } = useTranslation('ePublications');
  const { colors } = useTheme();
  if (!publication || publication.loading) return <Spinner color={colors.accent} size="large" />;
  return (
    <>
      {shouldDisplayArchiveFilter(publication.id) ? <ArchiveMonthWidget publication={publication} /> : null}
      {editions?.length ? (
        <FlatList {...GRID} data={editions} renderItem={({ item }) => <EditionTile edition={item} />} />
      ) : (
        <EpubEmpty icon="icon_list" text={t('No editions found for the selected month.')} />
      )}
    </>
  );
};

const EPublicationEditionsListingContainer = ({ publicationId }: { publicationId: string }) => {
  const dispatch = useDispatch();
  const publication = useSelector((state) => getEPublication(publicationId, state));
  const selected = useSelector(getSelectedEditionArchive);
  const editions = useSelector((state) =>
    selected.publicationId ? getArchivedEditions(state, selected.publicationId) : undefined,
  );

  // Every choice asks, also one of the same month.
  useEffect(() => {
    dispatch(EPublicationsPublicationForMonthRequested(selected.publicationId, selected.monthDate));
  }, [dispatch, selected]);

  return (
    <View style={useStyle(STYLE).container}>
      <EPublicationEditionsListing editions={editions} publication={publication} />
    </View>
  );
};

type Props = ScreenProps<typeof RouteActions.EPublicationEditions>;

/** A title's archive, a month at a time. */
export const EPublicationEditionsScreen = ({ route }: Props) => (
  <ErrorBoundary name="EPubEditionsScreen">
    <EPublicationEditionsListingContainer publicationId={String(route.params.publication.id)} />
  </ErrorBoundary>
);

EPublicationEditionsScreen.navigationOptions = ({ route }: Props): ScreenOptions => ({
  title: route.params.publication.name,
});

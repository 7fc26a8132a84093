/*
 * Shows a title's archived editions for the selected month as a grid. The container reads the
 * publication, the selection and the editions from the store, and an effect asks for the month
 * whenever the selection or the taken keys change. The listing then decides what to draw: a
 * spinner, the grid, a note that the month is empty, or an offer to try again. The month bar
 * changes the selection through its dialog, which starts the same round again.
 */
import { memo, useCallback, useEffect } from 'react';
import { FlatList, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions, type ScreenOptions, type ScreenProps } from '../../navigation';
import { Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { ErrorBoundary, KvDataFailedComponent, Spinner } from '../../ui/ui';
import { EPublicationsPublicationForMonthRequested } from '../actions';
import { detailsOf } from '../details';
import { EpubEmpty } from '../EpubEmpty';
import { EPublicationListingItem, GRID } from '../listing/EPublicationListingItem';
import {
  getArchivedEditions,
  getEPublication,
  getKeysTaken,
  getMonthRequest,
  getSelectedEditionArchive,
} from '../selectors';
import type { EPublication, EPublicationEdition } from '../types';
import { ArchiveMonthWidget } from './ArchiveMonthWidget';
import { getReaderTitleFromName, shouldDisplayArchiveFilter } from './EPubDateUtils';

const STYLE = ThemeManager.defineComponent('ePublicationEditions', {
  container: { flex: 1, justifyContent: 'center', backgroundColor: Themed.Colors.backgroundDefault },
});

/**
 * The memo spares tiles a redraw as long as their edition is the same object. The edition is
 * spread first, so the props written after it win over its fields of the same name.
 */
const EditionTile = memo(({ edition }: { edition: EPublicationEdition }) => (
  <EPublicationListingItem
    {...edition}
    isEdition
    mainButton={{
      title: getReaderTitleFromName(edition.name),
      // No start page is passed here, unlike when a bookmarked page is opened.
      onPress: () => navigateTo(RouteActions.EPublicationEditionReader(edition)),
      analyticsName: AnalyticsEvents.EPUBLICATIONS_ITEM_LINK,
      analyticsParams: detailsOf(edition),
    }}
    publicationId={edition.publicationGUID}
  />
));

interface ListingProps {
  /**
   * Undefined while the store doesn't know the title, which draws a spinner.
   */
  publication?: EPublication;
  /**
   * Undefined as long as no selection names a publication; treated like an empty list.
   */
  editions?: EPublicationEdition[];
  /** Asks for the month again. */
  load: () => void;
}

/** What stands in the grid's place. */
const NoEditions = ({ load }: Pick<ListingProps, 'load'>) => {
  const { t } = useTranslation('ePublications');
  const { colors } = useTheme();
  const styles = useStyle(STYLE);
  // No request on record means the month was answered and is empty. 'running' draws the spinner,
  // and any other value counts as a failure, with a button that calls `load`.
  const request = useSelector(getMonthRequest);
  if (!request) return <EpubEmpty icon="icon_list" text={t('No editions found for the selected month.')} />;
  return (
    <View style={styles.container}>
      {request === 'running' ? (
        <Spinner color={colors.accent} size="large" />
      ) : (
        <KvDataFailedComponent onPress={load} />
      )}
    </View>
  );
};

const EPublicationEditionsListing = ({ publication, editions, load }: ListingProps) => {
  const { colors } = useTheme();
  // An empty list and a missing one both count as none.
  const hasEditions = Boolean(editions?.length);
  // Loading takes over the screen just when there is nothing to show. Editions already in the
  // store stay visible while the title is refreshed.
  if (!publication || (publication.loading && !hasEditions)) return <Spinner color={colors.accent} size="large" />;
  // The month bar stays above the empty and failed states too, so the reader can move on to
  // another month from there.
  return (
    <>
      {shouldDisplayArchiveFilter(publication.id) ? <ArchiveMonthWidget publication={publication} /> : null}
      {hasEditions ? (
        <FlatList {...GRID} data={editions} renderItem={({ item }) => <EditionTile edition={item} />} />
      ) : (
        <NoEditions load={load} />
      )}
    </>
  );
};

const EPublicationEditionsListingContainer = ({ publicationId }: { publicationId: string }) => {
  const dispatch = useDispatch();
  const publication = useSelector((state) => getEPublication(publicationId, state));
  // The selection carries its own publication id, and both the editions and the request go by that
  // id, while the title and the bar go by the route's.
  const selected = useSelector(getSelectedEditionArchive);
  const editions = useSelector((state) =>
    selected.publicationId ? getArchivedEditions(state, selected.publicationId) : undefined,
  );

  // Not used in the draw; it is read so that a change of keys reruns the effect below.
  const keysTaken = useSelector(getKeysTaken);
  // Depends on the whole `selected` object and not on its fields. Choosing the same month again
  // stores a new object with equal fields, and comparing the fields would leave `load` unchanged
  // and the effect idle. The retry button uses this same function.
  const load = useCallback(
    () => dispatch(EPublicationsPublicationForMonthRequested(selected.publicationId, selected.monthDate)),
    [dispatch, selected],
  );

  // Choosing a month always loads its editions, also when it is the same month again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the service may have refused the old key, so a new one (`keysTaken`) is a reason to ask again.
  useEffect(() => void load(), [load, keysTaken]);

  return (
    <View style={useStyle(STYLE).container}>
      <EPublicationEditionsListing editions={editions} load={load} publication={publication} />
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

// The title comes from the route and not the store, so the header has its text before anything is
// loaded.
EPublicationEditionsScreen.navigationOptions = ({ route }: Props): ScreenOptions => ({
  title: route.params.publication.name,
});

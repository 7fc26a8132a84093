/*
 * Shows the titles of one kind as a grid and leads from each to its latest edition or its archive.
 * The list gets ids alone; each tile selects its own title from the state, so a change to one
 * title doesn't redraw the others. Viewability is reported to the state, and the tile's requests
 * follow from it.
 */
import { memo, useMemo } from 'react';
import { FlatList } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { dispatch, getState, useSelector } from '../../core';
import type { RootState } from '../../core/types';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions } from '../../navigation';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { EPublicationsSetSelectedEditionArchive, PublicationsVisibilityChanged } from '../actions';
import { generateCurrentMonth, shouldDisplayArchiveFilter } from '../archive/EPubDateUtils';
import { getEPublication, getPublications } from '../selectors';
import { type EPublication, type EPubType, EPubTypes } from '../types';
import { EPublicationListingItem, GRID } from './EPublicationListingItem';
import { useEpubViewability } from './useEpubViewability';

const STYLE = ThemeManager.defineComponent('ePublicationsListing', {
  list: { flex: 1, backgroundColor: Themed.Colors.backgroundDefault },
});

/**
 * Stands in for the id and name in analytics when a title has no edition yet.
 */
const NO_EDITION = 'noLatestEdition';

interface EPublicationsListingProps {
  epublications: Pick<EPublication, 'id'>[];
  updatingApiKey: boolean;
  type: EPubType;
}

/**
 * Reads the title at the moment of the press, so it opens with the editions held by then. The
 * selection is dispatched before navigating, so the archive finds it in place; titles without a
 * month filter get empty strings, which also clear an earlier month.
 */
const openArchive = (id: string) => {
  const publication = getEPublication(id, getState());
  if (!publication) return;
  const month = shouldDisplayArchiveFilter(publication.id) ? generateCurrentMonth() : { monthTitle: '', monthDate: '' };
  dispatch(EPublicationsSetSelectedEditionArchive({ publicationId: publication.id, ...month }));
  navigateTo(RouteActions.EPublicationEditions(publication));
};

type TileProps = Omit<EPublicationsListingProps, 'epublications'>;

/**
 * A kind without configured titles gives an empty list, so the callers can search it unchecked.
 */
const titlesOf = (type: EPubType, state: RootState) => getPublications(state)[type] ?? [];

const PublicationTile = ({ publication, updatingApiKey, type }: TileProps & { publication: EPublication }) => {
  const { t } = useTranslation('ePublications');
  const { id, name, editions } = publication;
  const [latest] = editions;
  // The first edition belongs to the main button, so an archive needs at least a second one.
  const hasArchive = editions.length > 1;
  // While the key is being renewed the buttons show as loading, as they do while the title itself
  // loads.
  const loading = publication.loading || updatingApiKey;
  // Sight and cover change a tile several times while the list scrolls; its buttons aren't drawn again for that.
  const buttons = useMemo(() => {
    const title = { publicationId: id, publicationName: name };
    const previous = {
      title: t('Previous'),
      onPress: () => openArchive(id),
      analyticsName: AnalyticsEvents.EPUBLICATIONS_PREVIOUS_LINK,
      analyticsParams: title,
      loading,
      disabled: !hasArchive,
    };
    return {
      mainButton: {
        title: t(type === EPubTypes.books ? 'Read' : 'Latest'),
        // latest may be undefined in an empty list; the button is disabled then, and the check
        // keeps a press without effect.
        onPress: () => latest && navigateTo(RouteActions.EPublicationEditionReader(latest)),
        analyticsName: AnalyticsEvents.EPUBLICATIONS_ITEM_LINK,
        analyticsParams: { ...title, editionId: latest?.id ?? NO_EDITION, editionName: latest?.name ?? NO_EDITION },
        loading,
        disabled: !latest,
      },
      buttons: type === EPubTypes.books ? [] : [previous],
    };
  }, [id, name, latest, hasArchive, loading, type, t]);
  // The order of the props matters: loadingThumbnail has to follow the spread title to replace its
  // value. During a renewal it is true, which keeps the tile from asking for a cover until the new
  // key is there.
  return (
    <EPublicationListingItem
      {...publication}
      {...buttons}
      loadingThumbnail={publication.loadingThumbnail || updatingApiKey}
      publicationId={id}
      publicationName={name}
    />
  );
};

/**
 * The id stays the same while the title's record changes, so memo and the selector together limit
 * redrawing to the tile concerned. A title that has left the state draws nothing.
 */
const TileOfTitle = memo(({ id, ...rest }: TileProps & { id: string }) => {
  const publication = useSelector((state) => titlesOf(rest.type, state).find((title) => title.id === id));
  return publication ? <PublicationTile {...rest} publication={publication} /> : null;
});

/** The titles of one kind. Nothing is fetched for a title that hasn't been in sight. */
export const EPublicationsListing = ({ epublications, ...rest }: EPublicationsListingProps) => (
  <FlatList
    {...GRID}
    {...useEpubViewability(PublicationsVisibilityChanged, (state) => titlesOf(rest.type, state))}
    data={epublications}
    renderItem={({ item }) => <TileOfTitle {...rest} id={item.id} />}
    style={useStyle(STYLE).list}
  />
);

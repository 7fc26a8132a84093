import { memo } from 'react';
import { FlatList } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { dispatch } from '../../core';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions } from '../../navigation';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { EPublicationsSetSelectedEditionArchive, PublicationsVisibilityChanged } from '../actions';
import { generateCurrentMonth, shouldDisplayArchiveFilter } from '../archive/EPubDateUtils';
import { type EPublication, type EPubType, EPubTypes } from '../types';
import { EPublicationListingItem, GRID } from './EPublicationListingItem';
import { useEpubViewability } from './useEpubViewability';

const STYLE = ThemeManager.defineComponent('ePublicationsListing', {
  list: { flex: 1, backgroundColor: Themed.Colors.backgroundDefault },
});

const NO_EDITION = 'noLatestEdition';

interface EPublicationsListingProps {
  epublications: EPublication[];
  updatingApiKey: boolean;
  type: EPubType;
}

const openArchive = (publication: EPublication) => {
  const month = shouldDisplayArchiveFilter(publication.id) ? generateCurrentMonth() : { monthTitle: '', monthDate: '' };
  dispatch(EPublicationsSetSelectedEditionArchive({ publicationId: publication.id, ...month }));
  navigateTo(RouteActions.EPublicationEditions(publication));
};

const PublicationTile = memo(
  ({
    publication,
    updatingApiKey,
    type,
  }: Omit<EPublicationsListingProps, 'epublications'> & { publication: EPublication }) => {
    const { t } = useTranslation('ePublications');
    const { editions } = publication;
    const [latest] = editions;
    const title = { publicationId: publication.id, publicationName: publication.name };
    const loading = publication.loading || updatingApiKey;
    const previous = {
      title: t('Previous'),
      onPress: () => openArchive(publication),
      analyticsName: AnalyticsEvents.EPUBLICATIONS_PREVIOUS_LINK,
      analyticsParams: title,
      loading,
      disabled: editions.length < 2,
    };
    return (
      <EPublicationListingItem
        {...publication}
        {...title}
        buttons={type === EPubTypes.books ? [] : [previous]}
        loadingThumbnail={publication.loadingThumbnail || updatingApiKey}
        mainButton={{
          title: t(type === EPubTypes.books ? 'Read' : 'Latest'),
          onPress: () => latest && navigateTo(RouteActions.EPublicationEditionReader(latest)),
          analyticsName: AnalyticsEvents.EPUBLICATIONS_ITEM_LINK,
          analyticsParams: { ...title, editionId: latest?.id ?? NO_EDITION, editionName: latest?.name ?? NO_EDITION },
          loading,
          disabled: !latest,
        }}
      />
    );
  },
);

/** The titles of one kind. Nothing is fetched for a title that hasn't been in sight. */
export const EPublicationsListing = ({ epublications, ...rest }: EPublicationsListingProps) => (
  <FlatList
    {...GRID}
    {...useEpubViewability(PublicationsVisibilityChanged, epublications)}
    data={epublications}
    renderItem={({ item }) => <PublicationTile {...rest} publication={item} />}
    style={useStyle(STYLE).list}
  />
);

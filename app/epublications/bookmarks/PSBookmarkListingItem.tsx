import { useEffect } from 'react';
import { Text } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents } from '../../analytics';
import { dispatch, useSelector } from '../../core';
import type { RootState } from '../../core/types';
import { translate, useTranslation } from '../../i18n';
import { navigateTo, RouteActions } from '../../navigation';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Icon, Touchable } from '../../ui/ui';
import * as A from '../actions';
import { displayDeleteBookmarkConfirmationAlert } from '../alerts';
import { editionOf, makeParams } from '../details';
import { Row } from '../Rows';
import {
  getThumbnailURLStringForBookmarkedEdition,
  getThumbnailURLStringForBookmarkedPage,
  getThumbnailURLStringForBookmarkedPublication,
} from '../selectors';
import { BookmarkItemTypes, type PSBookmark, downloadThumbnailSize as size } from '../types';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('PSBookmarkListingItem', {
  title: { ...FontStyles.bold, fontSize: FontSizes.regular, color: Colors.textDark },
  placeholder: { fontSize: size.height, color: Colors.emptyStateText },
  accessory: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.accent,
  },
  icon: { fontSize: 14, color: Colors.epubAccentTertiary },
});

interface PSBookmarkListingItemProps {
  type: keyof typeof BookmarkItemTypes;
  /** As much of it as the kind of row needs. */
  bookmark: Partial<PSBookmark>;
}

/** Bookmarks count from 1, the reader's start page from 0. */
const makePageIndex = (page: number) => Math.max(-1, page - 1);

/** All in which the three kinds of row differ. */
const describe = ({ type, bookmark }: PSBookmarkListingItemProps) => {
  const details = makeParams(bookmark);
  const { publicationId, publicationName, editionId, editionName } = details;
  const page = bookmark.pageNumber ?? -1;
  if (type === BookmarkItemTypes.publication)
    return {
      title: publicationName,
      event: {
        analyticsName: AnalyticsEvents.EPUBLICATIONS_BOOKMARKS_PUBLICATION_LINK,
        analyticsParams: { publicationId, publicationName },
      },
      next: () => RouteActions.EPublicationsBookmarksEditions(publicationId, publicationName),
      request: A.ePublicationThumbnailPathForBookmarkedPublicationRequested(publicationId, size),
      thumbnailIn: (state: RootState) => getThumbnailURLStringForBookmarkedPublication(publicationId, state),
    };
  if (type === BookmarkItemTypes.edition)
    return {
      title: editionName,
      event: { analyticsName: AnalyticsEvents.EPUBLICATIONS_BOOKMARKS_EDITION_LINK, analyticsParams: details },
      next: () => RouteActions.EPublicationsBookmarksPages(publicationId, publicationName, editionId, editionName),
      request: A.ePublicationThumbnailPathForBookmarkedEditionRequested(editionId, size),
      thumbnailIn: (state: RootState) => getThumbnailURLStringForBookmarkedEdition(editionId, state),
    };
  return {
    title: `${translate('epubBookmarks~Page')} ${page}`,
    event: { analyticsName: AnalyticsEvents.EPUBLICATIONS_ITEM_LINK, analyticsParams: { ...details, page } },
    next: () => RouteActions.EPublicationEditionReader(editionOf(details), makePageIndex(page)),
    request: A.ePublicationThumbnailPathForBookmarkedPageRequested(page, publicationId, editionId, size),
    thumbnailIn: (state: RootState) => getThumbnailURLStringForBookmarkedPage(page, publicationId, editionId, state),
    remove: () =>
      displayDeleteBookmarkConfirmationAlert(
        translate('epubBookmarks~Are you sure you want to delete this bookmark?'),
        () => {
          dispatch(A.ePublicationBookmarkDeletionRequested(page, editionId));
          Analytics.logEvent(
            new AnalyticsData(AnalyticsEvents.EPUBLICATIONS_BOOKMARKS_REMOVE, { publicationId, editionId, page }),
          );
        },
      ),
  };
};

export const PSBookmarkListingItem = (props: PSBookmarkListingItemProps) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('epubBookmarks');
  const { title, event, next, request, thumbnailIn, remove } = describe(props);
  const open = () => navigateTo(next());

  // After every draw. It ends by itself: the same path as before draws nothing.
  useEffect(() => {
    dispatch(request);
  });

  return (
    <Row
      {...event}
      accessory={
        <Touchable
          accessibilityLabel={remove ? `${t('Remove bookmark')}: ${title}` : title}
          accessibilityRole="button"
          hitSlop={2}
          onPress={remove ?? open}
          style={styles.accessory}
        >
          <Icon name={remove ? 'icon_close' : 'icon_arrow_next'} style={styles.icon} />
        </Touchable>
      }
      onPress={open}
      placeholder={<Icon name="epub_placeholder" style={styles.placeholder} />}
      thumbnail={useSelector(thumbnailIn)}
    >
      <Text style={styles.title}>{title}</Text>
    </Row>
  );
};

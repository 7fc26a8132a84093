/*
 * Draws one row of the bookmark lists, for a title, an edition or a single page. The kind of row
 * decides the text, the thumbnail, the event logged and where a press leads: from titles to
 * editions, from editions to pages, and from a page into the reader. Thumbnails take a round trip:
 * an effect requests a path, and a selector picks it up from the store when it arrives. The round
 * button follows the row's own press except on a page, where it asks before deleting the bookmark.
 */
import { useEffect } from 'react';
import { Text } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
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
import { type BookmarkItemTypes, type EPubDetails, type PSBookmark, downloadThumbnailSize as size } from '../types';

const { Colors, FontSizes, FontStyles } = Themed;
/**
 * Sizes the placeholder glyph, so that it is as tall as the thumbnail it stands in for.
 */
const thumbnailHeight = size.height;

const STYLE = ThemeManager.defineComponent('PSBookmarkListingItem', {
  title: { ...FontStyles.bold, fontSize: FontSizes.regular, color: Colors.textDark },
  placeholder: { fontSize: thumbnailHeight, color: Colors.emptyStateText },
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

/**
 * The keys of the lookups below. A new kind makes the indexing in them fail to compile until it is
 * added.
 */
type Kind = keyof typeof BookmarkItemTypes;
/** Its page counts from 1. */
type Item = EPubDetails & { page: number };

/** The reader's start page counts from 0. */
const makePageIndex = (page: number) => Math.max(-1, page - 1);

/**
 * The cross goes with deleting, the arrow with moving on.
 */
const getAccessoryIconName = (type: Kind) => (type === 'page' ? 'icon_close' : 'icon_arrow_next');

const getEventName = (type: Kind) =>
  ({
    publication: AnalyticsEvents.EPUBLICATIONS_BOOKMARKS_PUBLICATION_LINK,
    edition: AnalyticsEvents.EPUBLICATIONS_BOOKMARKS_EDITION_LINK,
    page: AnalyticsEvents.EPUBLICATIONS_ITEM_LINK,
  })[type];

/**
 * A title's row sends just the title, since its edition and page aren't filled in. A page's row
 * sends the whole item, page number included.
 */
const getEventParams = (type: Kind, item: Item) =>
  ({
    publication: { publicationId: item.publicationId, publicationName: item.publicationName },
    edition: makeParams(item),
    page: item,
  })[type];

/**
 * All three texts are built and one is picked, so the translation hook runs for every kind.
 */
const useGetBookmarkTitleString = (type: Kind, { publicationName, editionName, page }: Item) => {
  const { t } = useTranslation('epubBookmarks');
  return { publication: publicationName, edition: editionName, page: `${t('Page')} ${page}` }[type];
};

const useGetThumbnailURLString = (type: Kind, { publicationId, editionId, page }: Item) => {
  const dispatch = useDispatch();
  // Runs after every draw. This doesn't go on for ever: when the path is the same as before, nothing is drawn.
  useEffect(() => {
    // Each kind has its own request, and the selector below must branch in the same way, or the
    // row would wait for a path stored elsewhere.
    if (type === 'page')
      dispatch(A.ePublicationThumbnailPathForBookmarkedPageRequested(page, publicationId, editionId, size));
    else if (type === 'edition') dispatch(A.ePublicationThumbnailPathForBookmarkedEditionRequested(editionId, size));
    else dispatch(A.ePublicationThumbnailPathForBookmarkedPublicationRequested(publicationId, size));
  });
  // The result is undefined or a path depending on what the store holds; the row is drawn again
  // when it changes.
  return useSelector((state) => {
    if (type === 'page') return getThumbnailURLStringForBookmarkedPage(page, publicationId, editionId, state);
    if (type === 'edition') return getThumbnailURLStringForBookmarkedEdition(editionId, state);
    return getThumbnailURLStringForBookmarkedPublication(publicationId, state);
  });
};

/**
 * Despite the name it uses no hooks, just returns the handler. That is why it can be called for
 * both the row and its button.
 */
const useNavigateToNextScreen = (type: Kind, item: Item) => () => {
  const { publicationId, publicationName, editionId, editionName, page } = item;
  // A bookmark on page 1 opens the reader at index 0. A missing page is -1 and stays -1, because
  // the index is never lowered beyond that.
  if (type === 'page') navigateTo(RouteActions.EPublicationEditionReader(editionOf(item), makePageIndex(page)));
  else if (type === 'edition')
    navigateTo(RouteActions.EPublicationsBookmarksPages(publicationId, publicationName, editionId, editionName));
  else navigateTo(RouteActions.EPublicationsBookmarksEditions(publicationId, publicationName));
};

/** A page's button deletes its bookmark; the others lead on as their rows do, but log nothing. */
const useOnPressAccessoryView = (type: Kind, item: Item) => {
  const { t } = useTranslation('epubBookmarks');
  const dispatch = useDispatch();
  const open = useNavigateToNextScreen(type, item);
  // Stays below the hooks, so that they run in the same order for every kind.
  if (type !== 'page') return open;
  const { publicationId, editionId, page } = item;
  return () =>
    displayDeleteBookmarkConfirmationAlert(t('Are you sure you want to delete this bookmark?'), () => {
      // Runs on "Yes" alone. The edition and page are enough to name the bookmark, and the row
      // leaves the list once the store has dropped it.
      dispatch(A.ePublicationBookmarkDeletionRequested(page, editionId));
      Analytics.logEvent(
        new AnalyticsData(AnalyticsEvents.EPUBLICATIONS_BOOKMARKS_REMOVE, { publicationId, editionId, page }),
      );
    });
};

/** `bookmark` holds as much as the kind of row needs. */
export const PSBookmarkListingItem = ({ type, bookmark }: { type: Kind; bookmark: Partial<PSBookmark> }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('epubBookmarks');
  // Rows for titles and editions have no page number and get -1, which neither their text nor
  // their events use.
  const item = { ...makeParams(bookmark), page: bookmark.pageNumber ?? -1 };
  const title = useGetBookmarkTitleString(type, item);
  // Some of the props below come from hooks called within the markup. They must stay
  // unconditional, as any hook.
  return (
    <Row
      accessory={
        <Touchable
          accessibilityLabel={type === 'page' ? `${t('Remove bookmark')}: ${title}` : title}
          accessibilityRole="button"
          hitSlop={2}
          onPress={useOnPressAccessoryView(type, item)}
          style={styles.accessory}
        >
          <Icon name={getAccessoryIconName(type)} style={styles.icon} />
        </Touchable>
      }
      analyticsName={getEventName(type)}
      analyticsParams={getEventParams(type, item)}
      onPress={useNavigateToNextScreen(type, item)}
      placeholder={<Icon name="epub_placeholder" style={styles.placeholder} />}
      thumbnail={useGetThumbnailURLString(type, item)}
    >
      <Text style={styles.title}>{title}</Text>
    </Row>
  );
};

// Bookmarks, from the outside in: the titles that have any, a title's editions, an edition's pages.
import { useMemo, useState } from 'react';
import { useSelector } from '../../core';
import { translate, useTranslation } from '../../i18n';
import type { RouteActions, ScreenProps } from '../../navigation';
import { ErrorBoundary } from '../../ui/ui';
import { EpubEmpty } from '../EpubEmpty';
import { withMenu } from '../menu/KebabButton';
import { Rows } from '../Rows';
import { makeSelectBookmarkedGroups, makeSelectBookmarksForEdition } from '../selectors';
import { BookmarkGroupTypes, BookmarkItemTypes, type PSBookmark } from '../types';
import { PSBookmarkListingItem } from './PSBookmarkListingItem';

interface ListingProps {
  /** Of its error boundary. */
  name: string;
  /**
   * Passed on to the rows, where it decides what they show and do.
   */
  type: keyof typeof BookmarkItemTypes;
  /**
   * Partial because titles and editions are rows without a page: they carry just the ids and names
   * their kind needs.
   */
  bookmarks: Partial<PSBookmark>[];
}

/**
 * Goes from the narrowest id to the widest. Edition rows share one publicationId, and page rows
 * share an editionId too, so trying the wider ids first would give siblings the same key.
 */
const keyOf = ({ bookmarkId, editionId, publicationId }: Partial<PSBookmark>) =>
  String(bookmarkId ?? editionId ?? publicationId);

const Listing = ({ name, type, bookmarks }: ListingProps) => {
  const { t } = useTranslation('ePublications');
  // The boundary encloses the empty note as well as the rows, so an error in either stays within
  // this screen.
  return (
    <ErrorBoundary name={name}>
      {bookmarks.length ? (
        <Rows
          draw={(bookmark) => <PSBookmarkListingItem bookmark={bookmark} type={type} />}
          items={bookmarks}
          keyOf={keyOf}
        />
      ) : (
        <EpubEmpty icon="icon_nav_bookmarks" text={t('You\u00a0have\u00a0no\u00a0bookmarks.')} />
      )}
    </ErrorBoundary>
  );
};

/**
 * Used for both upper levels: grouping by title needs no id, grouping by edition takes the title
 * to look in.
 */
const useGroups = (type: keyof typeof BookmarkGroupTypes, publicationId?: string) => {
  // The factory is handed over uncalled, so React runs it on mounting and keeps the selector it
  // returns. Each screen thus has its own selector, and two open screens with different selections
  // don't share one.
  const [select] = useState(makeSelectBookmarkedGroups);
  // Keeps the same object between draws until the type or id changes. A literal in the selector
  // call would be new each time and defeat any comparison by reference.
  const selection = useMemo(() => ({ type, publicationId }), [type, publicationId]);
  return useSelector((state) => select(state, selection));
};

export const EPublicationsBookmarksScreen = () => {
  // Renames the group's general `id` and `name` to the fields a bookmark row reads.
  const titles = useGroups(BookmarkGroupTypes.publication).map(({ id, name }) => ({
    publicationId: id,
    publicationName: name,
  }));
  return <Listing bookmarks={titles} name="EPubBookmarksScreen" type={BookmarkItemTypes.publication} />;
};

export const EPublicationsBookmarksEditionsScreen = ({
  route,
}: ScreenProps<typeof RouteActions.EPublicationsBookmarksEditions>) => {
  // The route's id is turned into a string, so that it matches by strict comparison if a number
  // was passed.
  const title = { publicationId: String(route.params.publicationId), publicationName: route.params.publicationName };
  // The title is spread into each edition, because a press on the row needs both names and both
  // ids for the next screen.
  const editions = useGroups(BookmarkGroupTypes.edition, title.publicationId).map(({ id, name }) => ({
    ...title,
    editionId: id,
    editionName: name,
  }));
  return <Listing bookmarks={editions} name="EPubBookmarksEditionsScreen" type={BookmarkItemTypes.edition} />;
};

export const EPublicationsBookmarksPagesScreen = ({
  route,
}: ScreenProps<typeof RouteActions.EPublicationsBookmarksPages>) => {
  const { publicationId, editionId } = route.params;
  // The same arrangement as in useGroups: one selector per mounted screen, and a selection that
  // keeps its identity.
  const [select] = useState(makeSelectBookmarksForEdition);
  const selection = useMemo(
    () => ({ publicationId: String(publicationId), editionId: String(editionId) }),
    [publicationId, editionId],
  );
  // These are bookmarks themselves, not groups, so they go to the list without renaming.
  const pages = useSelector((state) => select(state, selection));
  return <Listing bookmarks={pages} name="EPubBookmarksPagesScreen" type={BookmarkItemTypes.page} />;
};

/**
 * A function and not a ready object, so the title is translated when the options are asked for and
 * not while the module loads, when the language may not be set yet. The three screens share it and
 * its title.
 */
const navigationOptions = () => withMenu(translate('ePublications~Bookmarks'));
EPublicationsBookmarksScreen.navigationOptions = navigationOptions;
EPublicationsBookmarksEditionsScreen.navigationOptions = navigationOptions;
EPublicationsBookmarksPagesScreen.navigationOptions = navigationOptions;

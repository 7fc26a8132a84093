/*
 * Draws the reader's bookmark button and handles its press. The glyph is derived from the store on
 * each draw, whereas a press reads the store afresh to decide between adding and removing. Held
 * sideways the reader shows two pages, so the press first asks for a side and the glyph is filled
 * if either page is marked. Both paths use the same rule for the right-hand page, which keeps the
 * glyph in step with what a press can change.
 */
import { AnalyticsEvents } from '../../analytics';
import { dispatch, getState, useSelector } from '../../core';
import { translate, useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Icon, Touchable } from '../../ui/ui';
import { ePublicationBookmarkDeletionRequested, ePublicationBookmarkRequested } from '../actions';
import { createPageSelectionAlert, pageAtSide, type Side } from '../alerts';
import { logEditionEvent } from '../analytics';
import { getBookmark, getCurrentEditionDetails, getDeviceOrientation, isEditionOpen } from '../selectors';
import type { EPubDetails } from '../types';

const STYLE = ThemeManager.defineComponent('PSBookmarkButton', {
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  icon: { fontSize: 18, color: Themed.Colors.epubAccentAuxiliary1 },
});

/** From 1. */
const useGetPageNumber = () => useSelector((state) => getCurrentEditionDetails(state).currentPageNumber + 1);
const useGetPageCount = () => useSelector((state) => getCurrentEditionDetails(state).pageCount);
const useIsSideways = () => useSelector(getDeviceOrientation) === 'LANDSCAPE';

const calculatePageToBookmark = pageAtSide;

const logBookmarkEvent = (isAdded: boolean, details: EPubDetails, page: number) =>
  logEditionEvent(
    isAdded ? AnalyticsEvents.EPUBLICATIONS_BOOKMARKS_ADD : AnalyticsEvents.EPUBLICATIONS_BOOKMARKS_REMOVE,
    details,
    { page },
  );

const useBookmarkPageCoordinator = (details: EPubDetails) => {
  // The ids find and change the bookmark; the full details go along for analytics.
  const { publicationId, editionId } = details;
  const current = useGetPageNumber();
  const count = useGetPageCount();
  const isSideways = useIsSideways();
  const toggle = (side: Side) => {
    // The side 'left' gives the current page itself. With page 4 of 10 on the left, 'right' gives
    // 5; on the first or last page either side gives the same page.
    const page = calculatePageToBookmark(side, current, count);
    // Read at the moment of the press, since the dialog may have stood open for a while. It must
    // also come before the dispatch, because the result decides both the action and the event that
    // is logged.
    const isNew = !getBookmark(publicationId, editionId, page, getState());
    if (isNew) dispatch(ePublicationBookmarkRequested(page, publicationId, editionId));
    else dispatch(ePublicationBookmarkDeletionRequested(page, editionId));
    // Logs the request, not its outcome.
    logBookmarkEvent(isNew, details, page);
  };
  return function coordinateBookmarkInteraction() {
    // Until the edition is open in the store, a press does nothing.
    if (!isEditionOpen(editionId, getState())) return;
    // Upright there is one page on show, so the question is skipped.
    if (isSideways) createPageSelectionAlert('epubBookmarks', translate('epubBookmarks~Bookmark'), toggle);
    else toggle('left');
  };
};

const useGetBookmarkIconName = (publicationId: string, editionId: string) => {
  const left = useGetPageNumber();
  // Equals `left` on the first and last page. The list below then holds that page twice, which
  // doesn't change the answer.
  const right = calculatePageToBookmark('right', left, useGetPageCount());
  const shown = useIsSideways() ? [left, right] : [left];
  // The selector returns a boolean, so a change of page redraws the button just when it changes
  // the answer or one of the numbers read above.
  const isMarked = useSelector((state) => shown.some((page) => getBookmark(publicationId, editionId, page, state)));
  return isMarked ? 'icon_nav_bookmarks_fill' : 'icon_nav_bookmarks';
};

/** Marks the page being read, or asks which of two. The glyph follows the library's event, not the press. */
export const PSBookmarkButton = ({ epubDetails }: { epubDetails: EPubDetails }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('epubBookmarks');
  // The label below is chosen by this name, so a renamed glyph has to be changed there as well.
  const icon = useGetBookmarkIconName(epubDetails.publicationId, epubDetails.editionId);
  const onPress = useBookmarkPageCoordinator(epubDetails);
  return (
    <Touchable
      accessibilityLabel={t(icon === 'icon_nav_bookmarks' ? 'Bookmark' : 'Remove bookmark')}
      accessibilityRole="button"
      hitSlop={2}
      onPress={onPress}
      style={styles.button}
    >
      <Icon name={icon} style={styles.icon} />
    </Touchable>
  );
};

import { AnalyticsEvents } from '../../analytics';
import { dispatch, getState, useSelector } from '../../core';
import type { RootState } from '../../core/types';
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
const calculatePageToBookmark = (side: Side, state: RootState) => {
  const { currentPageNumber, pageCount } = getCurrentEditionDetails(state);
  return pageAtSide(side, currentPageNumber + 1, pageCount);
};

const isSideways = (state: RootState) => getDeviceOrientation(state) === 'LANDSCAPE';

const isMarked = ({ publicationId, editionId }: EPubDetails, side: Side, state: RootState) =>
  getBookmark(publicationId, editionId, calculatePageToBookmark(side, state), state) !== undefined;

const coordinateBookmarkInteraction = (details: EPubDetails) => {
  const state = getState();
  const { publicationId, editionId } = details;
  if (!isEditionOpen(editionId, state)) return;
  const toggle = (side: Side) => {
    const page = calculatePageToBookmark(side, state);
    if (isMarked(details, side, state)) {
      dispatch(ePublicationBookmarkDeletionRequested(page, editionId));
      logEditionEvent(AnalyticsEvents.EPUBLICATIONS_BOOKMARKS_REMOVE, details, { page });
    } else {
      dispatch(ePublicationBookmarkRequested(page, publicationId, editionId));
      logEditionEvent(AnalyticsEvents.EPUBLICATIONS_BOOKMARKS_ADD, details, { page });
    }
  };
  if (isSideways(state)) createPageSelectionAlert('epubBookmarks', translate('epubBookmarks~Bookmark'), toggle);
  else toggle('left');
};

/** Marks the page being read, or asks which of two. The glyph follows the library's event, not the press. */
export const PSBookmarkButton = ({ epubDetails }: { epubDetails: EPubDetails }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('epubBookmarks');
  const isFilled = useSelector(
    (state) => isMarked(epubDetails, 'left', state) || (isSideways(state) && isMarked(epubDetails, 'right', state)),
  );
  return (
    <Touchable
      accessibilityLabel={t(isFilled ? 'Remove bookmark' : 'Bookmark')}
      accessibilityRole="button"
      hitSlop={2}
      onPress={() => coordinateBookmarkInteraction(epubDetails)}
      style={styles.button}
    >
      <Icon name={isFilled ? 'icon_nav_bookmarks_fill' : 'icon_nav_bookmarks'} style={styles.icon} />
    </Touchable>
  );
};

/*
 * Draws the bar above an archive that shows the selected month and leads to the month dialog. The
 * title comes from the store's selection and not from the publication passed in, so it changes by
 * itself once the dialog stores another month. The publication is needed for the analytics and for
 * the dialog's route.
 */
import { Text } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents } from '../../analytics';
import { useSelector } from '../../core';
import { navigateTo, RouteActions } from '../../navigation';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Icon, Touchable } from '../../ui/ui';
import { getSelectedEditionArchive } from '../selectors';
import type { EPublication } from '../types';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('ArchiveMonthWidget', {
  bar: {
    minHeight: 48,
    margin: 16,
    paddingHorizontal: 16,
    borderRadius: 10,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Colors.backgroundLight,
  },
  title: {
    ...FontStyles.bold,
    fontSize: FontSizes.large,
    color: Colors.textDark,
    flex: 1,
    marginStart: 14,
    textAlign: 'center',
  },
  icon: { fontSize: 14, color: Colors.textDark },
});

/**
 * Reads the title as it was stored with the selection; nothing is formatted here.
 */
const useGetFormattedMonth = () => useSelector(getSelectedEditionArchive).monthTitle;

const trackArchiveMonthSelectionOpen = (publicationId: string, publicationName: string) =>
  Analytics.logEvent(
    new AnalyticsData(AnalyticsEvents.EPUBLICATIONS_EDITIONS_ARCHIVE_OPEN_FILTER, { publicationId, publicationName }),
  );

/** Names the month on show, and opens the dialog for another. */
export const ArchiveMonthWidget = ({ publication }: { publication: EPublication }) => {
  const styles = useStyle(STYLE);
  // Logs the opening before navigating. The dialog gets the whole publication because it needs the
  // archive's start date as well as the id and name.
  const open = () => {
    trackArchiveMonthSelectionOpen(publication.id, publication.name);
    navigateTo(RouteActions.EPublicationEditionArchiveMonthSelection(publication));
  };
  // The month hook is called inside the markup, which is allowed because it runs on every draw.
  // Putting it behind a condition would break the order of hooks.
  return (
    <Touchable accessibilityRole="button" onPress={open} style={styles.bar}>
      <Text style={styles.title}>{useGetFormattedMonth()}</Text>
      <Icon name="icon_arrow_next" style={styles.icon} />
    </Touchable>
  );
};

import { Text } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useSelector } from '../../core';
import { navigateTo, RouteActions } from '../../navigation';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Icon, TrackedTouchable } from '../../ui/ui';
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

const useGetFormattedMonth = () => useSelector(getSelectedEditionArchive).monthTitle;

/** Names the month on show, and opens the dialog for another. */
export const ArchiveMonthWidget = ({ publication }: { publication: EPublication }) => {
  const styles = useStyle(STYLE);
  return (
    <TrackedTouchable
      analyticsName={AnalyticsEvents.EPUBLICATIONS_EDITIONS_ARCHIVE_OPEN_FILTER}
      analyticsParams={{ publicationId: publication.id, publicationName: publication.name }}
      onPress={() => navigateTo(RouteActions.EPublicationEditionArchiveMonthSelection(publication))}
      style={styles.bar}
    >
      <Text style={styles.title}>{useGetFormattedMonth()}</Text>
      <Icon name="icon_arrow_next" style={styles.icon} />
    </TrackedTouchable>
  );
};

/*
 * Draws one saved area: a header with the remove button it was given, a switch for alerts, and the
 * incidents. `TrafficSection` holds no state; a flipped switch goes up as a changed copy of the
 * area. The loading sits in `Body`, which takes its state from `useIncidents` and chooses between
 * spinner, message and cards. The refreshing flag and its setter only pass through on their way to
 * that hook.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions } from '../../navigation';
import { createIdFromPrefix, Icons, Themed, ThemeManager, trafficTestIds, useStyle, useTheme } from '../../ui';
import { Icon, Spinner, Switch } from '../../ui/ui';
import type { ShownIncident, TrafficLocation } from '../types';
import { IncidentCard } from './IncidentCard';
import { isWholeProvince, type Refreshing, useIncidents } from './useIncidents';

const { Colors, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('trafficSection', {
  section: { marginTop: 6 },
  header: { flexDirection: 'row', alignItems: 'center', paddingLeft: 8 },
  title: { ...FontStyles.bold, flex: 1, fontSize: 20, lineHeight: 28, color: Colors.textDark },
  alertRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: Colors.backgroundTrafficAlert,
  },
  alertText: { ...FontStyles.regular, flex: 1, fontSize: 14, lineHeight: 20, color: Colors.textDark },
  waiting: { padding: 24 },
});
const NONE_STYLE = ThemeManager.defineComponent('trafficNoIncidents', {
  text: { ...FontStyles.bold, padding: 24, fontSize: 15, lineHeight: 20, textAlign: 'center', color: Colors.separator },
});
/**
 * `flexShrink` lets a long message wrap beside the icon instead of pushing the row wider than the
 * screen.
 */
const ERROR_STYLE = ThemeManager.defineComponent('trafficIncidentsError', {
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 },
  text: { ...FontStyles.regular, flexShrink: 1, fontSize: 15, lineHeight: 20, color: Colors.error },
});

const NoIncidents = () => (
  <Text style={useStyle(NONE_STYLE).text}>
    {useTranslation('traffic').t('Currently no traffic incidents in this area')}
  </Text>
);

/**
 * Used in two places: alone when there is nothing to show, and above the cards when older
 * incidents are still held.
 */
const TrafficIncidentsError = () => {
  const styles = useStyle(ERROR_STYLE);
  return (
    <View style={styles.row}>
      <Icon color={useTheme().colors.error} name={Icons.close_circle_outline} size={20} />
      <Text style={styles.text}>{useTranslation('traffic').t('An error occurred, try again later')}</Text>
    </View>
  );
};

/**
 * Defined once outside the components, so its identity never changes. An inline arrow would defeat
 * the card's memo and redraw the whole list with each new batch.
 */
const navigateIncident = (incident: ShownIncident) => navigateTo(RouteActions.Incident(incident));

/**
 * A component of its own, so that each batch of cards redraws the body and not the header and
 * switch. The rest object is new at each draw, which does no harm, as the hook takes its two
 * fields out at once.
 */
const Body = ({ id, ...refreshing }: Refreshing & { id: string }) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { incidents, isLoaded, hasFailed } = useIncidents(id, refreshing);
  // Must come first: before the first answer the list is empty too, and would read as an area
  // without incidents.
  if (!isLoaded) return <Spinner color={colors.accent} style={styles.waiting} />;
  // A failed load also counts as loaded, so an empty list needs the flag to tell a failure from a
  // quiet area.
  if (incidents.length === 0) return hasFailed ? <TrafficIncidentsError /> : <NoIncidents />;
  return (
    <>
      {hasFailed ? <TrafficIncidentsError /> : null}
      {incidents.map((incident, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the id alone may be missing, or there twice.
        <IncidentCard incident={incident} key={`${incident.incidentId}/${at}`} navigateIncident={navigateIncident} />
      ))}
    </>
  );
};

/**
 * Beyond the three fields here only the refreshing pair is left, which is what the rest parameter
 * hands to `Body`.
 */
interface SectionProps extends Refreshing {
  location: TrafficLocation;
  removeButton: ReactNode;
  updateLocation: (location: TrafficLocation) => void;
}

/** One saved area with its incidents. A whole province has no alerts of its own. */
export const TrafficSection = ({ location, removeButton, updateLocation, ...refreshing }: SectionProps) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('traffic');
  // Read from the id alone: "fake2" is a whole province, "11" is a single area.
  const isProvince = isWholeProvince(location.id);
  // Shown beside the switch and also read out with the area's name, so that the switches of
  // several areas differ for a screen reader.
  const alertText = t('Alert me if there are major incidents');
  // The switch shows `location.alerts` and keeps nothing here, so a change lasts only if the
  // parent passes the updated area back. The copy keeps the other fields of the area.
  return (
    <View style={styles.section}>
      <View style={styles.header}>
        <Text
          accessibilityRole="header"
          style={styles.title}
          testID={createIdFromPrefix(trafficTestIds.TRAFFIC_SECTION_NAME)}
        >
          {`${location.name} ${isProvince ? ` - ${t('ALL')}` : ''}`}
        </Text>
        {removeButton}
      </View>
      {isProvince ? null : (
        <View style={styles.alertRow}>
          <Text style={styles.alertText} testID={createIdFromPrefix(trafficTestIds.TRAFFIC_SECTION_ALERT_TOGGLE_TEXT)}>
            {alertText}
          </Text>
          <Switch
            accessibilityLabel={`${location.name}: ${alertText}`}
            onValueChange={(alerts) => updateLocation({ ...location, alerts })}
            testID={createIdFromPrefix(trafficTestIds.TRAFFIC_SECTION_ALERT_TOGGLE)}
            value={location.alerts}
          />
        </View>
      )}
      <Body id={location.id} {...refreshing} />
    </View>
  );
};

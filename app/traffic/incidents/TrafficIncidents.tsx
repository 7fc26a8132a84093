/*
 * Lays out the saved areas, one section each, with buttons to add and remove them. One refreshing
 * flag serves them all: a pull sets it, each section sees it and starts its own load, and a
 * section's answer clears it through the setter passed down. Without areas the list gives way to a
 * spinner, an error or an invitation, depending on the list request in the store. Changes to areas
 * leave through the two callbacks in the props.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { type AuthUser, PostAuthTarget } from '../../auth';
import { SignedOutPromo } from '../../auth/ui';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions } from '../../navigation';
import { createIdFromPrefix, Icons, ThemeManager, trafficTestIds, useEmptyStyle, useStyle, useTheme } from '../../ui';
import { Button, Icon, KvDataFailedComponent, PullToRefresh, Spinner, TrackedTouchable } from '../../ui/ui';
import { TrafficActions } from '../actions';
import { getListRequest } from '../selectors';
import { column, page } from '../style';
import type { TrafficLocation } from '../types';
import { TrafficSection } from './TrafficSection';

/**
 * `flexGrow` lets short content fill the height. The padding of 14 on both sides of a 16 wide icon
 * makes a touch area of 44.
 */
const TAB_STYLE = ThemeManager.defineComponent('trafficIncidentsTab', {
  page,
  content: { flexGrow: 1 },
  remove: { padding: 14, marginRight: -6 },
});
const LIST_STYLE = ThemeManager.defineComponent('incidents', {
  list: { ...column, paddingBottom: 8 },
  standIn: { marginTop: 40 },
});
/**
 * The values after the spread replace those of the shared column: 490 for its width of 624 and 35
 * for its side padding of 8.
 */
const ADD_STYLE = ThemeManager.defineComponent('addNewLocation', {
  container: { ...column, maxWidth: 490, marginHorizontal: 0, marginVertical: 10, paddingHorizontal: 35 },
});

const showAddNewLocationModal = () => navigateTo(RouteActions.TrafficAddNewLocation());

const TrafficEmpty = ({ setLocation }: { setLocation: () => void }) => {
  const styles = useEmptyStyle();
  const { t } = useTranslation('traffic');
  return (
    <View style={styles.container}>
      <Icon color={useTheme().colors.emptyStateText} name={Icons.icon_nav_traffic} size={90} />
      <Text style={styles.text} testID={createIdFromPrefix(trafficTestIds.TRAFFIC_EMPTY_TEXT)}>
        {t('You have not set up your traffic incidents yet')}
      </Text>
      <Button
        analyticsName={AnalyticsEvents.TRAFFIC_LOCATION_ADD_LINK}
        containerStyle={styles.button}
        onPress={setLocation}
        testID={createIdFromPrefix(trafficTestIds.TRAFFIC_EMPTY_ADD_LOCATION_BUTTON)}
      >
        {t('Select a location')}
      </Button>
    </View>
  );
};

/**
 * Tells apart the reasons for having no areas: still asking, failed with a way to ask again, or
 * truly none. An unset request counts as the last. All hooks run before the first return, which
 * keeps their order the same in each state.
 */
const NoAreas = ({ setLocation }: { setLocation: () => void }) => {
  const dispatch = useDispatch();
  const request = useSelector(getListRequest);
  const { colors } = useTheme();
  const styles = useStyle(LIST_STYLE);
  if (request === 'running') return <Spinner color={colors.accent} size="large" style={styles.standIn} />;
  if (request === 'failed')
    return <KvDataFailedComponent onPress={() => dispatch(TrafficActions.loadLocationsFromServer())} />;
  return <TrafficEmpty setLocation={setLocation} />;
};

/**
 * The length counts areas only because the mapped array is the sole child. A second child beside
 * it would make the length 2 even with no areas, and the empty state would never show.
 */
const Incidents = ({ children, setLocation }: { children: ReactNode[]; setLocation: () => void }) => {
  const styles = useStyle(LIST_STYLE);
  return children.length > 0 ? <View style={styles.list}>{children}</View> : <NoAreas setLocation={setLocation} />;
};

/**
 * The hooks inside the JSX run at each draw in the same order. Putting one of them behind a
 * condition would break that.
 */
const AddNewLocation = ({ onPress }: { onPress: () => void }) => (
  <Button
    analyticsName={AnalyticsEvents.TRAFFIC_NEW_LOCATION_ADD}
    containerStyle={useStyle(ADD_STYLE).container}
    onPress={onPress}
    testID={createIdFromPrefix(trafficTestIds.TRAFFIC_ADD_LOCATION_BUTTON)}
  >
    {useTranslation('traffic').t('Add new location')}
  </Button>
);

interface TrafficIncidentsProps {
  locations: TrafficLocation[];
  /**
   * Null or missing means signed out, which adds the promo below the areas.
   */
  user?: AuthUser | null;
  updateLocation: (location: TrafficLocation) => void;
  deleteLocation: (id: string) => void;
}

/** The saved areas with their incidents. */
export const TrafficIncidents = ({ locations, user, updateLocation, deleteLocation }: TrafficIncidentsProps) => {
  const styles = useStyle(TAB_STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('weather');
  // Kept here and not in a section, because the pull belongs to the one scroll view around them
  // all.
  const [isRefreshing, setRefreshing] = useState(false);
  // Also decides whether a pull is possible. Only sections clear the flag, so a pull without any
  // would spin without end.
  const hasAreas = locations.length > 0;

  // The area's name is part of the label, so that a screen reader can tell several remove buttons
  // apart.
  const removeButton = ({ id, name }: TrafficLocation) => (
    <TrackedTouchable
      accessibilityLabel={`${t('remove')} ${name}`}
      analyticsName={AnalyticsEvents.TRAFFIC_INCIDENT_REMOVE}
      onPress={() => deleteLocation(id)}
      style={styles.remove}
      testID={createIdFromPrefix(trafficTestIds.TRAFFIC_SECTION_REMOVE)}
    >
      <Icon color={colors.primaryDark} name={Icons.icon_close} size={16} />
    </TrackedTouchable>
  );
  // The pull itself loads nothing; it raises the flag, and the sections react to the change.
  const pull = <PullToRefresh onRefresh={() => setRefreshing(true)} refreshing={isRefreshing} />;

  // Keying by id keeps a section's loaded incidents with its area when another area is removed.
  // Both scroll views have `flex: 1`, so for a signed-out reader the promo shares the height
  // evenly with the list.
  return (
    <View style={styles.page}>
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={hasAreas ? pull : undefined}
        style={styles.page}
      >
        <Incidents setLocation={showAddNewLocationModal}>
          {locations.map((location) => (
            <TrafficSection
              key={location.id}
              location={location}
              refreshIncidents={isRefreshing}
              removeButton={removeButton(location)}
              setRefreshing={setRefreshing}
              updateLocation={updateLocation}
            />
          ))}
        </Incidents>
      </ScrollView>
      {hasAreas ? <AddNewLocation onPress={showAddNewLocationModal} /> : null}
      {user ? null : (
        <ScrollView style={styles.page}>
          <SignedOutPromo feature={PostAuthTarget.TRAFFIC} />
        </ScrollView>
      )}
    </View>
  );
};

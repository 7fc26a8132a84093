/*
 * Lets the reader search for a place and switch it on or off as a saved one. Text from the search
 * box goes to useLocationSearch, whose status and results fill the list; the saved places come
 * from the store through useSavedLocations. Each row's switch is on when its key is among the
 * saved ids, so it shows what the store holds. A change goes from the row through the screen to
 * the store, and comes back as a new list of saved places.
 */
import { FlatList, Text, View } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents, AnalyticsParams, AnalyticsScreens } from '../../../analytics';
import { useTranslation } from '../../../i18n';
import { createIdFromPrefix, Themed, ThemeManager, useStyle, useTheme, weatherTestIds } from '../../../ui';
import { KvDataFailedComponent, SearchInputWithFocus, Spinner, Switch, ThemedSafeAreaView } from '../../../ui/ui';
import { mayAddLocation, openAuthDialog } from '../locationLimit';
import { column } from '../style';
import type { WeatherLocationItem, WeatherSearchResult } from '../types';
import { type LocationChanges, useSavedLocations } from '../useSavedLocations';
import { useLocationSearch } from './useLocationSearch';

const { Colors, FontStyles } = Themed;

/**
 * The page colour fills the screen while the column stops at 624 points: on a window 800 wide, 88
 * points of plain background stay on each side.
 */
const STYLE = ThemeManager.defineComponent('weatherAddLocation', {
  page: { flex: 1, backgroundColor: Colors.backgroundDefault },
  column: { ...column, flex: 1 },
  loadingContainer: { padding: 12 },
});
/**
 * A minimum height, not a fixed one, lets a long name that wraps or a large text size make the row
 * taller.
 */
const ROW_STYLE = ThemeManager.defineComponent('weatherLocationRow', {
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 57,
    paddingHorizontal: 16,
    paddingVertical: 6,
    backgroundColor: Colors.primaryLight,
    borderBottomWidth: 1,
    borderBottomColor: Colors.listDivider,
  },
  text: { ...FontStyles.regular, flex: 1, fontSize: 16, color: Colors.textDark },
});
const NO_RESULTS_STYLE = ThemeManager.defineComponent('weatherNoResults', {
  row: { padding: 16 },
  text: { ...FontStyles.bold, fontSize: 16, color: Colors.textDark },
});

const WeatherNoResults = () => {
  const styles = useStyle(NO_RESULTS_STYLE);
  return (
    <View style={styles.row}>
      <Text accessibilityLiveRegion="polite" style={styles.text}>
        {useTranslation('weather').t('No results found')}
      </Text>
    </View>
  );
};

interface RowProps extends LocationChanges {
  item: WeatherSearchResult;
  locationExists: boolean;
}

const WeatherLocationRow = ({ item, locationExists, addToMyLocations, removeFromMyLocations }: RowProps) => {
  const styles = useStyle(ROW_STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('weather');
  // The direction comes from locationExists as last rendered, not from the value that the switch
  // reports. The event is logged first, so an add that ends in the auth dialog is counted too.
  const toggle = () => {
    const event = locationExists ? AnalyticsEvents.WEATHER_LOCATION_REMOVE : AnalyticsEvents.WEATHER_LOCATION_ADD;
    Analytics.logEvent(new AnalyticsData(event, { [AnalyticsParams.LOCATION_ID]: item.key }));
    if (locationExists) removeFromMyLocations(item.key);
    else addToMyLocations(item.key, item.localizedName);
  };
  return (
    <View style={styles.row}>
      <Text style={styles.text}>{`${item.localizedName}, ${item.countryName}`}</Text>
      <Switch
        // The label names the state that the switch is in.
        accessibilityLabel={`${locationExists ? t('add') : t('remove')} ${item.localizedName}`}
        disabled={!item.key}
        onValueChange={toggle}
        testID={createIdFromPrefix(locationExists ? weatherTestIds.LIST_SWITCH_ADD : weatherTestIds.LIST_SWITCH_REMOVE)}
        trackColor={{ false: colors.emptyStateText }}
        value={locationExists}
      />
    </View>
  );
};

const WeatherAddLocation = ({ myLocations, ...changes }: LocationChanges & { myLocations: WeatherLocationItem[] }) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('weather');
  const { text, status, results, change, submit, clear, retry } = useLocationSearch();
  // The limit is asked about at each tap, not while rendering. When it refuses, nothing is
  // dispatched, so locationExists stays false for that row. Removing isn't limited.
  const add = (id: string, name: string) => (mayAddLocation() ? changes.addToMyLocations(id, name) : openAuthDialog());
  // One entry for each status of the search. The list shows it only while results is empty, which
  // is why a new search has to empty them first: old rows would hide the spinner. An answer
  // without places gives the no-results row.
  const standIns = {
    searched: <WeatherNoResults />,
    failed: <KvDataFailedComponent onPress={retry} />,
    searching: <Spinner color={colors.accent} style={styles.loadingContainer} />,
    idle: null,
  };
  return (
    <ThemedSafeAreaView style={styles.page}>
      <View style={styles.column}>
        <SearchInputWithFocus
          deactivateSearchBox={clear}
          keyboardSubmitPress={({ nativeEvent }) => submit(nativeEvent.text)}
          onChange={change}
          placeholderText={t('Search')}
          text={text}
        />
        <FlatList
          data={results}
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="handled"
          keyExtractor={({ key }, index) => key || `at ${index}`}
          ListEmptyComponent={standIns[status]}
          renderItem={({ item }) => (
            <WeatherLocationRow
              addToMyLocations={add}
              item={item}
              locationExists={myLocations.some(({ id }) => id === item.key)}
              removeFromMyLocations={changes.removeFromMyLocations}
            />
          )}
        />
      </View>
    </ThemedSafeAreaView>
  );
};

const WeatherAddLocationContainer = () => <WeatherAddLocation {...useSavedLocations()} />;

/** Finds places by name; each has a switch that saves or removes it. */
export const WeatherAddLocationScreen = () => <WeatherAddLocationContainer />;

WeatherAddLocationScreen.navigationOptions = { analyticsName: AnalyticsScreens.WEATHER_ADD_LOCATION };

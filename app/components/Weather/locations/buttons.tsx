/*
 * Holds the two buttons for adding a place: one for where the phone is, offered when the list is
 * empty, and one at the foot of the screen for choosing a place. Neither does the work itself; the
 * press handlers come from the screen.
 */
import { AnalyticsEvents } from '../../../analytics';
import { useTranslation } from '../../../i18n';
import { createIdFromPrefix, Themed, ThemeManager, useStyle, weatherTestIds } from '../../../ui';
import { Button } from '../../../ui/ui';
import { footButton } from '../style';
import type { WeatherLocationItem } from '../types';

const { Colors } = Themed;

/**
 * The negative side margins let the button reach 4 beyond its wrapper's content on both sides.
 */
const CURRENT_STYLE = ThemeManager.defineComponent('weatherCurrentLocationButton', {
  addCurrentLocationButton: { marginTop: 60, marginHorizontal: -4, backgroundColor: Colors.primaryLight },
  addCurrentLocationButtonText: { color: Colors.textDark },
});
const ADD_STYLE = ThemeManager.defineComponent('weatherNewLocationButton', { container: footButton });

export const CurrentLocationButton = ({ followCurrentLocation }: { followCurrentLocation: () => void }) => {
  const styles = useStyle(CURRENT_STYLE);
  return (
    <Button
      analyticsName={AnalyticsEvents.WEATHER_FOLLOW_CURRENT_LOCATION}
      onPress={followCurrentLocation}
      style={styles.addCurrentLocationButton}
      textStyle={styles.addCurrentLocationButtonText}
    >
      {useTranslation('weather').t('Add your current location')}
    </Button>
  );
};

/**
 * Needs the places only to choose its wording: "Add locations" for none, "Add additional
 * locations" from the first one on. Whether another may be added is decided by the handler.
 */
export const WeatherAddLocationButton = (props: { locations: WeatherLocationItem[]; onPress: () => void }) => {
  const { t } = useTranslation('weather');
  return (
    <Button
      analyticsName={AnalyticsEvents.WEATHER_ADD_LOCATION_LINK}
      containerStyle={useStyle(ADD_STYLE).container}
      onPress={props.onPress}
      testID={createIdFromPrefix(weatherTestIds.WEATHER_ADD_LOCATION)}
    >
      {props.locations.length > 0 ? t('Add additional locations') : t('Add locations')}
    </Button>
  );
};

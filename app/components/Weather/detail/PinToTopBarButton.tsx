/*
 * Shows the button that pins a place to the top bar, or tells that it is pinned already.
 * `isPrimary` decides the label, the colours and whether the button can be pressed. The press
 * itself is left to the caller through `onPress`, and the place's id goes along with the analytics
 * event.
 */
import { AnalyticsEvents, AnalyticsParams } from '../../../analytics';
import { useTranslation } from '../../../i18n';
import { createIdFromPrefix, Themed, ThemeManager, useStyle, weatherTestIds } from '../../../ui';
import { Button } from '../../../ui/ui';
import { footButton } from '../style';
import type { WeatherLocationItem } from '../types';

const { Colors } = Themed;

const STYLE = ThemeManager.defineComponent('weatherLocationPinToTopBarButton', {
  container: footButton,
  button: { backgroundColor: Colors.primaryLight },
  text: { color: Colors.textDark },
  // Opaque: on a small phone the readings run under it.
  pinned: { backgroundColor: Colors.primaryDark },
});

interface PinProps {
  location: WeatherLocationItem;
  loading?: boolean;
  onPress: () => void;
}

/**
 * A primary place disables the button, so it can't be pinned twice. Its text style is then left
 * undefined, because the dark text is meant for the light background only.
 */
export const PinToTopBarButton = ({ location: { id, isPrimary }, loading, onPress }: PinProps) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('weather');
  return (
    <Button
      analyticsName={AnalyticsEvents.WEATHER_LOCATION_SET_PRIMARY}
      analyticsParams={{ [AnalyticsParams.LOCATION_ID]: id }}
      containerStyle={styles.container}
      disabled={isPrimary}
      disabledStyle={styles.pinned}
      loading={loading}
      onPress={onPress}
      style={styles.button}
      testID={createIdFromPrefix(weatherTestIds.PIN_LOCATION_BUTTON)}
      textStyle={isPrimary ? undefined : styles.text}
    >
      {isPrimary ? t('This location is pinned to top bar') : t('Pin this location to my top bar')}
    </Button>
  );
};

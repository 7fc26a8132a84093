/*
 * Draws one saved place as a card: a sky behind, the present weather in front, and below it a row
 * with the days of the forecast. The weather icon's number picks the sky's theme and the large
 * picture, while the present conditions decide between day and night for the sky and for the small
 * pictures alike. Pressing the card opens the place's own screen; a second button laid over the
 * corner removes it. The readings are memoized apart from the card, since the sky's state changes
 * far more often than the weather does.
 */
import { memo } from 'react';
import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { AnalyticsEvents, AnalyticsParams } from '../../../analytics';
import { asText } from '../../../core';
import { useTranslation } from '../../../i18n';
import { navigateTo, RouteActions } from '../../../navigation';
import { createIdFromPrefix, Icons, useStyle, useTheme, weatherTestIds } from '../../../ui';
import { Icon, TrackedTouchable } from '../../../ui/ui';
import { Picture } from '../Picture';
import { dateText, daysOf, halfOf, isNightIn, rounded } from '../readings';
import { WeatherWidgetBackground } from '../skies/Skies';
import type { WeatherConditions, WeatherLocationItem } from '../types';
import { WeatherIcons } from '../WeatherIcons';
import { CARDS_STYLE } from './style';

/**
 * Gives the short name of the weekday, or an empty text where the date is missing or invalid, so
 * the column keeps its place in the row.
 */
const WeatherDays = ({ style, days }: { style: StyleProp<TextStyle>; days?: string }) => (
  <Text style={style}>{dateText(days, 'ddd')}</Text>
);

/**
 * 21.6 with the unit C becomes "22°C". A missing temperature comes out as 0, so a caller that
 * wants nothing shown has to leave the text out itself.
 */
const degrees = (temperature?: number, unit?: string) => `${rounded(temperature)}°${asText(unit)}`;

/** Isn't drawn again when its sky starts or stops. */
const Readings = memo(({ name, weather }: { name: string; weather: WeatherConditions }) => {
  const styles = useStyle(CARDS_STYLE);
  const { t } = useTranslation('weather');
  const now = weather.currentConditions;
  // Without a usable list of forecasts this is empty: today is then undefined, the line with high
  // and low is left out, and the row of days has no columns.
  const days = daysOf(weather.forecasts);
  const [today] = days;
  return (
    <View style={styles.widget}>
      <View style={styles.widgetTop}>
        <View style={styles.widgetInfo}>
          <Text numberOfLines={1} style={styles.infoPlace} testID={createIdFromPrefix(weatherTestIds.LOCATION_NAME)}>
            {name}
          </Text>
          {today ? (
            <View style={styles.infoDayNight}>
              <Text style={styles.infoDay}>{`${t('high')} ${degrees(today.maxTemp, today.tempUnit)}`}</Text>
              <Text style={styles.infoNight}>{`${t('low')} ${degrees(today.minTemp, today.tempUnit)}`}</Text>
            </View>
          ) : null}
          <Text allowFontScaling={false} style={styles.infoCurrent}>
            {degrees(now?.temperature, now?.temperatureUnit)}
          </Text>
        </View>
        <View style={styles.widgetImage}>
          <Picture source={WeatherIcons.getImage(now?.weatherIconNumber)} style={styles.widgetImageAsset} />
          <Text style={styles.widgetImageText}>{asText(now?.weatherText)}</Text>
        </View>
      </View>
      <View style={styles.widgetBottom}>
        {days.map((day, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a day is its place in the forecast.
          <View key={at} style={styles.widgetDay}>
            <WeatherDays days={day.date} style={styles.widgetDayName} />
            <Picture
              source={WeatherIcons.getFlatImage(halfOf(day, isNightIn(now)).iconNumber)}
              style={styles.widgetDayImage}
            />
            <Text style={styles.widgetDayHigh}>{degrees(day.maxTemp, 'C')}</Text>
            <Text style={styles.widgetDayLow}>{degrees(day.minTemp, 'C')}</Text>
          </View>
        ))}
      </View>
    </View>
  );
});

/**
 * The weather handed in has to belong to the location; the card doesn't compare their ids.
 */
interface LocationCardProps {
  location: WeatherLocationItem;
  weather: WeatherConditions;
  /**
   * Changes as the card scrolls in and out of view. It goes to the sky alone, so the readings keep
   * their props and are skipped.
   */
  paused: boolean;
  /**
   * The same for all cards of a list: true while the list is short enough for every sky to move.
   */
  playAll: boolean;
  /**
   * Is called with the location's id, not its name. A function made anew on each render of the
   * parent would defeat the memo below.
   */
  removeLocation: (id: string) => void;
}

export const LocationCard = memo(({ location, weather, paused, playAll, removeLocation }: LocationCardProps) => {
  const styles = useStyle(CARDS_STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('weather');
  // Shared by both buttons, so opening and removing are reported with the same location id.
  const analyticsParams = { [AnalyticsParams.LOCATION_ID]: location.id };
  return (
    <View style={styles.cardRow}>
      <TrackedTouchable
        accessibilityLabel={`${t('Weather')} ${location.name}`}
        analyticsName={AnalyticsEvents.WEATHER_LOCATION_LINK}
        analyticsParams={analyticsParams}
        onPress={() => navigateTo(RouteActions.WeatherLocation({ ...location }))}
        style={styles.hiddenOverflow}
        testID={createIdFromPrefix(weatherTestIds.LOCATION_CARD)}
      >
        <WeatherWidgetBackground
          isNight={isNightIn(weather.currentConditions)}
          paused={paused}
          playAll={playAll}
          theme={WeatherIcons.getTheme(weather.currentConditions?.weatherIconNumber)}
        />
        <Readings name={location.name} weather={weather} />
      </TrackedTouchable>
      {/* Over the card's button, not in it: a screen reader finds no button inside another. */}
      <TrackedTouchable
        accessibilityLabel={t('remove weather card')}
        analyticsName={AnalyticsEvents.WEATHER_LOCATION_REMOVE}
        analyticsParams={analyticsParams}
        onPress={() => removeLocation(location.id)}
        style={styles.removeWeatherLocationButton}
        testID={createIdFromPrefix(weatherTestIds.DELETE_LOCATION)}
      >
        <Icon color={colors.primaryLight} name={Icons.icon_close} size={24} />
      </TrackedTouchable>
    </View>
  );
});

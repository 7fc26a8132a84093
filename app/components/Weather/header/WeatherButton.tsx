/*
 * Draws the header's way into the weather screens: the primary place's name, a small picture and
 * its temperature, or an add icon with a text while no such place is known. Place and conditions
 * both come out of the store, so what is drawn follows the store and not the answer to a call. The
 * button finds the place and hands it down, and the inner view looks up the conditions by the
 * place's id. Mounting the button also dispatches a request for weather data.
 */
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../../analytics';
import { useDispatch, useSelector } from '../../../core';
import { getCurrentSite, type SitemapEntry, useIsFeatureGated } from '../../../core/config';
import { useTranslation } from '../../../i18n';
import { navigateTo, RouteActions } from '../../../navigation';
import {
  componentsTestIds,
  createIdFromPrefix,
  featureDialogsTestIds,
  Icons,
  Themed,
  ThemeManager,
  useStyle,
  useTheme,
} from '../../../ui';
import { Icon, TrackedTouchable } from '../../../ui/ui';
import { WeatherActions } from '../actions';
import { Picture } from '../Picture';
import { rounded } from '../readings';
import { getWeatherConditionsForLocation, getWeatherPrimaryLocation } from '../selectors';
import type { WeatherLocationItem } from '../types';
import { WeatherIcons } from '../WeatherIcons';

const { Colors, FontStyles } = Themed;

const BUTTON_STYLE = ThemeManager.defineComponent('HomeTabHeader.WeatherButton', {
  button: {
    minWidth: 55,
    maxWidth: 80,
    height: 40,
    // What it shows ends where the cards' text does.
    marginRight: -4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.transparent,
  },
});
const TEXT_STYLE = ThemeManager.defineComponent('HomeTabHeader.WeatherButtonText', {
  text: { ...FontStyles.regular, fontSize: 8, textAlign: 'center' },
});
const ICON_STYLE = ThemeManager.defineComponent('HomeTabHeader.WeatherIcon', {
  name: { ...FontStyles.bold, fontSize: 8, opacity: 0.6, maxWidth: 80 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  icon: { width: 18, height: 18 },
  temperature: { ...FontStyles.regular, fontSize: 13 },
});

/**
 * The id may be missing, so that the hook can run on each render, even before a place is known.
 * Leaving it out behind a condition would change the order of hooks.
 */
const useConditions = (id?: string) =>
  useSelector((state) => getWeatherConditionsForLocation(state, id)?.currentConditions);

/**
 * Stands both for "no place yet" and for "conditions not here yet"; only the text differs. The
 * gate empties the text but leaves the element, so the test id is found either way.
 */
const WeatherButtonText = ({ text, color }: { text: string; color: string }) => (
  <>
    <Icon color={color} name={Icons.icon_weather_add} size={24} />
    <Text
      allowFontScaling={false}
      style={[useStyle(TEXT_STYLE).text, { color }]}
      testID={createIdFromPrefix(featureDialogsTestIds.WEATHER_TEXT_NO_LOCATION)}
    >
      {useIsFeatureGated('showWeatherHeaderButtonText') ? text : null}
    </Text>
  </>
);

const WeatherIcon = ({ location, color }: { location: WeatherLocationItem; color: string }) => {
  const styles = useStyle(ICON_STYLE);
  const { t } = useTranslation('weather');
  const conditions = useConditions(location.id);
  // A place can be known before its weather is. This return has to stay below the hooks above it.
  if (!conditions) return <WeatherButtonText color={color} text={t('Loading...')} />;
  return (
    <>
      <Text
        allowFontScaling={false}
        numberOfLines={1}
        style={[styles.name, { color }]}
        testID={createIdFromPrefix(componentsTestIds.WEATHER_TEXT_WITH_LOCATION)}
      >
        {location.name}
      </Text>
      <View style={styles.row}>
        <Picture source={WeatherIcons.getFlatImage(conditions.weatherIconNumber)} style={styles.icon} />
        <Text allowFontScaling={false} style={[styles.temperature, { color }]}>
          {`${rounded(conditions.temperature)}℃`}
        </Text>
      </View>
    </>
  );
};

const openWeather = () => navigateTo(RouteActions.Weather());

export const WeatherButton = ({ site, onPress = openWeather }: { site?: SitemapEntry; onPress?: () => void }) => {
  const { t } = useTranslation('weather');
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const location = useSelector(getWeatherPrimaryLocation);
  const conditions = useConditions(location?.id);
  // Runs on mount, and again only if the store's dispatch function were another one.
  useEffect(() => {
    dispatch(WeatherActions.weatherDataRequested());
  }, [dispatch]);
  // With || an empty colour falls back to the theme's too, not just a missing one.
  const color = site?.color || colors.primaryDark;
  // The label is spoken in place of the texts inside the button, so the reading is repeated in it.
  // Perth at 21.5 adds ", Perth 22℃"; until place and conditions are both there, nothing is added.
  const reading = location && conditions ? `, ${location.name} ${rounded(conditions.temperature)}℃` : '';
  return (
    <TrackedTouchable
      accessibilityLabel={t('Weather') + reading}
      analyticsName={AnalyticsEvents.WEATHER_LINK}
      hitSlop={2}
      onPress={onPress}
      style={useStyle(BUTTON_STYLE).button}
      testID={createIdFromPrefix(componentsTestIds.WEATHER_ICON)}
    >
      {location ? (
        <WeatherIcon color={color} location={location} />
      ) : (
        <WeatherButtonText color={color} text={t('Add location')} />
      )}
    </TrackedTouchable>
  );
};

/** At the right end of the home header, in the colour of the site that is shown. */
export const SubscriptionAwareWeatherButton = () => <WeatherButton site={useSelector(getCurrentSite)} />;

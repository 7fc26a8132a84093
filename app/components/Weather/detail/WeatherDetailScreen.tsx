/*
 * Loads the weather of one place and shows it in three tabs over a background that suits the
 * current conditions. The route hands over the location, useWeatherOf asks for the conditions and
 * the forecast, and until both are there the screen shows only an indicator or the failure text.
 * Afterwards the forecast is turned into days, which feed the today, tomorrow and five-day views.
 * The pin button lies over the scrolling content and dispatches an action, so the request behind
 * it is made elsewhere.
 */
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { AnalyticsEvents, AnalyticsParams, AnalyticsScreens } from '../../../analytics';
import { ScreenView } from '../../../analytics/ui';
import { redactError, useConnectionReturn, useDispatch } from '../../../core';
import { WeatherApi } from '../../../framework';
import { useTranslation } from '../../../i18n';
import type { RouteActions, ScreenProps } from '../../../navigation';
import { Themed, ThemeManager, useStyle } from '../../../ui';
import { TabView, ThemedSafeAreaView } from '../../../ui/ui';
import { WeatherActions } from '../actions';
import { daysOf, FORECAST_DAYS, isNightIn } from '../readings';
import { WeatherActivityIndicator, WeatherDetailsBackground } from '../skies/Skies';
import type { DailyForecast, WeatherConditions, WeatherLocationItem } from '../types';
import { WeatherIcons } from '../WeatherIcons';
import { PinToTopBarButton } from './PinToTopBarButton';
import { WeatherDay } from './WeatherDay';
import { WeatherWeek } from './WeatherWeek';

const { Colors, FontStyles } = Themed;

/**
 * `pin` spans the full width above the tabs. With `box-none` the strip itself takes no touches, so
 * the content beside the button can still be scrolled, while the button stays pressable.
 */
const STYLE = ThemeManager.defineComponent('weatherLocationDetail', {
  infoContainer: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  failure: { ...FontStyles.regular, fontSize: 16, textAlign: 'center', color: Colors.textDark },
  page: { flex: 1, backgroundColor: Colors.backgroundDark },
  layers: { flex: 1 },
  tabBar: { backgroundColor: Colors.primaryLight },
  // The end of a tab comes out from under the button.
  tab: { paddingTop: 12, paddingBottom: 88 },
  pin: { position: 'absolute', left: 0, right: 0, bottom: 12, pointerEvents: 'box-none' },
});

/**
 * Holds either the weather or a failure. A defined `failure` means that there is no weather to
 * read.
 */
type Loaded = Omit<WeatherConditions, 'locationId'> & { failure?: string };

/** Asked anew at each opening. Nothing while the first requests run. */
const useWeatherOf = (id: string) => {
  const [loaded, setLoaded] = useState<Loaded>();
  // The forecast is requested only after the conditions have come, and the state is set once both
  // are there. If either request fails, the whole load counts as failed and no half-filled screen
  // appears.
  const load = useCallback(() => {
    const ask = async () => ({
      currentConditions: await WeatherApi.currentConditions(id),
      forecasts: await WeatherApi.forecast(id, FORECAST_DAYS),
    });
    // A missing message becomes an empty string, which is still a failure. Checks must therefore
    // compare with undefined, as a truth test would take it for success.
    ask().then(setLoaded, (error) => setLoaded({ failure: redactError(error).message ?? '' }));
  }, [id]);
  // `load` changes only with the id, so this runs at mounting and again for another id.
  useEffect(load, [load]);
  // Weather that has loaded is left alone when the connection returns. After a failure the old
  // text stays until the new answer replaces it.
  useConnectionReturn(() => {
    if (loaded?.failure !== undefined) load();
  });
  return loaded;
};

/**
 * Mounted with the place's id as its key, so another place starts with empty state and never shows
 * the weather of the one before.
 */
const WeatherLocationDetail = ({ location }: { location: WeatherLocationItem }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('weather');
  const dispatch = useDispatch();
  const weather = useWeatherOf(location.id);
  if (!weather || weather.failure !== undefined) {
    return (
      <View style={styles.infoContainer}>
        {weather ? <Text style={styles.failure}>{weather.failure}</Text> : <WeatherActivityIndicator />}
      </View>
    );
  }

  // Taken from the current conditions and applied to all the days: when it is night at the place,
  // tomorrow and the week show their night parts as well.
  const isNight = isNightIn(weather.currentConditions);
  const days = daysOf(weather.forecasts);
  // A forecast with fewer days than expected gives undefined here, and the tab then stays empty
  // instead of failing on a missing day.
  const dayView = (day?: DailyForecast) => day && <WeatherDay isNight={isNight} weather={day} />;
  const place = { [AnalyticsParams.LOCATION_ID]: location.id, name: location.name };
  // Each tab's content brings a ScreenView of its own, so the tabs share one screen name and are
  // told apart by the `tab` parameter.
  const titleTab = (title: string, onPressAnalyticsName: string, tab: string, content: ReactNode) => ({
    title,
    onPressAnalyticsName,
    view: (
      <>
        <ScreenView analyticsName={AnalyticsScreens.WEATHER_DETAIL} analyticsParams={{ ...place, tab }} />
        {content}
      </>
    ),
  });
  const week = <WeatherWeek isNight={isNight} weather={days} />;
  const tabs = [
    titleTab(t('TODAY'), AnalyticsEvents.WEATHER_LOCATION_DETAIL_TODAY_LINK, 'today', dayView(days[0])),
    titleTab(t('TOMORROW'), AnalyticsEvents.WEATHER_LOCATION_DETAIL_TOMORROW_LINK, 'tomorrow', dayView(days[1])),
    titleTab(t('5 DAYS'), AnalyticsEvents.WEATHER_LOCATION_DETAIL_5DAYS_LINK, '5day', week),
  ];
  const theme = WeatherIcons.getTheme(weather.currentConditions?.weatherIconNumber);

  return (
    <ThemedSafeAreaView style={styles.page}>
      <WeatherDetailsBackground animate isNight={isNight} theme={theme} />
      <View style={styles.layers}>
        <ScrollView bounces={false} overScrollMode="never">
          <TabView tabBarStyle={styles.tabBar} tabContainerStyle={styles.tab} tabs={tabs} />
        </ScrollView>
        <View style={styles.pin}>
          <PinToTopBarButton
            location={location}
            onPress={() => dispatch(WeatherActions.setWeatherLocationAsPrimary(location.id))}
          />
        </View>
      </View>
    </ThemedSafeAreaView>
  );
};

type DetailProps = ScreenProps<typeof RouteActions.WeatherLocation>;

/** One place's today, tomorrow and five days. It shows the place as it was when its card was pressed. */
export const WeatherDetailScreen = ({ route }: DetailProps) => (
  <WeatherLocationDetail key={route.params.location.id} location={route.params.location} />
);

WeatherDetailScreen.navigationOptions = ({ route }: DetailProps) => ({ title: route.params.location.name });

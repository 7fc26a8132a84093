/*
 * Sets up navigation for the three weather routes. The local helper `screen` sends each route's
 * options through withHeader with the top safe-area inset, so all three headers are built the same
 * way. The list of places sits one level deeper, in an inner navigator that hides its own header
 * and leaves the title and back button to the outer stack.
 */
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnalyticsParams, AnalyticsScreens, FirebaseScreenNames } from '../../analytics';
import { useSelector } from '../../core';
import { getSiteByName, PlatformConstants } from '../../core/config';
import { useTranslation } from '../../i18n';
import { RouteNames, type ScreenOptions, type ScreenProps } from '../../navigation';
import { pageStack, ScreenTransitions, withHeader } from '../../navigation/ui';
import { HeaderBackButton } from '../../ui/ui';
import { WeatherDetailScreen } from './detail/WeatherDetailScreen';
import { WeatherScreen } from './locations/WeatherScreen';
import { WeatherAddLocationScreen } from './search/WeatherAddLocationScreen';

const Stack = createStackNavigator();
const Inner = createStackNavigator();

/**
 * The analytics name and parameters are set on the inner screen, while the outer route gives only
 * the title and the back button.
 */
const WeatherNav = () => {
  const options: ScreenOptions = {
    headerShown: false,
    title: useTranslation('pageTitles').t('My Weather'),
    analyticsName: AnalyticsScreens.WEATHER,
    analyticsParams: { [AnalyticsParams.SCREEN_NAME]: FirebaseScreenNames.WEATHER },
  };
  return (
    <Inner.Navigator screenOptions={ScreenTransitions.getCardStyleInterpolator()}>
      <Inner.Screen component={WeatherScreen} name={RouteNames.MyWeatherLocations} options={options} />
    </Inner.Navigator>
  );
};

/** The weather's own stack: the saved places, one place's detail, and the search. */
export const WeatherScreens = () => {
  const { t } = useTranslation('pageTitles');
  const { top } = useSafeAreaInsets();
  // Undefined when no site is found under the brand name; the back button then gets no colour.
  const color = useSelector((state) => getSiteByName(state, PlatformConstants.instance.brandName)?.color);
  // biome-ignore lint/suspicious/noExplicitAny: each screen reads parameters of its own.
  const screen = (name: string, component: ComponentType<any>, own: (props: any) => ScreenOptions) => (
    <Stack.Screen component={component} name={name} options={withHeader(top, own)} />
  );
  // The detail route passes its options function as it is, because its title depends on the
  // route's parameters. The search route's options are an object, so they are spread first and the
  // translated title after them wins.
  return (
    <Stack.Navigator {...pageStack()}>
      {screen(RouteNames.WeatherNav, WeatherNav, ({ navigation }: ScreenProps) => ({
        title: t('My Weather'),
        headerLeft: () => <HeaderBackButton color={color} navigation={navigation} />,
      }))}
      {screen(RouteNames.WeatherLocation, WeatherDetailScreen, WeatherDetailScreen.navigationOptions)}
      {screen(RouteNames.WeatherAddLocation, WeatherAddLocationScreen, () => ({
        ...WeatherAddLocationScreen.navigationOptions,
        title: t('Select weather locations'),
      }))}
    </Stack.Navigator>
  );
};

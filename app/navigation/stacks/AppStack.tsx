import { createStackNavigator } from '@react-navigation/stack';
import { useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '../../i18n';
import { RouteNames } from '../routeNames';
import { MainTabs, tabHeader } from '../tabs/MainTabs';
import { withHeader } from './header';
import { pageStack } from './pageStack';
import { optionsOf, type Page, ScreensContext } from './screens';
import { titleOf } from './titles';

const Stack = createStackNavigator();

/** A page's own options, and the title that the app gives it. */
export const pageOptions = (page: Page, statusBar: number) =>
  withHeader(statusBar, (props) => ({ ...optionsOf(page, props), ...titleOf(props) }));

/** The home tabs, and the full screens that open over them. */
export const AppStackContainer = () => {
  const { pages, tabs } = useContext(ScreensContext);
  // The headers' titles are looked up with the options: anew in another language.
  useTranslation();
  const { top } = useSafeAreaInsets();
  return (
    <Stack.Navigator {...pageStack()}>
      <Stack.Screen component={MainTabs} name={RouteNames.HOME} options={withHeader(top, tabHeader(tabs))} />
      {pages.map((page) => (
        <Stack.Screen component={page.component} key={page.name} name={page.name} options={pageOptions(page, top)} />
      ))}
    </Stack.Navigator>
  );
};

/*
 * Builds the bottom tab navigator from the screens in `ScreensContext` and works out the home
 * route's header from the tab in focus. `tabFacts` decides which tabs are shown and in what order:
 * one that has no entry there is left out.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { getFocusedRouteNameFromRoute } from '@react-navigation/native';
import { useContext, useMemo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RouteNames } from '../routeNames';
import { TabFrame } from '../stacks/frames/frames';
import { optionsOf, type ScreenProps, ScreensContext, type Tab } from '../stacks/screens';
import { BAR_HEIGHT, CORNER_RADIUS, TabBar } from './TabBar';
import { TabBarHeightContext } from './tabBarHeight';
import { tabFacts } from './tabFacts';
import { onTabPress } from './tabPress';

/**
 * Created once, outside the component: a navigator made during a render would be a new component
 * type each time, and the tabs would lose their state.
 */
const Tabs = createBottomTabNavigator();

/** The app's tabs from left to right, as the bar shows them. */
const MainTabList = (tabs: Tab[]) => Object.keys(tabFacts).flatMap((name) => tabs.filter((tab) => tab.name === name));

/** The header of the home route is the one of the tab that is shown. */
export const tabHeader = (tabs: Tab[]) => (props: ScreenProps) => {
  // The name is undefined while the home route has no tab state yet, so the streams tab counts as
  // shown.
  const focused = getFocusedRouteNameFromRoute(props.route) ?? RouteNames.StreamsTab;
  const tab = tabs.find(({ name }) => name === focused);
  return tab ? optionsOf(tab, props) : {};
};

/** The bottom tabs under their floating bar. */
export const MainTabs = () => {
  const { tabs } = useContext(ScreensContext);
  const { bottom } = useSafeAreaInsets();
  // Kept between renders, since a new object would redraw all readers of the context. A bottom
  // inset of 34 gives a height of 104.
  const covered = useMemo(() => ({ tabBarHeight: BAR_HEIGHT + bottom, roundedCornerRadius: CORNER_RADIUS }), [bottom]);
  return (
    <TabBarHeightContext value={covered}>
      <Tabs.Navigator
        screenLayout={TabFrame}
        screenListeners={({ navigation }) => ({
          tabPress: ({ target }) => {
            // The event comes before the switch, so this state still names the tab being left.
            // `onTabPress` needs that to tell a second press on home from a first one.
            const { routes, index } = navigation.getState();
            onTabPress(target, routes[index]?.name);
          },
        })}
        tabBar={(props) => <TabBar {...props} />}
      >
        {MainTabList(tabs).map(({ name, component }) => {
          const { analyticsName, analyticsParams } = tabFacts[name] ?? {};
          const options = { headerShown: false, analyticsName, analyticsParams };
          return <Tabs.Screen component={component} key={name} name={name} options={options} />;
        })}
      </Tabs.Navigator>
    </TabBarHeightContext>
  );
};

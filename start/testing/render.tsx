/*
 * Draws components and whole screens for tests, inside providers fed from one store. renderersOf
 * reads colours, spacing and radii out of the store's state once, when it is called, and returns
 * two functions that share one wrapper. A screen also passes through onePage, which makes it the
 * only page of a stack navigator. The configuration therefore has to be in the store before
 * renderersOf is called, as startApp sees to; a later change of it doesn't reach the theme.
 */
import { render } from '@testing-library/react-native';
import type { ComponentType, ReactElement, ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { ConfigSelectors, PlatformConstants } from '../../app/core/config';
import type { AppStore } from '../../app/core/types';
import { OrvoThemeProvider, ThemeManager, ThemeProvider, ZentoraTheme } from '../../app/ui';

const onePage = (screen: ComponentType, params?: object) => {
  // Loaded here, since most tests draw no screen.
  const { NavigationContainer }: typeof import('@react-navigation/native') = require('@react-navigation/native');
  const Stack = (require('@react-navigation/stack') as typeof import('@react-navigation/stack')).createStackNavigator();
  return (
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen component={screen} initialParams={params} name="screen" />
      </Stack.Navigator>
    </NavigationContainer>
  );
};

/** Drawing under the providers that every screen has, in the light theme. */
export const renderersOf = (store: AppStore) => {
  const { theme, orvoTheme } = PlatformConstants.instance;
  ThemeManager.register(theme, ZentoraTheme);
  const state = store.getState();
  // Object.assign writes into the shared orvoTheme.light and returns that same object, so these
  // three keys stay changed until another call overwrites them.
  const light = Object.assign(orvoTheme.light, {
    colors: ConfigSelectors.getColors(state),
    spacing: ConfigSelectors.getSpacing(state),
    borderRadii: ConfigSelectors.getBorderRadii(state),
  });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <SafeAreaProvider>
      <ThemeProvider value={theme}>
        <Provider store={store}>
          <OrvoThemeProvider theme={light}>{children}</OrvoThemeProvider>
        </Provider>
      </ThemeProvider>
    </SafeAreaProvider>
  );
  return {
    // Given as an option, the wrapper also surrounds what a later rerender draws.
    render: (element: ReactElement) => render(element, { wrapper }),
    /** As the one page of a stack, which has the focus and these route parameters. */
    renderScreen: <Props,>(screen: ComponentType<Props>, params?: object) =>
      render(onePage(screen as ComponentType, params), { wrapper }),
  };
};

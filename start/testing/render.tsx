import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { render } from '@testing-library/react-native';
import type { ComponentType, ReactElement, ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { ConfigSelectors, PlatformConstants } from '../../app/core/config';
import type { AppStore } from '../../app/core/types';
import { OrvoThemeProvider, ThemeManager, ThemeProvider, ZentoraTheme } from '../../app/ui';

const Stack = createStackNavigator();

/** Drawing under the providers that every screen has, in the light theme. */
export const renderersOf = (store: AppStore) => {
  const { theme, orvoTheme } = PlatformConstants.instance;
  ThemeManager.register(theme, ZentoraTheme);
  const state = store.getState();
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
    render: (element: ReactElement) => render(element, { wrapper }),
    /** As the one page of a stack, which has the focus and these route parameters. */
    renderScreen: <Props,>(screen: ComponentType<Props>, params?: object) =>
      render(
        <NavigationContainer>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen component={screen as ComponentType} initialParams={params} name="screen" />
          </Stack.Navigator>
        </NavigationContainer>,
        { wrapper },
      ),
  };
};

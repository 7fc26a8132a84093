/*
 * Sets up the app's outer frame. Services and theme are prepared while the module loads, before a
 * component can render. `Zentora` then mounts `App` inside the gesture, safe area and theme
 * providers, and `App` puts either the look page or the themed app behind the store's gate.
 */
import { Suspense } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { PlatformConstants } from '../app/core/config';
import { NetworkProvider } from '../app/core/network/NetworkProvider';
import { SnackbarHost } from '../app/core/snackbar/SnackbarHost';
import { ThemeManager, ThemeProvider, useAppFonts, ZentoraTheme } from '../app/ui';
import { GestureHandlerRootView } from '../platform/gestures';
import { AppTheme } from './AppTheme';
import { LookPage } from './look';
import { pointServices } from './startup/services';
import { persistor, store } from './store';

pointServices();
ThemeManager.register(PlatformConstants.instance.theme, ZentoraTheme);

/** The providers under which every screen is drawn. Nothing is drawn before the stored state is back. */
const App = () => (
  <Provider store={store}>
    <PersistGate persistor={persistor}>
      <NetworkProvider>
        {LookPage ? (
          <Suspense fallback={null}>
            <LookPage />
          </Suspense>
        ) : (
          <AppTheme />
        )}
        <SnackbarHost />
      </NetworkProvider>
    </PersistGate>
  </Provider>
);

export const Zentora = () => {
  // Until this is true `App` isn't mounted at all, so neither the store's gate nor the network
  // provider nor the snackbars run yet.
  const fontsSettled = useAppFonts();
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <SafeAreaProvider>
        <ThemeProvider value={PlatformConstants.instance.theme}>{fontsSettled && <App />}</ThemeProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
};

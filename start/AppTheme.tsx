import { useEffect, useState } from 'react';
import { useColorScheme } from 'react-native';
import { ConfigSelectors, PlatformConstants, useIsFeatureGated } from '../app/core/config';
import { useDispatch, useSelector } from '../app/core/hooks';
import { DebugThemeActions, OrvoThemeProvider } from '../app/ui';
import { AppLoading } from './AppLoading';
import { useAppStartup } from './startup/useAppStartup';

/** Lays the configured tokens into the light or the dark theme and draws the app in it. */
export const AppTheme = () => {
  useAppStartup();
  const dispatch = useDispatch();
  const isSystemDark = useColorScheme() === 'dark';
  const isDark = useIsFeatureGated('allowDarkMode') && isSystemDark;
  const colors = useSelector(ConfigSelectors.getColors);
  const spacing = useSelector(ConfigSelectors.getSpacing);
  const borderRadii = useSelector(ConfigSelectors.getBorderRadii);

  const { light, dark } = PlatformConstants.instance.orvoTheme;
  const variant = isDark ? dark : light;
  // The variants are shared records: whoever holds one sees the configured palette.
  Object.assign(variant, { colors, spacing, borderRadii });
  const [theme, setTheme] = useState(variant);

  useEffect(() => {
    dispatch(DebugThemeActions.setSelectedDebugSwitchAction(light));
  }, [dispatch, light]);
  useEffect(() => {
    dispatch(DebugThemeActions.setDebugThemeFunctionsAction(setTheme, isDark));
  }, [dispatch, isDark]);

  return (
    <OrvoThemeProvider theme={theme}>
      <AppLoading />
    </OrvoThemeProvider>
  );
};

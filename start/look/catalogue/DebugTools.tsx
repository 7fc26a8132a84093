import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useDispatch } from '../../../app/core';
import { FetchConfig } from '../../../app/debug/sections/configuration';
import { QuickSignIn } from '../../../app/debug/sections/QuickSignIn';
import { StyleSwitch } from '../../../app/debug/sections/StyleSwitch';
import { Colors, DebugThemeActions, OrvoThemeProvider, ZentoraOrvoTheme } from '../../../app/ui';
import { Section } from './Section';

/** The two sections that the debug panel doesn't place, on its ground. A look page has no root to hold the theme. */
export const DebugTools = () => {
  const dispatch = useDispatch();
  const [theme, setTheme] = useState(ZentoraOrvoTheme.light);
  useEffect(() => {
    dispatch(DebugThemeActions.setDebugThemeFunctionsAction(setTheme, false));
    dispatch(DebugThemeActions.setSelectedDebugSwitchAction(ZentoraOrvoTheme.light));
  }, [dispatch]);
  return (
    <Section name="Debug tools">
      <View style={{ padding: 16, backgroundColor: Colors.eigengrau }}>
        <OrvoThemeProvider theme={theme}>
          <StyleSwitch />
        </OrvoThemeProvider>
        <QuickSignIn />
        {/* A look page loads no configuration by itself, and the test accounts stand there. */}
        <FetchConfig />
      </View>
    </Section>
  );
};

import type { ComponentProps } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useStyle } from '../theme/context';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';

const STYLE = ThemeManager.defineComponent('safeAreaView', {
  safeAreaView: { backgroundColor: Themed.Colors.primaryLight, flex: 1 },
});

/** The frame of a screen under a header: its content keeps clear of the edges at the sides and at the bottom. */
export const ThemedSafeAreaView = (props: ComponentProps<typeof SafeAreaView>) => (
  <SafeAreaView edges={['right', 'bottom', 'left']} style={useStyle(STYLE).safeAreaView} {...props} />
);

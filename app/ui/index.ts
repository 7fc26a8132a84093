export { selectAltAnimationName } from './branding/slice';
export { useHeaderStyle } from './controls/headerStyle';
export { type GlyphName, Icons } from './icons/names';
export { useIsKeyboardOpen, useKeyboardHeight } from './modal/keyboard';
export { PinchZoomActions, PinchZoomTypes, selectPinchZoomState } from './pictures/pinchZoom';
export { useWindowData } from './pictures/useWindowData';
export { splashAnimations } from './splash';
export * from './testIds';
export { Colors, CommonColors, OrvoColors, setOpacity } from './theme/colors';
export { Component, ThemeConsumer, ThemeContext, ThemeProvider, useStyle, useTheme, withTheme } from './theme/context';
export { FontSizes as FontSizeNames, fontSizes as FontSizes, fontStyles as FontStyles } from './theme/fonts';
export type { ThemeDefinition } from './theme/light';
export { Metrics } from './theme/metrics';
export { OrvoThemeProvider, useOrvoTheme } from './theme/orvoContext';
export type { CompiledSheet, SheetStyle } from './theme/sheetBuilder';
export {
  setDarkModeAction,
  setDebugThemeFunctionsAction,
  setSelectedDebugSwitchAction,
  ThemeSelectors,
  ThemeTypes,
} from './theme/slice';
export { Themed } from './theme/Themed';
export { ThemeManager } from './theme/ThemeManager';
export { debugThemes, type OrvoTheme, ZentoraOrvoTheme, zentoraTokens } from './theme/tokens';
export { useAppFonts } from './theme/useAppFonts';
export { colors as brandColors, theme as ZentoraTheme } from './theme/zentora';

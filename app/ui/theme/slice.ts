/*
 * Holds the theme state: the list of debug themes with their selection marks, the dark mode flag
 * and the function that replaces the token theme. Action creators build the payloads, the reducer
 * copies them into a new state, and the selectors read it back.
 */
import type { KnownAction, MadeBy, RootState } from '../../core/types';
import { debugThemes, type OrvoTheme } from './tokens';
import type { ThemeState } from './types';

export const STATE_KEY = 'theme';

export const ThemeTypes = {
  SET_APP_DEBUG_THEME_FUNCTIONS: 'theme/SET_APP_DEBUG_THEME_FUNCTIONS',
  SET_SELECTED_DEBUG_THEME: 'theme/SET_SELECTED_DEBUG_THEME',
  SET_DARK_MODE: 'theme/SET_DARK_MODE',
} as const;

export const DebugThemeActions = {
  setDebugThemeFunctionsAction: (setTheme: ThemeState['setTheme'], isDarkMode: boolean) => ({
    type: ThemeTypes.SET_APP_DEBUG_THEME_FUNCTIONS,
    payload: { setTheme, isDarkMode },
  }),
  setSelectedDebugSwitchAction: (selectedTheme: OrvoTheme) => ({
    type: ThemeTypes.SET_SELECTED_DEBUG_THEME,
    payload: { selectedTheme },
  }),
  setDarkModeAction: (isDarkMode: boolean) => ({ type: ThemeTypes.SET_DARK_MODE, payload: { isDarkMode } }),
};

export const ThemeSelectors = {
  getSetTheme: (state: RootState) => state.theme.setTheme,
  getIsDarkMode: (state: RootState) => state.theme.isDarkMode,
  getOrvoThemes: (state: RootState) => state.theme.themes,
};

/**
 * At the start no theme is marked as selected, and setTheme is missing until the first action
 * brings it.
 */
const initialState: ThemeState = { themes: debugThemes, isDarkMode: false };

export const themeReducer = (state = initialState, { type, payload }: KnownAction): ThemeState => {
  switch (type) {
    case ThemeTypes.SET_APP_DEBUG_THEME_FUNCTIONS:
      return { ...state, setTheme: payload.setTheme, isDarkMode: payload.isDarkMode };
    // Compares by reference: an equal copy or a dark record matches no entry, and then every mark
    // is cleared.
    case ThemeTypes.SET_SELECTED_DEBUG_THEME:
      return {
        ...state,
        themes: state.themes.map((entry) => ({
          ...entry,
          debug: { ...entry.debug, isSelected: entry.theme === payload.selectedTheme },
        })),
      };
    case ThemeTypes.SET_DARK_MODE:
      return { ...state, isDarkMode: payload.isDarkMode };
    // Returning the same object tells the store's readers that nothing changed.
    default:
      return state;
  }
};

/**
 * Merges these actions into the shared Actions type.
 */
declare module '../../core/types' {
  interface Actions {
    theme: MadeBy<typeof DebugThemeActions>;
  }
}

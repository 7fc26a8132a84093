import type { DebugTheme, OrvoTheme } from './tokens';

export interface ThemeState {
  themes: DebugTheme[];
  isDarkMode: boolean;
  /** Replaces the token theme that the app is drawn with. */
  setTheme?: (theme: OrvoTheme) => void;
}

declare module '../../core/types' {
  interface RootState {
    theme: ThemeState;
  }
}

/*
 * Hands a token theme down the React tree through a context. A component outside any provider gets
 * the product's light theme, not an error.
 */
import { createContext, type PropsWithChildren, useContext } from 'react';
import { type OrvoTheme, ZentoraOrvoTheme } from './tokens';

const OrvoThemeContext = createContext<OrvoTheme>(ZentoraOrvoTheme.light);

/** The token theme of everything below. */
export const OrvoThemeProvider = ({ theme, children }: PropsWithChildren<{ theme: OrvoTheme }>) => (
  <OrvoThemeContext.Provider value={theme}>{children}</OrvoThemeContext.Provider>
);

export const useOrvoTheme = () => useContext(OrvoThemeContext);

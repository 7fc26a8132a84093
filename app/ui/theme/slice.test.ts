/*
 * Feeds actions straight to the reducer, beginning with the state it builds from undefined. The
 * cases show that a theme is selected by identity, and that one action leaves the fields of
 * another alone.
 */
import { APP_INIT } from '../../core';
import { DebugThemeActions, themeReducer } from './slice';
import { debugThemes, ZentoraOrvoTheme } from './tokens';

const { setDarkModeAction, setDebugThemeFunctionsAction, setSelectedDebugSwitchAction } = DebugThemeActions;
const start = themeReducer(undefined, { type: APP_INIT });

test.each([
  ['the product’s light record', ZentoraOrvoTheme.light, ['Zentora']],
  ['another title’s light record', debugThemes[2]?.theme, ['Gravelo']],
  ['a dark record', ZentoraOrvoTheme.dark, []],
  ['an equal record', { ...ZentoraOrvoTheme.light }, []],
])('%s selects %3$s', (_, selected, names) => {
  // The second theme is selected first, so an empty result proves that the old selection was
  // cleared.
  const before = themeReducer(start, setSelectedDebugSwitchAction(debugThemes[1]?.theme ?? ZentoraOrvoTheme.light));
  const { themes } = themeReducer(before, setSelectedDebugSwitchAction(selected ?? ZentoraOrvoTheme.light));
  expect(themes.filter(({ debug }) => debug.isSelected).map(({ name }) => name)).toEqual(names);
});

test('the app theme’s setter stays when dark mode changes', () => {
  const setTheme = jest.fn();
  const state = themeReducer(
    themeReducer(start, setDebugThemeFunctionsAction(setTheme, false)),
    setDarkModeAction(true),
  );
  expect(state).toMatchObject({ setTheme, isDarkMode: true });
});

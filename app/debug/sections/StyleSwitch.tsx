/*
 * Draws a switch for each available theme and one for dark mode. Two things have to change
 * together: the store, which records the selection and the mode for these switches, and the theme
 * in use, which is changed through a setter function that the store itself hands out.
 */
import { View } from 'react-native';
import { useDispatch, useSelector } from '../../core';
import { DebugThemeActions, FontStyles, ThemeSelectors } from '../../ui';
import { OrvoBox, OrvoText, Switch } from '../../ui/ui';
import { useDebugStyle } from '../style';

const centred = { alignItems: 'center' } as const;
const underTitle = { marginTop: 8 };

/** Changes the token theme, which the framework's screens are drawn with. */
export const StyleSwitch = () => {
  const { switchCt } = useDebugStyle();
  const dispatch = useDispatch();
  const setTheme = useSelector(ThemeSelectors.getSetTheme);
  const isDarkMode = useSelector(ThemeSelectors.getIsDarkMode);
  const themes = useSelector(ThemeSelectors.getOrvoThemes);

  // The switch's new value is ignored, so pressing the selected theme selects it again; it is left
  // only by choosing another.
  const select = ({ theme, darkTheme }: (typeof themes)[number]) => {
    // Without the setter nothing is dispatched either, or the switches would show a theme that
    // isn't applied.
    if (!setTheme) return;
    // The store gets the entry's light theme in both modes; only the setter is given the dark
    // variant.
    dispatch(DebugThemeActions.setSelectedDebugSwitchAction(theme));
    setTheme(isDarkMode ? darkTheme : theme);
  };
  // Records the mode even when no theme is selected or no setter exists. With a selected entry,
  // turning dark mode on applies its `darkTheme`, and turning it off its `theme`.
  const switchDarkMode = (isDark: boolean) => {
    dispatch(DebugThemeActions.setDarkModeAction(isDark));
    const selected = themes.find(({ debug }) => debug.isSelected);
    // Uses the argument, since `isDarkMode` still holds the value from before the dispatch in this
    // closure.
    if (selected) setTheme?.(isDark ? selected.darkTheme : selected.theme);
  };

  return (
    <OrvoBox backgroundColor="surface" borderRadius="rounded200" padding="spacing-s">
      <OrvoText color="on-surface300" style={FontStyles.bold} variant="mediumBold">
        Theme Selection
      </OrvoText>
      <OrvoBox borderColor="on-surface300" borderRadius="rounded200" padding="spacing-s" style={underTitle}>
        <View style={switchCt}>
          {themes.map((entry) => {
            const { name, isSelected } = entry.debug;
            return (
              <View key={name} style={centred}>
                <OrvoText color={isSelected ? 'primary300' : 'on-surface300'} style={FontStyles.regular}>
                  {name}
                </OrvoText>
                <Switch accessibilityLabel={name} onValueChange={() => select(entry)} value={isSelected} />
              </View>
            );
          })}
        </View>
        <View style={switchCt}>
          <OrvoText color="on-surface300" style={FontStyles.regular}>
            Dark Mode
          </OrvoText>
          <Switch accessibilityLabel="Dark Mode" onValueChange={switchDarkMode} value={isDarkMode} />
        </View>
      </OrvoBox>
    </OrvoBox>
  );
};

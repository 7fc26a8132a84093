/*
 * Draws the tab bar from the navigator's routes, taking each tab's test id, label and default icon
 * from `tabFacts` and an icon of its own from `ScreensContext`. A press is first announced as an
 * event and only then changes the tab, so listeners can act on the old state or stop the change.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { CommonActions } from '@react-navigation/native';
import { useContext } from 'react';
import { View } from 'react-native';
import { PlatformConstants } from '../../core/config';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Icon, Touchable } from '../../ui/ui';
import { ScreensContext } from '../stacks/screens';
import { TabBarLabel } from './TabBarLabel';
import { iconOf, tabFacts } from './tabFacts';

/**
 * The system's bottom inset is not included. The background here and the covered height in
 * `MainTabs` both add it, and must go on agreeing.
 */
export const BAR_HEIGHT = 70;
export const CORNER_RADIUS = 16;
/** How far the round button stands out of the bar. */
const RISE = 14;

const { Colors, Metrics } = Themed;

/**
 * The raised tab keeps in line with the others through these numbers. It is 84 high with 25 of
 * padding, the others 70 with 11, so in both the content starts 59 above the bottom. The button's
 * margin of -25 lifts it to the top edge, 14 above the bar. Its 52 less 25 plus 8 takes up 35, the
 * height of a plain icon, which puts all labels on one line.
 */
const STYLE = ThemeManager.defineComponent('MainTabs', {
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, flexDirection: 'row', alignItems: 'flex-end' },
  background: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopLeftRadius: CORNER_RADIUS,
    borderTopRightRadius: CORNER_RADIUS,
    boxShadow: '0 -1px 8px #21212126',
  },
  tab: { flex: 1, height: BAR_HEIGHT, paddingTop: 11, alignItems: 'center' },
  centreTab: { flex: 1, height: BAR_HEIGHT + RISE, paddingTop: RISE + 11, alignItems: 'center' },
  icon: { height: 35, justifyContent: 'center' },
  _iconSize: Metrics.navBarIcon,
  actionButton: {
    width: 52,
    height: 52,
    marginTop: -25,
    marginBottom: 8,
    borderRadius: 26,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.actionButton,
    boxShadow: '0 2px 4px #21212133',
  },
  actionIcon: { color: Colors.primaryLight },
});

/** The floating bar at the bottom: the app's tabs, among them the round button for Discover. */
export const TabBar = ({ state, navigation, insets }: BottomTabBarProps) => {
  const { tabs } = useContext(ScreensContext);
  const styles = useStyle(STYLE);
  const { backgroundColor, activeTintColor, inactiveTintColor } = PlatformConstants.instance.style.bottomNavigationBar;

  const press = (key: string, name: string, isFocused: boolean) => {
    // Listeners run during `emit`, so their answer is known on the next line. The event is sent
    // for the focused tab too, which is how a second press on home is noticed.
    const { defaultPrevented } = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
    // The target ties the action to this very navigator; without it another one could handle the
    // name.
    if (!isFocused && !defaultPrevented) navigation.dispatch({ ...CommonActions.navigate(name), target: state.key });
  };

  // With `box-none` the row takes no touches itself, so the strip above the lower tabs, beside the
  // raised button, still belongs to the page beneath.
  return (
    <View accessibilityRole="tablist" style={[styles.bar, { paddingBottom: insets.bottom, pointerEvents: 'box-none' }]}>
      <View style={[styles.background, { backgroundColor, height: BAR_HEIGHT + insets.bottom }]} />
      {state.routes.map(({ key, name }, index) => {
        const facts = tabFacts[name];
        if (!facts) return null;
        const isFocused = state.index === index;
        // The centre's default icon does not keep this colour, because `actionIcon` comes later in
        // its style list and wins. Its label does.
        const color = isFocused ? activeTintColor : inactiveTintColor;
        const isCentre = facts.slot === 'discover';
        const TabIcon = tabs.find((tab) => tab.name === name)?.icon;
        return (
          <Touchable
            accessibilityRole="tab"
            accessibilityState={{ selected: isFocused }}
            key={key}
            onPress={() => press(key, name, isFocused)}
            style={isCentre ? styles.centreTab : styles.tab}
            testID={facts.testID}
          >
            <View style={isCentre ? styles.actionButton : styles.icon}>
              {TabIcon ? (
                <TabIcon color={color} size={styles._iconSize} />
              ) : (
                <Icon
                  accessible={false}
                  name={iconOf(facts)}
                  style={[{ color, fontSize: styles._iconSize }, isCentre && styles.actionIcon]}
                />
              )}
            </View>
            <TabBarLabel color={color} focused={isFocused} labelKey={facts.slot} />
          </Touchable>
        );
      })}
    </View>
  );
};

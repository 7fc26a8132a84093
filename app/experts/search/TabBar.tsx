/*
 * Draws the labels of a tab view and a line beneath them, both moved by the pager's animated
 * position. That position is interpolated over the tab indices into a shift for the line and an
 * opacity for each label. The index from the navigation state only marks the selected tab for
 * accessibility.
 */
import { Animated, useWindowDimensions, View } from 'react-native';
import type { NavigationState, Route, SceneRendererProps } from 'react-native-tab-view';
import { MOST_GROWTH, Themed, ThemeManager, useStyle } from '../../ui';
import { Touchable } from '../../ui/ui';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('Kv.TabBar', {
  bar: { backgroundColor: Colors.backgroundLight },
  tabs: { flexDirection: 'row' },
  tab: { flex: 1, height: 43, alignItems: 'center', justifyContent: 'center' },
  label: { ...FontStyles.bold, fontSize: FontSizes.small, letterSpacing: 0.4, color: Colors.textDark },
  indicator: { height: 3, backgroundColor: Colors.tabBar },
});

type TabBarProps = Pick<SceneRendererProps, 'jumpTo' | 'position'> & { navigationState: NavigationState<Route> };

/** Labels of equal width. They and the line under them follow the finger, without being drawn again. */
const TabBar = ({ jumpTo, navigationState: { index: shown, routes }, position }: TabBarProps) => {
  const styles = useStyle(STYLE);
  // The bar is taken to span the window: 400 wide with two tabs gives 200 for each, and position
  // 0.5 puts the line at 100.
  const width = useWindowDimensions().width / routes.length;
  const inputRange = routes.map((_, index) => index);
  // Without the clamp, a position beyond the first or last tab would carry the line out of the
  // row.
  const translateX = position.interpolate({
    inputRange,
    outputRange: inputRange.map((index) => index * width),
    extrapolate: 'clamp',
  });
  return (
    <View style={styles.bar}>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {routes.map(({ key, title }, own) => {
          // The peak lies at the label's own index: the first of two tabs gets [1, 0.5], so
          // halfway through a swipe both labels stand at 0.75.
          const outputRange = inputRange.map((index) => (index === own ? 1 : 0.5));
          return (
            <Touchable
              accessibilityRole="tab"
              accessibilityState={{ selected: own === shown }}
              key={key}
              onPress={() => jumpTo(key)}
              style={styles.tab}
            >
              <Animated.Text
                maxFontSizeMultiplier={MOST_GROWTH}
                style={[styles.label, { opacity: position.interpolate({ inputRange, outputRange }) }]}
              >
                {title}
              </Animated.Text>
            </Touchable>
          );
        })}
      </View>
      <Animated.View style={[styles.indicator, { width, transform: [{ translateX }] }]} />
    </View>
  );
};

/**
 * The hooks run inside the TabBar element, not in whichever render calls this function.
 */
export const renderTabBar = (props: TabBarProps) => <TabBar {...props} />;

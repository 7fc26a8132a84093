/*
 * Draws the row of section names and moves one line to the chosen name. The labels report their
 * places after layout, the bar keeps these by index, and an effect animates the line and scrolls
 * the row whenever the chosen place or the screen width changes.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated, Easing, Platform, ScrollView, useWindowDimensions } from 'react-native';
import type { CategorySelectorTheme } from '../../core/config';
import { TabLabel } from './TabLabel';
import { useTabViewStyle } from './tabBarStyle';

/**
 * Taken off both sides of a measured label: one at 100 with a width of 80 gives a line from 112,
 * 56 wide.
 */
const TAB_PADDING = 12;
const useNativeDriver = Platform.OS !== 'web';
const easing = Easing.bezier(0.2, 0, 0, 1);

interface Place {
  left: number;
  width: number;
}

interface TabBarProps {
  tabs: { key: string; title: string }[];
  index: number;
  theme?: CategorySelectorTheme;
  onPress: (key: string) => void;
}

/** The names of the sections in a row, with a line under the chosen one, which is kept in sight. */
export const TabBar = ({ tabs, index, theme, onPress }: TabBarProps) => {
  const styles = useTabViewStyle();
  const { width: screen } = useWindowDimensions();
  const scroller = useRef<ScrollView>(null);
  const [places, setPlaces] = useState<Record<number, Place>>({});
  // Made once and kept across renders. The scale starts at 0, so no line shows before the first
  // measurement.
  const [line] = useState(() => ({ left: new Animated.Value(0), scale: new Animated.Value(0) }));
  const isDrawn = useRef(false);

  // An unchanged place returns the same record, which spares a render. The callback itself stays
  // the same too, so it doesn't defeat the memo of the labels.
  const measure = useCallback((at: number, left: number, width: number) => {
    const place = { left: left + TAB_PADDING, width: width - 2 * TAB_PADDING };
    setPlaces((known) =>
      known[at]?.left === place.left && known[at]?.width === place.width ? known : { ...known, [at]: place },
    );
  }, []);

  const chosen = places[index];
  useEffect(() => {
    if (!chosen) return;
    // The first placing jumps without animation, later ones glide.
    const duration = isDrawn.current ? 250 : 0;
    isDrawn.current = true;
    // A line one point wide, drawn out: the phone can animate that by itself.
    const move = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, { toValue, duration, easing, useNativeDriver, isInteraction: false });
    // Scaling spreads from the centre, so the line is placed by its middle. For a place at 112
    // with width 56 it moves to 139.5, and scaled by 56 it covers 112 to 168.
    Animated.parallel([move(line.left, chosen.left + chosen.width / 2 - 0.5), move(line.scale, chosen.width)]).start();
    // Brings the middle of the label to the middle of the screen: 500 on a screen of 400 scrolls
    // to 300. Near the start the result would be negative and is held at 0.
    scroller.current?.scrollTo({ x: Math.max(0, chosen.left + chosen.width / 2 - screen / 2), animated: duration > 0 });
  }, [chosen, line, screen]);

  const indicator = [
    styles.tabIndicator,
    { width: 1, transform: [{ translateX: line.left }, { scaleX: line.scale }] },
    theme && { backgroundColor: theme.activeIndicatorColor },
  ];
  return (
    <ScrollView
      accessibilityRole="tablist"
      contentContainerStyle={styles.bar}
      horizontal
      keyboardShouldPersistTaps="handled"
      ref={scroller}
      showsHorizontalScrollIndicator={false}
      style={[styles.barStyle, theme && { backgroundColor: theme.backgroundColor }]}
    >
      {tabs.map(({ key, title }, at) => (
        <TabLabel
          index={at}
          isFocused={at === index}
          key={key}
          name={key}
          onMeasure={measure}
          onPress={onPress}
          theme={theme}
          title={title}
        />
      ))}
      <Animated.View pointerEvents="none" style={indicator} />
    </ScrollView>
  );
};

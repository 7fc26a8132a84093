/*
 * Draws one tab, reports its place in the row to the bar after layout, and passes its name back
 * when pressed. It is memoized, so with stable callbacks a change of selection redraws just the
 * labels whose focus changed.
 */
import { memo } from 'react';
import { type LayoutChangeEvent, Text } from 'react-native';
import type { CategorySelectorTheme } from '../../core/config';
import { createIdFromPrefix, navigationTestIds } from '../../ui/testIds';
import { Touchable } from '../../ui/ui';
import { useTabViewStyle } from './tabBarStyle';

/**
 * Compared with the title as it is displayed, which the tab view has put in capitals beforehand.
 */
const FOR_SUBSCRIBERS = 'FOR SUBSCRIBERS';

interface TabLabelProps {
  name: string;
  title: string;
  index: number;
  isFocused: boolean;
  theme?: CategorySelectorTheme;
  /**
   * Gets the route's key, not the displayed title, since the pager jumps by key.
   */
  onPress: (name: string) => void;
  onMeasure: (index: number, left: number, width: number) => void;
}

/** One section's name. The subscribers' section keeps its own colour in every site's theme. */
export const TabLabel = memo(({ name, title, index, isFocused, theme, onPress, onMeasure }: TabLabelProps) => {
  const styles = useTabViewStyle();
  const labelStyle = () => {
    if (title === FOR_SUBSCRIBERS) return isFocused ? styles.tabLabelPlenvoSelected : styles.tabLabelPlenvo;
    if (isFocused) return [styles.tabLabelSelected, theme && { color: theme.activeTextColor }];
    return [styles.tabLabel, theme && { color: theme.inActiveTextColor }];
  };
  // The position is relative to the row's content, the same origin from which the bar places its
  // line.
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => onMeasure(index, layout.x, layout.width);
  return (
    <Touchable
      accessibilityLabel={title}
      accessibilityRole="tab"
      accessibilityState={{ selected: isFocused }}
      onLayout={measure}
      onPress={() => onPress(name)}
      style={styles.tabLabelCt}
      testID={createIdFromPrefix(navigationTestIds.ROUTE_TITLE_, title || 'noTitle')}
    >
      <Text allowFontScaling={false} numberOfLines={1} style={labelStyle()}>
        {title}
      </Text>
    </Touchable>
  );
});

/*
 * Shows a row of titles and, below it, the view of the selected one. The selection is held here as
 * a title, not as an index, so it stays with its tab when the list is reordered. A press sets it
 * first and then tells the caller.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { AnalyticsParameters } from '../../analytics';
import { useStyle } from '../theme/context';
import { ThemeManager } from '../theme/ThemeManager';
import { Tab } from './Tab';

const STYLE = ThemeManager.defineComponent('tabView', {
  container: { flex: 1 },
  menuRow: { flexDirection: 'row', alignItems: 'stretch' },
  tab: { alignItems: 'stretch' },
  tabContainer: { flex: 1 },
});

export interface TitleTab {
  /** Also tells the tabs apart. */
  title: string;
  /**
   * Mounted only while its tab is selected. Views of the same component without a `key` are one
   * instance to React, which keeps its state from tab to tab.
   */
  view: ReactNode;
  onPressAnalyticsName?: string;
  onPressAnalyticsParams?: AnalyticsParameters;
}

interface TabViewProps {
  tabs: TitleTab[];
  /** The first tab selected. */
  startTab?: number;
  /** Told the title of every tab pressed, the selected one's too. */
  onTabChange?: (title: string) => void;
  tabBarStyle?: StyleProp<ViewStyle>;
  /**
   * Replaces the default `flex: 1`, whereas `tabBarStyle` is added to the row's own style.
   */
  tabContainerStyle?: StyleProp<ViewStyle>;
}

/** A row of equally wide titles above the view of the selected one. */
export const TabView = ({ tabs, startTab = 0, onTabChange, tabBarStyle, tabContainerStyle }: TabViewProps) => {
  const styles = useStyle(STYLE);
  // `startTab` counts at mounting only. An index out of range, such as 9 of two tabs, selects the
  // first; an empty list gives undefined.
  const [selected, setSelected] = useState((tabs[startTab] ?? tabs[0])?.title);
  // Has to come after the hooks, which React needs in the same number on each render.
  if (tabs.length === 0) return null;

  return (
    <View style={styles.container}>
      <View accessibilityRole="tablist" style={[styles.menuRow, tabBarStyle]}>
        {tabs.map(({ title, onPressAnalyticsName, onPressAnalyticsParams }) => (
          <View key={title} style={[styles.tab, { width: `${100 / tabs.length}%` }]}>
            <Tab
              analyticsName={onPressAnalyticsName}
              analyticsParams={onPressAnalyticsParams}
              isActive={title === selected}
              onPress={(tab) => {
                setSelected(tab.title);
                onTabChange?.(tab.title);
              }}
              title={title}
            />
          </View>
        ))}
      </View>
      <View style={tabContainerStyle ?? styles.tabContainer}>{tabs.find(({ title }) => title === selected)?.view}</View>
    </View>
  );
};

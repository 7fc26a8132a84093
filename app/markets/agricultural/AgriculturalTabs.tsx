/*
 * Draws a bar of tabs that keeps no state: the parent passes the selected `index` and learns of a
 * press through `setIndex`. The same bar either fills the width as it stands or goes into a
 * horizontal scroll view, as `isStatic` decides. Each press is also tracked, with the tab's title.
 */
import { ScrollView, Text, View } from 'react-native';
import { AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { MOST_GROWTH, Themed, ThemeManager, useStyle } from '../../ui';
import { OwnSwipes } from '../../ui/pager/ui';
import { TrackedTouchable } from '../../ui/ui';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * `share` sets the basis to 0, so that with `flexGrow` the static tabs come out equally wide.
 * Without it each tab starts from its label's width, and only the room left over is divided.
 * `line` is placed absolutely, so marking a tab doesn't shift its label.
 */
const STYLE = ThemeManager.defineComponent('Markets.AgriculturalMarketsTabs', {
  ground: { backgroundColor: Colors.primaryLight },
  bar: { flexDirection: 'row', flexGrow: 1 },
  wideBar: { minWidth: 450 },
  tab: { flexGrow: 1, minHeight: 44, paddingHorizontal: 8, justifyContent: 'center' },
  share: { flexBasis: 0 },
  label: { ...FontStyles.bold, fontSize: FontSizes.h6, textAlign: 'center', color: Colors.textDarkDisabled },
  selectedLabel: { color: Colors.textDark },
  line: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3, backgroundColor: Colors.accent },
});

/**
 * The titles serve as keys, so they must differ from one another.
 */
interface AgriculturalTabsProps {
  titles: string[];
  index: number;
  setIndex: (index: number) => void;
  /** As wide as the window. Otherwise it is wider than a phone, and scrolls. */
  isStatic?: boolean;
}

export const AgriculturalTabs = ({ titles, index, setIndex, isStatic }: AgriculturalTabsProps) => {
  const styles = useStyle(STYLE);
  // Comes after `useStyle`, as hooks have to run on each render, also when there is nothing to
  // draw.
  if (titles.length === 0) return null;
  const bar = (
    <View accessibilityRole="tablist" style={[styles.bar, !isStatic && styles.wideBar]}>
      {titles.map((title, at) => (
        <TrackedTouchable
          accessibilityRole="tab"
          accessibilityState={{ selected: at === index }}
          analyticsName={AnalyticsEvents.AGRICULTURAL_MARKETS_WIDGET_TAB}
          analyticsParams={{ [AnalyticsParams.TAB]: title }}
          key={title}
          onPress={() => setIndex(at)}
          style={[styles.tab, isStatic && styles.share]}
        >
          <Text maxFontSizeMultiplier={MOST_GROWTH} style={[styles.label, at === index && styles.selectedLabel]}>
            {title}
          </Text>
          {at === index && <View style={styles.line} />}
        </TrackedTouchable>
      ))}
    </View>
  );
  if (isStatic) return <View style={styles.ground}>{bar}</View>;
  // The bar is at least 450 wide, so a window of 360 leaves 90 or more to scroll to. In a wider
  // window `flexGrow` on the scroll view's content stretches the bar to fill it.
  return (
    <OwnSwipes style={styles.ground}>
      <ScrollView contentContainerStyle={styles.bar} horizontal showsHorizontalScrollIndicator={false}>
        {bar}
      </ScrollView>
    </OwnSwipes>
  );
};

/*
 * Draws the row of tab titles above the pager and scrolls it so that the chosen title sits near
 * the middle of the window. Cells start from widths computed from the weights, and layout then
 * replaces these with measured ones. The chosen index belongs to the parent: a press only reports
 * the new one, and the scrolling follows when it comes back as a prop.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useTranslation } from '../../i18n';
import { ThemeManager, useStyle } from '../../ui';
import { Tab } from '../formulaOne/Tab';
import { hairline } from '../style';
import { raceTabs, type Tracked, withTab } from './tabs';

const STRIP_WIDTH = 900;

const STYLE = ThemeManager.defineComponent('FormulaOne.Tabs', {
  tabBarContainer: hairline,
  tabBar: { flexDirection: 'row' },
});

/**
 * The nine weights add up to 16, so one unit is 900 / 16 = 56.25 and a cell of weight 2 is at
 * least 112.5 wide.
 */
const UNIT = STRIP_WIDTH / raceTabs.reduce((sum, { weight }) => sum + weight, 0);

/**
 * Adds the full widths before the index and half of its own. For index 1 that is 112.5 + 28.125 =
 * 140.625.
 */
const middleOf = (widths: number[], index: number) =>
  widths.reduce((sum, width, at) => sum + (at < index ? width : at === index ? width / 2 : 0), 0);

/** The titles of the pages, on a strip wider than a phone. The chosen one is kept in sight. */
export const FormulaOneTabs = (props: Tracked & { index: number; setIndex: (index: number) => void }) => {
  const { index, setIndex, analyticsParams } = props;
  const styles = useStyle(STYLE);
  const { t } = useTranslation('formulaOne');
  const { width } = useWindowDimensions();
  const strip = useRef<ScrollView>(null);
  const widths = useRef(raceTabs.map(({ weight }) => weight * UNIT));
  useEffect(() => {
    // In a window 390 wide, index 4 has its middle at 393.75 and scrolls to 198.75. Index 1 would
    // give a negative offset, which is raised to 0.
    strip.current?.scrollTo({ x: Math.max(0, middleOf(widths.current, index) - width / 2), animated: true });
  }, [index, width]);

  return (
    <View style={styles.tabBarContainer}>
      <ScrollView
        accessibilityRole="tablist"
        contentContainerStyle={styles.tabBar}
        horizontal
        ref={strip}
        showsHorizontalScrollIndicator={false}
      >
        {raceTabs.map(({ key, title, weight }, at) => (
          <Tab
            analyticsName={AnalyticsEvents.FORMULA_ONE_WIDGET_TAB}
            analyticsParams={withTab(analyticsParams, t(title))}
            key={key}
            onLayout={({ nativeEvent }) => {
              // Kept in a ref, so measuring causes no render. The new width is used the next time
              // the index or the window changes.
              widths.current[at] = nativeEvent.layout.width;
            }}
            onPress={() => setIndex(at)}
            selected={at === index}
            // A longer title, as in Afrikaans, widens its cell.
            style={{ minWidth: weight * UNIT }}
            title={t(title)}
          />
        ))}
      </ScrollView>
    </View>
  );
};

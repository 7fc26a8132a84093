/*
 * Renders one pressable title, underlined and darker while it is active. It keeps no state: the
 * parent says which tab is active and learns of a press through `onPress`, after the press has
 * been logged.
 */
import { Text, View } from 'react-native';
import { createIdFromPrefix, navigationTestIds } from '../testIds';
import { useStyle } from '../theme/context';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';
import { TrackedTouchable, type Tracking } from './TrackedTouchable';
import { MOST_GROWTH } from './textGrowth';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * The capitals come from the style alone; `title` keeps its own spelling for the test id and for
 * `onPress`.
 */
const STYLE = ThemeManager.defineComponent('tab', {
  tabInner: { flexGrow: 1, alignItems: 'center', marginHorizontal: 8, paddingVertical: 16 },
  activeTab: { borderStyle: 'solid', borderBottomWidth: 3, borderBottomColor: Colors.accent },
  headerText: {
    ...FontStyles.bold,
    fontSize: FontSizes.small,
    lineHeight: 24,
    letterSpacing: 1,
    flexWrap: 'wrap',
    textTransform: 'uppercase',
    textAlign: 'center',
    // Titles are there to be read, chosen or not.
    color: Colors.separator,
  },
  activeText: { color: Colors.textDark },
});

/**
 * Without an `analyticsName` a press logs nothing but still reaches `onPress`.
 */
interface TabProps extends Tracking {
  /**
   * Also part of the test id, so a new title changes how automation finds the tab.
   */
  title: string;
  isActive: boolean;
  /**
   * Gets the tab's own props back, so one handler can serve several tabs and tell them apart by
   * `title`.
   */
  onPress: (tab: TabProps) => void;
}

/** One title of a TabView. */
export const Tab = (props: TabProps) => {
  const { title, analyticsName, analyticsParams, isActive, onPress } = props;
  const styles = useStyle(STYLE);
  return (
    <TrackedTouchable
      accessibilityRole="tab"
      accessibilityState={{ selected: isActive }}
      analyticsName={analyticsName}
      analyticsParams={analyticsParams}
      onPress={() => onPress(props)}
      style={{ flexGrow: 1 }}
      testID={createIdFromPrefix(navigationTestIds.TITLE_, title)}
    >
      <View style={[styles.tabInner, isActive && styles.activeTab]}>
        <Text maxFontSizeMultiplier={MOST_GROWTH} style={[styles.headerText, isActive && styles.activeText]}>
          {title}
        </Text>
      </View>
    </TrackedTouchable>
  );
};

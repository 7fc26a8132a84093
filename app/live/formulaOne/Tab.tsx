/*
 * Draws a tab and tells assistive technology whether it is selected. The selection belongs to the
 * caller, which passes it in with the props of the press.
 */
import { Text, View } from 'react-native';
import { type SheetEntry, Themed, ThemeManager, useStyle } from '../../ui';
import { TrackedTouchable, type TrackedTouchableProps } from '../../ui/ui';
import { bold, centred } from '../style';

const TAB_BAR_HEIGHT = 43;

const label: SheetEntry = { ...bold, fontSize: 12, letterSpacing: 0.4, paddingHorizontal: 8, textAlign: 'center' };

/**
 * Both containers give up 6 of their 43, one as padding above and below, the other as padding and
 * border. The title therefore keeps its place when the selection changes.
 */
const STYLE = ThemeManager.defineComponent('FormulaOne.Tab', {
  tabItemLabelContainerUnSelected: { ...centred, height: TAB_BAR_HEIGHT, paddingVertical: 3 },
  tabItemLabelContainerSelected: {
    ...centred,
    height: TAB_BAR_HEIGHT,
    paddingTop: 3,
    borderBottomWidth: 3,
    borderBottomColor: Themed.Colors.f1TabSelectedBorder,
  },
  tabItemLabel: { ...label, color: Themed.Colors.textDarkDisabled },
  tabItemLabelSelected: label,
});

/** One title over the race's pages or the standings. */
export const Tab = ({ title, selected, ...press }: TrackedTouchableProps & { title: string; selected: boolean }) => {
  const styles = useStyle(STYLE);
  // The caller's props are spread first, so the role and state set here win.
  return (
    <TrackedTouchable {...press} accessibilityRole="tab" accessibilityState={{ selected }}>
      <View style={selected ? styles.tabItemLabelContainerSelected : styles.tabItemLabelContainerUnSelected}>
        <Text maxFontSizeMultiplier={1.2} style={selected ? styles.tabItemLabelSelected : styles.tabItemLabel}>
          {title}
        </Text>
      </View>
    </TrackedTouchable>
  );
};

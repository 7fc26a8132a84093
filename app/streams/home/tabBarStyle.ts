/*
 * Defines the themed styles of a bar of tabs as one sheet, which components read through the hook
 * at the end.
 */
import { type SheetEntry, Themed, ThemeManager, useStyle } from '../../ui';

const { Colors, FontSizes, FontStyles } = Themed;
/**
 * All four label styles spread this and differ in colour alone, so choosing a tab changes no
 * label's width and moves none of its neighbours.
 */
const label: SheetEntry = { ...FontStyles.bold, fontSize: FontSizes.small, lineHeight: 16, letterSpacing: 0.4 };

const STYLE = ThemeManager.defineComponent('StreamTabView', {
  tabView: { flex: 1 },
  barStyle: { height: 46, flexGrow: 0, flexShrink: 0, backgroundColor: Colors.primaryLight },
  // The first label begins at the edge that all text begins at.
  bar: { minWidth: '100%', paddingHorizontal: 4 },
  tabIndicator: { position: 'absolute', left: 0, bottom: 0, height: 3, backgroundColor: Colors.accent },
  tabLabelCt: { height: 46, justifyContent: 'center', paddingHorizontal: 12 },
  tabLabel: { ...label, color: Colors.textDarkDisabled },
  tabLabelSelected: { ...label, color: Colors.textDark },
  tabLabelPlenvo: { ...label, color: Colors.accentDisabled },
  tabLabelPlenvoSelected: { ...label, color: Colors.accent },
});

export const useTabViewStyle = () => useStyle(STYLE);

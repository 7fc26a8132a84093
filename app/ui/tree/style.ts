/*
 * Defines the sheet that the tree dialog and its rows share, and gives it out through one hook.
 * Fonts and colours are tokens, while Metrics supplies a plain number.
 */
import { useStyle } from '../theme/context';
import { Metrics } from '../theme/metrics';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * The list takes at most half the window's longer side, 400 of 800, and scrolls beyond that. Names
 * may shrink, so a long one wraps and leaves room for its count.
 */
const STYLE = ThemeManager.defineComponent('multiLevelDropDownModal', {
  container: { maxHeight: Metrics.screenHeight / 2, alignSelf: 'stretch', marginTop: 20 },
  content: { flexGrow: 1, paddingHorizontal: 20 },
  expandableContainer: { flexGrow: 1, flexDirection: 'row', justifyContent: 'space-between', marginBottom: 2 },
  namePart: { flex: 1 },
  chevronContainer: { flexGrow: 1, justifyContent: 'center', marginBottom: 5, paddingLeft: 20 },
  topLevel: { ...FontStyles.bold, fontSize: FontSizes.h4, color: Colors.textDark, marginBottom: 12, flexShrink: 1 },
  otherLevels: { ...FontStyles.bold, fontSize: FontSizes.h5, color: Colors.textDark, marginBottom: 12, flexShrink: 1 },
  // With the room under the name, a row is about as high as a finger.
  row: { flexDirection: 'row', alignItems: 'baseline', paddingTop: 10 },
  seperator: { width: 8 },
  count: { ...FontStyles.regular, fontSize: FontSizes.h5, color: Colors.textDark },
});

export const useTreeStyle = () => useStyle(STYLE);

/*
 * Defines the debug screen's style sheet and the hook through which components read it. Shared
 * fragments come first and are spread into the entries, where a later key replaces an earlier one,
 * so the order inside an entry matters. multilineInput, currentChip and currentChipText hold only
 * what differs from textInput, chip and chipText.
 */
import { CommonColors, rowColumn, type SheetEntry, setOpacity, Themed, ThemeManager, useStyle } from '../ui';

const { Colors, FontStyles } = Themed;

/**
 * The colour follows the spread, so it wins over one that the font style might bring.
 */
const light: SheetEntry = { ...FontStyles.regular, color: Colors.textLight };
/**
 * For a first heading, scrollChild's margin and padding add up with this margin to -24 + 16 + 32 =
 * 24 above the text.
 */
export const heading: SheetEntry = { ...light, ...FontStyles.bold, fontSize: 20, marginTop: 32, marginBottom: 8 };
/**
 * The radius is half of minHeight, which gives fully round ends at 44.
 */
const chip: SheetEntry = { minWidth: 52, minHeight: 44, paddingHorizontal: 12, borderRadius: 22 };

export const STYLE = ThemeManager.defineComponent('DebugScreen', {
  ct: { flex: 1, backgroundColor: Colors.eigengrau },
  // The first heading has a margin above it.
  scrollChild: { ...rowColumn, padding: 16, paddingBottom: 32, marginTop: -24 },
  heading,
  subHeading: { ...light, ...FontStyles.bold, fontSize: 16, marginTop: 12, marginBottom: 4 },
  label: { ...light, fontSize: 15, marginVertical: 6 },
  text: { ...light, fontSize: 13, marginBottom: 4 },
  textInput: {
    ...light,
    fontSize: 13,
    minHeight: 44,
    marginBottom: 8,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 4,
    backgroundColor: '#33333b',
  },
  multilineInput: { minHeight: 76, textAlignVertical: 'top' },
  well: { marginTop: 8, paddingVertical: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: '#0c0c10' },
  switchCt: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, minHeight: 44 },
  tableCt: { flexDirection: 'row', alignItems: 'stretch', flexWrap: 'wrap', columnGap: 8 },
  flex: { flex: 1, minWidth: 0 },
  chip: { ...chip, alignItems: 'center', justifyContent: 'center' },
  currentChip: { backgroundColor: setOpacity(CommonColors.White, 0.85) },
  chipText: { ...light, fontSize: 14 },
  currentChipText: { ...FontStyles.bold, color: Colors.textDark },
});

export const useDebugStyle = () => useStyle(STYLE);

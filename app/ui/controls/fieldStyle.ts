/*
 * Holds the look of a text field in its normal, disabled and failed states. The pill frame and the
 * font are exported as plain entries that other sheets can spread, while the themed sheet built on
 * them is read through the hook.
 */
import { useStyle } from '../theme/context';
import type { SheetEntry } from '../theme/sheetBuilder';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * The radius is half the height, 22 of 44, which rounds the ends fully; change the two together.
 */
export const pill: SheetEntry = {
  paddingHorizontal: 16,
  marginHorizontal: 4,
  height: 44,
  borderStyle: 'solid',
  borderWidth: 1,
  borderRadius: 22,
};
export const font: SheetEntry = { ...FontStyles.regular, fontSize: FontSizes.medium, letterSpacing: 0 };

// The palette's own grey for placeholders is too faint to be read.
export const faint = Colors.separator;

/**
 * The `minWidth` of 0 lets the input shrink inside its row, where a browser would otherwise hold
 * it at its natural width.
 */
const STYLE = ThemeManager.defineComponent('form.TextField', {
  container: { ...pill, backgroundColor: Colors.primaryLight, borderColor: Colors.primaryDark },
  containerDisabled: { ...pill, borderColor: Colors.textDarkDisabled },
  backgroundDisabled: { backgroundColor: Colors.disabled, borderColor: Colors.disabled },
  errorContainer: { ...pill, borderColor: Colors.error },
  text: { ...font, color: Colors.textDark },
  textDisabled: { ...font, color: Colors.textDarkDisabled },
  label: { ...font, color: faint },
  errorLabel: { ...font, color: Colors.error },
  inputContentContainer: { flexDirection: 'row' },
  textInputStyle: { flex: 1, minWidth: 0 },
});

export const useFieldStyle = () => useStyle(STYLE);

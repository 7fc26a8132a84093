/*
 * Holds the themed styles of the text field, built on the font, pill and faint colour that it
 * shares with other controls.
 */
import { faint, font, pill } from '../controls/fieldStyle';
import { useStyle } from '../theme/context';
import type { SheetEntry } from '../theme/sheetBuilder';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';

const { Colors, FontStyles } = Themed;

/**
 * `minWidth: 0` lets the input shrink so that children keep their place in the row. Only the
 * colour of `placeholderText` and `isErrorText` is used by the field, since a placeholder takes no
 * style of its own. The toggle's -15 equals the padding of its text, so the two must change
 * together.
 */
export const Styles = {
  container: { ...pill, backgroundColor: Colors.primaryLight, borderColor: Colors.primaryDark },
  inputContentContainer: { flexDirection: 'row' },
  textInput: { ...font, flex: 1, minWidth: 0, color: Colors.textDark },
  // The link is drawn above the field, but comes after it for the keyboard.
  linked: { flexDirection: 'column-reverse' },
  labelLine: { flexDirection: 'row', flexWrap: 'wrap-reverse', alignItems: 'flex-start' },
  link: { marginLeft: 'auto', marginRight: 4, flexShrink: 1 },
  label: { ...font, color: faint, marginLeft: 16, marginBottom: 4, paddingLeft: 4 },
  placeholderText: { ...font, color: faint },
  errorLabel: { ...font, color: Colors.error, textAlign: 'center', padding: 8 },
  // Its padding is the touch area, and reaches into the frame's own.
  toggle: { justifyContent: 'center', marginRight: -15 },
  passwordToggleText: { ...FontStyles.regular, color: Colors.textDark, fontSize: 10, padding: 15 },
  isErrorText: { ...FontStyles.regular, color: Colors.error },
} satisfies Record<string, SheetEntry>;

const STYLE = ThemeManager.defineComponent('orvoTextField', Styles);

export const useOrvoTextFieldStyles = () => useStyle(STYLE);

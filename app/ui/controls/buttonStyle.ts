/*
 * Defines the looks of buttons as two theme components built from one sheet, and a hook that
 * resolves either against the theme. Both have the same keys, so a button can swap one for the
 * other without knowing which it has.
 */
import { useStyle } from '../theme/context';
import type { SheetEntry } from '../theme/sheetBuilder';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * `satisfies` checks the entries but keeps their exact keys, which the flat variant needs for
 * spreading `sheet.textContainer` and `sheet.text`.
 */
const sheet = {
  container: { marginHorizontal: 4 },
  textContainer: { borderRadius: 24, height: 44, alignItems: 'center', justifyContent: 'center' },
  background: { backgroundColor: Colors.primaryButton },
  disabledBackground: { backgroundColor: Colors.disabled },
  errorBackground: { backgroundColor: Colors.error, opacity: 0.5 },
  loadingBackground: { opacity: 0.5 },
  label: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8 },
  text: {
    ...FontStyles.regular,
    fontSize: FontSizes.regular,
    lineHeight: 20,
    letterSpacing: 0,
    color: Colors.primaryButtonText,
    textAlign: 'center',
    paddingHorizontal: 4,
    flexShrink: 1,
  },
  iconButton: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  iconContainer: { marginHorizontal: 8 },
} satisfies Record<string, SheetEntry>;

/**
 * The flat look overrides three entries. Its disabled, error and loading looks are the shared
 * ones, so a change to those in `sheet` reaches both.
 */
export const ButtonStyle = {
  Default: ThemeManager.defineComponent('form.Button', sheet),
  Flat: ThemeManager.defineComponent('form.FlatButton', {
    ...sheet,
    textContainer: { ...sheet.textContainer, borderRadius: 0 },
    background: { backgroundColor: Colors.transparent },
    text: { ...sheet.text, color: Colors.textDark },
  }),
};

export const useButtonStyle = (name = ButtonStyle.Default) => useStyle(name);

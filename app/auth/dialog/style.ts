/*
 * Defines the dialog's styles once, at import, from theme tokens, and hands them out through a
 * hook.
 */
import { type SheetEntry, Themed, ThemeManager, useStyle } from '../../ui';

const { Colors, FontStyles } = Themed;

/**
 * Spread first in both button styles, so a key that a button sets itself wins over the shared one.
 */
const onAccent: SheetEntry = { backgroundColor: Colors.accent, paddingHorizontal: 12 };

const STYLE = ThemeManager.defineComponent('auth.Dialog.modal', {
  wrapper: { backgroundColor: Colors.primaryLight, borderRadius: 2, flexShrink: 1 },
  subscribeForFree: { ...onAccent, marginRight: 8 },
  subscribeButtonStyle: { ...onAccent, height: 34, width: '100%' },
  subscribeTextStyle: { ...FontStyles.regular, color: Colors.onAccent },
  signInLinkStyle: { ...FontStyles.bold, marginLeft: 8, borderBottomWidth: 1, borderColor: Colors.textDark },
});

/** Of the dialog and of the prompts that lead to it. */
export const useDialogStyle = () => useStyle(STYLE);

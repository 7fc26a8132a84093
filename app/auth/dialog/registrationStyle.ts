/*
 * Defines the styles of the registration form once, at import, from the tokens of the theme, and
 * hands them out through a hook. Like other hooks, it has to be called while a component renders.
 */
import { Themed, ThemeManager, useStyle } from '../../ui';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('auth.RegistrationForm', {
  container: { paddingHorizontal: 16, paddingBottom: 24 },
  formInputs: { marginTop: 40 },
  errorCt: { marginTop: 12, marginHorizontal: 4 },
  errorText: { ...FontStyles.bold, fontSize: FontSizes.h6, color: Colors.error, textAlign: 'center' },
  registerWithEmailCt: { paddingTop: 16 },
  registerWithEmailButton: { backgroundColor: Colors.accent },
  registerWithEmailButtonText: { color: Colors.onAccent },
  registerWithEmailButtonDisabled: { backgroundColor: Colors.accentDisabled },
});

export const useRegistrationStyle = () => useStyle(STYLE);

import { Themed, ThemeManager, useStyle } from '../../ui';

const { Colors, FontSizes, FontStyles } = Themed;

const sheet = {
  container: { paddingHorizontal: 16, paddingBottom: 24 },
  formInputs: { marginTop: 40 },
  errorCt: { marginTop: 12, marginHorizontal: 4 },
  errorText: { ...FontStyles.bold, fontSize: FontSizes.h6, color: Colors.error, textAlign: 'center' },
  registerWithEmailCt: { paddingTop: 16 },
  registerWithEmailButton: { backgroundColor: Colors.accent },
  registerWithEmailButtonText: { color: Colors.onAccent },
  registerWithEmailButtonDisabled: { backgroundColor: Colors.accentDisabled },
};

const STYLE = 'auth.RegistrationForm';

ThemeManager.defineComponent(STYLE, sheet);

export const useRegistrationStyle = () => useStyle<keyof typeof sheet>(STYLE);

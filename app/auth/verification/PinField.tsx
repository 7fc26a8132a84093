import { useTranslation } from '../../i18n';
import { authTestIds, createIdFromPrefix } from '../../ui';
import { TextField, type TextFieldProps } from '../../ui/ui';

/** One field and not a box for each digit, so that a PIN can be pasted. */
export const PinField = (props: TextFieldProps) => (
  <TextField
    accessibilityLabel={useTranslation('auth').t('OTP')}
    autoComplete="one-time-code"
    keyboardType="number-pad"
    testID={createIdFromPrefix(authTestIds.VERIFICATION_OTP_INPUT)}
    {...props}
  />
);

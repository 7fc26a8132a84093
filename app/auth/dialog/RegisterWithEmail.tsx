/*
 * Asks for the e-mail address with which a registration starts. The address and the error belong
 * to the parent, so the form keeps no copy of the text and sends each change up through setEmail.
 * Submitting validates first, and only an accepted address reaches onEmailSelect.
 */
import { View } from 'react-native';
import { AnalyticsEvents, useFirstEdit } from '../../analytics';
import { useStrings } from '../../core/config';
import { useTranslation } from '../../i18n';
import { createIdFromPrefix, profileSubScreensTestIds as ids, useTheme } from '../../ui';
import { AnimatedTextField, Button } from '../../ui/ui';
import { useValidateEmail } from '../UserReaders';
import { FormError } from './FormError';
import { useRegistrationStyle } from './registrationStyle';

/**
 * Only the button uses this limit: "a@" has 2 characters and keeps it disabled, "a@b" has 3 and
 * enables it. The real check is left to validateEmail.
 */
const SHORTEST_ADDRESS = 3;

interface RegisterWithEmailProps {
  email: string;
  setEmail: (email: string) => void;
  /**
   * An empty string means that there is no error: no message is drawn and the field keeps its
   * normal colors.
   */
  error: string;
  onEmailSelect: (email: string) => void;
}

export const RegisterWithEmail = ({ email, setEmail, error, onEmailSelect }: RegisterWithEmailProps) => {
  const strings = useStrings();
  const { t } = useTranslation('profileSubScreens');
  const { colors } = useTheme();
  const styles = useRegistrationStyle();
  const validateEmail = useValidateEmail();
  const noteEdit = useFirstEdit(AnalyticsEvents.REGISTER_INTERACTED);

  const onChange = (text: string) => {
    noteEdit();
    setEmail(text);
  };
  const submit = () => {
    // The keyboard's submit key arrives here without the button's length limit, so validateEmail
    // has to judge short and empty input as well.
    if (validateEmail({ email })) onEmailSelect(email);
  };

  return (
    <View role="form">
      <View style={styles.formInputs}>
        <AnimatedTextField
          autoCapitalize="none"
          autoComplete="email"
          autoCorrect={false}
          editable
          error={Boolean(error)}
          keyboardType="email-address"
          onChangeText={onChange}
          onSubmitEditing={submit}
          placeholder={t('Enter your email address')}
          placeholderTextColor={error ? colors.error : colors.textDarkDisabled}
          testID={createIdFromPrefix(ids.INPUT_EMAIL_FIELD)}
          textContentType="emailAddress"
          value={email}
        />
      </View>
      <FormError error={error} />
      <Button
        analyticsName={AnalyticsEvents.REGISTER_SUBMIT}
        containerStyle={styles.registerWithEmailCt}
        disabled={email.length < SHORTEST_ADDRESS}
        disabledStyle={styles.registerWithEmailButtonDisabled}
        onPress={submit}
        style={styles.registerWithEmailButton}
        testID={createIdFromPrefix(ids.BUTTON_LOGIN_ACTION)}
        textStyle={styles.registerWithEmailButtonText}
      >
        {strings.registerButtonText}
      </Button>
    </View>
  );
};

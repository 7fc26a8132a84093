/*
 * Takes a password for the address held by the dialog and registers with both. The address, the
 * error and the signingIn flag come from the dialog; only the password is local. While signingIn
 * is true the password field, the EDIT link and the button are locked, and submit does nothing.
 * EDIT calls goToRegistration, since the address cannot be changed in this step.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useTranslation } from '../../i18n';
import {
  createIdFromPrefix,
  featureDialogsTestIds,
  Icons,
  profileSubScreensTestIds as ids,
  Themed,
  ThemeManager,
  useStyle,
  useTheme,
} from '../../ui';
import { AnimatedTextField, Button, Heading, Icon, TrackedTouchable } from '../../ui/ui';
import { KvPasswordField } from '../password/KvPasswordField';
import { PasswordValidateHint } from '../password/PasswordValidateHint';
import { RegistrationMode } from '../reader/claims';
import { useRegister } from '../UserReaders';
import { FormError } from './FormError';
import type { Dialog } from './useAuthDialog';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * edit is 44 high and at least 44 wide, which gives a short word a comfortable touch area. Its
 * right margin of -8 cancels the right padding of 8, so the word ends where it would without the
 * padding.
 */
const STYLE = ThemeManager.defineComponent('auth.RegistrationCreatePassword', {
  container: { paddingHorizontal: 16, paddingBottom: 24 },
  icon: { alignSelf: 'center', color: Colors.link },
  title: { marginTop: 8 },
  email: { marginTop: 40 },
  edit: { height: 44, minWidth: 44, marginRight: -8, paddingHorizontal: 8, justifyContent: 'center' },
  editText: { ...FontStyles.bold, fontSize: FontSizes.small, color: Colors.textDark, textAlign: 'right' },
  errorText: { color: Colors.error },
  password: { marginTop: 32 },
  button: { marginTop: 24 },
});

/** The second step of a registration by e-mail. */
export const RegistrationCreatePassword = ({ dialog }: { dialog: Dialog }) => {
  const { email, error, signingIn } = dialog;
  const { t } = useTranslation('profileSubScreens');
  const { colors } = useTheme();
  const styles = useStyle(STYLE);
  // The password exists only while this body is mounted. Once another body has replaced it, the
  // field starts empty when the reader comes back.
  const [password, setPassword] = useState('');
  const register = useRegister();
  const submit = () => {
    // The button and the keyboard's submit key both end here, and the guard keeps a second
    // registration from starting while one is running. An empty password is not held back at this
    // point; it goes to register as it is.
    if (!signingIn) register({ mode: RegistrationMode.Email, email, password });
  };
  // The address sits in a field that cannot be edited but is still marked as username, which helps
  // a password manager to store it with the new password. A non-empty error colors EDIT as well as
  // the password placeholder; Boolean turns the empty string into false, which a style array
  // ignores.
  return (
    <View role="form" style={styles.container}>
      <Icon name={Icons.password} size={46} style={styles.icon} />
      <Heading style={styles.title} testID={createIdFromPrefix(featureDialogsTestIds.CTA_HEADER)} type="two">
        {t('Create password')}
      </Heading>
      <View style={styles.email}>
        <AnimatedTextField
          autoComplete="username"
          backgroundDisabled
          editable={false}
          label={t('Enter your email address')}
          rightIcon={
            <TrackedTouchable
              analyticsName={AnalyticsEvents.SUBSCRIBE_EMAIL_EDIT}
              disabled={signingIn}
              onPress={dialog.goToRegistration}
              style={styles.edit}
            >
              <Text allowFontScaling={false} style={[styles.editText, Boolean(error) && styles.errorText]}>
                {t('EDIT')}
              </Text>
            </TrackedTouchable>
          }
          value={email}
        />
      </View>
      <View style={styles.password}>
        <KvPasswordField
          analyticsName={AnalyticsEvents.TOGGLE_SIGNIN_PASSWORD_SHOW_HIDE}
          editable={!signingIn}
          error={error}
          firstInteractionLoggedEvent={AnalyticsEvents.CREATE_PASSWORD_INTERACTED}
          isNew
          onChangeText={setPassword}
          onSubmitEditing={submit}
          placeholderTextColor={error ? colors.error : colors.textDarkDisabled}
          testID={createIdFromPrefix(ids.INPUT_PASSWORD_FIELD)}
          value={password}
        />
      </View>
      <FormError error={error} testID={createIdFromPrefix(ids.SIGN_UP_ERROR_TEXT)} />
      <PasswordValidateHint password={password} />
      <Button
        analyticsName={AnalyticsEvents.CREATE_PASSWORD_SUBMIT}
        containerStyle={styles.button}
        disabled={signingIn}
        loading={signingIn}
        onPress={submit}
        testID={createIdFromPrefix(ids.CREATE_PROFILE_BUTTON)}
      >
        {t('Create a profile')}
      </Button>
    </View>
  );
};

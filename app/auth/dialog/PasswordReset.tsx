/*
 * Lets the reader choose a new password and sends it off with the oobCode, email and token from
 * the auth navigation state. The password stays in local state until submit, which the button and
 * the keyboard share. Validation comes first; only then is leave called, with the dispatch as its
 * callback.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { dispatch, useSelector } from '../../core';
import { PlatformConstants } from '../../core/config';
import { useTranslation } from '../../i18n';
import { Icons, ThemeManager, useStyle, useTheme } from '../../ui';
import { Button, ButtonStyle, Heading, Icon } from '../../ui/ui';
import { confirmedPasswordReset } from '../actions';
import { KvPasswordField } from '../password/KvPasswordField';
import { PasswordValidateHint } from '../password/PasswordValidateHint';
import { selectAuthNavigation } from '../selectors';
import { useValidatePassword } from '../UserReaders';
import { pieces } from '../verification/style';
import { useLeave } from '../verification/useLeave';
import { FormError } from './FormError';
import type { Dialog } from './useAuthDialog';

const STYLE = ThemeManager.defineComponent('form.PasswordReset', {
  container: pieces.container,
  icon: pieces.icon,
  title: pieces.heading,
  text: { ...pieces.message, marginBottom: 44 },
  submit: { marginTop: 24, marginBottom: 8 },
});

/** The new password, after a mailed link or a confirmed PIN. The dialog closes before the outcome is known. */
export const PasswordReset = ({ dialog: { error, dismiss } }: { dialog: Dialog }) => {
  // A mailed link and a PIN are not told apart here: oobCode, email and token are passed on as
  // they stand, set or not.
  const { oobCode, email, token, hideDismissOptions } = useSelector(selectAuthNavigation);
  const { t } = useTranslation('profileSubScreens');
  const { colors } = useTheme();
  const styles = useStyle(STYLE);
  const [password, setPassword] = useState('');
  const validate = useValidatePassword();
  const leave = useLeave();
  const submit = () => {
    // A refused password stops here: leave is not called, so the form stays open with the text
    // still in it. The dispatch is wrapped in a function so that leave decides when it runs; a
    // direct call would start the reset before leave was even entered.
    if (validate({ password })) leave(() => dispatch(confirmedPasswordReset({ oobCode, password, email, token })));
  };
  // An empty password disables the button, but the keyboard's submit key calls submit all the
  // same, so validate also gets to see an empty string. hideDismissOptions removes only the Cancel
  // button of this form.
  return (
    <View role="form" style={styles.container}>
      <Icon name={Icons.icon_locked} size={64} style={styles.icon} />
      <Heading style={styles.title}>{t('Create password')}</Heading>
      <Text style={styles.text}>
        {t('Create your {{ appName }} password to access your profile on any device.', {
          appName: PlatformConstants.instance.name,
        })}
      </Text>
      <KvPasswordField
        error={error}
        firstInteractionLoggedEvent={AnalyticsEvents.CREATE_PASSWORD_INTERACTED}
        isNew
        onChangeText={setPassword}
        onSubmitEditing={submit}
        placeholder={t('Create password')}
        placeholderTextColor={error ? colors.error : colors.textDarkDisabled}
        value={password}
      />
      <FormError error={error} />
      <PasswordValidateHint password={password} />
      <Button
        analyticsName={AnalyticsEvents.CREATE_PASSWORD_SUBMIT}
        containerStyle={styles.submit}
        disabled={!password}
        onPress={submit}
      >
        {t('Submit')}
      </Button>
      {hideDismissOptions ? null : (
        <Button analyticsName={AnalyticsEvents.CREATE_PASSWORD_CLOSE} onPress={dismiss} type={ButtonStyle.Flat}>
          {t('Cancel')}
        </Button>
      )}
    </View>
  );
};

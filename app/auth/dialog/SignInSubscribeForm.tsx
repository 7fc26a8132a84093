/*
 * Takes the password for an address that is already known, so that the reader can go on with a
 * subscription. The address is shown as plain text and cannot be edited here. Sign-in goes through
 * dialog.signInWithEmail, and progress and errors come back as signingIn and error. AuthDialog
 * uses the form for two modes that differ only in the button text.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { PlatformConstants } from '../../core/config';
import { useTranslation } from '../../i18n';
import {
  createIdFromPrefix,
  Icons,
  subscriptionFlowTestIds as ids,
  Themed,
  ThemeManager,
  useStyle,
  useTheme,
} from '../../ui';
import { Button, Heading, Icon, TrackedTouchable } from '../../ui/ui';
import { errorMap } from '../identity/errors';
import { KvPasswordField } from '../password/KvPasswordField';
import { FormError } from './FormError';
import type { Dialog } from './useAuthDialog';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * email is laid over line in the style array: the address gets the bold font and the bottom margin
 * from it, and takes the color and centering from line.
 */
const STYLE = ThemeManager.defineComponent('SignInSubscribeForm', {
  container: { paddingHorizontal: 16, paddingBottom: 24 },
  icon: { alignSelf: 'center', color: Colors.link },
  title: { marginVertical: 8 },
  line: { ...FontStyles.regular, fontSize: FontSizes.regular, color: Colors.textDark, textAlign: 'center' },
  email: { ...FontStyles.bold, marginBottom: 24 },
  forgotText: {
    ...FontStyles.regular,
    fontSize: FontSizes.medium,
    color: Colors.textDark,
    textDecorationLine: 'underline',
  },
  button: { marginTop: 24 },
});

interface SignInSubscribeFormProps {
  dialog: Dialog;
  /**
   * The text is also the key given to t, and the union limits callers to these two keys.
   */
  ctaText: 'Sign in with email' | 'Continue with payment';
}

/** Asks for the password of an address that the dialog knows already. */
export const SignInSubscribeForm = ({ dialog, ctaText }: SignInSubscribeFormProps) => {
  const { email, error, signingIn } = dialog;
  const { t } = useTranslation('subs');
  const { colors } = useTheme();
  const styles = useStyle(STYLE);
  // The two modes have separate wrapper components in AuthDialog, so a change from one to the
  // other mounts this form anew with an empty password.
  const [password, setPassword] = useState('');
  const signIn = () => {
    // Only signingIn is tested here. The button is also disabled for an empty password, but the
    // keyboard's submit key comes past that check.
    if (!signingIn) dialog.signInWithEmail(email, password);
  };
  // A non-empty error colors the placeholder and appears under the field, but only the texts for
  // an empty password and a session limit set the field's own error flag. A wrong password
  // therefore shows its message without that flag.
  return (
    <View role="form" style={styles.container}>
      <Icon name={Icons.login} size={46} style={styles.icon} />
      <Heading style={styles.title} type="one">
        {t('Sign in')}
      </Heading>
      <Text style={styles.line}>{t('You need to sign in to complete your')}</Text>
      <Text style={styles.line}>
        {t('{{ appName }} subscription for:', { appName: PlatformConstants.instance.name })}
      </Text>
      <Text style={[styles.line, styles.email]}>{email}</Text>
      <KvPasswordField
        editable={!signingIn}
        error={error === errorMap['auth/empty-password'] || error === errorMap['auth/session-limit']}
        firstInteractionLoggedEvent={AnalyticsEvents.SUBSCRIBE_LOGIN_INTERACTED}
        link={
          <TrackedTouchable
            analyticsName={AnalyticsEvents.FORGOT_PASSWORD_LINK}
            hitSlop={{ top: 20, bottom: 4 }}
            onPress={dialog.requestForgotPassword}
          >
            <Text style={styles.forgotText}>{t('Forgot password?')}</Text>
          </TrackedTouchable>
        }
        onChangeText={setPassword}
        onSubmitEditing={signIn}
        placeholder={t('Password')}
        placeholderTextColor={error ? colors.error : colors.textDarkDisabled}
        testID={createIdFromPrefix(ids.INPUT_PASSWORD_FIELD)}
        value={password}
      />
      <FormError error={error} />
      <Button
        analyticsName={AnalyticsEvents.SUBSCRIBE_PAY_CONTINUE}
        containerStyle={styles.button}
        disabled={signingIn || !password}
        loading={signingIn}
        onPress={signIn}
        testID={createIdFromPrefix(ids.PASSWORD_SUBMIT_BUTTON)}
      >
        {t(ctaText)}
      </Button>
    </View>
  );
};

/*
 * Signs the reader in with an address and a password, or with an Apple, Facebook or Google
 * account. The address, the error and the signingIn flag come from the dialog, while the password
 * is kept here. The error arrives as a text, so it is compared with the texts of errorMap to find
 * out which field to mark. While signingIn is true the fields, the submit button and the social
 * buttons are disabled.
 */
import { useRef, useState } from 'react';
import { Text, type TextInput, View } from 'react-native';
import { AnalyticsEvents, useFirstEdit } from '../../analytics';
import { useTranslation } from '../../i18n';
import { createIdFromPrefix, Icons, profileSubScreensTestIds as ids, useTheme } from '../../ui';
import { AnimatedTextField, Button, Heading, Icon, StyledText, TrackedTouchable } from '../../ui/ui';
import { errorMap } from '../identity/errors';
import { someSocialAuthProvidersAreEnabled } from '../identity/providers';
import { ErrorView } from '../password/ErrorView';
import { KvPasswordField } from '../password/KvPasswordField';
import { useSignInFormStyle } from '../password/style';
import { SocialAuthButtons } from '../social/SocialAuthButtons';
import { ForgotPasswordLink } from './ForgotPasswordLink';
import { INPUT_EMPTY_PLACEHOLDER, INPUT_FILLED_PLACEHOLDER } from './labels';
import type { Dialog } from './useAuthDialog';

/**
 * Codes are turned into texts once, at module load, because dialog.error is compared as a text and
 * not as a code. Two codes with the same text could not be told apart by this comparison.
 */
const textsOf = (...codes: (keyof typeof errorMap)[]) => codes.map((code) => errorMap[code]);

/** Which texts concern which field. */
const concerns = {
  email: textsOf('auth/invalid-email', 'auth/session-limit', 'auth/user-not-found'),
  password: textsOf('auth/empty-password', 'auth/session-limit'),
  passwordLabel: textsOf('auth/wrong-password', 'auth/empty-password'),
};

/**
 * The limit concerns the button alone: with "a@" (2 characters) it is disabled, with "a@b" (3
 * characters) it can be pressed.
 */
const SHORTEST_ADDRESS = 3;

export const SignInForm = ({ dialog }: { dialog: Dialog }) => {
  const { email, error, signingIn } = dialog;
  const { t } = useTranslation('profileSubScreens');
  const { colors } = useTheme();
  const styles = useSignInFormStyle();
  const [password, setPassword] = useState('');
  // Lets the next key of the address field move on to the password. That field has submitBehavior
  // "submit", so it does not blur itself when the key is pressed, and the focus passes directly
  // from one field to the other.
  const passwordField = useRef<TextInput>(null);
  const noteEdit = useFirstEdit(AnalyticsEvents.LOGIN_INTERACTED);

  const onChangeEmail = (text: string) => {
    noteEdit();
    dialog.setEmail(text);
  };
  const signIn = () => {
    // The submit key of the password field comes here too, without the button's length limit, so a
    // short address or an empty password can reach signInWithEmail. The guard keeps a second
    // attempt from starting while one is running.
    if (!signingIn) dialog.signInWithEmail(email, password);
  };
  // The color and the error flag of the password field follow different lists. The text for a
  // wrong password gives the error color but no flag; the one for a session limit sets the flag
  // but leaves the color normal. In the address field both follow the same list.
  const labelColor = (isWrong: boolean) => (isWrong ? colors.error : colors.textDarkDisabled);

  // ErrorView is told to offer the password link only for the text of too many requests. It gets
  // ForgotPasswordLink as a component and not as an element, so it can supply the label and style
  // itself.
  return (
    <View role="form" style={styles.container}>
      <Icon name={Icons.login} size={46} style={styles.loginIcon} />
      <Heading style={styles.title} type="one">
        {t('Sign in')}
      </Heading>
      <View style={styles.formInputs}>
        <AnimatedTextField
          autoCapitalize="none"
          autoComplete="username"
          autoCorrect={false}
          editable={!signingIn}
          error={concerns.email.includes(error)}
          keyboardType="email-address"
          label={email ? INPUT_FILLED_PLACEHOLDER : INPUT_EMPTY_PLACEHOLDER}
          onChangeText={onChangeEmail}
          onSubmitEditing={() => passwordField.current?.focus()}
          placeholderTextColor={labelColor(concerns.email.includes(error))}
          returnKeyType="next"
          submitBehavior="submit"
          testID={createIdFromPrefix(ids.SIGN_IN_EMAIL)}
          textContentType="username"
          value={email}
        />
      </View>
      <View style={styles.passwordSection}>
        <KvPasswordField
          analyticsName={AnalyticsEvents.TOGGLE_SIGNIN_PASSWORD_SHOW_HIDE}
          editable={!signingIn}
          error={concerns.password.includes(error)}
          link={<ForgotPasswordLink label={t('Forgot password?')} />}
          onChangeText={setPassword}
          onSubmitEditing={signIn}
          placeholderTextColor={labelColor(concerns.passwordLabel.includes(error))}
          ref={passwordField}
          testID={createIdFromPrefix(ids.SIGN_IN_PASSWORD_FIELD)}
          value={password}
        />
      </View>
      <ErrorView
        error={error}
        ForgotPasswordLink={ForgotPasswordLink}
        shouldShowForgotPassword={error === errorMap['auth/too-many-requests']}
      />
      <Button
        analyticsName={AnalyticsEvents.SIGN_IN_SUBMIT}
        containerStyle={styles.signInButton}
        disabled={signingIn || email.length < SHORTEST_ADDRESS}
        loading={signingIn}
        onPress={signIn}
        testID={createIdFromPrefix(ids.SIGN_IN_BUTTON)}
      >
        {t('Sign in with email')}
      </Button>
      {someSocialAuthProvidersAreEnabled() ? (
        <StyledText style={styles.socialSignIn}>{t('Or sign in with')}</StyledText>
      ) : null}
      <SocialAuthButtons
        appleAnalyticsName={AnalyticsEvents.LOGIN_APPLE}
        applePress={dialog.signInWithApple}
        disabled={signingIn}
        facebookAnalyticsName={AnalyticsEvents.LOGIN_FACEBOOK}
        facebookPress={dialog.signInWithFacebook}
        googleAnalyticsName={AnalyticsEvents.LOGIN_GOOGLE}
        googlePress={dialog.signInWithGoogle}
        isIconOnly
      />
      <View style={styles.signUp}>
        <StyledText style={styles.signUpText}>{`${t('Need a profile?')} `}</StyledText>
        <TrackedTouchable
          analyticsName={AnalyticsEvents.REGISTER_LINK}
          hitSlop={12}
          onPress={dialog.goToRegistration}
          testID={createIdFromPrefix(ids.SIGN_IN_SIGN_UP_LINK)}
        >
          <Text style={styles.signUpButton}>{t('Sign up for FREE')}</Text>
        </TrackedTouchable>
      </View>
    </View>
  );
};

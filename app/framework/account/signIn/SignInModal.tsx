/*
 * Signs a reader in with email address and password, and offers the ways around that: resetting
 * the password, the social accounts and signing up. Form owns the typed values, sends them through
 * useSignInWithEmail and shows the progress and failure kept in signInInfo. Success closes the
 * dialog, wherever it then lies among the open ones. On every focus the state is prepared anew,
 * which clears an old failure but leaves the typed text alone.
 */
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useTranslation } from '../../../i18n';
import { AuthScreens } from '../../../ui';
import { OrvoButton, OrvoLink } from '../../../ui/orvo/ui';
import { AuthActions, AuthSelectors } from '../../auth';
import { NavigationActions } from '../../navigation/actions';
import { ErrorLine, Frame, prefixed } from '../parts/Frame';
import { EmailField, PasswordField } from '../parts/fields';
import { onEveryFocus, useClose, useFlow, useGoOn, useSend, useTyped } from '../parts/hooks';
import { event, view } from '../parts/reports';
import { entranceEntries, screenSheet } from '../parts/style';
import { OtherWays, SHORTEST_EMAIL } from './OtherWays';
import { SocialAuthMode } from './SocialAuthPanel';

const ids = AuthScreens.testIds;

const useSignInModalStyles = screenSheet('SignInModal', {
  ...entranceEntries,
  // Its padding is also the room between the two fields.
  forgotPasswordText: { paddingTop: 13, paddingBottom: 4, paddingRight: 16 },
});

const SignInModalAnalytics = {
  screenView: view('LOGIN_VIEW'),
  emailInteracted: event('LOGIN_INTERACTED'),
  signInSubmit: event('LOGIN_SUBMIT'),
  forgotPasswordLinkPress: event('LOGIN_FORGOT'),
  registerLinkPress: event('REGISTER_LINK'),
  togglePasswordVisibility: event('TOGGLE_SIGNIN_PASSWORD_SHOW_HIDE'),
};

const SignInModalHooks = {
  usePrepareComponent: onEveryFocus(AuthActions.prepareSignIn, SignInModalAnalytics.screenView),
  useUpdateEmail: () => {
    // Only typing in the email field is reported as an interaction; the password is held in plain
    // state and logs nothing.
    const [email, updateEmail] = useTyped(SignInModalAnalytics.emailInteracted);
    return { updateEmail, email };
  },
  useSignInWithEmail: () => {
    const send = useSend(AuthSelectors.signInInfo);
    // The answer may come after the dialog was closed or covered by another. The callback must
    // then leave the other screens open, which the tests of this dialog check for both cases.
    const onSuccess = useClose();
    return (email: string, password: string) =>
      send(AuthActions.signInWithEmailAndPassword({ email, password, onSuccess }));
  },
  useNavToRegister: () => {
    const goOn = useGoOn();
    // The empty params mean that an address typed here is not carried over to the register dialog.
    return () => goOn(NavigationActions.navToRegister({}));
  },
  useNavToResetPassword: () => {
    const goOn = useGoOn();
    // The reset starts with the email address; the way by mobile number is a separate screen.
    return () => goOn(NavigationActions.navToResetPasswordEmailAddress());
  },
};

const Form = () => {
  // These texts live in another namespace than those of the register and reset dialogs, which use
  // “auth”. A text moved between them needs its translation moved too.
  const { t } = useTranslation('profileSubScreens');
  const styles = useSignInModalStyles();
  // One signInInfo drives everything that is locked during a request: both fields and the button.
  const { isBusy, errorMessage } = useFlow(AuthSelectors.signInInfo);
  const { email, updateEmail } = SignInModalHooks.useUpdateEmail();
  const [password, setPassword] = useState('');
  // Lets the email field's “next” key move the focus on to the password, so the form can be filled
  // in without leaving the keyboard.
  const passwordField = useRef<TextInput>(null);
  const signIn = SignInModalHooks.useSignInWithEmail();
  const navToResetPassword = SignInModalHooks.useNavToResetPassword();
  // Called by the button and by the keyboard in the password field. The keyboard skips the button,
  // so neither the minimum length nor the submit event applies there. Two submits in quick
  // succession still make one request, as the tests require.
  const submit = () => signIn(email, password);
  return (
    <>
      <EmailField
        containerStyle={styles.field}
        disabled={isBusy}
        onSubmitEditing={() => passwordField.current?.focus()}
        onTextChange={updateEmail}
        returnKeyType="next"
        testID={prefixed(ids.SIGN_IN_EMAIL)}
        value={email}
      />
      <PasswordField
        autoComplete="current-password"
        disabled={isBusy}
        link={
          <OrvoLink
            analyticsEvent={SignInModalAnalytics.forgotPasswordLinkPress()}
            label={t('Forgot password?')}
            onPress={navToResetPassword}
            textStyle={styles.forgotPasswordText}
          />
        }
        onSubmitEditing={submit}
        onTextChange={setPassword}
        ref={passwordField}
        testID={prefixed(ids.SIGN_IN_PASSWORD_FIELD)}
        value={password}
        visibilityToggleEvent={SignInModalAnalytics.togglePasswordVisibility()}
      />
      <ErrorLine id={ids.SIGN_IN_FORM_ERROR_FIELD} styles={styles} text={errorMessage} />
      <OrvoButton
        analyticsEvent={SignInModalAnalytics.signInSubmit()}
        containerStyle={styles.submitContainer}
        disabled={email.length < SHORTEST_EMAIL || isBusy}
        isLoading={isBusy}
        label={t('Sign in with email')}
        onPress={submit}
        testID={prefixed(ids.SIGN_IN_BUTTON)}
      />
    </>
  );
};

export const SignInModal = () => {
  const { t } = useTranslation('profileSubScreens');
  const styles = useSignInModalStyles();
  const onPress = SignInModalHooks.useNavToRegister();
  // Called in the outer component, which holds none of the typed text, so a new focus prepares the
  // state without resetting the fields.
  SignInModalHooks.usePrepareComponent();
  return (
    <Frame heading={t('Sign in')} icon="sign_in" isEntrance styles={styles}>
      <Form />
      <OtherWays
        link={{ label: t('Sign up for FREE'), analyticsEvent: SignInModalAnalytics.registerLinkPress(), onPress }}
        mode={SocialAuthMode.SignIn}
        question={t('Need a profile?')}
        styles={styles}
        title={t('Or sign in with')}
      />
    </Frame>
  );
};

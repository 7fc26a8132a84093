/*
 * Takes the password for a new account, the step after the address was entered in the register
 * dialog. The address arrives as a route param and is shown in a locked field whose toggle leads
 * back to the register dialog with the address still filled in. Submitting sends address and
 * password together, and success closes the dialog. Progress and failure are read from
 * registerInfo, which the register dialog reads too.
 */
import { AnalyticsEvents } from '../../../analytics';
import { useTranslation } from '../../../i18n';
import { AuthScreens, Themed } from '../../../ui';
import { OrvoButton } from '../../../ui/orvo/ui';
import { AuthActions, AuthSelectors } from '../../auth';
import { NavigationActions } from '../../navigation/actions';
import { Frame, prefixed } from '../parts/Frame';
import { ToggleText, ToggleTextField } from '../parts/fields';
import { onEveryFocus, useClose, useFlow, useGoOn, useNewPassword, useParam, useSend } from '../parts/hooks';
import { NewPasswordField } from '../parts/NewPasswordField';
import { event, view } from '../parts/reports';
import { pieces, screenSheet } from '../parts/style';

const ids = AuthScreens.testIds;

/**
 * Bold is spread last so that it wins over any font settings in pieces.error.
 */
const useRegisterCreatePasswordModalStyles = screenSheet('RegisterCreatePasswordModal', {
  address: { marginTop: 24 },
  errorMessage: { ...pieces.error, ...Themed.FontStyles.bold },
});

const RegisterCreatePasswordModalAnalytics = {
  screenView: view('REGISTER_CREATE_VIEW'),
  passwordInteracted: event('LOGIN_CREATE_INTERACTED'),
  submit: event('LOGIN_CREATE_SUBMIT'),
  editEmail: event('SUBSCRIBE_EMAIL_EDIT'),
  togglePasswordVisibility: event('TOGGLE_SIGNIN_PASSWORD_SHOW_HIDE'),
};

/**
 * The register dialog dispatches the same prepareRegister on its own focus. Both work on one
 * shared registration state, so a change to that action affects both steps.
 */
const RegisterCreatePasswordModalHooks = {
  usePrepareComponent: onEveryFocus(AuthActions.prepareRegister, RegisterCreatePasswordModalAnalytics.screenView),
  useUpdatePassword: () => {
    const [password, updatePassword] = useNewPassword(RegisterCreatePasswordModalAnalytics.passwordInteracted);
    return { updatePassword, password };
  },
  /** Makes the account. The app's own sign-in learns of the new reader, and makes the profile. */
  useSubmit: () => {
    const send = useSend(AuthSelectors.registerInfo);
    // The close function itself is the callback, with no next screen given, so success simply ends
    // the dialog.
    const onSuccess = useClose();
    return (email: string, password: string) =>
      send(AuthActions.registerWithEmailAndPassword({ email, password, onSuccess }));
  },
  useNavToRegister: () => {
    const goOn = useGoOn();
    // The address is sent back as a param because the register dialog starts its field from it;
    // without it the reader would have to type it all again.
    return (email: string) => goOn(NavigationActions.navToRegister({ email }));
  },
};

const Form = () => {
  const { t } = useTranslation('auth');
  const styles = useRegisterCreatePasswordModalStyles();
  // Read from the route and never changed here. Correcting it means going back a step, which is
  // what EDIT does.
  const email = useParam('email');
  // A failure may concern the address as well as the password, since the address is first checked
  // with this request. That is why the message also marks the EDIT toggle as an error, next to
  // being shown at the password field.
  const { isBusy, errorMessage } = useFlow(AuthSelectors.registerInfo);
  const { password, updatePassword } = RegisterCreatePasswordModalHooks.useUpdatePassword();
  const register = RegisterCreatePasswordModalHooks.useSubmit();
  const navToRegister = RegisterCreatePasswordModalHooks.useNavToRegister();
  // Shared by the button and the keyboard. Neither tests the password first: whatever was typed is
  // handed to register, and a refusal comes back as errorMessage.
  const submit = () => register(email, password);
  return (
    <>
      <ToggleTextField
        accessibilityLabel={t('Email address')}
        containerStyle={styles.address}
        disabled
        onToggle={() => navToRegister(email)}
        toggleEvent={RegisterCreatePasswordModalAnalytics.editEmail()}
        value={email}
      >
        <ToggleText isError={Boolean(errorMessage)}>{t('EDIT')}</ToggleText>
      </ToggleTextField>
      <NewPasswordField
        disabled={isBusy}
        errorId={ids.SIGN_UP_ERROR_TEXT}
        errorMessage={errorMessage}
        onSubmitEditing={submit}
        onTextChange={updatePassword}
        styles={styles}
        value={password}
        visibilityToggleEvent={RegisterCreatePasswordModalAnalytics.togglePasswordVisibility()}
      />
      <OrvoButton
        analyticsEvent={RegisterCreatePasswordModalAnalytics.submit()}
        containerStyle={styles.submitContainer}
        disabled={isBusy}
        isLoading={isBusy}
        label={t('Create a profile')}
        onPress={submit}
        testID={prefixed(ids.CREATE_PROFILE_BUTTON)}
      />
    </>
  );
};

export const RegisterCreatePasswordModal = () => {
  const { t } = useTranslation('auth');
  // Runs in the outer component, so the preparation and the view event depend on the screen's
  // focus and not on what is typed in Form.
  RegisterCreatePasswordModalHooks.usePrepareComponent();
  return (
    <Frame
      analyticsCloseEvent={AnalyticsEvents.REGISTER_CLOSE}
      heading={t('Create password')}
      headingId={ids.CTA_HEADER}
      hidesCallCenter
      icon="password"
      liftsCard
      styles={useRegisterCreatePasswordModalStyles()}
    >
      <Form />
    </Frame>
  );
};

/*
 * Starts a password reset by asking for an email address and requesting the mail. The address is
 * held in `Form`, and the request's progress and error come from the `sendResetPasswordEmailInfo`
 * flow in the store. On success the dialog closes towards the screen that says the mail was sent,
 * taking the address along. On failure it stays, with the error shown at the button. A link leads
 * to the same reset by mobile number.
 */
import { Text } from 'react-native';
import { AnalyticsDefinitions } from '../../../analytics';
import { Submit } from '../../../auth/verification/ui';
import { useTranslation } from '../../../i18n';
import { AuthScreens } from '../../../ui';
import { OrvoLink } from '../../../ui/orvo/ui';
import { TextField } from '../../../ui/ui';
import { AuthActions, AuthSelectors } from '../../auth';
import { NavigationActions } from '../../navigation/actions';
import { Frame, prefixed } from '../parts/Frame';
import { onEveryFocus, useClose, useFlow, useGoOn, useSend, useTyped } from '../parts/hooks';
import { event, view } from '../parts/reports';
import { screenSheet } from '../parts/style';

const ids = AuthScreens.testIds;

/**
 * Needs no entries of its own: labels, links and the submit's container all come from the common
 * sheet.
 */
const useResetPasswordEmailAddressModalStyles = screenSheet('ResetPasswordEmailAddressModal');

const ResetPasswordEmailAddressModalAnalytics = {
  screenView: view('LOGIN_FORGOT_VIEW'),
  resetPasswordWithMobileNumber: event('PASSWORD_RESET_OTP_LINK'),
  emailInteracted: event('EMAIL_INTERACTED'),
};

/**
 * `usePrepareComponent` is given the action creators themselves, uncalled. The preparation stands
 * before the screen view, and it concerns the same flow that `Form` draws, so an error from an
 * earlier attempt is its business and not the form's.
 */
const ResetPasswordEmailAddressModalHooks = {
  usePrepareComponent: onEveryFocus(
    AuthActions.prepareSendResetPasswordEmail,
    ResetPasswordEmailAddressModalAnalytics.screenView,
  ),
  useOnChangeTextEmail: () => {
    const [email, onChangeTextEmail] = useTyped(ResetPasswordEmailAddressModalAnalytics.emailInteracted);
    return { onChangeTextEmail, email };
  },
  // The returned function sends the address as typed and checks nothing first, so an empty or
  // malformed one reaches the action too.
  useResetPasswordWithEmail: () => {
    const send = useSend(AuthSelectors.sendResetPasswordEmailInfo);
    const close = useClose();
    return (email: string) => {
      // Holds the address that was submitted. Edits made in the field while the request runs don't
      // change what the next screen shows.
      const onSuccess = () => close(NavigationActions.navToResetPasswordEmailSent({ email }));
      // No `onFail` is given, unlike in the step that creates the password: `Form` shows the
      // failure from the flow's `errorMessage`.
      send(AuthActions.sendResetPasswordEmail({ email, onSuccess }));
    };
  },
  // Gives `goOn` the mobile number's screen and then the event for the switch. The typed email
  // address isn't passed along.
  useResetPasswordWithMobileNumber: () => {
    const goOn = useGoOn();
    return () =>
      goOn(
        NavigationActions.navToResetPasswordMobileNumber(),
        ResetPasswordEmailAddressModalAnalytics.resetPasswordWithMobileNumber(),
      );
  },
};

/**
 * Typing changes state only here, so the frame and the link outside don't render again with each
 * letter.
 */
const Form = () => {
  const { t } = useTranslation('auth');
  const styles = useResetPasswordEmailAddressModalStyles();
  const { isBusy, errorMessage } = useFlow(AuthSelectors.sendResetPasswordEmailInfo);
  const { email, onChangeTextEmail } = ResetPasswordEmailAddressModalHooks.useOnChangeTextEmail();
  // The done key and the button both call this with the current text. `EMAIL_SUBMIT` is named on
  // the button alone, not in the function itself.
  const reset = ResetPasswordEmailAddressModalHooks.useResetPasswordWithEmail();
  return (
    <>
      <Text style={styles.label} testID={ids.PASSWORD_RESET_EMAIL_ADDRESS_LABEL}>
        {t('Email address')}
      </Text>
      <TextField
        accessibilityLabel={t('Email address')}
        autoCapitalize="none"
        autoCorrect={false}
        keyboardType="email-address"
        onChangeText={onChangeTextEmail}
        onSubmitEditing={() => reset(email)}
        returnKeyType="done"
        testID={prefixed(ids.PASSWORD_RESET_EMAIL_INPUT)}
        textContentType="emailAddress"
        value={email}
      />
      <Submit
        analyticsName={AnalyticsDefinitions.Event.EMAIL_SUBMIT}
        error={errorMessage}
        isBusy={isBusy}
        onPress={() => reset(email)}
        styles={styles}
        testID={ids.PASSWORD_RESET_SUBMIT}
      >
        {t('Next')}
      </Submit>
    </>
  );
};

/**
 * The link sits outside `Form`, so it stays usable while a mail is being requested: the flow's
 * busy state isn't read here.
 */
export const ResetPasswordEmailAddressModal = () => {
  const { t } = useTranslation('auth');
  const styles = useResetPasswordEmailAddressModalStyles();
  ResetPasswordEmailAddressModalHooks.usePrepareComponent();
  return (
    <Frame
      heading={t('Reset password')}
      headingId={ids.PASSWORD_RESET_TITLE}
      icon="icon_locked"
      message={t('To change your password, please enter the email address linked to your profile')}
      messageId={ids.PASSWORD_RESET_MESSAGE}
      styles={styles}
    >
      <Form />
      <OrvoLink
        label={t('Reset with mobile number instead')}
        onPress={ResetPasswordEmailAddressModalHooks.useResetPasswordWithMobileNumber()}
        testID={prefixed(ids.PASSWORD_RESET_MODE_TOGGLE)}
        textStyle={styles.link}
      />
    </Frame>
  );
};

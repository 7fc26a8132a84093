/*
 * Starts a password reset by mobile number: it takes the number, asks for a one-time PIN to be
 * sent to it, and closes in favour of the PIN step when that succeeds. NumberForm holds the number
 * and its validity and hands both to the submit handler and to the button drawn inside it. A link
 * below leads to the reset by email address instead.
 */
import { AnalyticsDefinitions } from '../../../analytics';
import { Submit } from '../../../auth/verification/ui';
import { useTranslation } from '../../../i18n';
import { AuthScreens } from '../../../ui';
import { OrvoLink } from '../../../ui/orvo/ui';
import { AuthActions, AuthSelectors } from '../../auth';
import { NavigationActions } from '../../navigation/actions';
import { Frame, prefixed } from '../parts/Frame';
import { onEveryFocus, useClose, useFlow, useGoOn, useSend } from '../parts/hooks';
import { event, view } from '../parts/reports';
import { NumberForm } from '../parts/steps';
import { screenSheet } from '../parts/style';

const ids = AuthScreens.testIds;

const useResetPasswordMobileNumberModalStyles = screenSheet('ResetPasswordMobileNumberModal');

const ResetPasswordMobileNumberModalAnalytics = {
  screenView: view('LOGIN_FORGOT_OTP_VIEW'),
  resetPasswordWithEmail: event('PASSWORD_RESET_EMAIL_LINK'),
  otpSent: event('OTP_SENT'),
};

const ResetPasswordMobileNumberModalHooks = {
  usePrepareComponent: onEveryFocus(
    AuthActions.prepareSendResetPasswordOTP,
    ResetPasswordMobileNumberModalAnalytics.screenView,
  ),
  useResetPasswordWithMobileNumber: () => {
    // The component reads this same selector through useFlow, which ties its spinner and error
    // line to the request sent here.
    const send = useSend(AuthSelectors.sendResetPasswordOTPInfo);
    const close = useClose();
    return (mobileNumber: string, isValid: boolean) => {
      // Built anew for each submit, because the next step needs the number this request was made
      // for. It travels on as a route param, and the PIN step uses it to confirm and to resend.
      const onSuccess = () =>
        close(
          ResetPasswordMobileNumberModalAnalytics.otpSent(),
          NavigationActions.navToResetPasswordEnterOTP({ mobileNumber }),
        );
      // NumberForm can call this through its own onSubmit, where the disabled button is no
      // barrier, so an invalid number is dropped here without a message. The PIN step dispatches
      // the same action to resend, but with onFail in place of onSuccess, so that a resend doesn't
      // navigate.
      if (isValid) send(AuthActions.sendResetPasswordOTP({ mobileNumber, onSuccess }));
    };
  },
  useResetPasswordWithEmail: () => {
    const goOn = useGoOn();
    // Unlike the submit, this waits for no request: the event and the navigation are handed over
    // together at the press.
    return () =>
      goOn(
        NavigationActions.navToResetPasswordEmailAddress(),
        ResetPasswordMobileNumberModalAnalytics.resetPasswordWithEmail(),
      );
  },
};

export const ResetPasswordMobileNumberModal = () => {
  const { t } = useTranslation('auth');
  const styles = useResetPasswordMobileNumberModalStyles();
  const { isBusy, errorMessage } = useFlow(AuthSelectors.sendResetPasswordOTPInfo);
  // One handler serves both the form's own submit and the button below, so the two ways of
  // submitting can't drift apart.
  const reset = ResetPasswordMobileNumberModalHooks.useResetPasswordWithMobileNumber();
  ResetPasswordMobileNumberModalHooks.usePrepareComponent();
  return (
    <Frame
      heading={t('Reset password')}
      headingId={ids.PASSWORD_RESET_TITLE}
      icon="icon_locked"
      message={t('To change your password, please enter the mobile number linked to your profile')}
      messageId={ids.PASSWORD_RESET_MESSAGE}
      styles={styles}
    >
      <NumberForm
        inputId={ids.PASSWORD_RESET_MOBILE_NUMBER_INPUT}
        label={t('Mobile number')}
        labelId={ids.PASSWORD_RESET_MOBILE_NUMBER_LABEL}
        onSubmit={reset}
        styles={styles}
      >
        {(mobileNumber, isValid) => (
          <Submit
            analyticsName={AnalyticsDefinitions.Event.MOBILE_SUBMIT}
            disabled={!isValid}
            error={errorMessage}
            isBusy={isBusy}
            onPress={() => reset(mobileNumber, isValid)}
            styles={styles}
            testID={ids.PASSWORD_RESET_SUBMIT}
          >
            {t('Next')}
          </Submit>
        )}
      </NumberForm>
      <OrvoLink
        label={t('Reset with email address instead')}
        onPress={ResetPasswordMobileNumberModalHooks.useResetPasswordWithEmail()}
        testID={prefixed(ids.PASSWORD_RESET_MODE_TOGGLE)}
        textStyle={styles.link}
      />
    </Frame>
  );
};

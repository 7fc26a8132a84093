/*
 * Asks for the one-time PIN of a password reset by mobile number and, once it is confirmed, closes
 * in favour of the step that creates the new password. The number comes in as a route param and
 * goes out again with both the confirmation and a resend. Form holds the typed PIN and shows the
 * state of the confirmation, while PinStep around it gets the handlers for changing the number and
 * for resending.
 */
import { AnalyticsDefinitions } from '../../../analytics';
import { PinField, Submit } from '../../../auth/verification/ui';
import { useTranslation } from '../../../i18n';
import { AuthScreens } from '../../../ui';
import { AuthActions, AuthSelectors } from '../../auth';
import { OrvoConfigSelectors } from '../../configSelectors';
import { useOrvoDispatch, useOrvoSelector } from '../../hooks';
import { NavigationActions } from '../../navigation/actions';
import { prefixed } from '../parts/Frame';
import { onEveryFocus, useClose, useFlow, useGoOn, useParam, useSend, useTyped } from '../parts/hooks';
import { apologise, event, view } from '../parts/reports';
import { PinStep } from '../parts/steps';
import { pieces, screenSheet } from '../parts/style';

const ids = AuthScreens.testIds;

const useResetPasswordEnterOTPModalStyles = screenSheet('ResetPasswordEnterOTPModal', { input: pieces.pin });

const ResetPasswordEnterOTPModalAnalytics = {
  screenView: view('OTP_VIEW'),
  changeMobileNumber: event('LOGIN_FORGOT_OTP_LINK'),
  resendOTP: event('OTP_RESEND'),
  otpInteracted: event('OTP_INTERACTED'),
};

const ResetPasswordEnterOTPModalHooks = {
  usePrepareComponent: onEveryFocus(
    AuthActions.prepareConfirmResetPasswordOTP,
    ResetPasswordEnterOTPModalAnalytics.screenView,
  ),
  useChangeOTPText: () => {
    const [otp, changeOTPText] = useTyped(ResetPasswordEnterOTPModalAnalytics.otpInteracted);
    return { changeOTPText, otp };
  },
  useConfirmResetPasswordOTP: () => {
    const send = useSend(AuthSelectors.confirmResetPasswordOTPInfo);
    const close = useClose();
    // Passing the navigation to close makes leaving this step and opening the next one a single
    // move, made only when the PIN was accepted.
    const onSuccess = () => close(NavigationActions.navToResetPasswordCreatePassword());
    return (mobileNumber: string, otp: string) =>
      send(AuthActions.confirmResetPasswordOTP({ mobileNumber, otp, onSuccess }));
  },
  useChangeMobileNumber: () => {
    const goOn = useGoOn();
    return () =>
      goOn(
        NavigationActions.navToResetPasswordMobileNumber(),
        ResetPasswordEnterOTPModalAnalytics.changeMobileNumber(),
      );
  },
  useResendOTP: () => {
    const dispatch = useOrvoDispatch();
    return (mobileNumber: string) => {
      dispatch(ResetPasswordEnterOTPModalAnalytics.resendOTP());
      // The error line under the PIN reads only confirmResetPasswordOTPInfo, so a failed resend is
      // reported through apologise instead. There is no onSuccess, because the reader is already
      // on the screen where the new PIN is typed.
      dispatch(AuthActions.sendResetPasswordOTP({ mobileNumber, onFail: apologise }));
    };
  },
};

/**
 * Kept apart from the modal so that typing a digit renders this part again and not the whole
 * PinStep.
 */
const Form = () => {
  const { t } = useTranslation('auth');
  const styles = useResetPasswordEnterOTPModalStyles();
  const mobileNumber = useParam('mobileNumber');
  // The configured length decides both how much the field takes and when the PIN counts as full.
  const length = useOrvoSelector(OrvoConfigSelectors.otpLength);
  // The same selector is given to useSend above, so the spinner and the error belong to the
  // request which that hook sends.
  const { isBusy, errorMessage } = useFlow(AuthSelectors.confirmResetPasswordOTPInfo);
  const { otp, changeOTPText } = ResetPasswordEnterOTPModalHooks.useChangeOTPText();
  const confirm = ResetPasswordEnterOTPModalHooks.useConfirmResetPasswordOTP();
  const isFull = otp.length >= length;
  // The keyboard's submit key calls this too, and the button's disabled state doesn't cover that
  // way in, so the length is tested again. With a configured length of 6, typing 1234 gives 4 >=
  // 6, which is false, and nothing is sent.
  const verify = () => isFull && confirm(mobileNumber, otp);
  return (
    <>
      <PinField
        error={Boolean(errorMessage)}
        maxLength={length}
        onChangeText={changeOTPText}
        onSubmitEditing={verify}
        textStyle={styles.input}
        value={otp}
      />
      <Submit
        analyticsName={AnalyticsDefinitions.Event.OTP_SUBMIT}
        disabled={!isFull}
        error={errorMessage}
        isBusy={isBusy}
        onPress={verify}
        styles={styles}
        testID={prefixed(ids.VERIFICATION_OTP_SUBMIT)}
      >
        {t('Verify')}
      </Submit>
    </>
  );
};

export const ResetPasswordEnterOTPModal = () => {
  ResetPasswordEnterOTPModalHooks.usePrepareComponent();
  // The hooks in the props below run on every render in the same order, as React requires. None of
  // them may be moved behind a condition.
  return (
    <PinStep
      onChangeNumber={ResetPasswordEnterOTPModalHooks.useChangeMobileNumber()}
      onResend={ResetPasswordEnterOTPModalHooks.useResendOTP()}
      styles={useResetPasswordEnterOTPModalStyles()}
    >
      <Form />
    </PinStep>
  );
};

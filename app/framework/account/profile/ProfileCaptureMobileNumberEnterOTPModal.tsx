/*
 * Draws the step in which a reader types the PIN sent to a mobile number, on the layout of
 * `PinStep`. The typed PIN lives in `Form`, while the number comes from the navigation parameters,
 * read here for the submit and in `PinStep` for the message and the resend. Changing the number
 * logs and navigates back to the number's screen. Verifying and resending make no request: the
 * first is an `unwired` operation, and the second only logs.
 */
import { useState } from 'react';
import { useTranslation } from '../../../i18n';
import { AuthScreens } from '../../../ui';
import { OrvoButton, OrvoTextField } from '../../../ui/orvo/ui';
import { OrvoConfigSelectors } from '../../configSelectors';
import { useOrvoDispatch, useOrvoSelector } from '../../hooks';
import { NavigationActions } from '../../navigation/actions';
import { prefixed } from '../parts/Frame';
import { onEveryFocus, useFlow, useGoOn, useParam } from '../parts/hooks';
import { event, view } from '../parts/reports';
import { PinStep } from '../parts/steps';
import { screenSheet } from '../parts/style';
import { restingFlow, unwired } from './unwired';

const ids = AuthScreens.testIds;

const useProfileCaptureMobileNumberEnterOTPModalStyles = screenSheet('ProfileCaptureMobileNumberEnterOTPModal');

const ProfileCaptureMobileNumberEnterOTPModalAnalytics = {
  screenView: view('OTP_VIEW'),
  otpSubmit: event('OTP_SUBMIT'),
  changeMobileNumber: event('LOGIN_FORGOT_OTP_LINK'),
  resendOTP: event('OTP_RESEND'),
  otpInteracted: event('OTP_INTERACTED'),
};

const ProfileCaptureMobileNumberEnterOTPModalHooks = {
  usePrepareComponent: onEveryFocus(ProfileCaptureMobileNumberEnterOTPModalAnalytics.screenView),
  useChangeOTPText: () => {
    const [otp, changeOTPText] = useState('');
    return { changeOTPText, otp };
  },
  useSubmitOTP: unwired<[mobileNumber: string, otp: string]>(),
  // The returned callback passes the navigation first and the analytics event second. Both actions
  // are made at the press, not at the render.
  useChangeMobileNumber: () => {
    const goOn = useGoOn();
    return () =>
      goOn(
        NavigationActions.navToProfileCaptureMobileNumber(),
        ProfileCaptureMobileNumberEnterOTPModalAnalytics.changeMobileNumber(),
      );
  },
  // Takes the number because `PinStep` calls `onResend` with it, but only the event is dispatched.
  // `void` drops the result of the dispatch, so the callback returns nothing.
  useResendOTP: () => {
    const dispatch = useOrvoDispatch();
    return (_mobileNumber: string) => void dispatch(ProfileCaptureMobileNumberEnterOTPModalAnalytics.resendOTP());
  },
};

/**
 * Keeps the PIN's state below `PinStep`, so that a typed digit renders this form again and not the
 * whole frame around it.
 */
const Form = () => {
  const { t } = useTranslation('auth');
  const mobileNumber = useParam('mobileNumber');
  // Serves twice: it caps what the field accepts, and it holds the button back. With a length of
  // 4, '482' leaves Verify disabled, because 3 < 4, and '4827' enables it.
  const length = useOrvoSelector(OrvoConfigSelectors.otpLength);
  // `restingFlow` returns one constant idle record, so nothing done on this screen changes these
  // two values.
  const { isBusy, errorMessage } = useFlow(restingFlow);
  const { otp, changeOTPText } = ProfileCaptureMobileNumberEnterOTPModalHooks.useChangeOTPText();
  const submit = ProfileCaptureMobileNumberEnterOTPModalHooks.useSubmitOTP();
  return (
    <>
      <OrvoTextField
        accessibilityLabel={t('OTP')}
        autoComplete="sms-otp"
        errorText={errorMessage}
        firstInteractionEvent={ProfileCaptureMobileNumberEnterOTPModalAnalytics.otpInteracted()}
        keyboardType="number-pad"
        maxLength={length}
        onTextChange={changeOTPText}
        testID={prefixed(ids.VERIFICATION_OTP_INPUT)}
        textContentType="oneTimeCode"
        value={otp}
      />
      <OrvoButton
        analyticsEvent={ProfileCaptureMobileNumberEnterOTPModalAnalytics.otpSubmit()}
        containerStyle={useProfileCaptureMobileNumberEnterOTPModalStyles().submitContainer}
        disabled={otp.length < length}
        isLoading={isBusy}
        label={t('Verify')}
        onPress={() => submit(mobileNumber, otp)}
        testID={prefixed(ids.VERIFICATION_OTP_SUBMIT)}
      />
    </>
  );
};

/**
 * The hooks in the props below run on each render, in the order written. They can't move into a
 * condition or a callback without breaking React's rule on hooks.
 */
export const ProfileCaptureMobileNumberEnterOTPModal = () => {
  ProfileCaptureMobileNumberEnterOTPModalHooks.usePrepareComponent();
  return (
    <PinStep
      onChangeNumber={ProfileCaptureMobileNumberEnterOTPModalHooks.useChangeMobileNumber()}
      onResend={ProfileCaptureMobileNumberEnterOTPModalHooks.useResendOTP()}
      styles={useProfileCaptureMobileNumberEnterOTPModalStyles()}
    >
      <Form />
    </PinStep>
  );
};

/*
 * Takes the one-time PIN sent to a mobile number, either to confirm a new number or to prove one's
 * own before a password reset. The route parameters choose one of two flow records, which supply
 * the actions for checking and resending and the screen for entering another number. The form is
 * the same for both and keeps only the typed PIN as its own state. Checking runs through the
 * request hook that also drives the busy state, whereas resending is dispatched directly.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents, useFirstEdit } from '../../analytics';
import { dispatch, useSelector } from '../../core';
import { ConfigSelectors } from '../../core/config';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions, type ScreenProps } from '../../navigation';
import { ProfileActions } from '../../profile';
import { createIdFromPrefix, Icons, authTestIds as ids, ThemeManager, useStyle } from '../../ui';
import { Heading, Icon, OrvoModal } from '../../ui/ui';
import { maskMobileNumber } from '../phone/ui';
import { PinField } from './PinField';
import { DialogPage, TextLink } from './parts';
import { ResendDurationText } from './ResendDurationText';
import { Submit } from './Submit';
import { pieces, requestEntries, useFeatureDialogStyle } from './style';
import { useLeave } from './useLeave';
import { useGetPinErrorMessage, useRequest } from './useRequest';

/**
 * Applies when the config has no verification section or that section names no length.
 */
const USUAL_LENGTH = 4;

const STYLE = ThemeManager.defineComponent('EnterVerificationOTPDialog', {
  ...requestEntries,
  otpIcon: pieces.icon,
  textUnderlined: pieces.smallLink,
  otpFieldLabel: { ...pieces.label, marginTop: 12 },
  input: pieces.pin,
  retryMessage: { ...pieces.note, marginVertical: 10 },
});

/** What differs between confirming a new number and proving one's own to reset the password. */
const flows = {
  update: {
    check: ProfileActions.checkOTPAndUpdateMobileNumberAction,
    send: ProfileActions.sendOTPForMobileNumberUpdateAction,
    numberEntry: RouteActions.EnterMobileNumberDialog,
  },
  reset: {
    check: ProfileActions.checkOTPResetPasswordAction,
    send: ProfileActions.sendOTPResetPasswordAction,
    numberEntry: RouteActions.RequestPasswordReset,
  },
};

/**
 * `flow` may be either record, so the members of both must accept the same arguments: `check` the
 * PIN and the number, `send` the number and a flag, `numberEntry` none. A third flow has to keep
 * to this.
 */
const PinForm = ({ mobileNumber, flow }: { mobileNumber: string; flow: (typeof flows)[keyof typeof flows] }) => {
  const { t } = useTranslation('auth');
  const styles = useStyle(STYLE);
  const { resendCt } = useFeatureDialogStyle();
  // Governs the field, the button and the check in `verify` together. With a configured 6 the
  // field takes six characters, and five leave the button disabled.
  const length = useSelector(ConfigSelectors.selectVerificationConfig)?.otpLength ?? USUAL_LENGTH;
  const [pin, setPin] = useState('');
  const noteEdit = useFirstEdit(AnalyticsEvents.OTP_INTERACTED);
  const { isBusy, send } = useRequest();
  const error = useGetPinErrorMessage();
  const leave = useLeave();

  const onChange = (text: string) => {
    noteEdit();
    setPin(text);
  };
  // Repeats the button's condition because the keyboard's submit key comes here as well: with a
  // length of 4, "123" sends nothing.
  const verify = () => {
    if (pin.length >= length) send(flow.check(pin, mobileNumber));
  };
  // Goes past `send` of the request hook, which is kept for checking the PIN. The `true` tells the
  // action that this is a repeat, where the number form passes `false`.
  const resend = () => {
    Analytics.logEvent(new AnalyticsData(AnalyticsEvents.OTP_RESEND));
    dispatch(flow.send(mobileNumber, true));
  };

  // Only the prompt shows the masked number; the actions get the full one. To change it, `leave`
  // receives the navigation as a callback, and the target is built on the press: the number dialog
  // in one flow, the reset request in the other.
  return (
    <View role="form" style={styles.container}>
      <Icon name={Icons.icon_locked} size={64} style={styles.otpIcon} />
      <Heading style={styles.heading} testID={createIdFromPrefix(ids.VERIFICATION_OTP_TITLE)}>
        {t('Enter OTP')}
      </Heading>
      <Text style={styles.message} testID={createIdFromPrefix(ids.VERIFICATION_OTP_PROMPT)}>
        {t('Please enter the 4-digit code SMSed to {{ maskedMobileNumber }}', {
          maskedMobileNumber: maskMobileNumber(mobileNumber),
        })}
      </Text>
      <TextLink
        analyticsName={AnalyticsEvents.OTP_CHANGE_MOBILE_NUMBER}
        onPress={() => leave(() => navigateTo(flow.numberEntry()))}
        testID={createIdFromPrefix(ids.VERIFICATION_OTP_CHANGE_MOBILE_NUMBER_LINK)}
        textStyle={styles.textUnderlined}
      >
        {t('Change mobile number')}
      </TextLink>
      <Text style={styles.otpFieldLabel} testID={createIdFromPrefix(ids.VERIFICATION_OTP_LABEL)}>
        {t('OTP')}
      </Text>
      <PinField
        error={Boolean(error)}
        maxLength={length}
        onChangeText={onChange}
        onSubmitEditing={verify}
        textStyle={styles.input}
        value={pin}
      />
      <Submit
        analyticsName={AnalyticsEvents.OTP_SUBMIT}
        disabled={pin.length < length}
        error={error}
        isBusy={isBusy}
        onPress={verify}
        styles={styles}
        testID={createIdFromPrefix(ids.VERIFICATION_OTP_SUBMIT)}
      >
        {t('Verify')}
      </Submit>
      <View style={resendCt} testID={createIdFromPrefix(ids.VERIFICATION_OTP_RETRY_TEXT)}>
        <Text style={styles.retryMessage}>{t('Didnt receive OTP')}</Text>
        <ResendDurationText retry={resend} />
      </View>
    </View>
  );
};

/**
 * A missing or false `shouldResetPassword` means the update flow. A press on the backdrop is kept
 * from dismissing the dialog, so a stray tap doesn't cost the reader a half-typed PIN.
 */
export const EnterVerificationOTPDialog = ({ route }: ScreenProps<typeof RouteActions.EnterOTPDialog>) => (
  <OrvoModal
    analyticsCloseEvent={AnalyticsEvents.NAVIGATE_BACK}
    disableDismissOnBackdropPress
    enableKeyboardAvoidingView={false}
  >
    <DialogPage>
      <PinForm
        flow={route.params.shouldResetPassword ? flows.reset : flows.update}
        mobileNumber={route.params.mobileNumber}
      />
    </DialogPage>
  </OrvoModal>
);

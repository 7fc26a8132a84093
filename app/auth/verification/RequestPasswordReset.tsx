/*
 * Asks for a password reset in one of two ways, by mailed link or by PIN to a mobile number. The
 * outer component holds the mode, because the modal's close event depends on it, and the form
 * below changes it through setMode. Both the button and the keyboard's submit key call next, which
 * checks the input for the current mode and then either leaves the dialog to mail the link or
 * sends the PIN request. Texts and analytics events are looked up in one table by mode.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents, AnalyticsScreens } from '../../analytics';
import { dispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { ProfileActions } from '../../profile';
import { updateRequirePassword } from '../../subscription';
import { createIdFromPrefix, Icons, authTestIds as ids, ThemeManager, useStyle } from '../../ui';
import { Heading, Icon, OrvoModal, TextField } from '../../ui/ui';
import { forgotPassword, setAutofillEmail, showAuth } from '../actions';
import { DialogStates } from '../dialogStates';
import { errorMap } from '../identity/errors';
import { MobileNumberInput } from '../phone/ui';
import { selectAutofillEmail } from '../selectors';
import { isValidEmailAddress } from '../UserReaders';
import { DialogPage, TextLink } from './parts';
import { Submit } from './Submit';
import { pieces, requestEntries } from './style';
import { useLeave } from './useLeave';
import { useGetErrorMessage, useRequest } from './useRequest';

/**
 * requestEntries is spread in whole because Submit takes these styles and requires each of its
 * keys.
 */
const STYLE = ThemeManager.defineComponent('RequestPasswordReset', {
  ...requestEntries,
  icon: pieces.icon,
  mobileNumberFieldLabel: pieces.label,
  toggleText: pieces.link,
});

/**
 * Each entry's link and linkEvent describe the way into that mode, so they are read from the other
 * mode's entry: while the email form is shown, the link says "Reset with mobile number instead".
 */
const modes = {
  email: {
    message: 'To change your password, please enter the email address linked to your profile',
    label: 'Email address',
    link: 'Reset with email address instead',
    linkEvent: AnalyticsEvents.PASSWORD_RESET_EMAIL_LINK,
    view: AnalyticsScreens.LOGIN_FORGOT_VIEW,
    submitEvent: AnalyticsEvents.LOGIN_FORGOT_SUBMIT,
    closeEvent: AnalyticsEvents.LOGIN_FORGOT_CLOSE,
  },
  mobile: {
    message: 'To change your password, please enter the mobile number linked to your profile',
    label: 'Mobile number',
    link: 'Reset with mobile number instead',
    linkEvent: AnalyticsEvents.PASSWORD_RESET_OTP_LINK,
    view: AnalyticsScreens.LOGIN_FORGOT_OTP_VIEW,
    submitEvent: AnalyticsEvents.LOGIN_FORGOT_OTP_SUBMIT,
    closeEvent: AnalyticsEvents.LOGIN_FORGOT_OTP_CLOSE,
  },
} as const;
type Mode = keyof typeof modes;

/**
 * The four actions go out in this order and nothing waits for the mail request: the PasswordMail
 * dialog is asked for straight after it, whatever its outcome.
 */
const mailLink = (email: string) => {
  dispatch(updateRequirePassword({ requirePassword: false }));
  dispatch(setAutofillEmail(email));
  dispatch(forgotPassword(email));
  dispatch(showAuth({ mode: DialogStates.PasswordMail }));
};

const ResetForm = ({ mode, setMode }: { mode: Mode; setMode: (mode: Mode) => void }) => {
  const { t } = useTranslation('auth');
  const styles = useStyle(STYLE);
  // The stored address only seeds the field. Later changes in the store don't overwrite what has
  // been typed.
  const [email, setEmail] = useState(useSelector(selectAutofillEmail) ?? '');
  // Set when next turns down an address. Its message takes precedence over a request's error.
  const [isRefused, setIsRefused] = useState(false);
  const [mobileNumber, setMobileNumber] = useState('');
  // Reported by the number input, and the sole gate for sending a PIN.
  const [isNumberValid, setIsNumberValid] = useState(false);
  const { isBusy, send } = useRequest();
  const error = useGetErrorMessage();
  const leave = useLeave();
  const isByMail = mode === 'email';
  // The mode that the toggle leads to.
  const other = isByMail ? 'mobile' : 'email';

  // Editing withdraws the refusal at once. The address is judged again only at the next submit.
  const editEmail = (text: string) => {
    setEmail(text);
    setIsRefused(false);
  };
  const next = () => {
    // The keyboard's submit key gets here without the button, so the button's disabled state isn't
    // enough and validity is checked again.
    if (!isByMail) return isNumberValid && send(ProfileActions.sendOTPResetPasswordAction(mobileNumber, false));
    // Spaces around a pasted or autofilled address would otherwise count in the check and go out
    // with the request.
    const address = email.trim();
    // By mail the button stays enabled, so a malformed address such as "anna@" ends here and
    // brings up a message instead.
    return isValidEmailAddress(address) ? leave(() => mailLink(address)) : setIsRefused(true);
  };
  const switchMode = () => {
    // The view logged is that of the form about to appear, as mode still holds the old value here.
    Analytics.logScreenView(new AnalyticsData(modes[other].view));
    // The number input goes away with its text, while mobileNumber keeps the last value. Without
    // this reset, coming back would show an empty field whose hidden number could still be sent.
    // The email field is fed from state here, so its text survives the switch.
    setIsNumberValid(false);
    setIsRefused(false);
    setMode(other);
  };

  return (
    <View role="form" style={styles.container}>
      <Icon name={Icons.icon_locked} size={64} style={styles.icon} />
      <Heading style={styles.heading} testID={createIdFromPrefix(ids.PASSWORD_RESET_TITLE)}>
        {t('Reset password')}
      </Heading>
      <Text style={styles.message} testID={createIdFromPrefix(ids.PASSWORD_RESET_MESSAGE)}>
        {t(modes[mode].message)}
      </Text>
      <Text style={styles.mobileNumberFieldLabel} testID={ids.PASSWORD_RESET_MOBILE_NUMBER_LABEL}>
        {t(modes[mode].label)}
      </Text>
      {isByMail ? (
        <TextField
          accessibilityLabel={t('Email address')}
          autoCapitalize="none"
          autoComplete="email"
          autoCorrect={false}
          keyboardType="email-address"
          onChangeText={editEmail}
          onSubmitEditing={next}
          returnKeyType="done"
          testID={createIdFromPrefix(ids.PASSWORD_RESET_EMAIL_INPUT)}
          textContentType="emailAddress"
          value={email}
        />
      ) : (
        <MobileNumberInput
          interactionEventName={AnalyticsEvents.LOGIN_FORGOT_OTP_INTERACTED}
          onChangeMobileNumber={setMobileNumber}
          onChangeMobileNumberValid={setIsNumberValid}
          onSubmitEditing={next}
        />
      )}
      <Submit
        analyticsName={modes[mode].submitEvent}
        disabled={!isByMail && !isNumberValid}
        error={isRefused ? errorMap['auth/invalid-email'] : error}
        isBusy={!isByMail && isBusy}
        onPress={next}
        styles={styles}
        testID={ids.PASSWORD_RESET_SUBMIT}
      >
        {t('Next')}
      </Submit>
      <TextLink
        analyticsName={modes[other].linkEvent}
        onPress={switchMode}
        testID={createIdFromPrefix(ids.PASSWORD_RESET_MODE_TOGGLE)}
        textStyle={styles.toggleText}
      >
        {t(modes[other].link)}
      </TextLink>
    </View>
  );
};

/** Behind every "Forgot password?": asks for a mailed link, or for a PIN to the profile's number. */
export const RequestPasswordReset = () => {
  // Kept above the form so that closing the modal logs the event of the form then on screen.
  const [mode, setMode] = useState<Mode>('email');
  return (
    <OrvoModal analyticsCloseEvent={modes[mode].closeEvent} enableKeyboardAvoidingView={false}>
      <DialogPage>
        <ResetForm mode={mode} setMode={setMode} />
      </DialogPage>
    </OrvoModal>
  );
};

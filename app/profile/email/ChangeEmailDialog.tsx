/*
 * Lets a reader replace their email address after entering the new one and their current password.
 * The hook keeps both typed values in local state, while the error message and the loading status
 * live in the store, so the dialog only draws what the hook returns. A submit is checked locally
 * first and then dispatched as a request, whose progress comes back through the selectors. Any
 * edit resets the error, which opens the way for another attempt.
 */
import { useRef, useState } from 'react';
import { Text, type TextInput, View } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents, useFirstEdit } from '../../analytics';
import { isValidEmailAddress, showPasswordResetFromDialog, useEmail } from '../../auth';
import { UserActions, UserSelectors, VERIFY_EMAIL_LOADING } from '../../auth/emailChange';
import { KvPasswordField } from '../../auth/ui';
import { DialogPage, ErrorText, TextLink, useFeatureDialogStyle, useLeave } from '../../auth/verification/ui';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions } from '../../navigation';
import { createIdFromPrefix, Icons, featureDialogsTestIds as ids } from '../../ui';
import { Button, Heading, Icon, OrvoModal, TextField, TrackedTouchable } from '../../ui/ui';

/**
 * Only decides when the button wakes up: two characters leave it disabled, three enable it.
 * Whether the text is an address is checked on submit.
 */
const SHORTEST_ADDRESS = 3;

/**
 * Keeps the rules of the form apart from its layout. Messages from the local checks are dispatched
 * to the store and not kept in local state, so the dialog has a single error to show.
 */
const useEmailChange = () => {
  const { t } = useTranslation('featureDialogs');
  const dispatch = useDispatch();
  // May be missing, which is why forgotPassword tests it before use.
  const current = useEmail();
  const error = useSelector(UserSelectors.getUpdateRequestErrorMessage);
  const isLoading = useSelector(UserSelectors.getUpdateRequestStatus) === VERIFY_EMAIL_LOADING;
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const noteEdit = useFirstEdit(AnalyticsEvents.UPDATE_EMAIL_INTERACTED);
  // An error blocks submitting until a field is edited, and a running request blocks it until the
  // status changes, so one request cannot be sent twice by pressing again.
  const canSubmit = email.length >= SHORTEST_ADDRESS && !error && !isLoading;
  // The void drops the result of the dispatch, so submit can return this call directly and still
  // return nothing.
  const setError = (message: string) => void dispatch(UserActions.requestUpdateEmailSetErrorMessage({ message }));

  return {
    ...{ current, email, password, error, isLoading, canSubmit },
    // Resetting the message matters for more than looks: canSubmit is false while there is one, so
    // without it the reader could not try again after a refusal.
    editEmail: (typed: string) => {
      noteEdit();
      setEmail(typed);
      setError('');
    },
    // Resets the error as well, since a refusal may be about the password and not the address.
    // Typing here does not count as an edit for noteEdit, which follows the address alone.
    editPassword: (typed: string) => {
      setPassword(typed);
      setError('');
    },
    submit: () => {
      // The password field's submit key calls this too, and a disabled button does not stop that
      // key, so the check is repeated here.
      if (!canSubmit) return;
      // Both local checks stop before anything is sent, and each stores its message, which then
      // keeps canSubmit false until the next edit.
      if (email === current) return setError(t('You are already using this email address. Please try again.'));
      if (!isValidEmailAddress(email)) return setError(t('Please enter a valid email address.'));
      dispatch(UserActions.requestUpdateEmail({ email: email.trim(), currentPassword: password }));
    },
    // The reset is for the address the account has now, not for the one being typed. Without a
    // current address no reset opens, but the event is still logged.
    forgotPassword: () => {
      if (current) dispatch(showPasswordResetFromDialog(current));
      Analytics.logEvent(new AnalyticsData(AnalyticsEvents.UPDATE_EMAIL_INTERACTED, {}));
    },
  };
};

/**
 * One error is drawn in three places: the address field takes it as a flag, the password field
 * takes the message, and ErrorText prints it below them. The link at the bottom goes to
 * verification of the existing address and submits nothing.
 */
export const ChangeEmailDialog = () => {
  const styles = useFeatureDialogStyle();
  const leave = useLeave();
  const { t } = useTranslation('featureDialogs');
  const form = useEmailChange();
  // Lets the next key on the address field move the focus to the password, whose own submit key
  // then sends the form.
  const passwordField = useRef<TextInput>(null);
  return (
    <OrvoModal analyticsCloseEvent={AnalyticsEvents.UPDATE_EMAIL_CLOSE} enableKeyboardAvoidingView={false}>
      <DialogPage>
        <View role="form" style={styles.modalContentWrapper}>
          <Icon name={Icons.icon_nav_contact} size={64} style={styles.mainIcon} />
          <Heading style={styles.contentTitle} testID={createIdFromPrefix(ids.CHANGE_EMAIL_TITLE)}>
            {t('Update email address')}
          </Heading>
          <View style={styles.emailAddressContainer}>
            <Text style={styles.emailAddressHeader}>{t('Current email address:')}</Text>
            <Text style={styles.emailAddress} testID={createIdFromPrefix(ids.CHANGE_EMAIL_CURRENT_EMAIL)}>
              {form.current}
            </Text>
          </View>
          <Text style={styles.textInputHeader}>{t('New email address')}</Text>
          <TextField
            autoCapitalize="none"
            autoComplete="email"
            autoCorrect={false}
            error={Boolean(form.error)}
            keyboardType="email-address"
            onChangeText={form.editEmail}
            onSubmitEditing={() => passwordField.current?.focus()}
            placeholder={t('Enter new email address')}
            returnKeyType="next"
            testID={createIdFromPrefix(ids.CHANGE_EMAIL_NEW_EMAIL)}
            value={form.email}
          />
          <View style={[styles.labelLinkCt, styles.passwordLabelCt]}>
            <Text style={styles.textInputHeader} testID={createIdFromPrefix(ids.CHANGE_EMAIL_PASSWORD_TEXT)}>
              {t('Password')}
            </Text>
            <TrackedTouchable
              analyticsName={AnalyticsEvents.PASSWORD_CREATE}
              hitSlop={12}
              onPress={form.forgotPassword}
              testID={createIdFromPrefix(ids.CHANGE_EMAIL_FORGOT_PASSWORD_TEXT)}
            >
              <Text style={styles.link}>{t('Forgot password?')}</Text>
            </TrackedTouchable>
          </View>
          <KvPasswordField
            analyticsName={AnalyticsEvents.TOGGLE_UPDATE_EMAIL_PASSWORD_SHOW_HIDE}
            error={form.error}
            onChangeText={form.editPassword}
            onSubmitEditing={form.submit}
            ref={passwordField}
            testID={createIdFromPrefix(ids.CHANGE_EMAIL_PASSWORD)}
            value={form.password}
          />
          <ErrorText text={form.error} />
          <Button
            analyticsName={AnalyticsEvents.UPDATE_EMAIL_SAVE}
            disabled={!form.canSubmit}
            disabledStyle={styles.disabledButtonStyle}
            style={styles.buttonStyle}
            textStyle={styles.buttonTextStyle}
            containerStyle={styles.buttonContainer}
            loading={form.isLoading}
            onPress={form.submit}
            testID={createIdFromPrefix(ids.CHANGE_EMAIL_UPDATE_BUTTON)}
          >
            {t('Submit')}
          </Button>
          <TextLink
            onPress={() => leave(() => navigateTo(RouteActions.VerifyEmailLandingDialog()))}
            testID={createIdFromPrefix(ids.CHANGE_EMAIL_VERIFY_LINK)}
            textStyle={styles.skipText}
          >
            {t('Verify existing email address instead')}
          </TextLink>
        </View>
      </DialogPage>
    </OrvoModal>
  );
};

import { useRef, useState } from 'react';
import { Text, type TextInput, View } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents } from '../../analytics';
import { isValidEmailAddress, showPasswordResetFromDialog, useEmail } from '../../auth';
import { UserActions, UserSelectors, VERIFY_EMAIL_LOADING } from '../../auth/emailChange';
import { KvPasswordField } from '../../auth/ui';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { dismissModal, navigateTo, RouteActions, RouteNames } from '../../navigation';
import { createIdFromPrefix, featureDialogsTestIds as ids, Themed, ThemeManager, useStyle } from '../../ui';
import { Button, TextField, TrackedTouchable } from '../../ui/ui';
import { ErrorText, Paragraph, ProfileDialog, useProfileDialogStyle } from '../ProfileDialog';
import { useFirstEdit } from '../useFirstEdit';

const SHORTEST_ADDRESS = 3;

const STYLE = ThemeManager.defineComponent('ChangeEmailDialog', {
  current: { padding: 12, borderWidth: 1, borderRadius: 2, borderColor: Themed.Colors.listDivider },
  labels: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: 8, marginBottom: 6 },
  // The field's own label rises into this room.
  passwordLabels: { marginBottom: 22 },
});

const verifyInstead = () => {
  dismissModal(RouteNames.ChangeEmailDialog);
  navigateTo(RouteActions.VerifyEmailLandingDialog());
};

const useEmailChange = () => {
  const { t } = useTranslation('featureDialogs');
  const dispatch = useDispatch();
  const current = useEmail();
  const error = useSelector(UserSelectors.getUpdateRequestErrorMessage);
  const isLoading = useSelector(UserSelectors.getUpdateRequestStatus) === VERIFY_EMAIL_LOADING;
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const noteEdit = useFirstEdit(AnalyticsEvents.UPDATE_EMAIL_INTERACTED);
  const canSubmit = email.length >= SHORTEST_ADDRESS && !error && !isLoading;
  const setError = (message: string) => void dispatch(UserActions.requestUpdateEmailSetErrorMessage({ message }));

  return {
    ...{ current, email, password, error, isLoading, canSubmit },
    editEmail: (typed: string) => {
      noteEdit();
      setEmail(typed);
      setError('');
    },
    editPassword: (typed: string) => {
      setPassword(typed);
      setError('');
    },
    submit: () => {
      if (!canSubmit) return;
      if (email === current) return setError(t('You are already using this email address. Please try again.'));
      if (!isValidEmailAddress(email)) return setError(t('Please enter a valid email address.'));
      dispatch(UserActions.requestUpdateEmail({ email: email.trim(), currentPassword: password }));
    },
    forgotPassword: () => {
      if (current) dispatch(showPasswordResetFromDialog(current));
      Analytics.logEvent(new AnalyticsData(AnalyticsEvents.UPDATE_EMAIL_INTERACTED, {}));
    },
  };
};

export const ChangeEmailDialog = () => {
  const styles = useStyle(STYLE);
  const { text, paragraph, bold, underlined, link } = useProfileDialogStyle();
  const { t } = useTranslation('featureDialogs');
  const form = useEmailChange();
  const passwordField = useRef<TextInput>(null);
  return (
    <ProfileDialog
      closeEvent={AnalyticsEvents.UPDATE_EMAIL_CLOSE}
      iconName="icon_nav_contact"
      title={t('Update email address')}
      titleTestID={createIdFromPrefix(ids.CHANGE_EMAIL_TITLE)}
    >
      <View style={styles.current}>
        <Paragraph>{t('Current email address:')}</Paragraph>
        <Text style={[paragraph, bold]} testID={createIdFromPrefix(ids.CHANGE_EMAIL_CURRENT_EMAIL)}>
          {form.current}
        </Text>
      </View>
      <View>
        <View style={styles.labels}>
          <Text style={text}>{t('New email address')}</Text>
        </View>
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
      </View>
      <View>
        <View style={[styles.labels, styles.passwordLabels]}>
          <Text style={text} testID={createIdFromPrefix(ids.CHANGE_EMAIL_PASSWORD_TEXT)}>
            {t('Password')}
          </Text>
          <TrackedTouchable
            analyticsName={AnalyticsEvents.PASSWORD_CREATE}
            hitSlop={12}
            onPress={form.forgotPassword}
            testID={createIdFromPrefix(ids.CHANGE_EMAIL_FORGOT_PASSWORD_TEXT)}
          >
            <Text style={[text, underlined]}>{t('Forgot password?')}</Text>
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
      </View>
      <ErrorText text={form.error} />
      <View>
        <Button
          analyticsName={AnalyticsEvents.UPDATE_EMAIL_SAVE}
          disabled={!form.canSubmit}
          loading={form.isLoading}
          onPress={form.submit}
          testID={createIdFromPrefix(ids.CHANGE_EMAIL_UPDATE_BUTTON)}
        >
          {t('Submit')}
        </Button>
        <TrackedTouchable
          onPress={verifyInstead}
          style={link}
          testID={createIdFromPrefix(ids.CHANGE_EMAIL_VERIFY_LINK)}
        >
          <Text style={[paragraph, underlined]}>{t('Verify existing email address instead')}</Text>
        </TrackedTouchable>
      </View>
    </ProfileDialog>
  );
};

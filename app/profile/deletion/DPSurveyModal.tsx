/*
 * Runs the last step before a deletion: the reader picks a reason, proves their identity and
 * thereby sets the deletion off. The choice, the free text and the password are local state, while
 * the sign-in provider, the error and the loading flag come from the store. On confirmation the
 * answer is logged, then the deletion action is handed to a reauthentication action that fits the
 * provider. Keeping the profile withdraws a reauthentication that is still open before the dialog
 * closes.
 */
import isEqual from 'fast-deep-equal';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents, AnalyticsParams } from '../../analytics';
import {
  AuthProviderType,
  displayTextFromProviderMap,
  dropReauthentication,
  LegacyAuthSelectors,
  providerMap,
  reauthenticateSocialWithAction,
  reauthenticateWithAction,
  useEmail,
} from '../../auth';
import { SubscriptionCheckbox } from '../../auth/ui';
import { useDispatch, useSelector } from '../../core';
import { ComponentInfoSelectors } from '../../core/config';
import { useTranslation } from '../../i18n';
import { dismissModal, RouteNames } from '../../navigation';
import { startDeleteProfileProcess } from '../../subscription';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { TextField, Touchable } from '../../ui/ui';
import { DPReauth, ProviderIcon, socialProviderOf } from './DPReauth';
import { DPActionButtonGroup, DPHeader, DPParagraph, DPStep, plainText } from './kit';

const { Colors } = Themed;

const STYLE = ThemeManager.defineComponent('DPSurveyModal', {
  reason: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingVertical: 4 },
  reasonText: { ...plainText, flex: 1 },
  feedback: {
    ...plainText,
    minHeight: 88,
    marginTop: 8,
    padding: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.primaryDark,
    textAlignVertical: 'top',
  },
  feedbackDisabled: { borderColor: Colors.profileDeletionSurveyTextFieldBorder, opacity: 0.6 },
});

/** What the subscription service and the reports are told, in every language. */
const CANCELLATION_REASON = 'Delete my profile';

/**
 * The reasons are compared by content, so a new object with the same texts counts as unchanged.
 * Reasons that load while the survey is open still come through, since their content differs.
 */
const useGetProfileDeletionReasons = () =>
  useSelector(ComponentInfoSelectors.getProfileDeletionReasonsComponent, isEqual);

/**
 * The first two events carry the reader's own answer. The third carries the fixed cancellation
 * text, whatever was picked.
 */
const logAnswer = (reason: string) => {
  const log = (event: string, told: string) =>
    Analytics.logEvent(new AnalyticsData(event, { [AnalyticsParams.REASON]: told }));
  log(AnalyticsEvents.PROFILE_DELETE_CONTINUE, reason);
  log(AnalyticsEvents.PROFILE_DELETE_SURVEY_ANSWERS, reason);
  log(AnalyticsEvents.CANCEL_SURVEY_ANSWERS, CANCELLATION_REASON);
};

/** Asks why, and for proof of who is asking. Only that proof starts the deletion. */
export const DPSurveyModal = () => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('profile');
  const dispatch = useDispatch();
  // The list below puts the "other" reason last and passes everything through a Set, because the
  // text is both the React key and the selected value. "Too much news", "Other" and a second
  // "Other" would give two radios.
  const { regularDeletionReasons, otherDeletionReason } = useGetProfileDeletionReasons();
  const email = useEmail() ?? '';
  const signInType = useSelector(LegacyAuthSelectors.selectSignInProvider) ?? '';
  const reAuthError = useSelector(LegacyAuthSelectors.selectReAuthError);
  const reAuthLoading = useSelector(LegacyAuthSelectors.selectReAuthLoading);
  const [selected, setSelected] = useState('');
  // The text survives a switch to another reason, but it is logged only while the "other" reason
  // is selected.
  const [feedback, setFeedback] = useState('');
  const [password, setPassword] = useState('');
  const isOther = selected === otherDeletionReason;

  const keep = () => {
    // Closing the dialog is not enough: a social sign-in may still be pending, and its late
    // success would go on to delete the profile. Leaving by the way back skips this call, so there
    // the deletion still follows.
    dispatch(dropReauthentication());
    dismissModal(RouteNames.DeleteProfileConfirmationSurvey);
  };

  const proveAndDelete = () => {
    // The button takes presses even while it looks inactive, so this guard is what stops a
    // deletion without a reason.
    if (!selected) return;
    // Logging comes before the proof, so another try after a wrong password logs the answer again.
    logAnswer(isOther ? feedback : selected);
    // Key and Value don't depend on the choice: after "Too much news" the service still gets Key
    // "Other" and Value "Delete my profile".
    const action = startDeleteProfileProcess([{ Key: otherDeletionReason, Value: CANCELLATION_REASON }]);
    // The action travels inside the reauthentication instead of being dispatched here, so it has
    // to wait for the sign-in to succeed.
    dispatch(
      providerMap[signInType] === AuthProviderType.Email
        ? reauthenticateWithAction({ email, password, action })
        : reauthenticateSocialWithAction({ socialAuthProviderType: signInType, action }),
    );
  };

  const provider = displayTextFromProviderMap(signInType);
  return (
    <DPStep>
      <DPHeader iconName="icon_heart_broken" title={t('We are sorry to see you go!')} />
      <DPParagraph text={t("Please help us understand why you're leaving so we can improve.")} />
      <DPParagraph text={t('Choose your main reason below:')} />
      <View accessibilityRole="radiogroup">
        {[...new Set([...regularDeletionReasons, otherDeletionReason])].map((reason) => (
          <Touchable
            accessibilityRole="radio"
            accessibilityState={{ checked: reason === selected }}
            key={reason}
            onPress={() => setSelected(reason)}
            style={styles.reason}
          >
            <SubscriptionCheckbox checked={reason === selected} />
            <Text style={styles.reasonText}>{reason}</Text>
          </Touchable>
        ))}
        <TextField
          disabled={!isOther}
          editable={isOther}
          multiline
          numberOfLines={4}
          onChangeText={setFeedback}
          placeholder={t('Would love to hear your feedback')}
          style={[styles.feedback, !isOther && styles.feedbackDisabled]}
          value={feedback}
        />
      </View>
      <DPReauth {...{ signInType, reAuthError, reAuthLoading, password, setPassword }} />
      <DPActionButtonGroup
        actionText={t('Keep my profile')}
        cancelActionEnabled={selected !== ''}
        cancelButtonIcon={<ProviderIcon disabled={!selected || reAuthLoading} signInType={signInType} />}
        cancelActionText={
          socialProviderOf(signInType) ? t('Continue with {{ provider }}', { provider }) : t('Delete my profile')
        }
        loading={reAuthLoading}
        cancelActionOnPress={proveAndDelete}
        actionOnPress={keep}
      />
    </DPStep>
  );
};

/*
 * Shows one of three notices in a single modal, chosen by the verification state in the store.
 * Since the state is read through a selector, the loading notice gives way to success or failure
 * in place, with no navigation between them. The route supplies only the wording of what is being
 * verified.
 */
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import type { RouteActions, ScreenProps } from '../../navigation';
import { ProfileSelectors, VerificationNoticeType } from '../../profile';
import { createIdFromPrefix, Icons, profileTestIds, ThemeManager, useStyle } from '../../ui';
import { Button, Icon, Loader, OrvoModal } from '../../ui/ui';
import { DialogPage } from './parts';
import { pieces } from './style';
import { useLeave } from './useLeave';

/**
 * The spreads copy the shared pieces before changing them, and the later key wins: success ends
 * with a bottom padding of 24 and error with 32, whatever the shared container has.
 */
const STYLE = ThemeManager.defineComponent('VerificationNoticeModal', {
  loading: pieces.waiting,
  success: { ...pieces.container, paddingBottom: 24 },
  error: { ...pieces.container, paddingBottom: 32 },
  icon: pieces.icon,
  text: pieces.heading,
  continueButton: { ...pieces.button, marginTop: 24 },
  continueButtonText: pieces.buttonText,
});

/**
 * Stands without DialogPage, so there is no call centre button while the verification runs.
 */
const LoadingNotice = ({ modeText }: { modeText: string }) => {
  const { t } = useTranslation('profile');
  const styles = useStyle(STYLE);
  return (
    <View style={styles.loading}>
      <Loader />
      <Text style={styles.text}>{t('Please wait. Your {{ modeText }} is being verified.', { modeText })}</Text>
    </View>
  );
};

const SuccessNotice = () => {
  const { t } = useTranslation('profile');
  const styles = useStyle(STYLE);
  // Continue closes through the same hook as the other dialogs here.
  const leave = useLeave();
  return (
    <DialogPage>
      <View style={styles.success}>
        <Icon name={Icons.icon_trophy} size={64} style={styles.icon} />
        <Text role="alert" style={styles.text}>
          {t('Your details have been successfully verified.')}
        </Text>
        <Button
          analyticsName={AnalyticsEvents.PROFILE_VERIFY_SUCCESS_CONTINUE}
          onPress={leave}
          style={styles.continueButton}
          textStyle={styles.continueButtonText}
        >
          {t('Continue')}
        </Button>
      </View>
    </DialogPage>
  );
};

/**
 * The page's default footer gives the reader the call centre button under this message.
 */
const ErrorNotice = () => {
  const { t } = useTranslation('profile');
  const styles = useStyle(STYLE);
  return (
    <DialogPage>
      <View style={styles.error}>
        <Icon name={Icons.icon_warning} size={64} style={styles.icon} />
        <Text
          role="alert"
          style={styles.text}
          testID={createIdFromPrefix(profileTestIds.PROFILE_VERIFICATION_ERROR_TEXT)}
        >
          {t('Oops, something went wrong. Please try again.')}
        </Text>
      </View>
    </DialogPage>
  );
};

/**
 * Failure is the fallback: a notice that is neither Loading nor Success, a missing one included,
 * draws the error. A new notice type therefore needs its own branch here.
 */
const createNotice = (notice: string, mode: string) => {
  if (notice === VerificationNoticeType.Loading) return <LoadingNotice modeText={mode} />;
  return notice === VerificationNoticeType.Success ? <SuccessNotice /> : <ErrorNotice />;
};

/** How a verification stands. It follows the profile's notice, whatever it was opened with. */
export const VerificationNoticeModal = ({ route }: ScreenProps<typeof RouteActions.VerificationNoticeModal>) => (
  <OrvoModal analyticsCloseEvent={AnalyticsEvents.NAVIGATE_BACK} enableKeyboardAvoidingView={false}>
    {createNotice(useSelector(ProfileSelectors.selectCurrentVerificationNotice), route.params.mode)}
  </OrvoModal>
);

/*
 * Shows the address a link went to, with texts picked by the route's mode, and offers to send the
 * link again. The countdown and the guard against double presses belong to ResendDurationText,
 * which calls resend when a press counts. The mode decides which request that is, as well as the
 * icon and whether the step can be skipped.
 */
import { Text, View } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents } from '../../analytics';
import { dispatch } from '../../core';
import { useTranslation } from '../../i18n';
import type { RouteActions, ScreenProps } from '../../navigation';
import { createIdFromPrefix, Icons, featureDialogsTestIds as ids } from '../../ui';
import { Heading, Icon, OrvoModal } from '../../ui/ui';
import { UserActions } from '../emailChange';
import { DialogPage, TextLink } from './parts';
import { ResendDurationText } from './ResendDurationText';
import { useFeatureDialogStyle } from './style';
import { useLeave } from './useLeave';
import { getCloseEventName, useGetInstructions, useGetSubTitle, useGetTitle } from './verifyEmailTexts';

/** Tells that a link was mailed, and mails it again after a minute. */
export const VerifyEmailDialog = ({ route }: ScreenProps<typeof RouteActions.VerifyEmailDialog>) => {
  // A route without a mode is treated as a change of address. The password is carried along
  // because repeating that change needs it.
  const { email = '', password = '', mode = 'update' } = route.params;
  const { t } = useTranslation('featureDialogs');
  const styles = useFeatureDialogStyle();
  const leave = useLeave();
  // Only this mode gets the trophy and the "Skip for now" link.
  const isWelcome = mode === 'verify subscribed';

  const resend = () => {
    // The request and its event are chosen as a pair, so the log can't name a different one from
    // what was sent. The false passed to sendEmailVerification goes out as
    // shouldDisplayVerifyEmailDialog, since this dialog is already open.
    const [request, event] =
      mode === 'update'
        ? [
            UserActions.requestUpdateEmail({ email, currentPassword: password }),
            AnalyticsEvents.UPDATE_EMAIL_MESSAGE_RESEND,
          ]
        : [UserActions.sendEmailVerification(email, false, mode), AnalyticsEvents.VERIFY_EMAIL_MESSAGE_RESEND];
    dispatch(request);
    Analytics.logEvent(new AnalyticsData(event, {}));
  };

  // The text hooks are called inside the markup, so they must stay out of the conditional parts:
  // React needs the same hooks in the same order at each draw.
  return (
    <OrvoModal analyticsCloseEvent={getCloseEventName(mode)}>
      <DialogPage>
        <View style={styles.modalContentWrapper}>
          <Icon name={isWelcome ? Icons.icon_trophy : Icons.icon_nav_contact} size={64} style={styles.mainIcon} />
          <Heading style={styles.contentTitle} testID={createIdFromPrefix(ids.VERIFY_EMAIL_HEADER)}>
            {useGetTitle(mode)}
          </Heading>
          <View testID={createIdFromPrefix(ids.VERIFY_EMAIL_INFO)}>
            <Text style={styles.content}>
              {`${useGetSubTitle()}\n`}
              <Text style={styles.bold}>{email}</Text>
              {`\n\n${useGetInstructions(mode)}`}
            </Text>
            <Text style={styles.viewTextContainer}>{t('Didn’t receive your email?')}</Text>
            <View style={styles.resendCt}>
              <Text style={styles.resend}>{t('Check your spam or')}</Text>
              <ResendDurationText retry={resend} />
            </View>
          </View>
          <View style={styles.footerMargin} />
          {isWelcome ? (
            <TextLink
              onPress={leave}
              testID={createIdFromPrefix(ids.VERIFY_EMAIL_SKIP_LINK)}
              textStyle={styles.skipText}
            >
              {t('Skip for now')}
            </TextLink>
          ) : null}
        </View>
      </DialogPage>
    </OrvoModal>
  );
};

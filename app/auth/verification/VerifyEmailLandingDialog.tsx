/*
 * Shows the reader's current address and offers two ways on: mail a verification link to it, or go
 * to the dialog that changes it. Both close this dialog through leave and hand it the action to
 * dispatch, so neither the button nor the link dispatches by itself. The address comes from the
 * reader's state and not from the route, and the one on display is the one the link is requested
 * for.
 */
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { dispatch } from '../../core';
import { useTranslation } from '../../i18n';
import { createIdFromPrefix, Icons, profileTestIds as ids, ThemeManager, useStyle } from '../../ui';
import { Button, Heading, Icon, OrvoModal } from '../../ui/ui';
import { openChangeEmailDialog } from '../actions';
import { UserActions } from '../emailChange';
import { useEmail } from '../reader';
import { DialogPage, TextLink } from './parts';
import { pieces } from './style';
import { useLeave } from './useLeave';

/**
 * The button's margins are set on a copy of the shared piece, which leaves the other dialogs'
 * buttons as they are.
 */
const STYLE = ThemeManager.defineComponent('VerifyEmailLandingDialog', {
  container: pieces.container,
  titleIcon: pieces.icon,
  title: pieces.heading,
  message: pieces.message,
  emailAddressContainer: pieces.addressBox,
  emailAddressHeader: pieces.note,
  emailAddress: pieces.address,
  verifyButton: { ...pieces.button, marginTop: 24, marginBottom: 8 },
  verifyButtonText: pieces.buttonText,
  updateButtonText: pieces.smallLink,
});

/** Where a reader whose address isn't verified begins: have a link mailed to it, or change it. */
export const VerifyEmailLandingDialog = () => {
  const { t } = useTranslation('profile');
  const styles = useStyle(STYLE);
  // The fallback keeps this a string for both the text and the request when the reader has no
  // address.
  const email = useEmail() ?? '';
  const leave = useLeave();
  // Here sendEmailVerification gets true, where the resend in VerifyEmailDialog passes false: this
  // is the first request, so the dialog that tells of the mail is still to be displayed. The mode
  // 'verify' is one for which that dialog shows neither the trophy nor the skip link.
  return (
    <OrvoModal analyticsCloseEvent={AnalyticsEvents.NAVIGATE_BACK}>
      <DialogPage>
        <View style={styles.container}>
          <Icon name={Icons.icon_nav_contact} size={64} style={styles.titleIcon} />
          <Heading style={styles.title} testID={createIdFromPrefix(ids.PROFILE_VERIFICATION_LANDING_TITLE)}>
            {t('Verify email address')}
          </Heading>
          <Text style={styles.message} testID={createIdFromPrefix(ids.PROFILE_VERIFICATION_LANDING_MESSAGE)}>
            {t('Verifying your email address helps secure your profile and allows for easy password reset.')}
          </Text>
          <View style={styles.emailAddressContainer}>
            <Text style={styles.emailAddressHeader}>{t('Current email address:')}</Text>
            <Text style={styles.emailAddress} testID={createIdFromPrefix(ids.PROFILE_VERIFICATION_LANDING_EMAIL)}>
              {email}
            </Text>
          </View>
          <Button
            analyticsName={AnalyticsEvents.EMAIL_SUBMIT}
            onPress={() => leave(() => dispatch(UserActions.sendEmailVerification(email, true, 'verify')))}
            style={styles.verifyButton}
            testID={createIdFromPrefix(ids.PROFILE_VERIFICATION_LANDING_SUBMIT)}
            textStyle={styles.verifyButtonText}
          >
            {t('Continue')}
          </Button>
          <TextLink
            analyticsName={AnalyticsEvents.UPDATE_EMAIL_LINK}
            onPress={() => leave(() => dispatch(openChangeEmailDialog()))}
            testID={createIdFromPrefix(ids.PROFILE_VERIFICATION_LANDING_UPDATE_TOGGLE)}
            textStyle={styles.updateButtonText}
          >
            {t('Update email address instead')}
          </TextLink>
        </View>
      </DialogPage>
    </OrvoModal>
  );
};

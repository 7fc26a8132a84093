/*
 * Tells the reader that the sign-in email of their account was changed, and offers a way to write
 * to support. The code from the route is dispatched for a lookup when the dialog mounts, and the
 * new address is then read from the store. The text makes sense without the address, so the dialog
 * does not wait for the lookup or show its failure.
 */
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents, AnalyticsParams, AnalyticsScreens } from '../../analytics';
import { UserActions, UserSelectors } from '../../auth/emailChange';
import { DialogPage, useFeatureDialogStyle } from '../../auth/verification/ui';
import { useDispatch, useSelector } from '../../core';
import { PlatformConstants } from '../../core/config';
import { useTranslation } from '../../i18n';
import type { RouteActions, ScreenProps } from '../../navigation';
import { Icons } from '../../ui';
import { Button, Heading, Icon, OrvoModal } from '../../ui/ui';
import { writeTo } from '../mails';

/** For the owner of a former address. It undoes nothing: that is for the support desk. */
export const RollbackEmailDialog = ({ route }: ScreenProps<typeof RouteActions.RollbackEmail>) => {
  const { oobCode } = route.params;
  const styles = useFeatureDialogStyle();
  const { t } = useTranslation('featureDialogs');
  const dispatch = useDispatch();
  // Has no value until the lookup has brought one.
  const address = useSelector(UserSelectors.getNewEmailAddressFromActionCode);

  // Only starts the lookup; its result arrives through the selector above. It runs again if the
  // route brings another code while the dialog stays mounted.
  useEffect(() => {
    dispatch(UserActions.requestActionCodeInfo({ oobCode }));
  }, [dispatch, oobCode]);

  // The word before the address is drawn only together with it. Without an address the sentence
  // simply closes with its full stop after saying that the email was changed.
  return (
    <OrvoModal analyticsCloseEvent={AnalyticsEvents.UPDATE_EMAIL_CONFIRMATION_VIEW_CLOSE}>
      <DialogPage>
        <View style={styles.modalContentWrapper}>
          <Icon name={Icons.icon_nav_contact} size={62} style={styles.mainIcon} />
          <Heading style={styles.contentTitle}>{t('Your email address has been updated')}</Heading>
          <Text style={styles.content}>
            {t('sign-in email for {{ name }} was changed', { name: PlatformConstants.instance.name })}
            {address ? ` ${t('to')} ` : null}
            <Text style={styles.bold}>{address}</Text>
            <Text>.</Text>
          </Text>
          <Text style={styles.content}>
            {t('If you didn’t ask for your email to be changed, please contact our call center.')}
          </Text>
          <Button
            analyticsName={AnalyticsEvents.CONTACT_US_LINK}
            analyticsParams={{ [AnalyticsParams.SOURCE]: AnalyticsScreens.UPDATE_EMAIL_CONFIRMATION_VIEW }}
            containerStyle={styles.buttonContainer}
            style={styles.buttonStyle}
            textStyle={styles.buttonTextStyle}
            onPress={() => writeTo('reportEmailChange')}
          >
            {t('Contact support')}
          </Button>
          <View style={styles.footerMargin} />
        </View>
      </DialogPage>
    </OrvoModal>
  );
};

import { useEffect } from 'react';
import { Text } from 'react-native';
import { AnalyticsEvents, AnalyticsParams, AnalyticsScreens } from '../../analytics';
import { UserActions, UserSelectors } from '../../auth/emailChange';
import { useDispatch, useSelector } from '../../core';
import { PlatformConstants } from '../../core/config';
import { useTranslation } from '../../i18n';
import type { RouteActions, ScreenProps } from '../../navigation';
import { Button } from '../../ui/ui';
import { writeTo } from '../mails';
import { Paragraph, ProfileDialog, useProfileDialogStyle } from '../ProfileDialog';

/** For the owner of a former address. It undoes nothing: that is for the support desk. */
export const RollbackEmailDialog = ({ route }: ScreenProps<typeof RouteActions.RollbackEmail>) => {
  const { oobCode } = route.params;
  const styles = useProfileDialogStyle();
  const { t } = useTranslation('featureDialogs');
  const dispatch = useDispatch();
  const address = useSelector(UserSelectors.getNewEmailAddressFromActionCode);

  useEffect(() => {
    dispatch(UserActions.requestActionCodeInfo({ oobCode }));
  }, [dispatch, oobCode]);

  return (
    <ProfileDialog
      closeEvent={AnalyticsEvents.UPDATE_EMAIL_CONFIRMATION_VIEW_CLOSE}
      iconName="icon_nav_contact"
      title={t('Your email address has been updated')}
    >
      <Paragraph>
        {t('sign-in email for {{ name }} was changed', { name: PlatformConstants.instance.name })}
        {address ? ` ${t('to')} ` : null}
        <Text style={styles.bold}>{address}</Text>
        <Text>.</Text>
      </Paragraph>
      <Paragraph>{t('If you didn’t ask for your email to be changed, please contact our call center.')}</Paragraph>
      <Button
        analyticsName={AnalyticsEvents.CONTACT_US_LINK}
        analyticsParams={{ [AnalyticsParams.SOURCE]: AnalyticsScreens.UPDATE_EMAIL_CONFIRMATION_VIEW }}
        onPress={() => writeTo('reportEmailChange')}
      >
        {t('Contact support')}
      </Button>
    </ProfileDialog>
  );
};

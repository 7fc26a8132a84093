/*
 * Sends the code from the link when the dialog mounts and draws whatever the store says of that
 * request: a loader while it runs, or an error with a button to start over. With neither, the
 * modal's body stays empty. Leaving resets the request in the store.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { dispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import type { RouteActions, ScreenProps } from '../../navigation';
import { dialogColumn } from '../../ui';
import { Button, Loader, OrvoModal } from '../../ui/ui';
import { navigateChangeEmailFromDialog } from '../actions';
import { UserActions, UserSelectors } from '../emailChange';
import { useFeatureDialogStyle } from './style';

/** English in every language. */
const TRY_AGAIN = 'Try again';

/** Applies the link from the new mailbox while it is open. A success closes it. */
export const VerifyChangeEmail = ({ route }: ScreenProps<typeof RouteActions.VerifyChangeEmail>) => {
  const { oobCode } = route.params;
  const { t } = useTranslation('featureDialogs');
  const styles = useFeatureDialogStyle();
  const navigation = useNavigation();
  const isLoading = useSelector(UserSelectors.getIsVerifyRequestLoading);
  const error = useSelector(UserSelectors.getVerifyRequestErrorMessage);

  // Runs once for each code. If the code changes while the dialog is open, the cleanup resets the
  // old request before the new one is sent.
  useEffect(() => {
    dispatch(UserActions.verifyChangeEmailAction({ oobCode }));
    // The request's state lives in the store and outlasts the dialog, so without the reset an old
    // error could greet the next link.
    return () => void dispatch(UserActions.resetVerifyRequest());
  }, [oobCode]);

  const tryAgain = () => {
    // Once another screen has the focus, a further press does nothing, so a quick double press
    // doesn't ask for the change dialog again.
    if (navigation.isFocused()) dispatch(navigateChangeEmailFromDialog());
  };

  // The error text doubles as the reason sent with the close event, and without an error no
  // parameters go along.
  return (
    <OrvoModal
      analyticsCloseEvent={
        error ? AnalyticsEvents.UPDATE_EMAIL_ERROR_CLOSE : AnalyticsEvents.UPDATE_EMAIL_PROGRESS_MESSAGE_CLOSE
      }
      analyticsParams={error ? { [AnalyticsParams.REASON]: error } : undefined}
    >
      {isLoading ? (
        <View style={styles.contentCt}>
          <Loader />
          <Text style={styles.contentTitle}>{t('We are busy updating your email address')}</Text>
        </View>
      ) : null}
      {!isLoading && error ? (
        <View style={[styles.modalContentWrapper, dialogColumn]}>
          <Text role="alert" style={styles.contentTitle}>
            {t('Oops, something went wrong')}
          </Text>
          <Button
            analyticsName={AnalyticsEvents.UPDATE_EMAIL_ERROR_RETRY}
            containerStyle={styles.buttonContainer}
            onPress={tryAgain}
            style={styles.retryButton}
          >
            {TRY_AGAIN}
          </Button>
          <View style={styles.footerMargin} />
        </View>
      ) : null}
    </OrvoModal>
  );
};

/*
 * Ends the password reset: it confirms that the new password exists and offers a single button
 * that leads to signing in. Nothing is requested here, so the button is never busy and no error is
 * shown.
 */
import { AnalyticsDefinitions } from '../../../analytics';
import { Submit } from '../../../auth/verification/ui';
import { useTranslation } from '../../../i18n';
import { NavigationActions } from '../../navigation/actions';
import { Frame } from '../parts/Frame';
import { onEveryFocus, useGoOn } from '../parts/hooks';
import { view } from '../parts/reports';
import { screenSheet } from '../parts/style';

const useResetPasswordSuccessModalStyles = screenSheet('ResetPasswordSuccessModal');

const ResetPasswordSuccessModalAnalytics = { screenView: view('LOGIN_CREATE_SUCCESS_VIEW') };

const ResetPasswordSuccessModalHooks = {
  usePrepareComponent: onEveryFocus(ResetPasswordSuccessModalAnalytics.screenView),
  useSignIn: () => {
    const goOn = useGoOn();
    // No event is passed along, unlike the links of the other reset steps, since the Submit button
    // gets its own analyticsName. The reader isn't signed in by the reset and has to enter the new
    // password.
    return () => goOn(NavigationActions.navToSignIn());
  },
};

export const ResetPasswordSuccessModal = () => {
  const { t } = useTranslation('auth');
  const styles = useResetPasswordSuccessModalStyles();
  const signIn = ResetPasswordSuccessModalHooks.useSignIn();
  ResetPasswordSuccessModalHooks.usePrepareComponent();
  return (
    <Frame heading={t('Your password was created, now please sign in.')} icon="icon_trophy" styles={styles}>
      <Submit analyticsName={AnalyticsDefinitions.Event.LOGIN_LINK} isBusy={false} onPress={signIn} styles={styles}>
        {t('Sign in')}
      </Submit>
    </Frame>
  );
};

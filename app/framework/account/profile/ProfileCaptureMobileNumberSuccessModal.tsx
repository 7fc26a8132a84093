/*
 * Tells the reader that the details are verified, and offers one button, which logs its event and
 * calls `goOn` without naming a next screen.
 */
import { useTranslation } from '../../../i18n';
import { ProfileScreens } from '../../../ui';
import { OrvoButton } from '../../../ui/orvo/ui';
import { Frame } from '../parts/Frame';
import { onEveryFocus, useGoOn } from '../parts/hooks';
import { screenSheet } from '../parts/style';
import { Analytics } from './unwired';

const ids = ProfileScreens.testIds;

const useProfileCaptureMobileNumberSuccessModalStyles = screenSheet('ProfileCaptureMobileNumberSuccessModal');

const ProfileCaptureMobileNumberSuccessModalHooks = {
  usePrepareComponent: onEveryFocus(Analytics.ScreenViews.profileVerifySuccessView),
  // Nothing is passed to `goOn`, in contrast to the PIN step, which gives it a navigation and an
  // event.
  useReturnToOriginScreen: () => {
    const goOn = useGoOn();
    // The wrapper keeps out whatever the button hands to its press handler. Passed directly,
    // `goOn` could take that argument for an action.
    return () => goOn();
  },
};

/**
 * `useReturnToOriginScreen` is a hook although it is called among the props, so it has to run on
 * every render. Only the function it returns belongs to the press.
 */
export const ProfileCaptureMobileNumberSuccessModal = () => {
  const { t } = useTranslation('profile');
  const styles = useProfileCaptureMobileNumberSuccessModalStyles();
  ProfileCaptureMobileNumberSuccessModalHooks.usePrepareComponent();
  return (
    <Frame
      heading={t('Your details have been successfully verified.')}
      headingId={ids.PROFILE_VERIFICATION_MOBILE_NUMBER_TITLE}
      icon="icon_trophy"
      styles={styles}
    >
      <OrvoButton
        analyticsEvent={Analytics.Events.profileVerifySuccessContinue()}
        containerStyle={styles.submitContainer}
        label={t('Continue')}
        onPress={ProfileCaptureMobileNumberSuccessModalHooks.useReturnToOriginScreen()}
        testID={ids.PROFILE_VERIFY_SUCCESS_CONTINUE}
      />
    </Frame>
  );
};

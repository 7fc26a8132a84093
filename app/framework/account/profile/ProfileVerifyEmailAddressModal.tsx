/*
 * Shows the email address of a profile and offers to verify it or to update it instead. The
 * address arrives as a navigation parameter, and the same value is drawn in the box and given to
 * the submit. Submitting is an `unwired` operation that sends nothing, and the link for updating
 * calls `goOn` without a destination. The button's event is the only trace that a submit leaves.
 */
import { Text, View } from 'react-native';
import { useTranslation } from '../../../i18n';
import { ProfileScreens } from '../../../ui';
import { OrvoButton, OrvoLink } from '../../../ui/orvo/ui';
import { Frame, prefixed } from '../parts/Frame';
import { onEveryFocus, useFlow, useGoOn, useParam } from '../parts/hooks';
import { pieces, screenSheet } from '../parts/style';
import { Analytics, restingFlow, unwired } from './unwired';

const ids = ProfileScreens.testIds;

/**
 * `addressBox` and `address` extend shared pieces, and their own margins and height come last so
 * that they win. The minimum height keeps the address line at 20 or more even when its text is
 * blank.
 */
const useProfileVerifyEmailAddressModalStyles = screenSheet('ProfileVerifyEmailAddressModal', {
  addressBox: { ...pieces.addressBox, marginTop: 16, marginBottom: 16 },
  address: { ...pieces.address, minHeight: 20 },
});

const ProfileVerifyEmailAddressModalHooks = {
  usePrepareComponent: onEveryFocus(Analytics.ScreenViews.profileVerifyEmailView),
  useSubmitEmail: unwired<[emailAddress: string]>(),
  // Returns a function of no arguments, so nothing from the link's press reaches `goOn` as an
  // action.
  useNavToUpdateEmail: () => {
    const goOn = useGoOn();
    return () => goOn();
  },
};

/**
 * Two hooks are called inside the markup: `useFlow` for the button and `useNavToUpdateEmail` for
 * the link. Drawing either control conditionally would change the order of hooks between renders,
 * so they would first have to move up here.
 */
export const ProfileVerifyEmailAddressModal = () => {
  const { t } = useTranslation('profile');
  const styles = useProfileVerifyEmailAddressModalStyles();
  // Read only, as this screen has no field: a different address can come only with new parameters.
  const emailAddress = useParam('emailAddress');
  const submit = ProfileVerifyEmailAddressModalHooks.useSubmitEmail();
  ProfileVerifyEmailAddressModalHooks.usePrepareComponent();
  return (
    <Frame
      heading={t('Verify email address')}
      icon="icon_nav_contact"
      message={t('Verifying your email address helps secure your profile and allows for easy password reset.')}
      messageId={ids.PROFILE_VERIFICATION_LANDING_MESSAGE}
      styles={styles}
    >
      <View style={styles.addressBox}>
        <Text style={styles.note}>{t('Current email address:')}</Text>
        <Text style={styles.address} testID={prefixed(ids.PROFILE_VERIFICATION_LANDING_EMAIL)}>
          {emailAddress}
        </Text>
      </View>
      <OrvoButton
        analyticsEvent={Analytics.Events.emailSubmit()}
        isLoading={useFlow(restingFlow).isBusy}
        label={t('Continue')}
        onPress={() => submit(emailAddress)}
        testID={ids.PROFILE_VERIFICATION_LANDING_SUBMIT}
      />
      <OrvoLink
        label={t('Update email address instead')}
        onPress={ProfileVerifyEmailAddressModalHooks.useNavToUpdateEmail()}
        testID={prefixed(ids.PROFILE_VERIFICATION_LANDING_UPDATE_TOGGLE)}
        textStyle={styles.smallLink}
      />
    </Frame>
  );
};

/*
 * Asks for a mobile number to verify a profile, with links to the terms and the privacy policy in
 * the footer. `NumberForm` holds the number and its verdict and passes them to the render function
 * here, which draws the error line and the button. The button and the keyboard share one `submit`.
 * That operation and both links come from `unwired`, so pressing them changes nothing beyond the
 * button's analytics event.
 */
import { Text } from 'react-native';
import { Trans, useTranslation } from '../../../i18n';
import { ProfileScreens, Themed } from '../../../ui';
import { OrvoButton } from '../../../ui/orvo/ui';
import { ErrorLine, Frame, prefixed } from '../parts/Frame';
import { onEveryFocus, useFlow } from '../parts/hooks';
import { event, view } from '../parts/reports';
import { NumberForm } from '../parts/steps';
import { pieces, screenSheet } from '../parts/style';
import { restingFlow, unwired } from './unwired';

const ids = ProfileScreens.testIds;
const { Colors, FontSizes } = Themed;

/**
 * These two entries join the common ones of `screenSheet`. Each spreads a shared piece first and
 * its own values after it, so the grey colour wins over any that the piece has.
 */
const useProfileCaptureMobileNumberModalStyles = screenSheet('ProfileCaptureMobileNumberModal', {
  footer: { ...pieces.note, fontSize: FontSizes.small, color: Colors.greyedText, marginVertical: 8 },
  footerLink: { ...pieces.smallLink, color: Colors.greyedText },
});

const ProfileCaptureMobileNumberModalAnalytics = {
  screenView: view('PROFILE_VERIFY_VIEW'),
  onSubmitMobileNumber: event('MOBILE_SUBMIT'),
};

/**
 * The type arguments of `unwired` fix what each operation accepts. `useSubmitMobileNumber` takes
 * the number and the verdict in the order in which `NumberForm` gives them, which lets it be
 * passed straight on as `onSubmit`.
 */
const ProfileCaptureMobileNumberModalHooks = {
  usePrepareComponent: onEveryFocus(ProfileCaptureMobileNumberModalAnalytics.screenView),
  useSubmitMobileNumber: unwired<[mobileNumber: string, isValid: boolean]>(),
  useNavigateToTermsAndConditions: unwired(),
  useNavigateToPrivacyPolicy: unwired(),
};

export const ProfileCaptureMobileNumberModal = () => {
  const { t } = useTranslation('profile');
  const styles = useProfileCaptureMobileNumberModalStyles();
  const { isBusy, errorMessage } = useFlow(restingFlow);
  // Reached by two ways: the button is disabled until the number is valid, but the keyboard passes
  // an invalid one through with `isValid` false.
  const submit = ProfileCaptureMobileNumberModalHooks.useSubmitMobileNumber();
  const toTerms = ProfileCaptureMobileNumberModalHooks.useNavigateToTermsAndConditions();
  const toPrivacyPolicy = ProfileCaptureMobileNumberModalHooks.useNavigateToPrivacyPolicy();
  // Makes an element without text, because `Trans` fills it with the words between the matching
  // tags. The keys of `components` have to agree with the tags in `i18nKey`: 2 wraps 'Terms' and 6
  // wraps 'Privacy policy', both inside 0. A translation that renumbers its tags would lose its
  // links.
  const link = (open: () => void) => <Text onPress={open} role="link" style={styles.footerLink} />;
  ProfileCaptureMobileNumberModalHooks.usePrepareComponent();
  return (
    <Frame
      heading={t('Enter mobile number')}
      headingId={ids.PROFILE_VERIFICATION_MOBILE_NUMBER_TITLE}
      icon="cellphone"
      message={t('Your mobile number helps secure your profile and allows for easy password reset.')}
      messageId={ids.PROFILE_VERIFICATION_MOBILE_NUMBER_MESSAGE}
      styles={styles}
    >
      <NumberForm
        inputId={ids.PROFILE_VERIFICATION_MOBILE_NUMBER_INPUT}
        label={t('Mobile number')}
        labelId={ids.PROFILE_VERIFICATION_MOBILE_NUMBER_LABEL}
        onSubmit={submit}
        styles={styles}
      >
        {(mobileNumber, isValid) => (
          <>
            <ErrorLine styles={styles} text={errorMessage} />
            <OrvoButton
              analyticsEvent={ProfileCaptureMobileNumberModalAnalytics.onSubmitMobileNumber()}
              containerStyle={styles.submitContainer}
              disabled={!isValid}
              isLoading={isBusy}
              label={t('Next')}
              onPress={() => submit(mobileNumber, isValid)}
              testID={ids.PROFILE_VERIFICATION_MOBILE_NUMBER_SUBMIT}
            />
          </>
        )}
      </NumberForm>
      <Text style={styles.footer} testID={prefixed(ids.PROFILE_VERIFICATION_FOOTER_TEXT)}>
        <Trans
          components={{ 0: <Text />, 2: link(toTerms), 6: link(toPrivacyPolicy) }}
          i18nKey={'<0>Opt out of communication at any time. \n<2>Terms</2> and <6>Privacy policy</6></0>'}
          t={t}
        />
      </Text>
    </Frame>
  );
};

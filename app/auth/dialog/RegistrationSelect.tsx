/*
 * Offers the ways to register: with an e-mail address or with an Apple, Facebook or Google
 * account. The e-mail way hands the address to dialog.onEmailSelect and asks for no password yet,
 * while a social button calls register at once. AuthDialog uses this body for both the general and
 * the feature sign-up mode, and the promo on top follows the target in the store.
 */
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { TermsAndPrivacy } from '../../subscription/ui';
import { createIdFromPrefix, profileSubScreensTestIds, Themed, ThemeManager, useStyle } from '../../ui';
import { StyledText, TrackedTouchable } from '../../ui/ui';
import { someSocialAuthProvidersAreEnabled } from '../identity/providers';
import { FeaturePromo } from '../promo/FeaturePromo';
import { RegistrationMode } from '../reader/claims';
import { selectTarget } from '../selectors';
import { SocialAuthButtons } from '../social/SocialAuthButtons';
import { useRegister } from '../UserReaders';
import { RegisterWithEmail } from './RegisterWithEmail';
import type { Dialog } from './useAuthDialog';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * The signIn row may wrap, so with a long translation or a large font the link moves to the next
 * line instead of being squeezed. The line under the link is a bottom border, not a text
 * decoration.
 */
const STYLE = ThemeManager.defineComponent('auth.RegistrationSelect', {
  container: { paddingHorizontal: 16, paddingBottom: 24 },
  terms: { marginTop: 16 },
  socialSignUp: { marginTop: 24, marginBottom: 12, textAlign: 'center', fontSize: FontSizes.medium },
  signIn: { marginTop: 24, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', alignItems: 'center' },
  signInText: { fontSize: FontSizes.h5 },
  signInLink: {
    ...FontStyles.bold,
    fontSize: FontSizes.h5,
    color: Colors.textDark,
    borderBottomWidth: 1,
    borderColor: Colors.textDark,
  },
});

/** The first step of a registration: by social account or by e-mail. */
export const RegistrationSelect = ({ dialog }: { dialog: Dialog }) => {
  const { t } = useTranslation('profileSubScreens');
  const styles = useStyle(STYLE);
  // The target is read from the store directly and is not part of dialog, so the promo updates
  // without AuthDialog passing anything on.
  const target = useSelector(selectTarget);
  // The social buttons call this with a mode alone; a registration by e-mail also has to give the
  // address and the password.
  const register = useRegister();
  // The words above the social buttons appear only if some provider is enabled, whereas
  // SocialAuthButtons is rendered in either case. The address and its setter are passed straight
  // through, so the typed text is held by the dialog and not by this body.
  return (
    <View style={styles.container}>
      <FeaturePromo feature={target} />
      <View style={styles.terms}>
        <TermsAndPrivacy isTextDark />
      </View>
      <RegisterWithEmail
        email={dialog.email}
        error={dialog.error}
        onEmailSelect={dialog.onEmailSelect}
        setEmail={dialog.setEmail}
      />
      {someSocialAuthProvidersAreEnabled() ? (
        <StyledText style={styles.socialSignUp}>{t('Or sign up with')}</StyledText>
      ) : null}
      <SocialAuthButtons
        appleAnalyticsName={AnalyticsEvents.REGISTER_APPLE}
        applePress={() => register({ mode: RegistrationMode.Apple })}
        facebookAnalyticsName={AnalyticsEvents.REGISTER_FACEBOOK}
        facebookPress={() => register({ mode: RegistrationMode.Facebook })}
        googleAnalyticsName={AnalyticsEvents.REGISTER_GOOGLE}
        googlePress={() => register({ mode: RegistrationMode.Google })}
        isIconOnly
      />
      <View style={styles.signIn}>
        <StyledText style={styles.signInText}>{`${t('Already have a profile?')} `}</StyledText>
        <TrackedTouchable
          analyticsName={AnalyticsEvents.SIGN_IN_LINK}
          hitSlop={12}
          onPress={dialog.goToSignIn}
          testID={createIdFromPrefix(profileSubScreensTestIds.SIGN_UP_EMAIL_BUTTON)}
        >
          <Text style={styles.signInLink}>{t('Sign in')}</Text>
        </TrackedTouchable>
      </View>
    </View>
  );
};

/*
 * Shows a signed-in reader the address they use, on a card, and below it at most one call to
 * action. The subscription standing comes from the parent, while the verification state is read
 * from the store. The card also hands the address to `AppleEmailExplainer`, which decides for
 * itself whether to appear.
 */
import { Text, View } from 'react-native';
import { PostAuthTarget } from '../../auth';
import { useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { isEmailAddressVerified, isMobileNumberVerified } from '../selectors';
import { AppleEmailExplainer } from './AppleEmailExplainer';
import { SignUpCallToAction, UpdateBillingCTA, VerifyContactDetailsCTA } from './callsToAction';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('SignedInHeader', {
  card: {
    margin: 10,
    marginBottom: 0,
    padding: 16,
    borderRadius: 2,
    backgroundColor: Colors.primaryLight,
    boxShadow: '0 1px 2px rgba(33, 33, 33, 0.12)',
  },
  label: {
    ...FontStyles.regular,
    fontSize: FontSizes.medium,
    lineHeight: 20,
    color: Colors.separator,
    textAlign: 'center',
  },
  address: { ...FontStyles.bold, fontSize: FontSizes.h4, lineHeight: 24, color: Colors.textDark, textAlign: 'center' },
  explainer: {
    ...FontStyles.regular,
    marginTop: 8,
    fontSize: FontSizes.h5,
    color: Colors.textDark,
    textAlign: 'center',
    textDecorationLine: 'underline',
  },
});

/**
 * `SignedInHeader` takes these two props as a rest object and passes them on untouched, so a field
 * added here reaches `SignedInHeaderCTA` without further wiring.
 */
interface Standing {
  subscribed: boolean;
  suspended: boolean;
}

const useIsUserEmailAddressVerified = () => useSelector(isEmailAddressVerified);
const useIsUserMobileNumberVerified = () => useSelector(isMobileNumberVerified);

/** The one step that matters most to this reader. */
const SignedInHeaderCTA = ({ subscribed, suspended }: Standing) => {
  // Both selectors are read before the first return, so a suspended reader's render calls the same
  // hooks as any other.
  const mobileNumberVerified = useIsUserMobileNumberVerified();
  const emailAddressVerified = useIsUserEmailAddressVerified();
  // The order of these tests is the priority. A suspended reader with an unverified number sees
  // only the billing notice; one in good standing with neither contact verified is asked for the
  // mobile number first, and for the e-mail address once that is done.
  if (suspended) return <UpdateBillingCTA />;
  if (!mobileNumberVerified) return <VerifyContactDetailsCTA mode="mobile" />;
  if (!emailAddressVerified) return <VerifyContactDetailsCTA mode="email" />;
  // Reached only with both contacts verified: a subscriber then sees nothing more, anyone else the
  // offer.
  return subscribed ? null : <SignUpCallToAction feature={PostAuthTarget.MY_PROFILE_DETAILS} />;
};

/** `username` is the reader's e-mail address. */
export const SignedInHeader = ({ username, ...standing }: Standing & { username: string }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('widgets');
  return (
    <>
      <View style={styles.card}>
        <Text style={styles.label}>{t('Signed in as:')}</Text>
        <Text style={styles.address}>{username}</Text>
        <AppleEmailExplainer email={username} style={styles.explainer} />
      </View>
      <SignedInHeaderCTA {...standing} />
    </>
  );
};

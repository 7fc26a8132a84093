/*
 * Fills the place of a screen with an invitation to sign up: the promotion, a button and, for
 * those who have a profile already, a link to sign in. The same feature goes to FeaturePromo and
 * to SignUpForFreeButton, so the text shown and the target of the button belong together.
 * SignInLink gets no feature and keeps its defaults.
 */
import { Text, View } from 'react-native';
import { useTranslation } from '../../i18n';
import type { RouteAction } from '../../navigation';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Space } from '../../ui/ui';
import { SignInLink } from '../prompts/SignInLink';
import { SignUpForFreeButton } from '../prompts/SignUpForFreeButton';
import { FeaturePromo } from './FeaturePromo';

const { Colors, FontStyles } = Themed;

/**
 * The column is at most 420 wide and centred: in a width of 390 it takes all of it, in one of 800
 * it leaves 190 free on either side.
 */
const STYLE = ThemeManager.defineComponent('SignedOutPromo', {
  wrap: { flex: 1, backgroundColor: Colors.backgroundDefault },
  container: { width: '100%', maxWidth: 420, alignSelf: 'center', paddingVertical: 50, paddingHorizontal: 20 },
  // The button keeps 8 free at its right, for a neighbour that it doesn't have here.
  button: { marginRight: -8 },
  signInLinkContainer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    alignItems: 'center',
    paddingBottom: 8,
  },
  text: { ...FontStyles.regular, fontSize: 13, lineHeight: 18, color: Colors.link },
});

/** Takes the place of a feature's screen while nobody is signed in. */
export const SignedOutPromo = ({ feature }: { feature: RouteAction }) => {
  const { t } = useTranslation('auth');
  const styles = useStyle(STYLE);
  return (
    <View style={styles.wrap}>
      <View style={styles.container}>
        <FeaturePromo feature={feature} />
        <Space height={30} />
        <View style={styles.button}>
          <SignUpForFreeButton feature={feature} />
        </View>
        <Space height={20} />
        <View style={styles.signInLinkContainer}>
          <Text style={styles.text}>{t('Already have a profile?')}</Text>
          <SignInLink />
        </View>
      </View>
    </View>
  );
};

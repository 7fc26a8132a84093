/*
 * Renders a boxed notice whose last words start a message to subscription support. It does not
 * check the subscription itself, so whoever places it decides when it applies.
 */
import { Text, View } from 'react-native';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { writeTo } from '../mails';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * `link` sets only the underline, because a nested `Text` inherits font and colour from the one
 * around it.
 */
const STYLE = ThemeManager.defineComponent('supportEmailLink', {
  box: {
    marginTop: 16,
    marginBottom: 8,
    padding: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.suspendedDark,
    backgroundColor: Colors.suspendedLight,
  },
  text: {
    ...FontStyles.bold,
    fontSize: FontSizes.small,
    lineHeight: 18,
    color: Colors.suspendedDark,
    textAlign: 'center',
  },
  link: { textDecorationLine: 'underline' },
});

/** Tells a reader that their subscription is paused, and whom to ask. */
export const SupportEmailLink = () => {
  const styles = useStyle(STYLE);
  // The sentence is split into two texts so that its end can be pressed. The first ends in a
  // space, without which "or" and "email us." would run together.
  const { t } = useTranslation('billing');
  return (
    <View style={styles.box}>
      <Text style={styles.text}>
        {t(
          'Your subscription has been paused after unsuccessful attempts at processing your last payment. If you have enquiries about payment or need to update your payment information, please get in touch with our call center or ',
        )}
        <Text accessibilityRole="link" onPress={() => writeTo('subsSupport')} style={styles.link}>
          {t('email us.')}
        </Text>
      </Text>
    </View>
  );
};

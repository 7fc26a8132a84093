/*
 * Draws an underlined link that asks for the password reset when pressed, under an analytics name
 * of its own. It takes no props, so its label and look are fixed here, unlike the link that
 * `ErrorView` is given.
 */
import { Text } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useTranslation } from '../../i18n';
import { createIdFromPrefix, profileSubScreensTestIds, Themed, ThemeManager, useStyle } from '../../ui';
import { TrackedTouchable } from '../../ui/ui';
import { requestForgotPassword } from '../dialog/useAuthDialog';

/**
 * In a column, `alignSelf` keeps the touchable as narrow as its text; stretched, it would take
 * presses across the whole row.
 */
const STYLE = ThemeManager.defineComponent('kvPasswordLink', {
  container: { alignSelf: 'flex-end' },
  text: {
    ...Themed.FontStyles.regular,
    fontSize: Themed.FontSizes.medium,
    color: Themed.Colors.textDark,
    textDecorationLine: 'underline',
  },
});

/** Leaves the dialog it stands in for the one that resets a password. */
export const KvForgotPasswordLink = () => {
  const { t } = useTranslation('auth');
  const styles = useStyle(STYLE);
  return (
    <TrackedTouchable
      analyticsName={AnalyticsEvents.FORGOT_PASSWORD_LINK}
      hitSlop={4}
      onPress={requestForgotPassword}
      style={styles.container}
      testID={createIdFromPrefix(profileSubScreensTestIds.SIGN_IN_FORGOT_PASSWORD_LINK)}
    >
      <Text style={styles.text}>{t('Forgot password?')}</Text>
    </TrackedTouchable>
  );
};

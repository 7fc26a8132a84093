/*
 * Shows at most one notice under a password: the way to a new one if that is asked for, otherwise
 * the error as text, otherwise nothing. The form decides which through its props, and no state is
 * kept here. Both notices are polite live regions, so Android's screen reader announces them
 * without cutting off what it is saying.
 */
import type { ComponentType } from 'react';
import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { useTranslation } from '../../i18n';
import { createIdFromPrefix, profileSubScreensTestIds } from '../../ui';
import { useSignInFormStyle } from './style';

export interface ForgotPasswordLinkProps {
  label: string;
  styleOverride?: StyleProp<TextStyle>;
}

interface ErrorViewProps {
  shouldShowForgotPassword?: boolean;
  error?: unknown;
  /** The form's own way to a new password. */
  ForgotPasswordLink?: ComponentType<ForgotPasswordLinkProps>;
}

/** What went wrong with a password, or the way out for a reader who no longer knows it. */
export const ErrorView = ({ shouldShowForgotPassword, error, ForgotPasswordLink }: ErrorViewProps) => {
  const { t } = useTranslation('profileSubScreens');
  const styles = useSignInFormStyle();
  // The flag alone isn't enough: without a link component the error below gets its turn. When both
  // are there, an `error` passed along with them stays hidden.
  if (shouldShowForgotPassword && ForgotPasswordLink) {
    return (
      <View accessibilityLiveRegion="polite" style={styles.errorCt}>
        <Text style={styles.errorText}>{t("Looks like you're unsure of your password.")}</Text>
        <View style={styles.resetPasswordContainer}>
          <Text style={styles.errorText}>{t('You can ')}</Text>
          <ForgotPasswordLink label={t('reset it here.')} styleOverride={styles.errorAction} />
        </View>
      </View>
    );
  }
  // An empty string counts as no error too, so clearing it takes away the box with its margin.
  if (!error) return null;
  return (
    <View accessibilityLiveRegion="polite" style={styles.errorCt}>
      <Text style={styles.errorText} testID={createIdFromPrefix(profileSubScreensTestIds.SIGN_IN_FORM_ERROR_FIELD)}>
        {String(error)}
      </Text>
    </View>
  );
};

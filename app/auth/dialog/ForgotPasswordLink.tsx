/*
 * Draws the forgotten password link that SignInForm puts beside its password field and hands to
 * ErrorView; it calls the requestForgotPassword exported by the hook's module, so it needs no
 * dialog prop.
 */
import { Text } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { createIdFromPrefix, profileSubScreensTestIds } from '../../ui';
import { TrackedTouchable } from '../../ui/ui';
import type { ForgotPasswordLinkProps } from '../password/ErrorView';
import { useSignInFormStyle } from '../password/style';
import { requestForgotPassword } from './useAuthDialog';

/**
 * styleOverride stands last in the style array, so its values win over the default link style.
 */
export const ForgotPasswordLink = ({ label, styleOverride }: ForgotPasswordLinkProps) => (
  <TrackedTouchable
    analyticsName={AnalyticsEvents.FORGOT_PASSWORD_LINK}
    hitSlop={{ top: 12, bottom: 6, left: 12, right: 12 }}
    onPress={requestForgotPassword}
    testID={createIdFromPrefix(profileSubScreensTestIds.SIGN_IN_FORGOT_PASSWORD_LINK)}
  >
    <Text style={[useSignInFormStyle().forgotPasswordLink, styleOverride]}>{label}</Text>
  </TrackedTouchable>
);

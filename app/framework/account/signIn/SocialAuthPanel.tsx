/*
 * Draws a row of round buttons, one per provider, that start a sign-in with that provider. The
 * panel builds an analytics event from its mode and the provider and passes it down with a shared
 * busy flag. Each button asks its hook to turn the provider key into an icon, a theme colour and a
 * press handler, which sends the matching `AuthActions` request. The flow behind
 * `AuthSelectors.signInInfo` ties the buttons together: while it is busy, the whole row is
 * disabled.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { View } from 'react-native';
import type { Action } from '../../../core';
import { ThemeManager, useStyle, useTheme } from '../../../ui';
import { OrvoPressable } from '../../../ui/orvo/ui';
import { AuthActions, AuthSelectors } from '../../auth';
import { useFlow, useSend } from '../parts/hooks';
import { event } from '../parts/reports';

/**
 * The provider values double as keys into `providers` and into the theme's `colors`, so a new
 * provider needs an entry in both.
 */
export const SocialAuthButtonTypes = {
  SocialAuthMode: { SignIn: 0, Register: 1 },
  SocialAuthProvider: { Apple: 'apple', Google: 'google', Facebook: 'facebook' },
} as const;
export const { SocialAuthMode, SocialAuthProvider } = SocialAuthButtonTypes;
export type SocialAuthMode = (typeof SocialAuthMode)[keyof typeof SocialAuthMode];
export type SocialAuthProvider = (typeof SocialAuthProvider)[keyof typeof SocialAuthProvider];

const PANEL = ThemeManager.defineComponent('SocialAuthPanel', {
  row: { flexDirection: 'row', justifyContent: 'center', columnGap: 24, marginBottom: 12 },
});
const BUTTON = ThemeManager.defineComponent('SocialAuthButton', {
  badge: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.5 },
});

/**
 * The keys must keep the pattern errand, `With`, maker, because the panel puts them together from
 * those parts.
 */
const SocialAuthPanelAnalytics = {
  signInWithApple: event('LOGIN_APPLE'),
  signInWithGoogle: event('LOGIN_GOOGLE'),
  signInWithFacebook: event('LOGIN_FACEBOOK'),
  registerWithApple: event('REGISTER_APPLE'),
  registerWithGoogle: event('REGISTER_GOOGLE'),
  registerWithFacebook: event('REGISTER_FACEBOOK'),
};

/**
 * `maker` is the capitalised half of names built at run time: 'google' leads to
 * `AuthActions.signInWithGoogle`. `as const` keeps the literal types, so the compiler can check
 * the built names.
 */
const providers = {
  apple: { maker: 'Apple', icon: 'apple' },
  google: { maker: 'Google', icon: 'google' },
  facebook: { maker: 'Facebook', icon: 'facebook-square' },
} as const;

const SocialAuthButtonHooks = {
  /** The request has no `onSuccess`: the screen stays open. */
  useSocialButtonData: (provider: SocialAuthProvider) => {
    const send = useSend(AuthSelectors.signInInfo);
    const { maker, icon } = providers[provider];
    const onPress = () => send(AuthActions[`signInWith${maker}`]({}));
    return { onPress, icon, backgroundColor: useTheme().colors[provider] };
  },
};

interface SocialAuthButtonProps {
  authProvider: SocialAuthProvider;
  disabled: boolean;
  analyticsEvent: Action;
}

/**
 * `rest` takes `disabled` and `analyticsEvent` on to the pressable; `disabled` is read here as
 * well, to dim the badge.
 */
const SocialAuthButton = ({ authProvider, ...rest }: SocialAuthButtonProps) => {
  const styles = useStyle(BUTTON);
  const { colors } = useTheme();
  const { onPress, icon, backgroundColor } = SocialAuthButtonHooks.useSocialButtonData(authProvider);
  return (
    <OrvoPressable {...rest} accessibilityLabel={`Sign in with ${providers[authProvider].maker}`} onPress={onPress}>
      <View style={[styles.badge, { backgroundColor }, rest.disabled && styles.disabled]}>
        <FontAwesome aria-hidden color={colors.socialIconColor} name={icon} size={18} />
      </View>
    </OrvoPressable>
  );
};

/** All three on every phone. Signing up with one is signing in with it: the mode only names the event. */
export const SocialAuthPanel = ({ mode }: { mode: SocialAuthMode }) => {
  const { isBusy } = useFlow(AuthSelectors.signInInfo);
  // Register with 'google' gives the key `registerWithGoogle`, and so the event REGISTER_GOOGLE.
  const errand = mode === SocialAuthMode.SignIn ? 'signIn' : 'register';
  return (
    <View style={useStyle(PANEL).row}>
      {Object.values(SocialAuthProvider).map((provider) => (
        <SocialAuthButton
          analyticsEvent={SocialAuthPanelAnalytics[`${errand}With${providers[provider].maker}`]()}
          authProvider={provider}
          disabled={isBusy}
          key={provider}
        />
      ))}
    </View>
  );
};

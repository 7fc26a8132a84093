/*
 * Chooses how a signed-in person proves who they are before their profile is deleted, going by the
 * provider in their identity token. A lookup in providerMap splits the cases: a password field, a
 * request to log into a social account, or just the error when the provider is unknown. Nothing is
 * sent from here. The password, the error and the loading state belong to the parent, which also
 * holds the button that starts the check.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { AuthProviderType, displayTextFromProviderMap, providerMap } from '../../auth';
import { KvForgotPasswordLink, KvPasswordField, PasswordErrorView } from '../../auth/ui';
import { useTranslation } from '../../i18n';
import { ThemeManager, useStyle, useTheme } from '../../ui';
import { DPHeader, DPParagraph, plainText } from './kit';

const STYLE = ThemeManager.defineComponent('DPEnterPassword', { block: { gap: 8 }, text: plainText });

interface DPReauthProps {
  /** The provider that the identity token names, such as "google.com". */
  signInType: string;
  reAuthError: string;
  reAuthLoading: boolean;
  password: string;
  setPassword: (password: string) => void;
}

/** "google" for "google.com"; nothing for a password, and for a provider that the app doesn't know. */
export const socialProviderOf = (signInType: string) => {
  const provider = providerMap[signInType];
  // An unknown provider is already undefined at this point, so both excluded cases come out falsy
  // and callers can test the result directly.
  return provider === AuthProviderType.Email ? undefined : provider;
};

/**
 * Typing is locked while the check runs, so the password on screen stays the one that was
 * submitted. The same error goes to the field and to the view under it.
 */
const DPEnterPassword = ({ password, setPassword, reAuthError, reAuthLoading }: DPReauthProps) => {
  const { t } = useTranslation('profile');
  return (
    <View style={useStyle(STYLE).block}>
      <DPParagraph text={t('Please enter your password to delete your profile.')} />
      <KvPasswordField
        editable={!reAuthLoading}
        error={reAuthError}
        firstInteractionLoggedEvent={AnalyticsEvents.PASSWORD_INTERACTED}
        link={<KvForgotPasswordLink />}
        onChangeText={setPassword}
        placeholder={t('Password')}
        value={password}
      />
      <PasswordErrorView error={reAuthError} />
    </View>
  );
};

const DPSocialAuth = ({ signInType, reAuthError }: DPReauthProps) => {
  const { text } = useStyle(STYLE);
  const { t } = useTranslation('profile');
  return (
    <View style={useStyle(STYLE).block}>
      <DPHeader title={t('Verify your account to delete your profile.')} type="section" />
      <Text style={text}>
        {t(
          "Log into the {{ providerName }} account that you signed up with to confirm it's you. Once confirmed your profile will be deleted.",
          { providerName: displayTextFromProviderMap(signInType) },
        )}
      </Text>
      <PasswordErrorView error={reAuthError} />
    </View>
  );
};

/** The reader proves once more that the profile is theirs. */
export const DPReauth = (props: DPReauthProps) => {
  // This test has to come first. Once the social providers are handled, a hit in providerMap can
  // only be the email type, so the next line needs no comparison.
  if (socialProviderOf(props.signInType)) return <DPSocialAuth {...props} />;
  if (providerMap[props.signInType]) return <DPEnterPassword {...props} />;
  return <PasswordErrorView error={props.reAuthError} />;
};

export const ProviderIcon = ({ signInType, disabled }: { signInType: string; disabled: boolean }) => {
  const { colors } = useTheme();
  // The provider's value doubles as the glyph name, so a new social provider needs a value that
  // FontAwesome has a glyph for.
  const name = socialProviderOf(signInType);
  return name ? (
    <FontAwesome aria-hidden color={disabled ? colors.disabled : colors.textDark} name={name} size={18} />
  ) : null;
};

/*
 * Draws the buttons for signing in through Apple, Google or Facebook, stacked with text or as a
 * row of icons. A table of brands feeds one factory, which makes the three exported button
 * components, and the combined component decides which of them to show. Google and Facebook depend
 * on the store's word that the provider is enabled, and Apple depends on the device as well. The
 * sign-in itself is left to the press handlers that the parent passes in.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { device } from '../../../platform/device';
import { useSelector } from '../../core';
import { Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Button, type ButtonProps } from '../../ui/ui';
import { isProviderEnabled } from '../identity/providers';
import { AuthProviderType } from '../reader/claims';

const { Colors } = Themed;

const STYLE = ThemeManager.defineComponent('auth.SocialAuthButtons', {
  containerForIconButtons: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  socialButton: { flex: 1, marginBottom: 8 },
  iconButton: { width: 44, padding: 0, marginHorizontal: 12 },
  googleButton: { backgroundColor: Colors.google },
  facebookButton: { backgroundColor: Colors.facebook },
  appleButton: { backgroundColor: Colors.primaryDark },
  buttonText: { fontSize: 17, color: Colors.primaryLight },
});

const SIGN_IN_WITH = 'Sign in with';

interface SocialButtonProps extends Omit<ButtonProps, 'style'> {
  isIconOnly?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The maker's name. */
  label?: string;
}

/**
 * `as const` keeps each `glyph` and `look` a literal type, which lets them index the icon set and
 * the styles below. A new brand needs a `look` that exists in STYLE.
 */
const brands = {
  apple: { label: 'Apple', glyph: 'apple', size: 18, look: 'appleButton' },
  google: { label: 'Google', glyph: 'google', size: 17, look: 'googleButton' },
  facebook: { label: 'Facebook', glyph: 'facebook-square', size: 17, look: 'facebookButton' },
} as const;

/**
 * Meant to be called once per brand at module level. Called during a render, it would give React a
 * new component type each time, and the button would be mounted afresh.
 */
const brandButton =
  (brand: keyof typeof brands) =>
  ({ isIconOnly, style, label = brands[brand].label, ...rest }: SocialButtonProps) => {
    const styles = useStyle(STYLE);
    const { colors } = useTheme();
    const { glyph, size, look } = brands[brand];
    // The order of props matters: `rest` follows the accessibility label, so a caller can replace
    // that, but precedes the colour, container, icon and text style, which stay the brand's. With
    // icons only there is no visible text, and the accessibility label alone names the brand.
    return (
      <Button
        accessibilityLabel={`${SIGN_IN_WITH} ${label}`}
        {...rest}
        backgroundColor={styles[look].backgroundColor}
        containerStyle={isIconOnly ? styles.iconButton : styles.socialButton}
        icon={<FontAwesome color={colors.primaryLight} name={glyph} size={size} />}
        style={[style]}
        textStyle={styles.buttonText}
      >
        {isIconOnly ? undefined : `\u00a0\u00a0${SIGN_IN_WITH} ${label}`}
      </Button>
    );
  };

export const AppleButton = brandButton('apple');
export const GoogleButton = brandButton('google');
export const FacebookButton = brandButton('facebook');

interface SocialAuthButtonsProps {
  applePress: () => void;
  googlePress: () => void;
  facebookPress: () => void;
  disabled?: boolean;
  isIconOnly?: boolean;
  appleAnalyticsName?: string;
  googleAnalyticsName?: string;
  facebookAnalyticsName?: string;
}

/** Apple's own sign-in came with iOS 13. */
const knowsApple = () => device.os === 'ios' && Number.parseInt(device.facts().systemVersion, 10) >= 13;

/** The social accounts that a reader may sign in with here. */
export const SocialAuthButtons = (props: SocialAuthButtonsProps) => {
  const { disabled, isIconOnly } = props;
  const styles = useStyle(STYLE);
  // The hook stands left of `&&` so that it runs on every render whatever the device is. The
  // version check compares the major number: "12.5" parses to 12 and hides the button, "13.1"
  // parses to 13 and shows it.
  const hasApple = useSelector(isProviderEnabled(AuthProviderType.Apple)) && knowsApple();
  const hasGoogle = useSelector(isProviderEnabled(AuthProviderType.Google));
  const hasFacebook = useSelector(isProviderEnabled(AuthProviderType.Facebook));
  const shared = { disabled, isIconOnly };
  // Without `isIconOnly` the View gets no style and stacks its children, as React Native does by
  // default.
  return (
    <View style={isIconOnly && styles.containerForIconButtons}>
      {hasApple ? (
        <AppleButton {...shared} analyticsName={props.appleAnalyticsName ?? 'apple'} onPress={props.applePress} />
      ) : null}
      {hasGoogle ? (
        <GoogleButton {...shared} analyticsName={props.googleAnalyticsName ?? 'google'} onPress={props.googlePress} />
      ) : null}
      {hasFacebook ? (
        <FacebookButton
          {...shared}
          analyticsName={props.facebookAnalyticsName ?? 'facebook'}
          onPress={props.facebookPress}
        />
      ) : null}
    </View>
  );
};

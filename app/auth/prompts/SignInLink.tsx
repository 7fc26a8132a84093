/*
 * Shows a "Sign in" text whose press is tracked. Left alone it calls navToSignIn and uses the
 * dialog's link style and its own analytics name and test ID, each of which a prop can replace.
 */
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { AnalyticsEvents, type AnalyticsParameters } from '../../analytics';
import { useTranslation } from '../../i18n';
import { createIdFromPrefix } from '../../ui';
import { TrackedTouchable } from '../../ui/ui';
import { useDialogStyle } from '../dialog/style';
import { navToSignIn } from '../entryPoints';

interface SignInLinkProps {
  /**
   * Replaces the default link style and isn't merged with it, so it has to give the full look of
   * the text.
   */
  customStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Where the link's frame can't grow with the reader's setting. */
  maxFontSizeMultiplier?: number;
  /**
   * Runs in place of navToSignIn and not before it.
   */
  customOnPress?: () => void;
  /**
   * The default steps in for undefined or null only; an empty name would be passed on as it is.
   */
  analyticsName?: string;
  analyticsParams?: AnalyticsParameters;
  testID?: string;
}

export const SignInLink = (props: SignInLinkProps) => {
  const styles = useDialogStyle();
  const { t } = useTranslation('auth');
  return (
    <View style={props.containerStyle}>
      <TrackedTouchable
        analyticsName={props.analyticsName ?? AnalyticsEvents.SIGN_IN_LINK}
        analyticsParams={props.analyticsParams}
        hitSlop={12}
        onPress={props.customOnPress ?? navToSignIn}
        testID={props.testID ?? createIdFromPrefix('signInLink')}
      >
        <Text maxFontSizeMultiplier={props.maxFontSizeMultiplier} style={props.customStyle ?? styles.signInLinkStyle}>
          {t('Sign in')}
        </Text>
      </TrackedTouchable>
    </View>
  );
};

/*
 * Composes one wrapping sentence from plain pieces of text and two links, to the terms and to the
 * privacy policy. Both addresses are read from the configuration when a link is pressed, not when
 * it is drawn, and are opened through `deepLink`. The caller may replace the opening words and
 * choose a darker colour, which is handed to the words and the links alike.
 */
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { configGet } from '../../core/config';
import { useTranslation } from '../../i18n';
import { deepLink } from '../../navigation/links';
import { type SheetEntry, Themed, ThemeManager, useStyle } from '../../ui';
import { TrackedTouchable } from '../../ui/ui';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * Shared by the words and the links, so that they have the same size and line height and read as
 * one sentence.
 */
const small: SheetEntry = { ...FontStyles.regular, fontSize: FontSizes.small, lineHeight: 20 };

/**
 * `darkText` holds a colour and nothing else. It comes last in the style arrays, so it replaces
 * the grey and leaves size and underline as they are.
 */
const STYLE = ThemeManager.defineComponent('TermsAndPrivacy', {
  termsContainer: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  iAgree: { ...small, color: Colors.greyedText },
  darkText: { color: Colors.textDark },
  termsLink: { ...small, color: Colors.greyedText, textDecorationLine: 'underline' },
});

interface LinkProps {
  text: string;
  onPress: () => void;
  analyticsName: string;
  isTextDark?: boolean;
}

/**
 * `rest` carries the press handler and the analytics name to the touchable. The touch area grows
 * by 12 above and below but not sideways, where it would reach over the neighbouring words.
 */
export const Link = ({ text, isTextDark, ...rest }: LinkProps) => {
  const styles = useStyle(STYLE);
  return (
    <TrackedTouchable accessibilityRole="link" hitSlop={{ top: 12, bottom: 12 }} {...rest}>
      <Text style={[styles.termsLink, isTextDark && styles.darkText]}>{text}</Text>
    </TrackedTouchable>
  );
};

interface TermsAndPrivacyProps {
  /** Ends in a blank. */
  textBeforeTerm?: string;
  isTextDark?: boolean;
}

/** Says that the terms and the privacy policy apply, with a way to both. */
export const TermsAndPrivacy = ({ textBeforeTerm, isTextDark }: TermsAndPrivacyProps) => {
  const { t } = useTranslation('profileSubScreens');
  const styles = useStyle(STYLE);
  // The pieces are separate children of a flex row, which puts no blanks between them, so each
  // string brings its own. With the default opening the English reads: When you subscribe or sign
  // in, our Terms and Privacy Policy will apply.
  const look = [styles.iAgree, isTextDark && styles.darkText];
  return (
    <View style={styles.termsContainer}>
      <Text style={look}>{textBeforeTerm || `${t('When you subscribe or sign in, our')} `}</Text>
      <Link
        analyticsName={AnalyticsEvents.TERMS_AND_CONDITIONS_LINK}
        isTextDark={isTextDark}
        onPress={() => void deepLink(configGet().TC)}
        text={t('Terms')}
      />
      <Text style={look}>{` ${t('and')} `}</Text>
      <Link
        analyticsName={AnalyticsEvents.PRIVACY_POLICY_LINK}
        isTextDark={isTextDark}
        onPress={() => void deepLink(configGet().privacyPolicy)}
        text={t('Privacy Policy')}
      />
      <Text style={look}>{` ${t('will apply')}.`}</Text>
    </View>
  );
};

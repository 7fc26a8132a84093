/*
 * Lists three rules for a new password and marks each as kept or open. The password comes from the
 * form and is judged afresh on every render by `passwordValidations`, so a tick goes away again
 * when the reader deletes what earned it. Nothing is reported back: the form has to judge the
 * password itself before it sends it.
 */
import { Text, View } from 'react-native';
import { useTranslation } from '../../i18n';
import { type SheetEntry, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { passwordValidations, PasswordValidationOptions as rules } from '../passwordRules';
import { TextWithCheckMark } from '../promo/TextWithCheckMark';

const { Colors, FontSizes, FontStyles } = Themed;

const text: SheetEntry = { ...FontStyles.regular, fontSize: FontSizes.h6, lineHeight: 20 };

const STYLE = ThemeManager.defineComponent('auth.PasswordValidateHint', {
  container: { marginTop: 16, marginHorizontal: 4 },
  title: { ...text, color: Colors.textDark, marginBottom: 4 },
  open: { ...text, flexShrink: 1, marginLeft: 4, color: Colors.greyedText },
  complete: { ...text, flexShrink: 1, marginLeft: 4, color: Colors.success },
});

/**
 * The prop is renamed to `rule` because `text` is already the shared style above.
 */
export const ValidationItem = ({ text: rule, isComplete }: { text: string; isComplete: boolean }) => {
  const { colors, fontSizes } = useTheme();
  const styles = useStyle(STYLE);
  return (
    <TextWithCheckMark
      iconColor={isComplete ? colors.success : colors.greyedText}
      iconSize={fontSizes.regular}
      text={rule}
      textStyle={isComplete ? styles.complete : styles.open}
    />
  );
};

/** The rules of a new password, ticked as the reader types. */
export const PasswordValidateHint = ({ password }: { password: string }) => {
  const { t } = useTranslation('profileSubScreens');
  const styles = useStyle(STYLE);
  // The answers are keyed by number, so they are read through `rules` and not by name. "Abc" gives
  // true for `upperCase` and false for `length`.
  const kept = passwordValidations(password);
  return (
    <View style={styles.container}>
      <Text style={styles.title}>{t('Password must contain:')}</Text>
      <ValidationItem isComplete={kept[rules.length]} text={t('At least 8 characters (a-z)')} />
      <ValidationItem isComplete={kept[rules.upperCase]} text={t('At least 1 uppercase letter (A-Z)')} />
      <ValidationItem
        isComplete={kept[rules.specialCharacters]}
        text={t('At least 1 number or special character (0-9 or !, @ etc)')}
      />
    </View>
  );
};

/*
 * Shows one centred row with the signed-in user's email and, when the sign-in provider is
 * recognised, a small round icon before it. The user comes from the store, so the row follows
 * changes there and disappears when there is no user. The icon is found by matching the provider's
 * name against a short table, which also names the theme colour behind it.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Text, View } from 'react-native';
import { getUser } from '../../auth';
import { useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { mediumText } from './style';

const STYLE = ThemeManager.defineComponent('CurrentSignInProviderView', {
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 4,
    marginTop: -4,
  },
  label: { ...mediumText, color: Themed.Colors.separator },
  email: { ...mediumText, ...Themed.FontStyles.bold, flexShrink: 1 },
  badge: { width: 18, height: 18, borderRadius: 9, alignItems: 'center', justifyContent: 'center' },
});

/**
 * Each `brand` serves three times: as the text sought in the provider's name, as the name of the
 * FontAwesome glyph and as the accessibility label. `as const` keeps the literal types that the
 * glyph and colour lookups need.
 */
const badges = [
  { brand: 'apple', color: 'primaryDark' },
  { brand: 'google', color: 'google' },
  { brand: 'facebook', color: 'facebook' },
] as const;

/** Whose subscription it will be. */
export const CurrentSignInProviderView = () => {
  const { t } = useTranslation('subs');
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const user = useSelector(getUser);
  if (!user) return null;
  // Matches a part of the lower-cased name, so `Google` and `google.com` both find the google
  // entry. An unset or other provider gives undefined, and the email then stands without an icon.
  const badge = badges.find(({ brand }) => user.signInProvider?.toLowerCase().includes(brand));
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{t('Signed in as:')}</Text>
      {badge ? (
        <View
          accessibilityLabel={badge.brand}
          role="img"
          style={[styles.badge, { backgroundColor: colors[badge.color] }]}
        >
          <FontAwesome color={colors.primaryLight} name={badge.brand} size={11} />
        </View>
      ) : null}
      <Text style={styles.email}>{user.email}</Text>
    </View>
  );
};

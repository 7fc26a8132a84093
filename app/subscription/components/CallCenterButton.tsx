/*
 * Offers help by phone in a row with a question, an icon and the number. The number comes from the
 * configuration, and a tap is logged and handed to the app's link opener as a `tel:` link.
 */
import { Text } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useConfig } from '../../core/config';
import { useTranslation } from '../../i18n';
import { deepLink } from '../../navigation/links';
import { Icons, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Icon, TrackedTouchable } from '../../ui/ui';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('SubscriptionCallCenterButton', {
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingVertical: 8,
    backgroundColor: Colors.commentsButton,
  },
  text: { ...FontStyles.regular, fontSize: FontSizes.medium, color: Colors.textDark },
  number: FontStyles.bold,
  icon: { marginHorizontal: 8 },
});

/** Dials the subscriptions desk. Shows nothing where no number is configured. */
export const CallCenterButton = () => {
  // The same string is shown and dialled, so any spacing in the configured number ends up in the
  // link as well.
  const { callCenterNumber } = useConfig();
  const { t } = useTranslation('subs');
  const { colors } = useTheme();
  const styles = useStyle(STYLE);
  // An empty string counts as no number too. The check comes after the hooks, whose order must not
  // change between renders.
  if (!callCenterNumber) return null;
  return (
    <TrackedTouchable
      analyticsName={AnalyticsEvents.CALL_CENTER_LINK}
      onPress={() => void deepLink(`tel:${callCenterNumber}`)}
      style={styles.row}
    >
      <Text style={styles.text}>{t('Need help?')}</Text>
      <Icon color={colors.textDark} name={Icons.phone} size={16} style={styles.icon} />
      <Text style={[styles.text, styles.number]}>{callCenterNumber}</Text>
    </TrackedTouchable>
  );
};

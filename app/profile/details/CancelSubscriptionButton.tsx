/*
 * Offers a milder way out beside the deletion of a profile: a link to the subscription page, with
 * a tooltip on what cancelling means. Pressing the link just navigates, so nothing is cancelled
 * here.
 */
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { Trans, useTranslation } from '../../i18n';
import { navigateTo, RouteActions } from '../../navigation';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Tooltip } from '../../ui/tooltip/ui';
import { TrackedTouchable } from '../../ui/ui';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * The negative right margin lets the row reach 10 past its container on that side, where the
 * tooltip stands.
 */
const STYLE = ThemeManager.defineComponent('CancelSubscriptionButton', {
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginRight: -10 },
  link: { flexShrink: 1, minHeight: 44, justifyContent: 'center' },
  text: { ...FontStyles.regular, fontSize: FontSizes.h5, color: Colors.textDark, textDecorationLine: 'underline' },
  bold: FontStyles.bold,
  regular: FontStyles.regular,
});

/**
 * The whole string is the translation key, tags included, so a change to the wording also needs a
 * change in the translations.
 */
const EXPLANATION =
  'Cancelling your subscription<1> means losing access to exclusive premium content and features, but your profile data will be saved and you will still be able to access newsletters, bookmarks, weather locations and traffic alerts.</1>';

/**
 * The tooltip text is bold on the outside, and the part inside <1> is set back to regular, which
 * leaves the opening words standing out.
 */
export const CancelSubscriptionButton = () => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('profile');
  return (
    <View style={styles.row}>
      <TrackedTouchable
        accessibilityRole="link"
        // The reports count this press with those of the button above.
        analyticsName={AnalyticsEvents.PROFILE_DETAILS_DELETE_PROFILE}
        onPress={() => navigateTo(RouteActions.MyZentoraSubscription())}
        style={styles.link}
      >
        <Text style={styles.text}>{t('Cancel my subscription instead?')}</Text>
      </TrackedTouchable>
      <Tooltip>
        <Text style={styles.bold}>
          <Trans components={{ 1: <Text style={styles.regular} /> }} i18nKey={EXPLANATION} t={t} />
        </Text>
      </Tooltip>
    </View>
  );
};

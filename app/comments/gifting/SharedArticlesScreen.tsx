/*
 * Shows a gift icon and, below it, how many articles can still be given away. The exported
 * container reads the number from the store and turns a missing one into NaN; the inner screen
 * draws the sentence only for a finite number, so an unknown number leaves the icon alone while
 * zero is still told.
 */
import { ScrollView, Text, View } from 'react-native';
import { AnalyticsScreens } from '../../analytics';
import { LegacyAuthSelectors } from '../../auth';
import { useSelector } from '../../core';
import { Trans, useTranslation } from '../../i18n';
import type { ScreenOptions } from '../../navigation';
import { Icons, rowColumn, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Icon } from '../../ui/ui';

const { Colors, FontStyles } = Themed;

/**
 * `page` styles the scroll view itself and `content` what scrolls inside it; the padding belongs
 * to the latter, so that it scrolls along with the card.
 */
const STYLE = ThemeManager.defineComponent('SharedArticlesScreen', {
  page: { flex: 1, backgroundColor: Colors.backgroundDefault },
  content: { ...rowColumn, padding: 16 },
  card: { padding: 24, borderRadius: 4, backgroundColor: Colors.backgroundLight, boxShadow: '0 1px 4px #21212126' },
  icon: { alignItems: 'center', paddingBottom: 24, borderBottomWidth: 1, borderColor: Colors.textDark },
  message: {
    ...FontStyles.regular,
    marginTop: 24,
    fontSize: 21,
    lineHeight: 28,
    textAlign: 'center',
    color: Colors.textDark,
  },
  bold: { ...FontStyles.bold },
});

const SharedArticlesScreen = ({ numberOfShares }: { numberOfShares: number }) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('article');
  // The number goes in twice: `count` picks the plural form of the words, and `values` fills the
  // number in.
  return (
    <ScrollView contentContainerStyle={styles.content} style={styles.page}>
      <View style={styles.card}>
        <View style={styles.icon}>
          <Icon color={colors.accent} name={Icons.gift_menu_icon} size={64} />
        </View>
        {Number.isFinite(numberOfShares) ? (
          <Text style={styles.message}>
            <Trans
              components={{ 2: <Text style={styles.bold} /> }}
              count={numberOfShares}
              i18nKey="gifts_left"
              t={t}
              values={{ numberOfShares }}
            />
          </Text>
        ) : null}
      </View>
    </ScrollView>
  );
};

/** How many articles the reader may still give away this month. */
export const ShareSubscriberScreenContainer = () => (
  <SharedArticlesScreen numberOfShares={useSelector(LegacyAuthSelectors.numberOfShares) ?? Number.NaN} />
);

// Set on the container, since the inner screen isn't exported.
ShareSubscriberScreenContainer.navigationOptions = (): ScreenOptions => ({
  analyticsName: AnalyticsScreens.ARTICLE_LOCKED_SHARE_SUMMARY_VIEW,
});

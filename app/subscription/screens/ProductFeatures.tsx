/*
 * Lists what a subscription includes, shortened at first, with a button below that opens and
 * closes the rest. Whether it is open is known only to this component, so it starts closed
 * whenever it is mounted.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useTranslation } from '../../i18n';
import { Icons, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Icon, TrackedTouchable } from '../../ui/ui';
import { mediumText, smallText } from '../components/style';
import type { PaywallProduct } from '../products/types';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('ProductFeatures', {
  list: { marginTop: 12 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 35, gap: 12, marginLeft: -3 },
  name: { ...mediumText, flex: 1, fontSize: FontSizes.menu },
  toggle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 44, gap: 6 },
  toggleText: { ...smallText, ...FontStyles.bold, letterSpacing: 0.6, textTransform: 'uppercase', color: Colors.link },
});

/**
 * Of five features the first three show until the reader expands the list. With three or fewer,
 * both states show the same rows.
 */
const AT_FIRST = 3;

export const ProductFeatures = ({ features }: Pick<PaywallProduct, 'features'>) => {
  const { t } = useTranslation('subs');
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const [isExpanded, setIsExpanded] = useState(false);
  // Rows are keyed by name, so the names within a product must differ. The event, the label and
  // the chevron tell what the next press will do, while aria-expanded tells how the list stands
  // now.
  return (
    <View style={styles.list}>
      {(isExpanded ? features : features.slice(0, AT_FIRST)).map(({ name }) => (
        <View key={name} style={styles.row}>
          <Icon color={colors.accent} name={Icons.icon_tick} size={32} />
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
        </View>
      ))}
      <TrackedTouchable
        analyticsName={isExpanded ? AnalyticsEvents.SUBSCRIBE_MENU_COLLAPSE : AnalyticsEvents.SUBSCRIBE_MENU_EXPAND}
        aria-expanded={isExpanded}
        onPress={() => setIsExpanded(!isExpanded)}
        style={styles.toggle}
      >
        <Text style={styles.toggleText}>{t(isExpanded ? 'View less' : 'View all benefits')}</Text>
        <Icon color={colors.link} name={isExpanded ? Icons.chevron_up : Icons.chevron_down} size={16} />
      </TrackedTouchable>
    </View>
  );
};

/*
 * Draws one plan as a radio button with its period, saving, price and description. It keeps no
 * state: the parent says whether the card is selected, and a press hands the plan back to the
 * parent, which then draws the cards anew.
 */
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { Icons, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Icon, TrackedTouchable } from '../../ui/ui';
import { CardTag } from '../components/CardTag';
import { chosenCard, mediumText, smallText } from '../components/style';
import { withPriceTexts } from '../products/ProductRules';
import type { RatePlan } from '../products/types';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * The selected styles of the card and the description replace the plain ones, while selectedMark
 * is laid over mark. Padding and border must change together: vertically the selected card has 8 +
 * 2 = 10, the same as 9 with a border of 1. The mark has a fixed size of 24, so it can lose its
 * border without shrinking.
 */
const STYLE = ThemeManager.defineComponent('ProductCard', {
  card: {
    ...chosenCard,
    paddingVertical: 9,
    borderColor: Colors.securePaymentIcon,
    backgroundColor: Colors.primaryLight,
  },
  // The border grows inwards, so that nothing moves.
  selectedCard: { ...chosenCard, borderWidth: 2, paddingHorizontal: 14, paddingVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  period: { ...mediumText, ...FontStyles.bold },
  saving: { ...smallText, ...FontStyles.bold, flexShrink: 1, color: Colors.selectedProductCardAccent },
  price: { ...FontStyles.bold, fontSize: FontSizes.h3, color: Colors.textDark },
  mark: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    borderWidth: 1,
    borderColor: Colors.securePaymentIcon,
  },
  selectedMark: { borderWidth: 0, backgroundColor: Colors.selectedProductCardAccent },
  description: { ...smallText, color: Colors.separator },
  selectedDescription: smallText,
});

interface ProductCardProps {
  product: RatePlan;
  isSelected: boolean;
  onPress: (product: RatePlan) => void;
}

export const ProductCard = ({ product, isSelected, onPress }: ProductCardProps) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  // The copy with price texts is for display only. The press returns the product as it came in, so
  // the parent gets the object it passed.
  const plan = withPriceTexts(product);
  // The tag needs both the featured flag and a text; a featured plan without one shows none.
  // Selection is told to screen readers by aria-checked, as the check mark is only an icon.
  return (
    <TrackedTouchable
      accessibilityRole="radio"
      analyticsName={AnalyticsEvents.SUBSCRIBE_BILLING_PERIOD_SELECT}
      aria-checked={isSelected}
      onPress={() => onPress(product)}
      style={isSelected ? styles.selectedCard : styles.card}
    >
      {plan.isFeatured && plan.featuredText ? <CardTag text={plan.featuredText} /> : null}
      <View style={styles.row}>
        <Text style={styles.period}>{plan.billingPeriod}</Text>
        <Text style={styles.saving}>{plan.pricingText}</Text>
      </View>
      <View style={styles.row}>
        <Text style={styles.price}>{plan.localizedPrice}</Text>
        <View style={[styles.mark, isSelected && styles.selectedMark]}>
          {isSelected ? <Icon color={colors.selectedProductCardTagText} name={Icons.check} size={18} /> : null}
        </View>
      </View>
      <Text style={isSelected ? styles.selectedDescription : styles.description}>{plan.rawDescriptionText}</Text>
    </TrackedTouchable>
  );
};

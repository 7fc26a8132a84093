/*
 * Shows the held offer as a card with its name, the old and new monthly price, and the terms. A
 * hook reads the promotion from the store and picks the price fields for the platform, and the
 * card then adds the currency and fills the translated sentences. Without a promotion nothing is
 * drawn.
 */
import { Text, View } from 'react-native';
import { useSelector } from '../../core';
import { EnvironmentSpecifications } from '../../framework';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { CardTag } from '../components/CardTag';
import { chosenCard, mediumText, smallText } from '../components/style';
import { getPromotionValidation } from '../flow/selectors';

const { FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('PromotionCard', {
  card: { ...chosenCard, marginTop: 9, paddingTop: 15, gap: 2 },
  name: { ...mediumText, ...FontStyles.bold },
  line: mediumText,
  price: { ...FontStyles.bold, fontSize: FontSizes.h3 },
  terms: smallText,
});

/**
 * A missing price or name becomes empty text, never the word "undefined". A price of 0 is kept and
 * shown, because `??` replaces only null and undefined.
 */
const useLocalizedPromoPrices = () => {
  const { promotion } = useSelector(getPromotionValidation);
  if (!promotion) return undefined;
  const original = EnvironmentSpecifications.isAndroid() ? promotion.originalPrice : promotion.originalDisplayPrice;
  return {
    promoPrice: String(promotion.displayPrice ?? ''),
    originalPromoPrice: String(original ?? ''),
    interval: promotion.monthlyDuration,
    name: promotion.name ?? '',
  };
};

/** Stands in the plan's place while an offer is held. */
export const PromotionCard = () => {
  const { t } = useTranslation('promotions');
  const styles = useStyle(STYLE);
  const prices = useLocalizedPromoPrices();
  if (!prices) return null;
  // Android prices are shown just as they come; elsewhere "R" is put in front. With a display
  // price of 49, an original display price of 99 and a duration of 3, the card there reads "Was
  // R99, now R49 / month" and "Pay R49 for 3 months, then R99 thereafter".
  const currency = EnvironmentSpecifications.isAndroid() ? '' : 'R';
  const values = {
    priceWithCurrency: currency + prices.promoPrice,
    originalPriceWithCurrency: currency + prices.originalPromoPrice,
    interval: prices.interval,
  };
  return (
    <View style={styles.card}>
      <CardTag text={t('LIMITED TIME OFFER')} />
      {prices.name ? <Text style={styles.name}>{prices.name}</Text> : null}
      <Text style={styles.line}>
        {`${t('Was {{originalPriceWithCurrency}}, now', values)} `}
        <Text style={styles.price}>{values.priceWithCurrency}</Text>
        {` / ${t('month')}`}
      </Text>
      <Text style={styles.terms}>
        {t('Pay {{priceWithCurrency}} for {{interval}} months, then {{originalPriceWithCurrency}} thereafter', values)}
      </Text>
    </View>
  );
};

/*
 * Shows the chosen plan's price, billing period and description in a tinted card, with a link for
 * choosing another plan. The caller hands in the plan, and `withPriceTexts` supplies the texts to
 * display. The link reports nothing to the caller: it works by dispatching to the store.
 */
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useDispatch } from '../../core';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { TrackedTouchable } from '../../ui/ui';
import { subscriptionProducts, updateSubscription } from '../flow/actions';
import { withPriceTexts } from '../products/ProductRules';
import type { RatePlan } from '../products/types';
import { chosenCard, mediumText, smallText } from './style';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * `period` is nested in the price's text and would inherit its bold face and size, so it brings a
 * full text style of its own. The row wraps, which lets the link move to a second line when the
 * price is long.
 */
const STYLE = ThemeManager.defineComponent('SelectedProductCard', {
  card: { ...chosenCard, gap: 4 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', columnGap: 8 },
  price: { ...FontStyles.bold, fontSize: FontSizes.large, color: Colors.textDark },
  period: { ...mediumText, fontSize: FontSizes.h5 },
  link: { ...mediumText, ...FontStyles.bold, color: Colors.link, textDecorationLine: 'underline' },
  description: smallText,
});

export const SelectedProductCard = ({ plan }: { plan?: RatePlan }) => {
  const { t } = useTranslation('subs');
  const styles = useStyle(STYLE);
  const dispatch = useDispatch();
  // Without a plan this stays undefined. The card is still drawn, with just the slash in the
  // price's place, and the link keeps working.
  const shown = plan && withPriceTexts(plan);
  // The selection is reset before `subscriptionProducts` is dispatched, so that the old plan is no
  // longer the chosen one when that action is handled. Swapping the two would let it run with the
  // old choice.
  const switchPlan = () => {
    dispatch(updateSubscription({ ratePlanId: '', productId: '' }));
    dispatch(subscriptionProducts());
  };
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Text style={styles.price}>
          {`${shown?.localizedPrice ?? ''} / `}
          <Text style={styles.period}>{shown?.billingPeriod}</Text>
        </Text>
        <TrackedTouchable analyticsName={AnalyticsEvents.SUBSCRIBE_SWITCH_PLAN} hitSlop={13} onPress={switchPlan}>
          <Text style={styles.link}>{t('Switch plan')}</Text>
        </TrackedTouchable>
      </View>
      <Text style={styles.description}>{shown?.rawDescriptionText}</Text>
    </View>
  );
};

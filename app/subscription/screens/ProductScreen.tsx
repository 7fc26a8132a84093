/*
 * Offers the plans on sale, or the promotion whose code came with a link, and starts the
 * subscription. ProductScreen has the link's code checked and decides whether to show that nothing
 * is on sale, a wait, or the choice itself. ProductSubscription is mounted only when plans are
 * loaded and no offer is awaited, and it relies on that for its first selection. Its button
 * dispatches the chosen ids to the flow.
 */
import { useLayoutEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { dispatch, getState, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import type { RouteActions, ScreenProps } from '../../navigation';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Button } from '../../ui/ui';
import { CallCenterButton } from '../components/CallCenterButton';
import { FlowPage } from '../components/FlowPage';
import { NotOnSale } from '../components/NotOnSale';
import { SecurePaymentIcon } from '../components/PlenvoFooter';
import { useFlowStyle } from '../components/style';
import { TermsAndPrivacy } from '../components/TermsAndPrivacy';
import { LoadingView } from '../components/waiting';
import { resetPromoState, subscribe, validatePromotion } from '../flow/actions';
import {
  getPromoCode,
  getPromotionValidation,
  hasPromotionCheckFailed,
  isPromotionUnanswered,
} from '../flow/selectors';
import { getPaywallId, getProductState, getProducts, isNothingOnSale } from '../products/selectors';
import type { RatePlan } from '../products/types';
import { PromotionCard } from '../promotions/PromotionCard';
import { ProductCard } from './ProductCard';
import { ProductFeatures } from './ProductFeatures';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('ProductSubscription', {
  heading: { ...FontStyles.bold, marginTop: 16, fontSize: FontSizes.h3, color: Colors.textDark, textAlign: 'center' },
  plans: { marginTop: 24, marginBottom: 16, gap: 8 },
});

/** A link's code is checked unless its answer is there, or on its way. */
const checkCode = (promoCode: string) => {
  // The reset has to come first: after a failed check the stored code could equal the link's, and
  // the next line would then take it for asked. The state is read afresh there, so the comparison
  // sees what the reset has left.
  if (hasPromotionCheckFailed(getState())) dispatch(resetPromoState());
  if (getPromoCode(getState()) === promoCode) return;
  dispatch(validatePromotion({ promo: { paywallId: getPaywallId(getState()), promoCode } }));
};

const ProductSubscription = () => {
  const { t } = useTranslation('subs');
  const styles = useStyle(STYLE);
  const flow = useFlowStyle();
  const baseProduct = useSelector(getProducts);
  const { promotion } = useSelector(getPromotionValidation);
  // The starting value is computed once, at mounting, so plans that arrived later would not be
  // preselected. If none is featured, nothing is selected until the reader presses a card.
  const [selectedProduct, setSelectedProduct] = useState<RatePlan | undefined>(
    baseProduct.ratePlans.find(({ isFeatured }) => isFeatured),
  );

  // The promotion's rate plan is dispatched last, after any selected plan, and its id stands for
  // the product as well.
  const subscribeNow = () => {
    if (selectedProduct) dispatch(subscribe(selectedProduct.id, baseProduct.id ?? ''));
    if (promotion?.ratePlanId) dispatch(subscribe(promotion.ratePlanId, promotion.ratePlanId));
  };

  // A promotion with a code leaves no plans to choose from: only its card remains and its name
  // becomes the heading. The radiogroup role goes with them, as a group without radio buttons
  // would mislead a screen reader.
  const plans = promotion?.promoCode ? [] : baseProduct.ratePlans.filter(({ isVisible }) => isVisible);
  return (
    <FlowPage below={<CallCenterButton />}>
      <View style={flow.column}>
        <Text accessibilityRole="header" style={styles.heading}>
          {promotion?.promoCode ? promotion.name : t('Choose your plan')}
        </Text>
        <View role={plans.length ? 'radiogroup' : undefined} style={styles.plans}>
          <PromotionCard />
          {plans.map((plan) => (
            <ProductCard
              isSelected={plan.id === selectedProduct?.id}
              key={plan.id}
              onPress={setSelectedProduct}
              product={plan}
            />
          ))}
        </View>
        <Button
          analyticsName={AnalyticsEvents.SUBSCRIBE_START}
          containerStyle={flow.buttonContainer}
          onPress={subscribeNow}
          style={flow.button}
        >
          {t('Subscribe now')}
        </Button>
        <Text style={flow.note}>{t('Recurring billing. Cancel anytime.')}</Text>
        <TermsAndPrivacy />
        <ProductFeatures features={baseProduct.features} />
      </View>
      <View style={flow.footerBlock}>
        <SecurePaymentIcon />
      </View>
    </FlowPage>
  );
};

/** The plans, or the offer of a link's promotion. */
export const ProductScreen = ({ route }: ScreenProps<typeof RouteActions.SubscriptionProducts>) => {
  const promoCode = route.params?.promoCode;
  const { t } = useTranslation('subs');
  // The store is initialized before this counts, and an empty list doesn't: ProductSubscription
  // needs at least one plan.
  const hasPlans = useSelector(
    (state) => getProductState(state).initialized && getProducts(state).ratePlans.length > 0,
  );
  // Without a code in the link nothing is awaited, even if some promotion is unanswered. The hook
  // stands left of the && so that it is called on every render.
  const awaitsOffer = useSelector(isPromotionUnanswered) && Boolean(promoCode);
  // A failure to load the products counts at any time, a failed code check only while this link's
  // offer is still awaited.
  const hasFailed = useSelector(
    (state) => getProductState(state).hasFailed || (awaitsOffer && hasPromotionCheckFailed(state)),
  );
  // Before the first picture, or the plans would show for a moment in the offer's place.
  useLayoutEffect(() => {
    if (promoCode) checkCode(promoCode);
  }, [promoCode]);

  // The order matters: with nothing on sale the reader is told so at once, even if a code is still
  // being checked.
  if (useSelector(isNothingOnSale)) return <NotOnSale />;
  if (hasPlans && !awaitsOffer) return <ProductSubscription />;
  // Reached while the plans are missing, and also when they are there but the link's offer isn't
  // answered yet.
  return (
    <FlowPage>
      <LoadingView feature={t('Products')} hasFailed={hasFailed} timeoutMS={__APP__.env === 'live' ? 0 : undefined} />
    </FlowPage>
  );
};

/*
 * Lets the reader choose how to pay for the plan that the store holds as selected. The outer
 * screen keeps that selection right and decides between the payment methods, a loading view and
 * the view of a payment that is already open. The inner component holds the methods back until a
 * signed-in reader's right to a promotion has been checked. A tap travels up through
 * onSubmitPaymentMethod to the outer screen, which works out the rate plan to book on and
 * dispatches the choice.
 */
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { useUserId } from '../../auth';
import { createLogger, dispatch, useSelector } from '../../core';
import { PlatformConstants } from '../../core/config';
import { EnvironmentSpecifications, getAllowedPaymentMethods, PaymentMethod } from '../../framework';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Logo, Spinner, TrackedTouchable } from '../../ui/ui';
import { AwaitedClaims } from '../components/AwaitedClaims';
import { CurrentSignInProviderView } from '../components/CurrentSignInProviderView';
import { FlowPage } from '../components/FlowPage';
import { PlenvoFooter } from '../components/PlenvoFooter';
import { SelectedProductCard } from '../components/SelectedProductCard';
import { StepPixels } from '../components/StepPixels';
import { column, mediumText, smallText, useFlowStyle } from '../components/style';
import { LoadingView } from '../components/waiting';
import { paymentMethodSelected, updateSubscription, validateUserPromotion } from '../flow/actions';
import {
  getPromoCode,
  getPromotionValidation,
  getSubscriptionFlowState,
  getUserEligiblePromo,
  isFlowWorking,
  isPaymentOpen,
  isPromotionUnanswered,
} from '../flow/selectors';
import { BankInformationActions } from '../products/bankInformation';
import { selectMonthlyProduct, selectSelectedProduct, selectWebProduct } from '../products/selectors';
import { type RatePlan, TagType } from '../products/types';
import { PromotionCard } from '../promotions/PromotionCard';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('PlenvoPaymentMethods', {
  methods: { ...column, paddingTop: 24, gap: 8 },
  heading: { ...smallText, ...FontStyles.bold, letterSpacing: 0.6, textTransform: 'uppercase' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 8,
    gap: 16,
    borderRadius: 4,
    backgroundColor: Colors.primaryLight,
    boxShadow: '0 1px 2px #21212129',
  },
  name: { ...mediumText, flexShrink: 1, fontSize: FontSizes.regular },
});

const logger = createLogger('PaymentScreen');

/**
 * Their order here is their order on the screen. The name serves as translation key for both the
 * label and the accessibility label, and each logo must be a key of siteLogos.
 */
const entries = [
  {
    id: PaymentMethod.CreditCard,
    name: 'Credit / Debit Card',
    analyticsName: 'credit_card',
    logos: ['visa', 'mastercard'],
  },
  { id: PaymentMethod.DebitOrder, name: 'Debit Order', analyticsName: 'debit_order', logos: [] },
] as const;

interface PlenvoPaymentMethodProps {
  plan: RatePlan;
  onSubmitPaymentMethod: (method: PaymentMethod) => void;
}

const PlenvoPaymentMethod = ({ plan, onSubmitPaymentMethod }: PlenvoPaymentMethodProps) => {
  const { t } = useTranslation('billing');
  const styles = useStyle(STYLE);
  const flow = useFlowStyle();
  const { colors } = useTheme();
  const working = useSelector(isFlowWorking);
  const promoCode = useSelector(getPromoCode);
  const { promotion } = useSelector(getPromotionValidation);
  const { completed } = useSelector(getUserEligiblePromo);
  const isOfferKnown = !useSelector(isPromotionUnanswered);
  // True for a signed-in reader with a promo code whose offer has been answered but whose own
  // check isn't completed. Without an account or a code nothing is awaited. Completed is enough,
  // whether or not the check succeeded, so a refusal doesn't leave the spinner standing.
  const awaitsEligibility = Boolean(useUserId()) && promoCode !== '' && isOfferKnown && !completed;
  // Asks when the wait begins, and again if the code changes during it. The account isn't among
  // the dependencies: a change of reader is covered by the key that the screen below puts on this
  // component.
  useEffect(() => {
    if (awaitsEligibility) dispatch(validateUserPromotion({ promoCode }));
  }, [awaitsEligibility, promoCode]);

  // This return has to stay below the hooks, since their number must be the same on every render.
  if (awaitsEligibility) {
    return (
      <>
        <Spinner color={colors.accent} size="large" style={flow.waiting} />
        <PlenvoFooter />
      </>
    );
  }
  // A promotion's card takes the place of the plan's. The methods offered are those of the entries
  // that the plan itself lists: one that names only CreditCard shows a single row. The rows are
  // disabled while the flow works, so a second tap can't choose again meanwhile.
  return (
    <>
      <View style={flow.chosen}>
        <CurrentSignInProviderView />
        {promotion ? <PromotionCard /> : <SelectedProductCard plan={plan} />}
      </View>
      <View style={flow.asked}>
        <View style={styles.methods}>
          <Text accessibilityRole="header" style={styles.heading}>
            {t('subs~Select a payment method')}
          </Text>
          {entries
            .filter(({ id }) => plan.paymentMethods.includes(id))
            .map(({ id, name, analyticsName, logos }) => (
              <TrackedTouchable
                accessibilityLabel={t(name)}
                analyticsName={AnalyticsEvents.PAYMENT_METHOD_SELECT}
                analyticsParams={{ [AnalyticsParams.PAYMENT_METHOD]: analyticsName }}
                disabled={working}
                key={id}
                onPress={() => onSubmitPaymentMethod(id)}
                style={styles.row}
              >
                {logos.map((logo) => (
                  <Logo
                    height={22}
                    InternalLogo={PlatformConstants.instance.siteLogos[logo]}
                    key={logo}
                    maxWidth={40}
                  />
                ))}
                <Text style={styles.name}>{t(name)}</Text>
              </TrackedTouchable>
            ))}
        </View>
        <PlenvoFooter />
      </View>
    </>
  );
};

export const PaymentScreen = () => {
  const { t } = useTranslation('billing');
  const uid = useUserId();
  const flow = useSelector(getSubscriptionFlowState);
  const plan = useSelector(selectSelectedProduct);
  const webId = useSelector(selectWebProduct)?.id;
  const monthlyId = useSelector(selectMonthlyProduct)?.id;

  // Without a dependency list this runs after every render, not just the first, so the flag is put
  // back to false each time the screen draws again.
  useEffect(() => {
    dispatch(BankInformationActions.setIsEditingSubs(false));
  });
  useEffect(() => {
    logger.log('timestamp', new Date());
    logger.log('flow', flow);
    logger.log('product', plan);
  }, [flow, plan]);
  // Where a store sells, the web plan is never shown.
  useEffect(() => {
    // Selecting the monthly plan changes plan.id, which runs the effect again and then finds
    // nothing to do. On Huawei the web plan may stay selected.
    if (!EnvironmentSpecifications.isHuawei() && plan?.id === webId)
      dispatch(updateSubscription({ ratePlanId: monthlyId ?? '' }));
  }, [plan?.id, webId, monthlyId]);

  /** The monthly plan, paid through our own forms, is booked on the web plan, where there is one. */
  const getWebOrAppProductId = (method: PaymentMethod) =>
    plan?.tag === TagType.MONTHLY && getAllowedPaymentMethods().includes(method) ? (webId ?? plan.id) : plan?.id;
  // Say the monthly plan is "m" and the web plan "w": a card payment is booked on "w" if cards are
  // among the allowed methods, and on "m" if they aren't or if there is no web plan. A yearly plan
  // keeps its own id with either method.
  const handlePaymentSubmit = (paymentMethod: PaymentMethod) =>
    dispatch(paymentMethodSelected({ paymentMethod, ratePlanId: getWebOrAppProductId(paymentMethod) ?? '' }));

  // The key remounts the methods when the account changes. Otherwise a second reader with the same
  // code could inherit an effect that has already run, and their eligibility would not be asked
  // for.
  const methods = plan ? (
    <PlenvoPaymentMethod key={uid} onSubmitPaymentMethod={handlePaymentSubmit} plan={plan} />
  ) : (
    <LoadingView feature={t('Payment Method')} />
  );
  // An open payment goes before the methods, so no second one can be chosen beside it. The
  // selector in the markup is a hook too, and is called on every render because no return stands
  // above it.
  return (
    <FlowPage>
      {/* Once a visit, whatever stands beneath. */}
      <StepPixels step={plan && 'PaymentOption'} />
      {useSelector(isPaymentOpen) ? <AwaitedClaims /> : methods}
    </FlowPage>
  );
};

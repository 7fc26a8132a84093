// From the service's catalogue to the plans that this phone may sell.
import { AppFeatures } from '../../core/config';
import {
  type CatalogueRatePlan,
  EnvironmentSpecifications,
  getAllowedPaymentMethods,
  PaymentMethod,
  type ProductCatalog,
} from '../../framework';
import { translate } from '../../i18n';
import { type PaywallProduct, type RatePlan, TagType } from './types';

export const emptyProduct: PaywallProduct = { id: '', features: [], ratePlans: [] };

const among = (allowed: PaymentMethod[]) => (method: PaymentMethod) => allowed.includes(method);

const toRatePlan = (plan: CatalogueRatePlan, allowed: PaymentMethod[]): RatePlan => ({
  id: plan.ratePlanId,
  tag: plan.tag,
  billingPeriod: plan.termText,
  displayBillingDate: plan.displayBillingDate,
  description: plan.descriptionText,
  rawDescriptionText: plan.rawDescriptionText,
  isFreePeriod: plan.isFreePeriod,
  isFeatured: plan.isFeatured,
  featuredText: plan.featuredText,
  paymentMethods: (plan.allowedPaymentMethods ?? []).filter(among(allowed)),
  price: plan.displayPriceText,
  priceValue: Number(plan.displayPriceText?.replace('R', '').trim() || Number.NaN),
  pricingText: plan.pricingText,
  isVisible: EnvironmentSpecifications.isHuawei(),
});

const isOwnForm = among([PaymentMethod.CreditCard, PaymentMethod.DebitOrder]);

/** The monthly plan is paid in any way that is allowed. Where a store sells, no other is paid through our forms. */
const applyPaymentMethodRule = (product: PaywallProduct, allowed: PaymentMethod[]): PaywallProduct => {
  const methodsOf = ({ tag, paymentMethods }: RatePlan) => {
    if (tag === TagType.MONTHLY) return allowed;
    return EnvironmentSpecifications.isHuawei() ? paymentMethods : paymentMethods.filter((each) => !isOwnForm(each));
  };
  return { ...product, ratePlans: product.ratePlans.map((plan) => ({ ...plan, paymentMethods: methodsOf(plan) })) };
};

export const simplifyMultiPeriodProducts = (
  catalog: Partial<ProductCatalog> | undefined,
  allowed: PaymentMethod[],
): PaywallProduct[] => {
  if (!catalog?.ratePlans?.length) return [emptyProduct];
  const plans = catalog.ratePlans.map((plan) => toRatePlan(plan, allowed));
  const product = {
    id: plans.find(({ tag }) => tag === TagType.MONTHLY)?.id,
    features: catalog.features ?? [],
    ratePlans: [...plans.filter(({ isFeatured }) => isFeatured), ...plans.filter(({ isFeatured }) => !isFeatured)],
  };
  return [applyPaymentMethodRule(product, allowed)];
};

const filterPaymentMethod =
  (allowed: PaymentMethod[]) =>
  (product: PaywallProduct): PaywallProduct => ({
    ...product,
    ratePlans: product.ratePlans
      .map((plan) => ({ ...plan, paymentMethods: plan.paymentMethods.filter(among(allowed)) }))
      .filter(({ paymentMethods }) => paymentMethods.length > 0),
  });

/** The products that keep a plan which can be paid here. */
export const applyAppSpecificProductRules = (products: PaywallProduct[]) =>
  AppFeatures.ALLOW_ALL_PAYMENTS
    ? products
    : products.map(filterPaymentMethod(getAllowedPaymentMethods())).filter(({ ratePlans }) => ratePlans.length > 0);

export type ShownPlan = RatePlan & { localizedPrice: string };

/** A plan as it is shown, in the present language. */
export const withPriceTexts = (plan: RatePlan): ShownPlan => {
  const localizedPrice = plan.price ?? '';
  const isAndroid = EnvironmentSpecifications.isAndroid();
  const isMonthly = plan.tag === TagType.MONTHLY;
  const isFreePeriod = !isAndroid && plan.isFreePeriod;
  return {
    ...plan,
    localizedPrice,
    isFreePeriod,
    pricingText: isAndroid && isMonthly ? '' : plan.pricingText,
    rawDescriptionText:
      isMonthly && !isFreePeriod
        ? translate('subscriptionFlow~Billed at {{localizedPrice}} every month', { localizedPrice })
        : plan.rawDescriptionText?.split('{0}').join(localizedPrice),
  };
};

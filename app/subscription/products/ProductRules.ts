// From the service's catalogue to the plans that this phone may sell.
import { asText, isRecord, recordsIn, recordsOfList } from '../../core';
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

/** The service's answer without the entries that can't be read. When that leaves none of its plans, it has failed. */
export const readCatalog = (answer: unknown): ProductCatalog => {
  if (!isRecord(answer)) throw new Error('The catalogue is no record');
  const sent = answer.ratePlans ?? [];
  const ratePlans = recordsOfList(sent).filter(({ ratePlanId }) => ratePlanId && typeof ratePlanId === 'string');
  if (!ratePlans.length && (sent as unknown[]).length) throw new Error('The catalogue has no plan with an id');
  const [features, products] = [answer.features, answer.products].map(recordsIn);
  return { ...answer, ratePlans, features, products } as unknown as ProductCatalog;
};

const among = (allowed: PaymentMethod[]) => (method: PaymentMethod) => allowed.includes(method);

/** "R1 089" and "R1,089" are 1089. A comma before cents makes no number. */
const amountOf = (price: string) =>
  Number(
    price
      .replace('R', '')
      .trim()
      .replace(/(\d)[\s,](?=\d{3}(?!\d))/g, '$1') || Number.NaN,
  );

export const toRatePlan = (plan: CatalogueRatePlan, allowed: PaymentMethod[]): RatePlan => {
  const sent: unknown = plan.displayPriceText;
  const price = typeof sent === 'number' ? `R${sent}` : asText(sent);
  const methods = Array.isArray(plan.allowedPaymentMethods) ? plan.allowedPaymentMethods : [];
  return {
    id: plan.ratePlanId,
    tag: plan.tag,
    billingPeriod: asText(plan.termText),
    displayBillingDate: plan.displayBillingDate,
    description: asText(plan.descriptionText),
    rawDescriptionText: asText(plan.rawDescriptionText),
    isFreePeriod: plan.isFreePeriod,
    isFeatured: plan.isFeatured,
    featuredText: asText(plan.featuredText),
    paymentMethods: methods.filter(among(allowed)),
    price,
    priceValue: amountOf(price),
    pricingText: asText(plan.pricingText),
    isVisible: EnvironmentSpecifications.isHuawei(),
  };
};

/** Whether a debit order can be agreed to. */
export const hasTerms = ({ billingPeriod, priceValue }: RatePlan) =>
  billingPeriod !== '' && Number.isFinite(priceValue);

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
